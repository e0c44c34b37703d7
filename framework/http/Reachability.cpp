/*
 * Finds out whether the network answers by pinging the deployment's probe address. One check is a
 * routine on the main thread that hands its callback a single answer, at the latest when the time
 * is up. The notifier repeats such checks, one at a time, while the shared flag isActive is set; a
 * success or Cancel clears it.
 */
#include "framework/http/Reachability.h"

#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "engine/net/Ping.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/config/Deployment.h"

namespace Korvo {

bool Reachability::Reachable() { return Device::GetReachability() != Engine::Reachability::NotReachable; }

static Routine Probe(std::function<void(Connectivity::Status)> resultCallback) {
  auto status = Connectivity::Status::NotAvailable;
  if (Reachability::Reachable()) {
    Ping ping(Deployment::Current().probeAddress);
    const double end = Time::UnscaledNow() + Connectivity::Timeout;
    while (Time::UnscaledNow() < end && !ping.IsDone()) co_await NextFrame();
    // Asked once more after the loop, so an answer that came in the last frame still counts.
    if (ping.IsDone()) status = Connectivity::Status::Available;
  }
  resultCallback(status);
}

void Connectivity::Check(std::function<void(Status)> resultCallback) {
  KorvoCoroutine::RunInMainThread([callback = std::move(resultCallback)] { KorvoCoroutine::Process(Probe(callback)); });
}

static bool isActive = false;

Signal<>& ReachabilityNotifier::OnReachable() {
  static auto& signal = *new Signal<>;
  return signal;
}

static Routine CheckUntilReachable() {
  bool isChecking = false;
  while (isActive) {
    if (!isChecking) {
      isChecking = true;
      // The task waits for its last answer before it ends, so its own variables may be written.
      Connectivity::Check([&](Connectivity::Status status) {
        // Cleared before anything else, even after Cancel, because the task waits for it before it
        // ends.
        isChecking = false;
        // An answer that comes after Cancel is told to no one.
        if (!isActive || status != Connectivity::Status::Available) return;
        isActive = false;
        ReachabilityNotifier::OnReachable().Dispatch();
      });
    }
    co_await NextFrame();
  }
  co_await Until([&] { return !isChecking; });
}

void ReachabilityNotifier::ActivateOnce() {
  // The exchange returns the old value, so a call while checks are running changes nothing.
  if (std::exchange(isActive, true)) return;
  KorvoCoroutine::Process(CheckUntilReachable());
}

void ReachabilityNotifier::Cancel() { isActive = false; }

}  // namespace Korvo
