#pragma once
#include "game/data/gvg_out_battle/GvgBattleHistoryRecord.h"

namespace Varek::Net::Http::GvgOutBattle {

// A page of a battle's log, the newest entry first. Page 1 is the battle's last minute.
struct GetBattleHistoryRes {
  std::vector<Data::GvgOutBattle::GvgBattleHistoryRecord> gvgBattleHistory;
  int gvgBattleHistoryPage{};  // how many there are

  RECORD(GetBattleHistoryRes, gvgBattleHistory, gvgBattleHistoryPage)
};

}  // namespace Varek::Net::Http::GvgOutBattle
