#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Penalty {

// Whether the player may post in chats and on boards.
struct PenaltyUserDataRecord : RecordBase {
  bool isPenaltyTime{};
  DateTime endPenaltyTime;

  RECORD(PenaltyUserDataRecord, isPenaltyTime, endPenaltyTime)
};

}  // namespace Varek::Data::Penalty
