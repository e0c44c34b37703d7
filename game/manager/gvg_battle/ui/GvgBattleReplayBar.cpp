/*
 * Moves the bar of a replay and turns the player's dragging into a leap to another time. Two flows
 * share the slider: UpdateSeekBarView brings the clock of the GvgBattleUiManager on the same
 * object to the bar, and the slider's events lead to OnRestartReplayAfterSeek, which tells the
 * screen. isSeekNow keeps them apart, so that playback doesn't pull at a handle being held. Init
 * has to come first, then InitializeSeekBarView, whose two times convert between positions and
 * moments.
 */
#include "game/manager/gvg_battle/ui/GvgBattleReplayBar.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattleReplayEventHandler.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/view/common/Copies.h"

namespace Varek::Manager::GvgBattle {

using View::GvgBattle::MinutesAndSeconds;

namespace {
constexpr TimeSpan second(0, 0, 1), ChapterFocusRange(0, 0, 20);
// Keeps a leap off the very end: in a recording of 600 s the latest restart is at 594 s.
constexpr float latestRestart = 0.99f;  // of the whole recording
constexpr Color WhiteColor{224 / 255.0f, 216 / 255.0f, 205 / 255.0f, 1};
constexpr Color GrayOutColor{105 / 255.0f, 97 / 255.0f, 84 / 255.0f, 1};

std::string WithSign(TimeSpan time) {
  return time < TimeSpan() ? "-" + MinutesAndSeconds(-time) : MinutesAndSeconds(time);
}
}  // namespace

GvgBattleUiManager& GvgBattleReplayBar::Hud() const { return *GetComponent<GvgBattleUiManager>(); }

void GvgBattleReplayBar::Init(Ref<GvgReplayControls> replayControls) {
  controls = std::move(replayControls);
  if (controls && controls->seekBar) bar = controls->seekBar;
  if (!bar) return;
  bar->seekSlider->onTaken.Add({this, &GvgBattleReplayBar::OnSeekChangStart});
  bar->seekSlider->onValueChanged.Add([this](float) { OnSeekChanging(); });
  bar->seekSlider->onReleased.Add([this](bool isDragged) {
    if (isDragged)
      OnSeekChangeEnd();
    else
      OnSeekTap();
  });
  OnReplayClickPause(false);
}

// --- Time

void GvgBattleReplayBar::InitializeSeekBarView(DateTime firstTime, DateTime lastTime) {
  replayFirstTime = firstTime;
  replayLastTime = lastTime;
  ShowSeekCover(false);
  UpdateSeekBarView();
}

void GvgBattleReplayBar::InitializeSeekBarNotUse() {
  ShowSeekCover(false);
  if (bar) bar->GetObject().SetActive(false);
}

void GvgBattleReplayBar::SetSeekBarIntaractable(bool isSet) {
  isAllowSeek = isSet;
  if (bar) bar->seekSlider->SetInteractable(isSet);
}

DateTime GvgBattleReplayBar::Truncate(DateTime dateTime, TimeSpan timeSpan) {
  // A zero span would divide by zero below, and the two extreme values are passed through
  // unchanged.
  if (timeSpan == TimeSpan() || dateTime == DateTime::MinValue() || dateTime == DateTime::MaxValue()) return dateTime;
  return dateTime - TimeSpan(dateTime.Ticks() % timeSpan.ticks);
}

float GvgBattleReplayBar::SeekPositionOf(DateTime time) const {
  // Counts in whole seconds: 150 s into a recording of 600 s gives 0.25. An empty recording gives
  // 0 instead of a division by zero. The result isn't clamped, so a time before the first one is
  // negative.
  const int64_t total = (replayLastTime - replayFirstTime).ticks / TimeSpan::PerSecond;
  return total > 0
             ? static_cast<float>((time - replayFirstTime).ticks / TimeSpan::PerSecond) / static_cast<float>(total)
             : 0;
}

void GvgBattleReplayBar::UpdateSeekBarView() {
  if (!bar || isSeekNow || isOperationNow) return;
  const DateTime clock = Truncate(Hud().gvgTime, second), start = Truncate(Hud().gvgStartTime, second),
                 last = Truncate(replayLastTime, second);
  // The extra second makes the display start at one: at the start itself it shows 1 s, one second
  // earlier 0, five seconds earlier minus 4 s. The same second is added to the upper limit below.
  const TimeSpan elapsed = clock - start + second;
  const bool hasBegun = elapsed >= TimeSpan();
  bar->elapsedTimeText->SetText(WithSign(hasBegun ? std::min(elapsed, last - start + second) : elapsed));
  bar->remainingTimeText->SetColor(hasBegun ? WhiteColor : GrayOutColor);
  bar->seekSlider->SetValueSilently(SeekPositionOf(Hud().gvgTime));
}

// --- Seeking

void GvgBattleReplayBar::SetSeekSliderValue(float sliderValue) {
  if (bar) bar->seekSlider->SetValue(sliderValue);
}

void GvgBattleReplayBar::ShowSeekCover(bool isShown) {
  if (controls) controls->replayCoverImageObject->GetObject().SetActive(isShown);
}

// Where the bar would lead now. While the recording is still being read it goes back to the beginning.
TimeSpan GvgBattleReplayBar::SoughtTime(float most) {
  // Set silently, because this also runs inside the handler of onValueChanged.
  if (!isCompletedData) bar->seekSlider->SetValueSilently(0);
  const double total = (replayLastTime - replayFirstTime).TotalSeconds();
  return {0, 0, static_cast<int>(total * std::min(bar->seekSlider->Value(), most))};
}

void GvgBattleReplayBar::OnSeekChangStart() {
  if (!isAllowSeek) return;
  // Has to be set before OnSeekChanging, which otherwise returns before it writes the time and
  // marks the chapters.
  isSeekNow = true;
  OnSeekChanging();
  ShowSeekCover(true);
}

void GvgBattleReplayBar::OnSeekChanging() {
  if (!bar) return;
  // Comes before the test of isSeekNow, since SoughtTime also puts the handle back while the
  // recording is incomplete.
  const DateTime target = replayFirstTime + SoughtTime(1);
  if (!isSeekNow) return;
  bar->elapsedTimeText->SetText(WithSign(target - Hud().gvgStartTime));
  for (const auto& mark : chapterPartsViewList) {
    const TimeSpan distance = mark->Chapter().time - target;
    // The larger of the two signs is the absolute distance: a chapter at 5:20 is in focus from
    // 5:00 to 5:40.
    mark->SetFocus(std::max(distance, -distance) <= ChapterFocusRange);
  }
}

void GvgBattleReplayBar::OnSeekTap() { OnRestartReplayAfterSeek(); }
void GvgBattleReplayBar::OnSeekChangeEnd() { OnRestartReplayAfterSeek(); }

void GvgBattleReplayBar::OnRestartReplayAfterSeek() {
  if (!bar) return;
  const TimeSpan elapsedTime = SoughtTime(latestRestart);
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattleReplayEventHandler>(
      [&](auto& screen) { screen.OnReplaySeekEnd(elapsedTime); });
  // The handler may have withdrawn the permission during the call above. isSeekNow and the cover
  // then stay, which keeps UpdateSeekBarView from moving the bar.
  if (!isAllowSeek) return;  // the screen is on its way
  isSeekNow = false;
  ShowSeekCover(false);
}

void GvgBattleReplayBar::OnReplayClickPause(bool isPause) {
  if (!bar) return;
  bar->replayPauseImage->GetObject().SetActive(!isPause);
  bar->replayPlayImage->GetObject().SetActive(isPause);
  if (const auto& button = controls->replayResetPauseButton) button->GetObject().SetActive(isPause);
}

// --- Chapters

void GvgBattleReplayBar::CreateChapters(const std::vector<View::Common::GvgReplayChapter>& chapterList,
                                        DisplayChapterType initializeType) {
  // Removing the old marks first lets this be called again with another list.
  DestroyCopies(chapterPartsViewList);
  if (bar) {
    SceneObject& marks = *bar->chapterPartsRectTransform;
    const float width = marks.GetTransform().Size().x;
    for (const auto& chapter : chapterList) {
      if (chapter.time > replayLastTime) continue;  // a short battle
      chapterPartsViewList.push_back(
          AddCopy(Ref<View::GvgBattle::GvgReplayChapterLine>(bar->chapterLinePrefab), &marks));
      // With a width of 400, a chapter at a quarter of the recording is placed at 100. The times
      // of the recording must be known by now.
      chapterPartsViewList.back()->Place(width * SeekPositionOf(chapter.time), chapter);
    }
  }
  // Comes after the marks are made, so that the new ones take on the chosen display too.
  ChangeDisplayChapters(initializeType);
}

void GvgBattleReplayBar::ChangeDisplayChapters(DisplayChapterType displayType) {
  selectedDisplayChapterType = displayType;
  for (const auto& mark : chapterPartsViewList) mark->ChangeDisplay(displayType);
  if (bar) bar->ShowChapters(displayType);
}

}  // namespace Varek::Manager::GvgBattle
