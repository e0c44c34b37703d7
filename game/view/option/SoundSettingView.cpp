/*
 * Applies the volumes of music, effects and voice while their sliders move, and plays a sample
 * when the effect or voice slider is let go. Each change updates the number beside the slider and
 * goes to the SoundManager at once. SetSoundValue chooses the samples and must come first for them
 * to be heard; GetSoundValue copies the slider values into a config.
 */
#include "game/view/option/SoundSettingView.h"

#include "common/config/ICommonSeConfig.h"
#include "engine/core/Random.h"
#include "framework/common/DefaultContainer.h"

namespace Varek::View::Option {

namespace {

constexpr const char *cueSheetPrefix = "cv_", *cuePrefix = "@special_";
constexpr int voiceCount = 2;

void PlayAgain(const std::optional<SoundPlayData>& test) {
  // Empty until SetSoundValue has run.
  if (!test) return;
  // Stops the last run of the sample, so that quick edits one after another don't overlap.
  SoundManager::Instance()->Stop(*test);
  SoundManager::Instance()->Play(*test);
}

void SetVolumeBy(SoundSettingSliderView& view, SoundType type) {
  // OnSliderValueChanged does two jobs here: it renews the shown number and returns the volume to
  // apply. The handler keeps a reference to the view, which must live as long as the handler can
  // run.
  view.settingSlider->onValueChanged.Add(
      [&view, type](float) { SoundManager::Instance()->SetVolume(type, view.OnSliderValueChanged()); });
}

}  // namespace

void SoundSettingSliderView::SetSliderValue(float value) {
  settingSlider->SetValue(value);
  // Writes the number even if setting the value reports no change.
  OnSliderValueChanged();
}

float SoundSettingSliderView::OnSliderValueChanged() {
  // Rounded to the nearest hundredth: 0.456 shows as 46.
  settingValueText->SetText(std::to_string(std::lround(SliderValue() * 100)));
  return SliderValue();
}

void SoundSettingView::OnCreate() {
  SetVolumeBy(*bgmSliderView, SoundType::Bgm);
  SetVolumeBy(*seSliderView, SoundType::Se);
  SetVolumeBy(*voiceSliderView, SoundType::Voice);
  seSliderView->settingSlider->onEditEnd.Add([this] { PlayAgain(seTest); });
  voiceSliderView->settingSlider->onEditEnd.Add([this] { PlayAgain(voiceTest); });
}

void SoundSettingView::SetSoundValue(int characterUniqueId, const VolumeConfigValue& volumes) {
  seTest = DefaultContainer::Resolve<ICommonSeConfig>()->GetSoundPlayData(CommonSeType::SeButtonSystemClick);
  const std::string sheet = fmt::format("{}{:02}", cueSheetPrefix, characterUniqueId);
  // For character 7 the sheet is "cv_07", and a draw of 1 gives the cue "cv_07@special_01". The
  // cue is drawn once per call, so the sample stays the same between edits.
  voiceTest = {sheet, fmt::format("{}{}{:02}", sheet, cuePrefix, Random::Range(1, voiceCount + 1))};
  SoundManager::Instance()->LoadCueSheet(sheet);
  // These aren't silent changes, so a new value also reaches the SoundManager through the handlers
  // from OnCreate.
  bgmSliderView->SetSliderValue(volumes.bgmVolume);
  seSliderView->SetSliderValue(volumes.seVolume);
  voiceSliderView->SetSliderValue(volumes.voiceVolume);
}

void SoundSettingView::GetSoundValue(VolumeConfigValue& volumes) const {
  volumes.bgmVolume = bgmSliderView->SliderValue();
  volumes.seVolume = seSliderView->SliderValue();
  volumes.voiceVolume = voiceSliderView->SliderValue();
}

void SoundSettingView::StopAllVoice() const {
  if (voiceTest) SoundManager::Instance()->Stop(*voiceTest);
}

}  // namespace Varek::View::Option
