/*
 * Each new touch moves the end to 0.8 seconds later, but not past the limit fixed at the start:
 * with a limit of 2, touches at 0.5, 1.2 and 1.9 end it at 2.
 */
#include "game/view/common/PauseInTaps.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/ui/Input.h"

namespace Varek::View::Common {

Routine PauseInTaps(double longestWait) {
  constexpr double pause = 0.8;
  const double latest = Time::UnscaledNow() + longestWait;
  for (double end = Time::UnscaledNow() + pause; Time::UnscaledNow() < std::min(end, latest); co_await NextFrame())
    if (Input::FirstFinger().wentDown) end = Time::UnscaledNow() + pause;
}

}  // namespace Varek::View::Common
