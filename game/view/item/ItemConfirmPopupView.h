/*
 * Declares the two popups asked before an item is used and the base they share. The base holds the
 * common texts, the icon and the use button; each popup takes a Holding through SetData and
 * answers the button in its own ItemButtonUse. The one for several items also lets the player pick
 * a number before that.
 */
#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/item/ItemMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Item {

// What both questions before the use of an item show.
class ItemUsePopupView : public PopupView {
 public:
  struct Holding {
    ItemMstModel itemMst;
    int itemCount{};
    SpritePtr itemIconImage;
  };
  virtual void ItemButtonUse() = 0;

 protected:
  // The call is virtual, so a click reaches the ItemButtonUse of the actual popup. An override of
  // OnCreate has to call this one.
  void OnCreate() override { useButton->onClick.Add({this, &ItemUsePopupView::ItemButtonUse}); }
  // The notice is passed in because each popup has its own text for it.
  void ShowItem(const Holding& holding, Text& notice);

  WIRED(Text, titleText);
  WIRED(Image, itemIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, itemDescriptionText);
  WIRED(Text, ownedLabel);
  WIRED(Text, arrowLabel);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(Button, useButton);
  int itemMstId{};
  PictureLoad iconLoad;
};

// "ItemConfirmPopup": whether to use one.
class ItemConfirmPopupView : public ItemUsePopupView {
 public:
  using ItemConfirmPopupData = Holding;

  bool SetData(const BaseInitialData& data) override;
  void ItemButtonUse() override;

 private:
  WIRED(Text, itemNoticeDescriptionText);
  WIRED(Text, itemCountText);
  WIRED(Text, itemResultText);
};

// "ItemMultiConfirmPopup": how many to use.
class ItemMultiConfirmPopupView : public ItemUsePopupView {
 public:
  using InitialData = Holding;

  bool SetData(const BaseInitialData& data) override;
  void ItemButtonUse() override;
  // A step past either end is undone by the clamp in Choose.
  void PlusExchange() { Choose(exchangeCurrentValue + 1); }
  void MinusExchange() { Choose(exchangeCurrentValue - 1); }
  void AllExchange() { Choose(currentNum); }
  void ComputeCurrentResult();

 protected:
  void OnCreate() override;

 private:
  void Choose(int count);

  WIRED(Text, cautionText);
  WIRED(Text, currentNumText);
  WIRED(Text, resultNumText);
  WIRED(Button, minusButton);
  WIRED(Text, exchangeValueText);
  WIRED(Button, plusButton);
  WIRED_OPTIONAL(Button, allButton);
  // The chosen value stays between 0 and currentNum. Change it through Choose alone, so that the
  // texts and buttons follow.
  int exchangeCurrentValue = 0, currentNum = 0;
};

}  // namespace Varek::View::Item

namespace Varek {
using View::Item::ItemConfirmPopupView;
using View::Item::ItemMultiConfirmPopupView;
}  // namespace Varek
