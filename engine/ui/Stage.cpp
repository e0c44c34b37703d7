#include "engine/ui/Stage.h"

#include <tuple>

#include "engine/core/Frame.h"
#include "engine/render/Painter.h"
#include "engine/render/RenderDevice.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dresser.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Input.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Node.h"
#include "engine/ui/SceneFiles.h"
#include "engine/ui/Screen.h"

namespace Engine {

namespace {

bool drawsEveryFrame = true;

class Drawing {
 public:
  explicit Drawing(Painter& painter) : painter(painter) {}

  // Alpha and clip are those that the parents give; the clip is in pixels.
  void Draw(SceneObject& object, float alpha, const Rect& clip) {
    const Node& node = Node::Of(object);
    if (node.group) alpha = node.group->IgnoresParentGroups() ? node.group->Alpha() : node.group->Alpha() * alpha;
    if (alpha <= 0) return;
    const auto& transform = object.GetTransform();
    const Affine2& world = transform.World();
    if (!node.mask || node.mask->ShowsGraphic())
      for (const auto* graphic : node.graphics) Paint(*graphic, world, alpha);
    if (object.Children().empty()) return;
    if (!node.mask) return DrawChildren(object, alpha, clip);
    node.mask->Begin(painter);
    DrawChildren(object, alpha, clip.Intersection(world.Bounds(transform.LocalRect())));
    node.mask->End(painter);
  }

 private:
  void Paint(const Graphic& graphic, const Affine2& world, float alpha) {
    Color color = graphic.Color() * graphic.Tint();
    color.a *= alpha * graphic.Visibility();
    if (color.a > 0) graphic.Draw(painter, {world, color, graphic.Material().get()});
  }

  void DrawChildren(SceneObject& object, float alpha, const Rect& clip) {
    const Rect visible = object.GetTransform().World().Inverse().Bounds(clip);
    for (auto* child : object.Children()) {
      if (!child->IsActive()) continue;
      const Node& node = Node::Of(*child);
      if (node.placed.Overlaps(visible) && !node.IsPlane()) Draw(*child, alpha, clip);
    }
  }

  Painter& painter;
};

// What the groups above an object leave of it.
struct Groups {
  float alpha = 1;
  bool block = true;

  static Groups Above(const SceneObject& object) {
    Groups all;
    for (auto* at = object.Parent(); at; at = at->Parent()) {
      const CanvasGroup* group = Node::Of(*at).group;
      if (!group) continue;
      all.alpha *= group->Alpha();
      all.block = all.block && group->BlocksTouches();
      if (group->IgnoresParentGroups()) break;
    }
    return all;
  }
};

SceneObject* Touched(SceneObject& object, Vector2 position, bool isBlocking) {
  const Node& node = Node::Of(object);
  if (node.group) isBlocking = node.group->BlocksTouches() && (isBlocking || node.group->IgnoresParentGroups());
  const auto& transform = object.GetTransform();
  if (transform.World().Determinant() == 0) return nullptr;  // scaled to nothing
  const Vector2 place = transform.World().Inverse().Apply(position);
  const bool isInside = transform.LocalRect().Contains(place);
  if (!node.mask || isInside) {
    const auto& children = object.Children();
    for (auto at = children.rbegin(); at != children.rend(); ++at) {
      SceneObject& child = **at;
      if (!child.IsActive() || Node::Of(child).IsPlane() || !Node::Of(child).placed.Contains(place)) continue;
      if (auto* found = Touched(child, position, isBlocking)) return found;
    }
  }
  if (!isBlocking || !isInside) return nullptr;
  for (const auto* graphic : node.graphics)
    if (graphic->IsTouchable()) return &object;
  return nullptr;
}

}  // namespace

void Stage::CollectPlanes(SceneObject& object, std::vector<Plane>& planes) {
  if (!Node::Of(object).holdsPlanes) return;
  for (auto* child : object.Children()) {
    if (!child->IsActive()) continue;
    const Node& node = Node::Of(*child);
    if (node.IsPlane())
      planes.push_back({child, static_cast<int>(node.canvas->GetLayer()), node.canvas->Order(), planes.size()});
    CollectPlanes(*child, planes);
  }
}

const std::vector<Stage::Plane>& Stage::Planes() {
  static auto& planes = *new std::vector<Plane>;
  planes.clear();
  SceneObject::ForEachRoot([](SceneObject& root) {
    if (!root.IsActive()) return true;
    const Canvas* canvas = Node::Of(root).canvas;
    planes.push_back({&root, static_cast<int>(canvas ? canvas->GetLayer() : Layer::MainUI),
                      canvas ? canvas->Order() : 0, planes.size()});
    CollectPlanes(root, planes);
    return true;
  });
  std::sort(planes.begin(), planes.end(), [](const Plane& a, const Plane& b) {
    return std::tie(a.layer, a.order, a.sequence) < std::tie(b.layer, b.order, b.sequence);
  });
  return planes;
}

void Stage::Open() {
  static const bool isOpen = [] {
    Dresser::Start();
    Frame::On(FramePhase::Input, [] {
      Screen::SetSize(RenderDevice::Current().Size());
      Input::BeginFrame();
    });
    Frame::On(FramePhase::Layout, [] { Layout::Update(); });
    Frame::On(FramePhase::Draw, [] {
      if (drawsEveryFrame) DrawFrame();
    });
    return true;
  }();
  (void)isOpen;
}

void Stage::SetDrawsEveryFrame(bool value) { drawsEveryFrame = value; }

void Stage::DrawFrame() {
  static Painter& painter = *new Painter;
  painter.Begin(SceneFiles::FindColor("background").value_or(Color::Black()));
  Draw(painter);
  painter.End();
  RenderDevice::Current().Present();
}

void Stage::Draw(Painter& painter) {
  const Vector2 size = painter.TargetSize();
  Drawing drawing(painter);
  for (const Plane& plane : Planes())
    drawing.Draw(*plane.object, Groups::Above(*plane.object).alpha, {0, 0, size.x, size.y});
}

Ref<SceneObject> Stage::ObjectAt(Vector2 position) {
  const auto& planes = Planes();
  for (auto plane = planes.rbegin(); plane != planes.rend(); ++plane)
    if (auto* found = Touched(*plane->object, position, Groups::Above(*plane->object).block)) return found;
  return {};
}

}  // namespace Engine
