#pragma once
#include "framework/http/brisc/BriscAPIFactory.h"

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

  using OnCall = std::function<void(BriscAPI&)>;
  using OnTransportError = std::function<void(IBriscAPI&, const KorvoHttpException&)>;

  template <class TRes = BriscEmptyRes, class Req, class Success = std::nullptr_t, class LogicalError = std::nullptr_t>
  static CallWith<Req, TRes> Post(const std::string& url, const Req& request, Success onSuccess = {},
                                  LogicalError onLogicalError = {}, std::function<void()> onCancel = {},
                                  OnTransportError onError = {}) {
    return CallWith<Req, TRes>(PostAny(url, request, valueType<TRes>, Adapt<TRes>(std::move(onSuccess)),
                                       Adapt<TRes>(std::move(onLogicalError)), std::move(onCancel),
                                       std::move(onError)));
  }
  // The same for an answer whose class is known at run time only.
  static AnyCall PostAny(const std::string& url, RequestPayload request, const ValueType& answerType, OnCall onSuccess,
                         OnCall onLogicalError, std::function<void()> onCancel, OnTransportError onError);

 private:
  template <class TRes, class F>
  static OnCall Adapt(F callback) {
    if constexpr (std::is_null_pointer_v<F> || std::is_invocable_v<F&, BriscAPI&>) {
      return callback;
    } else {
      return [callback = std::move(callback)](BriscAPI& call) mutable {
        const TRes& record = *static_cast<const TRes*>(call.ResponsePayload());
        if constexpr (std::is_invocable_v<F&, const TRes&>) {
          callback(record);
        } else if constexpr (std::is_invocable_v<F&, const BriscResError&, const TRes&>) {
          callback(*call.FirstResError(), record);
        } else {
          callback(*static_cast<const BriscResContainer<TRes>*>(call.ResponseContainer()));
        }
      };
    }
  }
};

}  // namespace Korvo
