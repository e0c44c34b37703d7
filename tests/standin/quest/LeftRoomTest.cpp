/*
 * Checks that several ways of leaving a chat room also take the player out of the relay's room of
 * the same name. Two silent sockets stand for the connections of ann and ben. For each way out,
 * both join over the relay, the leaving step runs, and membership is then read from the relay
 * itself.
 */
#include "engine/data/Json.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/guild/GuildApi.h"
#include "standin/ChatRooms.h"
#include "standin/guild/GuildEvents.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Engine::Json;

namespace {

struct SilentSocket : WebSocket {
  void Send(std::string) override {}
  void Cut() override {}
};

// Finds the handler by its URL and runs it directly on the packed request, so no HTTP connection
// is involved and the answer is dropped.
template <class Req>
void Call(Player& player, const std::string& url, const Req& request) {
  Handler::Find(url)->Answer(Pack(request), player);
}

// Founds a guild only if ann has none, so one guild serves several cases and ben is admitted anew
// after each departure.
int GuildWith(Player& ann, Player& ben) {
  if (!GuildOf(ann)) FoundGuild(ann, "Larks");
  Admit(ann.world, *GuildOf(ann), ben.account.userId);
  return GuildOf(ann)->chatRoomId;
}

int RoomWith(Player& ann, Player& ben, ChatRoomType type) {
  const int roomId = OpenChatRoom(ann.world, type, "Owls", ann.account.userId).roomId;
  for (const Player* player : {&ann, &ben}) ChatSeatsIn(ann.world).push_back({roomId, player->account.userId});
  return roomId;
}

}  // namespace

struct LeftRoomTest : StandinFixture {};

// They went on hearing it until their line broke.
TEST_F(LeftRoomTest, WhoeverIsNoLongerInARoomIsNotInTheRelaysEither) {
  SilentSocket sockets[2];
  server.Run([&](World& world) {
    for (const char* uuid : {"ann", "ben"}) world.FindOrAdd(uuid).account.sessionId = "session";
    Player &ann = *world.Find("ann"), &ben = *world.Find("ben");
    for (SilentSocket& socket : sockets) {
      world.relay.Accept(socket);
      // This is the Socket.IO connect packet for the namespace; the events sent below with 42 need
      // it first.
      socket.onText("40/march,");
    }
    const auto join = [&](SilentSocket& socket, const Player& player, const std::string& room) {
      const Json headers = Json::Object({{"Cookie", "PHPSESSID=session"}, {"Uuid", player.account.uuid}});
      const Json request = Json::Object(
          {{"room_id", room}, {"custom_headers", headers}, {"redirect_url", "http://relay/json/lusko/join_room"}});
      // The request goes in as JSON text inside the event's array, not as a nested object.
      socket.onText("42/march," + Json::Array({"room_join", request.Write()}).Write());
      EXPECT_TRUE(world.relay.IsInRoom(room, player.account.uuid));
    };
    const auto expectGone = [&](const char* how, int roomId, const std::function<void()>& leave,
                                bool isClosed = false) {
      const std::string room = "chat_room_" + std::to_string(roomId);
      join(sockets[0], ann, room);
      join(sockets[1], ben, room);
      leave();
      EXPECT_FALSE(world.relay.IsInRoom(room, "ben")) << how;
      // Unless the case closes the room, ann must still be in it, which catches a removal that
      // empties the whole room.
      EXPECT_EQ(world.relay.IsInRoom(room, "ann"), !isClosed) << how;
    };

    const int benId = ben.account.userId;
    expectGone("leaves the guild", GuildWith(ann, ben),
               [&] { Call(ben, GuildApi::GuildLeave.url, Korvo::BriscEmptyReq()); });
    // Read only here because the guild may first be founded by the case above.
    const int guildId = GuildOf(ann)->Id();
    expectGone("is removed from the guild", GuildWith(ann, ben),
               [&] { Call(ann, GuildApi::GuildMemberRemove.url, GuildMemberRemoveReq{guildId, benId}); });
    expectGone("was marked for removal, and a battle is over", GuildWith(ann, ben), [&] {
      GuildOf(ann)->FindMember(benId)->isRemoveReservation = 1;
      // The mark alone removes nobody. The clock has to pass the next match before SeasonsOf,
      // called for its side effect, acts on it.
      world.SetNow(NextMatchOf(world, guildId).startTime.AddDays(1));
      SeasonsOf(world);
    });
    expectGone(
        "the guild is dissolved", GuildWith(ann, ben),
        [&] { Call(ann, GuildApi::GuildRemove.url, Korvo::BriscEmptyReq()); }, true);

    int room = RoomWith(ann, ben, ChatRoomType::Group);
    expectGone("leaves the group", room, [&] { Call(ben, "/api/chat/leave_room", Korvo::LeaveRoomReq{room}); });
    room = RoomWith(ann, ben, ChatRoomType::Group);
    expectGone("is removed from the group", room,
               [&] { Call(ann, ChatApi::RemoveRoomUser.url, Net::Http::Chat::RemoveRoomUserReq{room, benId}); });
    room = RoomWith(ann, ben, ChatRoomType::Group);
    expectGone(
        "the group is closed", room, [&] { Call(ann, "/api/chat/remove_room", Korvo::RemoveRoomReq{room}); }, true);
    room = RoomWith(ann, ben, ChatRoomType::Direct);
    // The same call that closes a group for both takes only the caller out of a pair, so ann is
    // expected to remain.
    expectGone("leaves the pair", room, [&] { Call(ben, "/api/chat/remove_room", Korvo::RemoveRoomReq{room}); });
    // Tells the relay that the sockets are gone before they are destroyed with this test's stack.
    for (SilentSocket& socket : sockets) socket.onClosed();
  });
}

}  // namespace Standin
