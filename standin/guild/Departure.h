#pragma once
#include "standin/guild/Guilds.h"

// How members leave a guild, and who leads it next.
namespace Standin {

// Whoever was the master is an ordinary member then.
void MakeMaster(World& world, StoredGuild& guild, int userId);
void Part(World& world, StoredGuild& guild, int userId);
// Members leave their guild for it.
void Join(World& world, StoredGuild& guild, int userId);
// The same for who has asked a while ago, and hears of it.
void LetIn(World& world, StoredGuild& guild, int userId);

// Of an account that ends, with its request and its invitations. A master's place goes to a second, else to who has
// been there for the longest; a guild that had nobody else ends, too.
void PartForGood(World& world, int userId);

}  // namespace Standin
