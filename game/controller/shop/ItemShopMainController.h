#pragma once
#include "game/controller/shop/ShopScreen.h"
#include "game/view/shop/ItemShopMainBuyPopupView.h"
#include "game/view/shop/ItemShopPartView.h"

namespace Varek::Controller::Shop {

// The screen "ItemShopMain": things for crystals, gold or other things. What the player has comes from the stores each
// time, as he may have spent it elsewhere.
class ItemShopMainController : public ShopScreen, public IItemShopMainEventHandler {
 public:
  using InitialData = ItemShopMainInitialData;

  void Initialize(const BaseInitialData& data) override { hasInitialData = data.As<InitialData>(); }

  void OnShowItemShopMainBuyPopup(const SpritePtr& itemIconImageSprite, int itemShopMstId,
                                  const std::string& limitCountStr) override;
  void OnShowCrystalBuyPopup(int paymentType, const Ptr<ItemModel>& paymentItemModel) override;
  void OnShowItemShopMainBuyConfirmationPopup(Ref<ItemShopMainBuyPopupView> popupView) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  RoutineOf<bool> LoadHoldings();
  Routine ShowOffers();
  Routine Buy(Ref<ItemShopMainBuyPopupView> popupView);

  WIRED(View::Shop::ItemShopListView, itemShopListView);
  bool hasInitialData = false;
  std::vector<ItemShopOffer> offers;
  TaskHandle purchase;
};

}  // namespace Varek::Controller::Shop
