#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Ends when the player has let go of the screen for a moment, though after some seconds in any case. For what comes
// into the place of another button: who taps on by rhythm doesn't mean it.
Routine PauseInTaps();

}  // namespace Varek::View::Common
