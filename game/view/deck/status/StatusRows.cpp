/*
 * Fills the rows of numbers that describe a deck, each with an optional difference beside it. The
 * row groups read totals and differences from the deck model and hand them to their rows, which
 * write the value and pass the difference on to a DifferenceLabel. Values and differences are set
 * by separate calls, so one can be refreshed without the other.
 */
#include "game/view/deck/status/StatusRows.h"

#include "engine/core/Log.h"
#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/model/deck/DeckModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

using Card::ShowPart;

// A negative value is only logged, so the text keeps what it showed before.
void ShowNumber(Text& text, int value) {
  if (value < 0)
    Log::Error("{}", Card::noSuchValue);
  else
    text.SetText(ToStringExtand::ToStringWithComma(value));
}

void DifferenceLabel::ShowOffset(int offsetValue) {
  const bool isGain = offsetValue > 0;
  const std::string number = (isGain && hasPlusSign ? "+" : "") + ToStringExtand::ToStringWithComma(offsetValue);
  // Anything but a gain takes minusColor, even 0, but the label is hidden for 0 just below.
  offsetValueText->SetText(ViewDefine::ColorText(number, isGain ? ViewDefine::labelRedColor.hex : minusColor.Get()));
  ShowPart(offsetValueText, offsetValue != 0);
  ShowPart(upArrowImage, isGain);
  ShowPart(downArrowImage, offsetValue < 0);
}

// A row that has no difference label ignores the call, so callers needn't know which rows have
// one.
void StatusRow::ShowOffset(int offsetValue) {
  if (offset) offset->ShowOffset(offsetValue);
}

void StatusRow::Show(int value, int offsetValue) {
  SetValue(value);
  ShowOffset(offsetValue);
}

void DeckStatRows::ShowValues(const DeckModel& deck) {
  attack->SetValue(deck.AttackTotalPower());
  defence->SetValue(deck.DefenceTotalPower());
  magicAttack->SetValue(deck.MagicAttackTotalPower());
  magicDefence->SetValue(deck.MagicDefenceTotalPower());
}

void DeckStatRows::ShowOffsets(const DeckModel& deck) {
  attack->ShowOffset(deck.DiffAttack());
  defence->ShowOffset(deck.DiffDefence());
  magicAttack->ShowOffset(deck.DiffMagicAttack());
  magicDefence->ShowOffset(deck.DiffMagicDefence());
}

void DeckAttributeRows::ShowValues(const DeckModel& deck) {
  // Counts go in as plain text, past the comma formatting and the check for negatives in
  // ShowNumber.
  fire->SetText(std::to_string(deck.FireCardNum()));
  water->SetText(std::to_string(deck.WaterCardNum()));
  wind->SetText(std::to_string(deck.WindCardNum()));
}

void DeckAttributeRows::ShowOffsets(const DeckModel& deck) {
  fire->ShowOffset(deck.DiffFireCount());
  water->ShowOffset(deck.DiffWaterCount());
  wind->ShowOffset(deck.DiffWindCount());
}

}  // namespace Varek::View::Deck
