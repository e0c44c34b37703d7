/*
 * Runs a talk of the navigators from its entrance to the message that it has finished. Initialize
 * starts either TalkSequence or, for a talk around a download, LoadingSequence; both go through
 * FirstStep, the lines in loop and EndStep. Complete then starts the closing as a task of its own,
 * which a skip can also reach directly. isEnding lets only one ending begin, be it Complete or
 * LeaveEnding. The buttons act on the running tasks and on the flags in loop.
 */
#include "game/view/common/NavigatorTalkParts.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Canvas.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/navigator_talk/NavigatorTalkEvents.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/util/ViewUtil.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/navigator_talk/NavigatorTalkPresentation.h"

namespace Varek::View::Common {

using Parts = NavigatorTalkParts;
using NavigatorTalk::NavigatorTalkPresentation;

// These differ only in their scene data.
class NavigatorTalkParts_Ending : public NavigatorTalkParts {};
class NavigatorTalkPartsFaceDivination : public NavigatorTalkParts {};

PREFAB("Prefab/Varek/Common/NavigatorTalkParts2", NavigatorTalkParts);
PREFAB("Prefab/Varek/Common/NavigatorTalkParts_Ending", NavigatorTalkParts_Ending);
PREFAB("Prefab/Varek/Common/NavigatorTalkPartsFaceDivination", NavigatorTalkPartsFaceDivination);

NavigatorTalkParts::NavigatorTalkParts() : presentation(this, "presentation") {}

void NavigatorTalkParts::OnCreate() {
  const auto canvas = GetObject().NeedComponent<Canvas>();
  canvas->SetLayer(NavigatorTalkPresentation::layer);
  canvas->SetOrder(NavigatorTalkPresentation::order);
  presentation->navigatorNextTalkButton->onClick.Add({this, &Parts::OnSkip});
  presentation->navigatorTalkSkipButton->onClick.Add({this, &Parts::OnAllSkip});
  presentation->navigatorTalkNextButton->onClick.Add({this, &Parts::OnAllSkip});
  if (Util::ViewUtil::IsIphoneX()) {  // the header stands lower there, too
    Transform& skip = presentation->navigatorTalkSkipButton->GetObject().GetTransform();
    skip.SetAnchoredPosition(skip.AnchoredPosition() - Vector2{0, CommonCanvas::CanvasScalerExtension::TopStrip});
  }

  const auto& words = *presentation->conversationViewParts;
  // The balloons and the ending dialog share their handlers: the first balloon and the left button
  // answer A, the second and the right one B.
  words.answer1BalloonView->button->onClick.Add({this, &Parts::OnFaqAnswerA});
  words.answer2BalloonView->button->onClick.Add({this, &Parts::OnFaqAnswerB});
  words._endingDialogObj->endingLeftButton->onClick.Add({this, &Parts::OnFaqAnswerA});
  words._endingDialogObj->endingRightButton->onClick.Add({this, &Parts::OnFaqAnswerB});
  const auto& message = *words._endingGuildChat->dialogObj;
  message.sendButton->onClick.Add({this, &Parts::OnGuildChatSend});
  message.dontSendButton->onClick.Add({this, &Parts::OnDontChatSend});
  message.cancelSendButton->onClick.Add({this, &Parts::OnCancelSend});
}

std::vector<Model::Mst::MovieResourceMstModel> NavigatorTalkParts::MoviesAfter(int navigatorTalkMstId) {
  // In rows of this type, value holds the id of the talk that the movie follows.
  return Model::Mst::MovieResourceMstModelRepository::GetWhere([=](const auto& row) {
    return row.type == static_cast<int>(MovieResourceType::afterNavigatorTalk) && row.value == navigatorTalkMstId;
  });
}

// --- The course of a talk

// One that fails is over: its screen waits for the end.
Routine NavigatorTalkParts::OrLeave(Routine part) {
  // The normal course returns from inside the try; what stands below the catch runs only after a
  // failure. It removes the talk and still reports it as finished, without the later message that
  // the parts are destroyed.
  try {
    co_return co_await part;
  } catch (...) {
    LogCurrentException("A talk of the navigators");
  }
  GetObject().Destroy();
  CurrentScreen::Send<INavigatorTalkEventHandler>([](auto& screen) { screen.OnNavigatorTalkFinished(); });
}

void NavigatorTalkParts::Initialize(const NavigatorTalkMstModel& navigatorTalkMst, const Lines& lines,
                                    const Assets& assets) {
  presentation->SetBackGroundImage(navigatorTalkMst, assets.background);
  // The characters are set only if both are there; one alone is ignored.
  if (assets.left && assets.right)
    presentation->motions->SetAssetCharactors(*assets.left, *assets.right, navigatorTalkMst);
  const bool isLoading = navigatorTalkMst.Type() == NavigatorTalkType::Loading;
  // At most one of the two shows: a Loading talk gets the next button, another one the skip button
  // if it can be skipped. Both buttons lead to OnAllSkip.
  ShowButtons(!isLoading && navigatorTalkMst.CanSkip(), isLoading);
  for (const auto& [lineId, effect] : assets.effects) presentation->EffectInit(lineId, effect);
  // Looked up before the task starts, because FirstStep downloads these movies and PlayMovies
  // shows them at the end.
  movieResourceMstModels = MoviesAfter(navigatorTalkMst->navigatorTalkMstId);
  isFadeout = navigatorTalkMst->isFadeout;
  talkSequenceCorourine = StartTask(OrLeave(TalkSequence(navigatorTalkMst, lines)));
}

// The routines take the talk and its lines by value, since they go on after the caller of
// Initialize has returned and its references may be gone.
Routine NavigatorTalkParts::TalkSequence(NavigatorTalkMstModel talk, Lines lines) {
  presentation->SetFilter(talk.DisplayType());
  co_await FirstStep(talk, lines.front());
  // A false result leads to the stage menu instead of the usual closing.
  if (!co_await loop.MainLoopStep(presentation, lines)) co_return LeaveEnding();
  co_await EndStep(talk);
}

// Has three sets of lines: before is played once, loop is repeated during the download, and after
// closes the talk. Movies, motions and isFadeout aren't set here, unlike in the other Initialize.
void NavigatorTalkParts::Initialize(const LoadingTalk& talk) {
  presentation->SetBackGroundImage(talk.beforTalkMst, nullptr);
  isGisinnAnnkiTalk = true;  // not before what may throw: it is waited for
  talkSequenceCorourine = StartTask(OrLeave(LoadingSequence(talk)));
}

Routine NavigatorTalkParts::LoadingSequence(LoadingTalk talk) {
  presentation->SetFilter(talk.beforTalkMst.DisplayType());
  co_await FirstStep(talk.beforTalkMst, talk.before.front());
  co_await loop.MainLoopStep(presentation, talk.before);
  // OnAllSkip may have set the flag during the first lines already; the repeated part is then left
  // out.
  if (!isStopLoop) {
    mainLoopSequenceCorourine = StartTask(Repeat(talk.loop));
    co_await Until([this] { return IsFinishLoading(); });
    // If the lines are still in their first round, the player gets a button to leave them; later
    // rounds are broken off at once.
    if (loop.isFirstLoop)
      ShowButtons(false, true);
    else
      OnAllSkip();
    co_await Until([this] { return isStopLoop; });
  }
  ShowButtons(false, false);
  co_await loop.MainLoopStep(presentation, talk.after);
  co_await EndStep(talk.afterTalkMst);
}

Routine NavigatorTalkParts::Repeat(Lines lines) {
  // Runs as a separate task, so OrLeave around the main sequence doesn't catch what is thrown
  // here.
  try {
    co_await loop.MainLoopStep(presentation, lines, true);
  } catch (...) {
    LogCurrentException("The talk during the download");
  }
  // Set after a failure too, or LoadingSequence would wait for it forever. When OnAllSkip stops
  // this task the line isn't reached, so OnAllSkip sets the flag itself.
  isStopLoop = true;
}

Routine NavigatorTalkParts::FirstStep(NavigatorTalkMstModel talk, NavigatorTalkStoryMstModel firstLine) {
  loop.music.Open(firstLine);
  co_await Seconds(0.5);
  // Fetched before the characters enter, so that the movies are there when the talk is over.
  for (const auto& movie : movieResourceMstModels)
    if (MovieResourceManager::IsCanPlay(movie))
      co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(
          MovieResourceManager::GetResourceName(movie));
  presentation->motions->Enter();
  co_await Seconds(1);
  co_await presentation->motions->DoFirstMotion(talk->firstMotion, loop.isSkip);
}

Routine NavigatorTalkParts::EndStep(NavigatorTalkMstModel talk) {
  presentation->conversationViewParts->End();
  co_await presentation->motions->DoEndMotion(talk->endMotion, loop.isSkip);
  co_await Seconds(1);
  Complete();
}

void NavigatorTalkParts::Complete() {
  // exchange returns the old value, so a second call does nothing. The closing is its own task
  // because OnAllSkip stops the talk's sequence just before it calls this.
  if (!std::exchange(isEnding, true)) StartTask(OrLeave(CompleteSequence()));
}

Routine NavigatorTalkParts::CompleteSequence() {
  co_await NextFrame();
  // EndStep has done this already, but a skip comes here without it.
  presentation->conversationViewParts->End();
  presentation->conversationViewParts->SetIsComplete(true);
  ShowButtons(false, false);
  presentation->Disappear();
  co_await Seconds(0.5);
  // Without the fade and the movies, the closing waits 1.5 seconds in all: half a second above and
  // one second before the object goes.
  if (isFadeout) co_await presentation->FadeToBlack(0.5, Ease::InOutQuad);
  loop.music.Return();
  presentation->SetFilter({});
  co_await NextFrame();
  presentation->DestroyBackground();
  SoundManager::Instance()->StopVoiceAll();
  co_await PlayMovies();

  // Sent while the talk still exists; the second message follows after its object has been told to
  // go.
  CurrentScreen::Send<INavigatorTalkEventHandler>([](auto& screen) { screen.OnNavigatorTalkFinished(); });
  isGisinnAnnkiTalk = false;
  co_await Seconds(1);
  GetObject().Destroy();
  CurrentScreen::Send<INavigatorTalkDestroyEventHandler>([](auto& screen) { screen.OnNavigatorTalkPartsDestroyed(); });
}

// The talk stays in front until the movie's screen has taken over, and takes touches again when that has gone.
Routine NavigatorTalkParts::PlayMovies() {
  for (const auto& movie : movieResourceMstModels) {
    if (!MovieResourceManager::IsCanPlay(movie)) continue;
    const auto screen = CurrentScreen::Get();
    // Shared with the callback, so it stays valid even if this routine is stopped before the movie
    // reports its end.
    const auto hasEnded = MakePtr<bool>(false);
    MovieResourceManager::OnAliveTransitionPlayMovie(movie, [hasEnded] { *hasEnded = true; });
    // Also goes on if the movie ends without a change of screen, which would otherwise never be
    // noticed.
    co_await Until([&] { return *hasEnded || CurrentScreen::Get() != screen; });
    SetShown(false);
    co_await Until([&] { return *hasEnded; });
    // Takes away what is left of a fade to black before the canvas shows again, so that it doesn't
    // cover the screen.
    presentation->fadeImage->SetAlpha(0);
    SetShown(true);
  }
}

// The talk goes with its screen, and whoever waits for it never goes on.
void NavigatorTalkParts::LeaveEnding() {
  // Claims the same flag as Complete, so a skip pressed during the change of scene can't start the
  // usual closing as well.
  if (std::exchange(isEnding, true)) return;
  const std::string stages(NameOf(SceneType::QuestStageMenu));
  CurrentScreen::Send<ITransitionSceneStartEventHandler>([&](auto& screen) {
    const Callback<> end = Guarded(this, [this] { GetObject().Destroy(); });
    if (CurrentScreen::SceneName() == stages)  // it stands in the history already
      screen.DoNotAddQueueDataTransitionSceneStart(SceneType::QuestStageMenu, {}, end);
    else
      screen.OnTransitionSceneStart(stages, LoadMode::Additive, end);
  });
}

// --- What the player does

void NavigatorTalkParts::OnSkip() {
  // A question has to be answered and can't be skipped.
  if (loop.IsAsking()) return;
  loop.isSkip = true;
  presentation->isCancelFadeoutOnConversation = true;
}

void NavigatorTalkParts::OnAllSkip() {
  presentation->isCancelFadeoutOnConversation = true;
  // Once the download is done, only the repeated lines end, and LoadingSequence goes on with its
  // last ones. Otherwise the whole talk is broken off and goes straight to its closing.
  if (IsFinishLoading()) {
    mainLoopSequenceCorourine.Stop();
    isStopLoop = true;
  } else {
    talkSequenceCorourine.Stop();
    mainLoopSequenceCorourine.Stop();
    Complete();
  }
}

void NavigatorTalkParts::OnGuildChatSend() {
  auto& words = *presentation->conversationViewParts;
  // The message is settled once: after it is sent, neither another press nor DeclineMessage
  // changes the answer.
  if (words.IsSendedGuildChat()) return;
  loop.faqAnswerType = FaqAnswerType::TypeA;
  words.SendGuildChat(words._endingGuildChat->dialogObj->messageField->GetText());
}

void NavigatorTalkParts::DeclineMessage(FaqAnswerType answer) {
  if (presentation->conversationViewParts->IsSendedGuildChat()) return;
  loop.faqAnswerType = answer;
  presentation->conversationViewParts->DontSendChat();
}

// Only the canvas is switched off; the object stays active while PlayMovies waits in it.
void NavigatorTalkParts::SetShown(bool isShown) { GetComponent<Canvas>()->SetEnabled(isShown); }

void NavigatorTalkParts::ShowButtons(bool skip, bool next) {
  presentation->navigatorTalkSkipButton->GetObject().SetActive(skip);
  presentation->navigatorTalkNextButton->GetObject().SetActive(next);
}

bool NavigatorTalkParts::IsActiveNavigatorTalkSkipButton() const {
  return presentation->navigatorTalkSkipButton->GetObject().IsActive();
}
bool NavigatorTalkParts::IsActiveNavigatorTalkNextButton() const {
  return presentation->navigatorTalkNextButton->GetObject().IsActive();
}
bool NavigatorTalkParts::IsActiveAnswer1BalloonView() const {
  return presentation->conversationViewParts->answer1BalloonView->GetObject().IsActive();
}

}  // namespace Varek::View::Common
