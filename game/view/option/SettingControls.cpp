/*
 * Turns touches into slider values and draws the on-off switch. A press clears the drag mark, a
 * drag sets it, and a click without it counts as a tap, whose effect OnTap decides.
 * CommonSettingOnOffSlider listens to its switch, redraws it and sends the new state to the
 * current screen with its option type.
 */
#include "game/view/option/SettingControls.h"

#include "common/core/SoundEventTrigger.h"
#include "engine/data/Text.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Option {

void SettingSlider::OnPointerDown(const Pointer& pointer) {
  Selectable::OnPointerDown(pointer);
  isDragged = false;
}

bool SettingSlider::WantsDrag(const Pointer& pointer) const {
  const Vector2 way = pointer.position - pointer.pressPosition;
  // A move of 30 across and 10 down belongs to the slider, one of 10 across and 30 down doesn't,
  // and neither does an equal one.
  return std::abs(way.x) > std::abs(way.y);
}

void SettingSlider::OnDrag(const Pointer& pointer) {
  isDragged = true;
  Slider::OnDrag(pointer);
}

void SettingSlider::OnPointerClick(const Pointer& pointer) {
  // A click that follows a drag is dropped: the drag has already set the value, and OnEndDrag
  // reports the end of the edit itself.
  if (isDragged || !CanInteract()) return;
  OnTap(pointer);
  onEditEnd();
}

static std::string LabelOf(bool isOn) {
  const std::string label =
      isOn ? LocalizationManager::Localize(50525, "ON") : LocalizationManager::Localize(50524, "OFF");
  return ToUpper(label);
}

void SwitchSlider::Show(bool isOn) {
  constexpr float margin = 4;
  // The bool becomes 0 or 1, the two ends of the switch. Silent, because Show also runs in answer
  // to a change of value.
  SetValueSilently(isOn);
  onBackground->SetEnabled(isOn);
  handleOnText->SetText(LabelOf(isOn));
  for (SceneObject* part : {&knob->GetObject(), &handleOnText->GetObject()}) {
    Transform& place = part->GetTransform();
    // Anchors and pivot share this point, so each part sits against one edge and the margin points
    // inwards: on gives x 1 with -4, off gives x 0 with 4.
    const Vector2 side{Value(), 0.5f};
    place.SetAnchors(side, side);
    place.SetPivot(side);
    place.SetAnchoredPosition({isOn ? -margin : margin, 0});
  }
}

void CommonSettingOnOffSlider::OnCreate() {
  settingSlider->onValueChanged.Add([this](float) { UpdateSliderFromInspecteor(); });
  settingSlider->onEditEnd.Add(OnSliderValueEditEnd);
  settingSlider->Show(isOn);
}

void CommonSettingOnOffSlider::UpdateSliderSettingView(std::optional<bool> value) {
  // Without a given value, only the upper end counts as on.
  isOn = value.value_or(settingSlider->Value() == settingSlider->MaxValue());
  settingSlider->Show(isOn);
}

void CommonSettingOnOffSlider::UpdateSliderFromInspecteor() {
  // Renews isOn first, since the message below carries it.
  UpdateSliderSettingView();
  CurrentScreen::Send<IOptionEventHandler>([this](auto& screen) { screen.OnUpdateSlider(optionType, isOn); });
}

void CommonSettingOnOffSlider::OnSliderValueEditEnd() { SoundEventTrigger::Play(CommonSeType::SeButtonClick); }

}  // namespace Varek::View::Option
