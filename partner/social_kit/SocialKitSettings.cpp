/*
 * Holds the networks' switches and keys in one record, which is filled once from the deployment
 * file and then changed in memory through Set. The table of checks ties a network and a system to
 * the switch and the keys needed there: IsValid looks its answer up in it, and Set finds in it
 * whether a switch concerns phones. The file is parsed by the first call that asks for it, so
 * UseDeploymentFile has no effect after that.
 */
#include "partner/social_kit/SocialKitSettings.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace HolvetGameLib::SocialKit {

namespace {

using Settings = SocialKitSettings;
using enum SocialKitSettings::System;
using enum Platform;

// Points to members instead of holding values, so that one constant table serves whichever record
// IsValid is called on. A key with onlyWith is asked for just while that switch is on.
struct Key {
  std::string Settings::* value{};
  const char* name{};
  bool Settings::* onlyWith{};
};
constexpr Key twitterKey{&Settings::twitterAPIKey, "Twitter API Key"},
    twitterSecret{&Settings::twitterAPISecret, "Twitter API Secret"},
    twitterScheme{&Settings::twitterIOSURLScheme, "Twitter iOS URL Scheme"},
    googleAndroid{&Settings::googleAndroidClientID, "Google Android Client ID"},
    googlePurchases{googleAndroid.value, googleAndroid.name, &Settings::googleUseForIAP},
    googleIOS{&Settings::googleIOSClientID, "Google iOS Client ID"},
    googleScheme{&Settings::googleIOSURLScheme, "Google iOS URL Scheme"},
    googleWindows{&Settings::googleWindowsClientID, "Google Windows Client ID"},
    googleSecret{&Settings::googleWindowsClientSecret, "Google Windows Client Secret"},
    lineChannel{&Settings::lineChannelID, "Line Channel ID"},
    lineSecret{&Settings::lineChannelSecret, "Line Channel Secret"},
    facebookApp{&Settings::facebookAppID, "Facebook Application ID"},
    facebookToken{&Settings::facebookClientToken, "Facebook Client Token"};

struct Check {
  Platform platform;
  Settings::System system;
  bool Settings::* isOn;
  // Shorter lists are filled up with empty keys, whose value is a null pointer, and IsValid skips
  // those. A fourth key needs a larger array.
  Key keys[3];
};
// Google on iOS wants the Android client ID as well, but just while googleUseForIAP is on.
// Facebook on Android lists no key, so its switch alone makes it valid.
constexpr Check checks[] = {
    {Twitter, Android, &Settings::twitterLoginAndroid, {twitterKey, twitterSecret}},
    {Twitter, IOS, &Settings::twitterLoginIOS, {twitterKey, twitterSecret, twitterScheme}},
    {Twitter, Windows, &Settings::twitterLoginWindows, {twitterKey, twitterSecret}},
    {Google, Android, &Settings::googleLoginAndroid, {googleAndroid}},
    {Google, IOS, &Settings::googleLoginIOS, {googlePurchases, googleIOS, googleScheme}},
    {Google, Windows, &Settings::googleLoginWindows, {googleWindows, googleSecret}},
    {Line, Android, &Settings::lineLoginAndroid, {lineChannel}},
    {Line, IOS, &Settings::lineLoginIOS, {lineChannel}},
    {Line, Windows, &Settings::lineLoginWindows, {lineChannel, lineSecret}},
    {Facebook, Android, &Settings::facebookLoginAndroid, {}},
    {Facebook, IOS, &Settings::facebookLoginIOS, {facebookApp, facebookToken}},
    {Facebook, Windows, &Settings::facebookLoginWindows, {facebookApp}},
};

std::string& DeploymentFile() {
  static auto& path = *new std::string(DataFolders::Package() + "/deployment/local.json");
  return path;
}

}  // namespace

void SocialKitSettings::UseDeploymentFile(const std::string& path) { DeploymentFile() = path; }

const Json& SocialKitSettings::Deployed() {
  // A file that can't be read or parsed gives an empty Json, and that result is kept for the whole
  // run.
  static const auto& file = *new Json(Json::Parse(ReadFile(DeploymentFile()).value_or("")).value_or(Json()));
  return file["social"];
}

Settings& SocialKitSettings::Stored() {
  static auto& instance = *[] {
    auto* settings = new Settings;
    const Json& values = Deployed()["SocialKitSettings"];
    // Without the section the record keeps its defaults, and nothing is logged.
    if (std::string error; values.IsObject() && !FromJson(values, *settings, error))
      Log::Error("SocialKitSettings: {}", error);
    return settings;
  }();
  return instance;
}

Event<>& SocialKitSettings::SettingsChanged() {
  static auto& event = *new Event<>;
  return event;
}

Event<>& SocialKitSettings::OnChangeSelected() {
  static auto& event = *new Event<>;
  return event;
}

void SocialKitSettings::Set(bool Settings::* field, bool value) {
  if (std::exchange(Stored().*field, value) == value) return;
  SettingsChanged()();
  // lineLoginAndroid has a row for a phone and raises both events; lineLoginWindows and
  // googleUseForIAP raise just the first.
  if (std::ranges::any_of(checks, [&](const Check& check) { return check.isOn == field && check.system != Windows; }))
    OnChangeSelected()();
}

void SocialKitSettings::Set(std::string Settings::* field, const std::string& value) {
  if (std::exchange(Stored().*field, value) != value) SettingsChanged()();
}

bool SocialKitSettings::IsValid(Platform platform, System system) const {
  const auto check = std::ranges::find_if(
      checks, [&](const Check& each) { return each.platform == platform && each.system == system; });
  // A pair without a row is answered like one that is switched off, without a warning.
  if (check == std::end(checks) || !(this->*check->isOn)) return false;
  for (const Key& key : check->keys) {
    if (!key.value || (key.onlyWith && !(this->*key.onlyWith)) || !(this->*key.value).empty()) continue;
    Log::Warning("{} has not been set.", key.name);
    return false;
  }
  return true;
}

}  // namespace HolvetGameLib::SocialKit
