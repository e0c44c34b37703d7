#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/event_handler/navigator_talk/NavigatorTalkEvents.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"

namespace Varek::View::Common {
class NavigatorTalkParts;
}

namespace Varek::Controller::Common {

// The one way by which a screen lets the navigators talk.
//
//   const auto navigator = NavigatorTalkControllerExtension::Of(*this);
//   if (navigator->Initialize(NavigatorTalkType::MainQuestClear, stageId)) co_await navigator->WaitEndNavigatorTalk();
class NavigatorTalkControllerExtension : public Component {
 public:
  // The one on the screen's object, which gets one when it has none.
  static Ref<NavigatorTalkControllerExtension> Of(Component& screen);

  // False, and nothing starts, when there is no such talk or it has no lines. The music is that to come back to.
  bool Initialize(NavigatorTalkType talkType, int condValue, const std::string& bgmQsheet = {},
                  const std::string& bgmQName = {});
  bool Initialize(const NavigatorTalkMstModel& model, const std::string& bgmQsheet = {},
                  const std::string& bgmQName = {});
  // Starts the talk unless this device has played it; the callback runs only when it does. Doesn't wait for its end.
  Routine ExecuteNaviWithOutApi(NavigatorTalkType type, int value, Callback<> callback = {});

  // Both end at once when no talk runs. The task that waits here outlasts a movie that follows the talk.
  Routine WaitEndNavigatorTalk(Callback<> callback = {});
  RoutineOf<FaqAnswerType> WaitEndNavigatorTalkAnswer();
  // None from a second after the end.
  const Ref<View::Common::NavigatorTalkParts>& NavigatorTalkParts() const { return navigatorTalkParts; }
  void SetNavigatorTalkActive(bool active);

  // The talk that goes with the first download, and the end of that download.
  Routine Initialize();
  void FinishLoading();
  // A talk that a screen brings in its code.
  void Initialize(const std::vector<NavigatorTalkData>& navigatorTalkDataList, bool isSpecialAppear);
  void ResumeTalk();
  // The talks that ask for the player's consent.
  void InitializePushNotification(Callback<> onFinished);
  void InitializeIDFA(Callback<> onFinished);

  // Tell the player that the back key is off: while the download's talk can be skipped, and while a question is open.
  void OnSkipBackkey();
  void OnFaqAnswerABackkey();

 private:
  Ref<View::Common::NavigatorTalkParts> Create(std::string_view layout);
  bool Start(std::string_view layout, const NavigatorTalkMstModel& model, const std::string& bgmQsheet,
             const std::string& bgmQName);
  bool IsTalking() const;
  Component& Keeper();
  Routine AskForConsent(std::string layout, Callback<> onFinished);

  Ref<View::Common::NavigatorTalkParts> navigatorTalkParts;
  Ref<Component> keeper;
  bool hasMovie = false;
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::NavigatorTalkControllerExtension;
}  // namespace Varek
