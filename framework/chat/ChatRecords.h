/*
 * The records that the chat exchanges with the game server and the relay. ChatRoom, ChatUserInfo
 * and Message are the shared building blocks, and the Req and Res pairs wrap them for the calls in
 * ChatAPI. The fields are repeated in RECORD in the order of their declaration, so a new field has
 * to be entered there too. ChatAPI fills the requests by position, which makes that order matter.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "framework/Korvo.h"

namespace Korvo {

struct ChatRoom {
  // The key of InGameChat's room map. InGameChat uses 0 for "no room".
  int roomId = 0;
  int16_t roomType = 0;
  PlayersText roomName;
  int masterUserId = 0;  // the owner
  DateTime updatedTime;
  RECORD(ChatRoom, roomId, roomType, roomName, masterUserId, updatedTime)
};

struct ChatUserInfo {
  int userId = 0;
  PlayersText name;
  int gvgCharacterMstId = 0;
  int level = 0;
  int leaderCardMstId = 0;
  int favoriteKavriMember1 = 0;
  DateTime lastAccessTime;
  int currentTotalPower = 0;
  int currentJobRoleType = 0;
  RECORD(ChatUserInfo, userId, name, gvgCharacterMstId, level, leaderCardMstId, favoriteKavriMember1, lastAccessTime,
         currentTotalPower, currentJobRoleType)
};

// Comes by two ways, in the history from the game server and singly from the relay, and has the
// same form in both.
struct Message {
  // Tells whether a message is already held, and the highest one held marks where the next history
  // request starts.
  int messageId = 0;
  // InGameChat drops a message from the relay when this isn't the room the player is in.
  int roomId = 0;
  int userId = 0;
  PlayersText userName;
  PlayersText data;  // the text
  int messageType = 0;
  std::string parameter;
  int status = 0;
  int reportedCount = 0;
  DateTime createdTime;
  DateTime deletedTime;
  RECORD(Message, messageId, roomId, userId, userName, data, messageType, parameter, status, reportedCount, createdTime,
         deletedTime)
};

struct UserInfo {
  int userId = 0;
  std::string userName;
  RECORD(UserInfo, userId, userName)
};

// Has no fields, and ChatAPI::GetRoomList passes std::nullopt in its place.
struct GetRoomListReq {
  RECORD(GetRoomListReq)
};
struct GetRoomListRes {
  std::vector<ChatRoom> rooms;
  RECORD(GetRoomListRes, rooms)
};
struct GetRoomInfoReq {
  int roomId = 0;
  RECORD(GetRoomInfoReq, roomId)
};
struct GetRoomInfoRes {
  ChatRoom room;
  RECORD(GetRoomInfoRes, room)
};
struct CreateRoomReq {
  int roomType = 0;
  std::string roomName;
  RECORD(CreateRoomReq, roomType, roomName)
};
struct CreateRoomRes {
  ChatRoom room;
  RECORD(CreateRoomRes, room)
};
struct RemoveRoomReq {
  int roomId = 0;
  RECORD(RemoveRoomReq, roomId)
};
struct RemoveRoomRes {
  // InGameChat forgets the room by the id in this answer, not by the one it asked for.
  ChatRoom room;
  RECORD(RemoveRoomRes, room)
};
struct JoinRoomReq {
  int roomId = 0;
  RECORD(JoinRoomReq, roomId)
};
struct JoinRoomRes {
  ChatRoom room;
  RECORD(JoinRoomRes, room)
};
struct LeaveRoomReq {
  int roomId = 0;
  int userId = 0;
  RECORD(LeaveRoomReq, roomId, userId)
};
struct LeaveRoomRes {
  // As with removal, its id decides which room InGameChat forgets.
  ChatRoom room;
  RECORD(LeaveRoomRes, room)
};
struct GetRoomMemberListReq {
  int roomId = 0;
  RECORD(GetRoomMemberListReq, roomId)
};
struct GetRoomMemberListRes {
  std::vector<ChatUserInfo> members;
  RECORD(GetRoomMemberListRes, members)
};
struct GetMessageListReq {
  int roomId = 0;
  // The highest id the caller already holds, or 0 when it holds none.
  int lastMessageId = 0;
  RECORD(GetMessageListReq, roomId, lastMessageId)
};
struct GetMessageListRes {
  std::vector<Message> messages;
  // Read from the answer, but ChatAPI hands on only the messages above.
  std::vector<Message> pinMessages;
  RECORD(GetMessageListRes, messages, pinMessages)
};
struct SendTextMessageReq {
  int roomId = 0;
  std::string data;
  int messageType = 0;
  RECORD(SendTextMessageReq, roomId, data, messageType)
};
struct SendTextMessageRes {
  std::vector<Message> messages;
  RECORD(SendTextMessageRes, messages)
};
struct ReportMessageReq {
  int roomId = 0;
  int messageId = 0;
  std::string comment;
  RECORD(ReportMessageReq, roomId, messageId, comment)
};
struct ReportMessageRes {
  // A truth value as a number: ChatAPI treats anything but 0 as true.
  int result = 0;
  RECORD(ReportMessageRes, result)
};

}  // namespace Korvo
