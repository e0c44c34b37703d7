#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::OptionSetting {

// How much power the game may take: its frame rate and the size of its pictures.
struct EnergyModeConfigValue : StoredValueBase {
  NESTED_ENUM(EnergyMode, Low, Medium, High)

  static constexpr int lowEnergyModeFPS = 30, mediumEnergyModeFPS = 30, highEnergyModeFPS = 60;
  static constexpr int iOSDefaultFPS = 30, androidDefaultFPS = 30;
  static constexpr EnergyMode defaultEnergyMode = EnergyMode::Medium;

  EnergyMode currentEnergyMode = defaultEnergyMode;

  static EnergyModeConfigValue GetEnergyModeConfigValue() { return GetValue<EnergyModeConfigValue>(); }
  static void SetEnergyModeConfigValue(const EnergyModeConfigValue& value) { SetValue(value); }
  // Frames a second.
  static int GetFPS(EnergyMode mode);
  static int GetDefaultFPS() { return androidDefaultFPS; }
  static EnergyMode GetDefaultEnergyMode() { return defaultEnergyMode; }

  RECORD(EnergyModeConfigValue, currentEnergyMode)
};

}  // namespace Varek::Data::OptionSetting
