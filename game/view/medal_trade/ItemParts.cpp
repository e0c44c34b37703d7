/*
 * Shows one exchange as a row and, in a popup, lets the player choose how often to make it. The
 * labels are also the store of the numbers: limit, medals and cost are read back from their texts
 * for each calculation. A popup copies the texts of the row that opened it, and each button then
 * changes the count and redraws the result.
 */
#include "game/view/medal_trade/ItemParts.h"

#include <algorithm>
#include <charconv>

#include "game/global/ToStringExtand.h"

namespace Varek::View::MedalTrade {

// What is no number counts as 0.
static int NumberIn(const Text& label) {
  // Reading stops at the first character that is no digit, so "12 left" gives 12. A number too
  // large for int leaves the 0.
  int number = 0;
  const std::string& text = label.GetText();
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

void ItemParts::OnCreate() {
  // Parts without these controls leave them unwired, so each is tested first.
  if (increaseButton) increaseButton->onClick.Add([this] { Increase(); });
  if (decreaseButton) decreaseButton->onClick.Add([this] { Decrease(); });
  if (allButton) allButton->onClick.Add([this] { All(); });
}

void ItemParts::SetUI(const std::string& itemName, const std::string& limitNum, const std::string& possesNum,
                      const std::string& necessaryNum) {
  itemNameText->SetText(itemName);
  limitNumText->SetText(limitNum);
  possesNumText->SetText(possesNum);
  necessaryNumText->SetText(necessaryNum);
}

void ItemParts::SetPopUpUI(const ItemParts& row) {
  // The texts must be in place before ShowCount, which calculates from them.
  ItemParts::SetUI(row.itemNameText->GetText(), row.limitNumText->GetText(), row.possesNumText->GetText(),
                   row.necessaryNumText->GetText());
  itemMstId = row.itemMstId;
  count = 1;
  ShowCount();
}

void ItemParts::All() { Choose(NumberIn(*limitNumText)); }

void ItemParts::Choose(int value) {
  // The inner max keeps the upper bound from falling below 0, which clamp requires. With a limit
  // of 5, a step up from 5 stays at 5.
  count = std::clamp(value, 0, std::max(NumberIn(*limitNumText), 0));
  ShowCount();
}

void ItemParts::ShowCount() {
  if (countNumText) countNumText->SetText(std::to_string(count));
  // With 500 medals, a cost of 120 and a count of 3, 140 are left.
  const int left = NumberIn(*possesNumText) - NumberIn(*necessaryNumText) * count;
  if (afterNumText) afterNumText->SetText(ToStringExtand::ToStringWithComma(left));
}

void CardParts::SetUI(const std::string& itemName, const std::string& limitNum, const std::string& possesNum,
                      const std::string& necessaryNum, const std::string& description) {
  // Four arguments pick the base's version, which the using declaration in the class keeps
  // visible.
  SetUI(itemName, limitNum, possesNum, necessaryNum);
  descriptionText->SetText(description);
}
void CardParts::SetPopUpUI(const ItemParts& row) {
  ItemParts::SetPopUpUI(row);
  // A row without a description leaves the popup's own text as it was.
  if (const auto* card = dynamic_cast<const CardParts*>(&row))
    descriptionText->SetText(card->descriptionText->GetText());
}

}  // namespace Varek::View::MedalTrade
