#pragma once
#include "game/net/guild/GuildRecords.h"

namespace Varek::Model::Guild {

// Points, rewards and members of a guild's event: GuildEventRewardDataModel{answer}.
struct GuildEventRewardDataModel : GuildEventDataRes {
  std::vector<GuildEventUserDataRecord> GuildEventUserDatalList() const;  // the best first
  // Equal points share a rank: 1, 1, 3. Who isn't a member has that of the last one.
  int GetGuildEventUserRanking(const GuildEventUserDataRecord& guildEventUserData) const;
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildEventRewardDataModel;
}  // namespace Varek
