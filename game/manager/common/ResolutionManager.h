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

 private:
  static Vector2 originalSize;
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::ResolutionManager;
}
