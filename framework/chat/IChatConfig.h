#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

// Where the chat lives; bound in the container.
class IChatConfig {
 public:
  virtual ~IChatConfig() = default;
  virtual std::string GetApiUrlRoot() const = 0;
  virtual std::string GetReflectorReplyEventName() const { return "response:received_chat_message"; }
  // What the relay calls on the game's server with every message.
  virtual std::string GetSendMessageUrlForReflector() const;
  virtual std::string GetReflectorRoomId(int roomId) const { return "chat_room_" + std::to_string(roomId); }
};

}  // namespace Korvo
