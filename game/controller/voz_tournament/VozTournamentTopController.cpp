/*
 * Shows the championship's bracket and leads on to the schedule, the betting, a banner page and
 * the guilds. Start begins music and a sound effect, loads the bracket, keeps the data that the
 * buttons need and shows the view. The sound effect started there is stopped again in
 * PreTransitionSequence, so the two belong together. A failed request goes back one scene.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/voz_tournament/VozTournamentBookieTopInitialData.h"
#include "game/event_handler/voz_tournament_schedule/VozTournamentScheduleInitialData.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/net/voz_tournament/VozTournamentApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament/VozTournamentTopView.h"

namespace Varek::Controller::VozTournament {

using namespace View::VozTournament;
using enum VozTournamentTopDefine::VozTournamentEffectSeType;

// The championship's bracket, from which all else about it is reached.
class VozTournamentTopController : public BaseController, public IVozTournamentTopEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::VozTournament; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnReplayButtonClicked() override {
    OnTransitionSceneStart("VozTournamentSchedule", VozTournamentSchedule::VozTournamentScheduleInitialData());
  }
  void OnBookieButtonClicked() override {
    // The event id comes from the loaded answer, as does the banner's address, so both buttons
    // depend on Start having stored eventButtonData.
    OnTransitionSceneStart("VozTournamentBookieTop",
                           VozTournamentBookieTopInitialData{.eventId = eventButtonData.bookieEventId});
  }
  void OnMiniBannerButtonClicked() override { OnOpenUrl(eventButtonData.miniBannerUrl); }
  void OnGuildDetailButtonClick(int guildDataId) override { OpenVozGuild(guildDataId); }

  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override {
    // Stopped before the base class goes on with the change, so that the effect isn't carried into
    // the next scene. Being here, it covers the scene changes that pass through this method,
    // whichever button began them.
    SeManager::StopTournamentSe(TeamHightlight);
    BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
  }

 private:
  void OnStart() override { StartTask(Start()); }

  Routine Start() {
    IEventMask::Instance()->Show(MaskType::Transition);
    // The music is loaded before it is played, and both come before the request, so it doesn't
    // wait for the server.
    BgmManager::LoadBgmVozTournament();
    BgmManager::PlayBgmVozTournament();
    SeManager::PlayTournamentSe(TeamHightlight);
    // One handler for the whole request: the errors are shown, and then the player goes back.
    const auto leave = ShowErrors([this] { OnTransitionSceneBackStart(); });
    const auto answer = co_await VozTournamentApi::GetTournamentTop({}, leave);
    if (!answer) co_return;
    // Copied out because the answer is local to this coroutine, while the buttons are pressed
    // after it has ended.
    eventButtonData = answer->vozTournamentData.eventButtonData;
    view->Initialize(*answer, co_await GetFlagDictionary());
    // Lets the frame in which the bracket was filled end before the transition reveals it.
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  WIRED(VozTournamentTopView, view);
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  VozTournamentTopEventButtonData eventButtonData;
};
SCENE("VozTournamentTop", VozTournamentTopController);

}  // namespace Varek::Controller::VozTournament
