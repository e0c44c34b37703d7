#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// Swallows touches for a moment after the player has come back from another application. Goes by itself.
class ApplicationPauseMaskView : public Component {
 protected:
  void OnEnable() override { StartTask(GoAfterAMoment()); }

 private:
  Routine GoAfterAMoment() {
    co_await UnscaledSeconds(timeOut);
    GetObject().SetActive(false);
  }

  AUTHORED(float, timeOut, 1);
};

}  // namespace Varek::View::CommonCanvas
