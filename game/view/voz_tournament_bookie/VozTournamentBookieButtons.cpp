/*
 * Shows or hides the way back to the bracket, and lets a tab mark itself as on before it reports
 * its index.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookieButtons.h"

#include "game/global/ContentsBlocker.h"

namespace Varek::View::VozTournamentBookie {

void VozTournamentButton::OnStart() {
  using Quarn::ContentsBlocker;
  GetObject().SetActive(
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockVozTournamentButton));
}

void BetTargetTabButton::Initialize(int value, bool isOn, bool isBadgeOn) {
  index = value;
  SetTabOn(isOn);
  badgeImage->SetActive(isBadgeOn);
}

void BetTargetTabButton::SetTabOn(bool value) {
  isTabOn = value;
  commonButtonView->SetStateButtonParam(!value, false);
}

void BetTargetTabButton::Execute(IVozTournamentBetTargetTabButtonEventHandler& controller) {
  // A tab that is already on ignores the press, so the controller is told only when the tab really
  // changes.
  if (isTabOn) return;
  SetTabOn(true);
  controller.OnClickBetTargetTabButton(index);
}

}  // namespace Varek::View::VozTournamentBookie
