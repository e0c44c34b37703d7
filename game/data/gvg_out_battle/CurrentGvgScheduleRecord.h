#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::GvgOutBattle {

// The guild battle that is on or comes next, as the server last said. Japan's time.
struct CurrentGvgScheduleRecord : RecordBase {
  int type{}, classNo{};
  DateTime eveTime;  // from then on the way leads into the battle
  DateTime startTime, endTime;
  bool forceNormalUI{};

  RECORD(CurrentGvgScheduleRecord, type, classNo, eveTime, startTime, endTime, forceNormalUI)
};

}  // namespace Varek::Data::GvgOutBattle
