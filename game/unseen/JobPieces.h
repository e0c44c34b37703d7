// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/job/JobStatusViews.h"

// For the screens on which jobs grow.
namespace Varek::View::Job {

// Labels for jobs, their levels and their experience, which hand their number to ValueText::Show
// and differ in the options they pass. The component for a merge gathers such labels and fills
// them with its sample when it starts. The setters keep no value of their own.
struct AfterJobLevelValue : ValueText {
  void SetAfterLevelValueView(int level) { Show(level, Plain); }
  void SetAfterLevelValueMergeEffectView(int level) { Show(level, Plain, LevelPrefix()); }
};

// Experience is shown without Plain, unlike the levels and values around it.
struct AfterJobExpValue : ValueText {
  void SetAfterJobExpValueView(int experience) { Show(experience); }
};

struct JobValue : ValueText {
  void SetValueView(int value) { Show(value, Plain); }
  void SetValueJLvView(int level) { Show(level, Plain, LevelPrefix()); }
};

class CharacterMergeEffectSkillParts : public Component {
 private:
  WIRED_LIST(SceneObject, characterSkillList, 3);
};

// The result of a merge, with a sample.
class CharacterMergeEffectContentParts : public Component {
 public:
  // Can be called again at will, since it writes the same fixed sample each time.
  void Initialize();

 private:
  // The sample replaces whatever was written to these labels before the start, so real values have
  // to be set after it.
  void OnStart() override { Initialize(); }

  WIRED(Image, characterImage);
  WIRED(JobNameValue, characterNameValue);
  WIRED(JobLevelValue, beforeJobLevelValue);
  WIRED(AfterJobLevelValue, afterJobLevelValue);
  WIRED(JobLevelMaxValue, beforeJobLevelMaxValue);
  WIRED(AfterJobLevelMaxValue, afterJobLevelMaxValue);
  WIRED(CharacterMergeEffectSkillParts, characterMergeEffectSkillList);
};

}  // namespace Varek::View::Job

namespace Varek::View::CardDetail {

struct JobCharacterParts : Image {
  void SetJobCharacterImageView(const SpritePtr& sprite) { SetSprite(sprite); }
};

}  // namespace Varek::View::CardDetail
