#pragma once
#include "framework/http/brisc/BriscAPIErrorQueue.h"

namespace Korvo {

// Shows the player what the error policy has decided.
class IBriscAPIEventListener {
 public:
  virtual ~IBriscAPIEventListener() = default;
  virtual void OnRetry(IBriscAPI& api, int attemptTimes) = 0;
  virtual void OnRetryExpired(IBriscAPI& api) = 0;
  virtual void OnNetworkError(IBriscAPI& api, const KorvoHttpException& exception) = 0;
  virtual void OnNonRecoverableError(IBriscAPI& api, const KorvoHttpException& exception) = 0;
  virtual void OnNonRecoverableError(IBriscAPI& api) = 0;
  virtual void OnCancel(IBriscAPI& api) = 0;
};

enum class BriscAPIErrorCategory { FreeRange, LogicalError, Polling, RecoverableError, ClientError, ServerError };

// What becomes of failed calls: its handlers are the API factory's. Those that may pass with time wait in the queue for
// the player, polls are repeated, the others end.
class BriscAPIEventManager {
 public:
  BriscAPIEventManager(Ptr<IBriscAPIEventListener> listener, BriscAPIErrorQueue& queue)
      : EventListener(std::move(listener)), ErrorQueue(queue) {}
  virtual ~BriscAPIEventManager() = default;

  static BriscAPIErrorCategory ToBriscErrorCategory(int errorCode);

  virtual void ErrorHandler(IBriscAPI& api, const KorvoHttpException& exception);
  virtual void LogicalErrorHandler(IBriscAPI& api, const std::function<void()>& next);
  void CancelHandler(IBriscAPI& api);

 protected:
  void HandleRecoverableError(IBriscAPI& api);
  void TryPolling(IBriscAPI& api);

  Ptr<IBriscAPIEventListener> EventListener;
  BriscAPIErrorQueue& ErrorQueue;
};

}  // namespace Korvo
