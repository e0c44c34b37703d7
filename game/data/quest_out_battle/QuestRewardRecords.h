#pragma once
#include "common/data/RecordBase.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Data::QuestOutBattle {

// --- What a stage offers

struct DropRewardListRecord : RecordBase {
  int objectType{}, objectId{}, num{}, rarity{};

  RECORD(DropRewardListRecord, objectType, objectId, num, rarity)
};

struct StageRewardListRecord : RecordBase {
  int questAreaMstId{}, questStageMstId{}, objectType{}, objectId{}, num{}, rarity{};

  RECORD(StageRewardListRecord, questAreaMstId, questStageMstId, objectType, objectId, num, rarity)
};

struct StageNextRewardRecord : RecordBase {
  int questStageMstId{}, objectType{}, objectId{}, num{};
  bool isLast{};

  RECORD(StageNextRewardRecord, questStageMstId, objectType, objectId, num, isLast)
};

// A place on the stamp card, which is earned by clearing the stage so often.
struct StampRewardRecord : RecordBase {
  int questStageRewardMstId{}, objectType{}, objectId{}, num{}, rarity{};
  bool pickupFlg{};
  bool getStatus{};  // earned

  RECORD(StampRewardRecord, questStageRewardMstId, objectType, objectId, num, rarity, pickupFlg, getStatus)
};

struct StampNextRewardRecord : RecordBase {
  int questStageRewardMstId{}, objectType{}, objectId{}, num{};
  int remainCount{};  // clears
  int rarity{};
  bool pickupFlg{};

  RECORD(StampNextRewardRecord, questStageRewardMstId, objectType, objectId, num, remainCount, rarity, pickupFlg)
};

// --- What a battle or a skip has given. isNew: the player has never had such a thing.

struct DefaultRewardRecord : RecordBase {
  int exp{}, expBonus{}, expTotal{}, expBefore{}, expAfter{}, levelBefore{}, levelAfter{}, levelUpCount{};
  int jobExp{}, jobExpBonus{}, jobExpTotal{}, jobExpBefore{}, jobExpAfter{}, jobLevelBefore{}, jobLevelAfter{},
      jobLevelUpCount{};
  int money{}, moneyBonus{}, moneyTotal{}, moneyBefore{}, moneyAfter{};

  RECORD(DefaultRewardRecord, exp, expBonus, expTotal, expBefore, expAfter, levelBefore, levelAfter, levelUpCount,
         jobExp, jobExpBonus, jobExpTotal, jobExpBefore, jobExpAfter, jobLevelBefore, jobLevelAfter, jobLevelUpCount,
         money, moneyBonus, moneyTotal, moneyBefore, moneyAfter)
};

struct EnemyRewardRecord : RecordBase {
  int objectType{}, objectId{}, num{};
  int originalNum{};  // without the cards' bonus
  bool isNew{};
  int treasureRarity{};  // 3 gold, 2 silver, else bronze
  float cardBonusRate{};

  RECORD(EnemyRewardRecord, objectType, objectId, num, originalNum, isNew, treasureRarity, cardBonusRate)
};

// A drop that only the cards' bonus has brought.
struct QuestCardBonusRewardRecord : RecordBase {
  int objectType{}, objectId{}, num{}, originalNum{};
  int treasureImageType{};  // 0 gold, 1 silver, 2 bronze
  bool isNew{};
  float cardBonusRate{};

  RECORD(QuestCardBonusRewardRecord, objectType, objectId, num, originalNum, treasureImageType, isNew, cardBonusRate)
};

// For the first clear.
struct StageRewardRecord : RecordBase {
  int objectType{}, objectId{}, num{};
  bool isNew{};

  RECORD(StageRewardRecord, objectType, objectId, num, isNew)
};

// For fighting beside others.
struct StageJoinRewardRecord : RecordBase {
  int objectType{}, objectId{}, num{};
  bool isNew{};

  RECORD(StageJoinRewardRecord, objectType, objectId, num, isNew)
};

// A stamp.
struct StageRoundRewardRecord : RecordBase {
  int questStageRewardMstId{}, objectType{}, objectId{}, num{};
  bool isNew{};

  RECORD(StageRoundRewardRecord, questStageRewardMstId, objectType, objectId, num, isNew)
};

struct QuestMissionRewardRecord : RecordBase {
  int questMissionMstId{}, objectType{}, objectId{}, num{};
  bool isNew{};

  RECORD(QuestMissionRewardRecord, questMissionMstId, objectType, objectId, num, isNew)
};

// For the last of a stage's missions.
struct QuestMissionCompleteRewardRecord : RecordBase {
  int objectType{}, objectId{}, num{};
  bool isNew{};

  RECORD(QuestMissionCompleteRewardRecord, objectType, objectId, num, isNew)
};

}  // namespace Varek::Data::QuestOutBattle
