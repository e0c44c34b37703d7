/*
 * Holds a number within a range, shows it through the anchors of its parts and lets a finger
 * change it. Changes of the value meet in Set, which rounds, clamps, shows and then tells, so
 * listeners find the slider up to date. A press decides between gripping the handle and jumping to
 * the finger; drags then go on with the grip noted there.
 */
#include "engine/ui/control/Slider.h"

#include <cmath>

namespace Engine {

void Slider::Set(float to, bool isTold) {
  // Clamped after rounding, so the ends hold even if they aren't whole: in a range from 0 to 2.5,
  // 2.6 is rounded to 3 and ends at 2.5.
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
  // Clamping needs max not to lie below min.
  max = std::max(from, to);
  Set(value, true);
  // Shown even if the value stayed the same, since its place has changed: 5 is at 0.5 between 0
  // and 10, but at 0.25 between 0 and 20.
  ShowValue();
}
void Slider::SetWhole(bool whole) {
  isWhole = whole;
  Set(value, true);
}

void Slider::ShowValue() {
  const float end = NormalizedValue();
  if (const auto fill = Fill()) fill->GetTransform().SetAnchors({0, 0}, {end, 1});
  // Both anchors share one x, so the handle moves without being stretched.
  if (const auto handle = Handle()) handle->GetTransform().SetAnchors({end, 0}, {end, 1});
}

void Slider::OnPointerDown(const Pointer& pointer) {
  Selectable::OnPointerDown(pointer);
  grip = {};
  if (const auto knob = Handle()) {
    const auto& transform = knob->GetTransform();
    const Vector2 place = transform.World().Inverse().Apply(pointer.position);
    if (transform.LocalRect().Contains(place)) grip = place - transform.LocalRect().Center();
  }
  // Told before Follow can change the value, and once until the release, even if a second press
  // arrives.
  if (CanInteract() && !std::exchange(isTaken, true)) onTaken();
  // A touch beside the handle moves it at once; one on the handle waits for the drag, so the value
  // doesn't jump.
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
  // The value is measured along the parent of the part that moves, which may be narrower than the
  // slider.
  const SceneObject& track = part && part->Parent() ? *part->Parent() : GetObject();
  const Rect area = track.GetTransform().LocalRect();
  const Vector2 place = track.GetTransform().World().Inverse().Apply(pointer.position) - grip - area.Min();
  if (area.IsEmpty()) return;
  // On a track of 200, a finger at 150 with a grip of 10 gives 140 / 200 = 0.7.
  SetNormalizedValue(std::clamp(place.x / area.width, 0.0f, 1.0f));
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
}

}  // namespace Engine
