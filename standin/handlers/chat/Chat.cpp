/*
 * Runs the chat rooms: opening, leaving and closing them, inviting and removing members, and
 * reading, reporting and sending messages. Rooms, seats and messages are shared by the world, and
 * a ChatSeat ties a user to a room. Leaving a group removes the seat, while leaving a room for two
 * only sets hasLeft, so that the partner is still known and can be brought back. Texts arrive
 * through the relay: relayRoom decides who may listen, and sendTextMessage checks and stores what
 * is said, which messageList and its neighbours then read.
 */
#include <algorithm>

#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/util/PlayerText.h"
#include "standin/ChatRooms.h"
#include "standin/Sentences.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/relay/RelayCommand.h"
#include "standin/relay/RelayRoom.h"
#include "standin/server/Handler.h"
#include "standin/server/SentTexts.h"

// The calls of the chat. Who isn't in a room neither reads nor changes it.
namespace Standin {

using namespace Korvo;
using Engine::Json;
using Varek::ChatApi;
using Varek::CommonRes;
using Varek::MessageType;
namespace Api = Varek::Net::Http::Chat;

namespace {

const Varek::Data::Chat::ChatConfigValue& LimitsOf(World& world) {
  return world.config.One<Varek::Net::Http::Config::GetConfigRes>().chatConfig.value();
}

bool Is(const ChatRoom& room, ChatRoomType type) { return room.roomType == static_cast<int>(type); }

// Membership is checked first, then that the room is a group and the player its master. Pairs and
// guild rooms are refused even to a master. The reference is to the stored room, so rename can
// write through it.
ChatRoom& RequireOwnGroup(Player& player, int roomId) {
  ChatRoom& room = RequireChatRoom(player, roomId);
  Require(Is(room, ChatRoomType::Group) && room.masterUserId == player.account.userId,
          "That room is another player's.");
  return room;
}

// Finds the seat of someone who has left a pair, too, so callers for whom that matters must look
// at hasLeft. The pointer leads into the shared list; don't keep it across Seat or StandUp, which
// add and remove seats.
ChatSeat* SeatIn(World& world, int roomId, int userId) {
  for (ChatSeat& seat : ChatSeatsIn(world))
    if (seat.roomId == roomId && seat.userId == userId) return &seat;
  return nullptr;
}

// An existing seat is taken up again instead of adding a second, as the rest of this code counts
// on one seat per user and room.
void Seat(World& world, int roomId, int userId) {
  if (ChatSeat* seat = SeatIn(world, roomId, userId)) {
    seat->hasLeft = false;
  } else {
    ChatSeatsIn(world).push_back({roomId, userId});
  }
}

// A user who can't be found still gets an entry, with the id and the defaults of an empty record.
// The current character stands in where no gvgCharacterMstId is set.
ChatUserInfo InfoOf(World& world, int userId) {
  const auto user = FindUser(world, userId).value_or(Varek::Data::User::UserDataRecord());
  return {.userId = userId,
          .name = user.name,
          .gvgCharacterMstId = user.gvgCharacterMstId ? user.gvgCharacterMstId : user.currentCharacterMstId,
          .level = user.level,
          .lastAccessTime = user.lastAccessTime,
          .currentTotalPower = user.currentTotalPower};
}

// Means something only for a pair, since it returns the first other seat it meets. A partner who
// has left still counts; 0 means that nobody else has a seat.
int PartnerIn(World& world, int roomId, int userId) {
  for (const ChatSeat& seat : ChatSeatsIn(world))
    if (seat.roomId == roomId && seat.userId != userId) return seat.userId;
  return 0;
}

// A block by either side is enough.
bool IsBlocked(Player& player, int userId) {
  using Varek::RelationShipEnum;
  return RelationOf(player, userId) == RelationShipEnum::BLOCK ||
         RelationBack(player, userId) == RelationShipEnum::BLOCK;
}

// Goes through the seats, not the rooms. The room is looked up only for the user's own seats, and
// a seat whose room can't be found isn't counted. With onlyOwn, just the groups that the user is
// master of count.
int CountGroups(World& world, int userId, bool onlyOwn) {
  return static_cast<int>(std::ranges::count_if(ChatSeatsIn(world), [&](const ChatSeat& seat) {
    const ChatRoom* room = seat.userId == userId ? FindChatRoom(world, seat.roomId) : nullptr;
    return room && Is(*room, ChatRoomType::Group) && (!onlyOwn || room->masterUserId == userId);
  }));
}

// Clients name a room for two after whom it is opened for. Two who open one for each other at once meet in the first.
ChatRoom* RoomOpenedFor(Player& player, const std::string& wantedName) {
  // A room is named "_" and the id of the partner. If 9 has opened "_7", then 7 asking for "_9"
  // gets that room: its name holds 7 and its master is 9. A block between the two rules it out.
  for (ChatRoom& room : player.world.shared.All<ChatRoom>())
    if (Is(room, ChatRoomType::Direct) && room.roomName == "_" + std::to_string(player.account.userId) &&
        wantedName == "_" + std::to_string(room.masterUserId) && !IsBlocked(player, room.masterUserId))
      return &room;
  return nullptr;
}

void StandUp(World& world, int roomId, int userId) {
  // The seat goes entirely, so whoever left a group has to be invited again.
  std::erase_if(ChatSeatsIn(world),
                [=](const ChatSeat& seat) { return seat.roomId == roomId && seat.userId == userId; });
  StopHearing(world, roomId, userId);
}

// Out of a pair, which the other keeps.
void StandAside(Player& player, int roomId) {
  // The seat is used without a test, so the player must have one in this room. Both callers run
  // RequireChatRoom before this.
  SeatIn(player.world, roomId, player.account.userId)->hasLeft = true;
  StopHearing(player.world, roomId, player.account.userId);
}

// --- Rooms

const Handler roomList("/api/chat/get_room_list",
                       [](const BriscEmptyReq&, Player& player) { return GetRoomListRes{ChatRoomsOf(player)}; });
const Handler roomInfo("/api/chat/get_room_info", [](const GetRoomInfoReq& request, Player& player) {
  return GetRoomInfoRes{RequireChatRoom(player, request.roomId)};
});

const Handler createRoom("/api/chat/create_room", [](const CreateRoomReq& request, Player& player) {
  const auto type = static_cast<ChatRoomType>(request.roomType);
  const auto& limits = LimitsOf(player.world);
  // Players open groups and pairs themselves; other types, such as the guilds' rooms, are refused
  // here.
  if ((type != ChatRoomType::Group && type != ChatRoomType::Direct) || Engine::IsBlank(request.roomName))
    throw ApiError(refusedRequest, "This room can't be opened.");
  if (type == ChatRoomType::Group && IsSilenced(player))
    throw ApiError(refusedRequest, "The group can't have this name.");
  // Tested before the room is opened, hence >=: with a limit of 3 the third group is still allowed
  // and the fourth isn't. A player's own groups count towards both limits.
  if (type == ChatRoomType::Group &&
      (CountGroups(player.world, player.account.userId, true) >= limits.maxChatCreateRoomNum ||
       CountGroups(player.world, player.account.userId, false) >= limits.maxChatJoinRoomNum))
    throw ApiError(refusedRequest, "You are in as many groups as you may be.");
  // Looked up for pairs only. If the partner has already opened a room for this player, that one
  // is used and no second is made.
  const ChatRoom* const others = type == ChatRoomType::Direct ? RoomOpenedFor(player, request.roomName) : nullptr;
  const ChatRoom room = others ? *others : OpenChatRoom(player.world, type, request.roomName, player.account.userId);
  // Needed for a room that the partner opened, where the player may have no seat yet or may have
  // left it. An existing seat is reused.
  Seat(player.world, room.roomId, player.account.userId);
  if (type == ChatRoomType::Group) CountDeed(player, Deed::createGroupChat);
  return CreateRoomRes{room};
});

const Handler removeRoom("/api/chat/remove_room", [](const RemoveRoomReq& request, Player& player) {
  // A copy, because CloseChatRoom may do away with the stored room before the answer is made from
  // it.
  const ChatRoom room = RequireChatRoom(player, request.roomId);
  // A pair is only left while the other has a seat in it, and closed if nobody else does. Anything
  // else must be a group of the player's own, which RequireOwnGroup sees to, so a guild's room
  // can't be closed this way.
  if (Is(room, ChatRoomType::Direct) && PartnerIn(player.world, room.roomId, player.account.userId)) {
    StandAside(player, room.roomId);
  } else {
    if (!Is(room, ChatRoomType::Direct)) RequireOwnGroup(player, room.roomId);
    CloseChatRoom(player.world, room.roomId);
  }
  return RemoveRoomRes{room};
});

// Back into a room for two. Groups take in whom a member has invited, and guilds their members.
const Handler joinRoom("/api/chat/join_room", [](const JoinRoomReq& request, Player& player) {
  // hasLeft is cleared before RequireChatRoom looks at the room, so that it meets a player who is
  // back. Both pointers are tested because the id comes from the client and may fit no seat or no
  // room.
  ChatSeat* seat = SeatIn(player.world, request.roomId, player.account.userId);
  const ChatRoom* room = FindChatRoom(player.world, request.roomId);
  if (seat && room && Is(*room, ChatRoomType::Direct)) seat->hasLeft = false;
  return JoinRoomRes{RequireChatRoom(player, request.roomId)};
});

const Handler leaveRoom("/api/chat/leave_room", [](const LeaveRoomReq& request, Player& player) {
  const ChatRoom room = RequireChatRoom(player, request.roomId);
  // The master of a group can't leave it, only close it with removeRoom. Guild rooms fall to the
  // last branch, too.
  if (Is(room, ChatRoomType::Direct)) {
    StandAside(player, room.roomId);
  } else if (Is(room, ChatRoomType::Group) && room.masterUserId != player.account.userId) {
    StandUp(player.world, room.roomId, player.account.userId);
  } else {
    throw ApiError(refusedRequest, "This room can't be left.");
  }
  return LeaveRoomRes{room};
});

const Handler rename(ChatApi::SetChatName.url, [](const Api::SetChatNameReq& request, Player& player) {
  Require(!Engine::IsBlank(request.roomName) && !IsSilenced(player), "The group can't have this name.");
  // The stored room is renamed through the reference; a copy here would lose the name.
  RequireOwnGroup(player, request.roomId).roomName = request.roomName;
  return CommonRes{.success = true};
});

// --- Members

const Handler memberList("/api/chat/get_room_member_list", [](const GetRoomMemberListReq& request, Player& player) {
  GetRoomMemberListRes result;
  for (const int userId : MembersOfChat(player.world, RequireChatRoom(player, request.roomId)))
    result.members.push_back(InfoOf(player.world, userId));
  return result;
});

// Whoever can't be added is named, and the others are in. A partner who has a seat but can't be reached is
// named, too.
const Handler addUsers(ChatApi::AddRoomUser.url, [](const Api::AddRoomUserReq& request, Player& player) {
  World& world = player.world;
  const ChatRoom room = RequireChatRoom(player, request.roomId);
  const bool isPair = Is(room, ChatRoomType::Direct);
  Require(isPair || Is(room, ChatRoomType::Group), "Nobody can be invited here.");
  // The limit includes the inviting player, hence 2 for a pair.
  const int most = isPair ? 2 : LimitsOf(world).maxChatRoomJoinUserNum;
  std::string message;
  for (const int userId : request.addUserIdList) {
    const auto user = FindUser(world, userId);
    // Read anew for each id, since an earlier one may have taken the place. In a pair with a free
    // seat, the list 8, 9 seats 8; for 9 the partner is then 8, so 9 is named in the message.
    const int partner = PartnerIn(world, room.roomId, player.account.userId);
    const ChatSeat* seat = SeatIn(world, room.roomId, userId);
    // In a pair, the other place must be free or belong to this very user. In a group it depends
    // on how many groups the invited user is in already, not on those of the inviter.
    const bool hasPlace =
        isPair ? !partner || partner == userId : CountGroups(world, userId, false) < LimitsOf(world).maxChatJoinRoomNum;
    const bool isWelcome = user && !IsBlocked(player, userId) && hasPlace;
    // Who is already there needs nothing. A blocked partner in a pair goes on to the message
    // instead, and one who has left goes on to be seated again.
    if (seat && !seat->hasLeft && (isWelcome || !isPair)) continue;
    // The members are counted again in each round, as Seat may have added one in the last.
    if (isWelcome && std::ssize(MembersOfChat(world, room)) < most) {
      Seat(world, room.roomId, userId);
    } else {
      const std::string name = user ? Varek::WithoutEffect(user->name) : "";
      message += (message.empty() ? "" : "\n") + (!user    ? Sentence("This player can't be invited.")
                                                  : isPair ? Sentence("{0} can't be reached.", name)
                                                           : Sentence("{0} can't be invited.", name));
    }
  }
  // One line for each user who couldn't be added. Success means that there was none; those seated
  // stay seated either way.
  return CommonRes{.success = message.empty(), .message = message};
});

const Handler removeUser(ChatApi::RemoveRoomUser.url, [](const Api::RemoveRoomUserReq& request, Player& player) {
  const ChatRoom& room = RequireOwnGroup(player, request.roomId);
  // Without its master nobody could rename or close the group, as RequireOwnGroup asks for them.
  Require(request.removeUserId != player.account.userId, "A group needs its master.");
  // Naming someone without a seat removes nothing and still counts as success.
  StandUp(player.world, room.roomId, request.removeUserId);
  return CommonRes{.success = true};
});

const Handler pairs(ChatApi::GetRoomListToDirectChat.url, [](const BriscEmptyReq&, Player& player) {
  Api::GetRoomListToDirectChatRes answer;
  for (const ChatRoom& room : ChatRoomsOf(player)) {
    // Rooms in which nobody else has a seat are left out. A partner who has left is still shown,
    // because the seat remains.
    const int partner = PartnerIn(player.world, room.roomId, player.account.userId);
    if (!Is(room, ChatRoomType::Direct) || !partner) continue;
    answer.rooms.push_back({.roomId = room.roomId,
                            .roomType = room.roomType,
                            .roomName = room.roomName,
                            .masterUserId = room.masterUserId,
                            .updatedTime = room.updatedTime,
                            .member = InfoOf(player.world, partner)});
  }
  // Newest first; rooms with the same time keep their order.
  std::ranges::stable_sort(answer.rooms, std::greater(), &Api::ChatRoomList::updatedTime);
  return answer;
});

const Handler contact(ChatApi::GetDirectRoomContact.url, [](const Api::GetDirectRoomContactReq& request,
                                                            Player& player) {
  // hasLeft isn't looked at, so a pair that either side has left is found as well, and the client
  // can return to it through joinRoom. Without one the answer keeps its defaults.
  for (const ChatRoom& room : player.world.shared.All<ChatRoom>())
    if (Is(room, ChatRoomType::Direct) && SeatIn(player.world, room.roomId, player.account.userId) &&
        SeatIn(player.world, room.roomId, request.addUserId))
      return Api::GetDirectRoomContactRes{room.roomId};
  return Api::GetDirectRoomContactRes{};
});

// --- Messages

const Handler messageList("/api/chat/get_message_list", [](const GetMessageListReq& request, Player& player) {
  // Called for its refusal alone: the messages are filtered by the id in the request.
  RequireChatRoom(player, request.roomId);
  GetMessageListRes result;
  // lastMessageId is what the client already has, so 40 brings the messages from 41 on.
  for (const auto& message : player.world.shared.All<Message>())
    if (message.roomId == request.roomId && message.messageId > request.lastMessageId)
      result.messages.push_back(message);
  return result;
});

const Handler news(ChatApi::GetNewMessage.url, [](const BriscEmptyReq&, Player& player) {
  return Api::GetNewMessageRes{NewestMessagesFor(player)};
});

const Handler latest(ChatApi::GetRoomLatestMessageList.url, [](const BriscEmptyReq&, Player& player) {
  Api::GetRoomLatestMessageListRes answer;
  // NewestMessagesFor gives ids without text, so the messages are looked up by id. A room whose
  // newest id fits no message adds nothing.
  for (const auto& newest : NewestMessagesFor(player))
    for (const auto& message : player.world.shared.All<Message>())
      if (message.messageId == newest.lastMessageId)
        answer.messageList.push_back({newest.roomId, newest.roomType, message.data, message.createdTime});
  return answer;
});

const Handler reportMessage(ChatApi::ReportMessage.url, [](const Api::ReportMessageReq& request, Player& player) {
  RequireChatRoom(player, request.roomId);
  for (auto& message : player.world.shared.All<Message>()) {
    // Both ids must fit, as membership was checked only for the room that the request names.
    if (message.messageId != request.messageId || message.roomId != request.roomId) continue;
    message.reportedCount++;
    return Api::ReportMessageRes{1};
  }
  return Api::ReportMessageRes{0};
});

const Handler announcements(ChatApi::SetIsChatPushCall.url, [](const Api::SetIsChatPushCallReq& request,
                                                               Player& player) {
  // The switch is kept among the player's push notification settings and not in a record of the
  // chat.
  player.One<Varek::Net::Http::Config::GetPushNotificationConfigRes>().isSubmitChatHighRarityCardGain =
      request.isChatPushCall;
  return Api::SetIsChatPushCallRes{true};
});

// The first function decides whether a player may enter, the second names the chat room behind the
// relay room. An id that isn't a number counts as room 0 in both.
const RelayRoom relayRoom(
    "chat_room_",
    [](Player& player, const std::string& id) { return IsInChatRoom(player, Engine::ParseInt(id).value_or(0)); },
    [](Player&, const std::string& id) { return Engine::ParseInt(id).value_or(0); });

// What may not be written is dropped without a word: the writer's own screen tells them.
const RelayCommand sendTextMessage("/json/chat/send_text_message", [](const RelayCommandCall& command) {
  // A payload that can't be parsed is treated as an empty one, so the checks below deal with it.
  const Json request = JsonFrom(Json::Parse(command.call.payload).value_or(Json()));
  Player& player = command.player;
  const int userId = player.account.userId, roomId = request["roomId"].Int();
  const ChatRoom* room = FindChatRoom(player.world, roomId);
  // The room in the payload must be the one that belongs to the relay room through which the
  // command came. This is an error, unlike the silent refusals further down.
  Require(room && RelayRoom::ChatRoomOf(player, command.call.room) == roomId, "That room is not open to you.");
  // A battle is told by the name of its relay room: whatever doesn't begin with "chat_room_" is
  // one.
  const bool isPair = Is(*room, ChatRoomType::Direct), isBattle = !command.call.room.starts_with("chat_room_");
  const int type = request["messageType"].Int();
  // Outside battles only the types from Message to Stamp may be sent, both included; in battles
  // the type isn't limited. The other tests hold for both.
  if ((!isBattle && (type < MessageType::Message || type > MessageType::Stamp)) || IsSilenced(player) ||
      Engine::IsBlank(request["data"].Text()) || (isPair && IsBlocked(player, PartnerIn(player.world, roomId, userId))))
    return "";
  // Whoever has left their pair finds the other's words there.
  if (isPair)
    if (const int partner = PartnerIn(player.world, roomId, userId)) Seat(player.world, roomId, partner);
  // Comes after the partner's seat is restored, so that the message meets both in the room. Only
  // what gets this far counts as a deed.
  Say(player.world, roomId, userId, request["data"].Text(), type, request["status"].Int());
  CountDeed(player, Deed::sendTextMessage);
  return "";
});

}  // namespace
}  // namespace Standin
