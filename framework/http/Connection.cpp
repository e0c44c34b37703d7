/*
 * Drives one request through a WwwOperation on the shared scheduler. Start queues the operation,
 * whose factory calls createWWW and keeps the request in www, where Close and DetachWWW can reach
 * it. The operation reports back to Finish, Fail or EndCancelled, which record the outcome, raise
 * the event and leave the closing to the next frame.
 */
#include "framework/http/Connection.h"

#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/IConnectionConfig.h"

namespace Korvo {

static float ConfiguredTimeout() {
  const auto config = DefaultContainer::Find<IConnectionConfig>();
  return config ? config->GetRequestTimeout() : ConnectionDefaultConfig().GetRequestTimeout();
}

Connection::Connection(std::string url, WebHeaders headers)
    : Url(std::move(url)), Headers(std::move(headers)), timeout(ConfiguredTimeout()) {}

Ptr<Connection> Connection::SetEventHandlers(Callback<WWW&> onFinish, Callback<const KorvoHttpException&> onError,
                                             Callback<> onCancel, Callback<WWW&> onProgress) {
  OnFinish.Add(std::move(onFinish));
  OnError.Add(std::move(onError));
  OnCancel.Add(std::move(onCancel));
  OnProgress.Add(std::move(onProgress));
  return shared_from_this();
}

// Reaches a running operation as well, and is kept for later starts.
void Connection::SetTimeout(float seconds) {
  timeout = seconds;
  if (operation) operation->SetTimeout(seconds);
}

// Replaces an earlier value of the field. createWWW reads Headers when the operation begins its
// request, so a header added after Start may come too late.
Ptr<Connection> Connection::AddHeader(const std::string& field, const std::string& value) {
  if (operation) Log::Warning("[http] Connection.AddHeader() should be called before calling Connection.Start()");
  Headers[field] = value;
  return shared_from_this();
}

Ptr<Connection> Connection::Start() {
  const auto self = shared_from_this();
  // The operation is held until the connection closes, so Start does nothing before that, even
  // from a finish handler, unless Close or Reset comes first.
  if (operation) return self;
  detached = succeeded = cancelled = false;
  lastError.reset();
  // The handlers keep the connection alive until it is closed, which drops the operation and them.
  operation = MakePtr<WwwOperation>(
      Url, [self] { return self->www = self->createWWW(); }, timeout,
      WwwOperation::Handlers{
          .onFinish = [self](WWW& request) { self->Finish(request); },
          .onError = [self](const KorvoHttpException& error) { self->Fail(error); },
          .onCancel = [self] { self->EndCancelled(); },
          .onProgress = [self](WWW& request) { self->OnProgress(request); },
      });
  ConnectionOperationScheduler::Enqueue(operation);
  return self;
}

void Connection::Cancel() {
  if (operation) {
    // The copy keeps the operation alive when a handler closes the connection in the middle of the
    // cancelling.
    Ptr(operation)->Cancel();
  } else {
    EndCancelled();
  }
}

void Connection::Close() {
  // The member is emptied before cancelling, so that handlers which run meanwhile find no
  // operation and a nested Close does not cancel it twice.
  if (const auto running = std::exchange(operation, nullptr); running && !cancelled) running->Cancel();
  if (const auto request = std::exchange(www, nullptr); request && !detached) request->Dispose();
}

void Connection::Reset() {
  // Comes before the flags are cleared, because cancelling a running operation sets cancelled
  // through EndCancelled.
  Close();
  succeeded = cancelled = false;
  lastError.reset();
}

std::shared_ptr<WWW> Connection::DetachWWW() {
  // Without a request the flag stays untouched; otherwise the first call sets it and later ones
  // get nothing.
  if (!www || std::exchange(detached, true)) return nullptr;
  return www;
}

void Connection::Finish(WWW& request) {
  succeeded = true;
  responseHeaders = request.ResponseHeaders();
  OnFinish(request);
  CloseInNextFrame();
}

void Connection::Fail(const KorvoHttpException& error) {
  // A request that timed out is not done and one that never began is null; neither has an answer
  // to read.
  if (www && www->IsDone()) {
    responseHeaders = www->ResponseHeaders();
    responseError = www->Error().value_or("");
  }
  lastError = error;
  errorStatusCode = error.StatusCode();
  OnError(error);
  CloseInNextFrame();
}

void Connection::EndCancelled() {
  cancelled = true;
  OnCancel();
  CloseInNextFrame();
}

void Connection::CloseInNextFrame() {
  // A handler may already have restarted the connection: then ended is the new operation, which is
  // not done and stays open. If the restart comes later, before the next frame, operation differs
  // from ended and is left alone too.
  KorvoCoroutine::Process(NextFrame(), [self = shared_from_this(), ended = operation] {
    const bool isResumed = ended && !ended->IsDone();
    if (self->operation == ended && !isResumed) self->Close();
  });
}

std::string Connection::ToString() const { return std::string(DebugName()) + " " + Url; }

Ptr<GetConnection> GetConnection::Create(const std::string& url, const WebHeaders& headers) {
  // The constructor is protected, out of reach for make_shared. Start needs the shared owner for
  // shared_from_this.
  return std::shared_ptr<GetConnection>(new GetConnection(url, headers));
}
std::shared_ptr<WWW> GetConnection::createWWW() {
  Headers["User-Agent"] = UserAgent::GetUserAgent();
  return std::make_shared<WWW>(Url, std::nullopt, Headers);
}

Ptr<PostConnection> PostConnection::Create(const std::string& url, const WebHeaders& headers) {
  return Create(url, {}, headers);
}
Ptr<PostConnection> PostConnection::Create(const std::string& url, std::string postData, const WebHeaders& headers) {
  return std::shared_ptr<PostConnection>(new PostConnection(url, std::move(postData), headers));
}
std::shared_ptr<WWW> PostConnection::createWWW() {
  Headers["User-Agent"] = UserAgent::GetUserAgent();
  // The data is copied, not moved, so that a restarted connection can send it again.
  return std::make_shared<WWW>(Url, postData.empty() ? std::string(1, '\0') : postData, Headers);
}

Ptr<LoadFromCacheOrDownloadConnection> LoadFromCacheOrDownloadConnection::Create(const std::string& url,
                                                                                 std::string hash, uint32_t crc) {
  return std::shared_ptr<LoadFromCacheOrDownloadConnection>(
      new LoadFromCacheOrDownloadConnection(url, std::move(hash), crc));
}
Ptr<LoadFromCacheOrDownloadConnection> LoadFromCacheOrDownloadConnection::Create(const std::string& url, int version,
                                                                                 uint32_t crc) {
  return Create(url, std::to_string(version), crc);  // as long as a check sum it would be taken for one
}

}  // namespace Korvo
