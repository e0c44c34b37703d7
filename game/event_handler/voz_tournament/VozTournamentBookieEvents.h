#pragma once

// What the views of the championship's polls tell their screens.
namespace Varek::EventHandler::VozTournament {

class IVozTournamentBookieTopEventHandler {
 public:
  virtual void OnClickBookieBetSceneButton() = 0;
  virtual void OnClickBookieHistorySceneButton() = 0;
};

class IVozTournamentButtonEventHandler {
 public:
  virtual void OnVozTournamentButtonClicked() = 0;
};

class IVozTournamentBookieWinningRateButtonEventHandler {
 public:
  virtual void OnClickWinningRateButton() = 0;
};

class IVozTournamentBetTargetTabButtonEventHandler {
 public:
  virtual void OnClickBetTargetTabButton(int index) = 0;  // 0 is the champion, 1 the winners
};

class IVozTournamentBookieBetEventHandler {
 public:
  // The number that the guild shows from now on; -1 for none.
  virtual int OnClickBetChampionGuild(int targetId) = 0;
  // Whether the button shows as chosen.
  virtual bool OnClickBetWinnerGuildButton(int battleDataIndex, int guildIndex, int targetId) = 0;
  virtual void OnClickBetButton() = 0;
  virtual void OnClickBetPopupOkButton(int voteNum) = 0;
};

}  // namespace Varek::EventHandler::VozTournament
