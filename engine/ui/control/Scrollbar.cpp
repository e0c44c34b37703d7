/*
 * Turns a value and a size into the anchors of the handle, and a finger's place back into a value.
 * Show is the one way to place the handle and tells nobody; only OnDrag raises the event, so code
 * that mirrors a scroll view through Show gets no echo. A press notes where the handle was
 * gripped, and the drag relies on that note.
 */
#include "engine/ui/control/Scrollbar.h"

namespace Engine {

void Scrollbar::Show(float newValue, float newSize) {
  value = newValue;
  size = std::clamp(newSize, 0.05f, 1.0f);
  const auto handle = GetObject().Child("handle");
  if (!handle) return;
  // The handle can travel only over what it doesn't cover: value 0.5 with size 0.2 gives 0.4 to
  // 0.6. The value itself is kept unclamped.
  const float start = std::clamp(value, 0.0f, 1.0f) * (1 - size);
  if (isUpright)
    handle->GetTransform().SetAnchors({0, start}, {1, start + size});
  else
    handle->GetTransform().SetAnchors({start, 0}, {start + size, 1});
}

float Scrollbar::Along(const Pointer& pointer) const {
  const auto& transform = GetObject().GetTransform();
  const Rect area = transform.LocalRect();
  const Vector2 place = transform.World().Inverse().Apply(pointer.position) - area.Min();
  // Can lie outside 0 to 1 when the finger leaves the bar; the lower limit of 1 avoids a division
  // by zero.
  return isUpright ? place.y / std::max(area.height, 1.0f) : place.x / std::max(area.width, 1.0f);
}

void Scrollbar::OnPointerDown(const Pointer& pointer) {
  Selectable::OnPointerDown(pointer);
  const float start = value * (1 - size), place = Along(pointer) - start;
  // On the handle, the gripped point stays under the finger; beside it, the handle's middle jumps
  // there. With the handle from 0.4 to 0.6, a touch at 0.45 changes nothing, while one at 0.9
  // gives (0.9 - 0.1) / 0.8 = 1.
  grip = place >= 0 && place <= size ? place : size / 2;
  OnDrag(pointer);
}

void Scrollbar::OnDrag(const Pointer& pointer) {
  // A handle of full size has no way to go, and 1 - size would divide by zero.
  if (!CanInteract() || size >= 1) return;
  const float to = std::clamp((Along(pointer) - grip) / (1 - size), 0.0f, 1.0f);
  if (to == value) return;
  Show(to, size);
  onValueChanged(to);
}

void Scrollbar::OnCopied(const Component& original) {
  Selectable::OnCopied(original);
  const auto& other = static_cast<const Scrollbar&>(original);
  value = other.value;
  size = other.size;
  isUpright = other.isUpright;
}

}  // namespace Engine
