#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::User {

// What holds for every player.
struct UserConfigValue : StoredValueBase {
  int staminaRecoverSec{};   // for a point
  int staminaOverRecover{};  // how many times the maximum stamina may be refilled to
  int staminaRecoverCoin{};  // the price of a refill
  int cleanTicketNum{};      // taken by one use
  int cleanTicketLimitLevel{}, cleanTicketExp{}, beginnerDays{}, cleaningFreePassMaxRank{};
  std::string fusionOpenDateTimeStr;
  int cleanItemMstId{}, userLevelMax{}, moneyLimit{};

  RECORD(UserConfigValue, staminaRecoverSec, staminaOverRecover, staminaRecoverCoin, cleanTicketNum,
         cleanTicketLimitLevel, cleanTicketExp, beginnerDays, cleaningFreePassMaxRank, fusionOpenDateTimeStr,
         cleanItemMstId, userLevelMax, moneyLimit)
};

}  // namespace Varek::Data::User
