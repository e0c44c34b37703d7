/*
 * Declares the screen that sells card places, together with the small counter it fills from the
 * loaded cards. The initial data decides between hand and storage, and places and terms are worked
 * out from it at each call instead of being kept.
 */
#pragma once
#include "game/controller/shop/ShopScreen.h"
#include "game/event_handler/shop/ItemShopExpandInitialData.h"
#include "game/model/card/CardModel.h"
#include "game/view/shop/ItemShopExtensionViews.h"

namespace Varek::Controller::Shop {

// The screen "ItemShopExpand": more places for cards, at hand or in the warehouse.
class ItemShopExpandController : public ShopScreen, public IItemShopExtensionEventHandler {
 public:
  using InitialData = ItemShopExpandInitialData;

  // The player's cards of each kind.
  struct CardCountContainer {
    // A card adds to one of these at most; a type that fits none of them is left out.
    int weaponCardNum{}, protectorCardNum{}, nightmareCardNum{}, otherCardNum{};

    CardCountContainer() = default;
    explicit CardCountContainer(const Model::Card::CardModels& cards);
    int Of(ItemShopTopButtonType type) const;
  };

  void Initialize(const BaseInitialData& data) override;
  void OnShowItemShopTopExtentionPopup(ItemShopTopButtonType type) override;
  void OnItemShopTopExtentionButtonClick(ItemShopTopButtonType type, int addNum, Callback<> callback) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  void ShowKinds();
  Routine Buy(ItemShopTopButtonType type, int addNum, Callback<> callback);
  int GetMaxCardNum(ItemShopTopButtonType type) const;
  CardPlaceTerms Terms() const { return CardPlaceTerms::Of(initData.expandMaxCardInfo, initData.isStorage); }

  WIRED(Text, titleText);
  // One part for each entry of allCardPlaces, matched by index.
  WIRED_LIST(View::Shop::ItemShopExtensionPartsView, extensionParts, 4);
  InitialData initData;
  CardCountContainer cardCountContainer;
  // While this runs, another tap on buy is ignored.
  TaskHandle purchase;
};

}  // namespace Varek::Controller::Shop
