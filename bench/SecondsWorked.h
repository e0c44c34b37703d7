#pragma once
#include <ctime>

namespace Bench {

// What this thread has worked so far: on a busy machine this tells more than the clock. Without drawing, as the
// graphics software has threads of its own.
inline double SecondsWorked() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

}  // namespace Bench
