#pragma once
#include "game/model/quest_battle/QuestCampaignMstModel.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/model/quest_out_battle/reward/QuestRewardModels.h"
#include "game/model/quest_out_battle/stage/QuestInPossibleStageModels.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"

namespace Varek::Model::QuestOutBattle {

// A stage as the screens show it: the player's progress with all its masters. The names of enemy kinds come from
// ConfigRepository::Get<QuestEnemyConfigModel>().
struct QuestVarekStageModel {
  QuestVarekStageDataModel questVarekStageDataModel;
  QuestStageMstModel questStageMstModel;
  VarekQuestAreaGroupMstModel varekQuestAreaGroupMstModel;     // none in events
  std::vector<QuestMissionMstModel> questMissionMstModelList;  // in the masters' order
  Ptr<QuestFirstClearRewardModel> questFirstClearRewardModel;
  Ptr<QuestBaseInPossibleStageModel> questInPossibleStageModel;
  QuestBattle::QuestEnemyMstModel bossQuestEnemyMstModel;
  std::vector<QuestBattle::QuestCampaignMstModel> questCampaignMstModelList;

  bool CanPlayStage() const { return IsEnabled() && questInPossibleStageModel->Message().empty(); }
  bool CanPushQuestSelectStageButton() const {
    return IsEnabled() && questInPossibleStageModel->CanPushSelectStageButton();
  }
  bool ExistsCampaign() const { return !questCampaignMstModelList.empty(); }
  int QuestUseStamina() const { return questVarekStageDataModel.questUseStamina; }
  // Both count in the masters' order; behind the last there is none, and nothing is cleared.
  QuestMissionMstModel GetQuestMissionMstModel(int num) const;
  bool IsClearByMissionNum(int num) const;

 private:
  bool IsEnabled() const { return questVarekStageDataModel.StageStatus() != QuestStageStatueType::Disable; }
};

// A stage that the masters lack has no model, and is left out of a list.
struct QuestVarekStageModelFactory {
  static Ptr<QuestVarekStageModel> Create(const QuestVarekStageDataModel& stage);
  static std::vector<Ptr<QuestVarekStageModel>> CreateList(const std::vector<QuestVarekStageDataModel>& stages);
};

}  // namespace Varek::Model::QuestOutBattle
