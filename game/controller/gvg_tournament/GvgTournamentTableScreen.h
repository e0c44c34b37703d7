#pragma once
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"
#include "game/event_handler/gvg_tournament/GvgTournamentEvents.h"

namespace Varek::Controller::GvgTournament {

// The base of the screens with a bracket: its battles can be read, and its guilds be visited.
class GvgTournamentTableScreen : public GvgTournamentScreen,
                                 public EventHandler::GvgTournament::IGvgTournamentBattleResultButtonEventHandler {
 public:
  void OnBattleResultButtonClicked() override { StartTask(ShowBattleResults(gvgTournamentTableType)); }

 protected:
  virtual int DecidedRounds() = 0;  // of the bracket on show

  GvgTournamentTableType gvgTournamentTableType{};
  FlagDictionary guildFlagDict;

 private:
  using BattleResults = Net::Http::GvgTournament::TournamentBattleResultRes;
  Routine ShowBattleResults(GvgTournamentTableType type);

  std::map<GvgTournamentTableType, BattleResults> battleResultDataListDic;  // each is asked for once
};

}  // namespace Varek::Controller::GvgTournament
