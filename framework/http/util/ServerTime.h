#pragma once
#include "engine/data/DateTime.h"
#include "framework/Korvo.h"

namespace Korvo {

// The server's clock, which all of the game's rules go by: the time of its last answer and what has passed since.
// Changing the device's clock does not change it. Clock readings here are the device's local ones (kind unspecified)
// unless a name says otherwise; the game's data are in Japan's time.
class ServerTime {
 public:
  // The device's own time, with a warning, before the first answer.
  static DateTime Now();
  static void SetNow(DateTime value);
  static DateTime UtcNow() { return Now() - offsetTimeFromUtc; }
  static DateTime JstNow() { return UtcNow() + JstOffset; }

  // What the device's clock is ahead of UTC, as of the last answer.
  static TimeSpan OffsetTimeFromUtc() { return offsetTimeFromUtc; }
  static void SetOffsetTimeFromUtc(TimeSpan value) { offsetTimeFromUtc = value; }

  // The device's reading of an instant; keeps the offset that holds then.
  static DateTime GetConvertTimeFromUtc(DateTime baseTime);
  // To the second. The smallest and the largest date-time stand for "never" and stay as they are.
  static DateTime GetConvertTimeFromJst(DateTime baseTime);
  static DateTime GetConvertTimeToJst(DateTime baseTime);
  // Safe from any thread.
  static DateTime GetConvertTimeFromUnixToJst(int64_t unix);

 private:
  static constexpr TimeSpan JstOffset{9, 0, 0};
  static inline TimeSpan offsetTimeFromUtc;
};

}  // namespace Korvo
