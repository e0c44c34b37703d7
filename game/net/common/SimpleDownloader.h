#pragma once
#include "framework/common/SceneSingleton.h"
#include "game/Varek.h"

namespace Varek {

// Fetches texts that lie on the content server in ZIP files, each under its file's name without the extension.
class SimpleDownloader : public Korvo::SceneSingleton<SimpleDownloader> {
 public:
  using OnText = std::function<void(const std::string&)>;

  // From the folder of the configuration. The callback gets none when the file did not come.
  static void GetQuarnConfig(const std::string& name, std::function<void(const std::optional<std::string>&)> onSuccess);
  // From among the resource files.
  static Routine DownloadTextWithWebRequest(std::string resourceName, OnText onSuccess, OnText onError);

  static std::string ConfigUrl(std::string remoteUrl, const std::string& name);
};

}  // namespace Varek
