#pragma once
#include "engine/core/Routine.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Common {

// To the guild's battle while it is on, and otherwise to the screen about guild battles. Tells the player what is
// missing: a guild, the tutorial, or a day.
Routine OpenGuildBattle(BaseController& screen);

// Lets a developer choose a recorded battle, and shows it from there.
Routine TryReplay(BaseController& screen, TimeSpan elapsedTime);

}  // namespace Varek::Controller::Common
