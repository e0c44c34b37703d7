#include "framework/http/util/ServerTimeUpdator.h"

#include "framework/http/util/ServerTime.h"

namespace Korvo {

void ServerTimeUpdator::Handle(const WebHeaders& headers) {
  const auto header = headers.find("X-SERVERTIME");
  if (header == headers.end()) return;
  const auto time = DateTime::Parse(header->second, "ddd, d MMM yyyy HH':'mm':'ss zzz");
  if (time) ServerTime::SetNow(ServerTime::GetConvertTimeFromUtc(*time));
}

}  // namespace Korvo
