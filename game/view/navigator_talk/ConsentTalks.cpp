/*
 * Runs the talks that lead up to the push notification setup and to the tracking request. Each one
 * names its cue sheet and fills two queues of steps, one for taps and one for the next button,
 * before the shared Initialize connects the controls. StartNavi fades the scene in and runs the
 * first step by itself. After that each press goes through Run, which repeats the current step
 * until that step clears currentAct, and then takes another from the queue of the control that was
 * pressed. FinishNavi fades to black and destroys the object.
 */
#include "game/view/navigator_talk/ConsentTalks.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "framework/adjust/KorvoAdjust.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/AppConfig.h"
#include "game/data/idfa_setup/IdfaSetupValue.h"
#include "game/net/user/UserApi.h"

namespace Varek::View::NavigatorTalk {

using enum NavigatorMotions::Speaker;

PREFAB("Prefab/Varek/Common/NavigatorTalkPartsPushNotification", NavigatorTalkPartsPushNotification);
PREFAB("Prefab/Varek/Common/NavigatorTalkPartsIDFA", NavigatorTalkPartsIDFA);

namespace {

constexpr double shortFade = 1, longFade = 1.5;

// A denial stores its date and is reported as false, a permission is only reported as true, and
// other states leave no trace. As a free function it doesn't need the talk to exist still when the
// answer comes.
void ReportTracking(KorvoAdjust::TrackingStatus status) {
  using enum KorvoAdjust::TrackingStatus;
  if (status == Denied) StoredValueBase::SetValue(Data::IdfaSetup::IdfaSetupValue{.deniedDate = ServerTime::Now()});
  if (status == Denied || status == Authorized)
    Net::Http::User::UserApi::SetUserNativeActionToPot(Net::Http::User::UserNativeActionType::IdfaApply,
                                                       status == Authorized);
}

}  // namespace

void NavigatorTalkPartsIDFAandPushBase::Initialize() {
  SoundManager::Instance()->LoadCueSheet(queSheetName);
  presentation->navigatorNextTalkButton->onClick.Add(
      {this, &NavigatorTalkPartsIDFAandPushBase::OnNavigatorNextTalkButtonClicked});
  nextButton->onClick.Add({this, &NavigatorTalkPartsIDFAandPushBase::OnNextButtonClicked});
  presentation->fadeImage->GetObject().SetParent(&GetObject(), false);  // in front of the pages
}

Routine NavigatorTalkPartsIDFAandPushBase::StartNavi() {
  co_await NextFrame();
  presentation->motions->SetActiveDoll(true);
  co_await NavigatorTalkPresentation::StartFade(*presentation->fadeImage, 1, 0, shortFade, Ease::InOutQuad);
  co_await FadeTitle(0, 1);
  Run(navigatorNextTalkButtonRoutine);
  co_await Seconds(1);
  // The first line has been started above without a tap; taps count only from here, so an early
  // one can't rush past it.
  isFadeComplete = true;
}

void NavigatorTalkPartsIDFAandPushBase::OnNavigatorNextTalkButtonClicked() {
  if (isFadeComplete) Run(navigatorNextTalkButtonRoutine);
}

void NavigatorTalkPartsIDFAandPushBase::OnNextButtonClicked() {
  Log::Debug("NextButtonが押された！");
  Run(nextButtonRoutine);
}

// The given queue is used only when no step is under way; with no step and an empty queue a press
// does nothing.
void NavigatorTalkPartsIDFAandPushBase::Run(Steps& steps) {
  if (!currentAct && !steps.empty()) {
    currentAct = std::move(steps.front());
    steps.pop_front();
  }
  // Runs a copy, because steps set currentAct to null while they run, which would destroy the very
  // function being executed.
  if (const auto step = currentAct) step();
}

// On a page with two lines, the first call shows index 0 and keeps the step alive. The second
// shows index 1, brings shownCount to 2 and ends the step, so at() isn't called past the end.
void NavigatorTalkPartsIDFAandPushBase::DoConversation(NavigatorConversationPage& page, bool isHidePrevConversation) {
  if (currentConversation && isHidePrevConversation) currentConversation->GetObject().SetActive(false);
  currentConversation = page.conversationViewList.at(page.shownCount++);
  const NavigatorMotions::Speaker speaker = currentConversation->speakerType;
  // Only the navigator who isn't speaking stays idle; a speaker that is neither of the two makes
  // both talk.
  presentation->motions->MoveDolls(speaker == LeftCharacter ? TalkMotion::Idle : TalkMotion::Talk,
                                   speaker == RightCharacter ? TalkMotion::Idle : TalkMotion::Talk);
  // The cue's full name repeats the sheet: a voiceCueName of "a" in "cv_request01" is played as
  // "cv_request01@a".
  SoundManager::Instance()->PlaySingleVoice(queSheetName, queSheetName + "@" + currentConversation->voiceCueName.Get());
  currentConversation->GetObject().SetActive(true);
  if (page.shownCount == page.conversationViewList.size()) currentAct = nullptr;
}

void NavigatorTalkPartsIDFAandPushBase::ShowNextButton(bool isShown) {
  nextButton->GetObject().SetActive(isShown);
  presentation->navigatorNextTalkButton->SetInteractable(!isShown);
  currentAct = nullptr;
}

void NavigatorTalkPartsIDFAandPushBase::DoNextPreparation() {
  ShowNextButton();
  presentation->motions->MoveDolls(TalkMotion::Idle, TalkMotion::Idle);
}

// Picture and text fade over the same time, so waiting for the returned tween covers both.
Tween NavigatorTalkPartsIDFAandPushBase::FadeTitle(float startValue, float endValue) {
  NavigatorTalkPresentation::StartFade(*titleObj, startValue, endValue, longFade, Ease::InOutQuad);
  return NavigatorTalkPresentation::StartFade(*titleText, startValue, endValue, longFade, Ease::InOutQuad);
}

void NavigatorTalkPartsIDFAandPushBase::FinishNavi(double fadeTime) {
  // Without this, a tap during the fade would run the last step again and start a second fade.
  currentAct = nullptr;
  presentation->FadeToBlack(fadeTime, Ease::InOutQuad).OnComplete([this] { GetObject().Destroy(); });
}

void NavigatorTalkPartsPushNotification::Initialize() {
  queSheetName = "cv_request01";
  navigatorNextTalkButtonRoutine = {[this] { DoConversation(*pushNotification, false); },
                                    [this] { DoNextPreparation(); }};
  nextButtonRoutine = {[this] { InitFCM(); }};
  NavigatorTalkPartsIDFAandPushBase::Initialize();
}

void NavigatorTalkPartsPushNotification::InitFCM() {
  nextButton->SetInteractable(false);
  currentAct = nullptr;
  // The talk ends when the answer arrives, whatever string it brings.
  Config::AppConfig::InitFCMConfig(Guarded(this, [this](const std::string&) { FinishNavi(shortFade); }));
}

void NavigatorTalkPartsIDFA::Initialize() {
  queSheetName = "cv_request02";
  const auto prepare = [this] { DoNextPreparation(); };
  const auto finish = [this] {
    idfa3->GetObject().SetActive(false);
    presentation->motions->MoveDolls(TalkMotion::Laugh, TalkMotion::Laugh);
    FinishNavi(longFade);
  };
  // Only clears the way: the first line of idfa2 appears with the next tap.
  const auto turnPage = [this] {
    ShowNextButton(false);
    idfa1->GetObject().SetActive(false);
  };
  // The two queues interlock: each prepare shows the next button and turns the tap area off, so
  // turnPage runs before idfa2 and AskForTracking before idfa3.
  navigatorNextTalkButtonRoutine = {[this] { DoConversation(*idfa1, false); }, prepare,
                                    [this] { DoConversation(*idfa2, false); }, prepare,
                                    [this] { DoConversation(*idfa3, true); },  finish};
  nextButtonRoutine = {turnPage, [this] { AskForTracking(); }};
  NavigatorTalkPartsIDFAandPushBase::Initialize();
}

// The page fades without waiting for the player's decision, which goes to ReportTracking alone.
void NavigatorTalkPartsIDFA::AskForTracking() {
  KorvoAdjust::RequestTrackingAuthorization(ReportTracking);
  nextButton->GetObject().SetActive(false);
  Tween::Fade(idfa2, 0, longFade).SetEase(Ease::InOutQuad);
  FadeTitle(1, 0).OnComplete([this] {
    idfa2->GetObject().SetActive(false);
    // Taps work again only now that idfa2 is gone. This also ends the step, so the next tap opens
    // idfa3.
    ShowNextButton(false);
  });
}

void NavigatorTalkPartsIDFA::SetIdfaPopUpImage(SpritePtr sprite) {
  // Tested before the move below, which may leave the pointer empty.
  idfaPopupImage->GetObject().SetActive(sprite != nullptr);
  idfaPopupImage->SetSprite(std::move(sprite));
}

}  // namespace Varek::View::NavigatorTalk
