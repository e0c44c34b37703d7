/*
 * Describes login bonuses and their rewards. One LoginBonusMstRecord holds the window and the
 * look; the reward rows refer to it by loginBonusMstId, and dayCount tells which day a row is for.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One login bonus.
struct LoginBonusMstRecord : CachedRecordBase {
  int loginBonusMstId{};
  std::string title;
  int cycleType{}, displayType{}, pickupSkillType{};
  DateTime startTime, endTime;
  int kavriMemberMstId{};
  std::string resourceName, assetBundleName;

  RECORD(LoginBonusMstRecord, loginBonusMstId, title, cycleType, displayType, pickupSkillType, startTime, endTime,
         kavriMemberMstId, resourceName, assetBundleName)
};

// The rewards of one day of a login bonus.
struct LoginBonusRewardMstRecord : CachedRecordBase {
  int loginBonusRewardMstId{}, loginBonusMstId{}, dayCount{};
  std::string message;
  // Four fixed slots of type, id and number, so a fifth reward on one day needs new columns, also
  // in RECORD.
  int objectType1{}, objectId1{}, num1{}, objectType2{}, objectId2{}, num2{}, objectType3{}, objectId3{}, num3{},
      objectType4{}, objectId4{}, num4{};

  RECORD(LoginBonusRewardMstRecord, loginBonusRewardMstId, loginBonusMstId, dayCount, message, objectType1, objectId1,
         num1, objectType2, objectId2, num2, objectType3, objectId3, num3, objectType4, objectId4, num4)
};

}  // namespace Varek::Data::Mst
