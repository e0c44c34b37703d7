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
  void OnCreate() override { SetCardResetButton(false); }

  WIRED(CardResetButton, cardResetButton);
  WIRED(CardRecommendButton, cardRecommendButton);
};

// A summary of a sale: the gold and the medals that the player has, and those that it brings.
class CardSaleMaterial : public Component {
 public:
  using Words = std::optional<std::string>;  // none is logged, and changes nothing

  void OnSelectResetButton();
  void SetSelectCountValueText(int count);
  void SetCardSaleButton(bool isOn) { cardSaleButton->SetInteractable(isOn); }
  void SetGoldValueText(const Words& value) { Write(*goldValueText, value, "所持コイン値が存在しない"); }
  void SetGetGoldValueText(const Words& value) { Write(*getGoldValueText, value, "獲得コイン値が存在しない"); }
  void SetMedalValueText(const Words& value) { Write(*medalValueText, value, "所持メダル値が存在しない"); }
  void SetGetMedalValueText(const Words& value) { Write(*getMedalValueText, value, "獲得メダル値が存在しない"); }

 private:
  static void Write(Text& text, const Words& value, const char* complaint);

  WIRED(CardSaleOnButton, cardSaleButton);
  WIRED(Text, goldValueText);
  WIRED(Text, getGoldValueText);
  WIRED(Text, medalValueText);
  WIRED(Text, getMedalValueText);
  WIRED(Text, selectCountValueText);
};

}  // namespace Varek::View::CardSale
