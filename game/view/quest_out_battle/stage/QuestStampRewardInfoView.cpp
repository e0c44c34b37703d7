/*
 * Shows a stage's stamp progress and its next reward, or a notice when the stage has no stamps.
 * The counts alone decide the icons, the text and its colour, while the reward's picture depends
 * on whether the next reward's id is found.
 */
#include "game/view/quest_out_battle/stage/QuestStampRewardInfoView.h"

#include "game/config/ViewDefine.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::View::QuestOutBattle {

void QuestStampRewardInfoView::SetQuestStampRewardInfoView(const StageListRecord& stage) {
  const bool hasCard = stage.stampRewardNum > 0;
  noStampRewardParts->GetObject().SetActive(!hasCard);
  processValueText->GetObject().SetActive(hasCard);
  SetCompleteIcon(stage);
  const auto next = QuestStageRewardMstModelRepository::GetByQuestStageRewardMstId(stage.nextQuestStageRewardMstId);
  // Switched both ways, so that a reward shown before doesn't stay when there is no next one.
  objectPartView->GetObject().SetActive(static_cast<bool>(next));
  if (!next) return;
  objectPartView->SetData(next->objectType, next->objectId, 1);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::S);
}

void QuestStampRewardInfoView::SetCompleteIcon(const StageListRecord& stage) {
  // Without stamps both are false, and neither label shows. 3 clears of 10 are filling; 12 of 10
  // are full and read "10/10".
  const bool isFilling = stage.clearCount < stage.stampRewardNum, isFull = !isFilling && stage.stampRewardNum > 0;
  nextRewardImage->GetObject().SetActive(isFilling);
  questCompleteLabelImage->GetObject().SetActive(isFull);
  objectBlackImage->GetObject().SetActive(isFull);
  processValueText->SetText(
      fmt::format("{}/{}", std::min(stage.clearCount, stage.stampRewardNum), stage.stampRewardNum));
  processValueText->SetColor(isFull ? ViewDefine::labelRed2Color : ViewDefine::labelBlackColor);
}

}  // namespace Varek::View::QuestOutBattle
