#pragma once
#include "common/config/LanguageType.h"
#include "engine/core/scene/AuthoredRecord.h"
#include "game/Varek.h"

namespace Varek::DataAsset {

// {"originalFont": "title", "languageTypes": [6], "localizedFont": "thai-title"}
struct FontlocalizeRule {
  std::string originalFont;
  std::vector<LanguageType> languageTypes;
  std::string localizedFont;

  RECORD(FontlocalizeRule, originalFont, languageTypes, localizedFont)
};

// Which fonts take the place of the authored ones. The first rule that fits counts; Japanese keeps its fonts.
struct FontLocalizationData {
  std::vector<FontlocalizeRule> fontLocalizeRules;

  std::optional<std::string> TryGetLocalizedFont(std::string_view originalFontName, LanguageType language) const;
};

}  // namespace Varek::DataAsset
