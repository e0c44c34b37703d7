/*
 * Carries the outcome of a quest or of a guild's boss battle, along with two small records for
 * relationship limits and a prescribed character. The structs only hold data, and enum values
 * travel in them as ints that the reader has to convert. None of them declares a primary key.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Data::QuestOutBattle {

struct QuestResultDataRecord : RecordBase {
  int questStageMstId{};
  // 0 is Lose and 1 is Win, so a fresh record reads as a loss.
  int result{};            // a QuestResultType
  int rewardCountAfter{};  // the clears that count for the stamp card
  int characterMstId{};
  // 0 is Normal, 1 Event and 2 Join, so zero is a real value and does not show that the field was
  // left unset.
  int joinType{};  // a QuestJoinType
  bool hasGuildRelease{}, hasQuestUnitRelease{}, hasQuestEventRelease{}, hasHatredClear{}, hasEventEnded{};
  bool hasPlayedWithFriendOrGuildMember{}, hasReachedMaxMedalNumLimit{};
  int nextStageMstId{};  // 0: none
  bool isRoyalUser{};
  int questUseStamina{};
  bool isLockQuest{};
  // Zero is not a free skip; test for it before using the number as a cost.
  int questSkipUseStamina{};  // 0: as the stage's master says

  RECORD(QuestResultDataRecord, questStageMstId, result, rewardCountAfter, characterMstId, joinType, hasGuildRelease,
         hasQuestUnitRelease, hasQuestEventRelease, hasHatredClear, hasEventEnded, hasPlayedWithFriendOrGuildMember,
         hasReachedMaxMedalNumLimit, nextStageMstId, isRoyalUser, questUseStamina, isLockQuest, questSkipUseStamina)
};

// The player's limits before and after.
struct QuestRankupResultDataRecord {
  // Each limit is a pair, and the gain is after minus before: a deck cost of 50 that becomes 53
  // has grown by 3. Equal values mean no change.
  int beforeLevel{}, afterLevel{}, beforeDeckCardNum{}, afterDeckCardNum{}, beforeDeckCost{}, afterDeckCost{};
  int beforeWeaponSubDeckCardNum{}, afterWeaponSubDeckCardNum{};
  int beforeProtectorSubDeckCardNum{}, afterProtectorSubDeckCardNum{};
  int beforeNightmareSubDeckCardNum{}, afterNightmareSubDeckCardNum{};

  RECORD(QuestRankupResultDataRecord, beforeLevel, afterLevel, beforeDeckCardNum, afterDeckCardNum, beforeDeckCost,
         afterDeckCost, beforeWeaponSubDeckCardNum, afterWeaponSubDeckCardNum, beforeProtectorSubDeckCardNum,
         afterProtectorSubDeckCardNum, beforeNightmareSubDeckCardNum, afterNightmareSubDeckCardNum)
};

// The score of a guild's battle against a boss.
struct GveResultHistoryRecord {
  std::string difficultyLevel;
  // Several measures sit beside the points given for them, such as spendSeconds with
  // clearTimePoint, so take care not to swap a count for its points.
  int clearPoint{}, spendSeconds{}, clearTimePoint{}, activeMemberNum{}, activeMemberNumPoint{};
  bool isResistLethalArt{};
  int resistLethalArtPoint{}, killEnemyNum{}, killEnemyPoint{}, surviveMemberNum{}, surviveMemberNumPoint{};
  int characterBonusNum{}, characterBonusNumPoint{}, point{};

  RECORD(GveResultHistoryRecord, difficultyLevel, clearPoint, spendSeconds, clearTimePoint, activeMemberNum,
         activeMemberNumPoint, isResistLethalArt, resistLethalArtPoint, killEnemyNum, killEnemyPoint, surviveMemberNum,
         surviveMemberNumPoint, characterBonusNum, characterBonusNumPoint, point)
};

struct RelationshipConfig : RecordBase {
  int relationshipNum{}, maxFollowerNum{}, maxBlockNum{};

  RECORD(RelationshipConfig, relationshipNum, maxFollowerNum, maxBlockNum)
};

// A shorter form of FixedDeckInfo, with just the switch and the character. A fresh one is switched
// off.
struct FixedDeckInfoRes {
  bool enable{};
  int characterMstId{};

  RECORD(FixedDeckInfoRes, enable, characterMstId)
};

}  // namespace Varek::Data::QuestOutBattle
