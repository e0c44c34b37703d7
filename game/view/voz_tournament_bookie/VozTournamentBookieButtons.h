#pragma once
#include "game/event_handler/voz_tournament/VozTournamentBookieEvents.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/CommonButtonView.h"

// What several screens of the polls have.
namespace Varek::View::VozTournamentBookie {

using namespace EventHandler::VozTournament;

// Back to the championship's bracket, if that is switched on.
class VozTournamentButton : public ClickButton<&IVozTournamentButtonEventHandler::OnVozTournamentButtonClicked> {
  void OnStart() override;
};

class WinningRateButton
    : public ClickButton<&IVozTournamentBookieWinningRateButtonEventHandler::OnClickWinningRateButton> {};

// A tab: the champion, or the winners of the next matches.
class BetTargetTabButton : public BaseButton<IVozTournamentBetTargetTabButtonEventHandler> {
 public:
  void Initialize(int value, bool isOn, bool isBadgeOn);
  void SetTabOn(bool value);

 private:
  void Execute(IVozTournamentBetTargetTabButtonEventHandler& controller) override;

  WIRED_SELF(CommonButtonView, commonButtonView);
  WIRED(Text, nameText);
  WIRED(SceneObject, badgeImage);
  int index = 0;
  bool isTabOn = false;
};

}  // namespace Varek::View::VozTournamentBookie
