// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/PlimbManager.h"

#include <cstring>

#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "framework/game_lib/LoginAPI.h"
#include "game/data/user/UserDataRecord.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ServerDetachManager.h"
#include "game/global/SessionManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserGameProgressModel.h"
#include "game/net/mission/MissionApi.h"
#include "game/view/common/popup/AccountBanUserPopupView.h"

namespace Quarn {
namespace {

// Logs the device in to the game server with a number of its own and forgets the player again on
// logout. PlimbLogin sends the request and waits, while OnLogin or OnLoginRefused receives the
// answer and leaves the verdict in isLoginSuccess, where an empty optional means that no answer
// has come. An accepted answer also fills the static BriscUserInfo and starts ContentsBlocker and
// SessionManager. The remaining methods are small answers and notices that need no login.
constexpr double longestAnswer = 30;  // seconds
// What the platform would give, and the steps of the gauge that it would take for that.
constexpr const char* placeholder = "none";
constexpr int platformSteps = 2;

// The settings that belong to a player and not to the device.
constexpr const char* playerSettings[] = {
    "Varek.Data.AprilFool.AprilFoolConfigValue",
    "Varek.Data.Mirrow.MirrowConfigValue",
    "Varek.Data.Card.CardExpandConfigValue",
    "Varek.Data.CardCustomize.CardCustomConfigValue",
    "Varek.Data.CardMerge.CardLevelupExpConfigValue",
    "Varek.Data.CardMerge.CardMergeConfigValue",
    "Varek.Data.CardMerge.CardRarityConfigValue",
    "Varek.Data.CardMerge.SkillLevelupExpConfigValue",
    "Varek.Data.CardMerge.SkillMergeConfigValue",
    "Varek.Data.Chat.ChatConfigValue",
    "Varek.Data.Chat.ChatNewMessageValue",
    "Varek.Data.Deck.DeckConfigValue",
    "Varek.Data.Gacha.GachaDetailValue",
    "Varek.Data.Guild.GuildConfigValue",
    "Varek.Data.Gvg.GvgConfigValue",
    "Varek.Data.Gvg.GvgUltimateConfig",
    "Varek.Data.GvgBattle.SpRecoveryValue",
    "Varek.Data.GvgOutBattle.GvgOutBattleWinMovieValue",
    "Varek.Data.Login.LocalUserRecordTypesValue",
    "Varek.Data.NightmareSearch.NightmareSearchConfigValue",
    "Varek.Data.OptionSetting.CleaningConfirmConfigValue",
    "Varek.Data.QuestOutBattle.QuestAreaWindowTextConfigValue",
    "Varek.Data.QuestOutBattle.QuestEnemyConfigValue",
    "Varek.Data.Shop.RoyalUserServiceConfigValue",
    "Varek.Data.SpaceStarwisps.SpaceStarwispsConfigValue",
    "Varek.Data.StoreUrl.StoreUrlConfigValue",
    "Varek.Data.User.UserConfigValue",
    "Varek.Data.User.UserGameProgressValue",
};

// The code stands in brackets on a line of its own below the localized text, so "00000" ends the
// popup with "[ 00000 ]".
void ShowLoginFailure(const std::string& code) {
  CommonUITools::ShowPopup(LocalizationManager::Localize(20782) + "\n[ " + code + " ]", true);
}

}  // namespace

// A number in the preferences wins if it parses. Otherwise the number is folded from the device's
// identifier, which must hold at least 32 bytes, because the last part is read from bytes 24 to
// 31.
int64_t PlimbManager::PlayerNumber() {
  if (const auto chosen = ParseInt64(Preferences::GetText("QUARN_PlayerIDSpecificZEBVSN"))) return *chosen;
  const std::string device = Device::Identifier();
  const auto part = [&](size_t offset) {
    uint64_t number;
    // Copied bytewise because the characters need not be aligned for a 64-bit read. The value
    // therefore depends on the byte order of the machine.
    std::memcpy(&number, device.data() + offset, sizeof number);
    return number;
  };
  // The count is added to one part before the XOR, so two different counts never give the same
  // number on one device. Unsigned arithmetic lets the sum wrap around without undefined
  // behaviour.
  const auto resetCount = static_cast<uint64_t>(Preferences::GetInt("QUARN_PlayerIDResetCount"));
  // The top bit may be set, so the player's number can be negative.
  return static_cast<int64_t>(part(0) ^ part(8) ^ (part(24) + resetCount));
}

void PlimbManager::Initialize() {
  // The exchange sets the flag and returns its old value, so a second call leaves a login that has
  // been made since untouched.
  if (std::exchange(isInitialized, true)) return;
  IsAlreadyLoggedIn = false;
  isLoginSuccess.reset();
  ZEBVSN = -1;
  ZEBV_TOKEN.clear();
  USER_INFO.reset();
}

RoutineOf<bool> PlimbManager::PlimbLogin() {
  ZEBVSN = PlayerNumber();
  ZEBV_TOKEN = ADID = placeholder;
  for (int step = 0; step < platformSteps; step++) Varek::IEventMask::Instance()->ProgressGauge();
  IsAuthLogin = true;
  BriscUserInfo::uuid = std::to_string(ZEBVSN);
  // Must be cleared before the request goes out: an old verdict would end the wait below at once,
  // and clearing it later could wipe a new answer.
  isLoginSuccess.reset();
  // The callbacks capture the manager and none of the routine's locals, since an answer may come
  // after the routine has given up and returned.
  GameLib::LoginAPI::Login(
      LoginReq::Create(), [this](const LoginRes& answer) { OnLogin(answer); },
      [this](const BriscResError& error, const LoginRes& answer) { OnLoginRefused(error, answer); });
  const double end = Time::RealNow() + longestAnswer;
  // Tests whether there is a verdict, not what it says, so a refusal ends the wait as well. A
  // request sent at 100 is given up at 130.
  co_await Until([&] { return isLoginSuccess || Time::RealNow() >= end; });
  // No answer in time counts as a failed login.
  co_return isLoginSuccess.value_or(false);
}

void PlimbManager::OnLogin(const LoginRes& answer) {
  // A normal status alone is not enough: without a session id and a token the login fails too.
  isLoginSuccess = answer.status == EUserStatus::NormalUserStatus && !answer.sessionId.empty() && !answer.token.empty();
  // Must stand before the next check, which would otherwise show a popup instead of quitting.
  if (answer.token.empty()) return Input::Handle(QuitEvent());  // this is no server of the game's
  // The token is present here, so either the status is not normal or the session id is empty.
  if (!*isLoginSuccess) return ShowLoginFailure("00000");
  BriscUserInfo::userId = answer.userId;
  BriscUserInfo::sessionId = answer.sessionId;
  ContentsBlocker::Instance().Initialize(answer.contentsBlocker);
  SessionManager::Instance().Initialize(answer.token, answer.refreshSpan);
}

void PlimbManager::OnLoginRefused(const BriscResError& error, const LoginRes& answer) {
  isLoginSuccess = false;
  // The blocker is filled on a refusal too, whether or not the player is banned.
  ContentsBlocker::Instance().Initialize(answer.contentsBlocker);
  // The ban popup needs both a type and a reason. If either is missing, the player sees the plain
  // failure with the error's code.
  if (answer.banType == BanType::None || answer.banReason == 0) return ShowLoginFailure(std::to_string(error.code));
  BriscUserInfo::userId = answer.userId;
  BriscUserInfo::sessionId = answer.sessionId;
  CommonUITools::ShowPopup(Varek::ScreenNames::LoginBanPopupName,
                           Varek::AccountBanUserPopupView::InitData{.nickName = answer.name,
                                                                    .playerId = answer.playerId,
                                                                    .reason = answer.banReason,
                                                                    .endDate = answer.banExpireTime});
}

void PlimbManager::Logout(bool usePopup) {
  IsAlreadyLoggedIn = false;
  Rdb::Instance().DeleteAll(RecordTypeOf<Varek::Data::User::UserDataRecord>());
  Varek::UserMiniTutorialDataModelRepository::DeleteAllMiniTutorialData();
  // Removes just the listed keys. The number set for testing and the reset count are not among
  // them, so the next login derives the player's number from the same values.
  for (const char* setting : playerSettings) Preferences::Delete(setting);
  // Comes after the deletions, so that the loop cannot erase what is set here, and before the
  // save.
  Varek::Model::User::UserGameProgressModelRepository::SetFirstBoot(false);
  Preferences::Save();
  if (usePopup) return CommonUITools::ShowPopup(LocalizationManager::Localize(21474), true);
  CommonUITools::GoToTitle();
}

int PlimbManager::UserMemType() const {
  constexpr int withoutUser = 1001;
  // Without user information, as after Initialize, the type is 1001.
  return USER_INFO ? USER_INFO->memType : withoutUser;
}

DateTime PlimbManager::GetServerTimeToLocalTime(DateTime serverTime) {
  const bool isOregon =
      ServerDetachManager::Instance().CurrentServerRegion() == ServerDetachManager::ServerRegion::OREGON;
  // The offset undoes the region's distance from UTC, so its sign is reversed: 09:00 on a server
  // at UTC+9 becomes 00:00 UTC, and 16:00 in Oregon becomes 00:00 UTC of the next day. Then it is
  // converted to the device's zone.
  return (serverTime.WithKind(DateTime::Kind::Utc) + TimeSpan(isOregon ? 8 : -9, 0, 0)).ToLocalTime();
}

void PlimbManager::OnShowAccountMenu() {
  Log::Warning("<color=#507156>[Plimb] Plimb.ShowAccountMenu() is called!</color>");
  // Opens no menu, but reports the mission for linking an account. Success needs no reaction; an
  // error is shown.
  Varek::MissionApi::AccountLinkedMission({}, CommonUITools::ShowErrorPopup);
}

void PlimbManager::ShowToday() {
  Log::Warning("[Plimb] PlimbManager.ShowToday() is called!");
  IsBannerShowing = false;
}

void PlimbManager::UnregisterService() {
  Log::Warning("<color=#507156>[Plimb] Plimb.UnregisterService() is called!</color>");
}

}  // namespace Quarn
