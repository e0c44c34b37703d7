#pragma once
#include "common/core/SceneSingleton.h"
#include "engine/ui/Text.h"
#include "game/data_asset/FontLocalizationData.h"

namespace Quarn {

// Gives texts the font of a language, where the scene names one. Without it every character still finds a font that has
// it; this is for looks.
class LocalizeFont : public LuskoCommon::SceneSingleton<LocalizeFont> {
 public:
  AUTHORED(std::vector<Varek::DataAsset::FontlocalizeRule>, fontLocalizeRules);

  void ReplaceSelectFont(Text& text, LanguageType language) const;
  // By the player's country: Japan's own fonts, or those of English.
  void ReplaceSelectFont(Text& text, int numericCountryCode) const;
};

}  // namespace Quarn
