#pragma once
#include "engine/data/Record.h"
#include "partner/social_kit/SocialKit.h"

namespace HolvetGameLib::SocialKit {

// Which networks are switched on, and by what they know the game: the deployment's "SocialKitSettings".
//
//   SocialKitSettings::Set(&SocialKitSettings::lineLoginAndroid, true);
struct SocialKitSettings {
  using OnChangeCallback = Callback<>;
  enum class System { Android, IOS, Windows };

  bool appleLoginIOS = true;
  bool twitterLoginIOS{}, twitterLoginAndroid{}, twitterLoginWindows{};
  bool googleLoginIOS{}, googleLoginAndroid{}, googleLoginWindows{}, googleUseForIAP{};
  bool lineLoginIOS{}, lineLoginAndroid{}, lineLoginWindows{};
  bool facebookLoginIOS{}, facebookLoginAndroid{}, facebookLoginWindows{};
  bool facebookAutoInitEnabled{}, facebookAutoLogAppEventsEnabled{}, facebookAdvertiserIDCollectionEnabled{};
  std::string twitterAPIKey, twitterAPISecret, twitterIOSURLScheme;
  std::string googleAndroidClientID, googleIOSClientID, googleIOSURLScheme;
  std::string googleWindowsClientID, googleWindowsClientSecret, googleWindowsCompleteUrl;
  std::string lineChannelID, lineChannelSecret, lineCallbackurl;
  std::string facebookAppID, facebookClientToken;

  RECORD(SocialKitSettings, appleLoginIOS, twitterLoginIOS, twitterLoginAndroid, twitterLoginWindows, googleLoginIOS,
         googleLoginAndroid, googleLoginWindows, googleUseForIAP, lineLoginIOS, lineLoginAndroid, lineLoginWindows,
         facebookLoginIOS, facebookLoginAndroid, facebookLoginWindows, facebookAutoInitEnabled,
         facebookAutoLogAppEventsEnabled, facebookAdvertiserIDCollectionEnabled, twitterAPIKey, twitterAPISecret,
         twitterIOSURLScheme, googleAndroidClientID, googleIOSClientID, googleIOSURLScheme, googleWindowsClientID,
         googleWindowsClientSecret, googleWindowsCompleteUrl, lineChannelID, lineChannelSecret, lineCallbackurl,
         facebookAppID, facebookClientToken)

  // Before anything is read, when the program runs with another file than deployment/local.json.
  static void UseDeploymentFile(const std::string& path);
  // That file's section "social"; nothing when it has none.
  static const Json& Deployed();
  static const SocialKitSettings& Instance() { return Stored(); }
  static void Set(bool SocialKitSettings::* field, bool value);
  static void Set(std::string SocialKitSettings::* field, const std::string& value);

  static void RegisterChangeEventCallback(OnChangeCallback callback) { SettingsChanged().Add(std::move(callback)); }
  static void UnregisterChangeEventCallback(const OnChangeCallback& callback) { SettingsChanged().Remove(callback); }
  // A network has been switched on or off for phones.
  static Event<>& OnChangeSelected();

  // The network is switched on there, and has its keys. The log names the first one that is missing.
  bool IsValid(Platform platform, System system) const;

 private:
  static SocialKitSettings& Stored();
  static Event<>& SettingsChanged();
};

}  // namespace HolvetGameLib::SocialKit
