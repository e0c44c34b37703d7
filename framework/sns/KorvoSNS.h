#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

// Opens the social networks outside the game: to share something, or at the game's own pages.
struct KorvoSNS {
  static constexpr const char *LINE_ADDRESS = "/R/msg/text/", *TWITTER_ADDRESS = "/intent/tweet",
                              *FACEBOOK_URL = "/dialog/share";  // on the deployment's servers

  static void SendLineMessage(const std::string& msg);
  static void SendTwitterMessage(const std::string& msg);
  static void ShareToFacebook(const std::string& linkParameter, const std::string& quote,
                              const std::string& redirectParameter);
  static const std::string& GetMakersPage();
  static const std::string& GetFacebookServer();
  static void OpenTwitterOfficialPage();
  static void OpenFacebookOfficialPage();
  static bool IsAppInstalled(const std::string& bundleID) { return false; }  // this device has no other apps
};

}  // namespace Korvo
