#pragma once
#include "game/data/mst/GvgMstRecords.h"
#include "game/model/mst/MstModel.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::Guild {

// What a guild gets for so many wins in a month.
using ColosseumWinBonusMstModel = Mst::MstModel<Data::Mst::ColosseumWinBonusMstRecord>;

struct ColosseumWinBonusMstModelRepository : Mst::MstRepository<ColosseumWinBonusMstModel> {
  struct Standing {
    std::vector<ColosseumWinBonusMstModel> bonuses;
    int prevMonthWinNum{}, winNum{};
    std::string bonusLimitDate;  // "12/18"
  };

  static ColosseumWinBonusMstModel GetByWinNum(int winNum) { return GetBy(&Record::winNum, winNum); }
  static void DeleteColosseumWinBonusMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
  // Fetches the table anew. None when that fails.
  static RoutineOf<std::optional<Standing>> GetColosseumWinBonusMstList(int guildDataId, ApiErrors onError);
};

}  // namespace Varek::Model::Guild
