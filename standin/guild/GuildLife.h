#pragma once
#include "standin/guild/Guilds.h"

// What sample guilds and players decide by themselves. A guild that no player leads answers a request some minutes
// later, by its conditions and its room; a sample player accepts an invitation or declines it, and now and then one
// asks to join a player's guild that recruits. Each decides once, also over days in which nobody played.
namespace Standin {

// Of world.config. Walks that are about something else do without.
struct GuildLifeSettings {
  bool isOn{};
  RECORD(GuildLifeSettings, isOn)
};

// Then its master decides.
bool IsLedByPlayer(World& world, const StoredGuild& guild);

constexpr int minutesToDecide = 5, hoursBetweenVisitors = 1;

// A member who is marked for removal leaves after a battle.
void DismissReserved(World& world, StoredGuild& guild);

}  // namespace Standin
