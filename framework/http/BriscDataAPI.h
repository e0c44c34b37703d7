#pragma once
#include "framework/http/BriscAPIFactory.h"

namespace Korvo {

// Calls the game's API:
//
//   BriscDataAPI::Post<CreateTokenRes>(url, CreateTokenReq{}, [](const CreateTokenRes& answer) { … });
//
// The request is a record, or std::nullopt for a call without one. The callbacks take what they want to know: the call
// itself, the whole answer, or only its record; that for errors of the server may take (first error, record) instead.
// The one for transport errors, when given, replaces the common error handling of this call.
class BriscDataAPI {
 public:
  static std::string GetURL(std::string_view urlPath);

  template <class TRes = BriscEmptyRes, class Req, class Success = std::nullptr_t, class LogicalError = std::nullptr_t>
  static auto Post(const std::string& url, Req request, Success onSuccess = {}, LogicalError onLogicalError = {},
                   std::function<void()> onCancel = {},
                   std::function<void(IBriscAPI&, const KorvoHttpException&)> onError = {}) {
    using TReq = std::conditional_t<std::is_same_v<Req, std::nullopt_t>, BriscEmptyReq, Req>;
    auto call = Factory().template Create<TRes, TReq>(url, std::optional<TReq>(std::move(request)));
    using Call = BriscMsgPackAPI<TReq, TRes>;
    call->OnSuccess = Adapt<Call>(std::move(onSuccess));
    call->OnLogicalError = Adapt<Call>(std::move(onLogicalError));
    if (onCancel) call->OnCancel = [onCancel = std::move(onCancel)](Call&) { onCancel(); };
    call->OnError = std::move(onError);
    call->Start();
    return call;
  }

 private:
  static IBriscAPIFactory& Factory();

  template <class Call, class F>
  static std::function<void(Call&)> Adapt(F callback) {
    if constexpr (std::is_null_pointer_v<F> || std::is_invocable_v<F&, Call&>) {
      return callback;
    } else if constexpr (std::is_invocable_v<F&, decltype(*Call::ResponseContainer)>) {
      return [callback = std::move(callback)](Call& call) mutable { callback(*call.ResponseContainer); };
    } else if constexpr (std::is_invocable_v<F&, decltype(std::declval<Call&>().ResponsePayload())>) {
      return [callback = std::move(callback)](Call& call) mutable { callback(call.ResponsePayload()); };
    } else {
      return [callback = std::move(callback)](Call& call) mutable {
        callback(*call.FirstResError(), call.ResponsePayload());
      };
    }
  }
};

}  // namespace Korvo
