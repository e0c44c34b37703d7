/*
 * Fills the footer of a sale with the number of picked cards, the limit and the gold, and lets the
 * sale button work only when something is picked.
 */
#include "game/view/card_sale/CardSaleFooterParts.h"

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

}  // namespace Varek::View::CardSale
