/*
 * Declares the view that shows and animates the pictures behind a story's page. The page data and
 * the loaded pictures decide together how it behaves, and the playing methods check this
 * themselves, so a caller may announce paragraphs and words without knowing the kind of page.
 */
#pragma once
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/model/scenario/MonologueText.h"
#include "game/view/scenario/ScenarioPageViews.h"

namespace Varek::View::Scenario {

class ScenarioPictures : public Component {
 public:
  WIRED(Image, backgroundImage);
  WIRED(Image, backgroundImageColored);
};

// The pictures behind a story's page. One picture moves in steps with the paragraphs; several slide, unless the page
// changes them by the clock.
class ScenarioBackgroundView : public ScenarioBackgroundImageView {
 public:
  static constexpr int endingStoryIndex = 900026;

  void Reset();
  // Ends with the first picture in place.
  Routine Load(Data::Mst::VarekQuestStoryMstRecord record, MonologueText page);
  bool IsEndingSenario() const { return isEndingSenario; }

  void BackgroundPt1Play();
  void BackgroundLastPlay();
  void StartTimedChanges();
  void FollowWord(int bgSpriteIdx);
  void ExcuteBackgroundImageFadeAnimation(int bgImageIndex, float fadeOutTime, float fadeInTime);
  void Play(const std::string& state) { bgAnimator->Play(state); }
  void ShowAtOnce();
  void Dismiss();
  Routine PlayEnding();

  WIRED(ScenarioPictures, pictures);
  WIRED(Image, _scenarioGradationImage01);
  WIRED(Image, _scenarioGradationImage02);

 private:
  void OnEnable() override;
  // True for one picture, or for any number when the page has timings; several pictures without
  // timings slide instead.
  bool MovesInSteps() const { return backgroudSpriteList.size() == 1 || !page.bgChangeTiming.empty(); }
  // An alpha of 0 counts as faint; only a negative one selects the normal states.
  bool IsFaint() const { return page.bgAlpha >= 0; }
  const char* LastState() const;
  void SetBackgroudImage();
  void SetBackgroundPosition(size_t count);
  void SetMultiBackgroundPosition(bool isSkip);
  void SlideDown(Vector2 place, float distance, double seconds);
  Routine ChangeImage(float fadeOutTime, float fadeInTime);
  Routine ChangeInTime(Model::Scenario::BgChangeTiming change);

  WIRED(Image, _endingVarekImage);
  WIRED(Image, _endingVarekWhite);
  WIRED_SELF(Animator, bgAnimator);
  WIRED_SELF(LuskoCommon::AnimationEventRelay, relay);

  MonologueText page;
  int storyIndex{};
  std::vector<SpritePtr> backgroudSpriteList;
  int scenarioBackgroundSpriteIndex = -1;
  // Counts the steps taken and is at the same time the index of the next background position.
  size_t bgPlayCount{};
  // isWhole is set by ShowAtOnce and cleared by Reset and Dismiss.
  bool isEndingSenario{}, isWhole{};
};

}  // namespace Varek::View::Scenario
