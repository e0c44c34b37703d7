#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::MedalTrade {

// How often the player has used an entry of the medal exchange since its limit began.
struct MedalTradeDataRecord : RecordBase {
  int medalTradeDataId{}, medalTradeMstId{}, userId{};
  DateTime resetTime;
  int count{};
  DateTime createdTime, updatedTime;

  RECORD(MedalTradeDataRecord, medalTradeDataId, medalTradeMstId, userId, resetTime, count, createdTime, updatedTime)
  PRIMARY_KEY(medalTradeDataId)
};

}  // namespace Varek::Data::MedalTrade

namespace Varek {
using Data::MedalTrade::MedalTradeDataRecord;
}  // namespace Varek
