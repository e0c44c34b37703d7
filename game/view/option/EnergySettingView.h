/*
 * Makes three toggles behave as one choice. A config given to the view and a touch on a toggle
 * both end in NotifyAllEnergyMode, which stores the mode and sets the toggles to match. A toggle's
 * index is taken as the number of its mode, so the order of the list must follow the enum.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/control/Toggle.h"
#include "game/data/option_setting/EnergyModeConfigValue.h"

namespace Varek::View::Option {

// A toggle for each energy mode, of which one is on. The view applies nothing.
class EnergySettingView : public Component {
 public:
  using EnergyModeConfigValue = Data::OptionSetting::EnergyModeConfigValue;
  using EnergyMode = EnergyModeConfigValue::EnergyMode;

  EnergyMode CurrentModeOn() const { return currentModeOn; }
  void SetEnergyValue(const EnergyModeConfigValue& config) { NotifyAllEnergyMode(config.currentEnergyMode); }
  void GetEnergyValue(EnergyModeConfigValue& config) const { config.currentEnergyMode = currentModeOn; }

  void NotifyAllEnergyMode(EnergyMode mode) {
    currentModeOn = mode;
    // Set silently, because a reported change would come back here through the handlers from
    // OnCreate.
    for (size_t i = 0; i < settingToggleList.size(); i++)
      settingToggleList[i]->SetOnSilently(static_cast<EnergyMode>(i) == mode);
  }

 protected:
  void OnCreate() override {
    // The new state is ignored on purpose of the choice: touching the toggle that is on would turn
    // it off, and this turns it on again.
    for (size_t i = 0; i < settingToggleList.size(); i++)
      settingToggleList[i]->onValueChanged.Add([this, i](bool) { NotifyAllEnergyMode(static_cast<EnergyMode>(i)); });
  }

 private:
  WIRED_LIST(Toggle, settingToggleList, 3);
  EnergyMode currentModeOn = EnergyModeConfigValue::defaultEnergyMode;
};

}  // namespace Varek::View::Option
