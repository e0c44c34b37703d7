/*
 * Moves through a replay by opening the whole battle screen anew, and starts playback on the
 * screen that results. A seek or a tapped chapter ends in ToNextReplay, which copies the spectate
 * data, puts in the new elapsed time and passes it to LeaveForReplay. That lays a picture of the
 * screen over the change while Reopen swaps the scenes. The elapsed time then reaches
 * OnStartReplay, which starts playback from it, and BeginOnceUncovered releases the seek bar when
 * the picture is gone. The start of real-time and delayed watching and the handlers of the replay
 * buttons are here too.
 */
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/controller/gvg_battle/GvgBattlePlayback.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/net/gvg_battle/GvgReplayRecords.h"
#include "game/view/effect/camera/ScreenCapture.h"

// The controls of a replay, and how watching begins.
namespace Varek::Controller::GvgBattle {

using Data::GvgBattle::GvgBattleDataManager;

// --- Seeking opens the screen anew, under a still picture of the last one

// Two battles at once would be too much, so the old one goes first, and this runs on neither.
static Routine Reopen(SpectateInitialData data, float time) {
  const std::string name(NameOf(SceneType::GvgBattleControllerVer2));
  // The out animation has been started by the caller and gets this long before its scene is
  // unloaded. The data is held by value, because the screen that it came from is gone before
  // Initialize needs it.
  co_await Seconds(time);
  for (const auto additional : SceneKinds::AdditionalScenesOf(name)) SceneManager::Unload(additional);
  SceneManager::Unload(name);
  co_await NextFrame();
  const SceneLoad load = SceneManager::Load(name);
  co_await load;
  SceneManager::SetActive(load.GetScene());
  // The controller can be looked up only now that the load has been awaited, since it belongs to
  // the new scene.
  const auto screen = BaseController::GetController<GvgBattleController>(name);
  BaseController::SetInstance(screen);
  screen->Initialize(data);
}

void GvgBattleController::ToNextReplay(TimeSpan elapsedTime) {
  if (!uiManager->replayBar->isAllowSeek || !spectateInitData) return;
  SpectateInitialData next = *spectateInitData;
  // A seek to 0:00, or to the chapter at the very first moment, therefore goes to 0:01.
  next.elapsedTime = std::max(elapsedTime, TimeSpan(0, 0, 1));  // zero would be a beginning, not a seek
  next.isMiddlePlay = true;
  next.selectedDisplayChapterType = uiManager->replayBar->SelectedDisplayChapterType();
  // Each of the three histories goes along only when it has been loaded completely. A part of one
  // is replaced by null, so the next screen can't take it for the whole.
  next.historyDataList = isCompleteGvgHistory ? historyDataList : nullptr;
  next.situationHistoryList = isCompleteGvgSituation ? situationHistoryList : nullptr;
  next.userDataHistoryList = isCompleteUserData ? userDataHistoryList : nullptr;
  next.gvgReplayBattleContext = gvgReplayBattleContext;
  next.gvgBattleGuildMemberDefault = GvgBattleDataManager::Instance().gvgBattleGuildMemberDefault;
  next.isOnOwnTargetLine = isOnOwnTargetLine;
  next.isOnEnemyTargetLine = isOnEnemyTargetLine;
  PreTransitionSequence(SceneName(), LeaveForReplay(std::move(next)));
}

Routine GvgBattleController::LeaveForReplay(SpectateInitialData next) {
  // A second seek while the scenes change would start another Reopen, so the bar is locked first.
  uiManager->replayBar->SetSeekBarIntaractable(false);
  const auto cover = SceneObject::Create("replayScreenCapture")->AddComponent<View::Effect::ScreenCaptureAssistance>();
  // Without this the picture would be unloaded together with the scene that it has to hide.
  cover->GetObject().KeepAcrossScenes();
  cover->PlayScreenCapture();
  StartTransitionOutAnimation();
  // Reopen has to be under way before the wait below, which doesn't end by itself. It is run
  // through KorvoCoroutine and not as a task of this screen, because it unloads this screen.
  KorvoCoroutine::Process(Reopen(std::move(next), TransitionTime));
  co_await Until([] { return false; });  // no other move begins until this screen has gone
}

void GvgBattleController::DropReplayCover() {
  // The picture is found by its type, since the screen that made it is not the one that removes
  // it. Where there is none, nothing happens.
  if (const auto cover = SceneObject::FindFirst<View::Effect::ScreenCaptureAssistance>()) cover->GetObject().Destroy();
}

void GvgBattleController::OnReplaySeekEnd(TimeSpan elapsedTime) { ToNextReplay(elapsedTime); }

void GvgBattleController::OnReplayClickChapter(DateTime time) {
  if (!uiManager->replayBar->isAllowSeek) return;
  uiManager->replayBar->isSeekNow = true;
  // Both spans count from the first recorded moment. With a first moment of 20:00, a limit of
  // 21:00 and a chapter at 20:15, elapsed is 15 minutes, total is 60, and the slider goes to 0.25.
  const TimeSpan elapsed = time - FirstReplayTime(), total = CurrentBattle().TimeLimit() - FirstReplayTime();
  uiManager->replayBar->SetSeekSliderValue(static_cast<float>(elapsed.TotalSeconds() / total.TotalSeconds()));
  ToNextReplay(elapsed);
}

// --- Beginning

DateTime GvgBattleController::FirstReplayTime() const {
  // This moment is the zero of elapsed times: chapters subtract it and OnStartReplay adds it, so
  // both have to take it from here. Entries without a situation, or whose situation has no general
  // part, are passed over. The list may be empty, which gives the start of the battle, but it must
  // exist.
  for (const auto& entry : *situationHistoryList)
    if (const auto& situation = entry.scheduleDataList.gvgSituationHistory; situation && situation->general)
      return situation->general->ConvertedTime();
  return CurrentBattle().StartTime();
}

void GvgBattleController::OnStartReplay(TimeSpan elapsedTime) {
  // With a first moment of 20:00:05 and ten minutes elapsed, playback begins at 20:10:05. The bar
  // still spans the battle from its first moment to its limit.
  const DateTime first = FirstReplayTime(), start = first + elapsedTime;
  uiManager->replayBar->InitializeSeekBarView(first, CurrentBattle().TimeLimit());
  uiManager->gvgTime = start;
  playback->Start(start, true);
  StartTask(BeginOnceUncovered());
}

// A popup takes the still picture away before it has melted.
Routine GvgBattleController::BeginOnceUncovered() {
  const auto cover = SceneObject::FindFirst<View::Effect::ScreenCaptureAssistance>();
  // The picture is destroyed at the end of the fade, and the wait below ends with it. On a first
  // start there is no picture, so the bar is free at once and the wait passes straight through.
  if (cover) cover->PlayFadeoutBlur(&DropReplayCover);
  uiManager->replayBar->SetSeekBarIntaractable(!cover);  // the first frame can already be touched
  co_await Until([&] { return !cover; });
  uiManager->replayBar->SetSeekBarIntaractable(true);
  uiManager->replayBar->isSeekBufferTime = false;
  // After a seek this is a new screen, so the target lines chosen on the old one are applied
  // again, by the same way as a choice in the popup.
  if (spectateInitData->isMiddlePlay)
    OnReplayShowTargetPopupCloseButton(spectateInitData->isOnOwnTargetLine, spectateInitData->isOnEnemyTargetLine);
}

void GvgBattleController::OnStartRealTimePlay() {
  uiManager->isRealTimeSpectator = IsRealTimeSpectator();
  uiManager->replayBar->InitializeSeekBarNotUse();
  // Each listener is a pair of functions, one to start and one to stop it. Only the first is
  // called here.
  for (const auto& [start, stop] : documentListeners) start();
}

void GvgBattleController::OnStartDelayPlay() {
  // Playback starts from the time that the screen already has, and false sets it apart from a
  // replay. The rest is the same as for real time, listeners included.
  playback->Start(uiManager->gvgTime, false);
  OnStartRealTimePlay();
}

// --- The controls

void GvgBattleController::OnReplayClickPauseAndPlay() {
  if (!uiManager->replayBar->isAllowSeek) return;
  playback->Pause(!playback->IsPaused());
  // The button is given the state read back from playback, so the two agree after the switch.
  uiManager->replayBar->OnReplayClickPause(playback->IsPaused());
}

void GvgBattleController::OnReplayChangeDisplayChapters(DisplayChapterType type) {
  uiManager->replayBar->ChangeDisplayChapters(type);
}

void GvgBattleController::OnReplayPressChapter(Ref<View::Common::GvgReplayChapterPartsView> view) {
  view->SetFocus(true);
}

void GvgBattleController::OnReplayShowTargetButton(bool isOn) {
  OnShowPopup("GvgReplayShowTargetPopupParts", GvgReplayShowTargetPopupParam{isOnOwnTargetLine, isOnEnemyTargetLine});
}

void GvgBattleController::OnReplayShowTargetPopupCloseButton(bool isOnOwnToggle, bool isOnEnemyToggle) {
  // The fields are kept as well as applied, because ToNextReplay hands them to the next screen and
  // the popup opens with them. The button counts as on when either line is shown.
  isOnOwnTargetLine = isOnOwnToggle;
  isOnEnemyTargetLine = isOnEnemyToggle;
  playManager->SetShowTargetInReplay(isOnOwnToggle, isOnEnemyToggle);
  uiManager->OnReplayShowTargetButton(isOnOwnToggle || isOnEnemyToggle);
}

}  // namespace Varek::Controller::GvgBattle
