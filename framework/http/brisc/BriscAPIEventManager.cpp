#include "framework/http/brisc/BriscAPIEventManager.h"

#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/brisc/IBriscConfig.h"

namespace Korvo {

BriscAPIErrorCategory BriscAPIEventManager::ToBriscErrorCategory(int errorCode) {
  using enum BriscAPIErrorCategory;
  if (errorCode < 10000) return FreeRange;
  if (errorCode < 20000) return LogicalError;
  if (errorCode < 21000) return Polling;
  if (errorCode < 40000) return RecoverableError;
  if (errorCode < 50000) return ClientError;
  if (errorCode > 59999) Log::Warning("[http] unknown range for BriscErrorCategory conversion: {}", errorCode);
  return ServerError;
}

void BriscAPIEventManager::ErrorHandler(IBriscAPI& api, const KorvoHttpException& exception) {
  using enum KorvoHttpException::Reason;
  switch (exception.ErrorReason()) {
    case Offline:
    case Timeout:
    case NetworkError:
    case ServerError:
      ErrorQueue.Add(api.Shared());
      EventListener->OnNetworkError(api, exception);
      break;
    case Unknown:
    case EncodeError:
    case DecodeError:
    case ClientError:
    case CallbackException: EventListener->OnNonRecoverableError(api, exception); api.Cancel();
  }
}

void BriscAPIEventManager::LogicalErrorHandler(IBriscAPI& api, const std::function<void()>& next) {
  switch (ToBriscErrorCategory(api.FirstResError()->code)) {
    case BriscAPIErrorCategory::FreeRange:
    case BriscAPIErrorCategory::LogicalError: next(); break;
    case BriscAPIErrorCategory::Polling: TryPolling(api); break;
    case BriscAPIErrorCategory::RecoverableError: HandleRecoverableError(api); break;
    case BriscAPIErrorCategory::ClientError:
    case BriscAPIErrorCategory::ServerError:
      api.MakeActive();
      if (api.EnableErrorUI()) EventListener->OnNonRecoverableError(api);
      api.Cancel();
  }
}

void BriscAPIEventManager::CancelHandler(IBriscAPI& api) {
  ErrorQueue.Remove(api);
  EventListener->OnCancel(api);
}

void BriscAPIEventManager::HandleRecoverableError(IBriscAPI& api) {
  api.MakeActive();
  if (api.Retry(false)) {
    EventListener->OnRetry(api, api.RetryStrategy()->Attempts());
  } else if (!api.EnableErrorUI()) {
    api.Cancel();
  } else {
    ErrorQueue.Add(api.Shared());
    EventListener->OnRetryExpired(api);
  }
}

void BriscAPIEventManager::TryPolling(IBriscAPI& api) {
  const auto config = DefaultContainer::Resolve<IBriscConfig>();
  const auto elapsed = static_cast<int64_t>((DateTime::Now() - *api.RequestStartTime()).TotalSeconds());
  if (elapsed >= config->GetPollingTimeout()) {
    ErrorQueue.Add(api.Shared());
    EventListener->OnRetryExpired(api);
    return;
  }
  api.MakeActive();
  KorvoCoroutine::Process(Seconds(config->GetPollingInterval()), [call = api.Shared()] {
    if (call->Active()) call->Retry(true);  // else it was cancelled meanwhile
  });
}

}  // namespace Korvo
