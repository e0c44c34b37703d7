/*
 * Sells shop offers and extra room for cards. A purchase of goods is checked, paid, put in the
 * present box and then counted, in that order, so that a refusal leaves no count behind. The
 * counters start anew when they are read, not at a set time, which is why reads go through
 * CountersOf. Room for cards is sold in steps by Expand, which serves both the normal boxes and
 * storage.
 */
#include "game/event_handler/shop/CardPlaces.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/shop/ItemShopApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

// What crystals, gold and items buy: goods, and places for cards.
namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::Shop;
using Counter = ItemShopCountDataRecord;
using Korvo::BriscEmptyReq;

namespace {

constexpr const char* presentComment = "From the shop";

// --- Goods

using enum ItemShopMstModel::CountLimitType;
using enum ItemShopMstModel::PaymentType;

bool Has(const ItemShopMstRecord& entry, ItemShopMstModel::CountLimitType limit) {
  return entry.countLimitType == static_cast<int>(limit);
}
// The day on which the counted purchases are over: today, or the offer's last one.
std::string DayOf(Player& player, const ItemShopMstRecord& entry) {
  return (Has(entry, DailyLimitCount) ? player.world.Now() : entry.endTime).ToString("yyyyMMdd");
}

// One for each entry that was ever bought. A daily one begins anew with each of Japan's days, and another one when the
// offer comes again.
std::vector<Counter>& CountersOf(Player& player) {
  auto& counters = player.All<Counter>();
  for (Counter& counter : counters) {
    const auto* entry = player.world.Master().Find(&ItemShopMstRecord::itemShopMstId, counter.itemShopMstId);
    // Counters whose entry no longer exists stay in the list with their count.
    if (!entry) continue;
    // The exchange stores the current day and hands back the former one. A daily counter last seen
    // on "20240310" is set to zero when read on "20240311". Other entries use the day of their end
    // time, so their count falls to zero when that end moves to another day.
    const std::string day = DayOf(player, *entry), last = std::exchange(counter.dailyKey, day);
    if (!last.empty() && last != day) counter.purchaseCount = 0;  // older counters may have no day yet
  }
  return counters;
}

// Adds a counter when there is none. The reference points into the player's list, so it shouldn't
// be kept while further counters are added.
Counter& CounterOf(Player& player, const ItemShopMstRecord& entry) {
  auto& counters = CountersOf(player);
  const auto found = std::ranges::find(counters, entry.itemShopMstId, &Counter::itemShopMstId);
  if (found != counters.end()) return *found;
  // The id is taken from the size before the new one is added: the first counter gets 1.
  return counters.emplace_back(Counter{.itemShopCountDataId = static_cast<int>(counters.size()) + 1,
                                       .userId = player.account.userId,
                                       .itemShopMstId = entry.itemShopMstId,
                                       .dailyKey = DayOf(player, entry),
                                       .createdTime = player.world.Now()});
}

// Unlike CounterOf, this adds nothing, so a purchase that is refused leaves no empty counter.
int BoughtOf(Player& player, const ItemShopMstRecord& entry) {
  const auto& counters = CountersOf(player);
  const auto found = std::ranges::find(counters, entry.itemShopMstId, &Counter::itemShopMstId);
  return found == counters.end() ? 0 : found->purchaseCount;
}

void CheckOffer(Player& player, const ItemShopMstRecord& entry, int count) {
  const DateTime now = player.world.Now();
  // Both ends are exclusive.
  Require(!entry.isHidden && !entry.isDeleted && entry.startTime < now && now < entry.endTime, "This offer is over.");
  Require(count >= 1, "Buy at least one.");
  // The sum has 64 bits because the count comes from the request and may be huge. With a limit of
  // 5 and 3 bought, 2 more pass and 3 are refused.
  Require(Has(entry, NoLimitCount) || int64_t{BoughtOf(player, entry)} + count <= entry.limitNumber,
          "You can't buy that many.");
}

void PayWithItem(Player& player, int itemMstId, int num) {
  const auto* item = player.world.Master().Find(&ItemMstRecord::itemMstId, itemMstId);
  // The item has to exist and not have ended yet.
  Require(item && player.world.Now() < item->endTime, "This can't be paid with an item.");
  TakeItem(player, itemMstId, num);
}

void PayWithGold(Player& player, int gold) {
  Require(UserDataOf(player).money >= gold, "You don't have enough gold.");
  UserDataOf(player).money -= gold;
}

// Refuses whoever can't, and changes nothing then.
void Pay(Player& player, const ItemShopMstRecord& entry, int count, bool isUsePayItem) {
  // An unlimited offer accepts any positive count, so the product may exceed an int: 2,000,000
  // times 2,000 is 4,000,000,000 and is refused before the cast.
  const int64_t price = int64_t{entry.price} * count;
  Require(price <= std::numeric_limits<int>::max(), "Nobody has that much.");
  const int cost = static_cast<int>(price);
  // A free offer is done here, before its payment type or payment item matters.
  if (cost == 0) return;
  const auto type = static_cast<ItemShopMstModel::PaymentType>(entry.paymentType);
  // The player's choice to pay with an item goes before the entry's own payment type; the cost is
  // then the number of items.
  if (type == Item || isUsePayItem) return PayWithItem(player, entry.payItemId, cost);
  // Payment types other than items and gold are paid in gems, given to ChangeGems as a negative
  // amount.
  if (type == Money)
    PayWithGold(player, cost);
  else
    ChangeGems(player, -cost, entry.name);
}

const Handler counters(ItemShopApi::getItemShopCountDataUrl, [](const BriscEmptyReq&, Player& player) {
  return GetShopItemCountDataRes{CountersOf(player)};
});

const Handler buy(ItemShopApi::buyItemUrl, [](const ShopBuyItemReq& request, Player& player) {
  const auto* entry = player.world.Master().Find(&ItemShopMstRecord::itemShopMstId, request.itemShopMstId);
  // Has to stop the request when the entry is null, as all that follows dereferences it.
  Require(entry, "There is no such offer.");
  CheckOffer(player, *entry, request.purchaseCount);
  Pay(player, *entry, request.purchaseCount, request.isUsePayItem);
  // An offer may hold several contents, and each becomes its own present. A quantity of 10 bought
  // 3 times arrives as 30.
  for (const auto& content : player.world.Master().All<ItemShopDetailMstRecord>())
    if (content.itemShopMstId == entry->itemShopMstId && !content.isDeleted)
      PutPresent(player, content.objectType, content.objectId, content.quantity * request.purchaseCount,
                 presentComment);
  // The counter is raised after payment, and the answer copies it once it is up to date.
  Counter& counter = CounterOf(player, *entry);
  counter.purchaseCount += request.purchaseCount;
  counter.updatedTime = player.world.Now();
  return ShopBuyItemRes{.success = true, .userData = UserDataOf(player), .itemShopCountData = counter};
});

// --- Places for cards

using Controller::Shop::CardPlaces;
using Controller::Shop::CardPlaceTerms;

// A step is the same for all kinds of cards, and so is the most that they can have.
ExpandMaxCardInfoRes TermsOf(World& world) {
  // A copy, so putting in the two limits doesn't alter the configuration it came from.
  ExpandMaxCardInfoRes terms = world.config.One<ExpandMaxCardInfoRes>();
  const auto& limits = world.config.One<Net::Http::Config::GetConfigRes>().cardExpandConfig.value();
  terms.expandMaxCardInfo.maxCardNumLimit = limits.maxCardNumLimit;
  terms.expandMaxStorageCardInfo.maxStorageCardNumLimit = limits.maxStorageCardNumLimit;
  return terms;
}

ExpandMaxCardNumRes Expand(Player& player, const ExpandMaxCardNumReq& request, bool isStorage) {
  return OrRefusal(&ExpandMaxCardNumRes::message, [&] {
    const auto* places = CardPlaces::Of(ItemShopTopButtonType(request.cardType));
    Require(places, "There is no such box.");
    Require(request.addNum >= 1, "Buy at least one.");
    const auto step = CardPlaceTerms::Of(TermsOf(player.world), isStorage);
    // The place terms name a field of the user data through a pointer to member. The reference
    // makes the addition below change the player's record directly.
    int& size = UserDataOf(player).*places->In(isStorage);
    // Rounds up, so that the last step may pass the limit. With a limit of 103, a size of 95 and
    // steps of 5, (8 + 4) / 5 allows 2 steps and the box ends at 105. At 103 or above the result
    // is zero or less.
    const int64_t stepsLeft = (int64_t{step.limit} - size + step.places - 1) / step.places;
    Require(request.addNum <= stepsLeft, "This box can't grow that much.");
    // Paid before the box grows, so a refused payment leaves its size alone. The check above has
    // already bounded the number of steps.
    ChangeGems(player, -step.price * request.addNum, isStorage ? "Storage slots" : "Card slots");
    size += step.places * request.addNum;
    return ExpandMaxCardNumRes{.success = true, .userData = UserDataOf(player)};
  });
}

const Handler terms(ItemShopApi::getExpandCardConfigUrl,
                    [](const BriscEmptyReq&, Player& player) { return TermsOf(player.world); });

const Handler expand(ItemShopApi::expandMaxCardNumUrl,
                     [](const ExpandMaxCardNumReq& request, Player& player) { return Expand(player, request, false); });
// Differs from the handler above just in the flag, which selects the storage field, limit and
// label.
const Handler expandStorage(ItemShopApi::expandMaxStorageCardNumUrl,
                            [](const ExpandMaxCardNumReq& request, Player& player) {
                              return Expand(player, request, true);
                            });

}  // namespace
}  // namespace Standin
