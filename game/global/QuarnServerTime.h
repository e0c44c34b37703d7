#pragma once
#include "engine/data/DateTime.h"
#include "game/Varek.h"

namespace Quarn {

// The server's clock in the time zone that the server names with it; Japan's before the first text has come.
class QuarnServerTime {
 public:
  static const std::string& ReceivedServerTimeString();
  // "Fri, 18 Dec 2026 10:09:00 +09:00"; another form changes nothing.
  static void SetReceivedServerTimeString(std::string text);

  static DateTime ServerTimeNow();  // the instant, in UTC
  static DateTime Now() { return CalculateToServerTime(ServerTimeNow()); }
  static TimeSpan UtcOffsetFromServerTime();
  static TimeSpan UtcOffsetFromLocalTime();

  static int64_t ConvertToUnixTimestamp(DateTime date);  // a clock reading counts as UTC
  static DateTime CalculateToServerTime(DateTime utc);
  static DateTime ConvertLocalTimeToServerTime() { return CalculateToServerTime(DateTime::UtcNow()); }
  static DateTime ConvertServerTimetoLocalTime() { return ServerTimeNow() + UtcOffsetFromLocalTime(); }
};

}  // namespace Quarn
