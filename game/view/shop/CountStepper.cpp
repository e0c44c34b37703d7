/*
 * Shows a count between its two buttons, whose event target is set to this component's own object
 * when it is created.
 */
#include "game/view/shop/CountStepper.h"

#include "game/global/ToStringExtand.h"

namespace Varek::View::Shop {

void CountStepper::OnCreate() {
  minusButton->SetEventTarget(&GetObject());
  plusButton->SetEventTarget(&GetObject());
}

void CountStepper::Show(int count, bool canTakeAway, bool canAdd) {
  countText->SetText(ToStringExtand::ToStringWithComma(count));
  minusButtonView->SetState(canTakeAway, false);
  plusButtonView->SetState(canAdd, false);
}

}  // namespace Varek::View::Shop
