#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CardList {

// A button that shows whether what it stands for is chosen.
class ChoiceButton : public Button {
 public:
  bool IsOn() const { return chosenImage->GetObject().IsActiveSelf(); }
  void SetOn(bool isOn) { chosenImage->GetObject().SetActive(isOn); }
  void SetEnable(bool enable);
  const std::string& LabelText() const { return labelText->GetText(); }

  WIRED(Image, chosenImage);
  WIRED(Image, iconImage);
  WIRED(Text, labelText);
};

// Buttons in a grid, each for a number. The row only shows; what a tap means is for its owner to say:
//
//   WIRED(ChoiceRow, orders);  // "orders": {"values": [0, 1], "buttons": {"count": 2, "each": […]}}
//   orders->onTap.Add([this](int order) { orders->ShowOnly(order); });
class ChoiceRow : public Component {
 public:
  Event<int> onTap;

  // Without values of its own the row counts from 1.
  int ValueAt(size_t index) const { return index < values->size() ? values->at(index) : static_cast<int>(index) + 1; }
  std::vector<int> Values() const;
  void SetValues(std::vector<int> value) { values = std::move(value); }
  Ref<ChoiceButton> ButtonOf(int value) const;  // none when the row lacks it

  bool IsOn(int value) const { return ButtonOf(value) && ButtonOf(value)->IsOn(); }
  void ShowOnly(int value);
  void SetOffered(int value, bool isOffered);

  WIRED_LIST(ChoiceButton, buttons, 0);

 protected:
  void OnCreate() override;

 private:
  AUTHORED(std::vector<int>, values);
};

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::ChoiceButton;
using View::CardList::ChoiceRow;
}  // namespace Varek
