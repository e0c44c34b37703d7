#include "game/util/CountdownTimer.h"

#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"

namespace Varek::Util {

CountdownTimer::CountdownTimer(int seconds, std::function<void()> onTimeoutAction)
    : counter(seconds), onTimeoutAction(std::move(onTimeoutAction)) {
  task = KorvoCoroutine::Process(Count());
}

CountdownTimer::~CountdownTimer() { task.Stop(); }

Routine CountdownTimer::Count() {
  double next = Time::UnscaledNow();
  do {
    next += 1;
    co_await UnscaledSeconds(next - Time::UnscaledNow());
  } while (--counter > 0);
  const auto action = std::move(onTimeoutAction);  // it may destroy this timer
  if (action) action();
}

}  // namespace Varek::Util
