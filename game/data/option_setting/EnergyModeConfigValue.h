#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::OptionSetting {

// How much power the game may take: its frame rate and the size of its pictures.
struct EnergyModeConfigValue : StoredValueBase {
  NESTED_ENUM(EnergyMode, Low, Medium, High)

  EnergyMode currentEnergyMode = EnergyMode::Medium;

  static EnergyModeConfigValue GetEnergyModeConfigValue() { return GetValue<EnergyModeConfigValue>(); }
  static void SetEnergyModeConfigValue(const EnergyModeConfigValue& value) { SetValue(value); }
  // Frames a second.
  static int GetFPS(EnergyMode mode) { return mode == EnergyMode::High ? 60 : 30; }

  RECORD(EnergyModeConfigValue, currentEnergyMode)
};

}  // namespace Varek::Data::OptionSetting
