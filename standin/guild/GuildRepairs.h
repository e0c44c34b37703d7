#pragma once
#include "standin/guild/Guilds.h"

// Guilds that an earlier revision of the server has saved are brought up to date when they are first asked for.
namespace Standin {

// What has been done to them. These are stored: a repair done twice would move hours and roles again.
struct GuildRepairs {
  bool hasShipBuilderRole{}, fightsRoundTheClock{}, fightsTwice{}, marksGuests{}, comesFromEverywhere{}, speaksToAll{};
  RECORD(GuildRepairs, hasShipBuilderRole, fightsRoundTheClock, fightsTwice, marksGuests, comesFromEverywhere,
         speaksToAll)
};

void BringUpToDate(World& world, GuildRepairs& done, std::vector<StoredGuild>& guilds);

}  // namespace Standin
