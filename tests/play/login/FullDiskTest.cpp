/*
 * Logs a new player in on a device that runs out of space or holds a cut-off account file, and
 * checks that the player is told and can try again. FullDisk fills the disk for as long as the
 * object lives, so the tests place its start and end around the step that has to fail. The
 * server's list of players shows whether an account was made.
 */
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "partner/Identity.h"
#include "tests/play/PlayFixture.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/FullDisk.h"

namespace Play {
namespace {

constexpr const char* noSpace = "no space left on this device";

struct DeviceWalk : PlayFixture {
  DeviceWalk() {
    frameLength = 0.1;
    patience = 120;
  }
  void ChooseCountry() {
    for (const char* step : {"selectCountryButton", "country840", "OkButton", "selectFinishButton"}) Tap(step);
    See("topStartParts");
  }
  void SeeThatPlayerIsIn(Place place = Place::current()) {
    WaitUntil("he is logged in", [] { return CurrentScreen() != "Login" || IsShown("lifeTimeView"); }, place);
  }
  size_t CountAccounts() {
    size_t count = 0;
    server.Run([&](World& world) { count = world.Write()["players"].Items().size(); });
    return count;
  }
};

}  // namespace

// The account was made, and with the next start it was gone.
TEST_F(DeviceWalk, AFirstLoginOnAFullDiskMakesNoAccount) {
  StartAtTitle();
  ChooseCountry();
  const size_t before = CountAccounts();
  {
    // The block ends the full disk before the second tap, which has to succeed and make the one
    // account.
    const FullDisk disk;
    Tap("topStartParts");
    SeeWords(noSpace);
  }
  Shot("no space");
  EXPECT_EQ(CountAccounts(), before);
  Tap("okBtn");
  Tap("topStartParts");
  SeeThatPlayerIsIn();
  EXPECT_EQ(CountAccounts(), before + 1);
}

// Each of these was called a lost connection, or an unexpected error.
TEST_F(DeviceWalk, WhateverCantBeStoredIsToldAndCanBeTriedAgain) {
  struct Case {
    std::string call;
    const char* caught;  // by the engine; none for nothing
  };
  const Case cases[] = {{"/api/user/get_user_data", "UserModel is none"},
                        {"/api/mst/check_mst_version", "Storing"},
                        {"/resource-files/*", nullptr}};
  for (const auto& [call, caught] : cases) {
    SCOPED_TRACE(call);
    // Each case gets a run under a name of its own, made from the length of its path: on 23, on 26
    // and on 17.
    EarlierRunOf("on " + std::to_string(call.size()), [&, call = call, caught = caught] {
      if (caught) ExpectCaught(caught);
      StartAtTitle();
      ChooseCountry();
      server.requests.Clear();
      TapAndGoOn("topStartParts");
      std::optional<FullDisk> disk;
      // The disk fills only once the server has seen the call, so that storing fails here and not
      // at an earlier step.
      WaitUntil("the call", [&] { return !server.requests.All(call).empty(); });
      disk.emplace();
      SeeWords(noSpace);
      disk.reset();
      Tap("okBtn");
      // The game may go on from where it was or return to the title, which then needs another tap.
      WaitUntil("it goes on", [] { return CurrentScreen() != "Login" || CanTap("topStartParts"); });
      if (CanTap("topStartParts")) Tap("topStartParts");
      SeeThatPlayerIsIn();
    });
  }
}

TEST_F(DeviceWalk, ADamagedAccountIsGivenUpOnlyByThePlayer) {
  const std::string path = DataFolders::PartnerIdentityFile(), cut = R"({"uuid":"ann","signingKey":"12)";
  WriteFile(path, cut);
  StartAtTitle();
  ChooseCountry();
  Tap("topStartParts");
  SeeWords("account file on this device is damaged");
  Shot("damaged account");
  // Cancelling must leave the file as it is; only OK moves it aside to .broken and makes a new
  // identity.
  Tap("cancelBtn");
  Tap("topStartParts");
  SeeWords("account file on this device is damaged");
  EXPECT_EQ(ReadFile(path), cut);
  Tap("okBtn");
  SeeThatPlayerIsIn();
  EXPECT_EQ(ReadFile(path + ".broken"), cut);
  EXPECT_TRUE(HolvetGameLib::Identity::Current().IsKnown());
}

}  // namespace Play
