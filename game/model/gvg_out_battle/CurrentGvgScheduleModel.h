#pragma once
#include "framework/http/util/ServerTime.h"
#include "game/data/gvg_out_battle/CurrentGvgScheduleRecord.h"

namespace Varek::Model::GvgOutBattle {

enum class gvgType { None, Prohibit, BaseGvg, UltimateGvg, TournamentGvg, SpecialGvg, VozQualifier };

using Data::GvgOutBattle::CurrentGvgScheduleRecord;

// Tells the times by the player's clock; the fields have Japan's.
struct CurrentGvgScheduleModel : CurrentGvgScheduleRecord {
  static inline DateTime lastGetTime;  // when this process last got one from the server

  gvgType Type() const { return static_cast<gvgType>(type); }
  DateTime EveTime() const { return ServerTime::GetConvertTimeFromJst(eveTime); }
  DateTime StartTime() const { return ServerTime::GetConvertTimeFromJst(startTime); }
  DateTime EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }
};

}  // namespace Varek::Model::GvgOutBattle
