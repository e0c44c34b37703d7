#pragma once
#include "engine/ui/control/Button.h"

namespace Engine {

// Shows the chosen one of several options on its child "label", and all of them while it is open.
class Dropdown : public Selectable, public IPointerClick {
 public:
  Event<int> onValueChanged;

  void SetOptions(std::vector<std::string> value);
  int Value() const { return value; }
  void SetValue(int index) { Set(index, true); }
  void SetValueSilently(int index) { Set(index, false); }

  static Ref<Dropdown> Current();  // the one that is open
  bool IsOpen() const { return static_cast<bool>(list); }
  void Open();
  void Close();

  void OnPointerClick(const Pointer& pointer) override;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  void Set(int index, bool isTold);
  void ShowValue();
  void Choose(int index);

  std::vector<std::string> options;
  int value = 0;
  Ref<SceneObject> list;
};

// One line of the open list.
class DropdownOption : public Button {};

}  // namespace Engine
