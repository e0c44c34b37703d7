/*
 * Describes the gacha as a tree. A series is at the top, and its draws, featured cards, step
 * bonuses and lap bonuses point to it by gachaSeriesMstId. Constant and count bonuses point to a
 * single draw by gachaMstId. Lap and count bonuses are split in two: a head row with the texts,
 * and detail rows with the contents. What is given is told by objectType, objectId and num
 * together.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One draw (a draw button of a series).
struct GachaMstRecord : CachedRecordBase {
  // The series that the button belongs to is found by gachaSeriesMstId; several draws can share
  // one.
  int gachaMstId{}, gachaSeriesMstId{}, gachaType{};
  std::string gachaName;
  // Several fields work in pairs: minRarity with minRarityCount, and milestoneRarity with
  // milestoneRarityCount. The cost takes three: payType, payItemId and price. The limit for a day
  // is held apart from limitedCount.
  int gachaRateId{}, repeatCount{}, limitedCount{}, dailyLimitedCount{}, payType{}, payItemId{}, price{}, minRarity{},
      minRarityCount{}, milestoneRarity{}, milestoneRarityCount{}, isLimitedRateUp{};
  // The last two tell of rows elsewhere: lap bonuses are found by the draw's series, count bonuses
  // by the draw itself.
  bool isTutorial{}, isStepUpLapBonus{}, isGachaCountBonus{};
  // The series has no dates of its own, so a period is set draw by draw.
  DateTime startTime, endTime, createdTime;

  RECORD(GachaMstRecord, gachaMstId, gachaSeriesMstId, gachaType, gachaName, gachaRateId, repeatCount, limitedCount,
         dailyLimitedCount, payType, payItemId, price, minRarity, minRarityCount, milestoneRarity, milestoneRarityCount,
         isLimitedRateUp, isTutorial, isStepUpLapBonus, isGachaCountBonus, startTime, endTime, createdTime)
  PRIMARY_KEY(gachaMstId)
};

// One series (banner and page).
struct GachaSeriesMstRecord : CachedRecordBase {
  // Two banners can be named, and each has its own id.
  int gachaSeriesMstId{}, gachaGroupId{}, topBannerMstId{}, bannerMstId{};
  bool isAlways{};
  std::string name, description, noticeMessage;
  int priority{};
  bool isHiddenWhenNoTicket{};
  // Only the first pickup picture comes with the name of its bundle; seriesResourceName has none
  // beside it.
  std::string announceUrl, seriesResourceName, pickupFirstResourceName, pickupFirstResourceAssetBundleName;
  int setItemPickupPosition{};
  DateTime createdTime;

  RECORD(GachaSeriesMstRecord, gachaSeriesMstId, gachaGroupId, topBannerMstId, bannerMstId, isAlways, name, description,
         noticeMessage, priority, isHiddenWhenNoTicket, announceUrl, seriesResourceName, pickupFirstResourceName,
         pickupFirstResourceAssetBundleName, setItemPickupPosition, createdTime)
  PRIMARY_KEY(gachaSeriesMstId)
};

// One featured card of a series.
struct GachaPickupMstRecord : CachedRecordBase {
  // objectId can be read only with objectType, which tells what kind of thing it is.
  int gachaPickupMstId{}, gachaSeriesMstId{}, objectType{}, objectId{}, pickupSkillType{}, priority{};
  std::string pickupBgResourceName;
  int positionX{}, positionY{};
  // A featured card has its own period, so it can come and go while draws of the series stay open.
  DateTime startTime, endTime, createdTime;

  RECORD(GachaPickupMstRecord, gachaPickupMstId, gachaSeriesMstId, objectType, objectId, pickupSkillType, priority,
         pickupBgResourceName, positionX, positionY, startTime, endTime, createdTime)
  PRIMARY_KEY(gachaPickupMstId)
};

// A character attached to a featured weapon card.
struct GachaSpecialRewardMstRecord : CachedRecordBase {
  // Targets are named by type and id, not by a series or a draw. There are two rewards: the fields
  // with first in their name, and the plain ones after them.
  int gachaSpecialRewardMstId{}, targetType{}, targetId{}, firstObjectType{}, firstObjectId{}, firstNum{}, objectType{},
      objectId{}, num{};
  DateTime createdTime;

  RECORD(GachaSpecialRewardMstRecord, gachaSpecialRewardMstId, targetType, targetId, firstObjectType, firstObjectId,
         firstNum, objectType, objectId, num, createdTime)
  PRIMARY_KEY(gachaSpecialRewardMstId)
};

// One spoken line of the navigators on the gacha screens.
struct GachaSerifMstRecord : CachedRecordBase {
  int gachaSerifMstId{}, serifType{}, serifOrder{}, serifPosition{}, naviCharacter{};
  // The spelling cueSeat is used in RECORD too, so both have to change together;
  // BattleEffectMstRecord has cueSheet.
  std::string serif, cueSeat, cueName;
  DateTime createdTime;

  RECORD(GachaSerifMstRecord, gachaSerifMstId, serifType, serifOrder, serifPosition, naviCharacter, serif, cueSeat,
         cueName, createdTime)
  PRIMARY_KEY(gachaSerifMstId)
};

// A constant bonus given with each draw.
struct GachaBonusMstRecord : CachedRecordBase {
  // A draw that gives two things needs two rows with the same gachaMstId.
  int gachaBonusMstId{}, gachaMstId{}, objectType{}, objectId{}, num{};
  DateTime createdTime;

  RECORD(GachaBonusMstRecord, gachaBonusMstId, gachaMstId, objectType, objectId, num, createdTime)
  PRIMARY_KEY(gachaBonusMstId)
};

// A bonus of one step of a step-up series.
struct GachaStepupBonusMstRecord : CachedRecordBase {
  // Tied to the series and a step, not to a draw, so the step has to be known to find the row.
  int gachaStepUpBonusMstId{}, gachaSeriesMstId{}, step{}, objectType{}, objectId{}, num{};
  DateTime createdTime;

  RECORD(GachaStepupBonusMstRecord, gachaStepUpBonusMstId, gachaSeriesMstId, step, objectType, objectId, num,
         createdTime)
  PRIMARY_KEY(gachaStepUpBonusMstId)
};

// A bonus of a lap (a full cycle of steps) of a step-up series.
struct GachaStepUpLapBonusMstRecord : CachedRecordBase {
  // lapNum and step together place the bonus within the series.
  int gachaStepUpLapBonusMstId{}, gachaSeriesMstId{}, lapNum{}, step{};
  std::string name, description;
  int priority{};
  bool isLimitRepeat{};

  RECORD(GachaStepUpLapBonusMstRecord, gachaStepUpLapBonusMstId, gachaSeriesMstId, lapNum, step, name, description,
         priority, isLimitRepeat)
  PRIMARY_KEY(gachaStepUpLapBonusMstId)
};

// One content of a lap bonus.
struct GachaStepUpLapBonusDetailMstRecord : CachedRecordBase {
  // This is the id of the lap bonus, repeated for each of its contents. It can't tell the rows
  // apart, and no PRIMARY_KEY is declared.
  int gachaStepUpLapBonusMstId{}, objectType{}, objectId{}, num{};

  RECORD(GachaStepUpLapBonusDetailMstRecord, gachaStepUpLapBonusMstId, objectType, objectId, num)
};

// A bonus given when the total number of draws reaches a count.
struct GachaCountBonusMstRecord : CachedRecordBase {
  // The bonus belongs to one draw, and count is the total to be reached there.
  int gachaCountBonusMstId{}, gachaMstId{}, count{};
  std::string description, name;
  int priority{};
  bool isLimitRepeat{};

  RECORD(GachaCountBonusMstRecord, gachaCountBonusMstId, gachaMstId, count, description, name, priority, isLimitRepeat)
  PRIMARY_KEY(gachaCountBonusMstId)
};

// One content of a count bonus.
struct GachaCountBonusDetailMstRecord : CachedRecordBase {
  // Unlike a lap bonus content, this row has an id of its own beside that of its bonus, and so a
  // PRIMARY_KEY.
  int gachaCountBonusDetailMstId{}, gachaCountBonusMstId{}, objectType{}, objectId{}, num{};

  RECORD(GachaCountBonusDetailMstRecord, gachaCountBonusDetailMstId, gachaCountBonusMstId, objectType, objectId, num)
  PRIMARY_KEY(gachaCountBonusDetailMstId)
};

}  // namespace Varek::Data::Mst
