#pragma once
#include <map>

#include "framework/common/KorvoSingleton.h"
#include "game/global/WebUrl.h"

namespace Quarn {

// Finds the web page for the player's language.
class WebUrlLoader : public KorvoSingleton<WebUrlLoader> {
 public:
  // For the address or the path that the Japanese client opens; none when that one serves all languages. Takes the
  // table of assets/WebUrlOverride_Sample.json unless another was set before.
  std::optional<std::string> GetLocalizedURL(std::string_view originalUrl);

  // A text that can't be read leaves the packaged table.
  void InitializeLoader(std::string_view json);

 private:
  std::map<std::string, WebUrl, std::less<>> webUrls;
};

}  // namespace Quarn
