#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/model/shop/ItemShopOffer.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/object/SelectablePayItemView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/shop/CountStepper.h"

namespace Varek::View::Shop {

class ItemShopBuyConfirmationPopupButton : public BaseButton<IItemShopMainEventHandler> {
  void Execute(IItemShopMainEventHandler& controller) override;
};

// What the offer costs: "Gold needed", and how much of that the player has and keeps.
class ItemShopPriceParts : public Component {
 public:
  WIRED(Text, priceLabelText);
  WIRED(Image, priceLabelImage);
  WIRED(AmountChange, amountParts);
};

// "ItemShopMainBuyPopup": how many of an offer to buy, and for what. It is as high as all that it has to say.
class ItemShopMainBuyPopupView : public PopupView {
 public:
  struct InitialData {
    SpritePtr itemIconImageSprite;  // of the row
    ItemShopOffer offer;            // with the item that may be spent in place of crystals or gold
    std::string limitCountStr;      // how many are left, as the row says it
  };
  bool SetData(const BaseInitialData& data) override;

  const std::string& ItemName() const { return offer.entry->name; }
  int ItemShopMstId() const { return offer.entry->itemShopMstId; }
  int CurrentInputNumber() const { return currentInputNumber; }
  bool UsePayOtherItem() const { return usePayOtherItem; }

  void PlusBuy() { Step(1); }
  void MinusBuy() { Step(-1); }
  void OnClickOtherPayCheckButton() { SetUsePayOtherItem(!usePayOtherItem); }
  void CheckBuyButton(bool enable) { buyButtonView->SetState(enable, false); }

 protected:
  void OnCreate() override { inputParts->SetAction({this, &ItemShopMainBuyPopupView::Step}); }

 private:
  void ShowContents();
  void ShowPayment();
  void OfferOtherItem();
  void SetUsePayOtherItem(bool value);
  void Step(int step);
  void ShowResult();
  std::string CurrencyName() const;
  int Price() const { return offer.entry->price; }
  Ptr<ItemModel> OtherItem() const { return offer.IsPaidWithItem() ? nullptr : offer.payItem; }
  int MaxBuyableCount() const;

  WIRED(Text, titleText);
  WIRED(Image, itemIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, itemDescriptionText);
  WIRED(ScrollView, bonusScrollRect);
  WIRED_TEMPLATE(Text, bonusTextTemplate);
  WIRED(Text, itemShopNumberLimitText);
  WIRED(CountStepper, inputParts);
  WIRED(ItemShopPriceParts, crystalParts);
  WIRED(SelectablePayItemView, otherPayItemView);
  WIRED(Text, itemShopDayLimitText);
  WIRED(Text, endDateText);
  WIRED(Text, annotationText);
  WIRED(Text, confirmationText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(ItemShopBuyConfirmationPopupButton, buyButton);
  WIRED_AS(CommonButtonView, buyButtonView, "buyButton");
  AUTHORED(float, minimumScrollViewHeight, 20);
  AUTHORED(float, bonusHeight, 32);
  AUTHORED(float, spaceBetweenBonus, 2);
  AUTHORED(int, minimumBonusCountForScrollEnabling, 12);

  ItemShopOffer offer;
  int currentInputNumber = 0;
  bool usePayOtherItem = false;
  PictureLoad priceIconLoad;
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::ItemShopMainBuyPopupView;
}  // namespace Varek
