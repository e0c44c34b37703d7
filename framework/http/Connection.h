#pragma once
#include <memory>
#include <optional>
#include <string>

#include "framework/common/SharedEvent.h"
#include "framework/http/ConnectionOperation.h"

namespace Korvo {

// One HTTP exchange. It may be started again after its end. Handlers run on the main thread, at most one of finish,
// error and cancel for each start; the request is given free in the frame after that, unless it was detached.
class Connection : public std::enable_shared_from_this<Connection> {
 public:
  virtual ~Connection() = default;

  const std::string Url;
  WebHeaders Headers;

  SharedEvent<WWW&> OnFinish;
  SharedEvent<const KorvoHttpException&> OnError;
  SharedEvent<> OnCancel;
  SharedEvent<WWW&> OnProgress;
  Ptr<Connection> SetEventHandlers(Callback<WWW&> onFinish, Callback<const KorvoHttpException&> onError = {},
                                   Callback<> onCancel = {}, Callback<WWW&> onProgress = {});

  float Timeout() const { return timeout; }
  void SetTimeout(float seconds);
  Ptr<Connection> AddHeader(const std::string& field, const std::string& value);

  Ptr<Connection> Start();
  void Cancel();
  void Close();
  void Reset();
  // Leaves the request to the caller when the connection closes; none when there is none or it was taken already.
  std::shared_ptr<WWW> DetachWWW();

  bool Succeeded() const { return succeeded; }
  bool Cancelled() const { return cancelled; }
  bool IsDone() const { return succeeded || cancelled || lastError; }
  const std::optional<KorvoHttpException>& LastError() const { return lastError; }
  int ErrorStatusCode() const { return errorStatusCode; }
  const WebHeaders& ResponseHeaders() const { return responseHeaders; }
  const std::string& ResponseError() const { return responseError; }

  std::string ToString() const;

 protected:
  Connection(std::string url, WebHeaders headers);
  virtual std::shared_ptr<WWW> createWWW() = 0;
  virtual const char* DebugName() const = 0;

 private:
  void Finish(WWW& request);
  void Fail(const KorvoHttpException& error);
  void EndCancelled();
  void CloseInNextFrame();

  float timeout;
  WebHeaders responseHeaders;
  std::string responseError;
  int errorStatusCode = 0;
  bool detached = false, succeeded = false, cancelled = false;
  std::optional<KorvoHttpException> lastError;
  Ptr<WwwOperation> operation;
  std::shared_ptr<WWW> www;
};

class GetConnection : public Connection {
 public:
  static Ptr<GetConnection> Create(const std::string& url, const WebHeaders& headers = {});

 protected:
  using Connection::Connection;
  std::shared_ptr<WWW> createWWW() override;
  const char* DebugName() const override { return "GetConnection"; }
};

class PostConnection : public Connection {
 public:
  // Without data a single zero byte is sent.
  static Ptr<PostConnection> Create(const std::string& url, const WebHeaders& headers = {});
  static Ptr<PostConnection> Create(const std::string& url, std::string postData, const WebHeaders& headers);

 protected:
  PostConnection(const std::string& url, std::string postData, const WebHeaders& headers)
      : Connection(url, headers), postData(std::move(postData)) {}
  std::shared_ptr<WWW> createWWW() override;
  const char* DebugName() const override { return "PostConnection"; }

 private:
  std::string postData;
};

// An asset bundle by the hash of its content or by a version, from the cache when that has it. Its request's Bundle()
// gives it.
class LoadFromCacheOrDownloadConnection : public Connection {
 public:
  static Ptr<LoadFromCacheOrDownloadConnection> Create(const std::string& url, std::string hash, uint32_t crc = 0);
  static Ptr<LoadFromCacheOrDownloadConnection> Create(const std::string& url, int version, uint32_t crc = 0);
  static Ptr<LoadFromCacheOrDownloadConnection> Get(const std::string& url) { return Create(url, 0); }

 protected:
  LoadFromCacheOrDownloadConnection(const std::string& url, std::string hash, uint32_t crc)
      : Connection(url, {}), hash(std::move(hash)), crc(crc) {}
  std::shared_ptr<WWW> createWWW() override { return WWW::LoadFromCacheOrDownload(Url, hash, crc); }
  const char* DebugName() const override { return "LoadFromCacheOrDownloadConnection"; }

 private:
  std::string hash;
  uint32_t crc;
};

}  // namespace Korvo
