/*
 * Chooses the culture for number and date formats from the player's current language; Korean
 * conventions serve Unknown, JP and KR as well as a stored value that matches no case.
 */
#include "game/global/ToStringExtand.h"

#include "game/global/language/LocalizationManager.h"

namespace Quarn {

const Culture& ToStringExtand::PlayersCulture() {
  switch (LocalizationManager::Language()) {
    case LanguageType::EN: return Culture::Named("en-US");
    case LanguageType::DE: return Culture::Named("de-DE");
    case LanguageType::FR: return Culture::Named("fr-FR");
    case LanguageType::ES: return Culture::Named("es-ES");
    case LanguageType::TH: return Culture::Named("th-TH");
    case LanguageType::VN: return Culture::Named("vi-VN");
    case LanguageType::Unknown:
    case LanguageType::JP:
    case LanguageType::KR: break;
  }
  return Culture::Named("ko-KR");
}

}  // namespace Quarn
