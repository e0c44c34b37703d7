#include <gmock/gmock.h>

#include "common/data/Rdb.h"
#include "engine/device/DataFolders.h"
#include "engine/device/DeviceNotifications.h"
#include "engine/ui/Input.h"
#include "framework/game_lib/LoginAPI.h"
#include "game/controller/common/BaseController.h"
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/net/shop/ShopApi.h"
#include "game/util/notification/NotificationHelper.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Store.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {
namespace {

using namespace testing;
using enum LocalNotificationId;
using Standin::RoyalUserType;

struct Reminders : QuestPartyFixture {
  static LocalPushManager& Manager() { return LocalPushManager::Instance(); }

  void Enter() { Start("MainMenu"); }
  void BeginQuest() {
    OpenStandBy(1);
    Tap("startOnButton");
    SeeFighting();
  }
  // CheckNotificationSettings answers through a callback, so this steps the game until it has
  // come. The wait also keeps isOver alive while the callback still refers to it.
  void ApplySwitches() {
    bool isOver = false;
    Manager().CheckNotificationSettings([&] { isOver = true; });
    WaitUntil("the switches count", [&] { return isOver; });
  }
  // Five points short of 40, last updated at 11:56. At three minutes a point she has 36 by noon
  // and is full at 11:56 + 15 minutes = 12:11.
  void SpendStamina() {
    OnServer([](Player& ann) {
      auto& user = Standin::UserDataOf(ann);
      user.staminaMax = 40;
      user.stamina = 35;
      user.staminaUpdatedTime = DateTime(2026, 12, 26, 11, 56);
    });
  }
  void GivePass(RoyalUserType type) {
    OnServer([=](Player& ann) {
      const auto& products = ann.world.Master().All<Standin::StoreProductRecord>();
      Standin::StoreOrder order{.productId =
                                    std::ranges::find(products, type, &Standin::StoreProductRecord::Pass)->productId};
      Grant(ann, order);
    });
  }
  // Each with its time in Japan.
  static std::vector<std::string> Planned() {
    std::vector<std::string> all;
    for (const auto& each : DeviceNotifications::Planned()) all.push_back(Entry(each.id, JapanTimeOf(each.time)));
    return all;
  }
  static std::string Entry(std::string_view id, DateTime time) {
    return std::string(id) + time.ToString(" MM-dd HH:mm");
  }
  // Japan has no summer time, so nine hours are right all year, whatever the phone's zone.
  static DateTime JapanTimeOf(int64_t unix) { return DateTime::FromUnixSeconds(unix).AddHours(9); }
};

TEST_F(Reminders, ThatOfAQuestOutlivesAWipeAndARestartAndComesOnceWhenStaminaIsFull) {
  SpendStamina();
  EarlierRun([&] { BeginQuest(); });
  // The plan belongs to the device and not to these folders, so wiping them must leave it as it
  // is.
  for (const auto folder : {DataFolder::Settings, DataFolder::Files}) DataFolders::Wipe(folder);
  std::vector<std::string> raised;
  DeviceNotifications::OnRaised().Add([&](const auto& due) { raised.push_back(due.title + ": " + due.body); });
  StartAtTitle();
  ASSERT_THAT(Planned(), ElementsAre(StartsWith("ApFullRecoverNotificationId")));

  // Five seconds early nothing is raised and a point is still missing; six seconds later both the
  // point and the reminder have come.
  SetClock(JapanTimeOf(DeviceNotifications::Planned()[0].time - 5));
  EXPECT_THAT(raised, IsEmpty());
  EXPECT_EQ(FromServer(Standin::StaminaOf), 39);
  Pass(6);
  EXPECT_THAT(raised, ElementsAre(MatchesRegex("Veilas: .*AP.*")));
  EXPECT_EQ(FromServer(Standin::StaminaOf), 40);
  EXPECT_THAT(Planned(), IsEmpty());
}

TEST_F(Reminders, TheSwitchInTheSettingsTakesItBackAndKeepsItAway) {
  SpendStamina();
  EarlierRun([&] { BeginQuest(); });
  Enter();
  ASSERT_THAT(Planned(), SizeIs(1));
  for (const char* button : {"optionButton", "notificationSettingView/settingToggleList#4"}) Tap(button);
  // The pause comes before the settings are left by their back button, so the switch has to count
  // without that.
  Input::Handle(PauseEvent{true});
  EXPECT_THAT(Planned(), IsEmpty()) << "the phone may be put away here";
  Input::Handle(PauseEvent{false});
  Tap("backButton");
  SeeScreen("MainMenu");
  Manager().AddLocalNotification(ApFullRecoverNotificationId);
  EXPECT_THAT(Planned(), IsEmpty());
}

// A point has recovered by noon; counted twice, the reminder would come at 12:08.
TEST_F(Reminders, StaminaThatHasRecoveredCountsOnce) {
  SpendStamina();
  Enter();
  Manager().AddLocalNotification(ApFullRecoverNotificationId);
  EXPECT_THAT(Planned(), ElementsAre("ApFullRecoverNotificationId 12-26 12:11"));
}

// At ten in Japan; they came an hour early.
TEST_F(Reminders, ThoseAcrossAChangeOfClocksComeInTime) {
  DeviceClock::SetZone("Europe/Berlin");
  OnServer([](Player& ann) {
    auto& user = Standin::UserDataOf(ann);
    user.staminaMax = 100;
    user.stamina = 40;
    user.staminaUpdatedTime = DateTime(2027, 3, 28, 9);
  });
  // In Berlin this is 01:00, an hour before the clocks go forward. Sixty missing points take 180
  // minutes, so the reminder is due at 12:00 in Japan, which is 05:00 in Berlin and no longer
  // 04:00.
  SetClock(DateTime(2027, 3, 28, 9));
  Enter();
  NotificationHelper::GetPushNotificationConfigRes->isCleaningNotification = true;
  for (const auto id : {ApFullRecoverNotificationId, CleanReadyNotificationId}) Manager().AddLocalNotification(id);
  EXPECT_THAT(Planned(), ElementsAre("ApFullRecoverNotificationId 03-28 12:00",
                                     StartsWith("CleanReadyNotificationId 03-28 17:0")));
}

// At noon she has 36 points and the skip takes 5. The 9 that are then missing count from 11:59,
// when the last point came, and not from the skip: 27 minutes later is 12:26.
TEST_F(Reminders, ASkippedQuestPutsItOff) {
  SpendStamina();
  OpenRoadTo(2);
  OpenStandBy(1);
  Manager().AddLocalNotification(ApFullRecoverNotificationId);
  for (const char* button : {"questSkipButton", "freeTicketUI/plusButton", "useButton"}) Tap(button);
  ReadFirstPage();
  EXPECT_EQ(FromServer(Standin::StaminaOf), 31);
  EXPECT_THAT(Planned(), ElementsAre("ApFullRecoverNotificationId 12-26 12:26"));
}

// With 65 of 100 points missing the reminder is due 195 minutes after 11:56, at 15:11. The cake
// moves it by 150 minutes, the time that 50 points take.
TEST_F(Reminders, ACakeBringsItForward) {
  SpendStamina();
  OnServer([](Player& ann) {
    constexpr int cake = 1;
    Standin::UserDataOf(ann).staminaMax = 100;
    Standin::ItemsOf(ann).clear();
    GiveObject(ann, 1, cake, 1);
  });
  Start("ItemList");
  Manager().AddLocalNotification(ApFullRecoverNotificationId);
  EXPECT_THAT(Planned(), ElementsAre("ApFullRecoverNotificationId 12-26 15:11"));
  for (const char* button : {"listScroller#0/itemSelectButtonObj", "useButton", "okBtn"}) Tap(button);
  EXPECT_THAT(Planned(), ElementsAre("ApFullRecoverNotificationId 12-26 12:41"));
}

// The battle is won on the server alone, and the client learns of it on the result screen. The new
// rank fills the stamina, so the reminder has to go instead of moving.
TEST_F(Reminders, ANewRankFillsTheApAndTakesItBack) {
  SpendStamina();
  OnServer([](Player& ann) { Standin::UserDataOf(ann).exp = 30; });
  Enter();
  Manager().AddLocalNotification(ApFullRecoverNotificationId);
  ASSERT_THAT(Planned(), SizeIs(1));
  const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, 1); });
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  ReadFirstPage();
  EXPECT_THAT(Planned(), IsEmpty());
}

// The server's clock says 10:00 while the phone's says noon. Five points take 15 minutes, and the
// plan has to be in the phone's time: 12:15, not 10:15.
TEST_F(Reminders, OnAPhoneWhoseClockIsTwoHoursFastTheyComeInTimeToo) {
  server.Run([](World& world) { world.SetNow(world.Now().AddHours(-2)); });
  OnServer([](Player& ann) {
    auto& user = Standin::UserDataOf(ann);
    user.staminaMax = 40;
    user.stamina = 35;
    user.staminaUpdatedTime = ann.world.Now();
  });
  Enter();
  Manager().AddLocalNotification(ApFullRecoverNotificationId);
  EXPECT_THAT(Planned(), ElementsAre("ApFullRecoverNotificationId 12-26 12:15"));
}

struct RemindersIn : Reminders, WithParamInterface<std::pair<const char*, const char*>> {};
INSTANTIATE_TEST_SUITE_P(Zones, RemindersIn,
                         Values(std::pair("Asia/Tokyo", "20:57"), std::pair("America/New_York", "06:57")),
                         [](const auto& info) { return info.index ? "NewYork" : "Tokyo"; });

// 20:57 in Japan is 11:57 UTC and thus 06:57 in New York. Only the text follows the phone's zone;
// the planned instant is the same in both runs.
TEST_P(RemindersIn, ABattleAndAPassFallAtTheSameInstant) {
  DeviceClock::SetZone(GetParam().first);
  DateTime passEnd;
  for (const auto type : {RoyalUserType::First, RoyalUserType::Gold}) GivePass(type);
  OnServer([&](Player& ann) {
    auto& guild = FoundGuild(ann, "Lamplighters");
    guild.data.gvgTimeType = 1 << 11;  // 21:00
    guild.members[0].joinTime = DateTime(2026, 12, 1);
    passEnd = PassEndOf(ann, RoyalUserType::Gold);
  });
  Enter();
  Manager().AddGvgBattleStartTimeLocalNotifications();
  const std::string gold = Entry("GoldRoyalUserServiceFinishNotificationId", passEnd);
  ASSERT_THAT(Planned(), ElementsAre("GvgFirstBattleSoonNotificationId 12-26 20:57", gold));
  EXPECT_THAT(DeviceNotifications::Planned()[0].body, HasSubstr(GetParam().second));
  EXPECT_THAT(DeviceNotifications::Planned()[1].body, HasSubstr("Gold"));

  // The battle at 21:00 is over by now, so planning again moves its reminder to the next evening
  // instead of adding one, and leaves that of the pass alone.
  SetClock(DateTime(2026, 12, 26, 22));
  Manager().AddGvgBattleStartTimeLocalNotifications();
  EXPECT_THAT(Planned(), ElementsAre("GvgFirstBattleSoonNotificationId 12-27 20:57", gold));

  GameLib::LoginAPI::OnAccountChanged()();
  EXPECT_FALSE(NotificationHelper::IsGoldRoyalUser);
}

// The phone's zone, the bit of the battle's slot, and two times in Japan: when the reminder is
// planned and when it has to come.
struct NextBattle : Reminders, WithParamInterface<std::tuple<const char*, int, DateTime, const char*>> {};
// Slot 0 is the battle at 02:00 in Japan, which is 18:00 of the day before in Berlin. In the last
// case 20:57 is 13:57 in Berlin, as the clocks go forward between planning and battle; the winter
// offset would give 12:57.
INSTANTIATE_TEST_SUITE_P(Players, NextBattle,
                         Values(std::tuple("Asia/Tokyo", 11, DateTime(2026, 12, 27, 10), "12-27 20:57"),
                                std::tuple("Europe/Berlin", 0, DateTime(2026, 12, 26, 18), "12-27 01:57"),
                                std::tuple("Europe/Berlin", 11, DateTime(2027, 3, 27, 22, 30), "03-28 20:57")),
                         [](const auto& info) {
                           return info.index == 2 ? "WhosePlaceChangesItsClocksInTheNight"
                                  : info.index    ? "WhoFightsOnTheEveningBefore"
                                                  : "WhoLeftTheAppOpenOverNight";
                         });

TEST_P(NextBattle, IsRemindedOfOnItsOwnDay) {
  const auto& [zone, slot, now, expected] = GetParam();
  DeviceClock::SetZone(zone);
  OnServer([slot = slot](Player& ann) {
    auto& guild = FoundGuild(ann, "Lamplighters");
    guild.data.gvgTimeType = 1 << slot;
    guild.members[0].joinTime = DateTime(2026, 12, 1);
  });
  Enter();
  SetClock(now);
  Manager().AddGvgBattleStartTimeLocalNotifications();
  EXPECT_THAT(Planned(), ElementsAre(std::string("GvgFirstBattleSoonNotificationId ") + expected));
}

TEST_F(Reminders, TheTournamentsObeysTheSwitches) {
  Enter();
  NotificationHelper::GvgTournamentTimeTable = {.classNo = 9, .battleStartTime = DateTime(2026, 12, 26, 18)};
  Manager().AddGvgBattleStartTimeLocalNotifications();
  ASSERT_THAT(Planned(), ElementsAre("GvgTournamentBattleSoonNotificationId 12-26 17:57"));
  EXPECT_EQ(DeviceNotifications::Planned()[0].body, " ");  // there is no such class
  NotificationHelper::GetPushNotificationConfigRes->isGvgNotification = false;
  Manager().AddGvgBattleStartTimeLocalNotifications();
  EXPECT_THAT(Planned(), IsEmpty());
}

TEST_F(Reminders, SearchesThatEndTogetherShareOneAndAnEndedOneHasNone) {
  Enter();
  // The ids run from 1 to 4, and at noon the search of 9:00 has ended. The numbers in the
  // reminders' names are not these ids: the search that ends at 13:00 has id 4, but its reminder
  // ends in 3.
  for (int id = 0; const int hour : {14, 14, 9, 13})
    Rdb::Instance().RegistrationDataAtLocalDB(Data::NightmareSearch::NightmareSearchDataRecord{
        .nightmareSearchDataId = ++id, .endTime = DateTime(2026, 12, 26, hour)});
  ApplySwitches();
  EXPECT_THAT(Planned(), ElementsAre("NightmareSearchFinishNotificationId3 12-26 13:00",
                                     "NightmareSearchFinishNotificationId1 12-26 14:00"));
  NotificationHelper::GetPushNotificationConfigRes->isNotification = false;
  ApplySwitches();
  EXPECT_THAT(Planned(), IsEmpty());
}

TEST_F(Reminders, ThatOfASearchOutlivesAClearedCache) {
  Enter();
  Rdb::Instance().RegistrationDataAtLocalDB(Data::NightmareSearch::NightmareSearchDataRecord{
      .nightmareSearchDataId = 1, .endTime = DateTime(2026, 12, 26, 14)});
  ApplySwitches();
  BaseController::Instance()->OnClearCache();
  ApplySwitches();
  EXPECT_THAT(Planned(), ElementsAre("NightmareSearchFinishNotificationId1 12-26 14:00"));
  NotificationHelper::GetPushNotificationConfigRes->isNightmareSearchNotification = false;
  ApplySwitches();
  EXPECT_THAT(Planned(), IsEmpty());
}

// The error handler has to run first and the final one after it; without the second, a caller who
// waits for the end would be stuck.
TEST_F(Reminders, WhoWaitsForTheSwitchesGoesOnAfterAnError) {
  Enter();
  server.faults.Add({.path = Net::Http::Shop::ShopApi::getRoyalUserServiceURL, .errorCode = 10'001});
  std::string heard;
  Manager().CheckNotificationSettings([&] { heard += "over"; }, [&](const auto&) { heard += "error, "; });
  WaitUntil("it is over", [&] { return heard == "error, over"; });
}

// Planned from the latest to the soonest, so the first six, 70 to 65, have to make room although
// they were there before. What remains is sorted by due time.
TEST(DeviceNotifications, KeepsThoseThatAreDueFirst) {
  const int64_t now = DateTime::UtcNow().ToUnixSeconds();
  for (int i = 70; i > 0; i--)
    DeviceNotifications::Plan(
        fmt::format(R"({{"localNotifications": [{{"id": "{}", "time": {}}}]}})", i, now + 60 * i));
  ASSERT_THAT(DeviceNotifications::Planned(), SizeIs(64));
  EXPECT_EQ(DeviceNotifications::Planned().back().id, "64");
}

}  // namespace
}  // namespace Play
