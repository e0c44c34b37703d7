#pragma once
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// The shooting gacha in the back alley, whose prizes wait in a box until they are received or converted. None of this
// is stored. Date-times are Japan's; the functions that begin with a capital give them on this device's clock.
namespace Varek::Data::DrellShootingGacha {

struct DrellShootingGachaTopInfoDataRecord {
  int ticketNum{};
  DateTime endTime;
  bool isJoinGuild{};
  int specialtyPoint{}, maxSpecialtyPoint{};  // the guild's bonus points
  std::string howToPlayUrl;
  int defaultProbabilityId{};
  bool isRemainLimitedRateObject{};  // featured prizes are left today
  int minimumTicketNumToDrawSpecial{};
  std::string pickupItemAssetBundleName;  // pictures of materials without a frame
  int miniTutorialType{};                 // 0: none

  DateTime EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }
  bool IsGuildPointComplete() const { return specialtyPoint >= maxSpecialtyPoint; }
  // Up to 1; a gauge that takes no points is full.
  float GuildPointPercentage() const {
    return IsGuildPointComplete() ? 1 : static_cast<float>(specialtyPoint) / static_cast<float>(maxSpecialtyPoint);
  }
  bool IsShowMiniTutorial() const { return miniTutorialType != 0; }

  RECORD(DrellShootingGachaTopInfoDataRecord, ticketNum, endTime, isJoinGuild, specialtyPoint, maxSpecialtyPoint,
         howToPlayUrl, defaultProbabilityId, isRemainLimitedRateObject, minimumTicketNumToDrawSpecial,
         pickupItemAssetBundleName, miniTutorialType)
};

struct DrellShootingGachaTopPickupDataRecord {
  int objectType{}, objectId{};
  bool isLimitedRateObject{}, isSoldOut{};
  int remainingCount{}, num{}, boxColor{};

  RECORD(DrellShootingGachaTopPickupDataRecord, objectType, objectId, isLimitedRateObject, isSoldOut, remainingCount,
         num, boxColor)
};

// A way to draw.
struct DrellShootingGachaTopButtonDataRecord {
  int probabilityId{}, price{};
  bool canDraw{};
  int repeatCount{};
  bool isSpecial{};  // as often as the tickets allow
  int boxColor{};
  bool isSelectable{}, isShowWarningText{};

  RECORD(DrellShootingGachaTopButtonDataRecord, probabilityId, price, canDraw, repeatCount, isSpecial, boxColor,
         isSelectable, isShowWarningText)
};

struct DrellShootingGachaHistoryDataRecord {
  int objectType{}, objectId{}, num{};
  DateTime createdTime;

  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }

  RECORD(DrellShootingGachaHistoryDataRecord, objectType, objectId, num, createdTime)
};

// A prize that can be won.
struct DrellShootingGachaContentDataRecord {
  int objectType{}, objectId{}, num{}, boxColor{};
  std::string boxName;
  bool isLimitedRateObject{};
  int remainNum{};

  RECORD(DrellShootingGachaContentDataRecord, objectType, objectId, num, boxColor, boxName, isLimitedRateObject,
         remainNum)
};

// What the guild's bonus points bring.
struct DrellShootingGachaRewardDataRecord {
  int objectType{}, objectId{}, num{}, specialtyPoint{};
  bool isComplete{};

  RECORD(DrellShootingGachaRewardDataRecord, objectType, objectId, num, specialtyPoint, isComplete)
};

struct DrellShootingGachaExecGainObjectDataRecord {
  std::string resultTypeName;
  int objectType{}, objectId{}, num{};
  bool isLimitedRateObject{};

  RECORD(DrellShootingGachaExecGainObjectDataRecord, resultTypeName, objectType, objectId, num, isLimitedRateObject)
};

// The prizes of one kind in the box.
struct DrellShootingGachaExecGainObjectTypeDataRecord {
  int typeId{};
  std::string typeName;
  bool isEmpty{}, isChangeable{};
  std::vector<DrellShootingGachaExecGainObjectDataRecord> gainObjectContentList;
  std::vector<std::string> exchangeResultTextList;
  bool exchanged{};  // since the box came; only what can be converted ever is

  bool Exchanged() const { return exchanged; }
  void SetExchanged(bool value) {
    if (isChangeable) exchanged = value;
  }
  bool IsCanReceive() const { return !isChangeable && !isEmpty; }
  bool IsCanExchange() const { return isChangeable && !isEmpty && !exchanged; }

  RECORD(DrellShootingGachaExecGainObjectTypeDataRecord, typeId, typeName, isEmpty, isChangeable, gainObjectContentList,
         exchangeResultTextList, exchanged)
};

}  // namespace Varek::Data::DrellShootingGacha
