/*
 * Gives the date pattern of the current language; those not named here, English and Korean
 * included, put the year first.
 */
#include "game/global/language/DayPattern.h"

#include "game/global/language/LocalizationManager.h"

namespace Quarn {

std::string DayPattern() {
  switch (LocalizationManager::Language()) {
    case LanguageType::DE: return "dd.MM.yyyy";
    case LanguageType::FR:
    case LanguageType::ES:
    case LanguageType::TH:
    case LanguageType::VN: return "dd/MM/yyyy";
    default: return "yyyy/MM/dd";
  }
}

}  // namespace Quarn
