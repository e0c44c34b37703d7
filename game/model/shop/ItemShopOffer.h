#pragma once
#include "game/model/item/ItemModel.h"
#include "game/model/shop/ItemShopMstModel.h"

namespace Varek::Model::Shop {

// An entry of the item shop as the player finds it, with what he holds and has bought by then.
//
//   for (const auto& entry : ItemShopOffer::GetValidAndUniqueItem(entries, counters))
//     offers.push_back(ItemShopOffer::Of(entry, counters, *user));
struct ItemShopOffer {
  using PaymentType = ItemShopMstModel::PaymentType;

  ItemShopMstModel entry;
  std::vector<ItemShopDetailMstModel> contents;  // deleted ones count but aren't named
  int purchaseCount{};
  int funds{};             // of what the price is in
  Ptr<ItemModel> payItem;  // in which the price is, or which may take the place of crystals and gold; or none

  static ItemShopOffer Of(const ItemShopMstModel& entry, const Counters& counters, int gold);
  // What is on sale: a special offer that can still be bought takes the place of the normal one.
  static std::vector<ItemShopMstModel> GetValidAndUniqueItem(const std::vector<ItemShopMstModel>& entries,
                                                             const Counters& counters);
  // What can be bought first, by payment; limited before new before plain offers.
  static void SortByPriority(std::vector<ItemShopOffer>& offers);

  bool IsPaidWithItem() const { return entry.ItemPaymentType() == PaymentType::Item; }
  bool IsAffordable() const;
  int RemainingCount() const;  // the largest number without a limit
  bool StillBuyable() const { return RemainingCount() != 0; }
  bool HasSeveralContents() const;  // of one thing the name says it
  // "Ember CakeX5", with a small X.
  std::vector<std::string> ContentLines() const;
};

}  // namespace Varek::Model::Shop

namespace Varek {
using Model::Shop::ItemShopOffer;
}  // namespace Varek
