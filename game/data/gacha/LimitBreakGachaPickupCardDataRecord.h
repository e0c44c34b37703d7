#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Gacha {

// A card that a limit-break gacha offers. It is never stored.
struct LimitBreakGachaPickupCardDataRecord : RecordBase {
  int cardMstId{};
  bool isPickup{};
  std::string availableTime;

  RECORD(LimitBreakGachaPickupCardDataRecord, cardMstId, isPickup, availableTime)
};

}  // namespace Varek::Data::Gacha
