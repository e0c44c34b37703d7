/*
 * Describes where something lies, as a remote address or a local file, behind small interfaces.
 * Callers hold an IUrl, ask whether it is local and turn to the interface of that kind for more.
 * The constructors do the parsing and may throw; afterwards the methods only read what was stored.
 * The folder classes differ from a plain local file just in where a relative path begins.
 */
#pragma once
#include <string>
#include <string_view>

#include "framework/Korvo.h"

namespace Korvo {

// The client's folders, each also as a file:// address.
struct EngineFilePath {
  std::string dataPath, dataPathUrl;
  std::string persistentDataPath, persistentDataPathUrl;
  std::string streamingAssetsPath, streamingAssetsPathUrl;
  std::string temporaryCachePath, temporaryCachePathUrl;

  // Takes the folders as they are at the first call; later changes don't show.
  static const EngineFilePath& Get();
  static std::string urlString(std::string_view path);
};

// What both kinds can answer. A true IsLocalPath promises an ILocalUrl as well, on which
// FileDownloader relies when it casts.
class IUrl {
 public:
  virtual ~IUrl() = default;
  virtual bool IsLocalPath() const = 0;
  virtual std::string Scheme() const = 0;
  virtual std::string AbsoluteUrl() const = 0;
};

// Not derived from IUrl, so a class can implement several of these interfaces without inheriting
// IUrl twice.
class IRemoteUrl {
 public:
  virtual ~IRemoteUrl() = default;
  virtual bool IsHTTP() const = 0;
  virtual bool IsHTTPS() const = 0;
  bool IsHTTPorHTTPS() const { return IsHTTP() || IsHTTPS(); }
  virtual std::string PathAndQuery() const = 0;
};

// The three folder questions go by the beginning of the address, not by what is on the disk.
class ILocalUrl {
 public:
  virtual ~ILocalUrl() = default;
  virtual bool IsStreamingAssetsPath() const = 0;
  virtual bool IsPersistentDataPath() const = 0;
  virtual bool IsDataPath() const = 0;
  virtual std::string LocalPath() const = 0;
};

// An absolute address; a text that is none throws std::invalid_argument.
class RemoteUrl : public IUrl, public IRemoteUrl {
 public:
  explicit RemoteUrl(std::string_view absoluteUrl);
  bool IsLocalPath() const override { return false; }
  std::string Scheme() const override { return scheme; }
  std::string AbsoluteUrl() const override;
  bool IsHTTP() const override { return scheme == "http"; }
  bool IsHTTPS() const override { return scheme == "https"; }
  std::string PathAndQuery() const override { return pathAndQuery; }
  // The path alone.
  std::string Path() const { return pathAndQuery.substr(0, pathAndQuery.find('?')); }

 private:
  // The scheme is in lower case and without "://", pathAndQuery begins with a slash, and the
  // fragment is empty or includes its "#". AbsoluteUrl joins them on that understanding.
  std::string scheme, authority, pathAndQuery, fragment;
};

// A file, given by its path or as file:// address; a relative path counts from the working folder.
class LocalUrl : public IUrl, public ILocalUrl {
 public:
  explicit LocalUrl(std::string_view path);
  bool IsLocalPath() const override { return true; }
  std::string Scheme() const override;
  std::string AbsoluteUrl() const override;
  bool IsStreamingAssetsPath() const override;
  bool IsPersistentDataPath() const override;
  bool IsDataPath() const override;
  std::string LocalPath() const override { return absolutePath; }

 protected:
  // Paths that don't begin with the folder are put into it.
  LocalUrl(std::string_view path, const std::string& folder, const std::string& folderUrl);

 private:
  std::string absolutePath;
};

// A relative path counts from the data folder here, not from the working folder.
class DataUrl : public LocalUrl {
 public:
  explicit DataUrl(std::string_view path);
};
class PersistentDataUrl : public LocalUrl {
 public:
  explicit PersistentDataUrl(std::string_view path);
};
class StreamingAssetsUrl : public LocalUrl {
 public:
  explicit StreamingAssetsUrl(std::string_view path);
};

// Either of the two, decided by the text.
class UniversalUrl : public IUrl, public IRemoteUrl, public ILocalUrl {
 public:
  explicit UniversalUrl(std::string_view urlOrPath);
  bool IsLocalPath() const override;
  std::string Scheme() const override;
  std::string AbsoluteUrl() const override { return absoluteUrl; }
  bool IsHTTP() const override { return absoluteUrl.starts_with("http://"); }
  bool IsHTTPS() const override { return absoluteUrl.starts_with("https://"); }
  std::string PathAndQuery() const override;
  bool IsStreamingAssetsPath() const override;
  bool IsPersistentDataPath() const override;
  bool IsDataPath() const override;
  // For a remote address this is its path without the query.
  std::string LocalPath() const override;

 private:
  // Begins with a lower-case scheme, whichever text it was made from; the tests by prefix need
  // that.
  std::string absoluteUrl;
};

}  // namespace Korvo
