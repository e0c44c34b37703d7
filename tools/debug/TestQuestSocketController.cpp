/*
 * Joins a quest battle room over a relay and sends fixed commands through it when buttons are
 * clicked. OnStart first settles the server and the room, because Connect reads both. Connect then
 * opens the reflector connection, the socket and the room in that order, waiting for each before
 * it goes on. What is pushed is shown by Showing() handlers.
 */
#include "engine/core/scene/DeveloperScenes.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/config/EnvironmentDefine.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/net/quest_battle/QuestBattleReflectorRoom.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"
#include "tools/debug/BattleTester.h"

namespace Varek::Controller::Test {

using Model::QuestBattle::QuestBattleModelRepository;
using Net::Socket::QuestBattle::QuestBattleReflectorRoom;
using Net::Socket::QuestBattle::QuestBattleSocketClient;

// The scene "TestQuestSocket": joins the room of a quest battle, sends commands and lists what is pushed. Without a
// room in its scene data it takes that of the battle which "TestQuestApi" has read.
class TestQuestSocketController : public BattleTester {
 public:
  void OnClickEvent(const std::string& name) {
    const auto* command = Find(commands, name);
    // Unknown names are ignored, and so are clicks before Connect has made the room.
    if (command && reflectorRoom) command->send(*reflectorRoom);
  }

 private:
  struct Command {
    std::string_view name;
    void (*send)(QuestBattleReflectorRoom& room);
  };
  static constexpr Command commands[] = {
      {"AttackPlayer", [](auto& room) { room.AttackPlayer(1, 1); }},
      {"SkillExecPlayer", [](auto& room) { room.SkillExecPlayer(149, 1, 1); }},
      {"UserRetire", [](auto&) {}},
  };

  void OnStart() override {
    SetUpButtons(commands, [this](const std::string& name) { OnClickEvent(name); });
    // Server and room are replaced together or not at all. If the scene names a room, its own
    // server is kept too, even when a current battle exists.
    if (const auto battle = QuestBattleModelRepository::FindCurrent(); battle && roomId->empty()) {
      reflectorServerId = battle.ReflectorServerId();
      roomId = battle.RoomId();
    }
    StartTask(Connect());
  }

  Routine Connect() {
    ReflectorConnector::Instance().Open(
        Config::EnvironmentDefine::GetReflectorConnectionUrl(Config::ReflectorType::Quest, reflectorServerId.Get()));
    co_await Until([] { return ReflectorConnector::Instance().IsOpen(); });
    socket = QuestBattleSocketClient::Create("/march");
    co_await Until([this] { return socket->IsOpen(); });
    // Needs the open socket, whose connection it is given.
    reflectorRoom = MakePtr<QuestBattleReflectorRoom>("quest_battle", roomId.Get(), socket->Connection);
    // The handlers are in place before Join, so the messages about joining are shown as well.
    socket->OnUserAct.Add(Showing());
    socket->OnSystemScheduleInfo.Add(Showing());
    socket->OnUserRetire.Add(Showing());
    reflectorRoom->OnJoinRoomMe.Add(Showing());
    reflectorRoom->OnJoinRoomMember.Add(Showing());
    reflectorRoom->Join();
    co_await Until([this] { return reflectorRoom->HasJoinedRoom(); });
  }

  void OnDestroy() override {
    // Let go before the socket closes, as it was built on that socket's connection.
    reflectorRoom = nullptr;
    // Still null if the scene ends before the reflector connection has opened.
    if (socket) socket->Close();
  }

  AUTHORED(std::string, reflectorServerId);
  AUTHORED(std::string, roomId);
  Ptr<QuestBattleSocketClient> socket;
  Ptr<QuestBattleReflectorRoom> reflectorRoom;
};

DEVELOPER_SCENE("TestQuestSocket", TestQuestSocketController);

}  // namespace Varek::Controller::Test
