#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "game/event_handler/job/JobEvents.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/job/CharacterSkillListView.h"
#include "game/view/job/JobStatusViews.h"

namespace Varek::View::Job {

class CharacterEffectSkipButton : public ClickButton<&IJobMergeEventHandler::OnCharacterEffectSkip> {};
class CharacterLimitBreakSkipButton
    : public ClickButton<&IJobLimitBreakSelectionEventHandler::OnCharacterLimitBreakSkip> {};

// The tile of a job that shows no more than its face and its limit breaks, and opens nothing.
void ShowFace(JobParts& tile, const Ptr<CharacterModel>& job);

// A job's level, or its highest one, before and after a step.
class JobLevelChange : public Component {
 public:
  void Show(const std::string& before, const std::string& after);

 private:
  WIRED(Text, beforeText);
  WIRED(Image, arrowImage);
  WIRED(Text, afterText);
};

// What a step has made of a job, over the whole screen, with the abilities that it has unlocked. A touch closes it.
class JobMergeEffectView : public Component {
 public:
  using Abilities = CharacterSkillListView::Abilities;

  void MergeInit(const Ptr<CharacterModel>& job, int beforeLevel, const Abilities& abilities);
  void LimitBreakInit(const Ptr<CharacterModel>& job, int beforeMaxLevel, const Abilities& abilities);
  void AwakenedInit(const Ptr<CharacterModel>& job, int beforeMaxLevel,
                    const std::vector<JobAwakeningAbilityMstModel>& abilities);
  bool Close();  // false when it wasn't open

  void SetCharacterMergeEffectView(bool showTextParts) { ShowStep(Step::Merge, showTextParts); }
  void SetCharacterLimitBreakEffectView(bool showTextParts) { ShowStep(Step::LimitBreak, showTextParts); }
  void SetCharacterAwakenedEffectView(bool showTextParts) { ShowStep(Step::Awakening, showTextParts); }

 protected:
  void OnCreate() override;

 private:
  enum class Step { Merge, LimitBreak, Awakening };
  class Content : public Component {
   public:
    WIRED(JobParts, characterParts);
    WIRED(Text, jobNameValueText);
    WIRED(JobLevelChange, levelUpParts);
    WIRED(Text, jobSkillHeadingText);
    WIRED(CharacterSkillListView, characterSkillListView);
  };

  void Open(const Ptr<CharacterModel>& job);
  void ShowStep(Step step, bool showTextParts);

  WIRED(SceneObject, rays);
  WIRED(Particles, sparks);
  WIRED(Text, headlineText);
  WIRED(Content, content);
  WIRED(Button, closeButton);
};

// The moment in which a job grows. It ends by itself.
class JobGrowthEffect : public Component {
 public:
  Routine Play(Ptr<CharacterModel> job);
  void Skip() { GetObject().SetActive(false); }

 private:
  WIRED(SceneObject, rays);
  WIRED(SceneObject, ring);
  WIRED(Particles, sparks);
  WIRED(JobParts, jobParts);
  WIRED(Image, flash);
  WIRED_SELF(Animator, animator);
};

// What lies over a screen, header and footer while a job grows. It takes all touches until the result is there.
class JobGrowthStage : public Component {
 public:
  // Shows the effect with the sound of this step, up to its end or the skip.
  Routine Play(Ptr<CharacterModel> job, SoundPlayData sound);
  void Cover(bool isCovered) { effectMaskImage->GetObject().SetActive(isCovered); }

  WIRED(Image, effectMaskImage);
  WIRED(JobGrowthEffect, effect);
  WIRED(JobMergeEffectView, jobMergeEffectParts);

 protected:
  void OnCreate() override;
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::CharacterEffectSkipButton;
using View::Job::JobGrowthStage;
using View::Job::JobMergeEffectView;
}  // namespace Varek
