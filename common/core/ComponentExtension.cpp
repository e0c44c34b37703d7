/*
 * Both functions start one small coroutine on the behaviour, which waits and then calls the
 * action.
 */
#include "common/core/ComponentExtension.h"

namespace LuskoCommon {

namespace {
// Takes its arguments by value: the callers return before the wait is over, and references to
// their locals would dangle.
template <class WaitType>
Routine CallAfter(WaitType wait, std::function<void()> action) {
  co_await wait;
  if (action) action();
}
}  // namespace

TaskHandle DelayExecute(Component& behaviour, double seconds, std::function<void()> action) {
  return behaviour.StartTask(CallAfter(Seconds(seconds), std::move(action)));
}

TaskHandle NextFrameExecute(Component& behaviour, std::function<void()> action) {
  return behaviour.StartTask(CallAfter(NextFrame(), std::move(action)));
}

}  // namespace LuskoCommon
