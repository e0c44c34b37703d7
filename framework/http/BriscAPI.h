#pragma once
#include "framework/http/AwaitedAnswer.h"
#include "framework/http/BriscBody.h"
#include "framework/http/Connection.h"
#include "framework/http/IBriscAPI.h"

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

  BriscAPIHandlers Handlers;
  // In place of the handlers' transport-error handler.
  std::function<void(IBriscAPI&, const KorvoHttpException&)> OnError;

 protected:
  using Container = std::shared_ptr<BriscResContainer<>>;

  explicit BriscAPI(std::string url) : url(std::move(url)) {}
  virtual std::string EncodeRequest() const = 0;
  // Runs beside the main thread and touches nothing of the call.
  using Decoder = Container (*)(std::string_view body, std::string_view url, std::string& error);
  virtual Decoder GetDecoder() const = 0;
  virtual void SetAnswer(const Container& answer) = 0;  // none before an attempt
  virtual void CallSuccess() = 0;
  virtual void CallLogicalError() = 0;
  virtual void CallCancel() = 0;

 private:
  void Post();
  std::string EncodeAndSign();
  void Finish(const std::string& body, const WebHeaders& headers, int status);
  void Dispatch(const Container& answer);
  void FailInTransport(const KorvoHttpException& error);
  void FailInDecoding(const std::string& reason);
  void EndAsCancelled();

  std::string url;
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

// A call with its records.
template <class TReq, class TRes>
class BriscMsgPackAPI : public BriscAPI {
 public:
  BriscMsgPackAPI(std::string url, std::optional<TReq> request)
      : BriscAPI(std::move(url)), RequestContainer(std::move(request)) {}

  const BriscReqContainer<TReq> RequestContainer;
  // Of the last answer; without one, and for an answer without a payload, an empty record.
  std::shared_ptr<const BriscResContainer<TRes>> ResponseContainer;
  const TRes& ResponsePayload() const {
    static const TRes& none = *new TRes;
    return ResponseContainer && ResponseContainer->payload ? *ResponseContainer->payload : none;
  }

  std::function<void(BriscMsgPackAPI&)> OnSuccess;
  std::function<void(BriscMsgPackAPI&)> OnLogicalError;
  std::function<void(BriscMsgPackAPI&)> OnCancel;

 protected:
  std::string EncodeRequest() const override { return BriscBody::Encode(RequestContainer); }
  Decoder GetDecoder() const override {
    return [](std::string_view body, std::string_view url, std::string& error) -> Container {
      auto answer = BriscBody::Decode<TRes>(body, url, error);
      return answer ? std::make_shared<BriscResContainer<TRes>>(std::move(*answer)) : nullptr;
    };
  }
  void SetAnswer(const Container& answer) override {
    ResponseContainer = std::static_pointer_cast<const BriscResContainer<TRes>>(answer);
  }
  void CallSuccess() override {
    if (OnSuccess) OnSuccess(*this);
  }
  void CallLogicalError() override {
    if (OnLogicalError) OnLogicalError(*this);
  }
  void CallCancel() override {
    if (OnCancel) OnCancel(*this);
  }
};

// A task can wait for a call, repeated attempts included:
//
//   const auto guild = co_await GuildApi::GetGuild(guildId);
//   if (!guild) co_return;  // the server refused, or the call was given up
template <class TReq, class TRes>
class CallWaiting final : public WaitFor<CallWaiting<TReq, TRes>> {
 public:
  explicit CallWaiting(const Ptr<BriscMsgPackAPI<TReq, TRes>>& call) : call(call) {}
  bool IsOver() override { return call->IsDone(); }
  AwaitedAnswer<TRes> await_resume() const {
    const auto& answer = call->ResponseContainer;
    if (!answer || answer->HasError()) return {};
    return std::shared_ptr<const TRes>(answer, &call->ResponsePayload());
  }

 private:
  Ptr<BriscMsgPackAPI<TReq, TRes>> call;
};
template <class TReq, class TRes>
CallWaiting<TReq, TRes> operator co_await(const Ptr<BriscMsgPackAPI<TReq, TRes>>& call) {
  return CallWaiting<TReq, TRes>(call);
}

}  // namespace Korvo
