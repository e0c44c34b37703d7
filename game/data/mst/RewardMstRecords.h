/*
 * Declares plain rows for search areas, reward sets, player levels, titles and room furniture. The
 * structs hold no logic: each derives from CachedRecordBase, starts its ints at 0 and hands its
 * fields to RECORD in the order of declaration. Rows refer to one another by id alone, so terms
 * and pickups carry the nightmareSearchMstId of their area. The first four also name a
 * PRIMARY_KEY, the last three do not. Renaming or removing a field means changing its RECORD list
 * too.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One search area.
struct NightmareSearchMstRecord : CachedRecordBase {
  int nightmareSearchMstId{};
  std::string name;
  int questStageMstId{};
  std::string notOpenText;
  int difficulty{}, exp{}, time{}, advantageAttribute{}, advantageKind{};
  std::string bgAssetBundleName, bgResourceName;
  int priority{};
  DateTime startTime, endTime;
  // Flags kept as ints, not bools; both start at 0.
  int isAvailable{}, isOutOfTime{};

  RECORD(NightmareSearchMstRecord, nightmareSearchMstId, name, questStageMstId, notOpenText, difficulty, exp, time,
         advantageAttribute, advantageKind, bgAssetBundleName, bgResourceName, priority, startTime, endTime,
         isAvailable, isOutOfTime)
  PRIMARY_KEY(nightmareSearchMstId)
};

// One term a dispatched card must meet (all terms of an area must hold).
struct NightmareSearchTermsMstRecord : CachedRecordBase {
  // An area with two terms has two rows here, for example ids 1 and 2 that both carry
  // nightmareSearchMstId 5. termsValue can only be read together with termsType.
  int nightmareSearchTermsMstId{}, nightmareSearchMstId{}, termsType{}, termsValue{};
  std::string termsDescription;

  RECORD(NightmareSearchTermsMstRecord, nightmareSearchTermsMstId, nightmareSearchMstId, termsType, termsValue,
         termsDescription)
  PRIMARY_KEY(nightmareSearchTermsMstId)
};

// A reward an area features.
struct NightmareSearchRewardPickupMstRecord : CachedRecordBase {
  // objectType and objectId name the reward as a pair. Unlike RewardSetMstRecord, the row has no
  // amount.
  int nightmareSearchRewardPickupMstId{}, nightmareSearchMstId{}, priority{}, objectType{}, objectId{};

  RECORD(NightmareSearchRewardPickupMstRecord, nightmareSearchRewardPickupMstId, nightmareSearchMstId, priority,
         objectType, objectId)
  PRIMARY_KEY(nightmareSearchRewardPickupMstId)
};

// One content row of a reward set.
struct RewardSetMstRecord : CachedRecordBase {
  // rewardSetMstId is the row's own key, while setMstId is shared by the rows of one set: rows 1
  // and 2 with setMstId 7 are two contents of set 7.
  int rewardSetMstId{}, setMstId{}, objectType{}, objectId{}, num{}, rewardSetType{};
  std::string assetBundleName, resourceName;
  DateTime createdTime;

  RECORD(RewardSetMstRecord, rewardSetMstId, setMstId, objectType, objectId, num, rewardSetType, assetBundleName,
         resourceName, createdTime)
  PRIMARY_KEY(rewardSetMstId)
};

// One player level.
struct UserLevelupMstRecord : CachedRecordBase {
  // The level itself identifies the row; there is no separate id.
  int level{}, levelupExp{}, maxDeckCost{}, maxStamina{}, maxHp{};
  DateTime createdTime;

  RECORD(UserLevelupMstRecord, level, levelupExp, maxDeckCost, maxStamina, maxHp, createdTime)
};

// One player title.
struct UserTitleMstRecord : CachedRecordBase {
  int userTitleMstId{};
  std::string name, detail, assetBundleName, resourceName;
  DateTime limitTime, createdTime;

  RECORD(UserTitleMstRecord, userTitleMstId, name, detail, assetBundleName, resourceName, limitTime, createdTime)
};

// One room furniture item.
struct RoomItemMstRecord : CachedRecordBase {
  int roomItemMstId{};
  std::string name, description;
  int kavriMemberMstId{}, type{}, priority{}, lengthX{}, lengthY{}, groundRangeY{};
  // Text, unlike the int sizes lengthX, lengthY and groundRangeY above it.
  std::string installationRange;
  int sellPrice{};
  std::string resourceName;

  RECORD(RoomItemMstRecord, roomItemMstId, name, description, kavriMemberMstId, type, priority, lengthX, lengthY,
         groundRangeY, installationRange, sellPrice, resourceName)
};

}  // namespace Varek::Data::Mst
