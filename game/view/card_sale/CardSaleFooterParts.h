/*
 * Declares the sale's footer and the pair of buttons beside it. The screen passes in the count and
 * the gold after each change of the selection; nothing here keeps them.
 */
#pragma once
#include "game/view/card/CardButtons.h"
#include "game/view/card/CardValues.h"
#include "game/view/card_list/CardListButtons.h"

// Below the grid of both sales: of the cards at hand, and of the stored ones.
namespace Varek::View::CardSale {

class CardSaleFooterParts : public Component {
 public:
  void SetCardSaleFooter(int selectedCount, int goldAmount);
  void SetSellCountValueText(int count, int maxCount);
  void SetGoldAmount(int amount) { acquireMoneyValue->SetMoneyValueView(amount); }
  void SetCardSaleButton(bool isCardSale) { cardSaleButton->SetInteractable(isCardSale); }

 private:
  // Starts as an empty selection, with the sale button off until a card is picked.
  void OnCreate() override { SetCardSaleFooter(0, 0); }

  WIRED(Text, materialSelectCountValueText);
  WIRED(Card::CostMoneyValue, acquireMoneyValue);
  WIRED(CardSaleOnButton, cardSaleButton);
};

class CardSaleFooterButtonParts : public Component {
 public:
  void SetCardResetButton(bool isOn) { cardResetButton->SetInteractable(isOn); }
  void SetCardRecommendButton(bool isOn) { cardRecommendButton->SetInteractable(isOn); }

 private:
  // Nothing is picked yet, so there is nothing to reset. The recommend button keeps the state its
  // layout gives it.
  void OnCreate() override { SetCardResetButton(false); }

  WIRED(CardResetButton, cardResetButton);
  WIRED(CardRecommendButton, cardRecommendButton);
};

}  // namespace Varek::View::CardSale
