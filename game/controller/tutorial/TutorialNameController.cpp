/*
 * Leads a new player through a talk that stops twice for an answer. OnNavigatorTalk opens the name
 * popup or shows the start button, and the handler of each answer resumes the talk. When the talk
 * is over, Introduce shows the greeting with the name the server returned, and after it the
 * download is offered once. Accepting leads to the download scene, declining to the title.
 */
#include "game/controller/tutorial/TutorialNameController.h"

#include "game/controller/common/ControllerFsm.h"
#include "game/controller/common/WordCheck.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/InputFilter.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

using Net::Http::Tutorial::TutorialApi;
using View::Tutorial::TutorialInputNamePopupParts;
using View::Tutorial::TutorialNameIntroductionParts;
using enum NavigatorType;

SCENE("TutorialName", TutorialNameController);

namespace {

constexpr float beforeTalk = 0.3f, beforeIntroduction = 0.5f;
constexpr double longestIntroduction = 15;  // whatever becomes of its animation

// The two entries with true are the ones that wait for ResumeTalk: SendName resumes after the
// first, OnReadyToStart after the second. Understand has no branch in OnNavigatorTalk, so nothing
// happens for it here.
std::vector<NavigatorTalkData> TalkDataList() {
  constexpr auto talk = TalkMotion::Talk;
  return {{Reze, 4, talk, TalkEvent::None, false, "cv_tutorial@005"},
          {Reze, 0, TalkMotion::Laugh},
          {Duzavi, 5, talk, TalkEvent::None, false, "cv_tutorial@006"},
          {Reze, 6, talk, TalkEvent::None, false, "cv_tutorial@007"},
          {Duzavi, 7, talk, TalkEvent::NameInput, true, "cv_tutorial@008"},
          {Reze, 8, talk, TalkEvent::ReadyToStart, true, "cv_tutorial@009"},
          {Reze, 9, talk, TalkEvent::Understand, false, "cv_tutorial@010"}};
}

}  // namespace

void TutorialNameController::OnCreate() {
  BaseController::OnCreate();
  tutorialNameIntroductionParts->GetObject().AddComponent<ControllerFsm>();
}

void TutorialNameController::OnStart() {
  BgmManager::PlayTutorial();
  StartTask(StartTalk());
}

Routine TutorialNameController::StartTalk() {
  co_await Seconds(beforeTalk);
  naviExtension->Initialize(TalkDataList(), false);
}

void TutorialNameController::OnNavigatorTalk(TalkEvent talkEvent) {
  if (talkEvent == TalkEvent::NameInput) {
    // From here until OnReadyToStart the back key may open its popup; before and after, it is
    // ignored.
    isInputScene = true;
    OnShowPopup("TutorialInputNamePopup");
  } else if (talkEvent == TalkEvent::ReadyToStart) {
    readyToStartButtonParts->GetObject().SetActive(true);
  }
}

// --- The name

void TutorialNameController::OnCompleteUserNameInput(const std::string& name) {
  // A second confirmation while the first is still being sent is dropped, so one name is sent at a
  // time.
  if (!sending.IsRunning()) sending = StartTask(SendName(name));
}

// The filters judge it without spaces and tags; the server gets it as it was written.
Routine TutorialNameController::SendName(std::string name) {
  // Bound to the scope, so the mask goes away on each of the early returns as well.
  const EventMaskCanvasScope mask(MaskType::Scene);
  if (!co_await MayPublish(InputFilter::TextFilter(name, false))) co_return;
  const auto answer = co_await TutorialApi::SetUserName({name}, {}, ShowErrors());
  // The popup is still open here and after a refusal, so the player can try another name. The talk
  // resumes only on success.
  if (!answer) co_return;
  if (!answer->success)
    co_return OnShowPopup(CommonOKPopupName,
                          GeneralPopupView::InitData{.description = answer->message, .isAndroidBackEnable = true});
  // The server's spelling is preferred, as the greeting shows this name.
  userName = answer->userData ? std::string(answer->userData->name) : name;
  OnHidePopup(GetCurrentPopupView<TutorialInputNamePopupParts>());
  naviExtension->ResumeTalk();
}

void TutorialNameController::OnReadyToStart() {
  isInputScene = false;
  readyToStartButtonParts->Leave();
  naviExtension->ResumeTalk();
}

// --- The greeting, and what follows it

void TutorialNameController::OnNavigatorTalkFinished() { StartTask(Introduce()); }

Routine TutorialNameController::Introduce() {
  co_await Seconds(beforeIntroduction);
  tutorialNameIntroductionParts->Initialize(userName);
  // A fallback beside OnEnterState: if the end state is never reported, the offer comes about 15.5
  // seconds after the talk, 0.5 before the greeting and 15 after its start.
  co_await Seconds(longestIntroduction);
  OfferDownload();
}

void TutorialNameController::OnEnterState(Animator&, const AnimatorStateInfo& state, int) {
  if (state.IsName(TutorialNameIntroductionParts::endState)) OfferDownload();
}

void TutorialNameController::OfferDownload() {
  // The exchange returns the old value: the first caller gets false and opens the popup, the later
  // one gets true and does nothing.
  if (!std::exchange(isDownloadOffered, true)) OnShowPopup("DownloadSizePopup");
}

void TutorialNameController::OnDownloadSizePopupOkButtonClicked() {
  OnTransitionSceneStart(SceneType::TutorialResourceDownload);
}
void TutorialNameController::OnDownloadSizePopupCancelButtonClicked() { CommonUITools::GoToTitle(); }

void TutorialNameController::OnPressAndroidBackKey() {
  if (isInputScene && !IEventMask::Instance()->BlocksBackKey()) ShowPopupWithAndroidBackkeyDisabled({});
}

}  // namespace Varek::Controller::Common
