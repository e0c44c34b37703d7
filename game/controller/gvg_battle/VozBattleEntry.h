#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/gvg_battle/SpectateInitialData.h"

namespace Varek::Controller::GvgBattle {

// Leads to a battle of the championship that is watched. Where nobody has its documents, the player is told so and
// stays on the screen.
void WatchVozBattle(BaseController& screen, const SpectateInitialData& battle);

}  // namespace Varek::Controller::GvgBattle
