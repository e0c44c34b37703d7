/*
 * Checks how a player is known by the device before a login, and what an accepted login hands on
 * to the session, the user data and the content switches.
 */
#include <gtest/gtest.h>

#include "engine/device/Preferences.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/SessionManager.h"
#include "game/unseen/PlimbManager.h"

namespace Quarn {

TEST(PlimbManager, KnowsThePlayerByTheDevice) {
  const int64_t number = PlimbManager::PlayerNumber();
  EXPECT_EQ(PlimbManager::PlayerNumber(), number);
  // The number is stable until the reset count changes, which makes the same device a new player.
  Preferences::SetInt("QUARN_PlayerIDResetCount", 1);
  EXPECT_NE(PlimbManager::PlayerNumber(), number);
  // A number stored here goes before the device's own and may be negative.
  Preferences::SetText("QUARN_PlayerIDSpecificZEBVSN", "-12");
  EXPECT_EQ(PlimbManager::PlayerNumber(), -12);
}

TEST(PlimbManager, TakesOverOnlyALoginThatWasAccepted) {
  auto& manager = PlimbManager::Instance();
  LoginRes answer{.sessionId = "session", .userId = 7, .status = EUserStatus::ClearUserStatus, .token = "token"};
  // With this status nothing is taken over, even though the answer carries a session.
  manager.OnLogin(answer);
  EXPECT_FALSE(BriscUserInfo::HasSessionId());

  answer.status = EUserStatus::NormalUserStatus;
  answer.contentsBlocker = R"({"Raid": false})";
  manager.OnLogin(answer);
  EXPECT_EQ(BriscUserInfo::userId, 7u);
  EXPECT_EQ(SessionManager::Instance().Token(), "token");
  EXPECT_FALSE(ContentsBlocker::Instance().IsContentAvailable("Raid"));
}

}  // namespace Quarn
