/*
 * Gathers everything that is drawn for itself into one list and sorts it from back to front.
 * Collect walks down from each active root with a Plane by value, so what an object changes in
 * layer, order, alpha or touch blocking reaches its children but not its siblings. Both drawing
 * and the search for touches go by this list.
 */
#include "engine/ui/Planes.h"

#include <limits>
#include <tuple>

#include "engine/stage/Sorting.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Node.h"

namespace Engine {

namespace {

// Within one layer and order, canvases lie in front of the stage.
constexpr float canvasDepth = std::numeric_limits<float>::lowest();

// `plane` holds what the parents hand down.
void Collect(SceneObject& object, Plane plane, std::vector<Plane>& planes) {
  const Node& node = Node::Of(object);
  plane.object = &object;
  plane.sequence = planes.size();
  plane.depth += object.GetTransform().Depth();
  if (node.BeginsStage(object)) {
    plane.seenAs = plane.layer = node.sorting ? node.sorting->GetLayer() : Sorting::UsualLayer;
  } else if (node.IsPlane() || !object.Parent()) {
    plane.seenAs.reset();
    plane.layer = node.canvas ? node.canvas->GetLayer() : node.sorting ? node.sorting->GetLayer() : Layer::MainUI;
    plane.order = node.canvas ? node.canvas->Order() : node.sorting ? node.sorting->Order() : 0;
    // Only the copy in the list gets this depth; the children go on adding to the real one. It is
    // stored before the object's own group is applied, since those who walk the canvas apply that
    // group themselves.
    planes.emplace_back(plane).depth = canvasDepth;
  }
  if (const CanvasGroup* group = node.group) {
    plane.alpha = group->AlphaWithin(plane.alpha);
    plane.blocksTouches = group->BlocksTouches() && (plane.blocksTouches || group->IgnoresParentGroups());
  }
  if (plane.seenAs) {
    if (node.sorting) std::tie(plane.layer, plane.order) = std::pair(node.sorting->GetLayer(), node.sorting->Order());
    if (!node.graphics.empty()) planes.push_back(plane);
  } else if (!node.holdsPlanes) {
    // Nothing below needs an entry: it belongs to the plane above.
    return;
  }
  for (auto* child : object.Children())
    if (child->IsActive()) Collect(*child, plane, planes);
}

}  // namespace

const std::vector<Plane>& Plane::All() {
  static auto& planes = *new std::vector<Plane>;
  planes.clear();
  SceneObject::ForEachRoot([](SceneObject& root) {
    if (root.IsActive()) Collect(root, {.alpha = 1, .blocksTouches = true}, planes);
    return true;
  });
  std::sort(planes.begin(), planes.end(), [](const Plane& a, const Plane& b) {
    // Depths are compared the other way round, so the greater one comes first and lies behind.
    return std::tie(a.layer, a.order, b.depth, a.sequence) < std::tie(b.layer, b.order, a.depth, b.sequence);
  });
  return planes;
}

}  // namespace Engine
