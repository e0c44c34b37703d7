/*
 * Narrows a shared connection down to one room: it hears the connection's events, lets through the
 * payloads that carry its own room_id, and passes them to the optional hooks. Joining is a request
 * that HandleJoin confirms later; until then emits are dropped silently. hasJoinedRoom and
 * joinsAgain together carry the membership over a reconnection.
 */
#include "framework/reflector/ReflectorRoom.h"

#include "framework/common/DefaultContainer.h"
#include "framework/reflector/IReflectorConfig.h"

namespace Korvo {

// The relay must be open by now: otherwise there is no default connection, and the other
// constructor uses it at once.
ReflectorRoom::ReflectorRoom(std::string id)
    : ReflectorRoom(std::move(id), ReflectorConnector::Instance().GetDefaultConnection()) {}

ReflectorRoom::ReflectorRoom(std::string id, Ptr<ReflectorConnection> connection)
    : RoomId(std::move(id)), Connection(std::move(connection)) {
  Hear(Connection->OnConnected, &ReflectorRoom::HandleConnected);
  Hear(Connection->OnJoinRoom, &ReflectorRoom::HandleJoin);
  Hear(Connection->OnLeaveRoom, &ReflectorRoom::HandleLeave);
  Hear(Connection->OnMemberJoinRoom, &ReflectorRoom::HandleMemberJoin);
  Hear(Connection->OnMemberLeaveRoom, &ReflectorRoom::HandleMemberLeave);
}

// Another room that hears the same event first may dispose of this one.
template <class... Args>
void ReflectorRoom::Hear(Event<Args...>& event, void (ReflectorRoom::*handle)(Args...)) {
  const Callback<Args...> callback = [this, handle, room = std::weak_ptr(alive)](Args... args) {
    if (!room.expired()) (this->*handle)(args...);
  };
  event.Add(callback);
  // The event is held by reference. It belongs to Connection, which the room still holds when its
  // destructor calls Dispose.
  stopHearing.push_back([&event, callback] { event.Remove(callback); });
}

void ReflectorRoom::Dispose() {
  // Goes first, so that a callback already on its way finds the room expired. The list is emptied
  // before it is run, which makes a second Dispose, such as the destructor's, harmless.
  alive = nullptr;
  for (const auto& stop : std::exchange(stopHearing, {})) stop();
}

void ReflectorRoom::Join() {
  JoinThrough(DefaultContainer::Resolve<IReflectorConfig>()->GetJoinRoomRedirectUrl(RoomId));
}

void ReflectorRoom::JoinThrough(const std::string& redirectUrl) {
  hasJoinedRoom = false;
  Connection->JoinRoom(RoomId, redirectUrl);
}

void ReflectorRoom::Leave(std::function<void()> ackCallback) {
  // hasJoinedRoom stays as it is until HandleLeave, so emits still pass while the answer is
  // awaited.
  Connection->LeaveRoom(RoomId, DefaultContainer::Resolve<IReflectorConfig>()->GetLeaveRoomRedirectUrl(RoomId),
                        std::move(ackCallback));
}

void ReflectorRoom::EmitServer(const std::string& redirectUrl, const Json& payload) {
  if (CanEmit()) Connection->EmitServer(RoomId, redirectUrl, payload);
}
void ReflectorRoom::EmitBroadcast(const std::string& eventName, const Json& payload) {
  if (CanEmit()) Connection->EmitBroadcast(RoomId, eventName, payload);
}
void ReflectorRoom::SetSharedStorage(const std::string& eventName, const std::string& key, const std::string& value) {
  if (CanEmit()) Connection->SetSharedStorage(RoomId, eventName, key, value);
}
void ReflectorRoom::GetSharedStorage(const std::string& eventName, const std::string& key) {
  if (CanEmit()) Connection->GetSharedStorage(RoomId, eventName, key);
}

bool ReflectorRoom::IsCurrentRoom(const Json& payload) const {
  const auto& roomId = payload["room_id"].Text();
  // A payload without a room id belongs to no room, not even to one whose RoomId is empty.
  return !roomId.empty() && roomId == RoomId;
}

void ReflectorRoom::HandleConnected() {
  // A joined room has hasJoinedRoom true and joinsAgain false. A reconnection swaps the two and
  // asks to join; if the connection breaks again before the answer, joinsAgain makes the next one
  // ask once more. HandleJoin swaps them back.
  if (!hasJoinedRoom && !joinsAgain) return;
  hasJoinedRoom = false;
  joinsAgain = true;
  Join();
}
void ReflectorRoom::HandleJoin(const Json& payload) {
  if (!IsCurrentRoom(payload)) return;
  // Set before the hook is called, so that OnJoin can already emit.
  hasJoinedRoom = true;
  joinsAgain = false;
  if (OnJoin) OnJoin(payload);
}
void ReflectorRoom::HandleLeave(const Json& payload) {
  if (!IsCurrentRoom(payload)) return;
  // With both cleared, a later reconnection doesn't bring the player back into a room he has left.
  hasJoinedRoom = joinsAgain = false;
  if (OnLeave) OnLeave(payload);
}
void ReflectorRoom::HandleMemberJoin(const std::string& uuid, const Json& payload) {
  if (IsCurrentRoom(payload) && OnMemberJoin) OnMemberJoin(uuid, payload);
}
void ReflectorRoom::HandleMemberLeave(const std::string& uuid, const Json& payload) {
  if (IsCurrentRoom(payload) && OnMemberLeave) OnMemberLeave(uuid, payload);
}

}  // namespace Korvo
