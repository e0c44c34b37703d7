#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/Routine.h"

namespace LuskoCommon {

// Until that much game time has passed and, asked only after that, the predicate holds.
template <class F>
class WaitUntilAndForSeconds final : public WaitFor<WaitUntilAndForSeconds<F>> {
 public:
  WaitUntilAndForSeconds(F predicate, double secondsToWait) : predicate(std::move(predicate)), time(secondsToWait) {}
  bool IsOver() override { return time.IsOver() && predicate(); }

 private:
  F predicate;
  Seconds time;
};

// Until the predicate holds, but no longer than that much game time.
template <class F>
class WaitUntilOrForSeconds final : public WaitFor<WaitUntilOrForSeconds<F>> {
 public:
  WaitUntilOrForSeconds(F predicate, double secondsToWait) : predicate(std::move(predicate)), time(secondsToWait) {}
  bool IsOver() override { return time.IsOver() || predicate(); }

 private:
  F predicate;
  Seconds time;
};

}  // namespace LuskoCommon
