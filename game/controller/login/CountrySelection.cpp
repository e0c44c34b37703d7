/*
 * Keeps the player's country and server region in the device's preferences and applies the region
 * to the app's configuration. TakeOverStored() restores an earlier choice; if there is none,
 * StartSelectCountry() shows a panel whose answer is saved, and End() removes it and fills in a
 * default where no region is stored. New choices pass through SaveCountryCodeAndServerType(), so
 * the configuration and the stored values stay in step.
 */
#include "game/controller/login/CountrySelection.h"

#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/device/Preferences.h"
#include "engine/motion/Animator.h"
#include "engine/ui/AppearsWhole.h"
#include "game/controller/common/BaseController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/login/TopInitializeUserDataParts.h"

namespace Varek::Controller::Login {

using View::Login::TopInitializeServerMigrationUserDataParts;

namespace {

// Renaming a key would lose the choices already stored on devices. AccountTakeOver.cpp deletes
// "CountryCode" by its literal name.
constexpr const char *countryKey = "CountryCode", *regionKey = "AccessServerType",
                     *migrationStatusKey = "Server#Migration#Status", *migrationIdKey = "Server#Migration#Id";

}  // namespace

bool CountrySelection::TakeOverStored() {
  // An account on its way to another region arrives in this one.
  if (Preferences::GetInt(migrationStatusKey, 1) == 1 && !Preferences::GetText(migrationIdKey).empty()) {
    // The region is set to US whatever was stored before; only the country is carried over.
    SaveCountryCodeAndServerType(static_cast<CountryCode>(Preferences::GetInt(countryKey)), ServerType::US);
    return true;
  }
  const int region = Preferences::GetInt(regionKey, -1);
  // Both values are needed. A region without a country, as AccountTakeOver can leave behind,
  // counts as no choice.
  if (region < 0 || !Preferences::Has(countryKey)) return false;
  Config::AppConfig::SwitchRegion(static_cast<ServerType>(region));
  return true;
}

void CountrySelection::StartSelectCountry(SceneObject& place, const Ref<Animator>& logoAnimator) {
  const bool isMigrating = Preferences::GetInt(migrationStatusKey, 1) == 1;
  // Either prefab is instantiated as the same type, so both must carry that component.
  const auto panel = Prefabs::Instantiate<TopInitializeServerMigrationUserDataParts>(
      isMigrating ? "Prefab/Varek/Login/TopInitializeServerMigrationUserDataParts"
                  : "Prefab/Varek/Login/TopInitializeUserDataParts",
      &place);
  // The choice is saved before the flag is set, so whoever waits for "IsInitialized" finds it
  // stored. The animator is captured by value, as the callback runs later.
  panel->onFinish = [logoAnimator](CountryCode country, ServerType server) {
    SaveCountryCodeAndServerType(country, server);
    logoAnimator->SetBool("IsInitialized", true);
  };
  topInitializeUserDataPartsInstance = &panel->GetObject();
  panel->GetObject().AddComponent<AppearsWhole>();
}

void CountrySelection::End() {
  if (topInitializeUserDataPartsInstance) topInitializeUserDataPartsInstance->Destroy();
  // A region of -1 means that none was ever stored. An answered panel has saved one, so its choice
  // isn't overwritten.
  if (Preferences::GetInt(regionKey, -1) == -1)
    SaveCountryCodeAndServerType(CountryCode::UNITED_STATES, ServerType::US);
}

void CountrySelection::SaveCountryCodeAndServerType(CountryCode country, ServerType server) {
  Config::AppConfig::SwitchRegion(server);
  LocalizationManager::FixLanguageType();
  Preferences::SetInt(countryKey, static_cast<int>(country));
  Preferences::SetInt(regionKey, static_cast<int>(server));
  Preferences::Save();
}

void CountrySelection::OnCountrySelectButtonClick(Ref<View::Login::SelectButtonBase>) {
  // A click is only logged; the finished choice arrives through the panel's onFinish.
  Log::Debug("Click country select button.");
}
void CountrySelection::OnServerSelectButtonClick(Ref<View::Login::SelectButtonBase>) {
  Log::Debug("Click server select button.");
}

void CountrySelection::OnServerDiscriptionButtonClick() {
  constexpr int countryText = 50904, serverText = 50905;
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonOKPopupName,
      GeneralPopupView::InitData{.description = LocalizationManager::Localize(countryText) + "\n\n" +
                                                LocalizationManager::Localize(serverText)});
}

}  // namespace Varek::Controller::Login
