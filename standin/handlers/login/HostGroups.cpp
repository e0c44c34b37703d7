#include "framework/debug_utilities/HostSelectorConfig.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "standin/server/Handler.h"
#include "standin/server/SiteAddress.h"

namespace Standin {

using Korvo::HostGroupsRes;

static const Handler hostGroups("/api/debug/hostgroups", [](const Korvo::BriscEmptyReq&, Player& player) {
  return std::vector<HostGroupsRes>{{"This machine", {player.world.config.One<SiteAddress>().url}},
                                    {"Another server of it", {"http://127.0.0.1:18231", "http://127.0.0.1:18232"}}};
});

}  // namespace Standin
