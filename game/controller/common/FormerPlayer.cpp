/*
 * Wipes what a player has left on the device, except for a fixed set of preferences. Forget
 * empties the marked tables, then ClearSettings copies the listed preferences, deletes them all
 * and writes the copies back, and last the local notifications go. A preference on neither list is
 * lost, so a new key that belongs to the device has to be added to the list of its type.
 */
#include "game/controller/common/FormerPlayer.h"

#include "common/data/Rdb.h"
#include "common/data/RecordBase.h"
#include "engine/device/Preferences.h"
#include "game/data/idfa_setup/IdfaSetupValue.h"
#include "game/data/option_setting/CameraZoomConfigValues.h"
#include "game/data/option_setting/EnergyModeConfigValue.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/data/push_notification_setup/PushNotificationSetupValue.h"
#include "game/data/resource_file/MovieValues.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/user/UserGameProgressModel.h"

namespace Varek::Controller::Common {

namespace {

using namespace Data::OptionSetting;

// Read and written back as integers. A key stored as text belongs in TextsOfDevice instead.
constexpr const char* numbersOfDevice[] = {"QUARNLanguageType",
                                           "CountryCode",
                                           "AccessServerType",
                                           "Server#Migration#Status",
                                           "PreLoginData#ReduceLanguages",
                                           "GPGSAutoLogin",
                                           "LoginResourceFileNotFoundError"};

template <class... Settings>
std::vector<std::string> NamesOf() {
  // The key is the full name of the record type, so naming the type is enough to keep its setting.
  return {RecordTypeOf<Settings>().FullName()...};
}

// Which sounds the device holds isn't among them: a player without guilds, or in the tutorial, has had only a part.
std::vector<std::string> TextsOfDevice() {
  auto keys = NamesOf<VolumeConfigValue, EnergyModeConfigValue, QuestCameraZoomConfigValue, GvgCameraZoomConfigValue,
                      Data::PushNotificationSetup::PushNotificationSetupValue, Data::IdfaSetup::IdfaSetupValue,
                      Data::ResourceFile::MovieCacheValue>();
  for (const char* key : {"Server#Migration#Id", "fcm-device-token", "fcm-device-token-owner"}) keys.emplace_back(key);
  return keys;
}

void ClearSettings() {
  std::vector<std::pair<std::string, int>> numbers;
  std::vector<std::pair<std::string, std::string>> texts;
  // Keys that were never set are passed over, so they stay unset instead of coming back with a
  // default value.
  for (const char* key : numbersOfDevice)
    if (Preferences::Has(key)) numbers.emplace_back(key, Preferences::GetInt(key));
  for (const std::string& key : TextsOfDevice())
    if (Preferences::Has(key)) texts.emplace_back(key, Preferences::GetText(key));
  Preferences::DeleteAll();
  for (const auto& [key, value] : numbers) Preferences::SetInt(key, value);
  for (const auto& [key, value] : texts) Preferences::SetText(key, value);
  // Has to follow DeleteAll, so that the wipe can't undo it.
  Model::User::UserGameProgressModelRepository::SetFirstBoot(false);
  Preferences::Save();
}

}  // namespace

// The login itself empties the other tables that hold a player's rows.
void FormerPlayer::Forget() {
  // Here ExcludeDeleteLocalUserRecord is the mark that selects a table for emptying, whatever its
  // name suggests.
  for (const auto* type : Records::InNamespace("Varek.Data"))
    if (type->DerivesFrom(RecordTypeOf<ExcludeDeleteLocalUserRecord>())) Rdb::Instance().DeleteAll(*type);
  ClearSettings();
  LocalPushManager::Instance().RemoveAllLocalNotifications();
}

}  // namespace Varek::Controller::Common
