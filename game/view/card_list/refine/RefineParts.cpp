/*
 * Runs one row of switches whose state lives in the settings and not in the buttons: a tap writes
 * the flipped value through SetValue, then Show paints each button from IsSelected.
 */
#include "game/view/card_list/refine/RefineParts.h"

namespace Varek::View::CardList {

void RefineRow::OnCreate() {
  row->SetValues(Values());
  row->onTap.Add([this](int value) { SwitchButtonList(value, !IsSelected(value)); });
}

void RefineRow::SetButtonList(const Ptr<Settings>& model) {
  // Without a model the settings already held are cleared in place; they are not exchanged for new
  // ones.
  if (!model) return OnSetAllResetButton();
  settings = model;
  Show();
}

void RefineRow::OnSetAllResetButton() {
  for (const int value : row->Values()) SetValue(value, false);
  Show();
}

void RefineRow::SwitchButtonList(int value, bool flag) {
  SetValue(value, flag);
  Show();
  // Comes last, so that a listener which clears other criteria finds this choice stored and shown.
  // Turning a button off raises onChanged alone.
  if (flag) onChosen();
}

int RefineRow::CountOn() const {
  return static_cast<int>(std::ranges::count_if(row->Values(), [this](int value) { return IsSelected(value); }));
}

void RefineRow::Show() {
  for (const int value : row->Values()) row->ButtonOf(value)->SetOn(IsSelected(value));
  onChanged();
}

}  // namespace Varek::View::CardList
