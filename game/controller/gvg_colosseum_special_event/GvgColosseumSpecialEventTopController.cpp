/*
 * Shows the top screen of the colosseum event in one of two forms, chosen by the server's answer.
 * Start prepares both views, asks for the event, fills the view that fits and only then begins the
 * transition in. If points are counted, the navigators talk after that. Leaving by scene name
 * alone is turned into a transition that carries the mission tab to open.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/mission/MissionTopInitialData.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/gvg_colosseum_special_event/GvgColosseumSpecialEventApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/gvg_event/top/GvgColosseumSpecialEventTopView.h"

namespace Varek::Controller::GvgColosseumSpecialEvent {

// What the colosseum event is about. On the days on which it counts points the player sees theirs, and the guides say
// something the first time.
class GvgColosseumSpecialEventTopController : public BaseController {
 public:
  using BaseController::OnTransitionSceneStart;

  // Start begins the transition itself, once the answer has been put into a view.
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::GvgColosseumSpecialEvent; }

  // Whoever leaves for the missions comes to those of events.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode, Callback<> callback) override {
    // This calls the overload that takes data, which the using declaration keeps visible beside
    // the override. The load mode is not passed on.
    OnTransitionSceneStart(sceneName, MissionTopInitialData{.missionTabType = MissionTabType::MissionEvent},
                           std::move(callback));
  }

 private:
  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    StartTask(Start());
  }
  Routine Start();
  Routine LetNavigatorsTalk(int navigatorTalkMstValue);

  WIRED(Button, backButton);
  // Start fills one of these two views and leaves the other in its start state.
  WIRED(GvgColosseumSpecialEventTopView, gvgColosseumSpecialEvent);
  WIRED(GvgColosseumSpecialEventTopView, vOperationBattleGvgColosseumSpecialEvent);  // with points
  WIRED(TransitionSceneButton, missionButton);
};
SCENE("GvgColosseumSpecialEventTop", GvgColosseumSpecialEventTopController);

Routine GvgColosseumSpecialEventTopController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::PlayCommon();
  // Which view will be needed is not known before the answer, so both are put into their start
  // state.
  for (const auto& view : {gvgColosseumSpecialEvent.Get(), vOperationBattleGvgColosseumSpecialEvent.Get()})
    view->SetStartView();
  const auto event = co_await GvgColosseumSpecialEventApi::GetEventTop();
  // A missing answer counts as an event without points. The plain view is shown then, and the
  // player still gets a working screen. The reads of event further down rely on this flag being
  // true only when there is an answer.
  const bool countsPoints = event && event->enablePointCalculate;
  const auto& view = countsPoints ? vOperationBattleGvgColosseumSpecialEvent : gvgColosseumSpecialEvent;
  view->SetParams();
  if (countsPoints) view->SetGvgPointView(event->point);
  co_await EndOfFrame();
  StartTransitionInAnimation();
  // The talk comes after the start of the transition, so the screen doesn't wait for it to appear.
  if (countsPoints) co_await LetNavigatorsTalk(event->navigatorTalkMstValue);
}

Routine GvgColosseumSpecialEventTopController::LetNavigatorsTalk(int navigatorTalkMstValue) {
  const auto navigators = NavigatorTalkControllerExtension::Of(*this);
  co_await StartTask(
      navigators->ExecuteNaviWithOutApi(NavigatorTalkType::GvgColosseumSpecialEvent, navigatorTalkMstValue));
  // The routine stays alive until the talk parts are gone, and keeps hold of navigators for as
  // long.
  co_await Until([&] { return !navigators->NavigatorTalkParts(); });
}

}  // namespace Varek::Controller::GvgColosseumSpecialEvent
