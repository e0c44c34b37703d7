#pragma once
#include "engine/data/RecordJson.h"
#include "game/Varek.h"

namespace Quarn {

// A web page that has another address in each language.
struct WebUrl {
  int TID{};
  std::string Key;  // the address or the announcement that it replaces
  int Type{};       // 1: the page on which players draw their profile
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
