/*
 * Picks a replacement font by trying the rules in order, where both name and language must match.
 */
#include "game/data_asset/FontLocalizationData.h"

#include <algorithm>

namespace Varek::DataAsset {

std::optional<std::string> FontLocalizationData::TryGetLocalizedFont(std::string_view originalFontName,
                                                                     LanguageType language) const {
  // Returns before the rules are read, so one that lists JP has no effect.
  if (language == LanguageType::JP) return std::nullopt;
  for (const auto& rule : fontLocalizeRules)
    if (rule.originalFont == originalFontName && std::ranges::count(rule.languageTypes, language) > 0)
      return rule.localizedFont;
  return std::nullopt;
}

}  // namespace Varek::DataAsset
