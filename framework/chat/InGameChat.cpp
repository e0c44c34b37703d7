/*
 * Runs the chat over two channels: ChatAPI for rooms, members and history, and the relay for live
 * messages. EnterRoom joins the relay's room, HandleJoined then marks the room as entered and
 * fetches its history, and OnReflectorResponse adds what is said afterwards. All of it meets in
 * roomMap, whose entries hold a room's data, members, messages and relay room. Answers come later,
 * so the code looks a room up again by its id instead of keeping a pointer. EnteredRoomId and
 * lastRequestEnterRoomId are 0 when there is no such room.
 */
#include "framework/chat/InGameChat.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/RecordJson.h"
#include "framework/chat/IChatConfig.h"
#include "framework/common/DefaultContainer.h"

namespace Korvo {

static Ptr<IChatConfig> Config() { return DefaultContainer::Resolve<IChatConfig>(); }
static ReflectorConnector& Relay() { return ReflectorConnector::Instance(); }

// Serves the listeners that are in the lists already; later ones get their Load from AddListener.
void InGameChat::OnCreate() {
  for (const auto& listener : roomListeners) listener->Load(this);
  for (const auto& listener : messageListeners) listener->Load(this);
}

void InGameChat::OnDestroy() {
  for (auto& [id, room] : roomMap)
    if (room.Room) room.Room->Dispose();
}

// Goes by what the relay has confirmed, so it can name several rooms, while EnteredRoomId names
// one at most.
std::vector<ChatRoom> InGameChat::EnteredRoomList() const {
  std::vector<ChatRoom> rooms;
  for (const auto& [id, room] : roomMap)
    if (room.Room && room.Room->HasJoinedRoom()) rooms.push_back(room.RoomData);
  return rooms;
}

template <class T>
static void AddListener(std::vector<Ref<T>>& listeners, const Ref<T>& listener, InGameChat* chat) {
  // Adding a listener twice has no effect, so it neither hears things twice nor loads again.
  if (std::find(listeners.begin(), listeners.end(), listener) != listeners.end()) return;
  listeners.push_back(listener);
  listener->Load(chat);
}
void InGameChat::AddRoomListener(const Ref<BaseRoomListener>& listener) { AddListener(roomListeners, listener, this); }
void InGameChat::AddMessageListener(const Ref<BaseMessageListener>& listener) {
  AddListener(messageListeners, listener, this);
}

template <class T, class F>
static void Tell(const std::vector<Ref<T>>& listeners, const F& tell) {
  // Walks over a copy, since a listener may add others while it is being told, which could move
  // the list's memory. Empty references are skipped.
  for (const auto& listener : std::vector(listeners))
    if (listener) tell(*listener);
}
template <class F>
void InGameChat::TellRoomListeners(F&& tell) {
  Tell(roomListeners, tell);
}
template <class F>
void InGameChat::TellMessageListeners(F&& tell) {
  Tell(messageListeners, tell);
}

// The pointer is good only until the room is unregistered, so it must not be kept across a request
// or a callback. Null means that the room isn't known.
InGameChat::RoomDetail* InGameChat::Find(int roomId) {
  const auto found = roomMap.find(roomId);
  return found == roomMap.end() ? nullptr : &found->second;
}

// Replaces only the room's data. An entry that exists keeps its messages, members and relay room.
void InGameChat::RegisterRoom(const ChatRoom& room) { roomMap[room.roomId].RoomData = room; }
void InGameChat::UnregisterRoom(const ChatRoom& room) {
  const int roomId = room.roomId;  // the room may be the one that goes
  // Only the loss of the room the player is in resets EnteredRoomId; an unknown room changes
  // nothing.
  if (roomMap.erase(roomId) && EnteredRoomId == roomId) EnteredRoomId = 0;
}

// The chat takes note of the room before the caller hears of it.
static ChatAPI::OnRoom After(InGameChat* chat, void (InGameChat::*note)(const ChatRoom&), ChatAPI::OnRoom callback) {
  return Guarded(chat, [=](const ChatRoom& room) {
    (chat->*note)(room);
    // Called untested, so whoever uses this must give a callback.
    callback(room);
  });
}

void InGameChat::CheckAndReconnect(std::function<void()> callback) { StartTask(Reconnect(std::move(callback))); }

// Does the work once the relay is open, waiting frame by frame if need be. When the relay gives
// up, the callback is dropped and nobody is told.
Routine InGameChat::Reconnect(std::function<void()> callback) {
  Relay().Open(ReflectorUrl);
  while (!Relay().IsOpen() && !Relay().HasGivenUp()) co_await NextFrame();
  if (!Relay().IsOpen()) co_return;
  Relay().GetDefaultConnection();
  callback();
}

void InGameChat::GetRoomList(ChatAPI::OnRooms callback, OnError onError) {
  CheckAndReconnect([=, this] {
    ChatAPI::GetRoomList(Guarded(this,
                                 [=, this](const std::vector<ChatRoom>& rooms) {
                                   // Registered before the callback runs, so that it can enter one
                                   // of the rooms at once. Rooms that the answer doesn't name stay
                                   // in the map.
                                   for (const auto& room : rooms) RegisterRoom(room);
                                   callback(rooms);
                                 }),
                         onError);
  });
}
// The overloads without a callback, here and below, make the same request and tell the listeners
// of the answer.
void InGameChat::GetRoomList() {
  GetRoomList([this](const auto& rooms) { TellRoomListeners([&](auto& each) { each.OnGetRoomList(rooms); }); });
}

// Only passes the answer on: the data held in the map isn't renewed.
void InGameChat::GetRoomInfo(int roomId, OnRoom callback, OnError onError) {
  CheckAndReconnect([=, this] { ChatAPI::GetRoomInfo(roomId, Guarded(this, callback), onError); });
}
void InGameChat::GetRoomInfo(int roomId) {
  GetRoomInfo(roomId, [this](const auto& room) { TellRoomListeners([&](auto& each) { each.OnGetRoomInfo(room); }); });
}

// The name comes before the type here, but after it in ChatAPI::CreateRoom.
void InGameChat::CreateRoom(const std::string& roomName, OnRoom callback, int roomType, OnError onError) {
  CheckAndReconnect([=, this] {
    // The new room has to be in the map before the callback runs, because EnterRoom silently
    // ignores rooms it doesn't know.
    ChatAPI::CreateRoom(roomType, roomName, After(this, &InGameChat::RegisterRoom, callback), onError);
  });
}
void InGameChat::CreateRoom(const std::string& roomName, int roomType) {
  CreateRoom(
      roomName, [this](const auto& room) { TellRoomListeners([&](auto& each) { each.OnCreateRoom(room); }); },
      roomType);
}

void InGameChat::RemoveRoom(int roomId, OnRoom callback, OnError onError) {
  CheckAndReconnect(
      [=, this] { ChatAPI::RemoveRoom(roomId, After(this, &InGameChat::UnregisterRoom, callback), onError); });
}
void InGameChat::RemoveRoom(int roomId) {
  RemoveRoom(roomId, [this](const auto& room) { TellRoomListeners([&](auto& each) { each.OnRemoveRoom(room); }); });
}

// Makes the player a member on the game server and notes the room. Live messages come only after
// EnterRoom.
void InGameChat::JoinRoom(int roomId, OnRoom callback, OnError onError) {
  CheckAndReconnect(
      [=, this] { ChatAPI::JoinRoom(roomId, After(this, &InGameChat::RegisterRoom, callback), onError); });
}
void InGameChat::JoinRoom(int roomId) {
  JoinRoom(roomId, [this](const auto& room) { TellRoomListeners([&](auto& each) { each.OnJoinRoom(room); }); });
}
// Doesn't wait for the relay, and doesn't note the room either, so EnterRoom won't find it through
// this call alone.
void InGameChat::JoinRoomConnectionless(int roomId, OnRoom callback, OnError onError) {
  ChatAPI::JoinRoom(roomId, Guarded(this, std::move(callback)), std::move(onError));
}

// Ends the membership and forgets the room with its messages. ExitRoom, by contrast, only parts
// from the relay's room and keeps the entry.
void InGameChat::LeaveRoom(int roomId, OnRoom callback, OnError onError) {
  CheckAndReconnect(
      [=, this] { ChatAPI::LeaveRoom(roomId, After(this, &InGameChat::UnregisterRoom, callback), onError); });
}
void InGameChat::LeaveRoom(int roomId) {
  LeaveRoom(roomId, [this](const auto& room) { TellRoomListeners([&](auto& each) { each.OnLeaveRoom(room); }); });
}

void InGameChat::GetRoomMemberList(int roomId, std::function<void(int, const std::vector<ChatUserInfo>&)> callback,
                                   OnError onError) {
  CheckAndReconnect([=, this] {
    ChatAPI::GetRoomMemberList(roomId,
                               Guarded(this,
                                       [=, this](const std::vector<ChatUserInfo>& members) {
                                         callback(roomId, members);
                                         // Looked up after the callback, which may have removed
                                         // the room. During the callback the entry still holds the
                                         // former members.
                                         if (auto* room = Find(roomId)) room->MemberList = members;
                                       }),
                               onError);
  });
}
void InGameChat::GetRoomMemberList(int roomId) {
  GetRoomMemberList(roomId, [this](int id, const auto& members) {
    TellRoomListeners([&](auto& each) { each.OnGetRoomMemberList(id, members); });
  });
}

void InGameChat::ReportMessage(int roomId, int messageId, const std::string& comment,
                               std::function<void(bool)> onSuccess, OnError onError) {
  CheckAndReconnect(
      [=, this] { ChatAPI::ReportMessage(roomId, messageId, comment, Guarded(this, onSuccess), onError); });
}
void InGameChat::ReportMessage(int roomId, int messageId, const std::string& comment) {
  // Reports concern messages, so the message listeners are told and not the room listeners.
  ReportMessage(roomId, messageId, comment,
                [this](bool result) { TellMessageListeners([&](auto& each) { each.OnReportMessage(result); }); });
}

void InGameChat::GetMessageList(int roomId, OnMessageList callback, OnError onError) {
  CheckAndReconnect([=, this] {
    const auto* room = Find(roomId);
    // The room may have gone while the relay was being opened; then neither callback is called.
    if (!room) return;
    int lastMessageId = 0;
    // The list is in order of arrival, so the last message needn't have the highest id. With 5, 9
    // and 7 held, the request says 9; with none, 0.
    for (const auto& message : room->MessageList) lastMessageId = std::max(lastMessageId, message.messageId);
    ChatAPI::GetMessageList(roomId, lastMessageId,
                            Guarded(this,
                                    [=, this](const std::vector<Message>& messages) {
                                      // Looked up again, as the room may have been left while the
                                      // request ran.
                                      auto* known = Find(roomId);
                                      if (!known) return;
                                      // Merged instead of replaced, because the relay may have
                                      // added messages in the meantime.
                                      AddMessages(*known, messages);
                                      known->AwaitsHistory = false;
                                      // The callback gets the whole list, not just what is new.
                                      if (callback) callback(roomId, known->MessageList);
                                    }),
                            onError);
  });
}
// Without the history the room begins with what is said from now on.
void InGameChat::GetMessageList(int roomId) {
  // From here until the answer, live messages are collected but not told, so the first call the
  // player's view gets already contains the history.
  if (auto* room = Find(roomId)) room->AwaitsHistory = true;
  // The callback is copied at the time of the request, so a later change of onGetMessage doesn't
  // affect this answer.
  GetMessageList(roomId, onGetMessage, Guarded(this, [this, roomId, tell = onGetMessage](const BriscResError& error) {
                   auto* room = Find(roomId);
                   if (!room) return;
                   // Cleared on failure too, or the room would stay silent for good.
                   room->AwaitsHistory = false;
                   if (tell) tell(roomId, room->MessageList);
                   if (OnHistoryRefused) OnHistoryRefused(error);
                 }));
}

// Appends the messages whose id isn't held yet. A room with 4 and 5 that receives 5 and 6 ends
// with 4, 5 and 6.
void InGameChat::AddMessages(RoomDetail& room, const std::vector<Message>& messages) const {
  for (const auto& message : messages) {
    const bool isKnown = std::any_of(room.MessageList.begin(), room.MessageList.end(),
                                     [&](const Message& held) { return held.messageId == message.messageId; });
    if (isKnown) continue;
    Log::Debug("Player {} has written", message.userId);
    room.MessageList.push_back(message);
  }
}

void InGameChat::EnterRoom(int roomId, OnRoom callbackEnter, OnMessageList callbackGetMessage) {
  if (!Find(roomId)) return;
  // The player is in no room until the relay confirms the new one. Until then live messages are
  // ignored and sending does nothing.
  EnteredRoomId = 0;
  // Notes the latest wish, against which HandleJoined checks the relay's answers.
  lastRequestEnterRoomId = roomId;
  CheckAndReconnect([=, this] {
    auto* detail = Find(roomId);
    if (!detail) return;
    onGetMessage = callbackGetMessage;
    auto& room = detail->Room;
    // A relay room with an open connection is used again. One whose connection has closed can't be
    // joined any more and is replaced.
    if (!room || !room->Connection->IsOpen())
      room = std::make_shared<ReflectorRoom>(Config()->GetReflectorRoomId(roomId));
    // Both handlers are set before Join, so that no answer can arrive without someone to take it.
    room->OnJoin = Guarded(this, [=, this](const Json&) { HandleJoined(roomId, callbackEnter); });
    room->Connection->Attach(Config()->GetReflectorReplyEventName(), {this, &InGameChat::OnReflectorResponse});
    room->Join();
  });
}
void InGameChat::EnterRoom(int roomId) {
  EnterRoom(
      roomId, [this](const auto& room) { TellRoomListeners([&](auto& each) { each.OnEnterRoom(room); }); },
      onGetMessage);
}

void InGameChat::HandleJoined(int roomId, const OnRoom& callbackEnter) {
  const auto* room = Find(roomId);
  // If the player asks for room 1 and then for room 2, the late answer for room 1 stops here and
  // doesn't pull him back.
  if (!room || roomId != lastRequestEnterRoomId) return;
  // Set before the callback, which may already want to send a message, and before the history is
  // requested.
  EnteredRoomId = roomId;
  if (callbackEnter) callbackEnter(room->RoomData);
  GetMessageList(roomId);
}

// The relay's answer may come after the player has entered the next room, or this one again.
void InGameChat::ExitRoom(int roomId, std::function<void(const ChatRoom*)> callbackExit) {
  // Withdraws a request to enter that is still under way, so its answer finds no match in
  // HandleJoined.
  if (lastRequestEnterRoomId == roomId) lastRequestEnterRoomId = 0;
  if (EnteredRoomId == roomId) EnteredRoomId = 0;
  auto* detail = Find(roomId);
  if (!Relay().IsOpen() || !detail || !detail->Room || !detail->Room->HasJoinedRoom()) {
    // Null tells the caller that there was no joined relay room to leave.
    callbackExit(nullptr);
    return;
  }
  // Taken out of the entry first, so that entering again makes a new relay room while this one is
  // still leaving.
  const auto room = std::exchange(detail->Room, nullptr);
  // The room's data is copied into the callback, since the entry may be gone when the answer
  // comes.
  room->Leave(Guarded(this, [callbackExit, data = detail->RoomData] { callbackExit(&data); }));
  room->Dispose();
}
void InGameChat::ExitRoom(int roomId) {
  // Forgotten before leaving, so messages that still arrive aren't told to a view that is closing.
  onGetMessage = nullptr;
  ExitRoom(roomId, [this](const ChatRoom* room) { TellRoomListeners([&](auto& each) { each.OnExitRoom(room); }); });
}

// Takes over a relay room that was joined elsewhere, so there is no Join and no wait for
// HandleJoined. The relay room must not be null, as its connection is used at once.
void InGameChat::SetRoom(const ChatRoom& chatRoom, std::shared_ptr<ReflectorRoom> existingReflectorRoom,
                         OnMessageList callback) {
  RegisterRoom(chatRoom);
  roomMap[chatRoom.roomId].Room = existingReflectorRoom;
  onGetMessage = std::move(callback);
  EnteredRoomId = chatRoom.roomId;
  auto& connection = *existingReflectorRoom->Connection;
  connection.Attach(Config()->GetReflectorReplyEventName(), {this, &InGameChat::OnReflectorResponse});
  const Callback<const Json&> onReturn{this, &InGameChat::OnReturnToBattle};
  // Removed before it is added, so that a second SetRoom on the same connection doesn't fetch the
  // history twice on each return.
  connection.OnJoinRoom.Remove(onReturn);
  connection.OnJoinRoom.Add(onReturn);
  GetMessageList(chatRoom.roomId);
}

// The battle brings the player back after the relay was away; what was said meanwhile is fetched.
void InGameChat::OnReturnToBattle(const Json& payload) {
  const auto* room = Find(EnteredRoomId);
  // Compares the relay's names of the rooms, which are texts, and not the chat's numbers.
  if (room && room->Room && room->Room->RoomId == payload["room_id"].Text()) GetMessageList(EnteredRoomId);
}

void InGameChat::OnReflectorResponse(const std::optional<std::string>& response) {
  std::string fromUuid, error;
  const Json payload = JsonUtility::ResponseToJson(response.value_or(""), fromUuid);
  Message message;
  if (payload.IsNull() || !FromJson(payload, message, error)) {
    // A payload that is null leaves the error empty and is passed over silently; only a record
    // that can't be read is logged.
    if (!error.empty()) Log::Warning("A chat message can't be read: {}", error);
    return;
  }
  auto* room = Find(message.roomId);
  // Messages for other rooms are dropped here, not stored; the history brings them when the player
  // enters.
  if (!room || message.roomId != EnteredRoomId) return;
  const auto held = room->MessageList.size();
  AddMessages(*room, {message});
  const auto tell = onGetMessage;  // who is told may leave the room, which forgets the callback
  // A repeated message doesn't lengthen the list and isn't told again. While the history is
  // awaited, the message is only stored, and the history's own call delivers it.
  if (room->MessageList.size() > held && tell && !room->AwaitsHistory) tell(message.roomId, room->MessageList);
}

std::function<void(const std::string&, InGameChat::OnFilterResult)>& InGameChat::TextFilter() {
  // Until the program assigns a filter, each text is answered with ERROR, and so nothing is sent.
  static auto& filter = *new std::function<void(const std::string&, OnFilterResult)>(
      [](const std::string&, const OnFilterResult& onResult) { onResult(TextFilterResult::ERROR); });
  return filter;
}

void InGameChat::SendTextMessageToReflector(int roomId, const std::string& text, int messageType, int roomType,
                                            OnFilterResult onMessageFilterResult) {
  if (roomId != EnteredRoomId) return;
  CheckAndReconnect([=, this] {
    TextFilter()(text, Guarded(this, [=, this](TextFilterResult result) {
                   // Told before the decision to send, so the caller also learns why a text was
                   // held back.
                   if (onMessageFilterResult) onMessageFilterResult(result);
                   // GRAY passes like OK, but the difference travels along in the message's
                   // status.
                   if (result != TextFilterResult::GRAY && result != TextFilterResult::OK) return;
                   StartTask(Send(roomId, Json::Object({{"roomId", roomId},
                                                        {"messageType", messageType},
                                                        {"data", text},
                                                        {"status", static_cast<int>(result)},
                                                        {"roomType", roomType}})));
                 }));
  });
}
void InGameChat::SendTextMessageToReflector(int roomId, const std::string& text, int messageType, int roomType) {
  SendTextMessageToReflector(roomId, text, messageType, roomType, [this](TextFilterResult result) {
    TellMessageListeners([&](auto& each) { each.OnMessageFilterResult(result); });
  });
}

// When the relay was away, the player is still on the way back into the room.
Routine InGameChat::Send(int roomId, Json message) {
  constexpr double longestReturn = 10;
  const auto isInRoom = [this, roomId] {
    const auto* detail = Find(roomId);
    return detail && detail->Room && detail->Room->HasJoinedRoom();
  };
  double waited = 0;
  // Ends when the room is joined, when the player has moved to another room, or after ten seconds
  // of frame time. The sum grows only in frames where the first two don't hold.
  co_await Until([&] { return isInRoom() || roomId != EnteredRoomId || (waited += Time::Delta()) > longestReturn; });
  // Asked again, because the wait may have ended for another reason; then the message is dropped.
  // Nothing runs between this test and Find, so the entry is surely there.
  if (isInRoom()) Find(roomId)->Room->EmitServer(Config()->GetSendMessageUrlForReflector(), message);
}

}  // namespace Korvo
