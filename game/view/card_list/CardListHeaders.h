#pragma once
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/model/card/CardListTypes.h"
#include "game/view/card/material/MaterialTextParts.h"
#include "game/view/card_list/CardListButtons.h"
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::View::CardList {

// The three buttons above a list of cards, which CardListSettings answers and keeps up to date. Two of them are lit
// while their setting is not the usual one.
class CardListHeader : public Component {
 public:
  void SetSortingValueView(CardSortingType cardSortingType, CardOrderType cardOrderType);
  void SetRefineButtonToggleOn(bool isOn);
  void SetNumberValueChangeButtonToggleOn(bool isOn);
  void SetNumberValueButtonActive(bool isActive) { numberValueChangeButton->SetInteractable(isActive); }
  void SwitchNumberValueChangeButtonActive(bool flag);  // shows or hides it
  void SetListButtonsShown(bool isShown);               // all three

 protected:
  void OnCreate() override;

 private:
  WIRED(NumberValueViewButton, numberValueChangeButton);
  WIRED(Image, numberValueChangeButtonToggle);
  WIRED_OPTIONAL(CardRefineViewButton, refineButton);
  WIRED_OPTIONAL(Image, refineButtonToggle);
  WIRED_OPTIONAL(CardSortingViewButton, sortingButton);
};

// Of the screens on which a base, materials or the cards of a deck are chosen.
class BaseMaterialSelectionHeaderParts : public CardListHeader {
 public:
  using PageType = CardBaseSelectionInitialData::PageType;

  void Initialize(PageType pageType);
  void SetBaseMaterialSelectionView(PageType pageType);  // the title
  void SetTitle(const std::string& title) { titleText->SetText(title); }
  void OnSetMaterialCardTypeTabButtonView(int materialCardType);
  void SetMaterialCountValueView(int materialCountValueNum, int materialCountMaxValueNum);
  void SetActiveMaterialCountValueView(bool isActive) { Card::ShowPart(materialCountValueText, isActive); }

 private:
  WIRED(Text, titleText);
  WIRED(Text, materialCountValueText);
  WIRED_LIST(ChoiceButton, materialTabList, 0);
};

class CardSaleCategoryView : public BaseButton<ICardSaleCategoryTabEventHandler> {
 public:
  CollectionObjectType GetOjectType() const { return ojectType; }
  void SetCardSaleTabButton(CollectionObjectType objectType) {
    Card::ShowPart(TabMenuOnButton, objectType == ojectType);
  }

 private:
  void Execute(ICardSaleCategoryTabEventHandler& controller) override {
    controller.OnClickCategoryTab(ojectType, false);
  }

  WIRED(Image, TabMenuOnButton);
  WIRED(Text, labelText);
  AUTHORED(CollectionObjectType, ojectType, CollectionObjectType::Weapon);
};

// Of the sale and the storage: with the tabs for the kinds, and the count of the cards.
class CardSaleHeaderParts : public CardListHeader {
 public:
  void SetTabButton(CollectionObjectType objectType);
  void SetCardCountValueView(int count, int max) {
    if (cardCountValue) cardCountValue->SetMaterialCountValueView(count, max);
  }
  void SetCardSortingValueText(CardSortingType sortingType, CardOrderType orderType) {
    SetSortingValueView(sortingType, orderType);
  }
  void SetNumberValueButtonActiveAll(bool isActive);
  void SetNumberValueButtonChecked(bool isActive) { SetNumberValueChangeButtonToggleOn(isActive); }
  void SetRefineButtonChecked(bool isActive) { SetRefineButtonToggleOn(isActive); }

  WIRED_OPTIONAL(Card::MaterialCountValue, cardCountValue);

 protected:
  void OnCreate() override;

 private:
  WIRED_LIST(CardSaleCategoryView, categoryViewList, 4);
};
using StorageHeaderParts = CardSaleHeaderParts;

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::BaseMaterialSelectionHeaderParts;
using View::CardList::CardListHeader;
using View::CardList::CardSaleHeaderParts;
using View::CardList::StorageHeaderParts;
}  // namespace Varek
