/*
 * Passes a change of the interactable flag on to the controls below the group.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/ui/control/Selectable.h"

namespace Engine {

void CanvasGroup::SetInteractable(bool value) {
  // An equal value stops here and spares the walk over all controls below.
  if (value == isInteractable) return;
  // Set before ShowStates, which has no other way to hand on the new value.
  isInteractable = value;
  ShowStates();
}

void CanvasGroup::ShowStates() const {
  for (const auto& each : GetObject().GetComponentsInChildren<Selectable>()) each->ShowState();
}

void CanvasGroup::OnCopied(const Component& original) {
  const auto& other = static_cast<const CanvasGroup&>(original);
  alpha = other.alpha;
  isInteractable = other.isInteractable;
  blocksTouches = other.blocksTouches;
  ignoresParentGroups = other.ignoresParentGroups;
}

}  // namespace Engine
