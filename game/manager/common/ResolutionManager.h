#pragma once
#include "engine/core/Geometry.h"
#include "game/data/option_setting/EnergyModeConfigValue.h"

namespace Varek::Manager::Common {

// How finely the game is drawn. On a phone, where it has the whole screen, the player's energy mode decides; a window
// keeps the size that it has.
class ResolutionManager {
 public:
  using EnergyMode = Data::OptionSetting::EnergyModeConfigValue::EnergyMode;

  // At the start, before anything has changed it.
  static void SaveOriginalResolution();
  // To what the mode asks for; without one, the stored mode.
  static void SetResolution(std::optional<EnergyMode> mode = {});
  // In pixels, of the same proportions as the screen.
  static Vector2 SizeFor(EnergyMode mode, Vector2 screen);

  // The last pixel's column and row at the start.
  static int OriginalWidth() { return static_cast<int>(originalSize.x) - 1; }
  static int OriginalHeight() { return static_cast<int>(originalSize.y) - 1; }
  // What a mode makes of the size at the start; 0 in a window, where modes change nothing.
  static float GetMagnification(EnergyMode mode);
  // The same of the mode that holds now; 1 in a window.
  static float ScreenScaleRatio() { return screenScaleRatio; }

 private:
  static inline float screenScaleRatio = 1;
  static Vector2 originalSize;
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::ResolutionManager;
}
