#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// One message of socket.io as it stands in a web socket's text: "2/march,7["server","…"]".
struct SocketIoPacket {
  enum class Type { Connect, Disconnect, Event, Answer, Error };

  Type type = Type::Event;
  std::string space = "/";    // the namespace
  std::optional<int> number;  // of an event that wants an answer, and of that answer
  std::string data;           // JSON, or empty

  std::string Write() const;
  // None for anything else; packets with binary parts are not spoken.
  static std::optional<SocketIoPacket> Read(std::string_view text);
};

}  // namespace Engine
