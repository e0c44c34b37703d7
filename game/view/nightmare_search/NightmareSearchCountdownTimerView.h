#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/util/CountdownTimer.h"

namespace Varek::View::NightmareSearch {

// A text that counts down to the end of a search.
class NightmareSearchCountdownTimerView : public Component {
 public:
  // The callback comes once, while the view is enabled.
  void Launch(int seconds, Callback<> timeoutCallback);
  void Timeout() { isTimeout = true; }
  int RemainingTime() const { return countdownTimer ? countdownTimer->Counter() : 0; }

 private:
  void OnUpdate() override;
  void CatchUp();

  WIRED_SELF(Text, remainingTimeText);
  std::unique_ptr<Util::CountdownTimer> countdownTimer;
  Callback<> timeoutCallback;
  DateTime end;
  bool isTimeout = true;
};

}  // namespace Varek::View::NightmareSearch
