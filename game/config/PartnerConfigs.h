/*
 * Answers the framework's questions about outside services: login, payment, moderation, word
 * filter, ads and attribution. Each class overrides one config interface and has no fields of its
 * own. Apart from a few constants, an answer is fetched when it is asked for, from the current
 * deployment, the loaded config or the player's locale. A class here therefore has nothing to
 * refresh when one of those sources changes.
 */
#pragma once
#include "framework/adjust/IKorvoAdjustConfig.h"
#include "framework/game_lib/IGameLibLoginConfig.h"
#include "framework/game_lib/IKeywordFilterConfig.h"
#include "framework/iron_source/IIronSourceConfig.h"
#include "game/config/AppDefine.h"
#include "game/config/EnvironmentDefine.h"
#include "game/config/LoadedConfig.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/config/GetConfigRes.h"

namespace Varek::Config {

// The moderation service knows the game by the same id, secret and server as the payment service.
class LoginConfig : public IGameLibLoginConfig {
 public:
  std::string PaymentAppId() const override { return EnvironmentDefine::GetPaymentAppId(); }
  std::string PaymentAppSecret() const override { return EnvironmentDefine::GetPaymentAppSecret(); }
  // The beta flag travels as the word "true" or "false", not as a boolean, like the other values
  // in this list of texts.
  ConfigKeys PaymentConfigKeys() const override {
    return {{"storeType", "google"},
            {"isTestUser", AppDefine::IsBeta() ? "true" : "false"},
            {"serverUrl", EnvironmentDefine::GetPaymentServerUrl()}};
  }
  // The three moderation getters call the virtual payment getters rather than EnvironmentDefine,
  // so a subclass that overrides a payment value changes the moderation value with it.
  std::string ModerationAppId() const override { return PaymentAppId(); }
  std::string ModerationAppSecret() const override { return PaymentAppSecret(); }
  ConfigKeys ModerationConfigKeys() const override { return PaymentConfigKeys(); }
  std::string Locale() const override { return LocalizationManager::GetCurrentLocale(); }
  int NumericCountryCode() const override { return LocalizationManager::CountryCode(); }
};

// Global words come in two lists of one config, plain keywords and regular expressions. They must
// not be swapped, since a pattern taken as a plain keyword would match only its own literal
// characters.
class KeywordFilterConfig : public IKeywordFilterConfig {
 public:
  Words PlatformSpecificNgWords() const override { return LoadedConfig::Get<PlatformSpecificNgWordConfig>().ngWords; }
  Words GlobalKeywordNgWords() const override { return LoadedConfig::Get<GlobalNgWordConfig>().KeywordNgWords; }
  Words GlobalRegularExpressionNgWords() const override {
    return LoadedConfig::Get<GlobalNgWordConfig>().RegularExpressionNgWords;
  }
};

class IronSourceConfig : public IIronSourceConfig {
 public:
  std::string GetAppKey() const override { return Deployment::Current().adsAppKey; }
};

class AdjustConfig : public IKorvoAdjustConfig {
 public:
  std::string GetAppToken() const override { return Deployment::Current().attributionAppToken; }
  // Stays Production for a beta build too; only the token and the secret can vary with the
  // deployment.
  AdjustEnvironment GetAdjustEnvironment() const override { return AdjustEnvironment::Production; }
  // The secret is five numbers in a fixed order. The optional leaves room for having none, so a
  // caller has to check before it reads them.
  std::optional<std::array<int64_t, 5>> GetAppSecret() const override {
    return Deployment::Current().attributionSecret;
  }
};

}  // namespace Varek::Config
