#pragma once
#include <string>

#include "engine/core/scene/Component.h"
#include "framework/Korvo.h"

namespace Korvo {

// Writes to a room of the developers' own chat. Its server, the room and the token are those of the deployment; without
// them nothing is sent.
class Chatwork : public Component {
 public:
  std::string Token, RoomId;

  void PostAsync(const std::string& message);

 protected:
  void OnCreate() override;

 private:
  Routine Send(std::string message);
};

}  // namespace Korvo
