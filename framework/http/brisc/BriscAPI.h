#pragma once
#include "framework/http/AwaitedAnswer.h"
#include "framework/http/Connection.h"
#include "framework/http/brisc/BriscBody.h"
#include "framework/http/brisc/BriscPayload.h"
#include "framework/http/brisc/IBriscAPI.h"

namespace Korvo {

// What a call does at its turning points unless it has something of its own.
struct BriscAPIHandlers {
  std::function<void(IBriscAPI&)> DefaultFinishHandler;
  // Decides whether the caller hears of the server's errors, by calling next.
  std::function<void(IBriscAPI&, std::function<void()> next)> DefaultLogicalErrorHandler;
  std::function<void(IBriscAPI&, const KorvoHttpException&)> DefaultErrorHandler;
  std::function<void(IBriscAPI&)> DefaultCancelHandler;
  std::function<void(WWW&)> DefaultProgressHandler;
  std::function<void(IBriscAPI&, const std::string& body)> DefaultSignHandler;
};

// The road of a call, the same for all records: it encodes the envelope, posts it, has the answer decoded beside the
// main thread and ends in exactly one of success, logical error, transport error and cancel. A repeated attempt sends
// the same envelope: the identity, token and time of the moment in which the call was made.
class BriscAPI : public IBriscAPI, public std::enable_shared_from_this<BriscAPI> {
 public:
  BriscAPI(std::string url, RequestPayload request, const ValueType& answerType);
  ~BriscAPI() override;

  Ptr<IBriscAPI> Shared() override { return shared_from_this(); }
  const std::string& Url() const override { return url; }
  WebHeaders& RequestHeader() override { return requestHeader; }
  Ptr<IRetryStrategy> RetryStrategy() const override { return retryStrategy; }
  void SetRetryStrategy(Ptr<IRetryStrategy> strategy) override { retryStrategy = std::move(strategy); }
  std::optional<DateTime> RequestStartTime() const override { return requestStartTime; }
  const WebHeaders& ResponseHeader() const override { return responseHeader; }
  int HttpErrorStatusCode() const override { return httpErrorStatusCode; }
  const BriscResError* FirstResError() const override { return firstResError ? &*firstResError : nullptr; }
  const std::optional<KorvoHttpException>& LastError() const override { return lastError; }

  void Start() override;
  void MakeActive() override { active = true; }
  bool Active() const override { return active; }
  bool Retry(bool force) override;
  void Cancel() override;
  bool IsDone() const { return !requesting && !active; }  // for tasks that wait for the call

  bool EnableErrorUI() const override { return enableErrorUI; }
  void SetEnableErrorUI(bool value) override { enableErrorUI = value; }

  // The record of the last answer; without one, and for an answer without a payload, an empty record.
  const void* ResponsePayload() const;
  // The same for who keeps it; none unless the call has succeeded.
  std::shared_ptr<const void> SharedPayload() const;

  const BriscReqContainer<Packed> RequestContainer;
  const BriscResContainer<>* ResponseContainer() const;  // of the last answer; null without one

  BriscAPIHandlers Handlers;
  std::function<void(BriscAPI&)> OnSuccess;
  std::function<void(BriscAPI&)> OnLogicalError;
  std::function<void(BriscAPI&)> OnCancel;
  // In place of the handlers' transport-error handler.
  std::function<void(IBriscAPI&, const KorvoHttpException&)> OnError;

 private:
  using Envelope = std::shared_ptr<const AnswerEnvelope>;

  void Post();
  std::string EncodeAndSign();
  void Finish(const std::string& body, const WebHeaders& headers, int status);
  void Dispatch(Envelope answer);
  void CallLogicalError();
  void FailInTransport(const KorvoHttpException& error);
  void FailInDecoding(const std::string& reason);
  void EndAsCancelled();

  std::string url;
  const ValueType& answerType;
  Envelope lastAnswer;
  mutable Envelope emptyAnswer;
  WebHeaders requestHeader;
  Ptr<IRetryStrategy> retryStrategy;
  std::optional<DateTime> requestStartTime;
  WebHeaders responseHeader;
  int httpErrorStatusCode = 0;
  std::optional<BriscResError> firstResError;
  std::optional<KorvoHttpException> lastError;
  Ptr<Connection> connection;
  int attempt = 0;  // an answer that is still being decoded when the call is cancelled or restarted comes too late
  bool active = false, requesting = false, enableErrorUI = true;
};

using AnyCall = Ptr<BriscAPI>;

template <class TRes>
class CallWaiting final : public WaitFor<CallWaiting<TRes>> {
 public:
  explicit CallWaiting(const AnyCall& call) : call(call) {}
  bool IsOver() override { return call->IsDone(); }
  AwaitedAnswer<TRes> await_resume() const { return std::static_pointer_cast<const TRes>(call->SharedPayload()); }

 private:
  AnyCall call;
};

// A call with the classes of its records. A task can wait for it, repeated attempts included:
//
//   const auto guild = co_await GuildApi::GetGuild(guildId);
//   if (!guild) co_return;  // the server refused, or the call was given up
template <class TReq, class TRes>
class BriscMsgPackAPI : public AnyCall {
 public:
  BriscMsgPackAPI() = default;
  BriscMsgPackAPI(std::nullptr_t) {}
  explicit BriscMsgPackAPI(const AnyCall& call) : AnyCall(call) {}

  const TRes& ResponsePayload() const { return *static_cast<const TRes*>((*this)->ResponsePayload()); }
  CallWaiting<TRes> operator co_await() const { return CallWaiting<TRes>(*this); }
};

// The call that is made with such a request.
template <class Request, class TRes>
using CallWith = BriscMsgPackAPI<std::conditional_t<__is_same(Request, std::nullopt_t), BriscEmptyReq, Request>, TRes>;

}  // namespace Korvo
