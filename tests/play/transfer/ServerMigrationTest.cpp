/*
 * Walks an account through its move away from a closed region, as the player taps through it, and
 * checks what the device remembers. The id of the move is kept in the preferences: it outlives a
 * client that ends early, brings the finish popup back at the next start, and goes once that popup
 * is confirmed. An id that the server refuses is kept as well.
 */
#include "engine/device/Preferences.h"
#include "game/controller/login/ServerMigration.h"
#include "partner/Identity.h"
#include "tests/play/transfer/TransferFixture.h"

namespace Play {
namespace {

using Controller::Login::ServerMigration;
using HolvetGameLib::Identity;

constexpr const char* idKey = "Server#Migration#Id";

struct ServerMigrationWalk : TransferFixture {};

TEST_F(ServerMigrationWalk, AnAccountComesFromAsiaAlsoWhenTheClientEndsBeforeTheFinish) {
  EarlierRun([&] {
    Return();
    Preferences::SetInt("AccessServerType", 0);
    StartAtTitle();
    Tap("topStartParts");
    SeeWords("The servers of your region have closed.");
    Tap("okBtn");
    WaitUntil("the title stands", [] { return CanTap("topStartParts"); });
    ServerMigration::ShowServerMigrationAgree();
    // The first agreement meets this fault, so the account must still be ann afterwards. The
    // second tap on the button goes through.
    server.faults.Add({.path = "/api/migration/agree_migration", .errorCode = 10'001});
    TapAll({"agreeButton", "okBtn"});
    EXPECT_EQ(Identity::Current().uuid, "ann");
    Tap("agreeButton");
    SeePopup("ServerMigrationDecidePopup");
    EXPECT_FALSE(Identity::Current().IsKnown());
    EXPECT_FALSE(Preferences::Has("AccessServerType"));
    TapAll({"okBtn", "topStartParts"});
    SeePopup("ServerMigrationFinishPopup");
    // Asked while the move is still unfinished, as the id is removed from the preferences at the
    // end.
    ExpectInNoLog(Preferences::GetText(idKey));
  });
  StartAtTitle();
  Tap("topStartParts");
  SeePopup("ServerMigrationFinishPopup");
  Tap("okBtn");
  // Confirming the finish has to drop the id, or the next start would take up the same move again.
  EXPECT_FALSE(Preferences::Has(idKey));
  SeeThatAnnLogsIn();
}

TEST_F(ServerMigrationWalk, AnIdThatTheServerDoesNotKnowIsKept) {
  Return();
  Preferences::SetText(idKey, "unknown");
  StartAtTitle();
  Tap("topStartParts");
  SeeWords("An error has occurred.");
  Tap("okBtn");
  See("topStartParts");
  EXPECT_EQ(Preferences::GetText(idKey), "unknown");
}

}  // namespace
}  // namespace Play
