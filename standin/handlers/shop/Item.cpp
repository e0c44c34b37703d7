/*
 * Answers the requests to list, use, sell and boost with items. Using and selling first run a
 * check that gives a refusal text, and holdings change only when that text is empty. CheckHolding
 * is the common base of the checks, so an unknown, missing or expired item is refused the same way
 * everywhere. Boosts go through StartBoosts, whether one or several are asked for, and the list of
 * running boosts is tidied whenever RunningBoosts is called.
 */
#include <algorithm>
#include <map>
#include <set>

#include "common/util/DateUtil.h"
#include "game/config/ObjectType.h"
#include "game/model/card/CardTypes.h"
#include "game/model/item/ItemTypes.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/item/ItemApi.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Item;

namespace {

// Why something is refused; empty when it isn't.
using Refusal = std::string;

// Null for an unknown id. Functions that dereference the result at once depend on CheckHolding
// having passed before.
const ItemMstRecord* MasterOf(Player& player, int itemMstId) {
  return player.world.Master().Find(&ItemMstRecord::itemMstId, itemMstId);
}

// Multiplies in 64 bits and caps the result, so 50,000 times 30,000 gives 1,000,000,000 instead of
// 1,500,000,000. The cap also leaves room to add two capped values: 2,000,000,000 still fits an
// int. There is no lower bound, so counts have to be checked before.
int Worth(int each, int num) {
  constexpr int64_t most = 1'000'000'000;
  return static_cast<int>(std::min(static_cast<int64_t>(each) * num, most));
}

// Both ends are exclusive, and an infinite end time counts as no end.
bool IsValid(const ItemMstRecord& item, DateTime now) {
  return item.startTime < now && (now < item.endTime || DateUtil::IsInfinite(item.endTime));
}

// The count has 64 bits because CheckUses passes sums of several request entries. The null test
// has to come first, as the last line dereferences the item.
Refusal CheckHolding(Player& player, int itemMstId, int64_t num) {
  const auto* item = MasterOf(player, itemMstId);
  if (!item) return "There is no such item.";
  if (num < 1 || num > CountOf(player, itemMstId)) return "You don't have that many.";
  return IsValid(*item, player.world.Now()) ? "" : "This item has expired.";
}

// Removes the boosts that are over from the player's own records and returns that same list, so
// callers can write through the reference. A boost that ends exactly now is over.
std::vector<BoostItemRecord>& RunningBoosts(Player& player) {
  auto& boosts = player.All<BoostItemRecord>();
  std::erase_if(boosts, [now = player.world.Now()](const auto& boost) { return boost.endTime <= now; });
  return boosts;
}

// Usable boost items pass unless a boost in the given list excludes their effect. The list is a
// parameter so that StartBoosts can test against boosts it has only planned so far.
bool IsAllowed(const ItemMstRecord& item, const std::vector<BoostItemRecord>& running) {
  return item.canUse && item.type == static_cast<int>(ItemType::Boost) &&
         std::ranges::none_of(running, [&](const auto& boost) {
           return Model::Item::AreExclusiveBoosts(ItemEffectType(item.effectType), ItemEffectType(boost.effectType));
         });
}

// All of them or none; gives what is left of their items. Each takes the place of a running one with its effect.
std::vector<ItemDataRecord> StartBoosts(Player& player, const std::vector<int>& itemMstIds) {
  const DateTime now = player.world.Now();
  // A copy, so that a refusal halfway through the ids leaves the stored boosts and the items as
  // they are.
  std::vector<BoostItemRecord> boosts = RunningBoosts(player);
  std::set<int> effects;
  for (const int id : itemMstIds) {
    const auto* item = MasterOf(player, id);
    // The order matters: CheckHolding refuses unknown ids before the item is dereferenced. The set
    // refuses a second item with the same effect, which would otherwise replace the first and
    // waste it. It also stops an id from appearing twice, so checking for one held item is enough.
    if (!CheckHolding(player, id, 1).empty() || !IsAllowed(*item, boosts) || !effects.insert(item->effectType).second)
      return {};
    // Since boosts also holds those added earlier in this loop, each later item is checked against
    // them as well.
    std::erase_if(boosts, [&](const auto& boost) { return boost.effectType == item->effectType; });
    boosts.push_back({.effectType = item->effectType,
                      .effectValue = item->effectValue,
                      .effectItemMstId = id,
                      .startTime = now,
                      .endTime = now + TimeSpan::FromSeconds(item->effectTime)});
  }
  // From here on nothing is refused by this function: the planned list replaces the stored one,
  // and then the items are taken.
  RunningBoosts(player) = std::move(boosts);
  std::vector<ItemDataRecord> left;
  for (const int id : itemMstIds) {
    left.push_back(TakeItem(player, id, 1));
    CountDeed(player, Deed::useItem, id);
  }
  return left;
}

// The others are lit where quests are chosen.
bool IsLitAnywhere(const ItemMstRecord& item) {
  // Counts how often the effect appears among the quest boosts; zero means that it can be started
  // from the item screen.
  return std::ranges::count(Model::Item::questBoostTypes, ItemEffectType(item.effectType)) == 0;
}

Refusal CheckUse(Player& player, int itemMstId, int64_t num) {
  // Has to pass first, because the item is dereferenced below without another null test.
  if (const Refusal refusal = CheckHolding(player, itemMstId, num); !refusal.empty()) return refusal;
  const auto& config = player.world.config.One<Net::Http::Config::GetConfigRes>().userConfig.value();
  const ItemMstRecord& item = *MasterOf(player, itemMstId);
  const UserDataRecord& user = UserDataOf(player);
  // An item that can't be used is treated as type None and so falls to the default refusal.
  switch (item.canUse ? static_cast<ItemType>(item.type) : ItemType::None) {
    case ItemType::StaminaRecover:
      // Only the present stamina is compared, not what it would become. With a maximum of 100 and
      // a factor of 2, a player at 199 may still use an item and end above 200, while one at 200
      // may not.
      return StaminaOf(player) < user.staminaMax * config.staminaOverRecover ? "" : "You can't hold any more AP.";
    case ItemType::AddExp: return user.level < config.userLevelMax ? "" : "Your rank can't rise any further.";
    case ItemType::AddJobExp:
    case ItemType::AddCharacterPoint: return "";
    // One at a time, because a second boost with the same effect would just replace the first.
    case ItemType::Boost: return num == 1 && IsLitAnywhere(item) ? "" : "This item can't be used here.";
    default: return "This item can't be used here.";
  }
}

// Job books give the points that the player then spends on a job of their choice.
ItemDataRecord Use(Player& player, int itemMstId, int num) {
  // Expects that CheckUse has passed, so the item exists.
  const ItemMstRecord& item = *MasterOf(player, itemMstId);
  // StartBoosts takes the item and counts the deed itself, so this has to return before the lines
  // below do both again.
  if (item.type == static_cast<int>(ItemType::Boost)) return StartBoosts(player, {itemMstId}).at(0);
  const int worth = Worth(item.effectValue, num);
  switch (static_cast<ItemType>(item.type)) {
    case ItemType::StaminaRecover: StaminaOf(player) += worth; break;
    case ItemType::AddExp: GiveExp(player, worth); break;
    case ItemType::AddJobExp:
    case ItemType::AddCharacterPoint:
      // Adds two amounts, then caps the sum through Worth with a factor of 1.
      UserDataOf(player).characterPoint = Worth(1, UserDataOf(player).characterPoint + worth);
      break;
    default: throw ApiError(refusedRequest, "This item can't be used here.");
  }
  CountDeed(player, Deed::useItem, itemMstId, num);
  return TakeItem(player, itemMstId, num);
}

// Adds up the counts for each id while checking. With 5 held, entries of 3 and 4 for the same item
// are checked as 3 and then 7, so the second is refused although each alone would pass.
Refusal CheckUses(Player& player, const UseMultiItemDataReq& request) {
  if (request.nums.empty() || request.nums.size() != request.itemMstIds.size()) return "Each item needs a count.";
  std::map<int, int64_t> sums;
  for (size_t i = 0; i < request.nums.size(); i++) {
    // Tested for each entry, since a sum could hide a negative count: 5 and then -2 would still
    // look like 3.
    if (request.nums[i] < 1) return "Each item needs a count.";
    const int id = request.itemMstIds[i];
    if (const Refusal refusal = CheckUse(player, id, sums[id] += request.nums[i]); !refusal.empty()) return refusal;
  }
  return "";
}

// Any of the answers that say which boosts run, and which may be started.
template <class Res>
Res WithBoosts(Player& player, Res answer) {
  // Filled first, because the loop below tests every item against this list.
  answer.boostItemList = RunningBoosts(player);
  // Goes through all known items, whether or not the player holds them.
  for (const auto& item : player.world.Master().All<ItemMstRecord>())
    if (IsValid(item, player.world.Now()) && IsAllowed(item, answer.boostItemList))
      answer.canUseBoostItemList.push_back({.itemMstId = item.itemMstId});
  return answer;
}

// Expired items are refused here too, through CheckHolding. Beyond that, an item needs a price
// above zero and a card type that may be sold.
Refusal CheckSale(Player& player, const ItemSellReq& request) {
  if (const Refusal refusal = CheckHolding(player, request.itemMstId, request.num); !refusal.empty()) return refusal;
  const ItemMstRecord& item = *MasterOf(player, request.itemMstId);
  return item.defaultSellPrice > 0 && !Model::Card::IsNotForSale(CardType(item.cardType)) ? ""
                                                                                          : "This item can't be sold.";
}

}  // namespace

static const Handler masters("/api/item/get_item_mst_list", [](const BriscEmptyReq&, Player& player) {
  return ItemMstListRes{player.world.Master().All<ItemMstRecord>()};
});

static const Handler holdings("/api/item/get_item_data_list",
                              [](const BriscEmptyReq&, Player& player) { return ItemDataListRes{ItemsOf(player)}; });

static const Handler use("/api/item/use_item_data", [](const UseItemDataReq& request, Player& player) {
  const Refusal refusal = CheckUse(player, request.itemMstId, request.num);
  // A refusal is a normal answer with a message, not an error.
  if (refusal.empty()) Use(player, request.itemMstId, request.num);
  return UseItemDataRes{.success = refusal.empty(), .message = refusal};
});

static const Handler useMany("/api/item/use_multi_item_data", [](const UseMultiItemDataReq& request, Player& player) {
  UseMultiItemDataRes answer{.message = CheckUses(player, request)};
  answer.success = answer.message.empty();
  // All entries were checked together before the first is used, and success in the loop's
  // condition keeps a refused request from using any.
  for (size_t i = 0; answer.success && i < request.nums.size(); i++)
    answer.itemDataList.push_back(Use(player, request.itemMstIds[i], request.nums[i]));
  answer.userData = UserDataOf(player);
  return answer;
});

static const Handler sell("/api/item/sell_item", [](const ItemSellReq& request, Player& player) {
  ItemSellRes answer{.message = CheckSale(player, request)};
  answer.success = answer.message.empty();
  if (answer.success) {
    answer.itemData = TakeItem(player, request.itemMstId, request.num);
    // The price for all of them is capped by Worth, so a large sale can't overflow.
    const int price = Worth(MasterOf(player, request.itemMstId)->defaultSellPrice, request.num);
    GiveObject(player, static_cast<int>(ObjectType::Money), 0, price);
    CountDeed(player, Deed::sale, request.itemMstId, request.num);
  }
  // Read after the sale, so that the answer shows the new amount of gold; a refused sale gets the
  // unchanged data.
  answer.userData = UserDataOf(player);
  return answer;
});

static const Handler boosts("/api/item/get_boost_item",
                            [](const BriscEmptyReq&, Player& player) { return WithBoosts(player, GetBoostItemRes()); });

static const Handler boost("/api/item/set_boost_item", [](const SetBoostItemReq& request, Player& player) {
  // Has to run before WithBoosts, whose lists should already reflect the new boost.
  const auto left = StartBoosts(player, {request.itemMstId});
  return WithBoosts(player, left.empty() ? SetBoostItemRes() : SetBoostItemRes{.success = true, .itemData = left[0]});
});

static const Handler boostMany("/api/item/set_multi_boost_item", [](const SetMultiBoostItemReq& request,
                                                                    Player& player) {
  // An empty result means failure, and so a request without any ids isn't a success either.
  const auto left = StartBoosts(player, request.itemMstIds);
  return WithBoosts(player, SetMultiBoostItemRes{.success = !left.empty(), .itemDataList = left});
});

static const Handler batches("/api/item/get_time_limited_item_data_list",
                             [](const GetTimeLimitReq& request, Player& player) {
                               // A copy, so the filter below shapes only the answer and the
                               // player's records keep their used and expired batches.
                               auto batches = player.All<TimeLimitedItemDataRecord>();
                               std::erase_if(batches, [&](const auto& batch) {
                                 return batch.itemMstId != request.itemMstId || batch.validTime < player.world.Now() ||
                                        batch.useNum >= batch.gainNum;
                               });
                               return GetTimeLimitRes{batches};
                             });

}  // namespace Standin
