/*
 * Joins a battle room over a live relay connection, breaks that connection at chosen moments and
 * watches whether the client joins again. The join handler registered here can close the
 * connection itself, the screen decides whether a rejoin may go ahead, and the server's request
 * log gives the final count. The test waits for the screen to be loaded before it opens the relay.
 */
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/net/common/LuskoReflectorRoom.h"
#include "standin/relay/RelayCommand.h"
#include "standin/relay/RelayRoom.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

static bool breaksFirst = false;  // the connection, before the relay can answer
static const RelayCommand joinRoom("/json/relay_test/join_room", [](const RelayCommandCall& command) {
  // The exchange clears the flag as it reads it, so one request loses its connection and the next
  // is answered normally.
  if (std::exchange(breaksFirst, false)) command.player.world.relay.CloseSpaces();
  return "";
});
static const RelayRoom battles("relay_test_", [](Player&, const std::string&) { return true; });

class BattleScreen : public BaseController, public EventHandler::Battle::IBattleEventHandler {
 public:
  bool isOver = false;
  void OnCheckBattlePlaying(std::function<void()> callback) override {
    // Withholding the callback is how a finished battle keeps the client from joining again.
    if (!isOver) callback();
  }
};
SCENE("RelayBattle", BattleScreen);

class BattleRoomTest : public StandinFixture {};

TEST_F(BattleRoomTest, ABattleIsJoinedAgainAfterEachCutUntilItIsOver) {
  LogIn();
  Stage::Open();
  SceneManager::Load("RelayBattle", LoadMode::Replace);
  ASSERT_TRUE(StepUntil([] { return SceneObject::FindFirst<BattleScreen>() && BaseController::Instance(); }));
  auto& relay = ReflectorConnector::Instance();
  relay.Open(Deployment::Current().us.chatRelay);
  Net::Common::LuskoReflectorRoom room("relay_test", "relay_test_7", relay.GetDefaultConnection());

  ASSERT_TRUE(StepUntil([&] { return room.Connection->IsOpen(); }));
  breaksFirst = true;
  room.Join();
  ASSERT_TRUE(StepUntil([&] { return room.HasJoinedRoom(); }));
  const auto comesBack = [&] {
    server.Run([](World& world) { world.relay.Cut("ann"); });
    // Waits for the closed state first, since a connection not yet seen as cut would satisfy the
    // second wait at once.
    return StepUntil([&] { return !room.Connection->IsOpen(); }) &&
           StepUntil([&] { return room.Connection->IsOpen(); });
  };
  ASSERT_TRUE(comesBack());
  ASSERT_TRUE(StepUntil([&] { return room.HasJoinedRoom(); }));
  SceneObject::FindFirst<BattleScreen>()->isOver = true;
  ASSERT_TRUE(comesBack());
  EXPECT_FALSE(Engine::StepUntil([&] { return room.HasJoinedRoom(); }, 50));
  // The three are the join that lost its connection, its repetition, and the one after the first
  // cut; the second cut adds none.
  EXPECT_EQ(server.requests.All("/json/relay_test/join_room").size(), 3u);
}

}  // namespace Standin
