#pragma once
#include "game/view/card_list/CardListPopup.h"
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::View::CardList {

// Chooses the key and the direction of a list's order. The hide lists name the keys that a kind of list lacks.
class CardSortingPopupParts : public CardListPopup {
 public:
  void SetDisplayMode();
  void OnSetCardSortButton(CardSortingType key);
  void OnUnSetCardSortButton(CardSortingType key);  // the list is then sorted by level
  void OnSetCardOrderButton(CardOrderType order);
  void OnUnSetCardOrderButton(CardOrderType) { OnSetCardOrderButton(CardOrderType::Ascending); }

 protected:
  void OnCreate() override;
  void Initialize() override;

 private:
  const std::vector<int>& HideList() const;

  WIRED(ChoiceRow, sortOptionButtonList);
  WIRED(ChoiceRow, sortOrderButtonList);
  WIRED(CardSaleSortOkButton, okButton);
  AUTHORED(std::vector<int>, weaponHideButtonList);
  AUTHORED(std::vector<int>, protectorHideButtonList);
  AUTHORED(std::vector<int>, nightmareHideButtonList);
  AUTHORED(std::vector<int>, etcHideButtonList);
  AUTHORED(std::vector<int>, recycleGachaButtonList);
  AUTHORED(std::vector<int>, limitBreakGachaWeaponHideButtonList);
  AUTHORED(std::vector<int>, limitBreakGachaNightmareHideButtonList);
};

// Chooses the number that the tiles of a list show. Materials always show their level.
class NumberValueChangePopupParts : public CardListPopup {
 public:
  void SetDisplayMode();
  void OnSetNumberValueTypeButton(CardNumberViewType cardNumberViewType);
  void OnUnSetNumberValueTypeButton(CardNumberViewType cardNumberViewType);

 protected:
  void OnCreate() override;
  void Initialize() override;

 private:
  const std::vector<int>& HideList() const;

  WIRED(ChoiceRow, numberValueButtonList);
  WIRED(NumberValueChangeOkButton, okButton);
  AUTHORED(std::vector<int>, weaponHideButtonList);
  AUTHORED(std::vector<int>, protectorHideButtonList);
  AUTHORED(std::vector<int>, nightmareHideButtonList);
  AUTHORED(std::vector<int>, etcHideButtonList);
};

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::CardSortingPopupParts;
using View::CardList::NumberValueChangePopupParts;
}  // namespace Varek
