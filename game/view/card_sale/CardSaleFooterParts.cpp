#include "game/view/card_sale/CardSaleFooterParts.h"

#include "engine/core/Log.h"
#include "game/config/card_sale/CardSaleConfig.h"
#include "game/view/deck/DeckLabels.h"

namespace Varek::View::CardSale {

using Config::CardSaleConfig;

void CardSaleFooterParts::SetCardSaleFooter(int selectedCount, int goldAmount) {
  SetCardSaleButton(selectedCount > 0);
  SetSellCountValueText(selectedCount, CardSaleConfig::MaxSelectableCardCount);
  SetGoldAmount(goldAmount);
}

void CardSaleFooterParts::SetSellCountValueText(int count, int maxCount) {
  materialSelectCountValueText->SetText(Deck::CountOfLimit(count, maxCount, count == maxCount));
}

void CardSaleMaterial::OnSelectResetButton() {
  SetCardSaleButton(false);
  for (Text* text : {getGoldValueText.Get(), getMedalValueText.Get(), selectCountValueText.Get()}) text->SetText("0");
}

void CardSaleMaterial::SetSelectCountValueText(int count) {
  if (count < 0) return Log::Error("選択素材値が存在しない");
  selectCountValueText->SetText(Deck::CountOfLimit(count, CardSaleConfig::MaxSelectableCardCount));
}

void CardSaleMaterial::Write(Text& text, const Words& value, const char* complaint) {
  if (value)
    text.SetText(*value);
  else
    Log::Error("{}", complaint);
}

}  // namespace Varek::View::CardSale
