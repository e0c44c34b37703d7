#pragma once
#include "common/data/StoredValueBase.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// When each pass ends, kept for the reminders and the medal exchange.
namespace Varek::Data::Shop {

struct ConfigValueBase : StoredValueBase {
  DateTime validTime;  // Japan's; the smallest date-time while none is stored

  DateTime ValidTimeBeforeFourDays() const {
    return validTime == DateTime::MinValue() ? validTime : validTime.AddDays(-4);
  }

  RECORD(ConfigValueBase, validTime)
};

struct RoyalUserServiceConfigValue : ConfigValueBase {
  RECORD(RoyalUserServiceConfigValue)
};
struct RoyalUserServiceConfigValue2 : ConfigValueBase {
  RECORD(RoyalUserServiceConfigValue2)
};
struct RoyalUserServiceConfigValue4 : ConfigValueBase {
  RECORD(RoyalUserServiceConfigValue4)
};

struct GoldRoyalUserServiceConfigValue : ConfigValueBase {
  bool isGoldRoyal{};

  bool IsGoldRoyal() const { return isGoldRoyal && validTime >= ServerTime::JstNow(); }

  RECORD(GoldRoyalUserServiceConfigValue, isGoldRoyal)
};

}  // namespace Varek::Data::Shop
