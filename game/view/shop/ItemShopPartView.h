/*
 * Declares the item shop's list and its rows. ItemShopListView holds the offers and their icons
 * and is the list's source: it answers by index how many cells there are, how high one is and what
 * it holds. ItemShopPartView shows a single offer and keeps a copy of it, which its getters read
 * when one of its two buttons is pressed.
 */
#pragma once
#include <map>

#include "engine/ui/control/ListView.h"
#include "game/model/shop/ItemShopOffer.h"
#include "game/view/shop/ShopRow.h"

namespace Varek::View::Shop {

class ItemShopBuyPopupButton : public BaseButton<IItemShopMainEventHandler> {
  void Execute(IItemShopMainEventHandler& controller) override;
};
// In place of the other one when the player has too little.
class ItemShopCrystalShopTransitionPopupButton : public BaseButton<IItemShopMainEventHandler> {
  void Execute(IItemShopMainEventHandler& controller) override;
};

// A row of the item shop.
class ItemShopPartView : public ShopRow {
 public:
  // Can be called again with another offer, as it sets the texts, badges and buttons anew
  // whichever way they stood.
  void SetUI(const ItemShopOffer& offer, const SpritePtr& icon);
  float HeightFor(const ItemShopOffer& offer) const;

  int ItemShopMstId() const { return offer.entry->itemShopMstId; }
  ItemShopOffer::PaymentType PaymentType() const { return offer.entry.ItemPaymentType(); }
  // An offer priced in crystals or gold can carry a payItem as well, as another way to pay. That
  // one is held back here and the result is null.
  Ptr<ItemModel> PaymentItemModel() const { return offer.IsPaidWithItem() ? offer.payItem : nullptr; }
  SpritePtr ItemShopIconImageSprite() const { return itemShopIconImage->Sprite(); }
  const std::string& itemShopNumberLimitStr() const { return itemShopNumberLimitText->GetText(); }

  static std::string DeadlineText(DateTime end);

 private:
  void SetPrice();
  void SetLimits();

  WIRED(Image, priceIconImage);
  WIRED(Text, bonusPartText);
  WIRED(ItemShopBuyPopupButton, buyButtonObj);
  WIRED(ItemShopCrystalShopTransitionPopupButton, crystalShopButtonObj);
  WIRED(Image, greyoutForeground);
  AUTHORED(float, height, 196);
  AUTHORED(float, bonusLineHeight, 27);

  ItemShopOffer offer;
  PictureLoad priceIconLoad;
};

// All that is on sale, and a last line below it.
class ItemShopListView : public Component, public IListSource {
 public:
  void SetBuyItemTitle();
  void SetHeaderText(const std::string& text) { headerText->SetText(text); }
  void SetHeaderFontSize(int size) { headerText->SetFontSize(static_cast<float>(size)); }
  void SetEmptyListText() { emptyListText->GetObject().SetActive(true); }
  Routine LoadIcons(std::vector<ItemShopOffer> list);  // one after another, before the list shows
  void ShowOffers(std::vector<ItemShopOffer> list);    // in this order; the player keeps his place

  // One more than the offers, for the last line: five offers take cells 0 to 4 and the line takes
  // 5. Without offers the line is cell 0.
  int CellCount(ListView& list) override { return static_cast<int>(offers.size()) + 1; }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  // Compares int and size_t by value, without the sign conversion that == would make.
  bool IsLast(int index) const { return std::cmp_equal(index, offers.size()); }

  WIRED(Text, headerText);
  WIRED(ListView, itemShopScrollView);
  WIRED_TEMPLATE(ItemShopPartView, rowTemplate);
  WIRED_TEMPLATE(Text, lastRowTemplate);
  WIRED(Text, emptyListText);
  AUTHORED(float, lastRowHeight, 80);
  std::vector<ItemShopOffer> offers;
  // LoadIcons holds a reference to an entry while it waits, so entries must not move when others
  // are added; std::map guarantees that.
  std::map<int, SpritePtr> icons;  // by itemShopMstId
};

}  // namespace Varek::View::Shop
