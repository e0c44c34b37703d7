#pragma once
#include "engine/core/Callback.h"
#include "engine/data/DateTime.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"
#include "game/event_handler/shop/ItemShopInitialData.h"

namespace HolvetGameLib {
struct Product;
}
namespace Varek::Model::Item {
class ItemModel;
}
namespace Varek::View::Common {
class PopupView;
}
namespace Varek::View::Shop {
class ItemShopMainBuyPopupView;
}

// What the views of the shops tell their screens.
namespace Varek::EventHandler::Shop {

using Controller::Shop::ItemShopTopButtonType;
using Popup = Ref<View::Common::PopupView>;

class IItemShopTopEventHandler {
 public:
  virtual void OnTransitionItemShop(ItemShopTopButtonType type) = 0;
  virtual void OnClickLockCautionButton() = 0;
};

// Of what is on sale, some has a page that explains it.
class IItemShopEventHandler {
 public:
  virtual void OnItemShopAnnounceButtonClick(int announceMstId) = 0;
};

// Crystals and passes, for money.
class IItemShopCrystalEventHandler {
 public:
  virtual void OnBirthdayInputOk(const std::string& year, const std::string& month, const std::string& date,
                                 Popup popupView) = 0;
  virtual void OnBirthdayConfirmOkButton(DateTime birthday, bool isMinor, Popup popupView) = 0;
  virtual void OnPurchaseConfirmOkButton(Popup popupView) = 0;
  virtual void OnParentalConsentOkButton(Popup popupView) = 0;
  virtual void OnOverPurchaseAlertOkButton(bool check, Popup popupView) = 0;
  virtual void OnClickProduct(const HolvetGameLib::Product& product) = 0;
};

class IRefreshCoinHistoryEventHandler {
 public:
  virtual void OnClickRefreshCoinHistory() = 0;
};

// Things, for crystals, gold or other things. The payment types are those of ItemShopMstModel.
class IItemShopMainEventHandler {
 public:
  virtual void OnShowItemShopMainBuyPopup(const SpritePtr& itemIconImageSprite, int itemShopMstId,
                                          const std::string& limitCountStr) = 0;
  virtual void OnShowCrystalBuyPopup(int paymentType, const Ptr<Model::Item::ItemModel>& paymentItemModel) = 0;
  virtual void OnShowItemShopMainBuyConfirmationPopup(Ref<View::Shop::ItemShopMainBuyPopupView> popupView) = 0;
};

// Places for cards. The callback runs when they have been bought.
class IItemShopExtensionEventHandler {
 public:
  virtual void OnShowItemShopTopExtentionPopup(ItemShopTopButtonType type) = 0;
  virtual void OnItemShopTopExtentionButtonClick(ItemShopTopButtonType type, int addNum, Callback<> callback) = 0;
};

}  // namespace Varek::EventHandler::Shop

namespace Varek {
using EventHandler::Shop::IItemShopCrystalEventHandler;
using EventHandler::Shop::IItemShopEventHandler;
using EventHandler::Shop::IItemShopExtensionEventHandler;
using EventHandler::Shop::IItemShopMainEventHandler;
using EventHandler::Shop::IItemShopTopEventHandler;
using EventHandler::Shop::IRefreshCoinHistoryEventHandler;
}  // namespace Varek
