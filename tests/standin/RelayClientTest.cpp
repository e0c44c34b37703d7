#include <list>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "framework/chat/InGameChat.h"
#include "standin/relay/RelayCommand.h"
#include "standin/relay/RelayRoom.h"
#include "standin/server/ApiError.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Korvo {
namespace {

// No test refers to this object by name. Its check accepts every player, so ann and ben may both
// enter room_7.
const Standin::RelayRoom openRooms("room_", [](Standin::Player&, const std::string&) { return true; });

// One of several players in this process: who acts is whoever is updated.
struct Client {
  // Nothing here waits for the relay: the namespace, the handler and the room are all asked for
  // before any answer can have come. The handler captures this, so a Client has to stay where it
  // was built.
  Client(const std::string& uuid, const std::string& url, int protocol)
      : uuid(uuid), manager(url, {.timeout = 5, .protocol = protocol}) {
    BriscUserInfo::uuid = uuid;
    manager.Open();
    connection->Open("/march", manager);
    connection->Attach("hello", [this](const std::optional<std::string>& text) {
      std::string from;
      // ResponseToJson fills in the sender, and the last operator+ takes it by reference, so it is
      // read only after that call. The text "one" sent by ann is kept as "one from ann".
      heard.push_back(JsonUtility::ResponseToJson(text.value_or(""), from)["text"].Text() + " from " + from);
    });
    room.emplace("room_7", connection);  // joined the way the chat's rooms are
    room->Join();
  }
  // The global is set anew before each update, because whatever the manager sends from in there,
  // such as a join after a reconnection, has to go out under this client's name.
  void Update() {
    BriscUserInfo::uuid = uuid;
    manager.Update();
  }

  std::string uuid;
  // Members are destroyed from last to first, so the room goes before the connection it uses, and
  // the connection before its manager.
  SocketIoManager manager;
  Ptr<ReflectorConnection> connection = MakePtr<ReflectorConnection>();
  std::optional<ReflectorRoom> room;
  std::vector<std::string> heard;
};

class RelayClientTest : public Standin::StandinFixture, public testing::WithParamInterface<int> {
 protected:
  // Static because it runs as an argument of the base constructor, when there is no fixture object
  // yet.
  static Standin::Server::Options Speaking(int protocol) {
    auto deployment = OnFreePort();
    deployment.relayProtocol = protocol;
    return {.deployment = std::move(deployment)};
  }
  RelayClientTest() : StandinFixture(Speaking(GetParam())) {
    server.Run([](Standin::World& world) {
      // Both players get the same session, so the one global session id fits whichever client is
      // acting.
      for (const char* uuid : {"ann", "ben"}) world.FindOrAdd(uuid).account.sessionId = "session";
    });
    BriscUserInfo::sessionId = "session";
  }

  // Gives up after 3000 steps of 0.002, which is 6 seconds of frame time. The condition is asked
  // before each step and once more at the end, so one that counts its own calls has to allow for
  // the extra call.
  template <class F>
  bool Until(F condition) {
    for (int i = 0; i < 3000 && !condition(); i++) {
      FinishWork();
      Frame::Step(0.002);
      for (auto* client : clients) client->Update();
    }
    return condition();
  }
  // Works for one client as well as for two; with an empty list it is true at once.
  bool BothAreIn() {
    return Until([&] {
      return std::all_of(clients.begin(), clients.end(),
                         [](Client* each) { return each->connection->IsOpen() && each->room->HasJoinedRoom(); });
    });
  }

  // Points to locals of the test body, so Until may only run while those clients are alive.
  std::vector<Client*> clients;
};

}  // namespace

// The connection stood, nobody was told, and the room went on counting as joined.
TEST_P(RelayClientTest, AClosedNamespaceIsOpenedAgainOrGivenUp) {
  Client ann("ann", Deployment::Current().us.chatRelay, GetParam());
  clients = {&ann};
  ASSERT_TRUE(BothAreIn());
  int joins = 0;
  // Set after the first join is complete, so only the join that follows the closed namespace is
  // counted.
  ann.room->OnJoin = [&](const Json&) { joins++; };
  server.Run([](Standin::World& world) { world.relay.CloseSpaces(); });
  EXPECT_TRUE(Until([&] { return joins == 1; }));

  // The refusal is switched on before the spaces are closed and within the same call, so the
  // client's attempt to open its namespace again already meets it.
  server.Run([](Standin::World& world) {
    world.relay.refusesSpaces = true;
    world.relay.CloseSpaces();
  });
  bool isAnswered = false;
  // Asked while the namespace is going away for good. The callback still has to come, or whoever
  // leaves a room at that moment would wait on.
  ann.room->Leave([&] { isAnswered = true; });
  EXPECT_TRUE(Until([&] { return ann.manager.GetState() == SocketIoManager::State::Closed; }));
  EXPECT_TRUE(isAnswered);
  EXPECT_FALSE(ann.room->HasJoinedRoom());
}

TEST_P(RelayClientTest, ACutConnectionRejoinsByItselfAndNothingArrivesTwice) {
  const std::string url = Deployment::Current().us.chatRelay;
  // Who asks for a room before the relay answers enters it nevertheless.
  server.faults.Add({.path = "/socket.io/", .times = 3, .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  Client ann("ann", url, GetParam()), ben("ben", url, GetParam());
  clients = {&ann, &ben};
  ASSERT_TRUE(BothAreIn());

  // Until updates ben last and so leaves the global on him; without this line ann's message would
  // go out under his name.
  BriscUserInfo::uuid = "ann";
  ann.room->EmitBroadcast("hello", Json::Object({{"text", "one"}}));
  EXPECT_TRUE(Until([&] { return !ben.heard.empty(); }));

  server.Run([](Standin::World& world) { world.relay.Cut("ann"); });
  // The client has to notice the cut first, otherwise the next message would be written to the old
  // connection instead of being kept.
  EXPECT_TRUE(Until([&] { return !ann.connection->IsOpen(); }));
  // What she says meanwhile waits until she is back in the room.
  BriscUserInfo::uuid = "ann";
  ann.room->EmitBroadcast("hello", Json::Object({{"text", "late"}}));
  EXPECT_TRUE(Until([&] { return ben.heard.size() > 1; }));

  server.Run([](Standin::World& world) { world.relay.Cut("ben"); });
  EXPECT_TRUE(Until([&] { return !ben.connection->IsOpen(); }));
  // The room tells only those who are in it, so "two" must not be sent before ben has joined
  // again.
  ASSERT_TRUE(BothAreIn());
  BriscUserInfo::uuid = "ann";
  ann.room->EmitBroadcast("hello", Json::Object({{"text", "two"}}));
  EXPECT_TRUE(Until([&] { return ben.heard.size() > 2; }));
  // The condition is first true on its 51st call, so 50 more steps pass, in which a message
  // delivered twice would still turn up. The result doesn't matter.
  Until([i = 0]() mutable { return ++i > 50; });
  // Comparing the whole list checks order, loss and repetition at once.
  EXPECT_EQ(ben.heard, (std::vector<std::string>{"one from ann", "late from ann", "two from ann"}));

  bool isAnswered = false;
  BriscUserInfo::uuid = "ben";
  ben.room->Leave([&] { isAnswered = true; });
  EXPECT_TRUE(Until([&] { return isAnswered && !ben.room->HasJoinedRoom(); }));
}

// It counted as answered when the next attempt failed, though it hadn't been sent.
TEST_P(RelayClientTest, WhatIsEmittedWhileTheRelayIsAwayIsAnsweredOnceItWasSent) {
  Client ann("ann", Deployment::Current().us.chatRelay, GetParam());
  clients = {&ann};
  ASSERT_TRUE(BothAreIn());
  // Two attempts to reconnect are broken off before one can succeed, so the request below has to
  // outlast both failures.
  server.faults.Add({.path = "/socket.io/", .times = 2, .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  server.Run([](Standin::World& world) { world.relay.Cut("ann"); });
  ASSERT_TRUE(Until([&] { return !ann.connection->IsOpen(); }));
  bool isAnswered = false;
  ann.connection->LeaveRoom("room_7", "", [&] { isAnswered = true; });
  ASSERT_TRUE(Until([&] { return isAnswered; }));
  // Had a failed attempt counted as the answer, the connection would still be closed at this
  // point.
  EXPECT_TRUE(ann.connection->IsOpen());
}

// Whoever knew its name heard a room.
TEST_P(RelayClientTest, ARoomIsOpenOnlyToThoseWhomItsKindLetsIn) {
  Client ann("ann", Deployment::Current().us.chatRelay, GetParam());
  clients = {&ann};
  ASSERT_TRUE(BothAreIn());
  int refusals = 0;
  ann.connection->OnLogicalExeption.Add([&](const BriscResError&) { refusals++; });
  // A list doesn't move its elements when it grows, so each room stays at the address it had when
  // Join was called.
  std::list<ReflectorRoom> others;
  for (const char* id : {"chat_room_1", "quest_1", "gvg_1", "7"}) others.emplace_back(id, ann.connection).Join();
  EXPECT_TRUE(Until([&] { return refusals == 4; }));
  for (const ReflectorRoom& room : others) EXPECT_FALSE(room.HasJoinedRoom()) << room.RoomId;
}

TEST_P(RelayClientTest, AWrongProtocolIsToldByTheNameOfItsSetting) {
  static std::string errors;
  Log::SetListener([](LogLevel level, std::string_view line) {
    if (level == LogLevel::Error) errors += line;
  });
  // Takes the protocol the server doesn't speak: 3 against 4, and 4 against 3.
  SocketIoManager manager(Deployment::Current().us.chatRelay, {.protocol = GetParam() == 4 ? 3 : 4});
  manager.Open();
  // This manager belongs to no Client, so Until doesn't update it and the condition has to. The
  // relay beats on each check too, so there is traffic for the client to judge.
  EXPECT_TRUE(Until([&] {
    server.Run([](Standin::World& world) { world.relay.Beat(); });
    manager.Update();
    return errors.find("relayProtocol is") != errors.npos;
  }));
}

INSTANTIATE_TEST_SUITE_P(Protocols, RelayClientTest, testing::Values(4, 3));

class ChatTest : public Standin::StandinFixture {
 protected:
  ChatTest() {
    LogIn();
    chat->ReflectorUrl = Deployment::Current().us.chatRelay;
    // The replacement judges at once, inside the call, and only the text "rude" is refused.
    InGameChat::TextFilter() = [](const std::string& text, const InGameChat::OnFilterResult& onResult) {
      onResult(text == "rude" ? TextFilterResult::BLACK : TextFilterResult::OK);
    };
  }
  void Say(const std::string& text) {
    chat->SendTextMessageToReflector(chat->EnteredRoomId, text, 1, 1,
                                     [this](TextFilterResult result) { judged.push_back(result); });
  }
  // Reads room 1 and puts a space after each text, so "hello" and "bye" give "hello bye ". The
  // call to at throws if the chat doesn't know the room.
  std::string Texts() const {
    std::string texts;
    for (const auto& message : chat->RoomMap().at(1).MessageList) texts += message.data + " ";
    return texts;
  }

  Ref<InGameChat> chat = SceneObject::Create("chat")->AddComponent<InGameChat>();
  std::vector<TextFilterResult> judged;
};

TEST_F(ChatTest, TextsComeBackThroughTheRelayOnceAndStayInTheHistory) {
  int rooms = 0;
  for (const char* name : {"first", "second"}) chat->CreateRoom(name, [&](const ChatRoom&) { rooms++; }, 1);
  ASSERT_TRUE(StepUntil([&] { return rooms == 2; }));

  // Whoever asks for another room meanwhile doesn't enter the first one.
  chat->EnterRoom(2);
  // Follows directly on the wish for room 2, before any answer, so the later wish has to win.
  chat->EnterRoom(1);
  ASSERT_TRUE(StepUntil([&] { return chat->EnteredRoomId != 0; }));
  EXPECT_EQ(chat->EnteredRoomId, 1);

  Say("hello");
  Say("rude");
  Say("bye");
  ASSERT_TRUE(StepUntil([&] { return Texts() == "hello bye "; }));
  // The refused text is judged as well, so there are three results for two delivered messages.
  EXPECT_EQ(judged.size(), 3u);
  bool isFetched = false;
  chat->GetMessageList(1, [&](int, const auto&) { isFetched = true; });
  ASSERT_TRUE(StepUntil([&] { return isFetched; }));
  // The fetched history holds the messages that already came through the relay; they must not be
  // listed twice.
  EXPECT_EQ(Texts(), "hello bye ");

  // The next screen may want the relay while the last one is still closing it, and all that in the relay's own answer.
  chat->ExitRoom(1, [&](const ChatRoom* room) {
    ASSERT_TRUE(room);
    EXPECT_EQ(chat->EnteredRoomId, 0);
    chat->UnregisterRoom(*room);
    // The room is read after it was unregistered, so the object handed to this callback has to
    // outlive its entry in the chat.
    EXPECT_EQ(room->roomId, 1);
    ReflectorConnector::Instance().Close();
    EXPECT_FALSE(ReflectorConnector::Instance().IsOpen());
    EXPECT_FALSE(ReflectorConnector::Instance().GetDefaultConnection());
    chat->EnterRoom(2);
  });
  ASSERT_TRUE(StepUntil([&] { return chat->EnteredRoomId == 2; }));
  // Leaves time for a late end of the old connection, which must not take the new one with it.
  StepFor(2);
  EXPECT_TRUE(ReflectorConnector::Instance().IsOpen());
}

// Being in any room of the relay was enough to write into every chat.
TEST_F(ChatTest, StrangersNeitherWriteIntoARoomNorRemoveIt) {
  server.Run([](Standin::World& world) {
    Standin::Player &ann = world.FindOrAdd("ann"), &ben = world.FindOrAdd("ben");
    Standin::Handler::Find("/api/chat/create_room")->Answer(Engine::Pack(CreateRoomReq{1, "hers"}), ann);
    // Calls the command directly, without a socket. The payload names chat room 1 each time, so
    // only the player and the room the call comes from vary.
    const auto write = [](Standin::Player& player, const std::string& room) {
      const Standin::RelayCall call{.room = room, .payload = R"({"roomId": 1, "data": "hello"})"};
      Standin::RelayCommand::Find("/json/chat/send_text_message")->run({call, player});
    };
    EXPECT_THROW(write(ben, "chat_room_1"), Standin::ApiError);
    EXPECT_THROW(write(ann, "quest_1"), Standin::ApiError);
    EXPECT_NO_THROW(write(ann, "chat_room_1"));
    const auto remove = [](Standin::Player& player) {
      Standin::Handler::Find("/api/chat/remove_room")->Answer(Engine::Pack(RemoveRoomReq{1}), player);
    };
    // The stranger tries first, while the room still exists; after ann's removal his failure would
    // prove nothing.
    EXPECT_THROW(remove(ben), Standin::ApiError);
    EXPECT_NO_THROW(remove(ann));
  });
}

// Whoever waited for the relay went on waiting for ever.
TEST_F(ChatTest, ALostRelayIsToldOnceAndNobodyWaitsOn) {
  int losses = 0, answers = 0;
  ReflectorConnector::OnClosed().Add([&] { losses++; });
  server.faults.Add({.path = "/socket.io/",
                     .times = Standin::Fault::Always,
                     .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  chat->GetRoomList([&](const auto&) { answers++; });
  ASSERT_TRUE(StepUntil([&] { return losses > 0; }));
  bool hasLeft = false;
  // There is no step between this call and the check, so the callback has to run before LeaveRoom
  // returns.
  ReflectorConnector::Instance().GetDefaultConnection()->LeaveRoom("7", "", [&] { hasLeft = true; });
  EXPECT_TRUE(hasLeft);

  server.faults.Clear();
  ReflectorConnector::Instance().Close();
  chat->GetRoomList([&](const auto&) { answers++; });
  ASSERT_TRUE(StepUntil([&] { return answers > 0; }));
  // Time for a late answer to the first request or a second report of the loss; both counters have
  // to stay at one.
  StepFor(2);
  EXPECT_EQ(answers, 1);
  EXPECT_EQ(losses, 1);
}

// The server sends no heartbeat here.
TEST_F(ChatTest, ASilentRelayIsNoticedAfterTenSeconds) {
  auto& relay = ReflectorConnector::Instance();
  relay.Open(Deployment::Current().us.chatRelay);
  ASSERT_TRUE(StepUntil([&] { return relay.IsOpen(); }));
  // 9 seconds of silence are still within the limit, and 9 + 1.2 = 10.2 are past it.
  StepFor(9);
  EXPECT_TRUE(relay.IsOpen());
  StepFor(1.2);
  EXPECT_FALSE(relay.IsOpen());
}

}  // namespace Korvo
