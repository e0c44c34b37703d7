#pragma once
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::QuestOutBattle {

// What a stage list or an event's map shows of one area.
struct QuestStageMenuModel {
  bool canHardMode{};
  std::string boostCharacterName;
  VarekQuestMapMstModel varekQuestMapMstModel;
  std::vector<VarekQuestMapMstModel> sameGroupMapMstModelList;  // its levels
  VarekQuestAreaMstModel varekQuestAreaMstModel;
  std::vector<Ptr<QuestVarekStageModel>> questVarekStageModelList;
  Ptr<UserModel> userModel;
  QuestEventPageValue questEventPageValue;
  Ptr<QuestStageListInfo> questStageListInfo;

  bool IsEventQuest() const { return varekQuestMapMstModel.MapType() == QuestMapType::Event; }
  bool ExistsBoostCharacter() const { return !boostCharacterName.empty(); }
  bool IsExistsMultipleMapGroupLevel() const { return sameGroupMapMstModelList.size() > 1; }
  int UseItemMstId() const { return Raid().guildItemInfo.useItemMstId; }
  int GuildItemNum() const { return Raid().guildItemInfo.guildItemNum; }
  bool IsRaidBossExist() const { return Raid().isRaidBossExist; }
  int NavigatorTalkMstId() const { return questStageListInfo->navigatorTalkMstId; }
  int ItemCount() const { return questStageListInfo->itemCount; }

 private:
  QuestGveInfo Raid() const { return questStageListInfo->gveInfo.value_or(QuestGveInfo()); }
};

struct QuestStageMenuModelFactory {
  // None when the masters lack the area or its map; the screen then leads to the quest menu.
  static Ptr<QuestStageMenuModel> Create(int questAreaMstId, bool canHardMode, std::string boostCharacterName,
                                         std::vector<Ptr<QuestVarekStageModel>> stages, Ptr<UserModel> user,
                                         Ptr<QuestStageListInfo> info);
};

}  // namespace Varek::Model::QuestOutBattle
