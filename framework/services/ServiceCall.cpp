#include "framework/services/ServiceCall.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/net/WebRequest.h"
#include "framework/config/Deployment.h"

namespace Korvo {

RoutineOf<ServiceAnswer> CallService(std::string url, Json request) {
  constexpr double longestSilence = 20;
  const WebRequest call({.url = std::move(url),
                         .headers = {{"Content-Type", "application/json"}},
                         .body = request.IsNull() ? "" : request.Write()});
  int64_t moved = 0;
  double lastByte = Time::UnscaledNow();
  co_await Until([&] {
    if (const int64_t now = call.BytesMoved(); std::exchange(moved, now) != now) lastByte = Time::UnscaledNow();
    return call.IsDone() || Time::UnscaledNow() - lastByte > longestSilence;
  });
  if (!call.IsDone()) co_return ServiceAnswer{.error = "The service doesn't answer", .isCancelled = true};
  if (!call.Error().empty()) co_return ServiceAnswer{.error = call.Error()};
  if (call.Status() == 200) co_return ServiceAnswer{.body = call.Body()};
  const Json refusal = Json::Parse(call.Body()).value_or(Json());
  co_return ServiceAnswer{.error = refusal["error"].Text(fmt::format("Status {}", call.Status()))};
}

std::string ServiceUrl(std::string_view operation) {
  return fmt::format("{}/services/{}", Deployment::Current().servicesServer, operation);
}

}  // namespace Korvo
