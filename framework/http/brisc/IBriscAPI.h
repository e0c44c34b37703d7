#pragma once
#include <optional>

#include "engine/core/Ptr.h"
#include "engine/data/DateTime.h"
#include "framework/http/KorvoHttpException.h"
#include "framework/http/RetryStrategy.h"
#include "framework/http/brisc/BriscResContainer.h"

namespace Korvo {

// One call of the game's API, whatever its records are: what the error policy and the handlers of every call see.
class IBriscAPI {
 public:
  virtual ~IBriscAPI() = default;

  static constexpr const char* SignatureHeader = "X-post-signature";

  virtual Ptr<IBriscAPI> Shared() = 0;  // for those who keep the call

  virtual const std::string& Url() const = 0;
  virtual WebHeaders& RequestHeader() = 0;
  virtual Ptr<IRetryStrategy> RetryStrategy() const = 0;
  virtual void SetRetryStrategy(Ptr<IRetryStrategy> strategy) = 0;
  // The device's time at the first start; later attempts keep it.
  virtual std::optional<DateTime> RequestStartTime() const = 0;

  virtual const WebHeaders& ResponseHeader() const = 0;
  virtual int HttpErrorStatusCode() const = 0;             // 0 below 400
  virtual const BriscResError* FirstResError() const = 0;  // none while the finish handler runs
  // Why the last attempt gave no answer; stays when the call is given up for it.
  virtual const std::optional<KorvoHttpException>& LastError() const = 0;

  virtual void Start() = 0;
  // Keeps the call open after a failure, for another attempt.
  virtual void MakeActive() = 0;
  virtual bool Active() const = 0;
  // Forced: at once. Otherwise as the strategy has it; false when no attempt is left.
  virtual bool Retry(bool force) = 0;
  // Ends the call; its cancel callback runs, now or when the connection has ended.
  virtual void Cancel() = 0;

  // Whether the player is shown what went wrong; without it a failed call ends silently.
  virtual bool EnableErrorUI() const = 0;
  virtual void SetEnableErrorUI(bool value) = 0;
};

}  // namespace Korvo
