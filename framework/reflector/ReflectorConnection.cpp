/*
 * Talks to the relay over one socket namespace: it sends requests for rooms, casts and shared
 * storage, and passes on the events that come back. Open must come before any request, since
 * without a socket EmitByType sends nothing. An incoming event first goes through HandleBuiltIn,
 * which raises the connection's own callbacks, and then to the handlers attached under its name.
 * Requests share the fields from CreateRequest, and their payload travels as text inside the outer
 * JSON.
 */
#include "framework/reflector/ReflectorConnection.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "framework/http/WWW.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/http/util/ServerTime.h"

namespace Korvo {

// Text that can't be parsed becomes a null Json, not an error.
Json JsonUtility::ResponseToJson(std::string_view response) { return Json::Parse(response).value_or(Json()); }

// The payload is JSON written as text inside JSON, so it is parsed a second time. A message
// without one gives null, but fromUuid is set all the same.
Json JsonUtility::ResponseToJson(std::string_view response, std::string& fromUuid) {
  const Json json = ResponseToJson(response);
  fromUuid = json["from_uuid"].Text();
  return json.Has("payload") ? ResponseToJson(json["payload"].Text()) : Json();
}

void ReflectorConnection::Open(const std::string& ns, SocketIoManager& manager) {
  // Takes the listener off the old socket first; otherwise opening again would leave it there and
  // events could come twice.
  Close();
  space = ns;
  // Silence is counted from the opening until the first event comes.
  lastHeard = Time::Now();
  socket = manager.GetSocket(ns);
  socket->OnEvent.Add({this, &ReflectorConnection::OnSocketEvent});
}

// Attached handlers stay in eventMap, so they hear the next socket as well.
void ReflectorConnection::Close() {
  if (socket) socket->OnEvent.Remove({this, &ReflectorConnection::OnSocketEvent});
  socket = nullptr;
}

double ReflectorConnection::SilentSeconds() const { return Time::Now() - lastHeard; }

void ReflectorConnection::Attach(const std::string& eventName, const Handler& onEvent) {
  auto& handlers = eventMap[eventName];
  // Attaching an equal handler again keeps a single entry and moves it to the end of the order.
  std::erase(handlers, onEvent);
  handlers.push_back(onEvent);
}

void ReflectorConnection::Detach(const std::string& eventName, const Handler& onEvent) {
  const auto found = eventMap.find(eventName);
  if (found == eventMap.end()) return;
  std::erase(found->second, onEvent);
  if (found->second.empty()) eventMap.erase(found);
}

void ReflectorConnection::OnSocketEvent(const std::string& name, const std::optional<std::string>& text) {
  // Any event counts as a sign of life, even one that nobody handles.
  lastHeard = Time::Now();
  // Handlers get no value for an empty text, so they needn't tell the two cases apart.
  const auto filled = text && !text->empty() ? text : std::nullopt;
  HandleBuiltIn(name, filled.value_or(""));
  // Looked up after the built-in callbacks, because those may attach or detach handlers.
  const auto found = eventMap.find(name);
  if (found == eventMap.end()) return;
  // Goes through a copy, since a handler may detach itself and so change or erase the list. One
  // that is detached during the round is still called this time.
  for (const auto& handler : std::vector(found->second)) handler(filled);
}

void ReflectorConnection::HandleBuiltIn(const std::string& name, const std::string& text) {
  if (name == ListenerEventNameConnect) return OnConnected();
  if (name == ListenerEventNameDump) return OnDump(text);
  if (name == ListenerEventNameMemberDisconnect) return HandleMemberDisconnect(text);
  // The others bear a payload. Events of battles, which come by the dozen, are read by their rooms only.
  constexpr std::string_view withPayload[] = {ListenerEventNameJoinRoom, ListenerEventNameLeaveRoom,
                                              ListenerEventNameUnexpectedServerExeption,
                                              ListenerEventNameServerExeption};
  // A name that gets a branch below must also be in withPayload, or the branch is never reached.
  if (std::ranges::find(withPayload, name) == std::end(withPayload)) return;
  std::string fromUuid;
  const Json payload = JsonUtility::ResponseToJson(text, fromUuid);
  // The relay reports the player's own actions under the same event names as those of others; only
  // the sender tells them apart.
  const bool isOwn = fromUuid == BriscUserInfo::uuid;
  if (name == ListenerEventNameJoinRoom) {
    if (isOwn)
      OnJoinRoom(payload);
    else
      OnMemberJoinRoom(fromUuid, payload);
  } else if (name == ListenerEventNameLeaveRoom) {
    if (isOwn)
      OnLeaveRoom(payload);
    else
      OnMemberLeaveRoom(fromUuid, payload);
  } else if (name == ListenerEventNameUnexpectedServerExeption && isOwn) {
    OnUnexpectedExeption(payload);
  } else if (name == ListenerEventNameServerExeption && isOwn && !payload.IsNull()) {
    // Errors caused by other members are dropped, as are those without a payload. A code that is
    // no number becomes 0.
    OnLogicalExeption({.domain = payload["domain"].Text(),
                       .code = ParseInt(payload["code"].Text()).value_or(0),
                       .field = payload["field"].Text(),
                       .reason = payload["reason"].Text()});
  }
}

// Here the uuid stands at the top level and not in a payload, so the text is parsed once and
// handed on whole. Without a uuid it is ignored.
void ReflectorConnection::HandleMemberDisconnect(const std::string& text) {
  const Json json = JsonUtility::ResponseToJson(text);
  if (!json.Has("uuid")) return;
  const auto& uuid = json["uuid"].Text();
  if (uuid == BriscUserInfo::uuid)
    OnDisconnect(json);
  else
    OnOtherUserDisconnect(uuid, json);
}

// Milliseconds since the start of 1970 by the server's clock, with fractions dropped: 1.5 seconds
// after it gives 1500.
int64_t ReflectorConnection::GetCurrentTimestamp() {
  return (ServerTime::UtcNow() - DateTime(1970, 1, 1)).ticks / TimeSpan::PerMillisecond;
}

// Without a room, room_id is still sent, as null.
Json ReflectorConnection::CreateRequest(const std::optional<std::string>& roomId) {
  return Json::Object({{"request_timestamp", GetCurrentTimestamp()},
                       {"uuid", BriscUserInfo::uuid},
                       {"room_id", roomId ? Json(*roomId) : Json()}});
}

Json ReflectorConnection::CreateCustomHeader() {
  return Json::Object({{"Accept", "application/json"},
                       {"Cookie", "PHPSESSID=" + BriscUserInfo::sessionId},
                       {"User-Agent", UserAgent::GetUserAgent()},
                       {"Uuid", BriscUserInfo::uuid}});
}

// Without a socket the request is dropped and ackCallback isn't called, so a caller that waits for
// it must check first, as LeaveRoom does.
void ReflectorConnection::EmitByType(EmitType type, const Json& request, std::function<void()> ackCallback) {
  if (socket) socket->Emit(std::string(NameOf(type)), request.Write(), std::move(ackCallback));
}

// The room stands in the payload in both uses, but top decides the outer room_id. For room 7,
// joining sends null outside and 7 inside; leaving sends 7 in both.
static Json RoomRequest(const std::optional<std::string>& top, const std::string& roomId,
                        const std::string& redirectUrl) {
  return ReflectorConnection::CreateRequest(top)
      .Set("payload", Json::Object({{"room_id", roomId}}).Write())
      .Set("custom_headers", ReflectorConnection::CreateCustomHeader())
      .Set("redirect_url", redirectUrl);
}

void ReflectorConnection::JoinRoom(const std::string& roomId, const std::string& redirectUrl) {
  EmitByType(EmitType::room_join, RoomRequest(std::nullopt, roomId, redirectUrl));
}

void ReflectorConnection::LeaveRoom(const std::string& roomId, const std::string& redirectUrl,
                                    std::function<void()> ackCallback) {
  if (socket) {
    EmitByType(EmitType::room_leave, RoomRequest(roomId, roomId, redirectUrl), std::move(ackCallback));
  } else if (ackCallback) {
    // With no connection there is nothing to leave, so the caller is answered at once and doesn't
    // wait forever.
    ackCallback();
  }
}

void ReflectorConnection::EmitServer(const std::string& roomId, const std::string& redirectUrl,
                                     const std::string& payload) {
  Json headers = CreateCustomHeader();
  // Only a request with a body names a content type, and payload must then be form-encoded.
  if (!payload.empty()) headers.Set("Content-Type", "application/x-www-form-urlencoded; charset=UTF-8");
  EmitByType(EmitType::server, CreateRequest(roomId)
                                   .Set("payload", payload)
                                   .Set("custom_headers", std::move(headers))
                                   .Set("redirect_url", redirectUrl));
}

void ReflectorConnection::EmitBroadcast(const std::string& roomId, const std::string& castEventName,
                                        const std::string& payload) {
  EmitByType(EmitType::broadcast, CreateRequest(roomId).Set("payload", payload).Set("cast_event_name", castEventName));
}

void ReflectorConnection::EmitUnicast(const std::string& roomId, const std::vector<std::string>& targetUuid,
                                      const std::string& castEventName, const std::string& payload) {
  // Targets go as one text, so a and b become "a,b", and a uuid must not contain a comma.
  EmitByType(EmitType::unicast, CreateRequest(roomId)
                                    .Set("payload", payload)
                                    .Set("cast_event_name", castEventName)
                                    .Set("target_uuid", Join(targetUuid, ",")));
}

// The stored key is both names joined without a separator: event "hp" with key "1" gives "hp1".
// GetSharedStorage joins them the same way, so a value is found again only with the same pair.
void ReflectorConnection::SetSharedStorage(const std::string& roomId, const std::string& eventName,
                                           const std::string& key, const std::string& value) {
  EmitByType(EmitType::set_shared_storage_in_room, CreateRequest(roomId)
                                                       .Set("on_change_event_name", eventName)
                                                       .Set("key", eventName + key)
                                                       .Set("payload", value)
                                                       .Set("cast_event_name", ListenerEventNameSetSharedStorage));
}

void ReflectorConnection::GetSharedStorage(const std::string& roomId, const std::string& eventName,
                                           const std::string& key) {
  // The request names eventName itself as the cast event, whereas SetSharedStorage names its own
  // fixed event there.
  EmitByType(EmitType::get_shared_storage_in_room, CreateRequest(roomId)
                                                       .Set("cast_event_name", eventName)
                                                       .Set("key", eventName + key)
                                                       .Set("payload", Json::Object().Write()));
}

}  // namespace Korvo
