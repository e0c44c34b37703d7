/*
 * Passes the frame rate of the current energy mode to the engine, at creation and on each call of
 * SetFPS.
 */
#include "game/config/FPSConfig.h"

#include "engine/core/Time.h"
#include "game/data/option_setting/EnergyModeConfigValue.h"

namespace Varek::Config {

using Data::OptionSetting::EnergyModeConfigValue;

void FPSConfig::OnCreate() {
  SceneSingleton::OnCreate();
  // Another object already is the instance, so this one changes nothing.
  if (Instance() != this) return;
  GetObject().KeepAcrossScenes();
  SetFPS();
}

void FPSConfig::SetFPS() {
  const auto mode = EnergyModeConfigValue::GetEnergyModeConfigValue().currentEnergyMode;
  Time::SetTargetFrameRate(EnergyModeConfigValue::GetFPS(mode));
  Log::Debug("FPS : {}", Time::TargetFrameRate());
}

}  // namespace Varek::Config
