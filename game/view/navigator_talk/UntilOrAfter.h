#pragma once
#include "engine/core/Routine.h"
#include "engine/core/Time.h"
#include "game/Varek.h"

namespace Varek::View::NavigatorTalk {

// Waits until the condition holds, but no longer than so many seconds.
template <class F>
auto UntilOrAfter(double seconds, F condition) {
  return Until([end = Time::Now() + seconds, condition] { return condition() || Time::Now() >= end; });
}

}  // namespace Varek::View::NavigatorTalk
