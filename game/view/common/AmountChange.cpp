/*
 * Writes amounts with thousands separators. Show builds on ShowHeld, which leaves one text
 * standing alone.
 */
#include "game/view/common/AmountChange.h"

#include "game/global/ToStringExtand.h"

namespace Varek::View::Common {

void AmountChange::Show(int before, int after) {
  // ShowHeld switches the arrow and the second text off, so it has to run before both are switched
  // on.
  ShowHeld(before);
  afterText->SetText(ToStringExtand::ToStringWithComma(after));
  afterText->GetObject().SetActive(true);
  arrowImage->GetObject().SetActive(true);
}

void AmountChange::ShowHeld(int amount) {
  beforeText->SetText(ToStringExtand::ToStringWithComma(amount));
  afterText->GetObject().SetActive(false);
  arrowImage->GetObject().SetActive(false);
}

void AmountChange::SetColors(const Color& before, const Color& after) {
  beforeText->SetColor(before);
  afterText->SetColor(after);
}

}  // namespace Varek::View::Common
