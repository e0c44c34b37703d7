#pragma once
#include <limits>

#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Ends when the player has let go of the screen for a moment, or at last after so many seconds. For what comes into the
// place of another button: who taps on by rhythm doesn't mean it.
Routine PauseInTaps(double longestWait = std::numeric_limits<double>::infinity());

}  // namespace Varek::View::Common
