/*
 * Tests the relay by itself, with fake sockets in place of a network. Texts go in through a
 * socket's onText, and what the relay sends back piles up in that socket until Take empties it, so
 * each check sees only what came since the last one. Calls the relay would make to its own server
 * end in a lambda that records them and fails on request. A socket has to be accepted and to open
 * the namespace before it can join room 7.
 */
#include <gmock/gmock.h>
#include <sanitizer/allocator_interface.h>

#include "engine/data/Json.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"

namespace Standin {
namespace {

using Engine::Json;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;

struct FakeSocket : WebSocket {
  void Send(std::string text) override { received.push_back(std::move(text)); }
  // Only notes the wish. The relay learns that a connection has ended when the test calls onClosed
  // itself.
  void Cut() override { isCut = true; }
  std::vector<std::string> Take() { return std::exchange(received, {}); }

  std::vector<std::string> received;
  bool isCut = false;
};

class RelayTest : public testing::Test {
 protected:
  // A client that has come as far as the namespace "/march".
  void Connect(FakeSocket& socket) {
    // Accept comes first, since the socket takes no texts before it. The greeting is thrown away,
    // so tests start with an empty list.
    relay.Accept(socket);
    socket.onText("40/march,");
    socket.Take();
  }

  // In the prefix, 4 is a message and 2 an event. The request is written to a string first and
  // then put into the array, so its quotes are escaped twice over, as the expected texts show.
  static void Emit(FakeSocket& socket, const std::string& name, const Json& request) {
    socket.onText("42/march," + Json::Array({name, request.Write()}).Write());
  }

  static void Join(FakeSocket& socket, const std::string& uuid) {
    // With room_id set to null, the relay has to find the 7 elsewhere in the request.
    Emit(socket, "room_join", Request(uuid, "join_room").Set("room_id", nullptr));
  }

  static Json Request(const std::string& uuid, const std::string& command) {
    return Json::Object({{"uuid", uuid},
                         {"room_id", "7"},
                         {"payload", R"({"room_id":"7"})"},
                         {"custom_headers", Json::Object({{"Cookie", "PHPSESSID=session of " + uuid}, {"Uuid", uuid}})},
                         {"redirect_url", "http://elsewhere.example:81/json/gvg/" + command + "?room_id=7"}});
  }

  std::vector<RelayCall> calls;
  // Each call is recorded before it may fail, so refused ones are in the list too. Paths ending in
  // "refuse" give an error of the game with a code, those ending in "lost" an ordinary exception.
  Relay relay{4, [this](const RelayCall& call) {
                calls.push_back(call);
                if (call.path.ends_with("refuse")) throw ApiError(1004, "not now");
                if (call.path.ends_with("lost")) throw std::runtime_error("no such path");
                return std::string("{}");
              }};
  FakeSocket ann, ben;
};

TEST_F(RelayTest, LetsTheClientJoinANamespaceAsItsProtocolWants) {
  relay.Accept(ann);
  ann.onText("40/march,");
  EXPECT_THAT(ann.received, ElementsAre(StartsWith("0{\"sid\""), StartsWith("40/march,{\"sid\"")));

  // Under protocol 3 the relay sends "40" unasked, repeats the namespace without a sid, and
  // answers the client's ping "2" with "3". No call is made, so it needs no handler.
  Relay older(3, nullptr);
  older.Accept(ben);
  ben.onText("40/march");
  ben.onText("2");
  EXPECT_THAT(ben.received, ElementsAre(StartsWith("0{\"sid\""), "40", "40/march,", "3"));
}

TEST_F(RelayTest, CallsItsOwnServerWithPathAndQueryOfTheAddress) {
  Connect(ann);
  Join(ann, "ann");
  ASSERT_EQ(calls.size(), 1u);
  EXPECT_EQ(calls[0].path, "/json/gvg/join_room");
  EXPECT_EQ(calls[0].query, "room_id=7");
  EXPECT_EQ(calls[0].sessionId, "session of ann");
  EXPECT_EQ(calls[0].room, "7");
}

TEST_F(RelayTest, TellsEveryoneInARoomOnceAlsoAfterAReconnection) {
  Connect(ann);
  Join(ann, "ann");
  Connect(ben);
  Join(ben, "ben");
  EXPECT_THAT(ann.Take(), ElementsAre(HasSubstr("room_join_result"), HasSubstr(R"(\"from_uuid\":\"ben\")")));

  relay.Cut("ben");
  ASSERT_TRUE(ben.isCut);
  ben.onClosed();
  EXPECT_THAT(ann.Take(), ElementsAre(R"(42/march,["disconnect_member","{\"uuid\":\"ben\"}"])"));
  FakeSocket again;
  Connect(again);
  Join(again, "ben");
  // Joined twice on purpose: the push below must still arrive once.
  Join(again, "ben");
  ann.Take();
  ben.Take();
  again.Take();

  relay.Push("7", "gvg_user_act", "ann", "hit");
  const std::string event = R"(42/march,["response:gvg_user_act","{\"from_uuid\":\"ann\",\"payload\":\"hit\"}"])";
  EXPECT_THAT(ann.Take(), ElementsAre(event));
  EXPECT_THAT(again.Take(), ElementsAre(event));
  EXPECT_THAT(ben.Take(), IsEmpty());
}

TEST_F(RelayTest, SaysToTheSenderAloneWhatFailed) {
  Connect(ann);
  Emit(ann, "server", Request("ann", "attack"));
  EXPECT_THAT(ann.Take(), ElementsAre(HasSubstr("E_NOT_JOINED_ROOM")));
  // Who isn't in the room is turned away before the server is called.
  EXPECT_THAT(calls, IsEmpty());

  Join(ann, "ann");
  Connect(ben);
  Join(ben, "ben");
  ann.Take();
  ben.Take();
  Emit(ann, "server", Request("ann", "refuse"));
  Emit(ann, "server", Request("ann", "lost"));
  EXPECT_THAT(ann.Take(), ElementsAre(AllOf(HasSubstr("response:cause_app_error"), HasSubstr("1004")),
                                      AllOf(HasSubstr("cause_error"), HasSubstr("E_HTTP_ERROR"))));
  EXPECT_THAT(ben.Take(), IsEmpty());
}

TEST_F(RelayTest, LetsNobodyPassForTheServer) {
  Connect(ann);
  Connect(ben);
  Join(ann, "ann");
  Join(ben, "ben");
  // Empties ben's list, lets ann cast one event and returns how many texts reached him. "hello"
  // shows that the way is open, so a 0 for the other names means they were held back.
  const auto heardOf = [&](const char* event) {
    ben.Take();
    Emit(ann, "broadcast", Request("ann", "").Set("cast_event_name", event));
    return ben.Take().size();
  };
  EXPECT_EQ(heardOf("hello"), 1u);
  for (const char* event : {"response:quest_user_act", "cause_error", "disconnect_member", "connect"})
    EXPECT_EQ(heardOf(event), 0u) << event;
}

TEST_F(RelayTest, AnswersALeaveAndSendsNothingMore) {
  Connect(ann);
  Join(ann, "ann");
  ann.Take();
  // The 5 after the namespace asks for an acknowledgement, which comes back as "43/march,5[]"
  // after the result of the leave.
  ann.onText("42/march,5" + Json::Array({"room_leave", Request("ann", "leave_room").Write()}).Write());
  EXPECT_THAT(ann.Take(), ElementsAre(HasSubstr("room_leave_result"), "43/march,5[]"));
  relay.Push("7", "gvg_user_act", "ben", "hit");
  EXPECT_THAT(ann.Take(), IsEmpty());
}

TEST_F(RelayTest, WhoeverIsRemovedNeitherHearsTheRoomNorCastsIntoIt) {
  Connect(ann);
  Connect(ben);
  Join(ann, "ann");
  Join(ben, "ben");
  relay.Remove("7", "ben");
  // She isn't in room 8, and this must not cost her room 7.
  relay.Remove("8", "ann");
  ann.Take();
  ben.Take();
  relay.Push("7", "received_chat_message", "ann", "hush");
  EXPECT_EQ(ann.Take().size(), 1u);
  EXPECT_THAT(ben.Take(), IsEmpty());
  Emit(ben, "broadcast", Request("ben", "").Set("cast_event_name", "hello"));
  EXPECT_THAT(ann.Take(), IsEmpty());
  EXPECT_THAT(ben.Take(), ElementsAre(HasSubstr("E_NOT_JOINED_ROOM")));
}

TEST_F(RelayTest, KeepsNoNamesThatAreInvented) {
  constexpr size_t length = 100'000;
  Connect(ann);
  const size_t before = __sanitizer_get_current_allocated_bytes();
  // Three events with ten letters each make 30 names of 100,000 characters. The limit below is a
  // growth of 100,000 bytes, so keeping even one of them fails the test.
  for (const char* event : {"server", "room_join", "room_leave"})
    for (char letter = 'a'; letter < 'k'; letter++)
      Emit(ann, event, Request("ann", "refuse").Set("room_id", std::string(length, letter)));
  for (int number = 0; number < 3'000; number++)
    ann.onText("40/" + std::string(number < 10 ? length : 1, '0') + std::to_string(number) + ",");
  // The socket and the list of calls hold such names themselves, so both are emptied before memory
  // is measured.
  ann.Take();
  calls = {};
  EXPECT_LT(__sanitizer_get_current_allocated_bytes(), before + length);
}

TEST_F(RelayTest, DropsAClientThatStaysSilent) {
  Connect(ann);
  relay.Beat();
  ann.onText("3");
  relay.Beat();
  // The first ping was answered, the second wasn't, and one miss is forgiven with a third. With
  // two unanswered, the next beat cuts the connection instead of sending.
  relay.Beat();
  EXPECT_THAT(ann.Take(), ElementsAre("2", "2", "2"));
  EXPECT_FALSE(ann.isCut);
  relay.Beat();
  EXPECT_TRUE(ann.isCut);
}

}  // namespace
}  // namespace Standin
