#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/shop/ItemShopCrystalPartView.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::View::Shop {

class ItemShopCrystalConfirmOkButton : public BaseButton<IItemShopCrystalEventHandler> {
  void Execute(IItemShopCrystalEventHandler& controller) override {
    controller.OnPurchaseConfirmOkButton(GetComponentInParent<PopupView>());
  }
};

// "ItemShopCrystalConfirm": whether to buy it. A pass that the player holds is only shown.
class ItemShopCrystalConfirmView : public PopupView {
 public:
  struct InitData {
    Purchase::Product product;
    PassesPtr royalUserServiceDataModel;  // on their tab
    std::string productIconResourceString;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  void ShowPass(const Purchase::Product& product, const RoyalUserServiceDataModel& passes);
  void ShowAsHeld(const std::string& validTime);

  WIRED(Text, titleText);
  WIRED(Image, iconImage);
  WIRED(Text, nameText);
  WIRED(Text, descriptionText);
  WIRED(Text, serviceListText);
  WIRED(Text, validDateText);
  WIRED(Text, warningText);
  WIRED(Text, confirmText);
  WIRED(WebView::ShowWebViewPopupButton, legalMoneyButton);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(ItemShopCrystalConfirmOkButton, purchaseButton);
  PictureLoad iconLoad;
};

// "ItemShopCrystalResult": the crystals before and after.
class ItemShopCrystalResultView : public PopupView {
 public:
  struct InitialData {
    int beforeBalance{}, afterBalance{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, beforeRemainCoinText);
  WIRED(Text, afterRemainCoinText);
  WIRED(HidePagePopupButton, okBtn);
};

// "CrystalBuyPopup": there are too few crystals. It leads to where they are sold.
class CrystalBuyPopupView : public PopupView {
 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, cancelBtn);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::ItemShopCrystalConfirmView;
using View::Shop::ItemShopCrystalResultView;
}  // namespace Varek
