/*
 * Checks calendar arithmetic, patterns, parsing and the step between device time and UTC. Tests
 * that depend on the zone or on the present moment set the device clock first. Dates outside the
 * calendar throw when constructed or computed, while a text that cannot be parsed gives no value.
 */
#include <gtest/gtest.h>

#include <stdexcept>

#include "engine/data/DateTime.h"

namespace Engine {

// Used by the test framework in failure messages; it shows all seven decimals and the kind, so
// that times which differ only there can be told apart.
static void PrintTo(DateTime time, std::ostream* out) { *out << time.ToString("yyyy-MM-dd HH:mm:ss.fffffffK"); }

TEST(DateTime, CalendarPartsOfEveryDay) {
  // One time advances day by day beside the calendar loops, so that each day is checked both ways.
  // The range holds 1900 and 2100, which have no leap day, and 2000, which has one.
  DateTime time(1896, 1, 1);
  for (int year = 1896; year <= 2104; ++year) {
    for (int month = 1; month <= 12; ++month) {
      for (int day = 1; day <= DateTime::DaysInMonth(year, month); ++day, time = time.AddDays(1)) {
        ASSERT_EQ(time, DateTime(year, month, day));
        ASSERT_EQ(std::tuple(time.Year(), time.Month(), time.Day()), std::tuple(year, month, day));
      }
    }
  }
  EXPECT_EQ(DateTime(2024, 2, 29).DayOfWeek(), DayOfWeek::Thursday);
  EXPECT_EQ(DateTime::MaxValue().ToString("yyyy-MM-dd HH:mm:ss.fffffff"), "9999-12-31 23:59:59.9999999");
  // January 31 has no counterpart in February, so the day is cut to the month's last.
  EXPECT_EQ(DateTime(2024, 1, 31).AddMonths(1), DateTime(2024, 2, 29));
  EXPECT_EQ(DateTime(2024, 2, 29).AddYears(-1), DateTime(2023, 2, 28));
  EXPECT_THROW(DateTime(2023, 2, 29), std::out_of_range);
  EXPECT_THROW(DateTime::MaxValue().AddSeconds(1), std::out_of_range);
  EXPECT_THROW(DateTime::FromUnixSeconds(std::numeric_limits<int64_t>::min()), std::out_of_range);
}

TEST(DateTime, WritesAndReadsPatterns) {
  const DateTime time(2024, 3, 5, 15, 4, 9, 70);
  // The 70 milliseconds print as 070 with "fff", but as nothing with "F", because the single tenth
  // is 0 and that form drops zeros at the end.
  const std::pair<const char*, const char*> cases[] = {
      {"yyyy/MM/dd HH:mm:ss.fff", "2024/03/05 15:04:09.070"},
      {"yyyy年M月d日 h:m:s.F tt", "2024年3月5日 3:4:9. PM"},
      {"ddd, d MMM yyyy HH':'mm':'ss zzz", "Tue, 5 Mar 2024 15:04:09 +09:00"},
      {"yyyyMMddHHmmss", "20240305150409"},
  };
  // The pattern with "zzz" writes the device's offset, so the zone must be set before the loop.
  DeviceClock::SetZone("Asia/Tokyo");
  for (auto [pattern, text] : cases) {
    EXPECT_EQ(time.ToString(pattern), text);
    auto read = DateTime::Parse(text, pattern);
    ASSERT_TRUE(read) << text;
    // The patterns do not all carry a zone or a fraction. The whole seconds are in all of them,
    // and moving by nine hours leaves them alone.
    EXPECT_EQ(read->ToLocalTime().Ticks() / TimeSpan::PerSecond % 60, 9) << text;
  }
  EXPECT_EQ(time.ToString("yyyy/MM/dd(ddd)", Culture::Named("ja-JP")), "2024/03/05(火)");
  EXPECT_EQ(time.ToString("f", Culture::Named("ja-JP")), "2024年3月5日 15:04");
  EXPECT_EQ(time.ToString(), "03/05/2024 15:04:09");
}

TEST(DateTime, ParsesTheUsualForms) {
  const DateTime day(2024, 3, 5);
  // With the year last, the month comes first. 12:30 AM is half past midnight, and 09:00 at +09:00
  // is midnight in UTC.
  const std::pair<const char*, std::optional<DateTime>> cases[] = {
      {"2024-03-05", day},
      {"2024/3/5 1:02", day + TimeSpan(1, 2, 0)},
      {"3/5/2024 12:30:00 AM", day + TimeSpan(0, 30, 0)},
      {"2024-03-05T09:00:00.5+09:00", day + TimeSpan(0, 0, 0, 0, 500)},
      {"2024-13-05", std::nullopt},
      {"2024-03-05 25:00", std::nullopt},
      {"2024-03-05 1:00 x", std::nullopt},
      {"", std::nullopt},
  };
  for (auto& [text, expected] : cases) EXPECT_EQ(DateTime::Parse(text), expected) << text;
  EXPECT_EQ(DateTime::Parse("Mon, 5 Mar 2024", "ddd, d MMM yyyy"), std::nullopt) << "it was a Tuesday";
}

TEST(DateTime, ConvertsBetweenTheDeviceAndUtc) {
  DeviceClock::SetZone("America/New_York");
  DeviceClock::Set(DateTime(2024, 7, 1, 12));
  // The clock was set in UTC. New York is four hours behind in July and five in January, hence 12
  // to 8 here and 7 to 12 below.
  EXPECT_EQ(DateTime::Now(), DateTime(2024, 7, 1, 8));
  EXPECT_EQ(DateTime(2024, 1, 1, 7).ToUniversalTime(), DateTime(2024, 1, 1, 12)) << "winter time";
  EXPECT_EQ(DateTime::FromUnixSeconds(-1).ToUnixSeconds(), -1);
  // File times count units of 100 nanoseconds from the year 1601, so 1970 is already a large
  // number.
  EXPECT_EQ(DateTime(1970, 1, 1, 0, 0, 0, 0, DateTime::Kind::Utc).ToFileTime(), 116444736000000000);
  EXPECT_EQ(DateTime::MinValue().ToLocalTime(), DateTime::MinValue()) << "stays in the calendar";
  auto now = DateTime::Now();
  EXPECT_EQ(DateTime::FromBinary(now.ToBinary()), now);
  // A local time is stored as its UTC ticks with the top bit set, which is why reading it back
  // needs the device's zone.
  EXPECT_EQ(now.ToBinary(), static_cast<int64_t>(DateTime::UtcNow().Ticks() | int64_t{1} << 62 << 1));
}

TEST(TimeSpan, KeepsItsSignInEveryPart) {
  TimeSpan span = TimeSpan::FromHours(-25.5);
  // -25.5 hours split into -1 day, -1 hour and -30 minutes, so adding the parts gives the span
  // again.
  EXPECT_EQ(std::tuple(span.Days(), span.Hours(), span.Minutes()), std::tuple(-1, -1, -30));
}

}  // namespace Engine
