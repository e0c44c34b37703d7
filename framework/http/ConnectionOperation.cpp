/*
 * Carries a web request from one update to the next. The first update creates the request or
 * begins to wait for the network; later ones poll it until it is done or has been idle too long.
 * Success, failure and cancel each go to the operation's own handler first and then to a signal
 * that all connections share.
 */
#include "framework/http/ConnectionOperation.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/IConnectionConfig.h"

namespace Korvo {

// The handlers are called without a check for empty ones, so all four have to be given.
WwwOperation::WwwOperation(std::string url, std::function<std::shared_ptr<WWW>()> wwwFactory, float timeout,
                           Handlers handlers)
    : url(std::move(url)),
      wwwFactory(std::move(wwwFactory)),
      timeout(SoundTimeout(timeout)),
      handlers(std::move(handlers)) {}

void WwwOperation::SetTimeout(float seconds) { timeout = SoundTimeout(seconds); }

// Without a request the next update goes through SetUp again, and the factory makes a fresh one.
void WwwOperation::Reset() {
  BasicOperation::Reset();
  www = nullptr;
}

void WwwOperation::OnUpdate() {
  if (!www && !SetUp()) return;
  // Being done is asked first, so a request that finished just before a late update does not count
  // as timed out.
  const bool hasTimedOut = !www->IsDone() && HasTimedOut();
  if (!www->IsDone() && !hasTimedOut) return;
  Log::Debug("[www] end {}", url);
  // One last report, so that listeners see the final state before the end.
  Raise("OnProgress handler", [this] { handlers.onProgress(*www); });
  if (ResultStatus()) return;  // a handler has cancelled it
  if (hasTimedOut || www->Error()) {
    Fail(hasTimedOut ? ErrorReason::Timeout : ErrorReason::NetworkError);
    return;
  }
  // Set before the handlers run, so that they find the operation ended.
  SetResultStatus(OperationResultStatus::Succeeded);
  Raise("OnFinish handler", [this] { handlers.onFinish(*www); });
  ConnectionOperationScheduler::OnWwwFinish().Dispatch(*this);
}

// Measures idle time, not total time: with a timeout of 30 and the last bytes seen at second 100,
// it gives true from second 130 on, while a slow transfer that keeps moving goes on. It also
// raises the progress handler whenever bytes have moved.
bool WwwOperation::HasTimedOut() {
  if (const auto moved = www->BytesMoved(); moved > lastBytesMoved) {
    lastBytesMoved = moved;
    lastProgressTime = Time::UnscaledNow();
    Raise("OnProgress handler", [this] { handlers.onProgress(*www); });
  }
  return Time::UnscaledNow() - lastProgressTime >= timeout;
}

// False while there is no request yet.
bool WwwOperation::SetUp() {
  // The wait ends in OnNetworkReachable, which starts the request itself, or here at the deadline.
  if (waitUntilNetworkReachable) {
    if (Time::UnscaledNow() < waitNetworkEnd) return false;
    Log::Debug("[www] reachability timeout: {}", url);
    ReachabilityNotifier::OnReachable().RemoveOnce(reachableListener);
    // Reset does not clear this flag; left set, it would make a repeated attempt fail at once.
    waitUntilNetworkReachable = false;
    Fail(ErrorReason::NetworkError);
    return false;
  }
  // Addresses that don't begin with "http" need no network and start in any case.
  if (!url.starts_with("http") || Reachability::Reachable()) {
    StartRequest();
    return true;
  }
  WaitForNetwork();
  return false;
}

void WwwOperation::StartRequest() {
  Log::Debug("[www] start {}", url);
  www = wwwFactory();
  lastProgressTime = Time::UnscaledNow();
  lastBytesMoved = 0;
}

void WwwOperation::WaitForNetwork() {
  // Listeners choose through args how to wait; with none, its defaults hold. After a pause nothing
  // is remembered here, so the next update checks the network afresh.
  NetworkUnreachableArgs args;
  ConnectionOperationScheduler::OnNetworkUnreachable().Dispatch(args);
  if (args.WaitingApproach == NetworkWaitingApproach::PauseScheduler) {
    ConnectionOperationScheduler::SetPaused(true);
    Log::Debug("[www] network unreachable, paused: {}", url);
    return;
  }
  waitUntilNetworkReachable = true;
  // Milliseconds become seconds: 1500 ms from second 20 end at 21.5.
  waitNetworkEnd = Time::UnscaledNow() + args.WaitTimeoutMilliSeconds / 1000.0;
  reachableListener = Callback<>(this, &WwwOperation::OnNetworkReachable);
  // Registered before the notifier is activated, so that a notification raised during the
  // activation is not missed.
  ReachabilityNotifier::OnReachable().AddOnce(reachableListener);
  ReachabilityNotifier::ActivateOnce();
  Log::Debug("[www] network unreachable, wait for {}ms: {}", args.WaitTimeoutMilliSeconds, url);
}

void WwwOperation::OnNetworkReachable() {
  // News at or after the deadline is ignored; the next update then reports the failure.
  if (!waitUntilNetworkReachable || Time::UnscaledNow() >= waitNetworkEnd) return;
  waitUntilNetworkReachable = false;
  StartRequest();
}

// A timeout arises only with a request, so www can be dereferenced there. A status of 400 or more
// proves that a server answered, so 404 is a ClientError and 503 a ServerError even if the network
// has gone since. Below 400 the network decides between Offline and NetworkError.
static KorvoHttpException ExceptionFor(bool isTimeout, const WWW* www) {
  using enum KorvoHttpException::Reason;
  if (isTimeout) return {Timeout, "Request timeout", *www};
  if (!www) return {Offline, "Network is offline"};
  const int status = www->ErrorStatusCode();
  if (status < 400 && !Reachability::Reachable()) return {Offline, "Network is offline", *www};
  return {status < 400 ? NetworkError : status < 500 ? ClientError : ServerError, www->Error().value_or(""), *www};
}

void WwwOperation::Fail(ErrorReason reason) {
  const auto exception = ExceptionFor(reason == ErrorReason::Timeout, www.get());
  SetError(std::make_exception_ptr(exception));
  Log::Warning("[www] error {}", exception.ToString());
  Raise("OnError", [&] { handlers.onError(exception); });
  ConnectionOperationScheduler::OnConnectionError().Dispatch(*this, exception);
}

bool WwwOperation::OnCancel() {
  Log::Warning("[www] cancelled {}", url);
  Raise("OnCancel", [this] { handlers.onCancel(); });
  // Only a waiting operation has a listener to take back.
  if (std::exchange(waitUntilNetworkReachable, false))
    ReachabilityNotifier::OnReachable().RemoveOnce(reachableListener);
  ConnectionOperationScheduler::OnWwwCancel().Dispatch(*this);
  return true;
}

void WwwOperation::Raise(const char* name, const std::function<void()>& handler) const {
  Protect(("Connection." + std::string(name) + ": " + url).c_str(), handler);
}

ConnectionOperationScheduler::ConnectionOperationScheduler() {
  // Read once, when the scheduler is made; the default stands in when no configuration is
  // registered.
  const auto config = DefaultContainer::Find<IConnectionConfig>();
  maxConcurrent =
      config ? config->GetMaxConcurrentConnection() : ConnectionDefaultConfig().GetMaxConcurrentConnection();
}

Signal<WwwOperation&>& ConnectionOperationScheduler::OnWwwFinish() {
  // Never destroyed, like the signals below, so it stays usable while the process exits.
  static auto& signal = *new Signal<WwwOperation&>;
  return signal;
}
Signal<WwwOperation&, const KorvoHttpException&>& ConnectionOperationScheduler::OnConnectionError() {
  static auto& signal = *new Signal<WwwOperation&, const KorvoHttpException&>;
  return signal;
}
Signal<WwwOperation&>& ConnectionOperationScheduler::OnWwwCancel() {
  static auto& signal = *new Signal<WwwOperation&>;
  return signal;
}
Signal<NetworkUnreachableArgs&>& ConnectionOperationScheduler::OnNetworkUnreachable() {
  static auto& signal = *new Signal<NetworkUnreachableArgs&>;
  return signal;
}

}  // namespace Korvo
