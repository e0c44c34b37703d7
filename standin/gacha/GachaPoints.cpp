/*
 * Keeps the points of each guild for each gacha in the world's shared records, and gives rewards
 * as they are reached. Reading and adding both go through Find, which sets the points to 0 once a
 * new event has begun. AddGachaPoints reads the old sum, pays what lies between it and the new
 * one, then stores the new one.
 */
#include "standin/gacha/GachaPoints.h"

#include <algorithm>

#include "standin/gacha/Gachas.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

struct GuildGachaPoints {
  int gacha{}, guildDataId{}, points{};
  Engine::DateTime end;
  RECORD(GuildGachaPoints, gacha, guildDataId, points, end)
};

namespace {

GuildGachaPoints* Find(World& world, PointGacha gacha, int guildDataId, Engine::DateTime end) {
  for (auto& row : world.shared.All<GuildGachaPoints>()) {
    if (row.gacha != static_cast<int>(gacha) || row.guildDataId != guildDataId) continue;
    if (BeginsAnew(world, row.end, end)) row.points = 0;
    return &row;
  }
  return nullptr;
}

void GiveToMembers(World& world, const StoredGuild& guild, const PointReward& reward, const std::string& comment) {
  // Members whom the world does not know as players get nothing.
  for (const auto& member : guild.members)
    if (Player* player = world.Find(member.userId))
      PutPresent(*player, reward.objectType, reward.objectId, reward.num, comment);
}

}  // namespace

int MostPointsOf(std::span<const PointReward> rewards) {
  return rewards.empty() ? 0 : std::ranges::max(rewards, {}, &PointReward::points).points;
}

int GachaPointsOf(Player& player, PointGacha gacha, Engine::DateTime end) {
  const auto* guild = GuildOf(player);
  const auto* row = guild ? Find(player.world, gacha, guild->data.guildDataId, end) : nullptr;
  return row ? row->points : 0;
}

int AddGachaPoints(Player& player, PointGacha gacha, Engine::DateTime end, int num,
                   std::span<const PointReward> rewards, const std::string& comment) {
  const auto* guild = GuildOf(player);
  if (!guild) return 0;
  const int before = GachaPointsOf(player, gacha, end);
  // With a last reward at 1000, adding 100 to 950 gives 1000, and 50 are reported. A sum already
  // above the last reward stays as it is.
  const int after = std::min(before + num, std::max(MostPointsOf(rewards), before));
  // Only rewards above the old sum and up to the new one, so none is given twice; one large step
  // can bring several.
  for (const auto& reward : rewards)
    if (before < reward.points && reward.points <= after) GiveToMembers(player.world, *guild, reward, comment);
  if (auto* row = Find(player.world, gacha, guild->data.guildDataId, end))
    row->points = after;
  else
    player.world.shared.All<GuildGachaPoints>().push_back(
        {static_cast<int>(gacha), guild->data.guildDataId, after, end});
  return after - before;
}

}  // namespace Standin
