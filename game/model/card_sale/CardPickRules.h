#pragma once
#include <map>

#include "game/model/card/CardListTypes.h"
#include "game/model/card/CardModel.h"

namespace Varek::Model::User {
class UserModel;
}

// What the sale and the three screens of the storage work out about the cards that they list.
namespace Varek::Model::CardSale {

// The tab of materials has all that is no weapon, protector or nightmare.
CardModels CardsOfTab(const CardModels& cards, CollectionObjectType tab);

// The places for one tab's cards, at hand or in the storage.
struct Slots {
  int taken{}, size{};
  int limit{};  // up to which the size can be expanded

  static Slots AtHand(const CardModels& owned, CollectionObjectType tab, const User::UserModel& user);
  static Slots InStorage(const CardModels& stored, CollectionObjectType tab, const User::UserModel& user);

  bool HasRoomAfter(size_t picks) const { return taken + static_cast<int>(picks) < size; }
  bool CanExpand() const { return size != limit; }
};
// The places at hand that the royal pass adds while it is valid.
int RoyalPassSlots(CollectionObjectType tab, const User::UserModel& user);

// Counts by item master id, with the gold under CardSaleConfig::GoldItemIndex. Cards that give no item count under 0.
using GiftItemList = std::map<int, int>;
GiftItemList YieldOf(const CardModels& cards);
bool HasHighRarity(const CardModels& cards);

// The cards that are least missed, as many as one sale takes; never a locked one.
CardModels Recommendation(const CardModels& cards, CollectionObjectType tab);
// Among materials it also holds for low ones that aren't made to be sold, though these are not recommended.
bool OffersRecommendation(const CardModels& cards, CollectionObjectType tab);

// The units of an item up to the one that brings the gold to its limit.
int UnitsUpToGoldLimit(int owned, int price, int gold, int goldLimit);

}  // namespace Varek::Model::CardSale

namespace Varek {
using Model::CardSale::GiftItemList;
}
