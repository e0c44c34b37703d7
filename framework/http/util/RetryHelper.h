#pragma once
#include <vector>

#include "framework/http/ConnectionOperation.h"

namespace Korvo {

struct FilterConnectionArg {
  KorvoHttpException::Reason Reason;
  WwwOperation& ConnectionOperation;
  bool NeedsSuspend;  // listeners may decide otherwise
};

struct AbandonConnectionArg {
  KorvoHttpException::Reason Reason;
  WwwOperation& ConnectionOperation;
  std::string ToString() const;
};

// Keeps connections that failed, whatever they were made for, until someone resumes or cancels them all.
class RetryHelper {
 public:
  static Signal<NetworkUnreachableArgs&>& OnNetworkUnreachable();
  static Signal<KorvoHttpException::Reason, const std::string&>& OnFirstError();  // reason and message
  static Signal<FilterConnectionArg&>& OnFilterConnection();
  static Signal<const AbandonConnectionArg&>& OnAbandonConnection();

  static void Install();
  static void Uninstall();

  static bool HasSuspendedConnection() { return !SuspendedConnections().empty(); }
  static const std::vector<Ptr<WwwOperation>>& SuspendedConnections();
  static void ResumeSuspendedConnections();
  static void CancelSuspendedConnections();
};

// Fetches an address again and again to keep a connection alive.
class ConnectivityKeeper {
 public:
  static int PollingIntervalSeconds();
  static void SetPollingIntervalSeconds(int value);
  static void Activate(const std::string& url);
  static void Deactivate();
  static void ResetTimer();
};

}  // namespace Korvo
