#include "engine/ui/control/Slider.h"

#include <cmath>

#include "engine/ui/looks/Counterpart.h"

namespace Engine {

void Slider::Set(float to, bool isTold) {
  to = std::clamp(isWhole ? std::nearbyint(to) : to, min, max);
  if (to == value) return;
  value = to;
  ShowValue();
  if (isTold) onValueChanged(value);
}

float Slider::NormalizedValue() const { return max > min ? (value - min) / (max - min) : 0; }
void Slider::SetNormalizedValue(float to) { SetValue(min + (max - min) * to); }

void Slider::SetRange(float from, float to) {
  min = from;
  max = std::max(from, to);
  Set(value, true);
  ShowValue();
}
void Slider::SetWhole(bool whole) {
  isWhole = whole;
  Set(value, true);
}
void Slider::SetDirection(Direction to) {
  direction = to;
  ShowValue();
}

Ref<SceneObject> Slider::Fill() const { return fill ? fill : GetObject().Child("fill"); }
Ref<SceneObject> Slider::Handle() const { return handle ? handle : GetObject().Child("handle"); }
void Slider::SetParts(const Ref<SceneObject>& newFill, const Ref<SceneObject>& newHandle) {
  fill = newFill;
  handle = newHandle;
  ShowValue();
}

namespace {
bool IsUpright(Slider::Direction direction) { return direction >= Slider::Direction::BottomToTop; }
bool IsReversed(Slider::Direction direction) {
  return direction == Slider::Direction::RightToLeft || direction == Slider::Direction::TopToBottom;
}
}  // namespace

void Slider::ShowValue() {
  const float end = IsReversed(direction) ? 1 - NormalizedValue() : NormalizedValue();
  const auto anchor = [&](const Ref<SceneObject>& part, float from, float to) {
    if (!part) return;
    if (IsUpright(direction))
      part->GetTransform().SetAnchors({0, from}, {1, to});
    else
      part->GetTransform().SetAnchors({from, 0}, {to, 1});
  };
  if (IsReversed(direction))
    anchor(Fill(), end, 1);
  else
    anchor(Fill(), 0, end);
  anchor(Handle(), end, end);
}

void Slider::OnPointerDown(const Pointer& pointer) {
  Selectable::OnPointerDown(pointer);
  grip = {};
  if (const auto knob = Handle()) {
    const auto& transform = knob->GetTransform();
    const Vector2 place = transform.World().Inverse().Apply(pointer.position);
    if (transform.LocalRect().Contains(place)) grip = place - transform.LocalRect().Center();
  }
  if (CanInteract() && !std::exchange(isTaken, true)) onTaken();
  if (grip == Vector2{}) Follow(pointer);
}

void Slider::OnPointerUp(const Pointer& pointer) {
  Selectable::OnPointerUp(pointer);
  if (std::exchange(isTaken, false)) onReleased(pointer.isDragging);
}

void Slider::OnDrag(const Pointer& pointer) { Follow(pointer); }

void Slider::Follow(const Pointer& pointer) {
  if (!CanInteract()) return;
  const auto part = Handle() ? Handle() : Fill();
  const SceneObject& track = part && part->Parent() ? *part->Parent() : GetObject();
  const Rect area = track.GetTransform().LocalRect();
  const Vector2 place = track.GetTransform().World().Inverse().Apply(pointer.position) - grip - area.Min();
  if (area.IsEmpty()) return;
  const float way = IsUpright(direction) ? place.y / area.height : place.x / area.width;
  SetNormalizedValue(std::clamp(IsReversed(direction) ? 1 - way : way, 0.0f, 1.0f));
}

void Slider::OnEnable() {
  Selectable::OnEnable();
  ShowValue();
}

void Slider::OnCopied(const Component& original) {
  Selectable::OnCopied(original);
  const auto& other = static_cast<const Slider&>(original);
  value = other.value;
  min = other.min;
  max = other.max;
  isWhole = other.isWhole;
  direction = other.direction;
  fill = Counterpart(*this, original, other.fill);
  handle = Counterpart(*this, original, other.handle);
}

}  // namespace Engine
