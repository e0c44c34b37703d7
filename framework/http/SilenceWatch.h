#pragma once
#include <cstdint>
#include <utility>

#include "engine/core/Time.h"

namespace Korvo {

// Tells, by the frames' clock, when the other side of a transfer has stopped answering. Ask it once a frame:
//
//   for (SilenceWatch silence; !www.IsDone() && !silence.IsTooLong(www.BytesMoved());) co_await NextFrame();
class SilenceWatch {
 public:
  static constexpr long Limit = 20;  // seconds without a byte

  bool IsTooLong(int64_t bytesSoFar) {
    if (std::exchange(bytes, bytesSoFar) != bytesSoFar) lastByte = Engine::Time::UnscaledNow();
    return Engine::Time::UnscaledNow() - lastByte > Limit;
  }

 private:
  int64_t bytes = 0;
  double lastByte = Engine::Time::UnscaledNow();
};

}  // namespace Korvo
