#pragma once
#include "game/global/JsonDocument.h"

namespace Quarn {

// A web page that has another address in each language.
struct WebUrl {
  static constexpr int OnStagingProfileMaker = 1;  // a Type

  int TID{};
  std::string Key;  // the address or the announcement that it replaces
  int Type{};
  std::string KR, EN, DE, FR, ES, TH, VN;

  RECORD(WebUrl, TID, Key, Type, KR, EN, DE, FR, ES, TH, VN)
};

struct WebUrlOverride {
  std::vector<WebUrl> WebUrlList;

  // None when the text can't be read.
  static std::optional<WebUrlOverride> LoadFromJson(std::string_view text) {
    return ReadJsonDocument<WebUrlOverride>(text);
  }

  RECORD(WebUrlOverride, WebUrlList)
};

}  // namespace Quarn
