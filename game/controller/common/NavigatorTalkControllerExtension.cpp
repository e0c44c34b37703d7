#include "game/controller/common/NavigatorTalkControllerExtension.h"

#include "engine/core/Log.h"
#include "game/data/navigator_talk/NaviUserDataValue.h"
#include "game/view/common/NavigatorTalkParts.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Varek::Controller::Common {

static void Pending() { PENDING("lets the navigators talk (NavigatorTalkParts)"); }

Ref<NavigatorTalkControllerExtension> NavigatorTalkControllerExtension::Of(Component& screen) {
  const auto known = screen.GetComponent<NavigatorTalkControllerExtension>();
  return known ? known : screen.GetObject().AddComponent<NavigatorTalkControllerExtension>();
}

bool NavigatorTalkControllerExtension::Initialize(NavigatorTalkType talkType, int condValue,
                                                  const std::string& bgmQsheet, const std::string& bgmQName) {
  using Talks = NavigatorTalkMstModelRepository;
  return Initialize(Talks::FollowsStage(talkType)
                        ? Talks::GetNavigatorTalkMstModelListByquestStageMstId(condValue)
                        : Talks::GetNavigatorTalkMstModelListByTypeAndValue(talkType, condValue),
                    bgmQsheet, bgmQName);
}

bool NavigatorTalkControllerExtension::Initialize(const NavigatorTalkMstModel& model, const std::string& bgmQsheet,
                                                  const std::string& bgmQName) {
  Pending();
  return false;
}

Routine NavigatorTalkControllerExtension::ExecuteNaviWithOutApi(NavigatorTalkType type, int value,
                                                                Callback<> callback) {
  const auto played = NaviUserDataValue::GetNavigatorTalkUserData(type, value);
  if (played && played->isFinished) co_return;
  EventMaskCanvas::Instance()->HideAllMasks();
  if (!Initialize(type, value)) co_return;
  NaviUserDataValue::SetValue(type, value, true);
  if (callback) callback();
}

bool NavigatorTalkControllerExtension::IsTalking() const {
  return navigatorTalkParts && navigatorTalkParts->isGisinnAnnkiTalk;
}

Routine NavigatorTalkControllerExtension::WaitEndNavigatorTalk(Callback<> callback) {
  while (IsTalking()) co_await NextFrame();
  if (callback) callback();
}

RoutineOf<FaqAnswerType> NavigatorTalkControllerExtension::WaitEndNavigatorTalkAnswer() {
  co_await WaitEndNavigatorTalk();
  co_return navigatorTalkParts ? navigatorTalkParts->faqAnswerType : FaqAnswerType::None;
}

void NavigatorTalkControllerExtension::SetNavigatorTalkActive(bool active) {
  if (navigatorTalkParts) navigatorTalkParts->GetObject().SetActive(active);
}

Routine NavigatorTalkControllerExtension::Initialize() { co_return Pending(); }
void NavigatorTalkControllerExtension::FinishLoading() { Pending(); }
void NavigatorTalkControllerExtension::Initialize(const std::vector<NavigatorTalkData>&, bool) { Pending(); }
void NavigatorTalkControllerExtension::ResumeTalk() { Pending(); }
void NavigatorTalkControllerExtension::OnSkipBackkey() { Pending(); }
void NavigatorTalkControllerExtension::OnFaqAnswerABackkey() { Pending(); }

void NavigatorTalkControllerExtension::InitializePushNotification(Callback<> onFinished) {
  Pending();
  if (onFinished) onFinished();
}
void NavigatorTalkControllerExtension::InitializeIDFA(Callback<> onFinished) {
  Pending();
  if (onFinished) onFinished();
}

}  // namespace Varek::Controller::Common
