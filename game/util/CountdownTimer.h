#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::Util {

// Until a moment of Time::RealNow(), which goes on while the player is elsewhere. 0 once that has passed.
int SecondsUntil(double realTime);

// Counts whole seconds down from the moment it is made, in real time, and calls the action once at the end, unless it
// is gone by then.
class CountdownTimer {
 public:
  CountdownTimer(int seconds, std::function<void()> onTimeoutAction);
  ~CountdownTimer();
  CountdownTimer(const CountdownTimer&) = delete;
  CountdownTimer& operator=(const CountdownTimer&) = delete;

  int Counter() const { return counter; }

 private:
  Routine Count();

  int counter;
  std::function<void()> onTimeoutAction;
  TaskHandle task;
};

}  // namespace Varek::Util
