#pragma once
#include <functional>

#include "framework/common/Signal.h"

namespace Korvo {

enum class NetworkWaitingApproach { WaitAndError, PauseScheduler };

// Tells listeners that a connection found no network; they may change what it does then.
struct NetworkUnreachableArgs {
  NetworkWaitingApproach WaitingApproach = NetworkWaitingApproach::WaitAndError;
  int WaitTimeoutMilliSeconds = 10000;
};

namespace Reachability {
bool Reachable();  // the device reports some network
}

// Asks the probe address whether the network really answers.
class Connectivity {
 public:
  enum class Status { NotAvailable, Available };
  static constexpr double Timeout = 2;

  // From any thread; the answer comes on the main one.
  static void Check(std::function<void(Status)> resultCallback);
};

// Checks again and again until the network answers, then tells everyone once.
class ReachabilityNotifier {
 public:
  static Signal<>& OnReachable();
  static void ActivateOnce();
  static void Cancel();
};

}  // namespace Korvo
