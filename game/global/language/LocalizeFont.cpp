/*
 * Swaps a text's font for the one that the scene's rules give for its present font and a language;
 * without such a rule the text stays untouched.
 */
#include "game/global/language/LocalizeFont.h"

#include "game/global/CountryCode.h"

namespace Quarn {

void LocalizeFont::ReplaceSelectFont(Text& text, LanguageType language) const {
  // Works on a copy, so the other style settings survive.
  TextStyle style = text.Style();
  const auto font = Varek::DataAsset::FontLocalizationData{fontLocalizeRules}.TryGetLocalizedFont(style.font, language);
  if (!font) return;
  style.font = *font;
  text.SetStyle(style);
}

void LocalizeFont::ReplaceSelectFont(Text& text, int numericCountryCode) const {
  const bool isJapan = numericCountryCode == static_cast<int>(Varek::CountryCode::JAPAN);
  ReplaceSelectFont(text, isJapan ? LanguageType::JP : LanguageType::EN);
}

}  // namespace Quarn
