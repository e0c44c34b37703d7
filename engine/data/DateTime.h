#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Culture.h"

namespace Engine {

// A length of time in steps of 100 ns.
struct TimeSpan {
  int64_t ticks = 0;

  static constexpr int64_t PerMillisecond = 10'000;
  static constexpr int64_t PerSecond = 1000 * PerMillisecond;
  static constexpr int64_t PerMinute = 60 * PerSecond;
  static constexpr int64_t PerHour = 60 * PerMinute;
  static constexpr int64_t PerDay = 24 * PerHour;

  constexpr TimeSpan() = default;
  constexpr explicit TimeSpan(int64_t ticks) : ticks(ticks) {}
  constexpr TimeSpan(int hours, int minutes, int seconds) : TimeSpan(0, hours, minutes, seconds) {}
  constexpr TimeSpan(int days, int hours, int minutes, int seconds, int milliseconds = 0)
      : ticks(days * PerDay + hours * PerHour + minutes * PerMinute + seconds * PerSecond +
              milliseconds * PerMillisecond) {}

  // Rounded to whole milliseconds; a length that cannot be represented throws std::out_of_range.
  static TimeSpan FromDays(double days);
  static TimeSpan FromHours(double hours);
  static TimeSpan FromMinutes(double minutes);
  static TimeSpan FromSeconds(double seconds);

  // The parts of the length, each with its sign.
  constexpr int Days() const { return static_cast<int>(ticks / PerDay); }
  constexpr int Hours() const { return static_cast<int>(ticks / PerHour % 24); }
  constexpr int Minutes() const { return static_cast<int>(ticks / PerMinute % 60); }
  constexpr int Seconds() const { return static_cast<int>(ticks / PerSecond % 60); }

  constexpr double TotalDays() const { return static_cast<double>(ticks) / PerDay; }
  constexpr double TotalHours() const { return static_cast<double>(ticks) / PerHour; }
  constexpr double TotalMinutes() const { return static_cast<double>(ticks) / PerMinute; }
  constexpr double TotalSeconds() const { return static_cast<double>(ticks) / PerSecond; }

  constexpr TimeSpan operator-() const { return TimeSpan(-ticks); }
  constexpr TimeSpan operator+(TimeSpan other) const { return TimeSpan(ticks + other.ticks); }
  constexpr TimeSpan operator-(TimeSpan other) const { return TimeSpan(ticks - other.ticks); }
  constexpr auto operator<=>(const TimeSpan&) const = default;
};

enum class DayOfWeek : int { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

// A calendar date and clock time in steps of 100 ns since 0001-01-01, with a kind that says whose clock it reads.
// Comparing and subtracting look at the clock reading only, never at the kind. A result outside the years 1 to 9999 and
// parts that name no date throw std::out_of_range.
class DateTime {
 public:
  enum class Kind : uint8_t { Unspecified, Utc, Local };

  constexpr DateTime() = default;
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0,
           Kind kind = Kind::Unspecified);
  static DateTime FromTicks(int64_t ticks, Kind kind = Kind::Unspecified);
  static DateTime FromUnixSeconds(int64_t seconds);  // kind Utc
  static DateTime MinValue();
  static DateTime MaxValue();

  static DateTime Now();  // the device's clock reading, kind Local
  static DateTime UtcNow();
  static int DaysInMonth(int year, int month);

  constexpr int64_t Ticks() const { return static_cast<int64_t>(bits & TicksMask); }
  constexpr Kind GetKind() const { return static_cast<Kind>(bits >> 62); }
  DateTime WithKind(Kind kind) const;

  int Year() const;
  int Month() const;
  int Day() const;
  int Hour() const { return static_cast<int>(Ticks() / TimeSpan::PerHour % 24); }
  int Minute() const { return static_cast<int>(Ticks() / TimeSpan::PerMinute % 60); }
  int Second() const { return static_cast<int>(Ticks() / TimeSpan::PerSecond % 60); }
  Engine::DayOfWeek DayOfWeek() const;
  DateTime Date() const;
  TimeSpan TimeOfDay() const { return TimeSpan(Ticks() % TimeSpan::PerDay); }

  DateTime AddYears(int years) const;    // 29 February becomes the 28th where there is none
  DateTime AddMonths(int months) const;  // the day is cut to the month's last
  DateTime AddDays(double days) const { return *this + TimeSpan::FromDays(days); }
  DateTime AddHours(double hours) const { return *this + TimeSpan::FromHours(hours); }
  DateTime AddMinutes(double minutes) const { return *this + TimeSpan::FromMinutes(minutes); }
  DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }

  // Conversions between the device's clock and UTC. Unspecified counts as local on the way to UTC, as UTC on the way
  // back. Results outside the calendar are cut to its ends.
  DateTime ToUniversalTime() const;
  DateTime ToLocalTime() const;
  static TimeSpan LocalOffsetAt(DateTime utc);  // what the device's clock is ahead of UTC at that instant
  int64_t ToUnixSeconds() const;                // of the instant; fractions are dropped
  int64_t ToFileTime() const;                   // of the instant, in 100 ns since 1601-01-01 UTC

  // Ticks and kind in one number; a local time is kept as its instant in UTC.
  int64_t ToBinary() const;
  static DateTime FromBinary(int64_t binary);

  // Patterns are made of y M d H h m s f F t z K, quoted or escaped text, and everything else as it stands:
  // "yyyy/MM/dd HH:mm". A single letter names a pattern of the culture: d D dates, t T times, f F g G both.
  std::string ToString(std::string_view pattern = "G", const Culture& culture = Culture::Invariant()) const;
  // Reads a text that has exactly this form; none when it has not, or names no date. A pattern with an offset (z, K)
  // gives UTC.
  static std::optional<DateTime> Parse(std::string_view text, std::string_view pattern);
  // The same for the usual forms: year or month first, "-" or "/", with or without a time, ISO 8601.
  static std::optional<DateTime> Parse(std::string_view text);

  DateTime operator+(TimeSpan span) const;
  DateTime operator-(TimeSpan span) const { return *this + -span; }
  constexpr TimeSpan operator-(DateTime other) const { return TimeSpan(Ticks() - other.Ticks()); }
  DateTime& operator+=(TimeSpan span) { return *this = *this + span; }
  DateTime& operator-=(TimeSpan span) { return *this = *this - span; }
  constexpr bool operator==(DateTime other) const { return Ticks() == other.Ticks(); }
  constexpr auto operator<=>(DateTime other) const { return Ticks() <=> other.Ticks(); }

 private:
  static constexpr uint64_t TicksMask = (uint64_t{1} << 62) - 1;
  constexpr explicit DateTime(uint64_t bits) : bits(bits) {}
  uint64_t bits = 0;  // the kind in the two highest bits
};

// The device's clock, as DateTime sees it. Tests set a time and a zone; the clock then stands until it is set again.
struct DeviceClock {
  static void Set(std::optional<DateTime> utcNow);  // none: the real clock
  static void SetZone(const char* zone);            // "Asia/Tokyo"; none: the device's own
};

}  // namespace Engine
