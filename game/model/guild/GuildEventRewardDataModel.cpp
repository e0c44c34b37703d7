/*
 * Ranks the members of a guild event by points. The ranking walks the sorted copy, since equal
 * points must stand side by side to share a rank.
 */
#include "game/model/guild/GuildEventRewardDataModel.h"

#include <algorithm>

namespace Varek::Model::Guild {

std::vector<GuildEventUserDataRecord> GuildEventRewardDataModel::GuildEventUserDatalList() const {
  auto members = guildUserDataList;
  std::ranges::stable_sort(members, std::greater(), &GuildEventUserDataRecord::pointRaw);
  return members;
}

int GuildEventRewardDataModel::GetGuildEventUserRanking(const GuildEventUserDataRecord& guildEventUserData) const {
  int rank = 0, place = 0, previous = -1;
  for (const auto& member : GuildEventUserDatalList()) {
    place++;
    // Points 50, 50, 30 move the rank at places 1 and 3 only.
    if (std::exchange(previous, member.pointRaw) != member.pointRaw) rank = place;
    if (member.userId == guildEventUserData.userId) break;
  }
  return rank;
}

}  // namespace Varek::Model::Guild
