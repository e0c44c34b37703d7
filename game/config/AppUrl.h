#pragma once
#include "common/config/LanguageType.h"
#include "game/config/EnvironmentDefine.h"

namespace Varek::Config {

// Addresses on the game's servers. Main thread only.
class AppUrl {
 public:
  // With its scheme and without a path.
  static std::string GetGameServerDomain() { return EnvironmentDefine::GetGameServerDomain(); }

  // The content host stays the one of the region in which the client was started.
  static std::string GetApiUrl(std::string_view path, bool isCDNConnection);
  static std::string GetWebUrl(std::string_view path) { return GetApiUrl(path, false); }
  // As the relay reaches the game server, for what it calls there in the player's name.
  static std::string GetApiUrlForReflector(std::string_view path);

  // Of the form for questions, for the player's browser.
  static std::string GetContactUsUrl();
  static std::string GetContactUsUrlSuffix(LanguageType language);

  static std::string APIURL_LOGIN() { return GetApiUrl("/api/login/register", false); }
  static std::string APIURL_HOST_SELECT() { return GetApiUrl("/api/debug/hostgroups", false); }

  // Called for the first region; does nothing for later ones.
  static void KeepContentHost();
};

}  // namespace Varek::Config
