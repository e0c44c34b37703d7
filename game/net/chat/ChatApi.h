/*
 * Declares the chat calls that concern rooms, messages, reports, push settings and the player's
 * own phrases. Rooms and messages go through PlainCall, and their answers reach only the caller.
 * Fixed messages and auto words go through StoringCall, which keeps them in local tables: getting,
 * setting and resetting all answer with the list, so each of the three leaves the table up to
 * date. Two quiet variants repeat the message calls for use in a polling loop.
 */
#pragma once
#include "game/data/chat/ChatDataRecords.h"
#include "game/data/chat/ChatRoomRecords.h"
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Chat {

struct SetChatNameReq {
  int roomId{};
  std::string roomName;

  RECORD(SetChatNameReq, roomId, roomName)
};

struct RemoveRoomUserReq {
  // Removes one user per request, whereas AddRoomUserReq takes a list; removing several needs
  // several calls.
  int roomId{}, removeUserId{};
  RECORD(RemoveRoomUserReq, roomId, removeUserId)
};

struct AddRoomUserReq {
  int roomId{};
  std::vector<int> addUserIdList;

  RECORD(AddRoomUserReq, roomId, addUserIdList)
};

struct GetDirectRoomContactReq {
  int addUserId{};
  RECORD(GetDirectRoomContactReq, addUserId)
};

struct GetDirectRoomContactRes {
  // Check for 0 before using it as the room of another request.
  int roomId{};  // 0: the two have none
  RECORD(GetDirectRoomContactRes, roomId)
};

struct GetRoomListToDirectChatRes {
  std::vector<ChatRoomList> rooms;
  RECORD(GetRoomListToDirectChatRes, rooms)
};

struct GetRoomLatestMessageListRes {
  std::vector<MessageList> messageList;
  RECORD(GetRoomLatestMessageListRes, messageList)
};

struct GetNewMessageRes {
  std::vector<NewMessageList> newMessageList;
  RECORD(GetNewMessageRes, newMessageList)
};

struct ReportMessageReq {
  // The message goes first and the room second, the reverse of the requests that start with
  // roomId; swapped ints would compile.
  int messageId{}, roomId{};
  std::string comment;

  RECORD(ReportMessageReq, messageId, roomId, comment)
};

struct ReportMessageRes {
  int result{};
  RECORD(ReportMessageRes, result)
};

struct GetFixedMessageListRes {
  std::vector<ChatFixedMessageDataRecord> chatFixedMessageDataList;
  RECORD(GetFixedMessageListRes, chatFixedMessageDataList)
};

// Sends FixedMessage entries, but the table is filled with the ChatFixedMessageDataRecord rows of
// the answer, so what was sent isn't what is stored.
struct SetFixedMessageReq {
  std::vector<FixedMessage> chatFixedMessageList;
  RECORD(SetFixedMessageReq, chatFixedMessageList)
};

// Answers both SetFixedMessage and ResetFixedMessage, so the code that handles one can handle the
// other.
struct SetFixedMessageListRes {
  std::vector<ChatFixedMessageDataRecord> chatFixedMessageDataList;
  std::string message;

  RECORD(SetFixedMessageListRes, chatFixedMessageDataList, message)
};

struct GetAutoWordListRes {
  std::vector<ChatAutoWordDataRecord> chatAutoWordDataList;
  RECORD(GetAutoWordListRes, chatAutoWordDataList)
};

struct SetAutoWordReq {
  std::vector<AutoWord> chatAutoWordList;
  RECORD(SetAutoWordReq, chatAutoWordList)
};

struct SetAutoWordListRes {
  std::vector<ChatAutoWordDataRecord> chatAutoWordDataList;
  std::string message;

  RECORD(SetAutoWordListRes, chatAutoWordDataList, message)
};

struct SetIsChatPushCallReq {
  // False by default: a request built without setting it turns the push off.
  bool isChatPushCall{};
  RECORD(SetIsChatPushCallReq, isChatPushCall)
};

struct SetIsChatPushCallRes {
  bool success{};
  RECORD(SetIsChatPushCallRes, success)
};

// What the game adds to the chat's rooms and messages.
struct ChatApi {
  static constexpr PlainCall<CommonRes, SetChatNameReq> SetChatName{"/api/chat/set_chat_name"};
  static constexpr PlainCall<CommonRes, RemoveRoomUserReq> RemoveRoomUser{"/api/chat/remove_room_user"};
  static constexpr PlainCall<CommonRes, AddRoomUserReq> AddRoomUser{"/api/chat/add_room_user"};
  static constexpr PlainCall<GetDirectRoomContactRes, GetDirectRoomContactReq> GetDirectRoomContact{
      "/api/chat/get_direct_room_contact"};
  static constexpr PlainCall<GetRoomListToDirectChatRes> GetRoomListToDirectChat{
      "/api/chat/get_room_list_to_direct_chat"};
  static constexpr PlainCall<GetRoomLatestMessageListRes> GetRoomLatestMessageList{
      "/api/chat/get_room_latest_message_list"};
  static constexpr PlainCall<ReportMessageRes, ReportMessageReq> ReportMessage{"/api/chat/report_message"};
  static constexpr PlainCall<SetIsChatPushCallRes, SetIsChatPushCallReq> SetIsChatPushCall{
      "/api/chat/set_is_chat_push_call"};

  static constexpr PlainCall<GetNewMessageRes> GetNewMessage{"/api/chat/get_new_message"};
  // For polling: in the background, and silent about every failure.
  static auto GetNewMessageWithoutError() {
    // The callback is empty, so the answer can be had only through the returned call. The braces
    // stand for a request without fields.
    return GetNewMessage({}, [](const auto&) {}, ApiOptions::Quiet());
  }
  // Works like GetNewMessageWithoutError. Use the plain GetRoomLatestMessageList where the player
  // should learn of a failure.
  static auto GetRoomLatestMessageListWithoutError() {
    return GetRoomLatestMessageList({}, [](const auto&) {}, ApiOptions::Quiet());
  }

  // After each of these the local table is the server's list.
  static constexpr auto& fixedMessages = tablesOf<ChatFixedMessageDataRecord>;
  // Has to stay above the calls that use it, as the initializer of a static member sees only names
  // declared before it. The same goes for fixedMessages.
  static constexpr auto& autoWords = tablesOf<ChatAutoWordDataRecord>;
  static constexpr StoringCall<GetFixedMessageListRes> GetFixedMessageList{"/api/chat/get_fixed_message_list",
                                                                           fixedMessages};
  static constexpr StoringCall<SetFixedMessageListRes, SetFixedMessageReq> SetFixedMessage{
      "/api/chat/set_fixed_message", fixedMessages};
  // Needs no request: the server's answer brings the list as it is after the reset, and that
  // replaces the stored rows.
  static constexpr StoringCall<SetFixedMessageListRes> ResetFixedMessage{"/api/chat/reset_fixed_message",
                                                                         fixedMessages};
  static constexpr StoringCall<GetAutoWordListRes> GetAutoWordList{"/api/chat/get_auto_word_list", autoWords};
  // Names only the auto word table, so the fixed messages stay as they are.
  static constexpr StoringCall<SetAutoWordListRes, SetAutoWordReq> SetAutoWord{"/api/chat/set_auto_word", autoWords};
  static constexpr StoringCall<SetAutoWordListRes> ResetAutoWord{"/api/chat/reset_auto_word", autoWords};
};

}  // namespace Varek::Net::Http::Chat

namespace Varek {
using Net::Http::Chat::ChatApi;
}  // namespace Varek
