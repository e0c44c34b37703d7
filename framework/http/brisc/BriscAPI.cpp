#include "framework/http/brisc/BriscAPI.h"

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/http/util/ActionTime.h"

namespace Korvo {

static constexpr const char* envelopeType = "application/x-msgpack";

BriscAPI::BriscAPI(std::string url, RequestPayload request, const ValueType& answerType)
    : RequestContainer(request.Pack()), url(std::move(url)), answerType(answerType) {}

BriscAPI::~BriscAPI() = default;

const BriscResContainer<>* BriscAPI::ResponseContainer() const {
  return lastAnswer ? &lastAnswer->Container() : nullptr;
}

const void* BriscAPI::ResponsePayload() const {
  if (lastAnswer && lastAnswer->Payload()) return lastAnswer->Payload();
  if (!emptyAnswer) emptyAnswer = std::make_shared<AnswerEnvelope>(answerType);
  return emptyAnswer->Payload();
}

std::shared_ptr<const void> BriscAPI::SharedPayload() const {
  if (!lastAnswer || lastAnswer->Container().HasError()) return nullptr;
  const void* payload = ResponsePayload();
  return {lastAnswer->Payload() ? lastAnswer : emptyAnswer, payload};
}

void BriscAPI::Start() {
  if (requesting) {
    Log::Warning("[http] cannot BriscAPI.Start(); previous request is in progress");
    return;
  }
  if (!requestStartTime) requestStartTime = DateTime::Now();
  lastAnswer = nullptr;
  firstResError.reset();
  lastError.reset();
  httpErrorStatusCode = 0;
  active = requesting = true;
  attempt++;
  KorvoCoroutine::RunInMainThread([self = shared_from_this()] { self->Post(); });
}

void BriscAPI::Post() {
  if (!requesting) return;  // cancelled before its turn on the main thread
  const auto self = shared_from_this();
  std::string body = EncodeAndSign();
  connection = PostConnection::Create(url, std::move(body), requestHeader);
  connection->SetEventHandlers([self](WWW& www) { self->Finish(www.Bytes(), www.ResponseHeaders(), 0); },
                               [self](const KorvoHttpException& error) { self->FailInTransport(error); },
                               [self] { self->EndAsCancelled(); },
                               [self](WWW& www) {
                                 if (self->Handlers.DefaultProgressHandler) self->Handlers.DefaultProgressHandler(www);
                               });
  connection->Start();
}

// What can't be encoded goes out as an empty body, and unsigned what can't be signed: the server then refuses the call.
std::string BriscAPI::EncodeAndSign() {
  std::string body;
  requestHeader.erase(SignatureHeader);  // of the last attempt
  Protect(("encoding the request for " + url).c_str(), [&] {
    body = BriscBody::Encode(RequestContainer);
    if (Handlers.DefaultSignHandler) Handlers.DefaultSignHandler(*this, body);
  });
  return body;
}

static std::shared_ptr<AnswerEnvelope> Decode(std::string_view body, const ValueType& type, std::string_view url,
                                              std::string& error) {
  const auto packed = BriscBody::Decipher(body, error);
  if (!packed) return nullptr;
  BriscBody::LogAnswer(*packed, url);
  auto answer = std::make_shared<AnswerEnvelope>(type);
  return answer->Unpack(*packed, error) ? answer : nullptr;
}

void BriscAPI::Finish(const std::string& body, const WebHeaders& headers, int status) {
  requesting = false;
  connection = nullptr;  // its handlers hold the call
  responseHeader = headers;
  httpErrorStatusCode = status;
  if (headers.contains("X-ACTION-FINISHED")) ActionTime::Update();
  if (const auto token = headers.find("X-ACTION-TOKEN"); token != headers.end())
    BriscUserInfo::actionToken = token->second;

  const auto read = [self = shared_from_this(), type = &answerType, body, url = url, number = attempt] {
    std::string error;
    Envelope answer;
    try {
      answer = Decode(body, *type, url, error);
    } catch (const std::exception& e) {
      error = e.what();
    }
    KorvoCoroutine::RunInMainThread([=] {
      if (number != self->attempt) return;
      if (answer)
        self->Dispatch(answer);
      else
        self->FailInDecoding(error);
    });
  };
  // Another thread's result costs a frame, and most answers are read in a hundredth of that.
  constexpr size_t largestReadAtOnce = 16 * 1024;
  if (body.size() <= largestReadAtOnce)
    Protect("an answer", read);
  else
    Background::Run(read);
}

void BriscAPI::Dispatch(Envelope envelope) {
  active = false;
  lastAnswer = envelope;
  const BriscResContainer<>& answer = envelope->Container();
  if (Handlers.DefaultFinishHandler) Handlers.DefaultFinishHandler(*this);
  if (!answer.HasError()) {
    if (OnSuccess) OnSuccess(*this);
    return;
  }
  firstResError = answer.errors.front();
  if (Handlers.DefaultLogicalErrorHandler) {
    Handlers.DefaultLogicalErrorHandler(*this, [self = shared_from_this()] { self->CallLogicalError(); });
  } else {
    CallLogicalError();
  }
}

void BriscAPI::CallLogicalError() {
  if (OnLogicalError) OnLogicalError(*this);
}

// The call stays active: the error policy decides whether it gets another attempt or is cancelled.
void BriscAPI::FailInDecoding(const std::string& reason) {
  Log::Error("The answer of {} can't be read: {}", url, reason);
  lastError.emplace(KorvoHttpException::Reason::DecodeError, url, std::make_exception_ptr(std::runtime_error(reason)));
  if (Handlers.DefaultErrorHandler) Handlers.DefaultErrorHandler(*this, KorvoHttpException(*lastError));
}

void BriscAPI::FailInTransport(const KorvoHttpException& error) {
  requesting = false;
  connection = nullptr;
  // The server may name its errors in an envelope. What a broken connection left of one says nothing.
  const auto type = error.ResponseHeaders().find("Content-Type");
  if (error.StatusCode() && type != error.ResponseHeaders().end() && type->second == envelopeType) {
    Finish(error.Response(), error.ResponseHeaders(), error.StatusCode());
    return;
  }
  lastError = error;
  if (OnError) {
    active = false;  // whoever takes the error himself decides about another attempt himself
    OnError(*this, error);
  } else if (Handlers.DefaultErrorHandler) {
    Handlers.DefaultErrorHandler(*this, error);
  }
}

bool BriscAPI::Retry(bool force) {
  if (!force) {
    const auto goAhead = [self = shared_from_this(), number = attempt] {
      if (number == self->attempt) self->Start();  // else it was cancelled or started again meanwhile
    };
    return retryStrategy && retryStrategy->MakeChance(goAhead);
  }
  Start();
  return true;
}

void BriscAPI::Cancel() {
  if (requesting && connection) {
    Ptr(connection)->Cancel();
  } else {
    EndAsCancelled();
  }
}

void BriscAPI::EndAsCancelled() {
  const bool hasEnded = requestStartTime && IsDone();
  requesting = active = false;
  connection = nullptr;
  attempt++;
  if (Handlers.DefaultCancelHandler) Handlers.DefaultCancelHandler(*this);
  if (!hasEnded && OnCancel) OnCancel(*this);
}

}  // namespace Korvo
