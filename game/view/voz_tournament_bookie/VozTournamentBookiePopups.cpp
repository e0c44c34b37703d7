/*
 * Fills the popup in which the number of ballots is picked and the popups that list the odds. Each
 * takes its own kind of initial data and refuses any other. In the first, the counter holds the
 * number: its changes switch the OK button, and the button reads it from the popup when pressed.
 * The odds are turned into text by one shared function, with labels that differ by kind of poll.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookiePopups.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::View::VozTournamentBookie {

PREFAB("Popup/VozTournamentBookieBet/BetPopup", BetPopupView);
// Two prefabs share this one view class, so a change to its wired members has to be made in both.
PREFAB("Popup/VozTournamentBookieBet/WinningRatePopup", WinningRatePopupView);
PREFAB("Popup/VozTournamentBookieHistory/WinningRatePopup", WinningRatePopupView);

using Bets = VozTournamentBookieConfig;

// --- The vote

void BetPopupOkButton::Execute(IVozTournamentBookieBetEventHandler& controller) {
  // The number is read at the moment of the press from the popup above the button, so the button
  // must stay somewhere beneath a BetPopupView.
  controller.OnClickBetPopupOkButton(GetComponentInParent<BetPopupView>()->VoteNum());
}

void BetPopupView::OnCreate() {
  // A vote of nothing cannot be confirmed: the button is locked at 0 and free from 1 on.
  counter->onChanged.Add([this](int count) { okButton->SetInteractable(count > 0); });
}

bool BetPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another kind is turned down before anything on the popup has been touched.
  if (!initial) return false;
  for (const auto& guild : initial->targetGuildArray)
    AddCopy(targetNameTextParts->targetNameText)->SetText(WithoutEffect(guild.guildName));
  bookieInfoText->SetText(Bets::BetInfoText(initial->maxBookieItemNum));
  counter->Begin({.name = Bets::BookieInfoItemNameText(initial->bookieItemName),
                  .icon = initial->bookieItemSprite,
                  .owned = initial->bookieItemNum,
                  .cap = initial->maxBookieItemNum});
  return true;
}

// --- The odds

static std::string CreateRateText(const std::vector<float>& rates, const std::function<std::string(int)>& labelFor) {
  std::string text;
  // Runs downwards, so the best result is on top. Rates of 0, 0.5 and 3 give lines for 2 hits with
  // 3, for 1 hit with 0.5 and for 0 hits with 0, the last without a line break. The size is made
  // an int before 1 is taken off, so an empty list starts at -1 and gives an empty text.
  for (int hits = static_cast<int>(rates.size()) - 1; hits >= 0; hits--) {
    text += labelFor(hits) + Bets::PredictionRateText(Engine::FormatNumber(rates[static_cast<size_t>(hits)], "")) +
            (hits > 0 ? "\n" : "");
  }
  return text;
}

std::string WinningRatePopupView::CreateChampionPredictionRateText(const std::vector<float>& rates) {
  return CreateRateText(rates, [](int hits) {
    return hits == 0 ? Bets::ChampionPredictionNoneRateText() : Bets::ChampionPredictionRateText(hits);
  });
}

std::string WinningRatePopupView::CreateWinnerPredictionRateText(const std::vector<float>& rates) {
  // Two places stand for 0 hits and 1 hit, so there was a single match and its label needs no
  // number.
  const bool isOneMatch = rates.size() == 2;
  return CreateRateText(rates, [=](int hits) {
    return hits == 0    ? Bets::WinnerPredictionNoneRateText()
           : isOneMatch ? Bets::WinnerPredictionOneRateText()
                        : Bets::WinnerPredictionRateText(hits);
  });
}

bool WinningRatePopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  championPredictionRateTitleText->SetText(VozTournamentBookieUtil::DatesText(
      Bets::ChampionPredictionRateTitleText, initial->championPredictionStartDate, initial->championPredictionEndDate));
  championPredictionRateText->SetText(CreateChampionPredictionRateText(initial->championPredictionRate));
  winnerPredictionRate01TitleText->SetText(VozTournamentBookieUtil::DatesText(
      Bets::ChampionPredictionRateTitleText, initial->winnerPredictionStartDate01, initial->winnerPredictionEndDate01));
  winnerPredictionRate01Text->SetText(CreateWinnerPredictionRateText(initial->winnerPredictionRate01));
  return true;
}

}  // namespace Varek::View::VozTournamentBookie
