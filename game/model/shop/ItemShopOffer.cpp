/*
 * Gathers what the shop shows of an entry: its contents, the purchases so far and what the player
 * can pay with. Of reads the funds once, so an offer has to be made again after they change.
 * GetValidAndUniqueItem chooses among the entries themselves, while SortByPriority orders offers
 * already made from them.
 */
#include "game/model/shop/ItemShopOffer.h"

#include <algorithm>
#include <limits>

#include "game/config/ObjectType.h"
#include "game/config/shop/ShopDefine.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::Shop {

static Ptr<ItemModel> PayItemOf(const ItemShopMstModel& entry) {
  // While this content is blocked no entry has a pay item, so an entry paid with items has funds
  // of 0.
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockVozCrystalCanUse)) return {};
  const auto item = ItemModelRepository::GetByItemMstId(entry->payItemId);
  return item && item->IsValid() ? item : nullptr;
}

ItemShopOffer ItemShopOffer::Of(const ItemShopMstModel& entry, const Counters& counters, int gold) {
  ItemShopOffer offer{.entry = entry,
                      .contents = ItemShopDetailMstModelRepository::GetListBy(
                          &Data::Mst::ItemShopDetailMstRecord::itemShopMstId, entry->itemShopMstId),
                      .purchaseCount = entry.GetPurchaseCount(counters),
                      .payItem = PayItemOf(entry)};
  // The gold passed in counts only for Money; the other two kinds look up their own funds.
  switch (entry.ItemPaymentType()) {
    case PaymentType::Coin: offer.funds = UserModel::Coin(); break;
    case PaymentType::Money: offer.funds = gold; break;
    case PaymentType::Item: offer.funds = offer.payItem ? offer.payItem->Count() : 0; break;
  }
  return offer;
}

std::vector<ItemShopMstModel> ItemShopOffer::GetValidAndUniqueItem(const std::vector<ItemShopMstModel>& entries,
                                                                   const Counters& counters) {
  std::vector<ItemShopMstModel> specials, normals;
  for (const auto& entry : entries)
    if (entry.IsValid() && entry.CanBuy(counters)) (entry.IsLimited() ? specials : normals).push_back(entry);
  // Taken before normal entries join the same vector, so each normal one is compared with the
  // specials alone. A special for normal 5 with normals 5 and 6 gives the special and 6. A special
  // that is invalid or used up was left out above, so its normal entry shows again.
  const size_t specialCount = specials.size();
  for (const auto& normal : normals) {
    const auto replaces = [&](const auto& special) { return special->normalItemShopMstId == normal->itemShopMstId; };
    if (std::none_of(specials.begin(), specials.begin() + static_cast<ptrdiff_t>(specialCount), replaces))
      specials.push_back(normal);
  }
  return specials;
}

void ItemShopOffer::SortByPriority(std::vector<ItemShopOffer>& offers) {
  const auto order = [](const ItemShopOffer& offer) {
    const int urgency = offer.entry.IsLimited() ? 0 : offer.entry.IsNew() ? 1 : 2;
    // False sorts before true, so what can still be bought comes first. Then follow the payment
    // type, special before new before the rest, and the lower priority number. Offers equal in all
    // four keep their order.
    return std::tuple(!offer.StillBuyable(), offer.entry->paymentType, urgency, offer.entry->priority);
  };
  std::ranges::stable_sort(offers, {}, order);
}

bool ItemShopOffer::IsAffordable() const {
  const int price = entry->price;
  if (IsPaidWithItem()) return payItem && funds >= price;
  // The pay item can replace coins or money at the same price, but the two aren't added up: at a
  // price of 300, 100 coins and 300 items are enough, 100 coins and 200 items aren't.
  return funds >= price || (payItem && payItem->Count() >= price);
}

int ItemShopOffer::RemainingCount() const {
  // Without a limit the largest int is returned, so callers must not add to it. A limit of 5 with
  // 2 purchases leaves 3.
  return entry.IsNoLimitCount() ? std::numeric_limits<int>::max() : entry->limitNumber - purchaseCount;
}

bool ItemShopOffer::HasSeveralContents() const {
  // Compares by value even if the constant is signed and the size isn't.
  return std::cmp_greater_equal(contents.size(), ShopDefine::MinimumBonusCountToShow);
}

std::vector<std::string> ItemShopOffer::ContentLines() const {
  // Deleted contents give no line, so there can be fewer lines than contents.
  std::vector<std::string> lines;
  for (const auto& content : contents)
    if (!content->isDeleted)
      lines.push_back(Format(ShopDefine::ItemShopBonusLimitStr,
                             ObjectModel::GetObjectName(content->objectType, content->objectId), content->quantity));
  return lines;
}

}  // namespace Varek::Model::Shop
