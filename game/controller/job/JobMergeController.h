#pragma once
#include "game/controller/common/GrowthScreen.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/RowsPopup.h"
#include "game/view/job/ExpMergeView.h"
#include "game/view/job/JobMergeEffectView.h"

namespace Varek::Controller::Job {

// Over the page while the job's level rises. Every touch ends that; the button comes once the server has answered.
class JobMergeStage : public JobGrowthStage {
 public:
  WIRED(CharacterEffectSkipButton, skipArea);
  WIRED(CharacterEffectSkipButton, pageFrontEffectPartsButton);
};

// The screen "JobMerge": the player's job points raise one job. Without data it comes back to the last one.
class JobMergeController : public GrowthScreen, public IJobMergeEventHandler {
 public:
  using InitialData = JobMergeInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnAddCharacterPoint(int characterMstId, int characterPoint) override;
  void OnCharacterEffectSkip() override { pageFrontFadeParts->effect->Skip(); }
  void OnPressAndroidBackKey() override;

 private:
  RoutineOf<bool> Load() override;
  bool FindBase() override { return static_cast<bool>(currentCharacterModel); }
  void ChooseBase() override;
  RoutineOf<bool> Preview() override;
  void ShowGrowing(bool isGrowing) override;
  RoutineOf<Outcome> Send() override;
  Routine Present() override;
  void OnPresented() override { ShowGrowing(false); }
  void ShowJob();

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(BaseJobStatusView, baseJobStatus);
  WIRED(LimitBreakIcon, limitBreakIconGroup);
  WIRED(View::Common::ScrollingRows<View::Job::CharacterSkillListView>, jobMergeSkillListParts);
  WIRED(ExpMergeView, expMergeBackGround);
  WIRED(JobMergeStage, pageFrontFadeParts);

  int characterMstId{}, pointsToSpend{}, beforeLevel{};
  Ptr<CharacterModel> currentCharacterModel;
  CharacterModel::Abilities currentAbilityMstItr;  // up to the job's highest level
  TaskHandle presentation;
};

}  // namespace Varek::Controller::Job
