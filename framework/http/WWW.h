#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Ptr.h"
#include "engine/net/WebRequest.h"
#include "framework/Korvo.h"

namespace Engine {
class AssetBundle;
}

namespace Korvo {

// A web request as the connections use it. Can be awaited. file:// addresses are read at once, but only within the
// client's assets, downloaded files and bundles.
class WWW {
 public:
  explicit WWW(const std::string& url) : WWW(url, std::nullopt, {}) {}
  // POST with data, GET without.
  WWW(const std::string& url, const std::optional<std::string>& postData, const WebHeaders& headers);

  // An asset bundle by the hash of its content: from the cache if that has it, else fetched and cached. A check sum
  // other than 0 is that of the whole file.
  static std::shared_ptr<WWW> LoadFromCacheOrDownload(const std::string& url, const std::string& hash,
                                                      uint32_t crc = 0);

  const std::string& Url() const { return url; }
  bool IsDone() const { return !request || request->IsDone(); }
  int64_t BytesDownloaded() const;
  int64_t BytesMoved() const { return request ? request->BytesMoved() : 0; }  // in both directions
  float Progress() const;                                                     // of the download

  // What failed: the exchange itself, or "404 dummy" for an answer with a status of 400 or more. None while it runs.
  std::optional<std::string> Error() const;
  int ErrorStatusCode() const;
  bool HasErrorStatusCode() const { return ErrorStatusCode() > 399; }
  // With the entry "STATUS". Empty while it runs.
  const WebHeaders& ResponseHeaders() const;
  // Empty while it runs, and when no whole answer came.
  const std::string& Bytes() const;
  const std::string& Text() const { return Bytes(); }
  // None when what came is no bundle.
  const Ptr<AssetBundle>& Bundle();

  void Dispose() { request.reset(); }

  auto operator co_await() const {
    return Until([this] { return IsDone(); });
  }

 private:
  WWW(Ptr<AssetBundle> cached, const std::string& url) : url(url), bundle(std::move(cached)) {}

  std::string url;
  std::unique_ptr<WebRequest> request;  // none for a file and a cached bundle
  std::optional<std::string> file;
  Ptr<AssetBundle> bundle;
  std::string bundleHash;  // under which the cache gets it
  uint32_t bundleCrc = 0;
  mutable std::optional<WebHeaders> responseHeaders;
};

// The name under which the client shows itself to web servers.
class UserAgent {
 public:
  static const std::string& GetUserAgent();
  static void SetProductName(std::string value);
  static void SetBundleVersion(std::string value);
};

}  // namespace Korvo
