#pragma once
#include "engine/core/Ptr.h"
#include "engine/data/DateTime.h"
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

  // Whether a later situation has been taken already. `general` is the store's record of the battle: each reading makes
  // a new one, and the order begins anew with it.
  bool IsOvertaken(DateTime time, const std::shared_ptr<const void>& general);

 private:
  // The battle's own clock can't tell when the last situation was: in a replay it runs ahead of them.
  std::shared_ptr<const void> lastGeneral;
  DateTime lastTime;
};

}  // namespace Varek::Net::Common
