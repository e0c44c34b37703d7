/*
 * Draws the picture of each frame and finds what lies under a finger, both from the list that
 * Plane::All gives. Drawing takes the planes from the back to the front and runs image effects
 * between layers; Hits takes them from the front and can stop at the first find. A canvas is
 * walked as a tree in both cases, while a plane on the stage stands for one object seen through a
 * camera. Open ties input, layout and drawing to the phases of the frame.
 */
#include "engine/ui/Stage.h"

#include <ranges>
#include <utility>

#include "engine/core/Frame.h"
#include "engine/core/Time.h"
#include "engine/render/Painter.h"
#include "engine/render/UploadBudget.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/render/device/ShaderRehearsal.h"
#include "engine/stage/Camera.h"
#include "engine/stage/ImageEffect.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Input.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Node.h"
#include "engine/ui/Planes.h"
#include "engine/ui/Screen.h"
#include "engine/ui/control/Selectable.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/looks/Dresser.h"
#include "engine/ui/looks/SceneFiles.h"

namespace Engine {

namespace {

bool drawsEveryFrame = true, keepsPicture = false, rehearsesShaders = false;
// The time of shaders begins anew before a float gets too coarse for a frame.
constexpr double ShaderTimePeriod = 3600;

// Runs the effects over the picture when their layers are complete.
class EffectQueue {
 public:
  explicit EffectQueue(Painter& painter) : painter(painter) {}

  // Runs the waiting effects whose layer lies below the given one, or all that are left when there
  // is none. An effect thus waits for the first plane above its own layer. `next` stays on the one
  // that must wait, so each effect is passed only once in a frame.
  void RunBehind(std::optional<Layer> layer) {
    for (; next < effects.size(); next++) {
      const auto& effect = effects[next];
      if (!effect) continue;
      if (layer && effect->GetLayer() >= *layer) return;
      // The painter's pass is closed while the effect works on the picture, and opened again even
      // if the effect throws, because the planes that follow draw into it.
      painter.End();
      try {
        EffectChain chain(painter);
        effect->OnRenderImage(chain);
      } catch (...) {
        LogCurrentException("an effect over the picture");
      }
      painter.Begin(std::nullopt);
    }
  }

 private:
  Painter& painter;
  std::vector<Ref<ImageEffect>> effects = ImageEffect::InOrder();
  size_t next = 0;
};

class Drawing {
 public:
  explicit Drawing(Painter& painter) : painter(painter) {}

  // Alpha and clip are those that the parents give; the clip is in pixels.
  void Draw(SceneObject& object, float alpha, const Rect& clip) {
    const Node& node = Node::Of(object);
    if (node.group) alpha = node.group->AlphaWithin(alpha);
    // Leaves out everything below as well; planes further down have their own entries in the list.
    if (alpha <= 0) return;
    const auto& transform = object.GetTransform();
    const Affine2& world = transform.World();
    if (!node.mask || node.mask->ShowsGraphic())
      for (const auto* graphic : node.graphics) graphic->Show(painter, world, alpha);
    if (object.Children().empty()) return;
    if (!node.mask) return DrawChildren(object, alpha, clip);
    node.mask->Begin(painter);
    // This clip only serves to skip children early. The bounds of a turned mask are larger than
    // the mask itself, so nothing visible is lost; the cutting is left to the mask's Begin and
    // End.
    DrawChildren(object, alpha, clip.Intersection(world.Bounds(transform.LocalRect())));
    node.mask->End(painter);
  }

 private:
  void DrawChildren(SceneObject& object, float alpha, const Rect& clip) {
    // Brought into the object's own space once, because `placed` of each child is given there.
    const Rect visible = object.GetTransform().World().Inverse().Bounds(clip);
    for (auto* child : object.Children()) {
      if (!child->IsActive()) continue;
      const Node& node = Node::Of(*child);
      // Planes are left out since Stage::Draw meets them in the list; they would be drawn twice
      // otherwise.
      if (node.placed.Overlaps(visible) && !node.IsPlane()) Draw(*child, alpha, clip);
    }
  }

  Painter& painter;
};

// What takes touches at a place, from the front to the back: the first one, or all of them.
class Hits {
 public:
  Hits(Vector2 position, bool isForAll) : position(position), isForAll(isForAll) {
    for (const Plane& plane : Plane::All() | std::views::reverse)
      if (plane.seenAs ? SearchOnStage(plane) : Search(*plane.object, plane.blocksTouches)) return;
  }
  std::vector<Ref<SceneObject>> objects;

 private:
  // These are true when no more are wanted.
  bool Add(SceneObject& object) {
    objects.emplace_back(&object);
    return !isForAll;
  }

  bool Search(SceneObject& object, bool isBlocking) {
    const Node& node = Node::Of(object);
    // Blocking is handed down like this: a group that doesn't block turns it off for everything
    // below, until a blocking group that ignores its parents turns it on again.
    if (node.group) isBlocking = node.group->BlocksTouches() && (isBlocking || node.group->IgnoresParentGroups());
    const auto& transform = object.GetTransform();
    // Such a transform has no inverse to bring the finger into the object's space.
    if (transform.World().Determinant() == 0) return false;  // scaled to nothing
    const Vector2 place = transform.World().Inverse().Apply(position);
    const bool isInside = transform.LocalRect().Contains(place);
    // Without a mask children may reach beyond their parent, so they are searched even when the
    // finger is outside its rectangle.
    if (!node.mask || isInside) {
      const auto& children = object.Children();
      // Later children are drawn over earlier ones, and all of them over the object, so the search
      // goes backwards and asks the object last.
      for (auto at = children.rbegin(); at != children.rend(); ++at) {
        SceneObject& child = **at;
        if (!child.IsActive() || Node::Of(child).IsPlane() || !Node::Of(child).placed.Contains(place)) continue;
        if (Search(child, isBlocking)) return true;
      }
    }
    return isBlocking && isInside && std::ranges::any_of(node.graphics, &Graphic::IsTouchable) && Add(object);
  }

  // There only buttons take touches. The rest lets fingers through to what stands behind it.
  bool SearchOnStage(const Plane& plane) {
    SceneObject& object = *plane.object;
    if (!plane.blocksTouches || std::ranges::none_of(Node::Of(object).graphics, &Graphic::IsTouchable)) return false;
    const Affine2 toScreen = Camera::LensFor(*plane.seenAs).From(object);
    const bool isHit =
        toScreen.Determinant() != 0 && object.GetTransform().LocalRect().Contains(toScreen.Inverse().Apply(position));
    // The Selectable may sit on a parent, but what is added is the object that was hit.
    return isHit && object.GetComponentInParent<Selectable>() && Add(object);
  }

  Vector2 position;
  bool isForAll;
};

void CoverMargins(Painter& painter) {
  const Vector2 size = Screen::Size();
  const Rect picture = Screen::Picture();
  for (const Rect& margin : {Rect{0, 0, picture.x, size.y}, Rect{picture.Max().x, 0, picture.x, size.y},
                             Rect{0, 0, size.x, picture.y}, Rect{0, picture.Max().y, size.x, picture.y}})
    if (std::min(margin.width, margin.height) >= 0.5f) painter.Rectangle(margin, {.color = Color::Black()});
}

}  // namespace

void Stage::Open() {
  // The initializer runs once, so calling Open again doesn't register the handlers a second time.
  static const bool isOpen = [] {
    Dresser::Start();
    Frame::On(FramePhase::Input, [] {
      // The size is followed first, so that input is handled with this frame's size.
      Screen::SetSize(RenderDevice::Current().Size());
      Input::BeginFrame();
    });
    Frame::On(FramePhase::Layout, [] { Layout::Update(); });
    Frame::On(FramePhase::Draw, [] {
      // The exchange stands first so that the request is used up even while drawing is off; it
      // would otherwise hold back a later frame.
      if (std::exchange(keepsPicture, false) || !drawsEveryFrame) return;
      if (rehearsesShaders && RenderDevice::Current().GetKind() != RenderDevice::Kind::Null) {
        static ShaderRehearsal& rehearsal = *new ShaderRehearsal;
        rehearsal.Step();
      }
      // Lives until DrawFrame has returned, so it spans the whole drawing of this frame.
      const UploadBudget budget;
      DrawFrame();
    });
    return true;
  }();
  (void)isOpen;
}

void Stage::SetDrawsEveryFrame(bool value) { drawsEveryFrame = value; }
void Stage::KeepPicture() { keepsPicture = true; }
void Stage::RehearseShaders() { rehearsesShaders = true; }

void Stage::DrawFrame() {
  static Painter& painter = *new Painter;
  // The remainder is taken as a double and only then narrowed. Just below 3600 a float still has
  // steps of about 0.00024 seconds.
  Material::Globals().SetFloat("_Time", static_cast<float>(std::fmod(Time::Now(), ShaderTimePeriod)));
  Camera::DrawTextures(painter);
  painter.Begin(SceneFiles::FindColor("background").value_or(Color::Black()));
  Draw(painter);
  // Comes after all planes and effects, to hide whatever they drew beyond the picture.
  CoverMargins(painter);
  painter.End();
  RenderDevice::Current().Present();
}

void Stage::Draw(Painter& painter) {
  const Vector2 size = painter.TargetSize();
  Drawing drawing(painter);
  EffectQueue effects(painter);
  for (const Plane& plane : Plane::All()) {
    // Must come before the plane is drawn, or the effects of lower layers would change it too.
    effects.RunBehind(plane.layer);
    if (!plane.seenAs) {
      drawing.Draw(*plane.object, plane.alpha, {0, 0, size.x, size.y});
      continue;
    }
    const Affine2 toScreen = Camera::LensFor(*plane.seenAs).From(*plane.object);
    for (const auto* graphic : Node::Of(*plane.object).graphics) graphic->Show(painter, toScreen, plane.alpha);
  }
  // Now the effects that no higher plane has released, such as those on the topmost layer.
  effects.RunBehind(std::nullopt);
}

Ref<SceneObject> Stage::ObjectAt(Vector2 position) {
  const Hits hits(position, false);
  return hits.objects.empty() ? Ref<SceneObject>() : hits.objects.front();
}

std::vector<Ref<SceneObject>> Stage::ObjectsAt(Vector2 position) { return Hits(position, true).objects; }

}  // namespace Engine
