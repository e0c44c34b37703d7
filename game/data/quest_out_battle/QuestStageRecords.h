#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/data/guild/GuildItemInfo.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Data::QuestOutBattle {

// A stage in its area's list.
struct StageListRecord : RecordBase {
  int questAreaMstId{}, questStageMstId{};
  int stageStatus{};  // a QuestStageStatueType
  int stageBossEnemyId{};
  std::string stageBossResourceName, stageBossIconResourceName, stageBossAssetBundleName;
  int stageBossAttribute{};
  int clearRewardObjectType{}, clearRewardObjectId{}, clearRewardNum{};
  int questLevel{}, questUseStamina{};
  bool hasGotFirstReward{};
  int clearCount{};
  int stampRewardNum{};  // the clears that its stamp card spans; 0: it has none
  int nextQuestStageRewardMstId{};

  RECORD(StageListRecord, questAreaMstId, questStageMstId, stageStatus, stageBossEnemyId, stageBossResourceName,
         stageBossIconResourceName, stageBossAssetBundleName, stageBossAttribute, clearRewardObjectType,
         clearRewardObjectId, clearRewardNum, questLevel, questUseStamina, hasGotFirstReward, clearCount,
         stampRewardNum, nextQuestStageRewardMstId)
};

// The stage that the player is about to play.
struct StageDataRecord : RecordBase {
  int questStageId{}, stageStatus{};
  int clearRewardObjectType{}, clearRewardObjectId{}, clearRewardNum{};
  bool isStageRewardComplete{}, hasGotFirstReward{};
  int totalPowerThreshold{};

  RECORD(StageDataRecord, questStageId, stageStatus, clearRewardObjectType, clearRewardObjectId, clearRewardNum,
         isStageRewardComplete, hasGotFirstReward, totalPowerThreshold)
  PRIMARY_KEY(questStageId)
};

struct QuestMissionRecord : RecordBase {
  int questStageMstId{}, questMissionMstId{};
  bool isClear{};

  RECORD(QuestMissionRecord, questStageMstId, questMissionMstId, isClear)
};

// What keeps the player out of a stage, or of another's battle. A condition that is met is 0.
struct InPossibleUnitQuestStageRecord : RecordBase {
  int questStageMstId{}, questDataId{};
  int termsType1{};      // the rank needed
  int termsType2{};      // the total power needed
  int termsType3{};      // a stage that has to be cleared
  int64_t termsType4{};  // when it opens, in Japan's time: 20261226120000
  int termsType5{};      // a stage whose missions have to be completed
  int termsType6{};      // the medals needed
  int termsType7{};      // a mission that has to be cleared
  int termsType8{};      // a mini tutorial that has to be seen
  int termsType9{}, termsType10{};

  RECORD(InPossibleUnitQuestStageRecord, questStageMstId, questDataId, termsType1, termsType2, termsType3, termsType4,
         termsType5, termsType6, termsType7, termsType8, termsType9, termsType10)
};

// Another player's battle that can be joined.
struct UnitQuestStageListRecord : RecordBase {
  int battleNum{}, questDataId{}, questMapMstId{}, questAreaMstId{}, questStageMstId{}, questLevel{}, questUseStamina{};
  int userId{}, characterMstId{};  // of the host, like the next three
  std::string name;
  int level{}, jobRoleType{};
  int joinNum{}, remainTime{}, stageBossEnemyId{};
  std::string stageBossResourceName, stageBossIconResourceName, stageBossAssetBundleName;
  int stageBossAttribute{};
  bool isGve{};

  RECORD(UnitQuestStageListRecord, battleNum, questDataId, questMapMstId, questAreaMstId, questStageMstId, questLevel,
         questUseStamina, userId, characterMstId, name, level, jobRoleType, joinNum, remainTime, stageBossEnemyId,
         stageBossResourceName, stageBossIconResourceName, stageBossAssetBundleName, stageBossAttribute, isGve)
};

// How many in that battle fight with each kind of weapon.
struct JobRoleTypeNumRecord : RecordBase {
  int questDataId{};
  int instrument{}, grimoire{}, talisman{}, stick{}, sword{}, hammer{}, gun{}, spear{};

  RECORD(JobRoleTypeNumRecord, questDataId, instrument, grimoire, talisman, stick, sword, hammer, gun, spear)
};

struct DeckListRecord : RecordBase {
  int deckDataId{};
  PlayersText deckName;
  int isGvg{}, deckCardNum{}, fireCardNum{}, waterCardNum{}, windCardNum{}, totalDeckCost{}, totalAttack{},
      totalDefence{};

  RECORD(DeckListRecord, deckDataId, deckName, isGvg, deckCardNum, fireCardNum, waterCardNum, windCardNum,
         totalDeckCost, totalAttack, totalDefence)
};

// What a card in the deck adds to a stage's drops.
struct QuestUnitCardBonusRewardRecord : RecordBase {
  int cardUniqueId{}, bonusType{}, itemMstId{};
  float addBonus{}, addWhenMaxLimitBreak{};
  std::string bonusTitle, bonusItemName, bonusItemNumName;

  RECORD(QuestUnitCardBonusRewardRecord, cardUniqueId, bonusType, itemMstId, addBonus, addWhenMaxLimitBreak, bonusTitle,
         bonusItemName, bonusItemNumName)
};

// The deck that a stage prescribes.
struct FixedDeckInfo {
  bool enable{};
  std::string deckName;
  int characterMstId{}, totalPower{}, fireCardNum{}, waterCardNum{}, windCardNum{};

  RECORD(FixedDeckInfo, enable, deckName, characterMstId, totalPower, fireCardNum, waterCardNum, windCardNum)
};

// A raid's state, for the stage lists that belong to it.
struct QuestGveInfo {
  Guild::GuildItemInfo guildItemInfo;
  bool isRaidBossExist{};

  RECORD(QuestGveInfo, guildItemInfo, isRaidBossExist)
};

}  // namespace Varek::Data::QuestOutBattle
