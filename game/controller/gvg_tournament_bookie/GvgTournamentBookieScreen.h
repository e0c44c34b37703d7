#pragma once
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"
#include "game/event_handler/gvg_tournament/GvgTournamentEvents.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::GvgTournamentBookie {

using namespace Net::Http::GvgTournament;

// The base of the screens with bets on the tournament. Each shows one answer of the server, whose guilds can be
// visited, and opens the bracket.
class GvgTournamentBookieScreen : public GvgTournament::GvgTournamentScreen,
                                  public EventHandler::GvgTournament::IGvgTournamentButtonEventHandler,
                                  public EventHandler::Common::IInteractiveObjectClickEventHandler,
                                  public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  BackType ViewBackType() const override { return BackType::Bookie; }

  void OnGvgTournamentButtonClicked() override { StartTask(ShowBracket()); }
  void OnClick(int objectType, int objectId) override { OnClickGuildInformationButton(objectId); }
  void OnPress(int objectType, int objectId) override { OnClickGuildInformationButton(objectId); }

 protected:
  void OnStart() override { StartTask(Start()); }
  // Makes the screen ready, covered by the mask. False: the player is being led back.
  virtual RoutineOf<bool> Fill() = 0;
  virtual void AfterStart() {}

  FlagDictionary guildFlagDict;

 private:
  Routine Start();
  Routine ShowBracket();
};

}  // namespace Varek::Controller::GvgTournamentBookie
