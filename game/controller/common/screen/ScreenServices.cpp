// What BaseController does for every screen beside moves and popups.
#include "common/data/Rdb.h"
#include "common/manager/resource_file/ResourceFileManager.h"
#include "common/util/CryptoUtil.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Preferences.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/config/AppDefine.h"
#include "game/config/EnvironmentDefine.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/mst/CountryCodeMstModel.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "game/util/Awaited.h"
#include "game/view/common/language/SelectFlagPopup.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/web_view/DebugParts.h"

namespace Varek::Controller::Common {

namespace {

// Both failures of SignInToDocuments end here: a shard id outside the project list, and an error
// from the sign-in itself. The player gets a popup whose OK leads to Mypage, while the cause goes
// to the log alone.
void FirestoreError(const std::exception& failure) {
  // The screen is looked up when OK is pressed and not captured now, since another controller may
  // be the Instance by then.
  const auto goHome = [] { BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage); };
  BaseController::Instance()->OnShowPopup(
      BaseController::CommonOKPopupName,
      GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(
                                     "現在、動画を再生することが出来ません。\n時間を空けてから再度お試しください。"),
                                 .okAct = goHome});
  // SignInToDocuments raises the Transition mask and doesn't lower it itself. After a failure no
  // move follows that could take it over, so it has to go here.
  IEventMask::Instance()->HideAllMasks();
  Log::Warning("{}", failure.what());
}

// The mask stays for the move that follows.
void SignInToDocuments(BaseController& screen, const std::vector<FirestoreConfig>& projects,
                       const BaseInitialData& data, const Callback<>& callback) {
  // Data of another type asks for no sign-in, and an empty list offers none. In both cases the
  // callback runs at once, without a mask.
  const auto* wanted = data.As<BaseController::FirestoreInitialData>();
  if (!wanted || projects.empty()) return callback();
  // The shard id is an index into the list: with three projects 0, 1 and 2 pass, while -1 and 3
  // are refused. The unchecked lookup further down relies on this.
  if (wanted->firestoreShardId < 0 || wanted->firestoreShardId >= std::ssize(projects))
    return FirestoreError(std::out_of_range(fmt::format("There is no shard {}", wanted->firestoreShardId)));
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto decipher = [](const std::string& text) { return CryptoUtil::Instance().DecryptAES(text).value_or(""); };
  const auto& [projectId, appId, apiKey] = projects[wanted->firestoreShardId];
  // The user id is padded with zeros to nine digits, so 1234 becomes user000001234 before the @. A
  // longer id keeps all its digits.
  screen.StartTask(FirestoreAgent::Initialize(
      {{appId.ios, appId.android, appId.windows}, apiKey, projectId},
      fmt::format("user{:09}@{}", BriscUserInfo::userId, decipher(Config::AppDefine::fsExamin())),
      decipher(Config::AppDefine::fsSomethin()), callback, FirestoreError));
}

}  // namespace

// The callback isn't called when the shard id is out of range, so a caller can't count on it to
// end its own waiting.
void BaseController::CheckFirestore(const BaseInitialData& data, Callback<> callback) {
  SignInToDocuments(*this, LoadedConfig::Answer().firestoreConfig, data, callback);
}

// Takes the same path with a list of its own: the shard id counts within vozFirestoreConfig here,
// not within firestoreConfig.
void BaseController::CheckFirestoreForVoz(const BaseInitialData& data, Callback<> callback) {
  SignInToDocuments(*this, LoadedConfig::Answer().vozFirestoreConfig, data, callback);
}

// Only the version records are deleted here, not the masters themselves. They must be gone before
// the move, so that the Login screen already starts without them.
void BaseController::DownloadMastersAgain() {
  Rdb::Instance().DeleteAll<Data::MstVersionSummary::MstVersionSummaryRecord>();
  OnTransitionSceneStart(SceneType::Login);
}

// The order of the two tests matters. With the setting at 0 the exchange isn't reached, so the
// flag stays unset and a later call can still show the popup. Once it is set, further calls return
// at once.
void BaseController::DebugErrorPopup() {
  if (Preferences::GetInt("IsHideError") == 0 || std::exchange(isStartDebugErrorPopup, true)) return;
  AppMsgPackDataApi::ResetConnectionCount();
  for (const auto type : {MaskType::Api, MaskType::Transition, MaskType::Popup}) IEventMask::Instance()->Hide(type);
  // OK loads the default scene directly and in place of all others, so neither the screen history
  // nor a move that is still running has a say in it.
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript("この機能は現在開発中です"),
                                         .okAct = [] { SceneManager::Load(defaultScene, LoadMode::Replace); }});
}

void BaseController::ViewDebugTool() {
  if (const auto parts = SceneObject::FindFirst<View::WebView::DebugParts>()) parts->SetView();
}

namespace {

// The language, the region and the account's move to another server are the device's, not the player's.
void ClearPlayersSettings() {
  struct Setting {
    const char* key;
    int fallback;
  };
  // The number beside each key is what is read when the key is missing. It is then written back
  // like a stored value, so a device without a CountryCode has -1 under that key afterwards.
  constexpr Setting kept[] = {
      {"QUARNLanguageType", -1}, {"CountryCode", -1}, {"AccessServerType", 1}, {"Server#Migration#Status", 1}};
  // This one is text and so can't stand in the table of numbers.
  constexpr const char* migrationId = "Server#Migration#Id";

  std::vector<int> values;
  for (const auto& [key, fallback] : kept) values.push_back(Preferences::GetInt(key, fallback));
  const std::string id = Preferences::GetText(migrationId);
  // DeleteAll knows no exceptions, so everything to be kept must have been read before it and is
  // written again after it. A new setting that has to survive needs both steps.
  Preferences::DeleteAll();
  for (size_t i = 0; i < values.size(); i++) Preferences::SetInt(kept[i].key, values[i]);
  if (!id.empty()) Preferences::SetText(migrationId, id);
  Preferences::Save();
}

}  // namespace

// The steps share one try block: an exception from any of them, preAct included, skips those after
// it and is logged instead of reaching the caller. What was deleted before it stays deleted.
void BaseController::OnClearCache(Callback<> preAct) {
  try {
    if (preAct) preAct();
    ClearPlayersSettings();
    Rdb::Instance().DeleteAllLocalDBFile();
    DataFolders::Wipe(DataFolder::Bundles);
    ResourceFileManager::DeleteAllResourceFiles();
  } catch (const std::exception& failure) {
    Log::Error("OnClearCache Error : {}", failure.what());
  }
}

// The dictionary is shared by all loads, and each adds its own entry when it is done. A flag that
// can't be had leaves no entry, so readers must expect missing codes. For a code that is there
// already, emplace keeps the first flag.
Routine BaseController::LoadFlag(int code, std::shared_ptr<FlagDictionary> flags) {
  if (const auto flag = co_await FlagAssetLoader::LoadFlagData(code)) flags->emplace(code, flag);
}

RoutineOf<FlagDictionary> BaseController::GetFlagDictionary() {
  auto codes = Model::Mst::CountryCodeMstModelRepository::GetOriginalNumericCodeList();
  for (const auto& country :
       DefaultContainer::Resolve<Config::IDeliveryCountryFlagConfig>()->DeliveryCountryFlagDatas())
    codes.push_back(static_cast<int>(country.Code));
  // Shared ownership keeps the dictionary alive for loads that are still running, even if this
  // routine is dropped while it waits.
  const auto flags = std::make_shared<FlagDictionary>();
  std::vector<TaskHandle> loads;
  // All loads are started before the first is awaited, so they overlap instead of queueing one
  // behind the other. The copy is returned only after the last one has ended.
  for (const int code : codes) loads.push_back(StartTask(LoadFlag(code, flags)));
  for (const auto& load : loads) co_await load;
  co_return *flags;
}

void BaseController::ShowSelectFlagPopup(int countryCode, bool isActiveResetButton,
                                         const FlagDictionary& flagDictionary, bool isGuild) {
  OnShowPopup(SelectFlagPopupName, SelectFlagPopup::InitData{.CountryCode = countryCode,
                                                             .CountryFlagDict = flagDictionary,
                                                             .IsActiveResetButton = isActiveResetButton,
                                                             .IsGuild = isGuild});
}

// Returns true exactly when the popup has been requested, so a caller can tell whether to hold
// back what it would show next.
bool BaseController::CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(int miniTutorialType) {
  const auto type = static_cast<MiniTutorialType>(miniTutorialType);
  const auto due = MiniTutorialControllerExtension::SetupMiniTutorialWithOutUserMiniTutorialData(type);
  if (due) OnShowPopup(MiniTutorialPopupName, *due);
  return due.has_value();
}

}  // namespace Varek::Controller::Common
