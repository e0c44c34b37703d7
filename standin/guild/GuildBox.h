#pragma once
#include "standin/World.h"

// The box from which all members of a guild draw. Sample members do so, too, some of them a day.
namespace Standin {

// Blood for the first draw. Each player gets it with their first guild only.
void WelcomeToBox(Player& player);

}  // namespace Standin
