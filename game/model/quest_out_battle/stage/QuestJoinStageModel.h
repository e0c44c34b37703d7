#pragma once
#include "game/data/quest_out_battle/QuestStageRecords.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::Model::QuestOutBattle {

// Another player's open battle, as the server has described it.
struct QuestJoinStageDataModel : UnitQuestStageListRecord {
  QuestJoinStageDataModel(const UnitQuestStageListRecord& battle,
                          const std::optional<InPossibleUnitQuestStageRecord>& reasons,
                          const JobRoleTypeNumRecord& weapons);

  InPossibleUnitQuestStageRecord terms;  // all 0 when the player may join
  JobRoleTypeNumRecord jobRoleTypeNumRecord;
  bool isJoin = true;
};

// A row of the join list.
struct QuestJoinStageModel {
  QuestJoinStageDataModel questJoinStageDataModel;
  VarekQuestMapMstModel varekQuestMapMstModel;
  VarekQuestAreaMstModel varekQuestAreaMstModel;
  QuestStageMstModel questStageMstModel;
  QuestBattle::QuestEnemyMstModel bossQuestEnemyMstModel;

  std::string StageName() const { return varekQuestAreaMstModel.OrBlank().name + "　" + questStageMstModel->name; }
  std::string getNotJoinText() const;  // a stage whose time hasn't come has none
};

struct QuestJoinStageModelFactory {
  static Ptr<QuestJoinStageModel> Create(const QuestJoinStageDataModel& battle);
  // A battle without counts of its weapons is left out.
  static std::vector<Ptr<QuestJoinStageModel>> CreateList(const std::vector<UnitQuestStageListRecord>& battles,
                                                          const std::vector<InPossibleUnitQuestStageRecord>& reasons,
                                                          const std::vector<JobRoleTypeNumRecord>& weapons);
};

}  // namespace Varek::Model::QuestOutBattle
