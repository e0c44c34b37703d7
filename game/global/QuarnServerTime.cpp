/*
 * Keeps the last time that the server sent and lets it run on with the device's elapsed time.
 * Until a text has been accepted, the device's own UTC clock serves instead.
 */
#include "game/global/QuarnServerTime.h"

#include "engine/core/Time.h"

namespace Quarn {
namespace {

struct Clock {
  std::string text;
  DateTime utc;
  TimeSpan offset{9, 0, 0};
  std::optional<double> receivedTime;
};

Clock& GetClock() {
  static auto& clock = *new Clock;
  return clock;
}

}  // namespace

const std::string& QuarnServerTime::ReceivedServerTimeString() { return GetClock().text; }

void QuarnServerTime::SetReceivedServerTimeString(std::string text) {
  // The text is read twice, with its zone and without. For 10:09 +09:00 the first gives 01:09 UTC
  // and the second 10:09, and their difference is the offset of nine hours.
  const auto utc = DateTime::Parse(text, "ddd, dd MMM yyyy HH:mm:ss zzz");
  const auto reading = DateTime::Parse(text.substr(0, text.rfind(' ')), "ddd, dd MMM yyyy HH:mm:ss");
  if (utc && reading) GetClock() = {std::move(text), *utc, *reading - *utc, Time::RealNow()};
}

DateTime QuarnServerTime::ServerTimeNow() {
  const Clock& clock = GetClock();
  // The server's instant plus the seconds since it arrived.
  return clock.receivedTime ? clock.utc.AddSeconds(Time::RealNow() - *clock.receivedTime) : DateTime::UtcNow();
}

TimeSpan QuarnServerTime::UtcOffsetFromServerTime() { return GetClock().offset; }
TimeSpan QuarnServerTime::UtcOffsetFromLocalTime() { return DateTime::LocalOffsetAt(ServerTimeNow()); }

int64_t QuarnServerTime::ConvertToUnixTimestamp(DateTime date) {
  return date.WithKind(DateTime::Kind::Utc).ToUnixSeconds();
}

DateTime QuarnServerTime::CalculateToServerTime(DateTime utc) {
  return (utc + UtcOffsetFromServerTime()).WithKind(DateTime::Kind::Unspecified);
}

}  // namespace Quarn
