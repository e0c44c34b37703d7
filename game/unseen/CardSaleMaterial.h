// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/card_sale/CardSaleFooterParts.h"

namespace Varek::View::CardSale {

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
