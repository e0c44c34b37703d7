/*
 * Loads what an address names and offers its bytes, headers, error or asset bundle through one
 * object. A file address is read whole in the constructor, from the client's own folders alone;
 * other addresses become a WebRequest whose state the methods ask. A bundle comes from the cache,
 * or is checked, opened and then stored there in the background. An exception can take over what a
 * finished exchange knew, and the user agent text is put together from parts that are set
 * separately.
 */
#include "framework/http/WWW.h"

#include <zlib.h>

#include <charconv>

#include "engine/assets/AssetBundle.h"
#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/common/EngineApplicationVariables.h"
#include "framework/http/KorvoHttpException.h"

namespace Korvo {

// An address may come from a server, which has no business with the rest of the device.
static std::optional<std::string> ReadOwnFile(std::string_view path) {
  for (const std::string& folder :
       {EngineApplicationVariables::streamingAssetsPath(), EngineApplicationVariables::persistentDataPath(),
        DataFolders::Path(DataFolder::Bundles)}) {
    // The added slash keeps "/data2/x" from counting as a file in "/data".
    if (!path.starts_with(folder + "/")) continue;
    // The first folder that matches decides. If SafeJoin refuses the rest of the path, the other
    // folders aren't tried.
    const auto checked = SafeJoin(folder, path.substr(folder.size() + 1));
    return checked ? ReadFile(*checked) : std::nullopt;
  }
  Log::Error("{} lies outside the client's folders", path);
  return std::nullopt;
}

WWW::WWW(const std::string& url, const std::optional<std::string>& postData, const WebHeaders& headers) : url(url) {
  if (url.starts_with("file://")) {
    file = ReadOwnFile(std::string_view(url).substr(7));
    return;
  }
  WebRequest::Options options{.url = url, .method = postData ? "POST" : "GET", .headers = headers};
  // An empty text still makes a POST; only a missing one means GET.
  if (postData) {
    options.body = *postData;
    // try_emplace leaves a content type alone that the caller has given under this name.
    options.headers.try_emplace("Content-Type", "application/x-www-form-urlencoded");
  }
  request = std::make_unique<WebRequest>(std::move(options));
}

std::shared_ptr<WWW> WWW::LoadFromCacheOrDownload(const std::string& url, const std::string& hash, uint32_t crc) {
  auto cached = AssetBundleCache::Load(url, hash);
  // A cached bundle comes with neither a request nor a file, so the other methods must cope with
  // both missing.
  const auto www = std::shared_ptr<WWW>(cached ? new WWW(std::move(cached), url) : new WWW(url));
  www->bundleHash = hash;
  www->bundleCrc = crc;
  return www;
}

const Ptr<AssetBundle>& WWW::Bundle() {
  // An opened bundle is returned again as it is. After a failure it remains null, so the next call
  // checks the bytes once more.
  if (bundle || !IsDone() || Error()) return bundle;
  const auto& bytes = Bytes();
  // A check sum of 0 means that none was given. Both checks come before Open, so bytes that fail
  // them are neither opened nor stored.
  if ((bundleCrc && crc32_z(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()) != bundleCrc) ||
      !AssetBundleCache::Matches(bytes, bundleHash)) {
    Log::Error("{} has another check sum than it should", url);
    return bundle;
  }
  bundle = AssetBundle::Open(bytes, url);
  // Only a bundle that opened and has a hash is stored. The task gets its own copy of the bytes,
  // as this object may be gone before it runs.
  if (bundle && !bundleHash.empty())
    Background::Run([url = url, hash = bundleHash, bytes] { AssetBundleCache::Store(url, hash, bytes); });
  return bundle;
}

int64_t WWW::BytesDownloaded() const {
  return request ? request->BytesReceived() : static_cast<int64_t>(file.value_or("").size());
}

float WWW::Progress() const {
  if (IsDone()) return 1;
  // Relies on IsDone being true without a request; otherwise this would follow a null pointer.
  const auto length = request->ContentLength();
  return length > 0 ? static_cast<float>(request->BytesReceived()) / static_cast<float>(length) : 0;
}

std::optional<std::string> WWW::Error() const {
  if (!IsDone()) return std::nullopt;
  // Without a request, either a file or a cached bundle counts as success.
  if (!request) return file || bundle ? std::nullopt : std::optional<std::string>("The file can't be read");
  // A failure of the transfer takes precedence over the status.
  if (!request->Error().empty()) return request->Error();
  if (request->Status() >= 400) return std::to_string(request->Status()) + " dummy";
  return std::nullopt;
}

int WWW::ErrorStatusCode() const {
  const auto error = Error();
  int code = 0;
  if (!error) return 0;
  // The first word must be a number as a whole: "404 dummy" gives 404, while "The file can't be
  // read" gives 0.
  const auto first = error->substr(0, error->find_first_of(" :"));
  const auto [end, failure] = std::from_chars(first.data(), first.data() + first.size(), code);
  return failure == std::errc() && end == first.data() + first.size() ? code : 0;
}

const WebHeaders& WWW::ResponseHeaders() const {
  static const auto& none = *new WebHeaders;
  if (!request || !request->IsDone()) return none;
  // Built when first asked for after the end and kept, so the returned reference stays good as
  // long as this object. The status is added as a header of its own, unless it is 0.
  if (!responseHeaders) {
    responseHeaders = request->Headers();
    if (request->Status()) (*responseHeaders)["STATUS"] = "HTTP/1.1 " + std::to_string(request->Status()) + " dummy";
  }
  return *responseHeaders;
}

const std::string& WWW::Bytes() const {
  static const auto& none = *new std::string;
  if (!IsDone()) {
    Log::Error(
        "You are trying to load data from a www stream which has not completed the download yet.\n"
        "You need to yield the download or wait until isDone returns true.");
    return none;
  }
  // A cached bundle has no file, so its bytes are empty.
  if (!request) return file ? *file : none;
  // The body of an answer with status 400 or above is still returned, which lets
  // KorvoHttpException carry it. A broken transfer gives nothing.
  return request->Error().empty() ? request->Body() : none;
}

namespace {
struct Agent {
  std::string text, productName, bundleVersion;
};
Agent& GetAgent() {
  static auto& agent = *new Agent;
  return agent;
}
}  // namespace

const std::string& UserAgent::GetUserAgent() {
  auto& agent = GetAgent();
  // Built when first asked for and kept until a setter clears it. The returned reference is to
  // this shared text, so a later setter empties it for its holders too.
  if (agent.text.empty())
    agent.text = "Korvo " + agent.productName + " " + agent.bundleVersion + " (" + Device::Model() + " " +
                 Device::OperatingSystem() + ")";
  return agent.text;
}
void UserAgent::SetProductName(std::string value) {
  GetAgent().productName = std::move(value);
  GetAgent().text.clear();
}
void UserAgent::SetBundleVersion(std::string value) {
  GetAgent().bundleVersion = std::move(value);
  GetAgent().text.clear();
}

KorvoHttpException::KorvoHttpException(Reason reason, const std::string& message)
    : std::runtime_error(message), reason(reason), rawErrorMessage(message) {}

KorvoHttpException::KorvoHttpException(Reason reason, const std::string& message, const WWW& www)
    : std::runtime_error(www.Error().value_or("")), reason(reason), rawErrorMessage(message), url(www.Url()) {
  // Bytes would log an error while the download is still running. What was initialised above is
  // then all that the exception knows.
  if (!www.IsDone()) return;
  response = www.Bytes();
  responseHeaders = www.ResponseHeaders();
  if (www.HasErrorStatusCode()) statusCode = www.ErrorStatusCode();
}

static std::string MessageOf(const std::exception_ptr& inner) {
  // Rethrowing is the way to look into an exception_ptr. Null and anything that isn't a
  // std::exception end as "unknown".
  try {
    if (inner) std::rethrow_exception(inner);
  } catch (const std::exception& e) {
    return e.what();
  } catch (...) {
  }
  return "unknown";
}

// The base class is initialised first, so the message is read before inner is moved away. The raw
// message stays empty, and ToString then uses what().
KorvoHttpException::KorvoHttpException(Reason reason, const std::string& url, std::exception_ptr inner)
    : std::runtime_error(MessageOf(inner)), reason(reason), url(url), inner(std::move(inner)) {}

std::string KorvoHttpException::ToString() const {
  return std::string(ToText(reason)) + ": " + (rawErrorMessage.empty() ? what() : rawErrorMessage) + "(" + url + ")";
}

const char* ToText(KorvoHttpException::Reason reason) {
  // Found by position, so the order and number of names must follow the enumerators of Reason.
  static constexpr const char* names[] = {"Unknown",      "Offline",     "Timeout",
                                          "NetworkError", "EncodeError", "DecodeError",
                                          "ClientError",  "ServerError", "CallbackException"};
  return names[static_cast<int>(reason)];
}

}  // namespace Korvo
