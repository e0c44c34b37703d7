#pragma once
#include "common/data/RecordBase.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

namespace Varek::Model::GvgOutBattle {

enum class gvgType { None, Prohibit, BaseGvg, UltimateGvg, TournamentGvg, SpecialGvg, VozQualifier };

// The guild battle that is on or comes next, as the server last said. Japan's time.
struct CurrentGvgScheduleRecord : RecordBase {
  int type{}, classNo{};
  DateTime eveTime;  // from then on the way leads into the battle
  DateTime startTime, endTime;

  RECORD(CurrentGvgScheduleRecord, type, classNo, eveTime, startTime, endTime)
};

// Tells the times by the player's clock.
struct CurrentGvgScheduleModel : CurrentGvgScheduleRecord {
  gvgType Type() const { return static_cast<gvgType>(type); }
  DateTime EveTime() const { return ServerTime::GetConvertTimeFromJst(eveTime); }
  DateTime StartTime() const { return ServerTime::GetConvertTimeFromJst(startTime); }
  DateTime EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }
};

}  // namespace Varek::Model::GvgOutBattle
