/*
 * Turns a language code into that language's own name; only the unknown code gets a localized text
 * instead.
 */
#include "game/global/language/LanguageUserCodeData.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

// The order must follow the codes from 1 on, since the lookup subtracts one.
static constexpr const char* Names[] = {
    "日本語",    "한국어",  "English",  "Deutsch",  "Français",
    "Español",   "ไทย",     "简体中文", "繁體中文", "हिन्दी",
    "Português", "Русский", "Italiano", "Türkçe",   "Bahasa Melayu\nIndonesia",
    "Polski",
};

std::string LanguageUserCodeData::GetLanguageUserCodeName(LanguageUserCode code, bool isReplace) {
  if (code == LanguageUserCode::UNKNOWN) return LocalizationManager::LocalizeScript("指定なし");
  // A code below 1 wraps round to a huge index and fails the check.
  const size_t index = static_cast<size_t>(code) - 1;
  if (index >= std::size(Names)) {
    Log::Debug("LanguageUserCodeがありません Code = {}", static_cast<int>(code));
    return "";
  }
  return isReplace ? Replace(Names[index], "\n", " / ") : Names[index];
}

}  // namespace Quarn
