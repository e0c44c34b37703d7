#pragma once
#include "framework/common/SceneSingleton.h"
#include "game/Varek.h"

namespace Quarn {

// Whether the buttons of all screens react. Moves between screens switch them off; they come back by themselves after
// 25 frames, whatever became of the move.
class BaseButtonAndTransitionManager : public Korvo::SceneSingleton<BaseButtonAndTransitionManager> {
 public:
  static bool IsButtonEnabled() { return isButtonEnabled; }
  static void SetButtonEnabled(bool value) {
    if (!value) Instance().buttonDisableCount = 0;
    isButtonEnabled = value;
  }

 protected:
  void OnUpdate() override {
    if (isButtonEnabled || ++buttonDisableCount <= MAX_BUTTON_DISABLE_COUNT) return;
    buttonDisableCount = 0;
    isButtonEnabled = true;
  }

 private:
  static constexpr int MAX_BUTTON_DISABLE_COUNT = 24;
  static inline bool isButtonEnabled = true;
  int buttonDisableCount = 0;
};

}  // namespace Quarn
