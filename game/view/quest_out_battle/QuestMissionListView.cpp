/*
 * Fills the mission rows of a stage and shows whether the stage is complete.
 */
#include "game/view/quest_out_battle/QuestMissionListView.h"

namespace Varek::View::QuestOutBattle {

void QuestMissionList::SetMissionListDescriptionValueView(const QuestMissionMstModel& questMissionMstModel,
                                                          bool isClear) {
  missionListDescriptionValueText->SetText(questMissionMstModel.OrBlank().name);
  // The off icon stays active beside the mark: a cleared mission has both icons, an uncleared one
  // just the off icon, and a row without a mission neither.
  questSectionMissionOffIconImage->GetObject().SetActive(static_cast<bool>(questMissionMstModel));
  questSectionMissionOnIconImage->GetObject().SetActive(questMissionMstModel && isClear);
}

void QuestMissionListView::SetData(const QuestVarekStageModel& stage) {
  for (int row = 0; row < std::ssize(questMissionList); row++)
    questMissionList[row]->SetMissionListDescriptionValueView(stage.GetQuestMissionMstModel(row),
                                                              stage.IsClearByMissionNum(row));
  // Row 0 alone is asked, which relies on missions filling the rows from the first one on.
  noMissionText->GetObject().SetActive(!stage.GetQuestMissionMstModel(0));
  SetQuestStandbyCompleteView(stage.questVarekStageDataModel.StageStatus());
}

void QuestMissionListView::SetQuestStandbyCompleteView(QuestStageStatueType type) {
  questStandbyCompleteImage->GetObject().SetActive(type == QuestStageStatueType::Complete);
}

}  // namespace Varek::View::QuestOutBattle
