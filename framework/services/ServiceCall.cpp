/*
 * Posts one request, waits for it in a coroutine and turns each outcome into a ServiceAnswer: a
 * body for status 200, an error text for the rest.
 */
#include "framework/services/ServiceCall.h"

#include "engine/core/Log.h"
#include "engine/net/WebRequest.h"
#include "framework/config/Deployment.h"
#include "framework/http/SilenceWatch.h"

namespace Korvo {

RoutineOf<ServiceAnswer> CallService(std::string url, Json request) {
  const WebRequest call({.url = std::move(url),
                         .headers = {{"Content-Type", "application/json"}},
                         .body = request.IsNull() ? "" : request.Write()});
  SilenceWatch silence;
  // The watch is fed with the bytes moved, so a slow transfer may go on as long as it makes
  // progress.
  co_await Until([&] { return call.IsDone() || silence.IsTooLong(call.BytesMoved()); });
  if (!call.IsDone()) co_return ServiceAnswer{.error = "The service doesn't answer", .isCancelled = true};
  if (!call.Error().empty()) co_return ServiceAnswer{.error = call.Error()};
  if (call.Status() == 200) co_return ServiceAnswer{.body = call.Body()};
  const Json refusal = Json::Parse(call.Body()).value_or(Json());
  constexpr int tooManyRequests = 429;
  // 404 counts as refused, 503 doesn't. 429 is left out of the 4xx range because the same request
  // may pass later.
  co_return ServiceAnswer{.error = refusal["error"].Text(fmt::format("Status {}", call.Status())),
                          .isRefused = call.Status() / 100 == 4 && call.Status() != tooManyRequests};
}

std::string ServiceUrl(std::string_view operation) {
  return fmt::format("{}/services/{}", Deployment::Current().servicesServer, operation);
}

}  // namespace Korvo
