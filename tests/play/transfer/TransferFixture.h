/*
 * Gives the server a player with known gold and crystals, then checks that she logs in with them
 * and that a secret stays out of logs and files. The constructor fills her account and routes
 * client log lines into one static string, which Logs joins with the request payloads the server
 * holds. ExpectNowhere first searches those logs and then the files of the device.
 */
#pragma once
#include <gmock/gmock.h>

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "game/model/user/UserModel.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/main_menu/MenuFixture.h"

namespace Play {

// Ann has an account worth keeping.
struct TransferFixture : MenuFixture {
  static constexpr int gold = 4711;

  TransferFixture() {
    frameLength = 0.1;
    patience = 200;  // a device that was wiped fetches everything
    OnServer([this](Player& ann) {
      Standin::UserDataOf(ann).money = gold;
      Standin::ChangeGems(ann, 321, "Gift");
      // Read back after the gift instead of assuming 321, so crystals she already had are counted
      // too.
      crystals = Standin::GemsOf(ann).Total();
      annsId = Standin::UserDataOf(ann).playerId;
    });
    Log::SetOn(true);
    Log::SetListener([](LogLevel, std::string_view line) {
      // The listener captures nothing and touches only statics, so it outlives the fixture, and
      // the lock lets several threads log.
      const std::lock_guard lock(logMutex);
      log += line;
    });
  }

  void TapAll(std::initializer_list<const char*> paths, Place place = Place::current()) {
    for (const char* path : paths) Tap(path, place);
  }
  void ReturnToTitle() {
    Return();
    StartAtTitle();
  }

  void SeeThatAnnLogsIn(Place place = Place::current()) {
    Tap("topStartParts", place);
    const auto isIn = [] { return CurrentScreen() == "Mypage"; };
    // How many download questions come is not fixed, so okBtn is tapped until the home screen
    // shows.
    while (!isIn()) {
      WaitUntil("she is in, or asked about downloads", [&] { return isIn() || CanTap("okBtn"); }, place);
      if (!isIn()) Tap("okBtn", place);
    }
    EXPECT_EQ(UserModelRepository::GetOwn()->playerId, annsId);
    EXPECT_EQ(UserModelRepository::GetOwn()->money, gold);
    SeeWords(std::to_string(crystals), place);
  }

  // The client's and the server's.
  std::string Logs() {
    std::string logs;
    for (const auto& request : server.requests.All()) logs += request.payload;
    const std::lock_guard lock(logMutex);
    // Searching an empty log would prove nothing.
    EXPECT_FALSE(log.empty());
    return logs + log;
  }
  void ExpectInNoLog(const std::string& secret) { EXPECT_EQ(Logs().find(secret), log.npos); }
  // Neither in a log nor in a file of this device.
  void ExpectNowhere(const std::string& secret) {
    ExpectInNoLog(secret);
    const auto device = std::filesystem::path(DataFolders::PartnerIdentityFile()).parent_path();
    for (const auto& entry : std::filesystem::recursive_directory_iterator(device))
      if (entry.is_regular_file()) EXPECT_EQ(ReadFile(entry.path()).value_or("").find(secret), log.npos) << entry;
  }

  int crystals{}, annsId{};

 private:
  // Both are shared by all tests of the process and are not destroyed at exit, so a late log line
  // still finds them.
  [[clang::no_destroy]] static inline std::mutex logMutex;
  [[clang::no_destroy]] static inline std::string log;
};

}  // namespace Play
