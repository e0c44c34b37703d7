#pragma once
#include "standin/guild_battle/Battle.h"

// The battles of the world: who is in which, and what is kept of them.
namespace Standin::GuildBattle {

// Enough to play a battle again.
struct Recording {
  StoredBattle start;
  std::vector<BattleCommand> commands;

  // None for a battle that there isn't. One of the season that nobody has watched is fought now, to the end that the
  // season has decided.
  static std::optional<Recording> Find(World& world, GuildBattleId id);
  void PlayTo(Battle& battle, DateTime time, const Hearers& hearers) const;
};

// The battle of the player's guild that is on, as far as it has gone. Throws ApiError without one.
Battle& BattleOf(Player& player);
Fighter& FighterIn(Battle& battle, Player& player);
bool IsOn(World& world, GuildBattleId id);
// Any battle, as far as it has gone. Throws ApiError when there is none.
const Battle& Played(World& world, GuildBattleId id);

// What the player does now. It is kept, and told to the room. Gives what CarryOut gives.
int Perform(Player& player, CommandType type, std::vector<int> numbers = {});

}  // namespace Standin::GuildBattle
