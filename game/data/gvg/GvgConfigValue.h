#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Gvg {

struct GvgTimetable {
  int battleTerm{};  // the number of the slot, from 1
  DateTime battleStartTime, battleEndTime;

  RECORD(GvgTimetable, battleTerm, battleStartTime, battleEndTime)
};

// The word that praises a combo of this length.
struct GvgCombo {
  int comboCountMin{}, comboCountMax{};
  std::string comboBonusWord;

  RECORD(GvgCombo, comboCountMin, comboCountMax, comboBonusWord)
};

// Guild battles.
struct GvgConfigValue : StoredValueBase {
  std::vector<GvgTimetable> timetable;  // the day's slots
  int battleWaitTime{};
  bool disableDeckChangeImprovementFunction{};
  std::vector<GvgCombo> comboList;
  bool useCurrentSchedule{};
  int getCurrentSchedulePollingTime{};  // seconds

  RECORD(GvgConfigValue, timetable, battleWaitTime, disableDeckChangeImprovementFunction, comboList, useCurrentSchedule,
         getCurrentSchedulePollingTime)
};

struct GvgUltimateConfig : StoredValueBase {
  DateTime ultimateBattleStartTime, ultimateBattleEndTime;

  RECORD(GvgUltimateConfig, ultimateBattleStartTime, ultimateBattleEndTime)
};

}  // namespace Varek::Data::Gvg
