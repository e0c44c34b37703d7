/*
 * Sets the server clock from a received text and reads it in the server's zone, in UTC and in the
 * device's zone.
 */
#include <gtest/gtest.h>

#include "game/global/QuarnServerTime.h"

namespace Quarn {

TEST(QuarnServerTime, GoesOnFromTheServersTextInItsZone) {
  DeviceClock::SetZone("Europe/Berlin");
  QuarnServerTime::SetReceivedServerTimeString("Fri, 18 Dec 2026 10:09:00 +09:00");
  // A text without a date is ignored, and the clock keeps the time set above.
  QuarnServerTime::SetReceivedServerTimeString("10:09");
  const auto isSoonAfter = [](DateTime time, DateTime start) { return time >= start && time < start.AddSeconds(5); };
  EXPECT_TRUE(isSoonAfter(QuarnServerTime::Now(), DateTime(2026, 12, 18, 10, 9)));
  EXPECT_TRUE(isSoonAfter(QuarnServerTime::ServerTimeNow(), DateTime(2026, 12, 18, 1, 9)));
  // 10:09 at +09:00 is 01:09 UTC, and Berlin in December is one hour ahead of that.
  EXPECT_TRUE(isSoonAfter(QuarnServerTime::ConvertServerTimetoLocalTime(), DateTime(2026, 12, 18, 2, 9)));
}

}  // namespace Quarn
