/*
 * Checks the clock that follows the server and not the device. Once an answer has set it, it
 * advances with the time that passes in Frame::Step, even if the device's clock is changed. Local
 * results depend on the zone given to DeviceClock, so each test sets its zone first.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "framework/http/util/ServerTime.h"
#include "framework/http/util/ServerTimeUpdator.h"

namespace Korvo {

TEST(ServerTimeTest, GoesOnByItselfWhateverTheDeviceSays) {
  DeviceClock::SetZone("America/New_York");
  DeviceClock::Set(DateTime(2024, 7, 1, 12, 0, 0, 0, DateTime::Kind::Utc));
  // Nothing has set the server's time yet, so it is the device's: 12:00 UTC is 08:00 in New York's
  // summer.
  EXPECT_EQ(ServerTime::Now(), DateTime(2024, 7, 1, 8));

  const DateTime answer(2024, 7, 2, 3, 0, 0, 0, DateTime::Kind::Utc);
  ServerTime::SetNow(ServerTime::GetConvertTimeFromUtc(answer));
  DeviceClock::Set(DateTime(2031, 1, 1));
  Frame::Step(0, 90);  // the player was elsewhere
  // 03:00 UTC is 23:00 of the day before in New York and 12:00 in Japan; each gains the 90
  // seconds, and the jump to 2031 changes nothing.
  EXPECT_EQ(ServerTime::Now(), DateTime(2024, 7, 1, 23, 1, 30));
  EXPECT_EQ(ServerTime::UtcNow(), DateTime(2024, 7, 2, 3, 1, 30));
  EXPECT_EQ(ServerTime::JstNow(), DateTime(2024, 7, 2, 12, 1, 30));
}

TEST(ServerTimeTest, IsNotSetBackByAnAnswerThatHasWaited) {
  DeviceClock::SetZone("UTC");
  const auto answer = [](const char* time, int secondsUnderWay) {
    ServerTimeUpdator::Handle({{"X-SERVERTIME", fmt::format("Mon, 1 Jul 2024 {} +00:00", time)}},
                              TimeSpan(0, 0, secondsUnderWay));
    return ServerTime::Now().ToString("HH:mm:ss");
  };
  EXPECT_EQ(answer("12:00:00", 20), "12:00:00");
  Frame::Step(0, 90.9);  // the device slept, from 12:00:00.9 on
  // The clock stands at 12:01:30.9. An answer stamped 12:00:00 that was 90 seconds under way
  // agrees with that to within the second which the header cannot express, so the clock stays. The
  // next one, 12:00:50 plus 5 seconds, cannot explain 12:01:30, so the clock does go back.
  EXPECT_EQ(answer("12:00:00", 90), "12:01:30");
  EXPECT_EQ(answer("12:00:50", 5), "12:00:50");
  EXPECT_EQ(answer("12:02:00", 5), "12:02:00");
}

TEST(ServerTimeTest, ConvertsJapansTime) {
  DeviceClock::SetZone("UTC");
  EXPECT_EQ(ServerTime::GetConvertTimeFromJst(DateTime(2026, 1, 1)), DateTime(2025, 12, 31, 15));
  // The conversion drops the fraction: the 700 milliseconds are gone.
  EXPECT_EQ(ServerTime::GetConvertTimeToJst(DateTime(2025, 12, 31, 15, 0, 0, 700)), DateTime(2026, 1, 1));
  EXPECT_EQ(ServerTime::GetConvertTimeFromUnixToJst(0), DateTime(1970, 1, 1, 9));
  // The two extremes mean "never" and pass unshifted.
  for (DateTime never : {DateTime::MinValue(), DateTime::MaxValue()}) {
    EXPECT_EQ(ServerTime::GetConvertTimeFromJst(never), never);
    EXPECT_EQ(ServerTime::GetConvertTimeToJst(never), never);
  }
  DeviceClock::SetZone("Pacific/Auckland");
  // "FromJst" gives the device's local time: midnight in Japan is 15:00 UTC, and Auckland's summer
  // is 13 hours ahead of that. The last second of 9999 would land in the year 10000 and is held at
  // the maximum.
  EXPECT_EQ(ServerTime::GetConvertTimeFromJst(DateTime(2026, 1, 1)), DateTime(2026, 1, 1, 4));
  EXPECT_EQ(ServerTime::GetConvertTimeFromJst(DateTime(9999, 12, 31, 23, 59, 59)), DateTime::MaxValue());
}

}  // namespace Korvo
