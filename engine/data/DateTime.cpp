/*
 * Turns a count of 100 ns ticks since 0001-01-01 into calendar parts and back, and moves it
 * between UTC and the device's clock. Results pass through FromTicks, which checks the range and
 * packs the kind above the ticks. The zone conversions rest on the C library, so they follow the
 * process-wide zone that DeviceClock::SetZone changes. Now() builds on UtcNow(), which gives the
 * stopped time while one is set.
 */
#include "engine/data/DateTime.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <ctime>
#include <mutex>
#include <stdexcept>

namespace Engine {

// The days are DaysBeforeYear(1970): 1969 * 365 + 492 - 19 + 4 = 719162. The next two constants
// are made alike, from the years 1601 and 10000.
static constexpr int64_t UnixEpochTicks = 719162 * TimeSpan::PerDay;
static constexpr int64_t FileEpochTicks = 584388 * TimeSpan::PerDay;
// The last tick of 9999-12-31, one short of the year 10000.
static constexpr int64_t MaxTicks = 3652059 * TimeSpan::PerDay - 1;

struct Calendar {
  int year, month, day;
};

static bool IsLeap(int year) { return year % 4 == 0 && (year % 100 != 0 || year % 400 == 0); }

// Takes months 1 to 13. The leap day counts from March on: March 2024 gives 59 + 1 = 60.
static int DaysBefore(int year, int month) {
  static constexpr int days[] = {0, 31, 59, 90, 120, 151, 181, 212, 243, 273, 304, 334, 365};
  return days[month - 1] + (month > 2 && IsLeap(year) ? 1 : 0);
}

static int64_t DaysBeforeYear(int year) {
  int64_t past = year - 1;
  return past * 365 + past / 4 - past / 100 + past / 400;
}

// Estimates the year from the 146097 days in 400 years, then puts it right by one either way.
// 2024-03-01 is day 738945: the estimate gives 2024, and 60 days of that year have passed. 60 / 32
// + 1 is month 2, and since March begins at 60 it moves on to 3, day 1.
static Calendar CalendarOf(int64_t ticks) {
  int64_t days = ticks / TimeSpan::PerDay;
  int year = static_cast<int>(days * 400 / 146097) + 1;
  if (DaysBeforeYear(year) > days) --year;
  if (DaysBeforeYear(year + 1) <= days) ++year;
  int dayOfYear = static_cast<int>(days - DaysBeforeYear(year));
  // No month has 32 days, so this guess is never too late and at most one month early.
  int month = dayOfYear / 32 + 1;
  if (month < 12 && DaysBefore(year, month + 1) <= dayOfYear) ++month;
  return {year, month, dayOfYear - DaysBefore(year, month) + 1};
}

// Goes through whole milliseconds: 1.5 seconds become 1500, then 15,000,000 ticks.
static TimeSpan Scaled(double value, int64_t millisecondsEach) {
  double milliseconds = std::round(value * static_cast<double>(millisecondsEach));
  // The limit keeps the product with PerMillisecond inside 64 bits. Written as a negation so that
  // NaN, which fails every comparison, throws too.
  if (!(std::abs(milliseconds) < 9.2e14)) throw std::out_of_range("a length of time that cannot be represented");
  return TimeSpan(static_cast<int64_t>(milliseconds) * TimeSpan::PerMillisecond);
}

TimeSpan TimeSpan::FromDays(double days) { return Scaled(days, 86'400'000); }
TimeSpan TimeSpan::FromHours(double hours) { return Scaled(hours, 3'600'000); }
TimeSpan TimeSpan::FromMinutes(double minutes) { return Scaled(minutes, 60'000); }
TimeSpan TimeSpan::FromSeconds(double seconds) { return Scaled(seconds, 1000); }

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond, Kind kind) {
  // The month is tested before DaysInMonth, which throws on its own for a bad one. A leap second,
  // 60, is refused.
  bool valid = year >= 1 && year <= 9999 && month >= 1 && month <= 12 && day >= 1 && day <= DaysInMonth(year, month) &&
               hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60 && millisecond >= 0 &&
               millisecond < 1000;
  if (!valid) throw std::out_of_range("no such date and time");
  *this = FromTicks((DaysBeforeYear(year) + DaysBefore(year, month) + day - 1) * TimeSpan::PerDay +
                        TimeSpan(0, hour, minute, second, millisecond).ticks,
                    kind);
}

DateTime DateTime::FromTicks(int64_t ticks, Kind kind) {
  // MaxTicks is below 2^62, so ticks that pass this test can't spill into the kind's two bits.
  if (ticks < 0 || ticks > MaxTicks) throw std::out_of_range("a date outside the years 1 to 9999");
  return DateTime(static_cast<uint64_t>(ticks) | static_cast<uint64_t>(kind) << 62);
}

// What lies outside the calendar becomes its first or last moment.
static DateTime Clamped(int64_t ticks, DateTime::Kind kind) {
  return DateTime::FromTicks(std::clamp<int64_t>(ticks, 0, MaxTicks), kind);
}

DateTime DateTime::FromUnixSeconds(int64_t seconds) {
  constexpr int64_t most = MaxTicks / TimeSpan::PerSecond;
  // Tested before the multiplication, which could overflow. FromTicks still refuses sums outside
  // the calendar.
  if (seconds < -most || seconds > most) throw std::out_of_range("a date outside the years 1 to 9999");
  return FromTicks(UnixEpochTicks + seconds * TimeSpan::PerSecond, Kind::Utc);
}

DateTime DateTime::MinValue() { return DateTime(); }
DateTime DateTime::MaxValue() { return FromTicks(MaxTicks); }
// Changes only the label. The clock reading stays; ToLocalTime and ToUniversalTime are what
// convert it.
DateTime DateTime::WithKind(Kind kind) const { return FromTicks(Ticks(), kind); }

int DateTime::DaysInMonth(int year, int month) {
  if (month < 1 || month > 12) throw std::out_of_range("no such month");
  return month == 12 ? 31 : DaysBefore(year, month + 1) - DaysBefore(year, month);
}

int DateTime::Year() const { return CalendarOf(Ticks()).year; }
int DateTime::Month() const { return CalendarOf(Ticks()).month; }
int DateTime::Day() const { return CalendarOf(Ticks()).day; }
// 0001-01-01 was a Monday, so day 0 must give 1.
DayOfWeek DateTime::DayOfWeek() const { return static_cast<Engine::DayOfWeek>((Ticks() / TimeSpan::PerDay + 1) % 7); }
DateTime DateTime::Date() const { return *this - TimeOfDay(); }

DateTime DateTime::AddMonths(int months) const {
  auto [year, month, day] = CalendarOf(Ticks());
  // Months counted from year 0, so 12 is January of year 1 and 120,000 would be January 10000.
  // 2024-01-31 plus one month is 24289: year 2024, month 2, and the day is cut from 31 to 29.
  int64_t count = int64_t{year} * 12 + month - 1 + months;
  if (count < 12 || count >= 120'000) throw std::out_of_range("a date outside the years 1 to 9999");
  year = static_cast<int>(count / 12);
  month = static_cast<int>(count % 12) + 1;
  // The time of day is added back as a span, because the constructor would lose what is finer than
  // a millisecond.
  return DateTime(year, month, std::min(day, DaysInMonth(year, month)), 0, 0, 0, 0, GetKind()) + TimeOfDay();
}

DateTime DateTime::AddYears(int years) const {
  // Keeps years * 12 within an int. Widened first, since the lowest int has no positive
  // counterpart.
  if (std::abs(int64_t{years}) > 9999) throw std::out_of_range("a date outside the years 1 to 9999");
  return AddMonths(years * 12);
}

DateTime DateTime::operator+(TimeSpan span) const {
  int64_t ticks;
  // An overflowing sum becomes -1, which FromTicks refuses like any other time outside the
  // calendar.
  if (__builtin_add_overflow(Ticks(), span.ticks, &ticks)) ticks = -1;
  return FromTicks(ticks, GetKind());
}

// Ticks of the stopped clock in UTC; negative while the real clock runs.
static std::atomic<int64_t> stoppedAt{-1};

void DeviceClock::Set(std::optional<DateTime> utcNow) { stoppedAt = utcNow ? utcNow->Ticks() : -1; }

void DeviceClock::SetZone(const char* zone) {
  if (zone) {
    setenv("TZ", zone, 1);
  } else {
    unsetenv("TZ");
  }
  // Makes the C library take up the changed TZ; localtime_r need not look at it by itself.
  tzset();
}

DateTime DateTime::UtcNow() {
  // Loaded once, so a Set() on another thread can't come between the test and the use.
  if (int64_t ticks = stoppedAt; ticks >= 0) return FromTicks(ticks, Kind::Utc);
  using Ticks = std::chrono::duration<int64_t, std::ratio<1, TimeSpan::PerSecond>>;
  auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
  return Clamped(UnixEpochTicks + std::chrono::duration_cast<Ticks>(sinceEpoch).count(), Kind::Utc);
}

DateTime DateTime::Now() { return UtcNow().ToLocalTime(); }

static time_t UnixSeconds(int64_t ticks) {
  int64_t since = ticks - UnixEpochTicks;
  // Rounds down, where plain division would round towards zero: one tick before 1970 belongs to
  // second -1.
  return since / TimeSpan::PerSecond - (since % TimeSpan::PerSecond < 0 ? 1 : 0);
}

TimeSpan DateTime::LocalOffsetAt(DateTime utc) {
  time_t seconds = UnixSeconds(utc.Ticks());
  tm parts{};
  localtime_r(&seconds, &parts);
  return TimeSpan(parts.tm_gmtoff * TimeSpan::PerSecond);
}

DateTime DateTime::ToLocalTime() const {
  if (GetKind() == Kind::Local) return *this;
  // The offset is looked up for the instant, so summer time counts where it applies.
  return Clamped(Ticks() + LocalOffsetAt(*this).ticks, Kind::Local);
}

DateTime DateTime::ToUniversalTime() const {
  if (GetKind() == Kind::Utc) return *this;
  auto [year, month, day] = CalendarOf(Ticks());
  tm parts{};
  parts.tm_year = year - 1900;
  parts.tm_mon = month - 1;
  parts.tm_mday = day;
  parts.tm_hour = Hour();
  parts.tm_min = Minute();
  parts.tm_sec = Second();
  // Lets mktime find out whether summer time is in force at this reading.
  parts.tm_isdst = -1;
  int64_t seconds = mktime(&parts);
  // mktime knows whole seconds only, so the fraction is added back here.
  return Clamped(UnixEpochTicks + seconds * TimeSpan::PerSecond + Ticks() % TimeSpan::PerSecond, Kind::Utc);
}

int64_t DateTime::ToUnixSeconds() const { return (ToUniversalTime().Ticks() - UnixEpochTicks) / TimeSpan::PerSecond; }
int64_t DateTime::ToFileTime() const { return ToUniversalTime().Ticks() - FileEpochTicks; }

int64_t DateTime::ToBinary() const {
  // The bits then hold UTC ticks under the kind Local, so a device in another zone reads back the
  // same instant.
  auto time = GetKind() == Kind::Local ? ToUniversalTime().WithKind(Kind::Local) : *this;
  return static_cast<int64_t>(time.bits);
}

DateTime DateTime::FromBinary(int64_t binary) {
  // The two bits can also hold 3, which is no Kind; it counts as Local.
  auto kind = static_cast<Kind>(std::min<uint64_t>(static_cast<uint64_t>(binary) >> 62, 2));
  auto ticks = static_cast<int64_t>(static_cast<uint64_t>(binary) & TicksMask);
  return kind == Kind::Local ? FromTicks(ticks, Kind::Utc).ToLocalTime() : FromTicks(ticks, kind);
}

}  // namespace Engine
