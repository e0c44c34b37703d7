/*
 * Loads the player's settings one request after another during login: Run awaits each step, moves
 * the progress gauge on success and gives up at the first failure. Requests to the game's servers
 * report errors through ShowErrors, while the coin and keyword calls are repeated by
 * SucceedsAtLast and reported by AdvancesOrTells. Once the player's data is there, advertising is
 * set up, a chat room is drawn and stored, and the keyword filter is loaded last.
 */
#include "game/controller/login/UserSettingsSequence.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/device/Preferences.h"
#include "framework/game_lib/KeywordFilter.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/config/AppConfig.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginProgress.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/penalty/PenaltyModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/life_time/LifeTimeApi.h"
#include "game/util/Awaited.h"
#include "game/util/notification/NotificationHelper.h"

namespace Varek::Controller::Login {

using Config::AppConfig;
using Util::NotificationPermission;
using Util::Succeeds;

namespace {

constexpr int errorText = 20785;
constexpr auto ShowErrors = LoginProgress::ShowErrors;

// Hands its argument back unchanged, so that a step can stand in Run's chain of conditions; a
// failed step leaves the gauge where it is.
bool Advances(bool hasSucceeded) {
  if (hasSucceeded) IEventMask::Instance()->ProgressGauge();
  return hasSucceeded;
}

// For steps whose failure nobody else tells.
bool AdvancesOrTells(bool hasSucceeded) {
  if (!hasSucceeded) LoginProgress::ShowFailure(errorText);
  return Advances(hasSucceeded);
}

// Once for each player of this device. AppConfig forgets it when a tag doesn't reach the server.
void SendNotificationTags(const NotificationHelper::Switches& switches) {
  using enum AppConfig::NotificationTag;
  constexpr const char* areSentKey = "NotificationTagsAreSent";
  if (Preferences::Has(areSentKey)) return;
  // Set before the tags go out: set afterwards, it could undo the removal of the key for a lost
  // tag, which then wouldn't be sent again.
  Preferences::SetInt(areSentKey, 1);
  AppConfig::SetNotificationTag(isEventNotification, switches.isEventNotification);
  AppConfig::SetNotificationTag(isGuerrillaNotification, switches.isGuerrillaNotification);
}

// Nobody offers to repeat a lost call to the partner, as is done with those to the game's servers.
RoutineOf<bool> SucceedsAtLast(std::function<void(Util::OnEnd, Util::OnEnd)> start) {
  constexpr int attempts = 3;
  for (int i = 0; i < attempts; i++) {
    // The pause falls only between attempts: three failures take two waits of a second, a success
    // at the first attempt none.
    if (i > 0) co_await UnscaledSeconds(1);
    if (co_await Succeeds(start)) co_return true;
  }
  co_return false;
}

RoutineOf<bool> LoadNotificationSettings() {
  const auto permission = co_await Util::AskNotificationPermission();
  Log::Debug("{}", permission == NotificationPermission::Permitted    ? "何らかの形で許可されている"
                   : permission == NotificationPermission::NotChecked ? "未確認時"
                                                                      : "拒否時");
  // A refusal is no failure: the login goes on, only without the server's settings, the tags and
  // the local check.
  if (permission != NotificationPermission::Permitted) co_return true;
  const auto settings = co_await Net::Http::Config::ConfigApi::GetPushNotificationConfig({}, ShowErrors);
  if (!settings) co_return false;
  NotificationHelper::GetPushNotificationConfigRes = *settings;
  SendNotificationTags(*settings);
  co_await Util::Finishes(
      [](Util::OnEnd onEnd) { LocalPushManager::Instance().CheckNotificationSettings(onEnd, ShowErrors); });
  co_return true;
}

// The server may hear of a video when its screen has gone.
struct Purse final : Korvo::IRewardedVideoEventHandler {
  void OnRewardedVideoAdRewardedEvent(const Korvo::IronSourcePlacement&) override { CoinApi::GetCoinFromGameLib(); }
};

void PrepareAdvertising() {
  // Register gets the address, so the object has to outlive this function.
  static Purse purse;
  AdNetwork& network = AdNetwork::Instance();
  network.SetUserId(std::to_string(BriscUserInfo::userId));
  network.SetMetaData("do_not_sell", "true");
  network.SetConsent(false);
  KorvoIronSource::Instance().Initialize();
  KorvoIronSource::Instance().Register(&purse);
}

RoutineOf<bool> LoadKeywordFilter() {
  const bool isLoaded = co_await SucceedsAtLast(KeywordFilter::Load);
  if (!isLoaded) Log::Warning("Failed on load KeywordFilter");
  co_return isLoaded;
}

}  // namespace

RoutineOf<std::optional<std::string>> UserSettingsSequence::Run() {
  using Model::Penalty::PenaltyModelRepository;
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::UserSettings);
  const auto counter = co_await Net::Http::LifeTime::LifeTimeApi::GetLifeTime({}, ShowErrors);
  // Each && awaits its right side only after success on the left, so a failure skips the later
  // requests. Checking counter here also makes reading it at the end valid.
  const bool isLoaded =
      Advances(bool(counter)) &&
      Advances((co_await UserMiniTutorialDataModelRepository::GetData(ShowErrors)).has_value()) &&
      Advances(bool(co_await GuildApi::GetGuildData({}, ShowErrors))) &&
      AdvancesOrTells(co_await SucceedsAtLast(CoinApi::GetCoinFromGameLib)) &&
      Advances((co_await PenaltyModelRepository::GetPenaltyUserDataFromCacheOrDownload(ShowErrors)).has_value()) &&
      Advances(co_await LoadNotificationSettings());
  if (!isLoaded) co_return std::nullopt;

  PrepareAdvertising();
  Preferences::SetInt("WorldChat_RoomNumber", DrawWorldChatRoom(LoadedConfig::Get<WorldChatConfigValue>()));
  Kvs::Instance().Delete<Data::Gacha::LimitBreakGachaSelectedCardValue>();
  if (!AdvancesOrTells(co_await LoadKeywordFilter())) co_return std::nullopt;
  while (BaseController::Instance()->IsOpenPopup()) co_await NextFrame();
  // The wait above holds the result back while a popup is open, so the caller doesn't go on
  // beneath it.
  co_return counter->lifeTime;
}

int UserSettingsSequence::DrawWorldChatRoom(const WorldChatConfigValue& chat) {
  std::vector<int> recommended;
  // The flags count only if the list has one entry for each room. With maxRoomNum 4 and flags 0,
  // 1, 0, 1 the draw is between rooms 1 and 3; with three entries it is among all four.
  if (std::ssize(chat.roomList) == chat.maxRoomNum)
    for (int room = 0; room < chat.maxRoomNum; room++)
      if (chat.roomList[room].flag == 1) recommended.push_back(room);
  // A maxRoomNum of 0 is raised to 1, which leaves room 0 as the only choice.
  if (recommended.empty()) return Random::Range(0, std::max(chat.maxRoomNum, 1));
  return recommended[Random::Range(0, static_cast<int>(recommended.size()))];
}

}  // namespace Varek::Controller::Login
