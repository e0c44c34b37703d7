#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

namespace Varek::View::QuestOutBattle {

// One mission of a stage, with its mark. Without a mission the row is empty.
class QuestMissionList : public Component {
 public:
  void SetMissionListDescriptionValueView(const QuestMissionMstModel& questMissionMstModel, bool isClear);

 private:
  WIRED(Image, questSectionMissionOffIconImage);
  WIRED(Image, questSectionMissionOnIconImage);
  WIRED(Text, missionListDescriptionValueText);
};

// The three missions of a stage, in the stage list and before the battle.
class QuestMissionListView : public Component {
 public:
  void SetData(const QuestVarekStageModel& stage);
  void SetQuestStandbyCompleteView(QuestStageStatueType type);

 private:
  WIRED_LIST(QuestMissionList, questMissionList, 3);
  WIRED(Text, noMissionText);
  WIRED(Text, questStandbyCompleteImage);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestMissionList;
using View::QuestOutBattle::QuestMissionListView;
}  // namespace Varek
