#include "partner/social_kit/SocialKitEmulator.h"

#include <algorithm>

#include "partner/PaymentService.h"
#include "partner/social_kit/SocialKitSettings.h"

namespace HolvetGameLib::SocialKit {

void SocialKitEmulator::Init() {
  using System = SocialKitSettings::System;
  const auto& settings = SocialKitSettings::Instance();
  keys = Json::Object();
  platforms.clear();
  if (settings.facebookLoginAndroid) platforms.push_back(Platform::Facebook);
  if (settings.IsValid(Platform::Twitter, System::Android)) {
    keys.Set("twitter_api_key", settings.twitterAPIKey).Set("twitter_api_secret", settings.twitterAPISecret);
    platforms.push_back(Platform::Twitter);
  }
  if (settings.IsValid(Platform::Google, System::Android)) {
    keys.Set("google_client_id", settings.googleAndroidClientID);
    if (settings.googleUseForIAP) keys.Set("google_use_for_iap", "true");
    platforms.push_back(Platform::Google);
  }
  if (settings.IsValid(Platform::Line, System::Android)) {
    keys.Set("line_channel_id", settings.lineChannelID);
    platforms.push_back(Platform::Line);
  }
}

void SocialKitEmulator::Login(Platform platform) {
  const int mine = ++attempt;
  const Payment::OnAnswer<PluginObjectBase> succeed = [this, mine](const PluginObjectBase& account) {
    if (mine == attempt) SocialKitReceiver::Instance().LoginSuccess(account.toJsonString());
  };
  const auto fail = [this, mine](int code, const std::string& message) {
    if (mine == attempt)
      SocialKitReceiver::Instance().LoginFailed(Json::Object({{"code", code}, {"message", message}}).Write());
  };
  const bool isOn = std::ranges::count(platforms, platform) > 0;
  const Json& social = SocialKitSettings::Deployed();
  PaymentService::Receiver().Call("socialLogin",
                                  Json::Object({{"platform", static_cast<int>(platform)},
                                                {"accountId", isOn ? social["accounts"][NameOf(platform)].Text() : ""},
                                                {"password", social["passwords"][NameOf(platform)].Text()},
                                                {"keys", keys}}),
                                  succeed, fail);
}

}  // namespace HolvetGameLib::SocialKit
