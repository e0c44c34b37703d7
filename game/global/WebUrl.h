#pragma once
#include "engine/data/RecordJson.h"
#include "game/Varek.h"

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
    const auto json = Json::Parse(text);
    WebUrlOverride document;
    std::string error;
    return json && FromJson(*json, document, error) ? std::optional(std::move(document)) : std::nullopt;
  }

  RECORD(WebUrlOverride, WebUrlList)
};

}  // namespace Quarn
