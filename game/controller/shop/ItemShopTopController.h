#pragma once
#include "game/controller/shop/ShopScreen.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/net/shop/ItemShopRecords.h"
#include "game/view/shop/ItemShopTopView.h"

namespace Varek::Controller::Shop {

// The screen "ItemShopTop": the doors to all shops but the medals' exchange. What was paid and never arrived is
// delivered as the player comes by.
class ItemShopTopController : public ShopScreen, public IItemShopTopEventHandler {
 public:
  void OnTransitionItemShop(ItemShopTopButtonType type) override;
  void OnClickLockCautionButton() override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  RoutineOf<bool> Load();
  void ShowDoors();
  void ShowBadges();

  WIRED(Text, titleText);
  WIRED(View::Shop::ItemShopTopView, itemShopTopView);
  WIRED(View::Shop::ItemShopTopButtonView, royalUserServiceButton);
  WIRED(View::Shop::ItemShopTopButtonView, extensionButton);
  WIRED(View::Shop::StorageDoor, storageButton);

  Model::Shop::Counters itemShopCountDataModelList;
  ExpandMaxCardInfoRes expandMaxCardInfo;
};

}  // namespace Varek::Controller::Shop
