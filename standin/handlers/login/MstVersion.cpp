#include <algorithm>

#include "game/net/mst_version/MstVersionRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::MstVersion;

// Lists the tables that the client doesn't hold in their current version.
static const Handler checkMstVersion("/api/mst/check_mst_version", [](const MstVersionReq& request, Player& player) {
  const MasterData& master = player.world.Master();
  MstVersionRes answer{.lastCreatedTime = master.Mark()};
  const auto& held = request.mstVersionSummaryList;
  for (const auto& [name, table] : master.Tables()) {
    const auto row = std::ranges::find(held, table.id, &MstVersionSummaryRecord::mstTableId);
    if (row != held.end() && row->version == table.version) continue;
    answer.mstVersionSummaryList.push_back({.mstTableId = table.id, .version = table.version});
  }
  return answer;
});

}  // namespace Standin
