#pragma once
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Collection {

// One choice each of an element, a kind and a rarity, counted from 0. At first none of them narrows anything.
class CollectionRefinePopupParts : public PopupView {
 public:
  void Initialize();
  void OnSetAttributeTypeMenuViewType(int index) { Choose(*attributeTypeMenu, index); }
  void OnSetCardDetailTypeMenuViewType(int index) { Choose(*cardDetailTypeMenu, index); }
  void OnSetRarityTypeMenuViewType(int index) { Choose(*rarityTypeMenu, index); }

 protected:
  void OnCreate() override;
  void OnStart() override { Initialize(); }

 private:
  static void Choose(ChoiceRow& menu, int index);

  WIRED(Text, titleText);
  WIRED(ChoiceRow, attributeTypeMenu);
  WIRED(ChoiceRow, cardDetailTypeMenu);
  WIRED(ChoiceRow, rarityTypeMenu);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Collection

namespace Varek {
using View::Collection::CollectionRefinePopupParts;
}
