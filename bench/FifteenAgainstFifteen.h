#pragma once
#include "bench/FiveAgainstFive.h"
#include "standin/guild/GuildSeason.h"

// A battle between two guilds of fifteen, the player's among them.
namespace Bench {

constexpr int guildId = 2;
constexpr size_t guildSize = 15;

// Five seconds after its start, at any hour of the day.
inline void GatherGuilds(Standin::Player& player) {
  auto& world = player.world;
  world.SetNow(world.Now().Date().AddDays(1));  // from midnight on there are the day's opponents
  Standin::Admit(world, *Standin::FindGuild(world, guildId), player.account.userId);
  const auto match = Standin::NextMatchOf(world, guildId);
  const auto& players = world.Master().All<Standin::SamplePlayerRecord>();
  for (auto next = players.rbegin(); const int id : {match.guildA, match.guildB})
    for (auto* guild = Standin::FindGuild(world, id); guild->members.size() < guildSize; ++next)
      Standin::Admit(world, *guild, next->userId);
  world.SetNow(match.startTime.AddSeconds(5));
}

}  // namespace Bench
