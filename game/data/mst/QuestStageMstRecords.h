/*
 * Describes quest stages and what is tied to them or to their area. Stages name their area by
 * questAreaMstId, and so do open windows, characters with a special effect and card drop bonuses;
 * clear rewards name the stage instead. A campaign names neither: it goes by mapType, which
 * belongs to the map above the area, so finding it from a stage takes the steps stage, area, map.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One quest stage.
struct QuestStageMstRecord : CachedRecordBase {
  int questStageMstId{}, questAreaMstId{};
  std::string name, description;
  // objectType, objectId and num sit in the stage itself, which leaves room for one such set;
  // rewards by number of clears are rows of QuestStageRewardMstRecord.
  int level{}, useStamina{}, useItemMstId{}, limitSecond{}, limitTotalPower{}, missionMstId{}, questBossEnemyMstId{},
      objectType{}, objectId{}, num{}, exp{}, money{}, continueCount{}, isSkip{};
  std::string backgroundImageResourceName, backgroundEffectResourceName;
  int backgroundGroundParticleType{}, backgroundParticleTypeA{}, backgroundParticleTypeB{};
  // Two tunes, one for normal waves and one for the boss wave, each a pair of sheet and name that
  // has to be changed together.
  std::string normalWaveBgmQueueSheetName, normalWaveBgmQueueName, bossWaveBgmQueueSheetName, bossWaveBgmQueueName,
      frontScreenEffectResourceName;
  DateTime createdTime;

  RECORD(QuestStageMstRecord, questStageMstId, questAreaMstId, name, description, level, useStamina, useItemMstId,
         limitSecond, limitTotalPower, missionMstId, questBossEnemyMstId, objectType, objectId, num, exp, money,
         continueCount, isSkip, backgroundImageResourceName, backgroundEffectResourceName, backgroundGroundParticleType,
         backgroundParticleTypeA, backgroundParticleTypeB, normalWaveBgmQueueSheetName, normalWaveBgmQueueName,
         bossWaveBgmQueueSheetName, bossWaveBgmQueueName, frontScreenEffectResourceName, createdTime)
};

// A reward granted once the clears of a stage reach a count.
struct QuestStageRewardMstRecord : CachedRecordBase {
  // Each count has its own row: with rows for totalCount 10 and 30, ten clears reach the first,
  // and the second waits for twenty more.
  int questStageRewardMstId{}, questStageMstId{}, totalCount{}, objectType{}, objectId{}, num{}, pickupStatus{};
  DateTime createdTime;

  RECORD(QuestStageRewardMstRecord, questStageRewardMstId, questStageMstId, totalCount, objectType, objectId, num,
         pickupStatus, createdTime)
};

// One open window of an event quest area.
struct QuestScheduleMstRecord : CachedRecordBase {
  int questScheduleMstId{}, questAreaMstId{}, priority{}, type{}, dayOfWeek{};
  // Three separate pairs of bounds, next to dayOfWeek above and the repetition days below, so
  // checking a single pair does not settle whether the area is open.
  DateTime startDate, endDate, startTime, endTime, everydayStartTime, everydayEndTime;
  std::string assetBundleName, resourceName;
  bool isNotDisplay{};
  DateTime createdTime;
  int announceMstId{}, repetitionStartDay{}, repetitionEndDay{};

  RECORD(QuestScheduleMstRecord, questScheduleMstId, questAreaMstId, priority, type, dayOfWeek, startDate, endDate,
         startTime, endTime, everydayStartTime, everydayEndTime, assetBundleName, resourceName, isNotDisplay,
         createdTime, announceMstId, repetitionStartDay, repetitionEndDay)
};

// A campaign running on every quest map of one map type.
struct QuestCampaignMstRecord : CachedRecordBase {
  int questCampaignMstId{}, mapType{}, dayOfWeek{};
  DateTime startDate, endDate, everydayStartTime, everydayEndTime;
  int campaignType{};
  // A float, so it can hold a value such as 1.5; how to read it depends on campaignType.
  float campaignValue{};
  DateTime createdTime;

  RECORD(QuestCampaignMstRecord, questCampaignMstId, mapType, dayOfWeek, startDate, endDate, everydayStartTime,
         everydayEndTime, campaignType, campaignValue, createdTime)
};

// A job with a special effect in an area.
struct QuestAreaCharacterMstRecord : CachedRecordBase {
  int questAreaCharacterMstId{}, questAreaMstId{}, characterMstId{};
  DateTime createdTime;

  RECORD(QuestAreaCharacterMstRecord, questAreaCharacterMstId, questAreaMstId, characterMstId, createdTime)
  PRIMARY_KEY(questAreaCharacterMstId)
};

// The same for every job of a character.
struct QuestAreaCharacterUniqueMstRecord : CachedRecordBase {
  // One row covers a character in each job, where QuestAreaCharacterMstRecord goes by
  // characterMstId: three jobs take three rows there and one here.
  int questAreaCharacterUniqueMstId{}, questAreaMstId{}, characterUniqueId{};
  DateTime createdTime;

  RECORD(QuestAreaCharacterUniqueMstRecord, questAreaCharacterUniqueMstId, questAreaMstId, characterUniqueId,
         createdTime)
  PRIMARY_KEY(questAreaCharacterUniqueMstId)
};

// Extra drop rates of an event reward for holders of a card.
struct QuestCardBonusRewardDropRateMstRecord : CachedRecordBase {
  int questCardBonusRewardDropRateMstId{}, cardUniqueId{}, itemMstId{}, questAreaMstId{};
  // A column for each step, not one rate to multiply: a card with two limit breaks has its rate in
  // addRateWhenTwoLimitBreak.
  float addRateWhenNoLimitBreak{}, addRateWhenOneLimitBreak{}, addRateWhenTwoLimitBreak{}, addRateWhenThreeLimitBreak{},
      addRateWhenMaxLimitBreak{};
  // No end is stored beside it, unlike the start and end pairs of QuestScheduleMstRecord.
  DateTime startTime;
  std::string comment;
  DateTime createdTime, updatedTime;

  RECORD(QuestCardBonusRewardDropRateMstRecord, questCardBonusRewardDropRateMstId, cardUniqueId, itemMstId,
         questAreaMstId, addRateWhenNoLimitBreak, addRateWhenOneLimitBreak, addRateWhenTwoLimitBreak,
         addRateWhenThreeLimitBreak, addRateWhenMaxLimitBreak, startTime, comment, createdTime, updatedTime)
  PRIMARY_KEY(questCardBonusRewardDropRateMstId)
};

}  // namespace Varek::Data::Mst
