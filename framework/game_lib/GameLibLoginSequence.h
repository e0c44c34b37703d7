#pragma once
#include "engine/core/Ptr.h"
#include "engine/core/Ref.h"
#include "framework/game_lib/IGameLibLoginEventHandler.h"

namespace Korvo {
class IBriscAPI;
}

namespace Korvo::GameLib {

// One login: the partner library authorizes this installation and says which player it is, then the game's server opens
// a session. From the success on BriscUserInfo tells every call who is playing. A sequence that is destroyed falls
// silent. Main thread only.
class GameLibLoginSequence : public Object {
 public:
  explicit GameLibLoginSequence(IGameLibLoginEventHandler& handler) : handler(handler) {}

  // A second one within a second waits for the rest of it.
  void Login();
  // Forgets who this installation is: the next login makes a new player.
  static void ResetAuthorization();

 private:
  void Restore();
  void Authorize();
  void QueryXuid();
  void QueryXuidWithRetry();
  void Refuse(int code, const std::string& error);

  void LoginToServer(const std::string& xuid);
  void Accept(const LoginRes& answer);
  void Refuse(const BriscResError& error, const LoginRes& answer);

  IGameLibLoginEventHandler& handler;
  Ptr<IBriscAPI> loginCall;  // the last one to the game's server
};

}  // namespace Korvo::GameLib
