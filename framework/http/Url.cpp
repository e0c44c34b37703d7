/*
 * Turns texts into addresses and answers questions about them. A remote address is cut into its
 * parts once, a local one is kept as a path, and the universal kind keeps one absolute address
 * that it parses again when a part is asked for. Questions about the client's folders compare the
 * beginning of the text with the values of EngineFilePath. Percent signs stay as they are, and
 * whether a file exists isn't looked at.
 */
#include "framework/http/Url.h"

#include <filesystem>
#include <stdexcept>

#include "framework/common/EngineApplicationVariables.h"

namespace Korvo {

namespace {

constexpr std::string_view fileScheme = "file://";

std::string_view WithoutFileScheme(std::string_view text) {
  return text.starts_with(fileScheme) ? text.substr(fileScheme.size()) : text;
}

// Joining with an absolute path would yield that path alone, so the callers sort out texts that
// begin with a slash first.
std::string FromWorkingFolder(std::string_view path) { return (std::filesystem::current_path() / path).string(); }

std::string PutInto(std::string_view path, const std::string& folder, const std::string& folderUrl) {
  if (path.starts_with(folder)) return std::string(path);
  if (path.starts_with(folderUrl)) return std::string(WithoutFileScheme(path));
  return folder + (path.starts_with('/') ? "" : "/") + std::string(path);
}

}  // namespace

const EngineFilePath& EngineFilePath::Get() {
  // Filled at the first call and never deleted, so it can still be used while other static objects
  // are destroyed at exit.
  static const auto& paths = *new EngineFilePath([] {
    EngineFilePath made;
    made.dataPath = EngineApplicationVariables::dataPath();
    made.streamingAssetsPath = EngineApplicationVariables::streamingAssetsPath();
    made.persistentDataPath = EngineApplicationVariables::persistentDataPath();
    made.temporaryCachePath = EngineApplicationVariables::temporaryCachePath();
    // The addresses are derived from the plain paths, which must be filled before this.
    made.dataPathUrl = urlString(made.dataPath);
    made.persistentDataPathUrl = urlString(made.persistentDataPath);
    made.streamingAssetsPathUrl = urlString(made.streamingAssetsPath);
    made.temporaryCachePathUrl = urlString(made.temporaryCachePath);
    return made;
  }());
  return paths;
}

std::string EngineFilePath::urlString(std::string_view path) {
  return path.find("://") == path.npos ? std::string(fileScheme).append(path) : std::string(path);
}

RemoteUrl::RemoteUrl(std::string_view text) {
  const auto separator = text.find("://");
  // A separator at 0, as in "://host", means that the scheme is empty.
  if (separator == text.npos || separator == 0)
    throw std::invalid_argument("Not an absolute address: " + std::string(text));
  // Schemes are compared in lower case by IsHTTP and IsHTTPS; the rest of the address keeps its
  // case.
  for (const char c : text.substr(0, separator))
    scheme += static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
  text.remove_prefix(separator + 3);
  const auto hash = text.find('#');
  if (hash != text.npos) fragment = text.substr(hash);
  text = text.substr(0, hash);
  const auto path = text.find_first_of("/?");
  authority = text.substr(0, path);
  if (authority.empty() && scheme != "file")
    throw std::invalid_argument("An address without a host: " + std::string(text));
  if (path != text.npos) pathAndQuery = text.substr(path);
  // Path and query begin with a slash from here on, even when the text ended after the host.
  if (!pathAndQuery.starts_with('/')) pathAndQuery.insert(0, "/");
}

std::string RemoteUrl::AbsoluteUrl() const { return scheme + "://" + authority + pathAndQuery + fragment; }

LocalUrl::LocalUrl(std::string_view path) {
  if (path.starts_with(fileScheme)) {
    absolutePath = WithoutFileScheme(path);
  } else if (path.starts_with('/')) {
    absolutePath = path;
  } else {
    absolutePath = FromWorkingFolder(path);
  }
}
LocalUrl::LocalUrl(std::string_view path, const std::string& folder, const std::string& folderUrl)
    : LocalUrl(PutInto(path, folder, folderUrl)) {}

std::string LocalUrl::Scheme() const {
  const auto separator = absolutePath.find("://");
  return separator != absolutePath.npos && separator > 0 ? absolutePath.substr(0, separator) : "file";
}
std::string LocalUrl::AbsoluteUrl() const { return EngineFilePath::urlString(absolutePath); }
bool LocalUrl::IsStreamingAssetsPath() const {
  return absolutePath.starts_with(EngineFilePath::Get().streamingAssetsPath);
}
bool LocalUrl::IsPersistentDataPath() const {
  return absolutePath.starts_with(EngineFilePath::Get().persistentDataPath);
}
bool LocalUrl::IsDataPath() const {
  // Streaming assets may lie inside the data folder; they then count as streaming assets alone.
  return !IsStreamingAssetsPath() && absolutePath.starts_with(EngineFilePath::Get().dataPath);
}

DataUrl::DataUrl(std::string_view path)
    : LocalUrl(path, EngineFilePath::Get().dataPath, EngineFilePath::Get().dataPathUrl) {}
PersistentDataUrl::PersistentDataUrl(std::string_view path)
    : LocalUrl(path, EngineFilePath::Get().persistentDataPath, EngineFilePath::Get().persistentDataPathUrl) {}
StreamingAssetsUrl::StreamingAssetsUrl(std::string_view path)
    : LocalUrl(path, EngineFilePath::Get().streamingAssetsPath, EngineFilePath::Get().streamingAssetsPathUrl) {}

UniversalUrl::UniversalUrl(std::string_view text) {
  if (text.starts_with('/')) {
    absoluteUrl = std::string(fileScheme).append(text);
  } else if (text.find("://") != text.npos) {
    absoluteUrl = RemoteUrl(text).AbsoluteUrl();
  } else {
    absoluteUrl = std::string(fileScheme) + FromWorkingFolder(text);
  }
}

std::string UniversalUrl::Scheme() const { return absoluteUrl.substr(0, absoluteUrl.find(':')); }
bool UniversalUrl::IsLocalPath() const { return absoluteUrl.starts_with(fileScheme); }
bool UniversalUrl::IsStreamingAssetsPath() const {
  return absoluteUrl.starts_with(EngineFilePath::Get().streamingAssetsPathUrl);
}
bool UniversalUrl::IsPersistentDataPath() const {
  return absoluteUrl.starts_with(EngineFilePath::Get().persistentDataPathUrl);
}
bool UniversalUrl::IsDataPath() const {
  return !IsStreamingAssetsPath() && absoluteUrl.starts_with(EngineFilePath::Get().dataPathUrl);
}
// Works for files too, since RemoteUrl accepts a file address without a host.
std::string UniversalUrl::PathAndQuery() const { return RemoteUrl(absoluteUrl).PathAndQuery(); }
std::string UniversalUrl::LocalPath() const {
  // A local path is cut off by length and not parsed, so "/a#b" keeps its "#b" as part of the file
  // name.
  return IsLocalPath() ? absoluteUrl.substr(fileScheme.size()) : RemoteUrl(absoluteUrl).Path();
}

}  // namespace Korvo
