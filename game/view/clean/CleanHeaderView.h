#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/clean/CleanButtons.h"

namespace Varek::View::Clean {

// The clock of a cleaning, and what the player has by now.
class CleanHeaderView : public Component {
 public:
  void ShowTime(float seconds);
  // By the running values; the gauges take so many seconds to get there.
  void ShowTotals(float seconds);
  void ShowAsFree();
  void AllowPause() { pauseButton->SetInteractable(true); }

 private:
  void OnCreate() override;

  WIRED(Text, timerText);
  WIRED(Text, killCountText);
  WIRED(Text, expText);
  WIRED(Image, expGauge);
  WIRED(Text, staminaTitleText);
  WIRED(Text, staminaText);
  WIRED(Image, staminaGauge);
  WIRED(CleanPauseButton, pauseButton);
  WIRED(SceneObject, rankFreeParts);
  WIRED(Text, rankFreeText);
};

}  // namespace Varek::View::Clean
