/*
 * Lists the extra missions that belong to one event.
 */
#pragma once
#include <algorithm>

#include "game/data/mst/HelpMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

using ExtraMissionMstModel = MstModel<Data::Mst::ExtraMissionMstRecord>;

struct ExtraMissionMstModelRepository : MstRepository<ExtraMissionMstModel> {
  // Events are numbered from 1.
  static auto GetByExtraMissionEventId(int extraMissionEventId) {
    // An id of 0 or below is raised to 1, so asking for 0 gives the first event's missions, not an
    // empty list.
    return GetListBy(&Record::extraMissionEventId, std::max(extraMissionEventId, 1));
  }
};

}  // namespace Varek::Model::Mst
