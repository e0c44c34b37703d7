#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One piece of music of a battle's music set.
struct GvgBgmMstRecord : CachedRecordBase {
  int gvgBgmMstId{}, uniqueId{};
  std::string queueSheetName, queueName;
  int statusType{}, sectionSecond{};

  RECORD(GvgBgmMstRecord, gvgBgmMstId, uniqueId, queueSheetName, queueName, statusType, sectionSecond)
  PRIMARY_KEY(gvgBgmMstId)
};

// One login bonus of a battle season.
struct GvgLoginBonusMstRecord : CachedRecordBase {
  int gvgLoginBonusMstId{};
  std::string title;
  DateTime startTime, endTime;
  bool isSpecial{};

  RECORD(GvgLoginBonusMstRecord, gvgLoginBonusMstId, title, startTime, endTime, isSpecial)
};

// The reward of one day of a login bonus.
struct GvgLoginBonusRewardMstRecord : CachedRecordBase {
  int gvgLoginBonusRewardMstId{}, gvgLoginBonusMstId{}, dayCount{}, objectType{}, objectId{}, num{};

  RECORD(GvgLoginBonusRewardMstRecord, gvgLoginBonusRewardMstId, gvgLoginBonusMstId, dayCount, objectType, objectId,
         num)
};

// A reward of the guild battle.
struct GvgRewardMstRecord : CachedRecordBase {
  int gvgRewardMstId{}, rank{}, rewardType{}, result{}, objectType{}, objectId{}, num{};
  std::string comment;
  int priority{};
  DateTime startTime, endTime, createdTime;

  RECORD(GvgRewardMstRecord, gvgRewardMstId, rank, rewardType, result, objectType, objectId, num, comment, priority,
         startTime, endTime, createdTime)
};

// The bonus for a number of colosseum wins.
struct ColosseumWinBonusMstRecord : CachedRecordBase {
  int winNum{}, methodType{}, bonusType{}, bonusValue{};

  RECORD(ColosseumWinBonusMstRecord, winNum, methodType, bonusType, bonusValue)
  PRIMARY_KEY(winNum)
};

}  // namespace Varek::Data::Mst
