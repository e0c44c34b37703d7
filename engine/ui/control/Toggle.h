#pragma once
#include "engine/ui/control/Selectable.h"

namespace Engine {

class ToggleGroup;

class Toggle : public Selectable, public IPointerClick {
 public:
  Event<bool> onValueChanged;

  bool IsOn() const { return isOn; }
  void SetOn(bool value) { Set(value, true); }
  void SetOnSilently(bool value) { Set(value, false); }

  // Shown while the toggle is on.
  Ref<Graphic> Mark() const;
  void SetGroup(const Ref<ToggleGroup>& value);

  void OnPointerClick(const Pointer& pointer) override;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  friend class ToggleGroup;
  void Set(bool value, bool isTold);
  void ShowMark();

  Ref<ToggleGroup> group;
  bool isOn = false;
};

// Of its toggles one is on, once one has been.
class ToggleGroup : public Component {
 private:
  friend class Toggle;
  bool IsAnotherOn(const Toggle& one) const;
  void SwitchOffOthers(const Toggle& chosen);

  std::vector<Ref<Toggle>> toggles;  // the active ones
};

}  // namespace Engine
