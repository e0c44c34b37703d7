#pragma once
#include "common/data/RecordBase.h"
#include "common/util/DateUtil.h"
#include "game/Varek.h"

namespace Varek::Data::Penalty {

// Whether the player may post in chats and on boards.
struct PenaltyUserDataRecord : RecordBase {
  bool isPenaltyTime{};
  DateTime endPenaltyTime;

  bool IsInForce(DateTime japanTime) const {
    return isPenaltyTime && (DateUtil::IsEpochStart(endPenaltyTime) || japanTime < endPenaltyTime);
  }

  RECORD(PenaltyUserDataRecord, isPenaltyTime, endPenaltyTime)
};

}  // namespace Varek::Data::Penalty
