/*
 * Sorts failed calls by what may follow. Transport failures come in through ErrorHandler and are
 * sorted by the exception's reason, answers that carry an error through LogicalErrorHandler by the
 * code of the first one. From there a call is handed to its own feature through `next`, polled,
 * treated as recoverable, or cancelled, with or without word to the player.
 */
#include "game/net/common/LuskoAPIEventManager.h"

#include "game/config/AppConfig.h"

namespace Varek::Net::Http::Common {

namespace {

constexpr int lastSystemCode = 2999;  // maintenance, updates and the like, whatever was called
constexpr int refusedCode = 48006;    // told to the player even when the call wants no popups

}  // namespace

BriscAPIErrorCategory LuskoAPIEventManager::ToBriscErrorCategory(int errorCode) {
  // The lower bound is excluded: 900'001 to 900'003 are free range, while 900'000 is left to the
  // base class.
  if (errorCode > 900'000 && errorCode <= 900'003) return BriscAPIErrorCategory::FreeRange;
  return BriscAPIEventManager::ToBriscErrorCategory(errorCode);
}

void LuskoAPIEventManager::ErrorHandler(IBriscAPI& api, const KorvoHttpException& exception) {
  using enum KorvoHttpException::Reason;
  switch (exception.ErrorReason()) {
    case Offline:
    case Timeout:
    case NetworkError:
      // The call is queued before the listener is told, so a listener that looks into the queue
      // finds it there.
      ErrorQueue.Add(api.Shared());
      EventListener->OnNetworkError(api, exception);
      break;
    case ServerError:
    case DecodeError: HandleRecoverableError(api); break;
    case Unknown:
    case EncodeError:
    case ClientError:
    case CallbackException: EventListener->OnNonRecoverableError(api, exception); api.Cancel();
  }
}

void LuskoAPIEventManager::LogicalErrorHandler(IBriscAPI& api, const std::function<void()>& next) {
  // The answer must hold an error, because the first one is read without a check.
  const int code = api.FirstResError()->code;
  // Tested before the category, so 2999 and 48006 are refused whatever category they have, while
  // 3000 goes on to the switch.
  if (code <= lastSystemCode || code == refusedCode) return Refuse(api);
  switch (ToBriscErrorCategory(code)) {
    case BriscAPIErrorCategory::FreeRange:
    case BriscAPIErrorCategory::LogicalError: return next();
    case BriscAPIErrorCategory::Polling: return TryPolling(api);
    case BriscAPIErrorCategory::RecoverableError:
    case BriscAPIErrorCategory::ServerError: return HandleRecoverableError(api);
    case BriscAPIErrorCategory::ClientError: return HandleClientError(api, next);
  }
}

// The test for popups comes first: a quiet call is cancelled without a word even for the ban code,
// and `next` is not run.
void LuskoAPIEventManager::HandleClientError(IBriscAPI& api, const std::function<void()>& next) {
  if (!api.EnableErrorUI()) {
    api.MakeActive();
    api.Cancel();
  } else if (api.FirstResError()->code == Config::AppConfig::BanCode) {
    next();
  } else {
    Refuse(api);
  }
}

// The player is told; for whoever called, the call ends as one that was given up.
void LuskoAPIEventManager::Refuse(IBriscAPI& api) {
  api.MakeActive();
  EventListener->OnNonRecoverableError(api);
  api.Cancel();
}

}  // namespace Varek::Net::Http::Common
