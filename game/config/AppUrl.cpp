/*
 * Builds the addresses of the game's servers by joining a host and a path. The game server's
 * domain is asked for on each call, while the content host is fixed by whichever comes first,
 * KeepContentHost or a content request.
 */
#include "game/config/AppUrl.h"

#include "engine/device/Preferences.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {

static const std::string& ContentHost() {
  // Never freed, so the reference holds until the process ends.
  static const auto& host = *new std::string(EnvironmentDefine::GetCDNServerDomain());
  return host;
}

void AppUrl::KeepContentHost() { ContentHost(); }

std::string AppUrl::GetApiUrl(std::string_view path, bool isCDNConnection) {
  // The path is appended with nothing between, so it must bring its own leading slash.
  std::string url = isCDNConnection ? ContentHost() : GetGameServerDomain();
  return url.append(path);
}

std::string AppUrl::GetApiUrlForReflector(std::string_view path) {
  return EnvironmentDefine::GetGameServerDomainInternal().append(path);
}

std::string AppUrl::GetContactUsUrl() {
  std::string url = EnvironmentDefine::Instance().contactForm;
  // The code ends up directly behind contactForm, which must therefore end where a language
  // belongs.
  url += GetContactUsUrlSuffix(LocalizationManager::Language());
  // An id below 1 adds nothing; 42 adds "&x_uid=42".
  if (const int playerId = Preferences::GetInt("PlayerId"); playerId >= 1) url += "&x_uid=" + std::to_string(playerId);
  return url;
}

std::string AppUrl::GetContactUsUrlSuffix(LanguageType language) {
  switch (language) {
    case LanguageType::KR: return "ko";
    case LanguageType::DE: return "de";
    case LanguageType::FR: return "fr";
    case LanguageType::ES: return "es";
    case LanguageType::TH: return "th";
    // These share the English form with any value the switch does not know.
    case LanguageType::Unknown:
    case LanguageType::JP:
    case LanguageType::EN:
    case LanguageType::VN: break;
  }
  return "en";
}

}  // namespace Varek::Config
