#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

// Whether the player lets this game show notifications.
enum class AppNotificationAuthorizationStatus { NotDetermined, Denied, Authorized, Provisional, Ephemeral };

// Where the game's server keeps what it must know to send a player notifications; bound in the container.
class IKorvoFcmConfig {
 public:
  virtual ~IKorvoFcmConfig() = default;
  virtual std::string GetRegisterUrl() const { return "/api/notification/register"; }
  virtual std::string GetSetOsUrl() const { return "/api/notification/set_os"; }
  virtual std::string GetSetCountryUrl() const { return "/api/notification/set_country"; }
  virtual std::string GetSetLanguageUrl() const { return "/api/notification/set_language"; }
  virtual std::string GetSetTimezoneUrl() const { return "/api/notification/set_timezone"; }
  virtual std::string GetSetTagUrl() const { return "/api/notification/set_tag"; }
  virtual std::string GetUnsetOsUrl() const { return "/api/notification/unset_os"; }
  virtual std::string GetUnsetCountryUrl() const { return "/api/notification/unset_country"; }
  virtual std::string GetUnsetLanguageUrl() const { return "/api/notification/unset_language"; }
  virtual std::string GetUnsetTimezoneUrl() const { return "/api/notification/unset_timezone"; }
  virtual std::string GetUnsetTagUrl() const { return "/api/notification/unset_tag"; }
};

}  // namespace Korvo
