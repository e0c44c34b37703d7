#include "game/net/common/BattleSocketClient.h"

#include "framework/reflector/ReflectorConnector.h"

namespace Varek::Net::Common {

void BattleSocketClient::Listen(const std::string& nameSpace) {
  Connection = ReflectorConnector::Instance().GetConnection(nameSpace);
  if (Connection)
    for (const auto& [name, handler] : Handlers()) Connection->Attach(name, handler);
}

// A connection that is reconnecting just now is closed as well: it would come back with nobody to hear it.
void BattleSocketClient::Close() {
  if (const auto connection = std::exchange(Connection, nullptr)) {
    for (const auto& [name, handler] : Handlers()) connection->Detach(name, handler);
    connection->Close();
  }
  ReflectorConnector::Instance().Close();
}

bool BattleSocketClient::IsOvertaken(DateTime time, const std::shared_ptr<const void>& general) {
  if (std::exchange(lastGeneral, general) != general) lastTime = {};
  if (time < lastTime) return true;
  lastTime = time;
  return false;
}

}  // namespace Varek::Net::Common
