#include "framework/reflector/ReflectorRoom.h"

#include "framework/common/DefaultContainer.h"
#include "framework/reflector/IReflectorConfig.h"

namespace Korvo {

ReflectorRoom::ReflectorRoom(std::string id)
    : ReflectorRoom(std::move(id), ReflectorConnector::Instance().GetDefaultConnection()) {}

ReflectorRoom::ReflectorRoom(std::string id, Ptr<ReflectorConnection> connection)
    : RoomId(std::move(id)), Connection(std::move(connection)) {
  Connection->OnConnected.Add({this, &ReflectorRoom::HandleConnected});
  Connection->OnJoinRoom.Add({this, &ReflectorRoom::HandleJoin});
  Connection->OnLeaveRoom.Add({this, &ReflectorRoom::HandleLeave});
  Connection->OnMemberJoinRoom.Add({this, &ReflectorRoom::HandleMemberJoin});
  Connection->OnMemberLeaveRoom.Add({this, &ReflectorRoom::HandleMemberLeave});
}

void ReflectorRoom::Dispose() {
  Connection->OnConnected.Remove({this, &ReflectorRoom::HandleConnected});
  Connection->OnJoinRoom.Remove({this, &ReflectorRoom::HandleJoin});
  Connection->OnLeaveRoom.Remove({this, &ReflectorRoom::HandleLeave});
  Connection->OnMemberJoinRoom.Remove({this, &ReflectorRoom::HandleMemberJoin});
  Connection->OnMemberLeaveRoom.Remove({this, &ReflectorRoom::HandleMemberLeave});
}

void ReflectorRoom::Join() {
  JoinThrough(DefaultContainer::Resolve<IReflectorConfig>()->GetJoinRoomRedirectUrl(RoomId));
}

void ReflectorRoom::JoinThrough(const std::string& redirectUrl) {
  hasJoinedRoom = false;
  Connection->JoinRoom(RoomId, redirectUrl);
}

void ReflectorRoom::Leave(std::function<void()> ackCallback) {
  Connection->LeaveRoom(RoomId, DefaultContainer::Resolve<IReflectorConfig>()->GetLeaveRoomRedirectUrl(RoomId),
                        std::move(ackCallback));
}

void ReflectorRoom::EmitServer(const std::string& redirectUrl, const Json& payload) {
  if (CanEmit()) Connection->EmitServer(RoomId, redirectUrl, payload.Write());
}
void ReflectorRoom::EmitBroadcast(const std::string& eventName, const Json& payload) {
  if (CanEmit()) Connection->EmitBroadcast(RoomId, eventName, payload.Write());
}
void ReflectorRoom::SetSharedStorage(const std::string& eventName, const std::string& key, const std::string& value) {
  if (CanEmit()) Connection->SetSharedStorage(RoomId, eventName, key, value);
}
void ReflectorRoom::GetSharedStorage(const std::string& eventName, const std::string& key) {
  if (CanEmit()) Connection->GetSharedStorage(RoomId, eventName, key);
}

bool ReflectorRoom::IsCurrentRoom(const Json& payload) const {
  const auto& roomId = payload["room_id"].Text();
  return !roomId.empty() && roomId == RoomId;
}

void ReflectorRoom::HandleConnected() {
  if (!hasJoinedRoom) return;
  hasJoinedRoom = false;
  Join();
}
void ReflectorRoom::HandleJoin(const Json& payload) {
  if (!IsCurrentRoom(payload)) return;
  hasJoinedRoom = true;
  if (OnJoin) OnJoin(payload);
}
void ReflectorRoom::HandleLeave(const Json& payload) {
  if (!IsCurrentRoom(payload)) return;
  hasJoinedRoom = false;
  if (OnLeave) OnLeave(payload);
}
void ReflectorRoom::HandleMemberJoin(const std::string& uuid, const Json& payload) {
  if (IsCurrentRoom(payload) && OnMemberJoin) OnMemberJoin(uuid, payload);
}
void ReflectorRoom::HandleMemberLeave(const std::string& uuid, const Json& payload) {
  if (IsCurrentRoom(payload) && OnMemberLeave) OnMemberLeave(uuid, payload);
}

}  // namespace Korvo
