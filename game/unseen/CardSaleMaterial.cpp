// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardSaleMaterial.h"

#include "engine/core/Log.h"
#include "game/config/card_sale/CardSaleConfig.h"
#include "game/view/deck/DeckLabels.h"

namespace Varek::View::CardSale {

// Turns the sale button off and zeroes the gains and the count. The gold and medals that the
// player already has keep their texts, since a reset doesn't alter them.
void CardSaleMaterial::OnSelectResetButton() {
  SetCardSaleButton(false);
  for (Text* text : {getGoldValueText.Get(), getMedalValueText.Get(), selectCountValueText.Get()}) text->SetText("0");
}

void CardSaleMaterial::SetSelectCountValueText(int count) {
  // Zero is a valid count; a negative one is logged and leaves the text as it was.
  if (count < 0) return Log::Error("選択素材値が存在しない");
  selectCountValueText->SetText(Deck::CountOfLimit(count, Config::CardSaleConfig::MaxSelectableCardCount));
}

void CardSaleMaterial::Write(Text& text, const Words& value, const char* complaint) {
  // An empty string still counts as a value and blanks the text.
  if (value)
    text.SetText(*value);
  else
    Log::Error("{}", complaint);
}

}  // namespace Varek::View::CardSale
