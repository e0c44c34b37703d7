/*
 * Turns a stored number into an on or off state and shows one of two objects for it.
 */
#include "game/view/deck/SortingButtonView.h"

#include "engine/device/Preferences.h"

namespace Varek::View::Deck {

void SortingButtonView::InitState() {
  const std::string key = MedalTradeMstModel::GetMatchKey(type);
  // A kind without a key starts off; otherwise only a stored 1 means on.
  SetState(!key.empty() && Preferences::GetInt(key) == 1);
}

void SortingButtonView::SetState(bool isOn) {
  currentEnable = isOn;
  UpdateState();
}

void SortingButtonView::UpdateState() {
  enableButtonState->SetActive(currentEnable);
  disableButtonState->SetActive(!currentEnable);
}

}  // namespace Varek::View::Deck
