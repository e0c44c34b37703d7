#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/event_handler/voz_tournament/VozTournamentBookieEvents.h"
#include "game/event_handler/voz_tournament/VozTournamentBookieInitialData.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::VozTournamentBookie {

using namespace Net::Http::VozTournamentBookie;
using namespace EventHandler::VozTournament;

// The base of the polls' screens. They share background and music, lead to guilds and to the bracket, and show nothing
// until all that they need is there.
class VozTournamentBookieScreen : public BaseController,
                                  public IVozTournamentButtonEventHandler,
                                  public IGuildInformationhEventHandler,
                                  public EventHandler::Common::IInteractiveObjectClickEventHandler,
                                  public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::NoChange; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnVozTournamentButtonClicked() override { OnTransitionSceneStart(SceneType::VozTournamentTop); }
  void OnClick(int objectType, int objectId) override { OnClickGuildInformationButton(objectId); }
  void OnPress(int objectType, int objectId) override { OnClickGuildInformationButton(objectId); }
  void OnClickGuildInformationButton(int guildDataId) override;

 protected:
  using BaseController::OnTransitionSceneStart;

  void OnStart() override { StartTask(Start()); }
  // Fetches and fills, covered by the mask. False: the player is being led home.
  virtual RoutineOf<bool> Fill() = 0;
  virtual void Appear() { StartTransitionInAnimation(); }
  // With what the player comes back to this place of the screen.
  virtual BaseInitialData PlaceOfReader() const = 0;

  // For the calls without which there is nothing to show. Only the first error is told.
  ApiErrors LeaveAfterError();
  void ShowWinningRates(const BookieData& data, const BookieRateRes& rates);
  static void PlayMusic();

 private:
  Routine Start();

  bool isBackgroundThere = false, isLeaving = false;
};

}  // namespace Varek::Controller::VozTournamentBookie
