#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/gvg_battle/SpectateInitialData.h"

namespace Varek::Controller::GvgBattle {

// They lead to a guild battle that is watched: one of the championship, and one that the guild has recorded. Where
// nobody has its documents, the player is told so and stays on the screen.
void WatchVozBattle(BaseController& screen, const SpectateInitialData& battle);
void WatchRecordedBattle(BaseController& screen, const SpectateInitialData& battle);

}  // namespace Varek::Controller::GvgBattle
