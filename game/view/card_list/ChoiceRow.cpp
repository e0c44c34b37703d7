/*
 * Maps the buttons of a row to numbers and back, so owners work with values and not positions.
 * Taps go out through onTap, and the owner answers with ShowOnly or SetOffered.
 */
#include "game/view/card_list/ChoiceRow.h"

#include "engine/ui/CanvasGroup.h"

namespace Varek::View::CardList {

void ChoiceButton::SetEnable(bool enable) {
  constexpr float disabledAlpha = 0.45f;
  SetInteractable(enable);
  GetObject().NeedComponent<CanvasGroup>()->SetAlpha(enable ? 1 : disabledAlpha);
}

void ChoiceRow::OnCreate() {
  // Captures the position and looks the value up at the tap, so values set later still count.
  for (size_t i = 0; i < buttons.size(); i++) buttons[i]->onClick.Add([this, i] { onTap(ValueAt(i)); });
}

// Goes by the buttons, not the authored values: values 5 and 7 with three buttons give 5, 7, 3.
std::vector<int> ChoiceRow::Values() const {
  std::vector<int> all;
  for (size_t i = 0; i < buttons.size(); i++) all.push_back(ValueAt(i));
  return all;
}

Ref<ChoiceButton> ChoiceRow::ButtonOf(int value) const {
  for (size_t i = 0; i < buttons.size(); i++)
    if (ValueAt(i) == value) return buttons[i];
  return {};
}

// A value that the row lacks puts all buttons out.
void ChoiceRow::ShowOnly(int value) {
  for (size_t i = 0; i < buttons.size(); i++) buttons[i]->SetOn(ValueAt(i) == value);
}

void ChoiceRow::SetOffered(int value, bool isOffered) {
  if (const auto button = ButtonOf(value)) button->GetObject().SetActive(isOffered);
}

}  // namespace Varek::View::CardList
