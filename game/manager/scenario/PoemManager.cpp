/*
 * Plays poems in one or several columns under a single blur. PlayPoem chooses the container by the
 * number of columns, and PlayPoemSequence then runs once per page: it clears the page before,
 * loads the new pictures and lets the columns play in turn. Taps reach OnPoemSkip, which finishes
 * the column that is playing, turns the page or leaves. Which of these happens depends on
 * isInited, isPlayEnd and currentPlayType, which the sequence sets as it goes.
 */
#include "game/manager/scenario/PoemManager.h"

#include "common/manager/sound/SoundManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/common/Mapped.h"
#include "game/util/Awaited.h"

namespace Varek::Manager::Scenario {

static constexpr double blurDelay = 1, sharpenTime = 2, clearBlurTime = 1, leaveBlurTime = 0.5;
static constexpr double leastClearTime = 1, leastLeaveTime = 0.2;

void PoemManager::PlayPoem(const std::vector<Pages>& stories, const QuestStageMstModel& stage) {
  questStageMstModel = stage;
  questGaussianBlurEffectView->SetLayer(View::Scenario::PoemPicture::blurredLayer);
  const bool isDivision = stories.size() > 1;
  poemContainer->GetObject().SetActive(!isDivision);
  divisionPoemContainer->GetObject().SetActive(isDivision);
  poemContentPartsList = (isDivision ? divisionPoemContainer : poemContainer)->columns;
  currentStoryIndex = maxStoryIndex = 0;
  for (size_t i = 0; i < poemContentPartsList.size(); i++) {
    poemContentPartsList[i]->Initialize(stories.at(i));
    // This becomes the page count of the longest column, not its last index. Columns of 3 and 2
    // pages give 3, so index 2 is the last page and a tap there leaves the poem.
    maxStoryIndex = std::max(maxStoryIndex, static_cast<int>(stories[i].size()));
  }
  StopAllRoutines();
  scenarioSceneSkipButton->GetObject().SetActive(true);
  StartTask(PlayPoemSequence());
}

void PoemManager::StopAllRoutines() {
  StopAllTasks();
  for (const auto& column : poemContentPartsList) column->StopAllTasks();
}

Routine PoemManager::PlayPoemSequence() {
  co_await ClearStory();
  // The blur of ClearStory takes 1 s of delay and 1 s of change, but the wait there can end after
  // 1 s. It is killed here so that it can't overwrite the value set next.
  blurring.Kill();
  questGaussianBlurEffectView->SetResolution(resolutionOrigin);
  PlayBgm(*poemContentPartsList.front());
  // These are no tasks of the columns, whose own end with a tap.
  co_await Util::InTime(
      Mapped(poemContentPartsList, [this](const auto& column) { return StartTask(column->LoadBackgroundSprite()); }));

  SoundManager::Instance()->StopVoiceAll();
  // Taps count only from here, once the pictures are loaded. Nothing is awaited before
  // currentPoemContentParts is set below, so a tap can't come in between.
  isInited = true;
  currentPlayType = PlayType::Play;
  for (const auto& column : poemContentPartsList) {
    // Columns may have fewer pages than the longest one; one without a page at this index is
    // passed over.
    if (!column->CurrentStoryMstModel()) continue;
    questGaussianBlurEffectView->SetResolution(resolutionOrigin);
    PlayBlurAnimation(0, sharpenTime, blurDelay, Ease::Linear);
    PlayBgm(*column);
    column->PlayPoem();
    currentPoemContentParts = column;
    co_await Until([&] { return column->IsAnimationEnd(); });
    column->SetBackgroundBlurEnable(false);
  }
  isPlayEnd = true;
}

void PoemManager::PlayBgm(const PoemContentParts& column) {
  if (const auto page = column.CurrentStoryMstModel()) music.PlayBgm(*page);
}

void PoemManager::PlayBlurAnimation(float endValue, double duration, double delay, Ease ease) {
  using Blur = View::QuestOutBattle::QuestGaussianBlurEffectView;
  // Only one tween may drive the resolution, so the one before ends first.
  blurring.Kill();
  blurring = Tween::Property(questGaussianBlurEffectView, &Blur::Resolution, &Blur::SetResolution, endValue, duration)
                 .SetDelay(delay)
                 .SetEase(ease);
}

Routine PoemManager::ClearStory() {
  if (std::ranges::all_of(poemContentPartsList, [](const auto& column) { return column->TextCount() == 0; })) co_return;
  PlayBlurAnimation(resolutionOrigin, clearBlurTime, blurDelay, Ease::InOutSine);
  for (const auto& column : poemContentPartsList) {
    column->PlayClearTextAnimation();
    column->PlayClearBackgroundAnimation();
  }
  co_await ClearTextWhenDone(leastClearTime);
}

// Waits for both the least time and the slowest column before the text goes, so that no column
// loses its words halfway through its animation.
Routine PoemManager::ClearTextWhenDone(double leastTime) {
  co_await Seconds(leastTime);
  co_await Until([this] {
    return std::ranges::none_of(poemContentPartsList, [](const auto& column) { return column->IsClearing(); });
  });
  for (const auto& column : poemContentPartsList) column->ClearText();
}

void PoemManager::OnPoemSkip(bool isMuseum) {
  // Skip stays set until the next page sets Play again, so further taps can neither turn two pages
  // nor leave twice.
  if (!isInited || currentPlayType == PlayType::Skip) return;
  if (isPlayEnd) {
    currentPlayType = PlayType::Skip;
    if (currentStoryIndex < maxStoryIndex - 1) return TurnPage();
    if (isMuseum) return museumButtonPartsView->SetFadeIn();
    StartTask(TransitionToNextScene());
  } else if (!currentPoemContentParts->IsAnimationEnd()) {
    // This ends only the current column. The sequence sees its animation end and goes on with the
    // next column.
    currentPoemContentParts->StartSkip();
    View::Scenario::CompleteTweens(GetObject());
    if (isMuseum)
      museumButtonPartsView->SetFadeIn();
    else
      scenarioSceneSkipButton->ShowAtOnce();
  }
}

void PoemManager::TurnPage() {
  isInited = isPlayEnd = false;
  currentStoryIndex++;
  // The index moves before the sequence starts, because music and pictures are read from the new
  // page while the old text is still being cleared.
  for (const auto& column : poemContentPartsList) column->SetCurrentStoryIndex(currentStoryIndex);
  StartTask(PlayPoemSequence());
}

Routine PoemManager::TransitionToNextScene() {
  PlayBlurAnimation(resolutionOrigin, leaveBlurTime, 0, Ease::OutSine);
  for (const auto& column : poemContentPartsList) {
    column->PlayClearTextAnimation();
    column->PrepareTransitionScene();
  }
  co_await ClearTextWhenDone(leastLeaveTime);
  scenarioSceneSkipButton->GetObject().SetActive(false);
  MoveToNextScene();
}

void PoemManager::MoveToNextScene() {
  isInited = false;
  // The task of TransitionToNextScene is among those ended here, which is why this call is its
  // last step.
  StopAllRoutines();
  if (!music.GoesOnInBattle(questStageMstModel)) {
    music.Stop();
    SoundManager::Instance()->StopVoiceAll();
  }
  scenarioSceneSkipButton->SetInteractable(false);
  CurrentScreen::Send<IScenarioEventHandler>([](IScenarioEventHandler& screen) { screen.OnNextScene(false); });
}

}  // namespace Varek::Manager::Scenario
