/*
 * Keeps the last server time together with the clock reading at which it was set, and adds what
 * has passed since to tell the present. The conversions shift between UTC, the device's zone and
 * Japan's. Until SetNow has been called, Now falls back to the device's clock.
 */
#include "framework/http/util/ServerTime.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"

namespace Korvo {

namespace {

DateTime serverTime;
std::optional<double> receivedTime;

bool IsNever(DateTime time) { return time == DateTime::MinValue() || time == DateTime::MaxValue(); }
DateTime ToTheSecond(DateTime time) {
  // Integer division drops the fraction: 12:00:00.7 becomes 12:00:00.
  return DateTime::FromTicks(time.Ticks() / TimeSpan::PerSecond * TimeSpan::PerSecond);
}

}  // namespace

DateTime ServerTime::Now() {
  if (!receivedTime) {
    Log::Warning("[http] ServerTime.Now is not initialized yet");
    return DateTime::Now();
  }
  return serverTime.AddSeconds(Time::RealNow() - *receivedTime);
}

void ServerTime::SetNow(DateTime value) {
  serverTime = value;
  receivedTime = Time::RealNow();
}

DateTime ServerTime::GetConvertTimeFromUtc(DateTime baseTime) {
  const DateTime utc = baseTime.GetKind() == DateTime::Kind::Utc ? baseTime : baseTime.ToUniversalTime();
  // More than a conversion: UtcNow and JstNow subtract this stored offset from now on.
  offsetTimeFromUtc = DateTime::LocalOffsetAt(utc);
  return (utc + offsetTimeFromUtc).WithKind(DateTime::Kind::Unspecified);
}

DateTime ServerTime::GetConvertTimeFromJst(DateTime baseTime) {
  // A shift by hours would turn the markers into ordinary dates that no longer compare as "never".
  if (IsNever(baseTime)) return baseTime;
  // The last hours of the calendar end it on clocks that are ahead of Japan's.
  return (ToTheSecond(baseTime) - JstOffset).ToLocalTime().WithKind(DateTime::Kind::Unspecified);
}

DateTime ServerTime::GetConvertTimeToJst(DateTime baseTime) {
  if (IsNever(baseTime)) return baseTime;
  return (ToTheSecond(baseTime).ToUniversalTime() + JstOffset).WithKind(DateTime::Kind::Unspecified);
}

DateTime ServerTime::GetConvertTimeFromUnixToJst(int64_t unix) {
  // Unix time 0 gives 1970-01-01 09:00.
  return (DateTime::FromUnixSeconds(unix) + JstOffset).WithKind(DateTime::Kind::Unspecified);
}

}  // namespace Korvo
