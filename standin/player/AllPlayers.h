#pragma once
#include "standin/World.h"

namespace Standin {

// Everybody who has an account, by their numbers. Some may be missing, as after a loss.
std::vector<Player*> AllPlayers(World& world);

}  // namespace Standin
