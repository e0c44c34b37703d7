#pragma once
#include "framework/chat/ChatAPI.h"
#include "framework/reflector/ReflectorRoom.h"
#include "partner/KeywordFilterResult.h"

namespace Korvo {

class InGameChat;

// How the moderation judges a text.
using TextFilterResult = HolvetGameLib::KeywordFilter::Result;

// What chat screens place in their scenes to hear what the chat's short operations bring.
class BaseListener : public Component {
 public:
  void Load(InGameChat* value) { chat = value; }
  const Ref<InGameChat>& GetChat() const { return chat; }

 private:
  Ref<InGameChat> chat;
};

class BaseRoomListener : public BaseListener {
 public:
  virtual void OnGetRoomList(const std::vector<ChatRoom>& roomList) {}
  virtual void OnGetRoomInfo(const ChatRoom& room) {}
  virtual void OnCreateRoom(const ChatRoom& room) {}
  virtual void OnRemoveRoom(const ChatRoom& room) {}
  virtual void OnJoinRoom(const ChatRoom& room) {}
  virtual void OnLeaveRoom(const ChatRoom& room) {}
  virtual void OnEnterRoom(const ChatRoom& room) {}
  virtual void OnExitRoom(const ChatRoom* room) {}  // none when there was nothing to leave
  virtual void OnGetRoomMemberList(int roomId, const std::vector<ChatUserInfo>& memberList) {}
};

class BaseMessageListener : public BaseListener {
 public:
  virtual void OnGetMessageList(int roomId, const std::vector<Message>& messageList) {}
  virtual void OnReportMessage(bool result) {}
  virtual void OnMessageFilterResult(TextFilterResult result) {}
};

// One player's chat: the rooms he knows, the messages of each, and the room that he has entered. Rooms, members and
// history come from the game's server, new messages through the relay, which every operation connects first.
// Operations without callbacks tell the listeners.
class InGameChat : public Component {
 public:
  using OnError = ChatAPI::OnError;
  using OnRoom = ChatAPI::OnRoom;
  using OnMessageList = std::function<void(int roomId, const std::vector<Message>&)>;
  using OnFilterResult = std::function<void(TextFilterResult)>;

  struct RoomDetail {
    std::shared_ptr<ReflectorRoom> Room;  // none until it is entered
    ChatRoom RoomData;
    std::vector<ChatUserInfo> MemberList;
    std::vector<Message> MessageList;  // in the order of their arrival
    bool AwaitsHistory = false;        // what is said meanwhile is told together with it
  };

  std::string ReflectorUrl;  // of the relay; the owner sets it before use
  int EnteredRoomId = 0;     // 0: none
  OnError OnHistoryRefused;  // hears why a room opens without what was said before
  const std::map<int, RoomDetail>& RoomMap() const { return roomMap; }
  std::vector<ChatRoom> EnteredRoomList() const;

  void AddRoomListener(const Ref<BaseRoomListener>& listener);
  void RemoveRoomListener(const Ref<BaseRoomListener>& listener) { std::erase(roomListeners, listener); }
  void AddMessageListener(const Ref<BaseMessageListener>& listener);
  void RemoveMessageListener(const Ref<BaseMessageListener>& listener) { std::erase(messageListeners, listener); }

  void RegisterRoom(const ChatRoom& room);
  void UnregisterRoom(const ChatRoom& room);

  void GetRoomList();
  void GetRoomList(ChatAPI::OnRooms callback, OnError onError = {});
  void GetRoomInfo(int roomId);
  void GetRoomInfo(int roomId, OnRoom callback, OnError onError = {});
  void CreateRoom(const std::string& roomName, int roomType);
  void CreateRoom(const std::string& roomName, OnRoom callback, int roomType, OnError onError = {});
  void RemoveRoom(int roomId);
  void RemoveRoom(int roomId, OnRoom callback, OnError onError = {});
  void JoinRoom(int roomId);
  void JoinRoom(int roomId, OnRoom callback, OnError onError = {});
  void JoinRoomConnectionless(int roomId, OnRoom callback, OnError onError = {});
  void LeaveRoom(int roomId);
  void LeaveRoom(int roomId, OnRoom callback, OnError onError = {});
  void GetRoomMemberList(int roomId);
  void GetRoomMemberList(int roomId, std::function<void(int, const std::vector<ChatUserInfo>&)> callback,
                         OnError onError = {});
  void ReportMessage(int roomId, int messageId, const std::string& comment);
  void ReportMessage(int roomId, int messageId, const std::string& comment, std::function<void(bool)> onSuccess,
                     OnError onError = {});

  // Messages that the client holds already are not added again.
  void GetMessageList(int roomId);
  void GetMessageList(int roomId, OnMessageList callback, OnError onError = {});

  // One room is entered at a time; asking for another one makes an answer for the first come too late.
  void EnterRoom(int roomId);
  void EnterRoom(int roomId, OnRoom callbackEnter, OnMessageList callbackGetMessage);
  void ExitRoom(int roomId);
  void ExitRoom(int roomId, std::function<void(const ChatRoom*)> callbackExit);
  // Chats in a relay room that a battle has joined already.
  void SetRoom(const ChatRoom& chatRoom, std::shared_ptr<ReflectorRoom> existingReflectorRoom, OnMessageList callback);

  // Only in the entered room, and only what the filter lets through. The text comes back like any other.
  void SendTextMessageToReflector(int roomId, const std::string& text, int messageType, int roomType);
  void SendTextMessageToReflector(int roomId, const std::string& text, int messageType, int roomType,
                                  OnFilterResult onMessageFilterResult);

  // The moderation puts itself in here; without one no text passes.
  static std::function<void(const std::string& text, OnFilterResult onResult)>& TextFilter();

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  // Runs the action once the relay is open; not at all when it can't be reached.
  void CheckAndReconnect(std::function<void()> callback);
  Routine Reconnect(std::function<void()> callback);
  RoomDetail* Find(int roomId);
  void HandleJoined(int roomId, const OnRoom& callbackEnter);
  void OnReturnToBattle(const Json& payload);
  void AddMessages(RoomDetail& room, const std::vector<Message>& messages) const;
  void OnReflectorResponse(const std::optional<std::string>& response);
  Routine Send(int roomId, Json message);
  template <class F>
  void TellRoomListeners(F&& tell);
  template <class F>
  void TellMessageListeners(F&& tell);

  std::map<int, RoomDetail> roomMap;
  std::vector<Ref<BaseRoomListener>> roomListeners;
  std::vector<Ref<BaseMessageListener>> messageListeners;
  int lastRequestEnterRoomId = 0;
  OnMessageList onGetMessage;
};

}  // namespace Korvo
