#pragma once
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/data/quest_out_battle/QuestStageRecords.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::QuestOutBattle {

struct QuestVarekStageModel;

using QuestAttentionDataModel = QuestAttentionDataRecord;

// What the server has said of one stage in its area's list.
struct QuestVarekStageDataModel : StageListRecord {
  std::vector<QuestMissionRecord> questMissionList;
  std::vector<CampaignListRecord> campaignList;
  InPossibleUnitQuestStageRecord allInPossible;

  QuestStageStatueType StageStatus() const { return static_cast<QuestStageStatueType>(stageStatus); }
  bool ExistsCampaign() const { return !campaignList.empty(); }
  std::vector<int> GetQuestMissionIds() const;
  bool IsMissionClear(int questMissionMstId) const;
  bool IsClearByMissionNum(int num) const;  // in the server's order
  int GetQuestMissionListCount() const { return static_cast<int>(questMissionList.size()); }
  int GetQuestMissionClearCount() const;
};

// An area's stage list, as it was fetched.
struct QuestStageListInfo {
  int questAreaMstId{};
  std::vector<QuestVarekStageDataModel> questVarekStageDataModels;
  std::vector<Ptr<QuestVarekStageModel>> questVarekStageModels;  // for the caller to fill
  bool canHardMode{};
  std::string boostCharacterName;
  int navigatorTalkMstId{};  // to be played on arrival; 0: none
  int itemCount{};
  std::optional<QuestGveInfo> gveInfo;
};

struct QuestVarekStageDataModelRepository {
  // Asks the server. None when that fails.
  static RoutineOf<Ptr<QuestStageListInfo>> GetModelListByQuestAreaMstId(int questAreaMstId, ApiErrors onError = {});

  // These know only the area that was fetched last.
  static std::vector<QuestVarekStageDataModel> GetByQuestAreaMstId(int questAreaMstId);
  static std::optional<QuestVarekStageDataModel> GetByAreaMstIdAndStageMstId(int questAreaMstId, int questStageMstId);

  // These know only the stage whose data were fetched last, and those that have been marked since.
  static bool HasGotFirstRewardByQuestStageMstId(int questStageMstId);
  static void UpdateHasGotFirstReward(int questStageMstId, bool hasGotFirstReward);
};

}  // namespace Varek::Model::QuestOutBattle
