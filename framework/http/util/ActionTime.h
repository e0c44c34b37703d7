#pragma once
#include <cstdint>

namespace Korvo {

// When the server last finished an action of the player; it goes out with every request. Main thread only.
struct ActionTime {
  static int64_t GetTime();  // in steps of 100 ns since 1601-01-01 UTC
  static void Update();      // to the server's clock
};

}  // namespace Korvo
