#pragma once
#include <memory>

#include "framework/common/OperationScheduler.h"
#include "framework/http/KorvoHttpException.h"
#include "framework/http/Reachability.h"
#include "framework/http/WWW.h"

namespace Korvo {

// Runs one web request: waits for the network when there is none, watches its progress, turns what goes wrong into a
// KorvoHttpException.
class WwwOperation : public BasicOperation, public std::enable_shared_from_this<WwwOperation> {
 public:
  struct Handlers {
    std::function<void(WWW&)> onFinish;
    std::function<void(const KorvoHttpException&)> onError;
    std::function<void()> onCancel;
    std::function<void(WWW&)> onProgress;
  };
  WwwOperation(std::string url, std::function<std::shared_ptr<WWW>()> wwwFactory, float timeout, Handlers handlers);

  Ptr<WwwOperation> Shared() { return shared_from_this(); }
  const std::string& Url() const { return url; }
  // Seconds without a byte in either direction; zero and what is no number mean 30.
  float Timeout() const { return timeout; }
  void SetTimeout(float seconds);
  std::string ToString() const { return "WwwOperation " + url; }

  void Reset() override;

 protected:
  void OnUpdate() override;
  bool OnCancel() override;

 private:
  enum class ErrorReason { NetworkError, Timeout };

  bool SetUp();
  void StartRequest();
  void WaitForNetwork();
  void OnNetworkReachable();
  bool HasTimedOut();
  void Fail(ErrorReason reason);
  void Raise(const char* name, const std::function<void()>& handler) const;

  std::string url;
  std::function<std::shared_ptr<WWW>()> wwwFactory;
  float timeout;
  Handlers handlers;
  std::shared_ptr<WWW> www;
  double lastProgressTime = 0;
  int64_t lastBytesMoved = 0;
  bool waitUntilNetworkReachable = false;
  double waitNetworkEnd = 0;
  Callback<> reachableListener;
};

// Every connection runs here, whatever its address; at most five at a time.
class ConnectionOperationScheduler : public OperationScheduler<ConnectionOperationScheduler> {
 public:
  ConnectionOperationScheduler();

  static Signal<WwwOperation&>& OnWwwFinish();
  static Signal<WwwOperation&, const KorvoHttpException&>& OnConnectionError();
  static Signal<WwwOperation&>& OnWwwCancel();
  static Signal<NetworkUnreachableArgs&>& OnNetworkUnreachable();
};

}  // namespace Korvo
