/*
 * Maps an energy mode to its frame rate: 30 for Low and Medium, 60 for High.
 */
#include "game/data/option_setting/EnergyModeConfigValue.h"

#include "engine/core/Log.h"

namespace Varek::Data::OptionSetting {

int EnergyModeConfigValue::GetFPS(EnergyMode mode) {
  switch (mode) {
    case EnergyMode::Low: return lowEnergyModeFPS;
    case EnergyMode::Medium: return mediumEnergyModeFPS;
    case EnergyMode::High: return highEnergyModeFPS;
  }
  // Reached only by a number outside the enum, such as a cast 7; it is logged and gets the default
  // of 30.
  Log::Warning("不明の省エネモード : {}", static_cast<int>(mode));
  return GetDefaultFPS();
}

}  // namespace Varek::Data::OptionSetting
