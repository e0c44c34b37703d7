/*
 * Checks the texts and comparisons that DateUtil derives from a date and the current time. The
 * fixture sets the server's clock to a fixed moment before each test, and the expected values are
 * counted from there. The end of the service is the exception: it is compared with the device's
 * clock.
 */
#include <gtest/gtest.h>

#include "common/config/ScriptText.h"
#include "common/util/DateUtil.h"
#include "framework/config/Deployment.h"
#include "framework/http/util/ServerTime.h"

namespace LuskoCommon {
namespace {

struct DateUtilTest : testing::Test {
  const DateTime now{2024, 1, 15, 12, 30, 0};
  DateUtilTest() { ServerTime::SetNow(now); }
};

}  // namespace

// The largest unit that is not zero is written, rounded down: 3 days and 5 hours give 3 days. Less
// than a minute has a text of its own, and a period that is over gives an empty one.
TEST_F(DateUtilTest, WritesWhatIsLeftOfAPeriod) {
  struct {
    TimeSpan left;
    const char* text;
  } const cases[] = {
      {{3, 5, 0, 0}, "あと3日"}, {{1, 0, 0, 0}, "あと1日"}, {{23, 59, 59}, "あと23時間"},
      {{0, 59, 59}, "あと59分"}, {{0, 0, 30}, "1分以内"},   {{0, 0, 0}, ""},
      {{0, 0, -5}, ""},          {{-2, 0, 0, 0}, ""},
  };
  for (const auto& each : cases) EXPECT_EQ(DateUtil::CreateDaysLeftText(now + each.left, false, ""), each.text);
  EXPECT_EQ(DateUtil::CreateDaysLeftText(now + TimeSpan(2, 0, 0), true, "#f00"), "あと<color=#f00>2</color>時間");
}

// 3725 seconds are 1 hour, 2 minutes and 5 seconds. Without the hour it is left out and not turned
// into minutes, so 3600 gives 0:00. Fractions are cut off.
TEST_F(DateUtilTest, WritesSecondsAsAClock) {
  struct {
    double seconds;
    bool showHour, showSec;
    const char* text;
  } const cases[] = {{3725, true, true, "1:02:05"}, {3725, true, false, "1:02"}, {3725, false, true, "2:05"},
                     {59.9, true, true, "0:00:59"}, {3600, false, true, "0:00"}, {-5, false, true, "0:-05"}};
  for (const auto& each : cases)
    EXPECT_EQ(DateUtil::ReturnRemainTimeString(each.seconds, each.showHour, each.showSec), each.text);
}

TEST_F(DateUtilTest, ExpirationTextsMayHoldLetters) {
  const DateTime end(2024, 3, 9, 5, 7);
  EXPECT_EQ(DateUtil::GetExpiration(end), "有効期限:2024年03月09日 05:07まで");
  LocalizeScript = [](std::string_view) { return std::string("Ends:dd/MM HH:mm, thd"); };
  // Just the date patterns are replaced; the letters of "thd" stay.
  EXPECT_EQ(DateUtil::GetExpiration(end), "Ends:09/03 05:07, thd");
  // An empty script text leads back to the built-in one.
  LocalizeScript = [](std::string_view) { return std::string(); };
  EXPECT_EQ(DateUtil::GetExpiration(end), "有効期限:2024年03月09日 05:07まで");
}

TEST_F(DateUtilTest, ComparesWithTheServersClock) {
  const TimeSpan second(0, 0, 1);
  EXPECT_TRUE(DateUtil::AreBothDatesValid(now - second, now + second));
  // Neither the start nor the end itself belongs to the period.
  EXPECT_FALSE(DateUtil::AreBothDatesValid(now, now + second) || DateUtil::AreBothDatesValid(now - second, now));
  EXPECT_EQ(DateUtil::GetRemainingDaysLeft(DateTime(2024, 1, 16, 23)), 1);
  // One minute past gives -1, as hours are rounded down and not towards zero.
  EXPECT_EQ(DateUtil::GetRemainingHoursLeft(now - TimeSpan(0, 1, 0)), -1);
  // Too many seconds for an int give the largest int.
  EXPECT_EQ(DateUtil::GetRemainingSecondsLeft(DateTime::MaxValue()), std::numeric_limits<int>::max());
  // Today does not count: on the 15th the nearest 15th is a month away, while the 16th is
  // tomorrow.
  EXPECT_EQ(DateUtil::CalcNearestNthDayFrom(now, 15), DateTime(2024, 2, 15));
  EXPECT_EQ(DateUtil::CalcNearestNthDayFrom(now, 16), DateTime(2024, 1, 16));
  EXPECT_EQ(DateUtil::CalcNearestNthDayFrom(DateTime(2024, 12, 31), 1), DateTime(2025, 1, 1));
  EXPECT_TRUE(DateUtil::IsInfinite(DateTime(2029, 1, 1)));
  EXPECT_FALSE(DateUtil::IsInfinite(DateTime(2028, 12, 31)));
  ServerTime::SetNow(DateTime(2029, 1, 2));
  EXPECT_TRUE(DateUtil::AreBothDatesValid(now, DateUtil::EpochEnd()));
}

TEST_F(DateUtilTest, TheDeploymentSaysWhenTheServiceEnds) {
  Deployment deployment;
  Deployment::SetCurrent(deployment);
  EXPECT_FALSE(DateUtil::IsServerStop());
  deployment.serviceEndUtc = DateTime(2023, 11, 15, 5);
  Deployment::SetCurrent(deployment);
  DeviceClock::Set(DateTime(2023, 11, 15, 4, 59, 59));
  EXPECT_FALSE(DateUtil::IsServerStop());
  // The service has stopped from the very second of its end.
  DeviceClock::Set(DateTime(2023, 11, 15, 5));
  EXPECT_TRUE(DateUtil::IsServerStop());
}

}  // namespace LuskoCommon
