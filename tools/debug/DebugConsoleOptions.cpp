/*
 * Fills the debug console with its options and carries out what they do. The constructor builds
 * one list, in which a switch has a getter and a setter, a value has a reader, and a command has
 * an action. Switches keep their state in fields, in the preferences or in other classes, and some
 * pass it on at once or reload the scene. Commands delete stored data, act on the running game or
 * deal with push messages. Those that replace the user or the ending flag finish at the login
 * scene.
 */
#include "tools/debug/DebugConsoleOptions.h"

#include <malloc.h>

#include <algorithm>
#include <fstream>

#include "common/asset_bundles/AssetBundleManager.h"
#include "common/core/ObjectExtension.h"
#include "common/data/Kvs.h"
#include "common/data/Rdb.h"
#include "common/manager/resource_file/ResourceFileManager.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/render/device/RenderDevice.h"
#include "framework/fcm/KorvoFcm.h"
#include "game/config/AppConfig.h"
#include "game/config/clean/CleanConfig.h"
#include "game/config/common/ICommonBgmConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/data/my_page/GreetingValues.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/data/voz_mvp_award/VozMvpAwardStoredValue.h"
#include "game/data/voz_tournament/VozTournamentTopAnimationSkipValue.h"
#include "game/data/voz_tournament_bookie/VozTournamentBookieStoredValue.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/DebugDialog.h"
#include "game/view/common_canvas/SystemCanvas.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "partner/Payment.h"

namespace Varek::DebugTools {

using Console = DebugConsoleOptions;
using Util::DebugDialog;

namespace {

// Keys in the preferences. They must stay as they are, or values already stored on a device are no
// longer found.
constexpr const char *hideErrorKey = "IsHideError", *uuidKey = "debug_uuid", *deviceTokenKey = "fcm-device-token",
                     *endingKey = "EndingClearFlag";
// The categories under which the console groups its options. The constructor also compares them to
// find where one group ends and the next begins.
constexpr const char *basic = "基本設定", *userData = "UserData", *command = "コマンド", *support = "開発補助",
                     *resolution = "解像度設定", *others = "";

// Common end of the commands that change what the game has read at its start: the login scene
// replaces the current one, with the console hidden first.
void LeaveForTitle() {
  Console::hidePanel();
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Login, LoadMode::Replace);
}

// The kernel makes a new random UUID at each reading of this file. Reading with >> stops before
// the line's end, so the text has no line break. If the file can't be opened, the result is empty.
std::string NewUuid() {
  std::string uuid;
  std::ifstream("/proc/sys/kernel/random/uuid") >> uuid;
  return uuid;
}

// Deletes the stored value of one type. As a function without parameters it can stand in the
// option list directly, without a lambda around it.
template <class Value>
void Forget() {
  Kvs::Instance().Delete<Value>();
}

}  // namespace

// The one instance is made at the first use and isn't destroyed. The options' callbacks hold its
// this pointer, so it must not be copied or replaced while they are in use.
Console& DebugConsoleOptions::Current() {
  static Console& current = *new Console;
  return current;
}

DebugConsoleOptions::DebugConsoleOptions() {
  // Makes a switch from a pointer to a bool member, for flags that have no effect beyond being
  // read elsewhere. A switch that must do more when it changes goes through toggle with a setter
  // of its own.
  const auto flag = [this](const char* label, bool Console::* field, int sort = 0) {
    return Option{basic, label, sort, [=, this] { return this->*field; }, [=, this](bool on) { this->*field = on; }};
  };
  const auto toggle = [](const char* label, std::function<bool()> isOn, std::function<void(bool)> set, int sort = 0) {
    return Option{basic, label, sort, std::move(isOn), std::move(set)};
  };
  // The text is read through a function and not stored, so it can follow a user who is loaded or a
  // UUID that changes later.
  const auto value = [](const char* label, int sort, std::function<std::string()> read) {
    return Option{.category = userData, .label = label, .sort = sort, .read = std::move(read)};
  };
  const auto run = [](const char* category, std::string label, std::function<void()> action) {
    return Option{.category = category, .label = std::move(label), .run = std::move(action)};
  };
  // Here CommandSort decides the place among the commands, not the position in the list below. To
  // move a command, change the enum.
  const auto order = [](CommandSort sort, const char* label, std::function<void()> action) {
    return Option{.category = command, .label = label, .sort = static_cast<int>(sort), .run = std::move(action)};
  };

  options = {
      toggle(
          "Debug.Log表示/非表示", [this] { return logEnabled; }, [this](bool on) { SetLogEnabled(on); }),
      toggle("エラー表示/非表示", ErrorEnabled, SetErrorEnabled),
      toggle(
          "Mask色表示/非表示", [this] { return maskEnabled; }, [this](bool on) { SetFilterEnabled(on); }),
      flag("ホスト切り替え時のキャッシュクリアをスキップ", &Console::isSkipCacheClearHostSelect),
      flag("リソースダウンロードをスキップ", &Console::isSkipResourceDownload),
      toggle(
          "デバッグ表示ON/OFF", [this] { return enableDebugCanvas; }, [this](bool on) { SetEnableDebugCanvas(on); }),
      flag("スターウィスプ無敵モード", &Console::isInvincibleForSpaceStarwisps),
      flag("常にzivu劇場", &Console::isNaviagtorTalkAlways),
      flag("クエストエージングモード", &Console::isQuestAgingMode),
      toggle("エラー無視モード", IsIgnoreError, SetIsIgnoreError),
      toggle(
          "プレイヤー名非表示", [this] { return isPlayerNameInvisible; },
          [this](bool on) { SetIsPlayerNameInvisible(on); }, 12),
      flag("キャラクターズ強化封魂ID表示", &Console::isCharacterBoardNodeIdVisible, 13),
      flag("NGワード強制リトライ", &Console::isKeywordFilterRetry),
      flag("動画広告を強制でチュートリアルOPに", &Console::isForceTutorialOPAd),

      value("UUID", 1, [] { return Uuid().value_or(""); }),
      value("UID", 2, Uid),

      order(CommandSort::DebugTool, "DebugTool", ViewDebugTool),
      order(CommandSort::DeleteUser, "ユーザー削除", DeleteUser),
      order(CommandSort::DeleteUserDara, "ユーザーデータ削除", DeleteUserData),
      order(CommandSort::DeletePlayerPrefs, "PlayerPrefs全削除", DeleteAllPlayerPrefs),
      order(CommandSort::DeleteAssetBundle, "AssetBundle全削除", DeleteAllAssetBundleCaches),
      order(CommandSort::DeleteSQLite, "SQLite全削除", DeleteAllLocalDBFiles),
      order(CommandSort::DeleteResourceFiles, "ResourceFiles全削除", DeleteAllResourceFiles),
      order(CommandSort::Reload, "リロード", Reload),
      order(CommandSort::EditorReseMara, "Editor用リセマラ", RestartNewUser),
      order(CommandSort::UnloadUnusedAssets, "UnloadUnusedAssets", UnloadUnusedAssets),
      order(CommandSort::GC, "GC", GCCollect),
      order(CommandSort::InitVozTournamentBookie, "VOZ本戦投票所設定初期化", Forget<VozTournamentBookieStoredValue>),
      order(CommandSort::InitVozTournamentAnimation, "VOZトーナメントページアニメーション初期化",
            VozTournamentTopAnimationSkipValue::DeleteVozTournamentTopSwapAnimationSkipValue),
      order(CommandSort::DeleteVozMvpAwardState, "WGCMVP表彰設定初期化", Forget<VozMvpAwardStoredValue>),
      order(CommandSort::DeleteColosseumSolicitationValue, "コロシアムサジェスト初期化",
            Forget<ColosseumSolicitationPopupValue>),
      order(CommandSort::DeleteSelection4thFlag, "淘汰篇4章ネタバレフラグ初期化", Forget<SelectionAreaNoiseValue>),
      order(CommandSort::DeleteEndingClearFlag, "最終章クリアフラグ初期化", [] { SetEndingFlag(false); }),
      order(CommandSort::DeleteEndingSetFlag, "最終章クリアフラグ立てる", [] { SetEndingFlag(true); }),

      run(support, "FCM登録", RegisterFCM),
      run(support, "FCMローカル保存Key削除", DeleteFcmDeviceToken),
      run(support, "FCM イベント通知タグ 設定", [] { SetEventNotificationTag(true); }),
      run(support, "FCM イベント通知タグ 解除", [] { SetEventNotificationTag(false); }),

      run(others, "GVGBGM第1節終了", [] { Section(1); }),
      run(others, "GVGBGM第2節終了", [] { Section(2); }),
      run(others, "GVGBGM第3節終了", [] { Section(3); }),
      run(others, "GVGBGM第4節終了", [] { Section(4); }),
      run(others, "ヴォイスキュー名取得", GetCueSheet),
      run(others, "オソウジボイス確率100%", Config::CleanConfig::SetForDebug),
      run(others, "エネミースキル表示", [] { SystemCanvas::Instance()->ShowEnemySkill(); }),
  };
  // One command for each size, which is both its label and the limit for the longer side of the
  // screen.
  for (const int size : {640, 860, 1080, 1280, 1334})
    options.push_back(run(resolution, std::to_string(size), [=] { SetResolution(size); }));
  // The categories stay as they follow each other above.
  for (auto first = options.begin(); first != options.end();) {
    // Finds the end of the run of options with the same category. Options of one category must
    // therefore stand together above, or each run would be sorted by itself.
    const auto last =
        std::find_if(first, options.end(), [&](const auto& option) { return option.category != first->category; });
    // A stable sort keeps options with equal numbers in their order above. In the first category
    // isKeywordFilterRetry and isForceTutorialOPAd, with 0, move ahead of the two with 12 and 13,
    // which end up last.
    std::stable_sort(first, last, [](const Option& a, const Option& b) { return a.sort < b.sort; });
    first = last;
  }
}

// --- Switches

void DebugConsoleOptions::SetLogEnabled(bool value) {
  logEnabled = value;
  Log::SetOn(value);
}

// The preference holds the opposite, whether errors are hidden, so 0 means that they are shown.
// The setter below must turn the value round in the same way.
bool DebugConsoleOptions::ErrorEnabled() { return Preferences::GetInt(hideErrorKey) == 0; }
void DebugConsoleOptions::SetErrorEnabled(bool value) { Preferences::SetInt(hideErrorKey, value ? 0 : 1); }

void DebugConsoleOptions::SetFilterEnabled(bool value) {
  maskEnabled = value;
  EventMaskCanvas::Instance()->SetColor(value);
}

// The scene is loaded again so that it starts with the new value. Its unsaved state is lost, as
// with SetIsPlayerNameInvisible.
void DebugConsoleOptions::SetEnableDebugCanvas(bool value) {
  enableDebugCanvas = value;
  Log::SetOn(logEnabled);
  Reload();
}

void DebugConsoleOptions::SetIsPlayerNameInvisible(bool value) {
  isPlayerNameInvisible = value;
  Reload();
}

bool DebugConsoleOptions::IsIgnoreError() { return DebugDialog::isIgnoreError; }
void DebugConsoleOptions::SetIsIgnoreError(bool value) { DebugDialog::isIgnoreError = value; }

// Tells a missing UUID from a stored one; the console shows the missing one as an empty text.
std::optional<std::string> DebugConsoleOptions::Uuid() {
  return Preferences::Has(uuidKey) ? std::optional(Preferences::GetText(uuidKey)) : std::nullopt;
}

// The user's model may not be there yet, as before login. Then a note takes the place of the
// number.
std::string DebugConsoleOptions::Uid() {
  const auto user = UserModelRepository::GetOwn();
  return user ? std::to_string(user->userId) : "ユーザーデータ未取得";
}

// --- What is stored

void DebugConsoleOptions::DeleteUser() {
  // Nothing is deleted until the developer confirms. True removes the downloaded files and the
  // local database too, while DeleteUserData passes false and keeps them.
  DebugDialog::Show("ユーザアカウント削除", "ユーザアカウントを削除しますか？\r\n(強制的に新規ユーザになります)",
                    "確認", "キャンセル", [](bool yes) {
                      if (yes) ResetUser(true);
                    });
}

void DebugConsoleOptions::DeleteUserData() {
  DebugDialog::Show("ユーザアカウント削除",
                    "ユーザアカウントを削除しますか？\r\n(強制的に新規ユーザになります)\r\n(リソース削除は行いません)",
                    "確認", "キャンセル", [](bool yes) {
                      if (yes) ResetUser(false);
                    });
}

void DebugConsoleOptions::DeleteAllPlayerPrefs() {
  DebugDialog::Show("PlayerPrefs全削除", "Playerを削除しますか？", "確認", "キャンセル", [](bool yes) {
    if (yes) ResetPlayerPrefs();
  });
}

void DebugConsoleOptions::ResetPlayerPrefs() { Preferences::DeleteAll(); }

// The preferences go in either case, and with them the debug UUID and the other keys above. The
// scene changes last, so that the login scene starts when everything has been deleted.
void DebugConsoleOptions::ResetUser(bool deletesFiles) {
  ResetPlayerPrefs();
  if (deletesFiles) {
    DeleteAllAssetBundleCaches();
    Rdb::Instance().DeleteAllLocalDBFile();
    ResourceFileManager::DeleteAllResourceFiles();
  }
  HolvetGameLib::Payment::resetAuthorization();
  LeaveForTitle();
}

void DebugConsoleOptions::DeleteAllAssetBundleCaches() { DataFolders::Wipe(DataFolder::Bundles); }

// The version of the last check is reset along with the database, as it would otherwise speak of
// data that is gone. DeleteAllResourceFiles does the same for the files.
void DebugConsoleOptions::DeleteAllLocalDBFiles() {
  Rdb::Instance().DeleteAllLocalDBFile();
  ResourceFileDownloadManager::ResetResourceFileMstLastCheckVersion();
}

void DebugConsoleOptions::DeleteAllResourceFiles() {
  ResourceFileManager::DeleteAllResourceFiles();
  ResourceFileDownloadManager::ResetResourceFileMstLastCheckVersion();
}

// The new UUID must be written after DeleteAll, which would wipe it as well. Unlike ResetUser this
// asks nothing, keeps the resource files and stays in the current scene, so the new UUID is saved
// at once.
void DebugConsoleOptions::RestartNewUser() {
  Preferences::DeleteAll();
  Rdb::Instance().DeleteAllLocalDBFile();
  DeleteAllAssetBundleCaches();
  Preferences::SetText(uuidKey, NewUuid());
  Preferences::Save();
}

// Saved before the scene changes, so the flag is on disk even if the game is closed during the
// transition.
void DebugConsoleOptions::SetEndingFlag(bool isCleared) {
  Preferences::SetInt(endingKey, isCleared ? 1 : 0);
  Preferences::Save();
  LeaveForTitle();
}

// --- The running game

void DebugConsoleOptions::ViewDebugTool() {
  hidePanel();
  BaseController::ViewDebugTool();
}

// Replaces the current scene with a new load of itself, by its name.
void DebugConsoleOptions::Reload() { SceneManager::Load(BaseController::Instance()->SceneName(), LoadMode::Replace); }
void DebugConsoleOptions::UnloadUnusedAssets() { AssetBundleManager::UnloadAssetWholeForce(); }
// Returns free heap memory to the system. No object is destroyed by this.
void DebugConsoleOptions::GCCollect() { malloc_trim(0); }

// Moves the end of a section of the battle's music to ten seconds from now. The number goes from 1
// to 4, as it is used as an index below. Without a current battle nothing changes.
void DebugConsoleOptions::Section(int number) {
  constexpr double secondsUntilChange = 10;
  using Config::ICommonBgmConfig;
  // Pointers to the shared settings themselves, so the change holds for all who read them. Of
  // finalSection the first entry alone is changed.
  double* const sections[] = {&ICommonBgmConfig::firstSection, &ICommonBgmConfig::secondSection,
                              &ICommonBgmConfig::thirdSection, &ICommonBgmConfig::finalSection[0]};
  const auto battle = Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
  // The limit is counted in seconds left. With 900 seconds between Time and TimeLimit the section
  // gets 890, which that difference reaches ten seconds later.
  if (battle) *sections[number - 1] = (battle.TimeLimit() - battle.Time()).TotalSeconds() - secondsUntilChange;
}

void DebugConsoleOptions::GetCueSheet() {
  constexpr int lastSheet = 20;
  for (int number = 1; number <= lastSheet; number++) {
    // The number is padded to two digits, so 1 gives cv_01 and 20 gives cv_20.
    const std::string sheet = fmt::format("cv_{:02}", number);
    SoundManager::Instance()->LoadCueSheet(sheet);
    // Without names for a sheet a red note is logged instead, and the loop goes on with the next
    // one.
    const auto names = SoundManager::Instance()->GetCueNames(sheet);
    Log::Debug("{}", names ? Join(*names, "\n") : sheet + LuskoCommon::WithColor(" is nothing.", "red"));
  }
}

// Scales a size so that its longer side is customMaxSize and the proportions stay. For 2400 x 1080
// and 1280 the width is 1280 * 2400 / 2400 = 1280 and the height 1280 * 1080 / 2400 = 576.
Console::Size DebugConsoleOptions::Limited(Size screen, int customMaxSize) {
  const int longest = std::max(screen.width, screen.height);
  // A screen within the limit is never enlarged. This also catches a size of 0 x 0, which would
  // otherwise divide by zero below.
  if (customMaxSize >= longest) return screen;
  // Multiplies before dividing, as the integer division of the sides alone would give 0 for the
  // shorter one. Fractions are cut off: 1334 * 1080 / 2400 gives 600.
  return {customMaxSize * screen.width / longest, customMaxSize * screen.height / longest};
}

// A window keeps the size that its owner has given it.
void DebugConsoleOptions::SetResolution(int customMaxSize) {
  auto& device = RenderDevice::Current();
  if (!device.FillsScreen()) return;
  const auto [width, height] =
      Limited({static_cast<int>(device.Size().x), static_cast<int>(device.Size().y)}, customMaxSize);
  device.Resize(width, height);
}

// --- Messages to the device

void DebugConsoleOptions::RegisterFCM() {
  // The token arrives through a callback and goes to the clipboard, from where a developer can
  // paste it into a tool that sends messages. The callback holds no reference to the console.
  Log::Debug("RegisterFCM");
  KorvoFcm::Register([](const std::string& token, bool ok) {
    Log::Debug("RegisterFCM result {}", ok);
    Device::SetClipboard(token);
  });
}

// Forgets the stored copy of the token on this device; nothing is sent to cancel the registration.
void DebugConsoleOptions::DeleteFcmDeviceToken() {
  Log::Debug("Delete fcm-device-token");
  Preferences::Delete(deviceTokenKey);
}

void DebugConsoleOptions::SetEventNotificationTag(bool isSet) {
  Log::Debug("{}", isSet ? "SetEventNotificationTag" : "UnsetEventNotificationTag");
  Config::AppConfig::SetNotificationTag(Config::AppConfig::NotificationTag::isEventNotification, isSet);
}

}  // namespace Varek::DebugTools
