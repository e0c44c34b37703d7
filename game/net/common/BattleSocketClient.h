#pragma once
#include "engine/core/Ptr.h"
#include "framework/reflector/ReflectorConnection.h"
#include "game/Varek.h"

namespace Varek::Net::Common {

// Who hears the pushes of a battle. The events stay subscribed when the connection breaks and comes back.
class BattleSocketClient {
 public:
  virtual ~BattleSocketClient() = default;

  Ptr<ReflectorConnection> Connection;  // none while it is closed
  bool IsOpen() const { return Connection && Connection->IsOpen(); }
  // Closes the whole relay. A listener may do so.
  virtual void Close();

  using Text = std::optional<std::string>;

 protected:
  // None of its events is heard when the relay has not been opened.
  void Listen(const std::string& nameSpace);
  // By the names of the events.
  virtual std::vector<std::pair<std::string, ReflectorConnection::Handler>> Handlers() = 0;
};

}  // namespace Varek::Net::Common
