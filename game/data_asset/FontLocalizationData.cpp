#include "game/data_asset/FontLocalizationData.h"

#include <algorithm>

#include "engine/data/Json.h"

namespace Varek::DataAsset {

bool ReadAuthored(const Json& data, FontlocalizeRule& rule) {
  using Engine::ReadAuthored;
  return ReadAuthored(data["originalFont"], rule.originalFont) &&
         ReadAuthored(data["languageTypes"], rule.languageTypes) &&
         ReadAuthored(data["localizedFont"], rule.localizedFont);
}

std::optional<std::string> FontLocalizationData::TryGetLocalizedFont(std::string_view originalFontName,
                                                                     LanguageType language) const {
  if (language == LanguageType::JP) return std::nullopt;
  for (const auto& rule : fontLocalizeRules)
    if (rule.originalFont == originalFontName && std::ranges::count(rule.languageTypes, language) > 0)
      return rule.localizedFont;
  return std::nullopt;
}

}  // namespace Varek::DataAsset
