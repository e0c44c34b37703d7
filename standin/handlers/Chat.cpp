/*
 * Keeps chat rooms, memberships and messages in the world's shared records and serves them to
 * players. The plain handlers look a room up with RoomOf and change who is in it through Enter and
 * Leave. Sending goes another way: the relay room decides who may be connected, and the relay
 * command stores the message and then pushes it. Clients can fetch stored messages later through
 * the message list.
 */
#include <algorithm>

#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "framework/chat/ChatRecords.h"
#include "framework/http/BriscReqContainer.h"
#include "game/data/chat/ChatDataRecords.h"
#include "standin/Deeds.h"
#include "standin/Guilds.h"
#include "standin/Handler.h"
#include "standin/PlayerRecords.h"
#include "standin/RelayCommand.h"
#include "standin/RelayRoom.h"

// Rooms, their members and messages. Everyone sees every room; a player is in those that he has joined.
namespace Standin {

using namespace Korvo;
using Engine::Json;

namespace {

// One record for each player in each room. The name and level are set on entering, and the member
// list gives them out as they stand.
struct ChatMember {
  int roomId = 0;
  ChatUserInfo user;
  RECORD(ChatMember, roomId, user)
};

constexpr int noSuchRoom = 10'001;

// The reference points into the shared list, so it must not be kept while rooms are added or
// erased. An unknown id throws, which spares the callers a check.
ChatRoom& RoomOf(Player& player, int roomId) {
  for (auto& room : player.world.shared.All<ChatRoom>())
    if (room.roomId == roomId) return room;
  throw ApiError(noSuchRoom, "There is no such room");
}

bool IsIn(Player& player, int roomId) {
  return std::ranges::any_of(player.world.shared.All<ChatMember>(), [&](const ChatMember& each) {
    return each.roomId == roomId && each.user.userId == player.account.userId;
  });
}

void Enter(Player& player, int roomId) {
  const int userId = player.account.userId;
  // Entering again changes nothing, so a player is listed once in a room.
  if (IsIn(player, roomId)) return;
  player.world.shared.All<ChatMember>().push_back(
      {roomId, {.userId = userId, .name = "Player " + std::to_string(userId), .level = 1}});
}

void Leave(Player& player, int roomId) {
  // Leaving a room that the player is not in erases nothing and is no error.
  std::erase_if(player.world.shared.All<ChatMember>(),
                [&](const auto& each) { return each.roomId == roomId && each.user.userId == player.account.userId; });
}

const Handler roomList("/api/chat/get_room_list", [](const BriscEmptyReq&, Player& player) {
  return GetRoomListRes{player.world.shared.All<ChatRoom>()};
});
const Handler roomInfo("/api/chat/get_room_info", [](const GetRoomInfoReq& request, Player& player) {
  return GetRoomInfoRes{RoomOf(player, request.roomId)};
});
const Handler createRoom("/api/chat/create_room", [](const CreateRoomReq& request, Player& player) {
  auto& rooms = player.world.shared.All<ChatRoom>();
  // The new id is one above that of the last room, so the list has to stay in the order of ids:
  // after 1 and 2 comes 3.
  rooms.push_back({.roomId = rooms.empty() ? 1 : rooms.back().roomId + 1,
                   .roomType = static_cast<int16_t>(request.roomType),
                   .roomName = request.roomName,
                   .masterUserId = player.account.userId,
                   .updatedTime = player.world.Now()});
  Enter(player, rooms.back().roomId);
  CountDeed(player, Deed::createGroupChat);
  return CreateRoomRes{rooms.back()};
});
const Handler removeRoom("/api/chat/remove_room", [](const RemoveRoomReq& request, Player& player) {
  // A copy, because the room is erased before it is put into the answer.
  const ChatRoom room = RoomOf(player, request.roomId);
  if (room.masterUserId != player.account.userId) throw ApiError(refusedRequest, "That room is another player's.");
  std::erase_if(player.world.shared.All<ChatRoom>(), [&](const auto& each) { return each.roomId == room.roomId; });
  return RemoveRoomRes{room};
});
const Handler joinRoom("/api/chat/join_room", [](const JoinRoomReq& request, Player& player) {
  const ChatRoom& room = RoomOf(player, request.roomId);
  Enter(player, room.roomId);
  return JoinRoomRes{room};
});
const Handler leaveRoom("/api/chat/leave_room", [](const LeaveRoomReq& request, Player& player) {
  const ChatRoom& room = RoomOf(player, request.roomId);
  Leave(player, room.roomId);
  return LeaveRoomRes{room};
});
// An unknown room gives an empty list here, where the room info would throw.
const Handler memberList("/api/chat/get_room_member_list", [](const GetRoomMemberListReq& request, Player& player) {
  GetRoomMemberListRes result;
  for (const auto& member : player.world.shared.All<ChatMember>())
    if (member.roomId == request.roomId) result.members.push_back(member.user);
  return result;
});
const Handler messageList("/api/chat/get_message_list", [](const GetMessageListReq& request, Player& player) {
  GetMessageListRes result;
  // The last message that the client knows is left out: with messages 4, 5 and 6 in the room and 4
  // known, it gets 5 and 6.
  for (const auto& message : player.world.shared.All<Message>())
    if (message.roomId == request.roomId && message.messageId > request.lastMessageId)
      result.messages.push_back(message);
  return result;
});
const Handler reportMessage("/api/chat/report_message", [](const ReportMessageReq& request, Player& player) {
  // The answer is the number of messages marked, 1 or 0, as the search ends at the first match.
  for (auto& message : player.world.shared.All<Message>()) {
    if (message.messageId != request.messageId) continue;
    message.reportedCount++;
    return ReportMessageRes{1};
  }
  return ReportMessageRes{0};
});

// A guild's room has its members without their joining it.
const RelayRoom relayRoom(
    "chat_room_",
    [](Player& player, const std::string& id) {
      // Text that is no number becomes 0. That is refused before the guild is looked at, so it
      // cannot match a guild whose chatRoomId is 0.
      const int roomId = Engine::ParseInt(id).value_or(0);
      const StoredGuild* guild = GuildOf(player);
      return roomId != 0 && ((guild && guild->chatRoomId == roomId) || IsIn(player, roomId));
    },
    [](Player&, const std::string& id) { return Engine::ParseInt(id).value_or(0); });

const RelayCommand sendTextMessage("/json/chat/send_text_message", [](const RelayCommandCall& command) {
  const Json request = Json::Parse(command.call.payload).value_or(Json());
  Player& player = command.player;
  const int roomId = RoomOf(player, request["roomId"].Int()).roomId;
  // The payload names a room and so does the connection. Both must agree, or a player connected to
  // room 3 could write into room 5.
  if (RelayRoom::ChatRoomOf(player, command.call.room) != roomId)
    throw ApiError(refusedRequest, "That room is not open to you.");
  auto& messages = player.world.shared.All<Message>();
  const auto& user = UserDataOf(player);
  const Varek::ChatCharacterData job{user.currentCharacterMstId};
  // Ids run through all rooms together and rise with each message, which lets the message list
  // pick the newer ones by id alone.
  messages.push_back({.messageId = messages.empty() ? 1 : messages.back().messageId + 1,
                      .roomId = roomId,
                      .userId = player.account.userId,
                      .userName = user.name,
                      .data = request["data"].Text(),
                      .messageType = request["messageType"].Int(),
                      .parameter = Engine::ToJson(job).Write(),
                      .status = request["status"].Int(),
                      .createdTime = player.world.Now()});
  // Pushed after it is stored, so that listeners get the same id and time as those who fetch it
  // later.
  command.Push("received_chat_message", Engine::ToJson(messages.back()).Write());
  CountDeed(player, Deed::sendTextMessage);
  return "";
});

}  // namespace
}  // namespace Standin
