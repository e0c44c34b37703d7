/*
 * Works out stamina and beginner status from times in a user row and a fixed server clock. The
 * fixture puts the device on UTC and stores the shared config, and the models are asked
 * afterwards, so a test may replace zone, clock or config before it asks.
 */
#include <gtest/gtest.h>

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::User {

using Data::User::UserConfigValue;
using Data::User::UserDataRecord;

namespace {

const DateTime now(2021, 6, 1, 12, 0, 0);

// Rows hold Japanese time, so a moment counted back from now is converted before it is stored.
DateTime Before(TimeSpan time) { return ServerTime::GetConvertTimeToJst(now - time); }

UserModel Player(UserDataRecord row) {
  row.staminaMax = 50;
  return UserModel(std::move(row), {});
}

}  // namespace

struct UserModelTest : testing::Test {
  UserModelTest() {
    DeviceClock::SetZone("UTC");
    ServerTime::SetNow(now);
    StoredValueBase::SetValue(UserConfigValue{.staminaRecoverSec = 180, .staminaOverRecover = 3, .beginnerDays = 14});
  }
};

TEST_F(UserModelTest, StaminaComesBackWithTimeUpToTheMaximum) {
  struct Case {
    int stamina, secondsAgo, present;
  };
  // One point takes 180 seconds and parts are cut off: 1000 s give 5. A time in the future takes
  // points away, so -200 s cost one and -100 s none. The result stops at 0 and 50, but 60 already
  // held stay.
  for (const auto& [stamina, secondsAgo, present] : {Case{10, 1000, 15},
                                                     {10, 36'000, 50},
                                                     {60, 1000, 60},
                                                     {10, -200, 9},
                                                     {10, -100, 10},
                                                     {2, -3600, 0},
                                                     {48, -3600, 28}})
    EXPECT_EQ(Player({.stamina = stamina, .staminaUpdatedTime = Before(TimeSpan::FromSeconds(secondsAgo))}).Stamina(),
              present);
  // The limit is 50 * 3 = 150, and reaching it ends recovery.
  EXPECT_TRUE(Player({.stamina = 149}).CanStillRecoverStamina({.staminaOverRecover = 3}));
  EXPECT_FALSE(Player({.stamina = 150}).CanStillRecoverStamina({.staminaOverRecover = 3}));

  StoredValueBase::SetValue(UserConfigValue{});  // no time is set: nothing comes back
  EXPECT_EQ(Player({.stamina = 10, .staminaUpdatedTime = Before(TimeSpan::FromDays(1))}).Stamina(), 10);
}

// They change at ten in Japan.
TEST_F(UserModelTest, StaminaAndDurationsDontFollowAChangeOfClocks) {
  DeviceClock::SetZone("Europe/Berlin");
  for (const DateTime day : {DateTime(2027, 3, 28), DateTime(2027, 10, 31)}) {
    ServerTime::SetNow(ServerTime::GetConvertTimeFromUtc(day.AddHours(1.5).WithKind(DateTime::Kind::Utc)));
    // From 8:30 to 10:30 in Japan is 7200 s, or 40 points. Berlin's clocks change at ten between
    // them, so arithmetic in device time would be an hour out.
    const UserModel player = Player({.stamina = 0, .staminaUpdatedTime = day.AddHours(8.5)});
    EXPECT_EQ(player.Stamina(), 40) << day.Month();
    EXPECT_NEAR(DateUtil::GetElapsedTimeSince(player.StaminaUpdatedTime()).TotalHours(), 2, 0.01) << day.Month();
  }
}

TEST_F(UserModelTest, ABeginnerIsOneForTwoWeeks) {
  EXPECT_TRUE(Player({.createdTime = Before(TimeSpan::FromDays(14) - TimeSpan::FromSeconds(1))}).IsBeginner());
  EXPECT_FALSE(Player({.createdTime = Before(TimeSpan::FromDays(14))}).IsBeginner());
}

}  // namespace Varek::Model::User
