#pragma once
#include "common/core/Timer.h"
#include "engine/core/scene/Wired.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Gacha {

// Turns the pickups by itself. A player who touches them stops it, and it counts anew when they lie open again. It
// also waits while a popup is open.
class GachaPickupTimerManager : public Component {
 public:
  void Initialize(std::function<void()> turn) {
    InitTimer();
    SetFireDelegate(std::move(turn));
  }
  void InitTimer() {
    timer = Timer(false);
    timer->limitTime = pickupTransitionAutomaticTime;
    SetEnabled(false);
  }
  void ResetTimer() {
    SetEnabled(true);
    if (timer) timer->Reset();
  }
  void StopTimer() {
    if (timer) timer->SetEnable(false);
    SetEnabled(false);
  }
  void SetFireDelegate(std::function<void()> turn) { timer.value().fireDelegate = std::move(turn); }

 private:
  void OnUpdate() override {
    if (timer && !CurrentScreen::IsOpenPopup()) timer->Update();
  }

  AUTHORED(float, pickupTransitionAutomaticTime, 5);  // seconds
  std::optional<Timer> timer;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPickupTimerManager;
}  // namespace Varek
