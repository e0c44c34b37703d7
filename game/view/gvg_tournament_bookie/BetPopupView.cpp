/*
 * Lets the player choose how many tickets to stake on one target. SetData fills the texts and
 * starts the counter; the counter's changes switch the OK button, and a tap on that button passes
 * the whole popup to the event handler, which can read target and count from it.
 */
#include "game/view/gvg_tournament_bookie/BetPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgTournamentBookie {

PREFAB("Popup/GvgTournamentBookieBet/BetPopup", BetPopupView);

using Bets = GvgTournamentBookieConfig;

void BookieBetButton::Execute(EventHandler::GvgTournamentBookie::IGvgTournamentBookieBetEventHandler& controller) {
  // The popup is found among the button's parents, so the button has to stand inside it.
  controller.OnClickBetPopupOkButton(*GetComponentInParent<BetPopupView>());
}

void BetPopupView::OnCreate() {
  constexpr TextKey medalsChange{52155}, announcedLater{52156};
  infoText->SetText(medalsChange() + "\n" + announcedLater());
  // With a count of 0 there is nothing to stake, and OK can't be pressed.
  counter->onChanged.Add([this](int count) { okButton->SetInteractable(count > 0); });
}

bool BetPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  target = initial->target;
  const auto& stage = initial->bookieStatusInfo;
  targetNameText->SetText(WithoutEffect(target.name));
  bookieGetMedalValueText->SetText(Format(Bets::PerGainText, target.perGain));
  bookieBonusText->GetObject().SetActive(Bets::IsBonus(stage.bookieStatus));
  bookieBonusText->SetText(
      Bets::PopupBonusText(stage.bookieStatusName, ToStringExtand::ToStringWithComma(stage.bookieStatusBonusRate)));
  // The tickets owned are also the cap, so no more can be chosen than the player has.
  counter->Begin({.name = initial->ticketName,
                  .icon = initial->bookieTicketImage,
                  .owned = initial->ticketNum,
                  .cap = initial->ticketNum});
  return true;
}

}  // namespace Varek::View::GvgTournamentBookie
