#pragma once
#include "engine/core/Routine.h"
#include "engine/data/Record.h"
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Quarn {

struct RefreshTokenReq {
  std::string zebvToken;  // always empty

  RECORD(RefreshTokenReq, zebvToken)
};

struct RefreshTokenRes {
  std::string token;
  int refreshSpan{};

  RECORD(RefreshTokenRes, token, refreshSpan)
};

// Renews the session's token whenever its span has passed, also while the game was in the background. A failure leads
// the player to the title. Main thread only.
class SessionManager : public KorvoSingleton<SessionManager> {
 public:
  const std::string& Token() const { return token; }
  void Initialize(std::string token, int refreshSpan);  // in seconds
  void StopRefreshCoroutine() { refreshTokenCoroutine.Stop(); }

 private:
  Routine KeepRefreshing();
  // What went wrong, as the player is told: a code, or an empty text for no usable answer. None: it went well.
  RoutineOf<std::optional<std::string>> Refresh();

  std::string token;
  int refreshSpan = 1800;
  TaskHandle refreshTokenCoroutine;
};

}  // namespace Quarn
