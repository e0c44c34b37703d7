/*
 * Checks that an expired token is renewed while other connections are held back, and that these go
 * on afterwards whether or not the renewal worked. Refresh sets the player, starts from an expired
 * token and steps frames until the pause has come and gone.
 */
#include "engine/core/Frame.h"
#include "framework/http/ConnectionOperation.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/AppConfig.h"
#include "game/global/SessionManager.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"
#include "tests/support/Frames.h"

namespace Quarn {

static const Standin::Handler refresh{"/api/login/refresh_token", [](const RefreshTokenReq&, Standin::Player& player) {
                                        return RefreshTokenRes{"token of " + player.account.uuid, 3600};
                                      }};

struct SessionManagerTest : Standin::StandinFixture {
  SessionManagerTest() {
    Varek::Config::AppConfig::Initialize();
    server.Run([](Standin::World& world) { world.FindOrAdd("anna"); });
  }

  void Refresh(const char* player) {
    BriscUserInfo::uuid = player;
    // With 0 the token is due at once, so one frame is enough to start the renewal.
    SessionManager::Instance().Initialize("old", 0);
    Frame::Step(0.1);
    ASSERT_TRUE(ConnectionOperationScheduler::Paused());
    ASSERT_TRUE(StepUntil([] { return !ConnectionOperationScheduler::Paused(); }));
  }
};

TEST_F(SessionManagerTest, RenewsTheTokenWhileTheOtherConnectionsWait) {
  Refresh("anna");
  EXPECT_EQ(SessionManager::Instance().Token(), "token of anna");
}

TEST_F(SessionManagerTest, LetsTheOtherConnectionsGoOnAfterAFailure) {
  // No player of this name was added, so the renewal fails and the old token stays.
  Refresh("nobody");
  EXPECT_EQ(SessionManager::Instance().Token(), "old");
}

}  // namespace Quarn
