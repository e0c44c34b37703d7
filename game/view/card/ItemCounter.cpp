/*
 * Button presses and the starting count all end in SetCount, which clamps the number, rewrites the
 * texts, switches the buttons and raises onChanged. Until Begin has run nothing is owned, so each
 * count ends at 0.
 */
#include "game/view/card/ItemCounter.h"

#include "game/global/ToStringExtand.h"

namespace Varek::View::Card {

void ItemCounter::OnCreate() {
  plusButton->SetEventTarget(&GetObject());
  minusButton->SetEventTarget(&GetObject());
  allButton->onClick.Add([this] { AllExchange(); });
  resetButton->onClick.Add([this] { SelectCountReset(); });
}

void ItemCounter::Begin(const Item& item) {
  itemNameText->SetText(item.name);
  if (item.icon) itemIconImage->SetSprite(item.icon);
  // std::clamp in SetCount needs an upper bound of at least 0, so a negative owned becomes 0.
  currentNum = std::max(item.owned, 0);
  cap = std::min(item.cap, currentNum);
  currentNumText->SetText(ToStringExtand::ToStringWithComma(currentNum));
  SetCount(item.count);
}

void ItemCounter::SetCount(int count) {
  // The bound is what is owned, not cap: with 10 owned, a cap of 4 and a starting count of 6, the
  // count stays 6 and plus and all are off.
  exchangeCurrentValue = std::clamp(count, 0, currentNum);
  exchangeValueText->SetText(ToStringExtand::ToStringWithComma(Count()));
  resultNumText->SetText(ToStringExtand::ToStringWithComma(currentNum - Count()));
  plusButton->SetInteractable(Count() < cap);
  allButton->SetInteractable(Count() < cap);
  minusButton->SetInteractable(Count() > 0);
  resetButton->SetInteractable(Count() > 0);
  onChanged(Count());
}

}  // namespace Varek::View::Card
