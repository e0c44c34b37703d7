#pragma once
#include "engine/data/PlayersText.h"
#include "framework/chat/ChatRecords.h"
#include "game/Varek.h"

// Each of these is about one room; its roomType is a ChatRoomType.

namespace Varek::Net::Http::Chat {

struct NewMessageList {
  int roomId{}, roomType{};
  int lastMessageId{};  // the newest of the room, or the newest that the player has seen

  RECORD(NewMessageList, roomId, roomType, lastMessageId)
};

// The latest message of a room.
struct MessageList {
  int roomId{}, roomType{};
  PlayersText data;
  DateTime createdTime;

  RECORD(MessageList, roomId, roomType, data, createdTime)
};

// A direct room, with the other player.
struct ChatRoomList {
  int roomId{}, roomType{};
  PlayersText roomName;
  int masterUserId{};
  DateTime updatedTime;
  ChatUserInfo member;

  RECORD(ChatRoomList, roomId, roomType, roomName, masterUserId, updatedTime, member)
};

}  // namespace Varek::Net::Http::Chat

namespace Varek {
using Net::Http::Chat::ChatRoomList;
using Net::Http::Chat::MessageList;
using Net::Http::Chat::NewMessageList;
}  // namespace Varek
