/*
 * Keeps what the pointer does to a control and shows it as a tint. Each pointer event changes the
 * flags and then calls ShowState, which picks the colour anew from all of them. Whether the
 * control is on depends on its own switch and on the canvas groups from its object upwards. Button
 * adds the click, which counts only while the control can be used.
 */
#include "engine/ui/control/Selectable.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/Deciding.h"

namespace Engine {

void Selectable::SetInteractable(bool value) {
  if (value == isInteractable) return;
  isInteractable = value;
  ShowState();
}

namespace {

// With the canvas groups around it.
bool IsSwitchedOn(const Selectable& control) {
  if (!control.IsInteractable()) return false;
  // Starts at the control's own object. The nearest group speaks first: if it is on and ignores
  // its parents, a switched-off group further up no longer matters. Disabled groups are passed
  // over.
  for (const SceneObject* at = &control.GetObject(); at; at = at->Parent()) {
    const auto group = at->GetComponent<CanvasGroup>();
    if (!group || !group->IsEnabled()) continue;
    if (!group->IsInteractable()) return false;
    if (group->IgnoresParentGroups()) return true;
  }
  return true;
}

}  // namespace

bool Selectable::CanInteract() const {
  const auto deciding = GetComponent<Deciding>();
  // The second condition holds back the action only. ShowState doesn't ask for it, so such a
  // control isn't dimmed.
  return IsSwitchedOn(*this) && !(deciding && deciding->IsEnabled() && Input::IsRunOfAnother(*this));
}

void Selectable::SetColors(const Colors& value) {
  colors = value;
  ShowState(true);
}

// Without a set target, the graphic is looked up at each call, so one that was added later is
// found too.
Ref<Graphic> Selectable::TargetGraphic() const { return target ? target : GetComponent<Graphic>(); }
void Selectable::SetTargetGraphic(const Ref<Graphic>& value) {
  target = value;
  ShowState(true);
}

void Selectable::OnPointerDown(const Pointer& pointer) {
  // Both flags are needed for the pressed look: sliding off the control shows it as normal, and
  // coming back with the finger still down shows it as pressed again.
  isPressed = isInside = true;
  ShowState();
}
void Selectable::OnPointerUp(const Pointer& pointer) {
  isPressed = false;
  ShowState();
}
void Selectable::OnPointerEnter(const Pointer& pointer) {
  isInside = true;
  ShowState();
}
void Selectable::OnPointerExit(const Pointer& pointer) {
  isInside = false;
  ShowState();
}

void Selectable::OnEnable() { ShowState(true); }
// A control that is disabled under a finger would otherwise still look pressed when OnEnable shows
// it again.
void Selectable::OnDisable() { isPressed = isInside = false; }

void Selectable::ShowState(bool isInstant) {
  const bool isOn = IsSwitchedOn(*this);
  const double seconds = isInstant ? 0 : colors.fadeTime;
  if (const auto graphic = TargetGraphic())
    graphic->TintTo(!isOn ? colors.disabled : isPressed && isInside ? colors.pressed : colors.normal, seconds);
  // Its own words dim with it. Other texts don't: a row or tile that is only shown must stay easy to read.
  for (const char* name : {"label", "caption"})
    if (const auto part = GetObject().Child(name))
      if (const auto words = part->GetComponent<Text>()) words->TintTo(isOn ? Color() : colors.disabled, seconds);
}

void Selectable::OnCopied(const Component& original) {
  const auto& other = static_cast<const Selectable&>(original);
  colors = other.colors;
  isInteractable = other.isInteractable;
}

void Button::OnPointerClick(const Pointer& pointer) {
  if (CanInteract()) onClick();
}

}  // namespace Engine
