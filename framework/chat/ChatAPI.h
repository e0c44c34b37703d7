#pragma once
#include <functional>

#include "framework/chat/ChatRecords.h"
#include "framework/http/brisc/BriscResContainer.h"

namespace Korvo {

// The chat's calls of the game server. Errors of the server go to onError; without it only the common error handling
// runs. A call that the player has given up ends there with an error without a message.
class ChatAPI {
 public:
  using OnError = std::function<void(const BriscResError&)>;
  using OnRoom = std::function<void(const ChatRoom&)>;
  using OnRooms = std::function<void(const std::vector<ChatRoom>&)>;
  using OnMembers = std::function<void(const std::vector<ChatUserInfo>&)>;
  using OnMessages = std::function<void(const std::vector<Message>&)>;

  // A path with a "/" in front counts from the host, any other from the root's folder.
  static std::string GetApiUrl(const std::string& path);

  static void GetRoomList(OnRooms onGetRoomList, OnError onError = {});
  static void GetRoomInfo(int roomId, OnRoom onGetRoomInfo, OnError onError = {});
  static void CreateRoom(int roomType, const std::string& roomName, OnRoom onCreateRoom, OnError onError = {});
  static void RemoveRoom(int roomId, OnRoom onRemoveRoom, OnError onError = {});
  static void JoinRoom(int roomId, OnRoom onJoinRoom, OnError onError = {});
  static void LeaveRoom(int roomId, OnRoom onLeaveRoom, OnError onError = {});
  static void GetRoomMemberList(int roomId, OnMembers onGetRoomMemberList, OnError onError = {});
  static void GetMessageList(int roomId, int lastMessageId, OnMessages onGetMessageList, OnError onError = {});
  static void SendTextMessage(int roomId, const std::string& text, int messageType, OnMessages onSendTextMessage,
                              OnError onError = {});
  static void ReportMessage(int roomId, int messageId, const std::string& comment,
                            std::function<void(bool)> onReportMessage, OnError onError = {});
};

}  // namespace Korvo
