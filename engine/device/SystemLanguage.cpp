/*
 * Maps a locale name to a SystemLanguage by its leading code and, for Chinese, by region or
 * script.
 */
#include "engine/device/SystemLanguage.h"

namespace Engine {

SystemLanguage LanguageOfLocale(std::string_view locale) {
  // In the order of the enumeration.
  constexpr std::string_view codes =
      "af ar eu be bg ca zh cs da nl en et fo fi fr de el he hu is id it ja ko lv lt no pl pt ro ru sr sk sl es sv th "
      "tr "
      "uk vi ";
  const std::string_view code = locale.substr(0, locale.find_first_of("_-.@"));
  if (code == "zh") {
    for (const char* region : {"TW", "HK", "MO", "Hant"})
      if (locale.find(region) != locale.npos) return SystemLanguage::ChineseTraditional;
    return SystemLanguage::ChineseSimplified;
  }
  if (code == "nb" || code == "nn") return SystemLanguage::Norwegian;
  if (code == "hr" || code == "bs") return SystemLanguage::SerboCroatian;
  // Without the length check an empty code would be found at 0 and pass for Afrikaans.
  const size_t at = code.size() == 2 ? codes.find(code) : codes.npos;
  // Each code takes three characters with its space: ja stands at 66, which gives 22, Japanese.
  return at == codes.npos ? SystemLanguage::Unknown : static_cast<SystemLanguage>(at / 3);
}

}  // namespace Engine
