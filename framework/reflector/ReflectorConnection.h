#pragma once
#include <map>
#include <memory>

#include "engine/data/Json.h"
#include "engine/net/SocketIoClient.h"
#include "framework/http/brisc/BriscResContainer.h"

namespace Korvo {

// One namespace of the relay: emits, and handlers by event name. Handlers stay when the socket is closed and hear it
// again when it reopens.
class ReflectorConnection {
 public:
  static constexpr const char* ListenerEventNameConnect = "connect";
  static constexpr const char* ListenerEventNameDump = "dump_message";
  static constexpr const char* ListenerEventNameUnexpectedServerExeption = "cause_error";
  static constexpr const char* ListenerEventNameServerExeption = "response:cause_app_error";
  static constexpr const char* ListenerEventNameJoinRoom = "response:room_join_result";
  static constexpr const char* ListenerEventNameLeaveRoom = "response:room_leave_result";
  static constexpr const char* ListenerEventNameMemberDisconnect = "disconnect_member";
  static constexpr const char* ListenerEventNameSetSharedStorage = "reflector_response:set_shared_storage_in_room";
  static constexpr const char* ListenerEventNameOnChange = "reflector_response:on_change_";

  // The members' names are the names of the emits.
  NESTED_ENUM(EmitType, server, broadcast, unicast, room_join, room_leave, set_shared_storage_in_room,
              get_shared_storage_in_room)

  ReflectorConnection() = default;
  ReflectorConnection(const ReflectorConnection&) = delete;
  ~ReflectorConnection() { Close(); }

  // The payloads may be null: the relay leaves them out at times.
  Event<> OnConnected;  // also after every reconnection
  Event<const std::string&> OnDump;
  Event<const BriscResError&> OnLogicalExeption;  // of one of this player's commands
  Event<const Json&> OnUnexpectedExeption;
  Event<const Json&> OnJoinRoom;
  Event<const std::string&, const Json&> OnMemberJoinRoom;  // uuid of the other player, payload
  Event<const Json&> OnLeaveRoom;
  Event<const std::string&, const Json&> OnMemberLeaveRoom;
  Event<const Json&> OnDisconnect;
  Event<const std::string&, const Json&> OnOtherUserDisconnect;

  const std::string& Namespace() const { return space; }
  void Open(const std::string& ns, SocketIoManager& manager);
  bool IsOpen() const { return socket && socket->IsOpen(); }
  bool IsLost() const { return socket && socket->IsLost(); }  // for good
  double SilentSeconds() const;                               // since the last event of any kind
  void Close();

  // The text of an event, or none when it brings no text. A handler is there once, however often it is attached.
  using Handler = Callback<const std::optional<std::string>&>;
  void Attach(const std::string& eventName, const Handler& onEvent);
  void Detach(const std::string& eventName, const Handler& onEvent);

  void JoinRoom(const std::string& roomId, const std::string& redirectUrl);
  // The acknowledgement always comes: at once without a socket, and when the connection breaks.
  void LeaveRoom(const std::string& roomId, const std::string& redirectUrl, std::function<void()> ackCallback);
  void EmitServer(const std::string& roomId, const std::string& redirectUrl, const std::string& payload);
  void EmitBroadcast(const std::string& roomId, const std::string& castEventName, const std::string& payload);
  void EmitUnicast(const std::string& roomId, const std::vector<std::string>& targetUuid,
                   const std::string& castEventName, const std::string& payload);
  void EmitServer(const std::string& roomId, const std::string& redirectUrl, const Json& payload) {
    EmitServer(roomId, redirectUrl, payload.Write());
  }
  void EmitBroadcast(const std::string& roomId, const std::string& castEventName, const Json& payload) {
    EmitBroadcast(roomId, castEventName, payload.Write());
  }
  void EmitUnicast(const std::string& roomId, const std::vector<std::string>& targetUuid,
                   const std::string& castEventName, const Json& payload) {
    EmitUnicast(roomId, targetUuid, castEventName, payload.Write());
  }
  void SetSharedStorage(const std::string& roomId, const std::string& eventName, const std::string& key,
                        const std::string& value);
  void GetSharedStorage(const std::string& roomId, const std::string& eventName, const std::string& key);

  static int64_t GetCurrentTimestamp();  // milliseconds since 1970 by the server's clock
  static Json CreateRequest(const std::optional<std::string>& roomId);
  static Json CreateCustomHeader();  // for the relay's call of the game's server
  void EmitByType(EmitType type, const Json& request, std::function<void()> ackCallback = {});

 private:
  void OnSocketEvent(const std::string& name, const std::optional<std::string>& text);
  void HandleBuiltIn(const std::string& name, const std::string& text);
  void HandleMemberDisconnect(const std::string& text);

  std::shared_ptr<SocketIoSocket> socket;
  std::string space;
  double lastHeard{};
  std::map<std::string, std::vector<Handler>> eventMap;
};

// The relay's texts are JSON whose payload is JSON text again.
namespace JsonUtility {
Json ResponseToJson(std::string_view response);
// The payload, null when there is none; fromUuid becomes the uuid of the player it comes from.
Json ResponseToJson(std::string_view response, std::string& fromUuid);
}  // namespace JsonUtility

}  // namespace Korvo
