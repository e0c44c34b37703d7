#pragma once
#include "standin/guild_battle/Battle.h"

namespace Standin::GuildBattle {

// Fifteen against fifteen, of the same strength: a sample guild, and one just like it whose ids are 1000 higher.
inline StoredBattle BattleOfTwins(World& world, DateTime start, int seed) {
  GuildTeam team = TeamOf(world, 1), twin = team;
  twin.guildDataId += 1'000;
  for (auto& member : twin.members) member.userId += 1'000;
  return {.id = {5},
          .openTime = start.AddSeconds(-30),
          .startTime = start,
          .endTime = start.AddMinutes(20),
          .type = static_cast<int>(gvgType::BaseGvg),
          .seed = seed,
          .teamA = std::move(team),
          .teamB = std::move(twin)};
}

}  // namespace Standin::GuildBattle
