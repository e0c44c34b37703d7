/*
 * Keeps beside each object what its components are and how much room it takes with everything
 * below it. Node::Of creates this record on first use and brings it up to date from the object's
 * notes, doing only the work they ask for. Measuring calls Of for the active children, so a
 * subtree is settled from the bottom up.
 */
#include "engine/ui/Node.h"

#include <algorithm>

#include "engine/stage/Sorting.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"
#include "engine/ui/MeshEffect.h"
#include "engine/ui/Text.h"

namespace Engine {

namespace {
Rect Union(const Rect& a, const Rect& b) {
  // An empty rectangle must not count as a point: one at 0 joined with 50 to 80 would give 0 to
  // 80.
  if (a.IsEmpty()) return b;
  if (b.IsEmpty()) return a;
  return Rect::FromCorners({std::min(a.x, b.x), std::min(a.y, b.y)},
                           {std::max(a.Max().x, b.Max().x), std::max(a.Max().y, b.Max().y)});
}
}  // namespace

bool Node::IsPlane() const { return (canvas && canvas->HasOwnLayer()) || (sorting && sorting->IsOnStage()); }

bool Node::BeginsStage(const SceneObject& object) const {
  // An enabled Sorting decides alone; without one, only a root with a stage graphic begins a
  // stage.
  return sorting ? sorting->IsOnStage() : isMadeForStage && !object.Parent();
}

Node& Node::Of(SceneObject& object) {
  auto& companion = object.GetCompanion();
  if (!companion) companion = std::make_unique<Node>();
  Node& node = static_cast<Node&>(*companion);
  const uint8_t notes = object.TakeNotes(SceneObject::Moved | SceneObject::Inside | SceneObject::Parts);
  if (!notes) return node;
  if (notes & SceneObject::Parts) node.FindComponents(object);
  if (notes & (SceneObject::Parts | SceneObject::Inside)) node.Measure(object);
  // The bounds are in the object's own space, these in its parent's. After a mere move the bounds
  // still hold, and this line is all that has to be done.
  node.placed = object.GetTransform().Local().Bounds(node.bounds);
  return node;
}

void Node::FindComponents(const SceneObject& object) {
  // Rebuilt from nothing, so that disabled or removed components leave no plain pointers behind.
  graphics.clear();
  meshEffects.clear();
  group = nullptr;
  mask = nullptr;
  canvas = nullptr;
  sorting = nullptr;
  isMadeForStage = false;
  for (const auto& component : object.Components()) {
    if (!component->IsEnabled()) continue;
    if (auto* graphic = dynamic_cast<Graphic*>(component.get())) {
      graphics.push_back(graphic);
      isMadeForStage = isMadeForStage || dynamic_cast<StageGraphic*>(graphic);
      // Words stand in front of the pictures on the same object.
      if (!dynamic_cast<Text*>(graphic))
        std::stable_partition(graphics.begin(), graphics.end(), [](auto* one) { return !dynamic_cast<Text*>(one); });
    } else if (auto* one = dynamic_cast<CanvasGroup*>(component.get())) {
      // Of several enabled groups the last one counts; the same goes for masks, canvases and
      // sortings.
      group = one;
    } else if (auto* one = dynamic_cast<MaskBase*>(component.get())) {
      mask = one;
    } else if (auto* one = dynamic_cast<Canvas*>(component.get())) {
      canvas = one;
    } else if (auto* one = dynamic_cast<Sorting*>(component.get())) {
      sorting = one;
    } else if (auto* one = dynamic_cast<MeshEffect*>(component.get())) {
      meshEffects.push_back(one);
    }
  }
}

void Node::Measure(SceneObject& object) {
  bounds = {};
  holdsPlanes = false;
  for (auto* child : object.Children()) {
    if (!child->IsActive()) continue;
    const Node& node = Of(*child);
    // Handed up level by level, so an object also knows of planes far below it.
    holdsPlanes = holdsPlanes || node.holdsPlanes || node.IsPlane();
    bounds = Union(bounds, node.placed);
  }
  // The mask cuts the children before the object's own graphics are added. With children reaching
  // to 300, a mask to 100 and a graphic painting to 120, the bounds end at 120.
  if (mask) bounds = bounds.Intersection(object.GetTransform().LocalRect());
  for (const auto* graphic : graphics) bounds = Union(bounds, graphic->PaintedArea());
}

}  // namespace Engine
