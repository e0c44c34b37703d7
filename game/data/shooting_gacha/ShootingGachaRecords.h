#pragma once
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// The shooting gallery. None of this is stored. Date-times are Japan's; the functions that begin with a capital give
// them on this device's clock.
namespace Varek::Data::ShootingGacha {

// The order of the server's draw buttons.
enum class ShootingGachaType { Single, Multi };
enum class ShootingGachaExecTypEnum { DefaultType, ContinuousType };  // from the page, or again from a result
enum class ShootingGachaResultType { Best1 = 1, Best2, Best3, Fail };
enum class ShootingGachaBoxColor { Gold = 1, Silver, Bronze };

// The event, and how far the player and their guild have come in it.
struct ShootingGachaInfoDataRecord {
  int shootingGachaMstId{};
  bool isJoinGuild{};
  int ticketNum{};
  int maxSpecialtyPoint{}, specialtyPoint{};  // the guild's
  int limitedRateObjectNum{}, gainedRateObjectNum{};
  bool isGainedLimitedRateObject{};  // the special prizes are gone
  DateTime endTime;

  DateTime EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }

  RECORD(ShootingGachaInfoDataRecord, shootingGachaMstId, isJoinGuild, ticketNum, maxSpecialtyPoint, specialtyPoint,
         limitedRateObjectNum, gainedRateObjectNum, isGainedLimitedRateObject, endTime)
};

struct ShootingGachaButtonDataRecord {
  int shootingGachaMstId{};  // what a draw by this button asks for
  int price{}, repeatCount{};

  RECORD(ShootingGachaButtonDataRecord, shootingGachaMstId, price, repeatCount)
};

// A prize on the belt, or the stock behind it.
struct ShootingGachaPickupDataRecord {
  int priority{};  // 0: it has just left the belt
  int objectType{}, objectId{}, num{}, boxColor{};
  int lowProbability{}, middleProbability{}, highProbability{};
  bool isLimitedRateObject{};
  int remainNum{};

  RECORD(ShootingGachaPickupDataRecord, priority, objectType, objectId, num, boxColor, lowProbability,
         middleProbability, highProbability, isLimitedRateObject, remainNum)
};

struct ShootingGachaProbabilityDataRecord {
  int probabilityId{}, price{}, probability{};
  RECORD(ShootingGachaProbabilityDataRecord, probabilityId, price, probability)
};

struct ShootingGachaGetHistoryDataRecord {
  int shootingGachaDataLogId{};
  int objectType{}, objectId{}, num{};
  DateTime createdTime;

  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }

  RECORD(ShootingGachaGetHistoryDataRecord, shootingGachaDataLogId, objectType, objectId, num, createdTime)
};

// A line of the list of all prizes.
struct ShootingGachaItemContentDataRecord {
  int shootingGachaContentMstId{};  // also its place among those of its colour
  int objectType{}, objectId{}, num{}, boxColor{};
  bool isLimitedRateObject{};
  int remainNum{};
  bool isProtector{};

  RECORD(ShootingGachaItemContentDataRecord, shootingGachaContentMstId, objectType, objectId, num, boxColor,
         isLimitedRateObject, remainNum, isProtector)
};

// What a guild's members get for its points.
struct ShootingGachaSpecialRewardDataRecord {
  int shootingGachaSpecialRewardMstId{};
  int specialtyPoint{};
  int objectType{}, objectId{}, num{};
  bool isComplete{};

  RECORD(ShootingGachaSpecialRewardDataRecord, shootingGachaSpecialRewardMstId, specialtyPoint, objectType, objectId,
         num, isComplete)
};

struct ShootingGachaBoxColorNameDataRecord {
  int boxColor{};
  std::string name;
  RECORD(ShootingGachaBoxColorNameDataRecord, boxColor, name)
};

struct ShootingGachaLimitedRateMstRecord {
  int shootingGachaLimitedRateMstId{}, shootingGachaContentMstId{};
  int objectType{}, objectId{}, rate{};
  DateTime startTime, endTime;

  RECORD(ShootingGachaLimitedRateMstRecord, shootingGachaLimitedRateMstId, shootingGachaContentMstId, objectType,
         objectId, rate, startTime, endTime)
};

// What one shot brought.
struct ShootingGachaResultDataRecord {
  int resultType{};
  int objectType{}, objectId{}, num{};
  int specialtyGetNum{};  // points for the guild
  bool isLimitedRateObject{};
  int remainNum{};  // of such a prize, after this draw

  bool IsLastOfItsKind() const { return isLimitedRateObject && remainNum == 0; }

  RECORD(ShootingGachaResultDataRecord, resultType, objectType, objectId, num, specialtyGetNum, isLimitedRateObject,
         remainNum)
};

}  // namespace Varek::Data::ShootingGacha

namespace Varek {
using Data::ShootingGacha::ShootingGachaExecTypEnum;
using Data::ShootingGacha::ShootingGachaPickupDataRecord;
using Data::ShootingGacha::ShootingGachaResultDataRecord;
using Data::ShootingGacha::ShootingGachaType;
}  // namespace Varek
