#pragma once
#include "game/event_handler/voz_tournament/VozTournamentBookieInitialData.h"
#include "game/view/card/ItemCounter.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieButtons.h"

namespace Varek::View::VozTournamentBookie {

class BetPopupOkButton : public BaseButton<IVozTournamentBookieBetEventHandler> {
  void Execute(IVozTournamentBookieBetEventHandler& controller) override;
};

// How many ballots go on the guilds that were chosen.
class BetPopupView : public PopupView {
 public:
  using InitialData = Controller::VozTournament::BetPopupInitialData;

  bool SetData(const BaseInitialData& data) override;
  int VoteNum() const { return counter->Count(); }

 private:
  void OnCreate() override;

  WIRED(Text, titleText);
  struct TargetNameTextParts : Component {
    WIRED_TEMPLATE(Text, targetNameText);
  };
  WIRED(TargetNameTextParts, targetNameTextParts);
  WIRED(ItemCounter, counter);
  WIRED(Text, bookieInfoText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(BetPopupOkButton, okButton);
};

// What a ballot brings, by the number of guilds that were named rightly.
class WinningRatePopupView : public PopupView {
 public:
  using InitialData = Controller::VozTournament::WinningRatePopupInitialData;

  bool SetData(const BaseInitialData& data) override;
  // The best first. Places in the list are numbers of hits.
  static std::string CreateChampionPredictionRateText(const std::vector<float>& rates);
  static std::string CreateWinnerPredictionRateText(const std::vector<float>& rates);

 private:
  WIRED(Text, titleText);
  WIRED(Text, championPredictionRateTitleText);
  WIRED(Text, championPredictionRateText);
  WIRED(Text, winnerPredictionRate01TitleText);
  WIRED(Text, winnerPredictionRate01Text);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::VozTournamentBookie
