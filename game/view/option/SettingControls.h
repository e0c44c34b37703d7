#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Dropdown.h"
#include "engine/ui/control/Slider.h"
#include "game/event_handler/option/IOptionEventHandler.h"

// The kinds of row that the settings are made of.
namespace Varek::View::Option {

// A slider in a list that scrolls: it leaves upright drags to the list, and a touch alone doesn't move it.
class SettingSlider : public Slider, public IPointerClick, public IEndDrag {
 public:
  Event<> onEditEnd;

  void OnPointerDown(const Pointer& pointer) override;
  bool WantsDrag(const Pointer& pointer) const override;
  void OnEndDrag(const Pointer& pointer) override { onEditEnd(); }
  void OnDrag(const Pointer& pointer) override;
  void OnPointerClick(const Pointer& pointer) override;

 protected:
  virtual void OnTap(const Pointer& pointer) { Slider::OnDrag(pointer); }

 private:
  bool isDragged{};
};

// It has only its two ends, and a tap anywhere takes it to the other one.
class SwitchSlider : public SettingSlider {
 public:
  void Show(bool isOn);

 protected:
  void OnCreate() override { SetWhole(true); }
  void OnTap(const Pointer&) override { SetValue(1 - Value()); }

 private:
  WIRED(Image, onBackground);
  WIRED(Image, knob);
  WIRED(Text, handleOnText);
};

class CommonSettingOnOffSlider : public Component {
 public:
  OptionType Type() const { return optionType; }
  // Shows the value, or without one where the slider stands. The screen isn't told.
  void UpdateSliderSettingView(std::optional<bool> value = {});

 protected:
  void OnCreate() override;

 private:
  void UpdateSliderFromInspecteor();
  static void OnSliderValueEditEnd();

  WIRED(Text, caption);
  WIRED(SwitchSlider, settingSlider);
  AUTHORED(OptionType, optionType, OptionType::Notification);
  bool isOn{};
};

template <class AnyDropdown>
class DropdownRow : public Component {
 public:
  WIRED(Text, caption);
  WIRED(AnyDropdown, dropdown);
};

}  // namespace Varek::View::Option
