/*
 * Works out and counts whole seconds in real time.
 */
#include "game/util/CountdownTimer.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"

namespace Varek::Util {

int SecondsUntil(double realTime) {
  // Keeps a tiny excess from adding a second: 5.0004 seconds left give 5, not 6.
  constexpr double rounding = 0.001;
  return static_cast<int>(std::max(std::ceil(realTime - Time::RealNow() - rounding), 0.0));
}

CountdownTimer::CountdownTimer(int seconds, std::function<void()> onTimeoutAction)
    : counter(seconds), onTimeoutAction(std::move(onTimeoutAction)) {
  task = KorvoCoroutine::Process(Count());
}

CountdownTimer::~CountdownTimer() { task.Stop(); }

Routine CountdownTimer::Count() {
  const double start = Time::RealNow();
  int passed = 0;
  // The first second is waited for before the check, so a timer made with 0 also calls its action
  // after one second.
  do {
    passed++;
    // Measured from the start, so that late frames don't add up.
    co_await Until([&] { return Time::RealNow() - start >= passed; });
  } while (--counter > 0);
  const auto action = std::move(onTimeoutAction);  // it may destroy this timer
  if (action) action();
}

}  // namespace Varek::Util
