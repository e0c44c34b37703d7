#pragma once
#include "engine/core/Callback.h"
#include "framework/game_lib/LoginRecords.h"
#include "framework/http/brisc/IBriscAPI.h"

namespace Korvo::GameLib {

// The login to the game's server. It ends in one of the callbacks, or in a popup that leads to the title.
struct LoginAPI {
  // Raised when a player is in.
  static Event<>& OnLoggedIn() {
    static auto& event = *new Event<>;
    return event;
  }
  // Raised before that, when it is another player than the last one in this process. Whoever remembers something of an
  // account forgets it here.
  static Event<>& OnAccountChanged() {
    static auto& event = *new Event<>;
    return event;
  }

  static Ptr<IBriscAPI> Login(LoginReq req, std::function<void(const LoginRes&)> onSucceeded,
                              std::function<void(const BriscResError&, const LoginRes&)> onLogicalError);
};

}  // namespace Korvo::GameLib
