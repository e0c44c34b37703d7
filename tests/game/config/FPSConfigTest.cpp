/*
 * Checks that FPSConfig sets a frame rate of 30 as soon as the component exists, and 60 once the
 * high energy mode is stored and SetFPS() has been called to apply it.
 */
#include <gtest/gtest.h>

#include "engine/core/Time.h"
#include "game/config/FPSConfig.h"
#include "game/data/option_setting/EnergyModeConfigValue.h"

namespace Varek::Config {

using Data::OptionSetting::EnergyModeConfigValue;

TEST(FPSConfig, SetsTheFrameRateOfTheEnergyMode) {
  SceneObject::Create("FPSConfig")->AddComponent<FPSConfig>();
  EXPECT_EQ(Time::TargetFrameRate(), 30);

  EnergyModeConfigValue value;
  value.currentEnergyMode = EnergyModeConfigValue::EnergyMode::High;
  EnergyModeConfigValue::SetEnergyModeConfigValue(value);
  FPSConfig::Instance()->SetFPS();
  EXPECT_EQ(Time::TargetFrameRate(), 60);
}

}  // namespace Varek::Config
