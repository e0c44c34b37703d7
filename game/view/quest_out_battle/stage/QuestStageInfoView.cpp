/*
 * Writes one stage into its texts, mission marks, reward and boss button. SetQuestStageInfoView
 * does the whole and calls SetClearIcon and SetCompleteIcon, which can also run alone. Parts that
 * a screen may lack are tested before each use.
 */
#include "game/view/quest_out_battle/stage/QuestStageInfoView.h"

#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

namespace Varek::View::QuestOutBattle {
namespace {

// Status alone is not enough: the first reward must have been received too. The status has to
// match exactly, so a complete stage shows the complete label and not the clear one as well.
bool HasReached(const QuestVarekStageModel& stage, QuestStageStatueType status) {
  return stage.questVarekStageDataModel.hasGotFirstReward && stage.questVarekStageDataModel.StageStatus() == status;
}

}  // namespace

void QuestStageInfoView::SetQuestStageInfoView(const QuestVarekStageModel& stage) {
  if (questStageNameValueText) questStageNameValueText->SetText(stage.questStageMstModel->name);
  questStageLevelValueText->SetText(std::to_string(stage.questStageMstModel->level));
  questStageApValueText->SetText(std::to_string(stage.QuestUseStamina()));
  SetClearIcon(stage);
  SetCompleteIcon(stage);
  if (objectPartView) {
    // Read whenever the screen has a reward part, so such a stage needs a reward model. Type 0
    // stands for no reward: the part is hidden and no picture is made.
    const auto& reward = *stage.questFirstClearRewardModel;
    objectPartView->GetObject().SetActive(reward.ObjectType() != 0);
    objectPartView->SetData(reward.ObjectType(), reward.ObjectId(), 1);
    if (reward.ObjectType() != 0) objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
  }
  questListBossDetailButton->Set(stage.bossQuestEnemyMstModel);
}

// With two missions and the first one cleared, off marks 0 and 1 show and on mark 0 shows as well.
// IsClearByMissionNum is asked about each slot, even one beyond the stage's missions.
void QuestStageInfoView::SetClearIcon(const QuestVarekStageModel& stage) {
  for (int mark = 0; mark < std::ssize(questSectionMissionOnIconImageList); mark++) {
    questSectionMissionOffIconImageList[mark]->GetObject().SetActive(mark < std::ssize(stage.questMissionMstModelList));
    questSectionMissionOnIconImageList[mark]->GetObject().SetActive(stage.IsClearByMissionNum(mark));
  }
  if (questClearLabelImage) questClearLabelImage->GetObject().SetActive(HasReached(stage, QuestStageStatueType::Clear));
}

void QuestStageInfoView::SetCompleteIcon(const QuestVarekStageModel& stage) {
  const bool isComplete = HasReached(stage, QuestStageStatueType::Complete);
  if (questCompleteLabelImage) questCompleteLabelImage->GetObject().SetActive(isComplete);
  if (objectBlackImage) objectBlackImage->GetObject().SetActive(isComplete);
}

// Drops the old picture, so a reused row does not show another stage's boss.
void QuestStageInfoView::ResetBossImage() {
  BossImage()->SetEnabled(false);
  BossImage()->SetSprite({});
}

// Found by its name on each call, so the child of the boss button must stay named "bossImage".
Ref<Image> QuestStageInfoView::BossImage() const {
  return questListBossDetailButton->GetObject().Child("bossImage")->GetComponent<Image>();
}

}  // namespace Varek::View::QuestOutBattle
