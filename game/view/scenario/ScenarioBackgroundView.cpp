/*
 * Loads up to three pictures for a story's page and moves, fades or swaps them through animator
 * states, tweens and timed tasks. Reset comes before Load, which appends to the picture list.
 * After that the page takes one of two ways: a single picture or timed changes go with the
 * paragraph steps, while several pictures without timings slide once and ignore the steps.
 * ShowAtOnce jumps to the final look and sets isWhole, which Load and OnEnable consult so that
 * this look survives a late load or a reactivation.
 */
#include "game/view/scenario/ScenarioBackgroundView.h"

#include "engine/motion/Tween.h"
#include "game/asset_bundle/story/StoryAssetLoader.h"

namespace Varek::View::Scenario {

// The slides are distances, the times are seconds.
static constexpr float lastSlide = 70, multiSlide = 200;
static constexpr double lastSlideTime = 5, multiSlideTime = 10, backgroundAnimationLastFrame = 4.11;
static constexpr double endingWhiteDelay = 0.3, endingWhiteTime = 4;
static constexpr const char* fadeOutState = "ScenarioBackgroundFadeOutAnimation";

// A movie over the page switches it off, which resets the animator.
void ScenarioBackgroundView::OnEnable() {
  if (isWhole) bgAnimator->Play(LastState(), 0, backgroundAnimationLastFrame);
}

void ScenarioBackgroundView::Reset() {
  StopAllTasks();
  isWhole = false;
  Tween::Kill(pictures->backgroundImageColored->GetObject());
  bgPlayCount = 0;
  backgroudSpriteList.clear();
  // ChangeImage alters the animator's speed, and without this the next page would inherit it.
  bgAnimator->SetSpeed(1);
  bgAnimator->Play("Dark");
}

Routine ScenarioBackgroundView::Load(Data::Mst::VarekQuestStoryMstRecord record, MonologueText newPage) {
  page = std::move(newPage);
  storyIndex = record.storyIndex;
  Image& colored = *pictures->backgroundImageColored;
  // Takes the colour from the page but keeps the image's own alpha.
  colored.SetColor({page.backgroundColor.r, page.backgroundColor.g, page.backgroundColor.b, colored.Alpha()});
  const std::pair<std::string, std::string> names[] = {{record.assetBundleName, record.bgResourceName},
                                                       {record.assetBundleName1, record.bgResourceName1},
                                                       {record.assetBundleName2, record.bgResourceName2}};
  // The pictures are awaited in turn, which keeps their order. One that yields no sprite leaves no
  // gap: if the second is missing, the third gets index 1.
  for (const auto& [bundle, name] : names)
    if (const auto sprite = co_await StoryAssetLoader::LoadBackgroundSprite(bundle, name))
      backgroudSpriteList.push_back(sprite);
  if (backgroudSpriteList.empty()) co_return;
  // ShowAtOnce may have run while the list was still incomplete, so it is repeated now with all
  // the pictures.
  if (isWhole) co_return ShowAtOnce();
  scenarioBackgroundSpriteIndex = 0;
  SetBackgroudImage();
  if (page.bgChangeTiming.empty()) SetMultiBackgroundPosition(false);
}

void ScenarioBackgroundView::SetBackgroudImage() {
  // An index outside the list leaves the present picture standing.
  if (scenarioBackgroundSpriteIndex < 0 || scenarioBackgroundSpriteIndex >= std::ssize(backgroudSpriteList)) return;
  const SpritePtr& sprite = backgroudSpriteList[scenarioBackgroundSpriteIndex];
  pictures->backgroundImageColored->SetSprite(sprite);
  pictures->backgroundImage->SetSprite(sprite);
  pictures->GetObject().SetActive(true);  // without any picture the images would be plain areas
  isEndingSenario = storyIndex == endingStoryIndex;
  if (isEndingSenario) _endingVarekImage->SetSprite(sprite);
}

void ScenarioBackgroundView::SlideDown(Vector2 place, float distance, double seconds) {
  SceneObject& image = pictures->backgroundImageColored->GetObject();
  Tween::Kill(image);
  // Starts above the goal and sinks to it: for y -100 and a distance of 70 it goes from -30 to
  // -100.
  image.GetTransform().SetAnchoredPosition({place.x, place.y + distance});
  Tween::MoveY(image, place.y, seconds).SetEase(Ease::Linear);
}

// Of three positions, 0 and 1 place the plain image and 2 slides the coloured one. A count past
// the end does nothing.
void ScenarioBackgroundView::SetBackgroundPosition(size_t count) {
  const auto& places = page.backgroundPosition;
  if (count >= places.size()) return;
  if (count + 1 == places.size()) return SlideDown(places[count], lastSlide, lastSlideTime);
  pictures->backgroundImage->GetObject().GetTransform().SetAnchoredPosition(places[count]);
}

void ScenarioBackgroundView::SetMultiBackgroundPosition(bool isSkip) {
  if (backgroudSpriteList.size() < 2) return;
  if (!page.backgroundPosition.empty())
    SlideDown(page.backgroundPosition.front(), isSkip ? 0 : multiSlide, isSkip ? 0 : multiSlideTime);
  if (!isSkip) bgAnimator->Play("ScenarioMultiBackgroundAnimation");
}

void ScenarioBackgroundView::BackgroundPt1Play() {
  // The last position is kept back for BackgroundLastPlay: with three positions two calls take a
  // step, and a further one does nothing. Without positions the animation still plays.
  if (!MovesInSteps() || bgPlayCount + 1 == page.backgroundPosition.size()) return;
  SetBackgroundPosition(bgPlayCount++);
  bgAnimator->Play(IsFaint() ? "ScenarioBackgroundAnimationAlpha1" : "ScenarioBackgroundAnimation1");
}

const char* ScenarioBackgroundView::LastState() const {
  return IsFaint() ? "ScenarioBackgroundAnimationLastAlpha1" : "ScenarioBackgroundAnimationLast";
}

void ScenarioBackgroundView::BackgroundLastPlay() {
  if (!MovesInSteps()) return;
  SetBackgroundPosition(bgPlayCount++);
  bgAnimator->Play(LastState());
}

void ScenarioBackgroundView::StartTimedChanges() {
  // Each change is its own task counting from this call, not from the change before: times of 5
  // and 12 begin 5 s and 12 s from now.
  for (const auto& change : page.bgChangeTiming) StartTask(ChangeInTime(change));
}

// The change is taken by value, so it stays valid during the wait even if the page is replaced.
Routine ScenarioBackgroundView::ChangeInTime(Model::Scenario::BgChangeTiming change) {
  co_await Seconds(change.bgChangeTime);
  ExcuteBackgroundImageFadeAnimation(change.bgSpriteIdx, change.fadeOutTime, change.fadeInTime);
}

void ScenarioBackgroundView::FollowWord(int bgSpriteIdx) {
  // On a page with timed changes the clock alone decides, and the words are ignored.
  if (page.bgChangeTiming.empty()) ExcuteBackgroundImageFadeAnimation(bgSpriteIdx, 1, 1);
}

void ScenarioBackgroundView::ExcuteBackgroundImageFadeAnimation(int bgImageIndex, float fadeOutTime, float fadeInTime) {
  if (bgImageIndex < 0) return;
  // The index is set at once, but the picture is swapped only when the fade-out ends, so of two
  // overlapping changes the later index wins.
  scenarioBackgroundSpriteIndex = bgImageIndex;
  StartTask(ChangeImage(fadeOutTime, fadeInTime));
}

// A step that cuts into the fade-out takes its event away; the picture changes all the same.
Routine ScenarioBackgroundView::ChangeImage(float fadeOutTime, float fadeInTime) {
  isBgImageFadeOutAnimationFinish = false;
  // The value is used as a playback speed, not a duration: 2 runs the fade twice as fast as 1.
  bgAnimator->SetSpeed(fadeOutTime);
  bgAnimator->Play(fadeOutState);
  co_await Until([this] { return isBgImageFadeOutAnimationFinish || bgAnimator->CurrentState().name != fadeOutState; });
  SetBackgroudImage();
  bgAnimator->SetSpeed(fadeInTime);
  // The fade-in follows only a fade-out that ran to its end; otherwise it would replace the state
  // that cut in.
  if (std::exchange(isBgImageFadeOutAnimationFinish, false)) bgAnimator->Play("ScenarioBackgroundFadeInAnimation");
}

void ScenarioBackgroundView::ShowAtOnce() {
  StopAllTasks();
  isWhole = true;
  // With no picture loaded this is -1, which SetBackgroudImage ignores.
  scenarioBackgroundSpriteIndex = static_cast<int>(backgroudSpriteList.size()) - 1;
  SetBackgroudImage();
  if (backgroudSpriteList.size() > 1 && page.bgChangeTiming.empty()) return SetMultiBackgroundPosition(true);
  if (!page.backgroundPosition.empty()) SetBackgroundPosition(page.backgroundPosition.size() - 1);
  bgAnimator->Play(LastState(), 0, backgroundAnimationLastFrame);
}

void ScenarioBackgroundView::Dismiss() {
  StopAllTasks();
  // Otherwise a reactivation during the transition would bring the last state back.
  isWhole = false;
  bgAnimator->Play(IsFaint() ? "ScenarioBackgroundAnimationTransitionAlpha1" : "ScenarioBackgroundAnimationTransition");
}

// Uses the sprite that SetBackgroudImage gave the ending image, so an ending story has to be
// loaded first. It takes 0.3 + 4 = 4.3 s.
Routine ScenarioBackgroundView::PlayEnding() {
  _endingVarekImage->GetObject().SetActive(true);
  _scenarioGradationImage01->GetObject().SetActive(false);
  _scenarioGradationImage02->GetObject().SetActive(false);
  co_await Seconds(endingWhiteDelay);
  _endingVarekWhite->GetObject().SetActive(true);
  co_await Seconds(endingWhiteTime);
}

}  // namespace Varek::View::Scenario
