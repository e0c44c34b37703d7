#pragma once
#include "engine/core/Routine.h"
#include "framework/common/KorvoSingleton.h"
#include "framework/game_lib/LoginRecords.h"
#include "framework/http/BriscResContainer.h"
#include "game/Varek.h"

namespace Quarn {

// The login of the global edition's publisher: the game server's own, with a number that belongs to the device. The
// game itself logs in through the partner library and calls nothing of this.
class PlimbManager : public KorvoSingleton<PlimbManager> {
 public:
  // Whether the player is in; what speaks against it is shown. Without an answer it gives up after half a minute.
  RoutineOf<bool> PlimbLogin();
  // Forgets the player on this device and goes to the title, with a popup or without.
  void Logout(bool usePopup);

  // The same for a device and application as long as no number is set for testing.
  static int64_t PlayerNumber();

  void OnLogin(const LoginRes& answer);
  void OnLoginRefused(const BriscResError& error, const LoginRes& answer);

 private:
  std::optional<bool> isLoginSuccess;  // none: not answered yet
};

}  // namespace Quarn
