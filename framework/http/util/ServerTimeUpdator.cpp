/*
 * Reads the server's time from an answer's headers and sets the shared clock, unless the clock
 * already lies within what the answer's age allows.
 */
#include "framework/http/util/ServerTimeUpdator.h"

#include "framework/http/util/ServerTime.h"

namespace Korvo {

void ServerTimeUpdator::Handle(const WebHeaders& headers, TimeSpan longestWay) {
  static bool isSet = false;
  const auto header = headers.find("X-SERVERTIME");
  if (header == headers.end()) return;
  const auto time = DateTime::Parse(header->second, "ddd, d MMM yyyy HH':'mm':'ss zzz");
  if (!time) return;
  const DateTime answered = ServerTime::GetConvertTimeFromUtc(*time);
  const DateTime latest = answered.AddSeconds(1) + longestWay;  // the header has whole seconds
  // With an answer of 12:00:00 and a way of 3 seconds, a clock between 12:00:00 and 12:00:04 is
  // left alone. The exchange lets the first answer set the clock in any case.
  if (std::exchange(isSet, true) && answered < ServerTime::Now() && ServerTime::Now() < latest) return;
  ServerTime::SetNow(answered);
}

}  // namespace Korvo
