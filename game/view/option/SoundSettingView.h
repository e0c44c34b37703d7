#pragma once
#include "common/manager/sound/SoundManager.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/view/option/SettingControls.h"

namespace Varek::View::Option {

// One volume, from 0 to 1.
class SoundSettingSliderView : public Component {
 public:
  float SliderValue() const { return settingSlider->Value(); }
  void SetSliderValue(float value);
  float OnSliderValueChanged();  // shows the value in hundredths

  WIRED(Text, caption);
  WIRED(SettingSlider, settingSlider);
  WIRED(Text, settingValueText);
};

// The three volumes, which are heard at once, and the choice of the home screen's music.
class SoundSettingView : public Component {
 public:
  // The voice to try is that character's.
  void SetSoundValue(int characterUniqueId, const VolumeConfigValue& volumes);
  void GetSoundValue(VolumeConfigValue& volumes) const;
  void StopAllVoice() const;

  WIRED(SoundSettingSliderView, bgmSliderView);
  WIRED(SoundSettingSliderView, seSliderView);
  WIRED(SoundSettingSliderView, voiceSliderView);
  WIRED(DropdownRow<Dropdown>, BgmParts);

 protected:
  void OnCreate() override;

 private:
  std::optional<SoundPlayData> seTest, voiceTest;
};

}  // namespace Varek::View::Option
