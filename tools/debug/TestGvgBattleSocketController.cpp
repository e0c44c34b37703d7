/*
 * Sets up a guild battle connection in stages and then sends fixed commands through its room when
 * buttons are clicked. Connect asks the API for the relay and the room, opens the reflector
 * connection, opens the socket and finally joins, waiting after each stage for its result. Pushed
 * messages reach the display through Showing() handlers that are added before the join. OnDestroy
 * lets go of the room and then of the socket with its handlers.
 */
#include "engine/core/Log.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/config/EnvironmentDefine.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "tools/debug/BattleTester.h"

namespace Varek::Controller::Test {

using Net::Http::GvgBattle::GvgBattleGetInfoRes;
using Net::Socket::GvgBattle::GvgBattleReflectorRoom;
using Net::Socket::GvgBattle::GvgBattleSocketClient;

// The scene "TestGvgBattleSocket": joins the guild battle of the player, sends commands and lists what is pushed.
class TestGvgBattleSocketController : public BattleTester {
 public:
  void OnClickEvent(const std::string& name) {
    const auto* command = Find(commands, name);
    if (!command) return Log::Debug("no support button {}", name);
    // Clicks before Connect has made the room are dropped. The room is set before the join is
    // confirmed, so a click in between is already sent.
    if (reflectorRoom) command->send(*reflectorRoom);
  }

 private:
  struct Command {
    std::string_view name;
    // Gets only the room, so the entries need no capture and the table can be constexpr.
    void (*send)(GvgBattleReflectorRoom& room);
  };
  static constexpr Command commands[] = {
      {"RecoveryPlayer", [](auto& room) { room.RecoveryPlayer(); }},
      {"AttackPlayer", [](auto& room) { room.AttackPlayer(1, 5); }},
      {"SkillExecPlayer", [](auto& room) { room.SkillExecPlayer(144, 3, 3); }},
      {"AttackSiegePlayer", [](auto& room) { room.AttackSiegePlayer(); }},
      {"ArtPreparePlayer", [](auto& room) { room.ArtPreparePlayer(3); }},
      {"RecoverySiegePlayer", [](auto& room) { room.RecoverySiegePlayer(); }},
      {"ChangePartySequence", [](auto& room) { room.ChangePartySequence(104); }},
      {"GetSystemBattle", [](auto& room) { room.GetSystemScheduleInfo(); }},
  };

  void OnStart() override {
    SetUpButtons(commands, [this](const std::string& name) { OnClickEvent(name); });
    StartTask(Connect());
  }

  Routine Connect() {
    // The callback writes to this local by reference. That works because the routine stays
    // suspended, with its locals alive, until the callback has set roomId as well.
    std::string relay;
    GvgBattleApi::GetInfo(Guarded(this, [&](const GvgBattleGetInfoRes& answer) {
      relay = answer.general.reflectorServerId;
      roomId = answer.general.roomId;
    }));
    // A filled roomId is the sign that the answer has come; an empty one keeps the routine waiting
    // here.
    co_await Until([this] { return !roomId.empty(); });
    ReflectorConnector::Instance().Open(
        Config::EnvironmentDefine::GetReflectorConnectionUrl(Config::ReflectorType::Gvg, relay));
    co_await Until([] { return ReflectorConnector::Instance().IsOpen(); });

    socket = GvgBattleSocketClient::Instance();
    socket->Open("/march");
    socket->OnUserAct.Add(Showing());
    socket->OnSystemScheduleInfo.Add(Showing());
    co_await Until([this] { return socket->IsOpen(); });
    // Made only after the wait above, since it is given the connection of the open socket.
    reflectorRoom = MakePtr<GvgBattleReflectorRoom>("gvg", roomId, socket->Connection);
    // Added before Join, so that no member who is announced during the join is missed.
    reflectorRoom->OnJoinRoomMember.Add(Showing());
    Log::Debug("join room to => {}", roomId);
    reflectorRoom->Join();
    co_await Until([this] { return reflectorRoom->HasJoinedRoom(); });
  }

  void OnDestroy() override {
    // The room was built on the socket's connection, so it goes first. The socket is still null if
    // the scene ends before Connect has got that far.
    reflectorRoom = nullptr;
    if (!socket) return;
    socket->OnUserAct.Clear();
    socket->OnSystemScheduleInfo.Clear();
    socket->Close();
  }

  Ptr<GvgBattleSocketClient> socket;
  Ptr<GvgBattleReflectorRoom> reflectorRoom;
  std::string roomId;
};

DEVELOPER_SCENE("TestGvgBattleSocket", TestGvgBattleSocketController);

}  // namespace Varek::Controller::Test
