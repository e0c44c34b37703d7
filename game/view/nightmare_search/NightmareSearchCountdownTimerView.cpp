/*
 * Counts a text down to an end time and then calls back once. Launch sets both the timer and the
 * end by the server's clock. Each update compares the two, then either writes the remaining time
 * or, once the timeout flag is set, drops the timer and runs the callback.
 */
#include "game/view/nightmare_search/NightmareSearchCountdownTimerView.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/nightmare_search/NightmareSearchDefine.h"

namespace Varek::View::NightmareSearch {

void NightmareSearchCountdownTimerView::Launch(int seconds, Callback<> callback) {
  timeoutCallback = std::move(callback);
  isTimeout = false;
  end = ServerTime::JstNow() + TimeSpan::FromSeconds(seconds);
  countdownTimer = std::make_unique<Util::CountdownTimer>(seconds, [this] { Timeout(); });
}

// The timer stands while the device sleeps.
void NightmareSearchCountdownTimerView::CatchUp() {
  const int left = static_cast<int>((end - ServerTime::JstNow()).TotalSeconds());
  // A lead of two seconds is let pass: with 8 left, a timer at 10 goes on, and one at 11 starts
  // anew from 8.
  if (countdownTimer->Counter() <= left + 2) return;
  if (left <= 0) return Timeout();
  countdownTimer = std::make_unique<Util::CountdownTimer>(left, [this] { Timeout(); });
}

void NightmareSearchCountdownTimerView::OnUpdate() {
  if (!countdownTimer) return;
  CatchUp();
  if (!isTimeout)
    return remainingTimeText->SetText(
        Config::NightmareSearchDefine::getRemainingTimeText(false, countdownTimer->Counter()));
  // The timer and the callback are both cleared before the call, so a callback may use Launch
  // again without losing the new countdown.
  countdownTimer.reset();
  if (const auto callback = std::exchange(timeoutCallback, {})) callback();
}

}  // namespace Varek::View::NightmareSearch
