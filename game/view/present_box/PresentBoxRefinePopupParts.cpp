/*
 * Moves the filter's state between a PresentBoxRefineDic and the popup's toggles. SetData shows
 * the given state, State reads it back, and the OK button passes that result to the screen.
 */
#include "game/view/present_box/PresentBoxRefinePopupParts.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::PresentBox {

PREFAB("Popup/PresentBox/PresentBoxRefinePopupParts", PresentBoxRefinePopupParts);

void PresentBoxRefineToggle::OnStart() {
  onValueChanged.Add([this](bool) { OnValueChanged(); });
  // Called once by hand, so that the labels match the switch before its first change.
  OnValueChanged();
}

void PresentBoxRefineToggle::OnValueChanged() {
  const auto onLabel = GetObject().Child("onLabel"), offLabel = GetObject().Child("offLabel");
  if (!onLabel || !offLabel) return;
  onLabel->SetActive(IsOn());
  offLabel->SetActive(!IsOn());
}

void PresentBoxRefineOkButton::Execute(IPresentBoxEventHandler& controller) {
  const auto popup = GetComponentInParent<PresentBoxRefinePopupParts>();
  // Hides the popup before the handler runs; the popup was looked up first because its state is
  // still needed.
  CurrentScreen::HidePopup(popup);
  controller.OnPresentBoxRefineOkButtonClick(popup->State());
}

// Data of another type gives false and leaves the toggles as they were.
bool PresentBoxRefinePopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial) Show(initial->presentBoxRefineDic);
  return initial;
}

void PresentBoxRefinePopupParts::Show(const PresentBoxRefineDic& state) {
  // Toggle and filter are paired by index alone, so a new order in presentFilters needs the same
  // order in the scene's list.
  for (size_t i = 0; i < std::size(presentFilters); i++) toggles[i]->SetOn(state[presentFilters[i].type]);
}

PresentBoxRefineDic PresentBoxRefinePopupParts::State() const {
  PresentBoxRefineDic state;
  for (size_t i = 0; i < std::size(presentFilters); i++) state.Set(presentFilters[i].type, toggles[i]->IsOn());
  return state;
}

}  // namespace Varek::View::PresentBox
