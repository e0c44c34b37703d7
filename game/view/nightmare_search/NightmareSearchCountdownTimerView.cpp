#include "game/view/nightmare_search/NightmareSearchCountdownTimerView.h"

#include "game/config/NightmareSearchDefine.h"

namespace Varek::View::NightmareSearch {

void NightmareSearchCountdownTimerView::Launch(int seconds, Callback<> callback) {
  timeoutCallback = std::move(callback);
  isTimeout = false;
  countdownTimer = std::make_unique<Util::CountdownTimer>(seconds, [this] { Timeout(); });
}

void NightmareSearchCountdownTimerView::OnUpdate() {
  if (!countdownTimer) return;
  if (!isTimeout)
    return remainingTimeText->SetText(
        Config::NightmareSearchDefine::getRemainingTimeText(false, countdownTimer->Counter()));
  countdownTimer.reset();
  if (const auto callback = std::exchange(timeoutCallback, {})) callback();
}

}  // namespace Varek::View::NightmareSearch
