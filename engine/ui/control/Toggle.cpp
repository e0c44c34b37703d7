/*
 * A switch with a mark, and a group that keeps at most one of its active toggles on when one is
 * chosen. Toggles enter the group's list on enabling and leave it on disabling. Set and
 * SwitchOffOthers call each other across the toggles, which works only because the new state is
 * stored first.
 */
#include "engine/ui/control/Toggle.h"

#include <algorithm>

#include "engine/ui/looks/Counterpart.h"

namespace Engine {

Ref<Graphic> Toggle::Mark() const {
  const auto child = GetObject().Child("mark");
  return child ? child->GetComponent<Graphic>() : Ref<Graphic>();
}

void Toggle::SetGroup(const Ref<ToggleGroup>& value) {
  // Also run when the group stays the same, as OnEnable does, so that a toggle isn't listed twice.
  if (group) std::erase(group->toggles, Ref<Toggle>(this));
  group = value;
  // An inactive toggle only remembers its group; OnEnable enters it later.
  if (!group || !IsActiveAndEnabled()) return;
  group->toggles.push_back(this);
  if (isOn) group->SwitchOffOthers(*this);
}

void Toggle::Set(bool value, bool isTold) {
  if (value == isOn) return;
  const bool isGrouped = group && IsActiveAndEnabled();
  // The last one that is on can't be switched off by itself. Outside a group, or while inactive,
  // it can.
  if (!value && isGrouped && !group->IsAnotherOn(*this)) return;
  isOn = value;
  // Must come after isOn is stored: the others may go off only if they find this one on. They tell
  // their listeners even when this one is set silently.
  if (value && isGrouped) group->SwitchOffOthers(*this);
  ShowMark();
  if (isTold) onValueChanged(isOn);
}

void Toggle::OnPointerClick(const Pointer& pointer) {
  if (CanInteract()) SetOn(!isOn);
}

void Toggle::ShowMark() {
  if (const auto shown = Mark()) shown->SetEnabled(isOn);
}

void Toggle::OnEnable() {
  Selectable::OnEnable();
  SetGroup(group);
  ShowMark();
}

void Toggle::OnDisable() {
  Selectable::OnDisable();
  // The group is kept for the next enabling. Until then this toggle neither counts as on for the
  // others nor is switched off by them.
  if (group) std::erase(group->toggles, Ref<Toggle>(this));
}

void Toggle::OnCopied(const Component& original) {
  Selectable::OnCopied(original);
  const auto& other = static_cast<const Toggle&>(original);
  group = Counterpart(*this, original, other.group);
  isOn = other.isOn;
}

bool ToggleGroup::IsAnotherOn(const Toggle& one) const {
  return std::any_of(toggles.begin(), toggles.end(),
                     [&](const Ref<Toggle>& toggle) { return toggle && !(toggle == &one) && toggle->IsOn(); });
}

void ToggleGroup::SwitchOffOthers(const Toggle& chosen) {
  // Listeners may enable or disable toggles while this runs, which changes the list; the loop goes
  // over a copy.
  const auto snapshot = toggles;
  for (const auto& toggle : snapshot)
    if (toggle && !(toggle == &chosen)) toggle->SetOn(false);
}

}  // namespace Engine
