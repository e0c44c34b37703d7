/*
 * Lists the presents of a player and hands them out. A Receipt serves one request: it takes the
 * presents one after another, picks a way of giving by the type of the object, and learns from
 * each way how many were taken. From that number it decides what is marked as received and what
 * stays in the box. All the ways write to one shared answer, so its lists and sums cover the whole
 * request.
 */
#include <algorithm>

#include "common/util/DateUtil.h"
#include "game/config/ObjectType.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/model/common/ObjectModel.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "standin/card/ReceivedCards.h"
#include "standin/player/Deeds.h"
#include "standin/player/RewardNames.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::PresentBox;
using Data::Storage::CardStorageDataRecord;

namespace {

// Both ends belong to the range, so cards 397, 398 and 399 count as made for sale whatever their
// rarity.
constexpr int firstCardForSale = 397, lastCardForSale = 399, crystalsForOwnedItem = 100;
// Chests once held cards that no player can use. Items that are worth as much come in their place.
constexpr std::pair<int, int> itemsForCards[] = {{402, 401}, {403, 405}};
// Cards from there come as presents only when no slot was left for them.
constexpr std::string_view givenAtOnce[] = {"From a quest", "From a search", "From the Hall of Doors"};
constexpr int gold = static_cast<int>(ObjectType::Money), freeCrystals = static_cast<int>(ObjectType::FreeCoin);

// One call for presents. Each of its ways of taking something gives how many were taken.
class Receipt {
 public:
  Receipt(Player& player, bool toStorage)
      : player(player),
        master(player.world.Master()),
        options(player.One<Net::Http::Config::GetPushNotificationConfigRes>()),
        toStorage(toStorage) {}

  ReceivePresentRes Of(const std::vector<int>& presentDataIds) {
    // New jobs are told from old ones by their place: with 5 before and 7 after, the rows at 5 and
    // 6 are new. This needs jobs to be added at the end and none to be removed meanwhile.
    const size_t jobsBefore = JobsOf(player).size();
    for (const int id : presentDataIds) Receive(id);
    const auto& jobs = JobsOf(player);
    for (size_t i = jobsBefore; i < jobs.size(); i++)
      answer.releaseCharacterMstIdList.push_back(jobs[i].characterMstId);
    // Read last, so that it shows the money and points after all the presents.
    answer.userData = UserDataOf(player);
    return answer;
  }

 private:
  // Giving may put presents into the box, so none is held on to meanwhile.
  PresentBoxDataRecord* Waiting(int id) {
    auto& box = PresentsOf(player);
    const auto found = std::ranges::find(box, id, &PresentBoxDataRecord::presentDataId);
    // A received present stays in the list with a receivedDataId other than 0 and is treated here
    // like a missing one. The pointer is good only until the box changes, so ask again after
    // giving.
    return found == box.end() || found->receivedDataId != 0 ? nullptr : &*found;
  }

  // Of a present that fits in part, the rest stays in the box.
  void Receive(int id) {
    // Unknown and already received ids are passed over without an error, so an id sent twice can't
    // give a whole present twice.
    if (!Waiting(id)) return;
    // This has to be a copy, because Take may add rows to the box and so move the one it came
    // from.
    const PresentBoxDataRecord present = *Waiting(id);
    const DateTime now = player.world.Now();
    // The start of the epoch stands for no end date. A present whose end is exactly now can still
    // be taken.
    if (!DateUtil::IsEpochStart(present.truncateDate) && present.truncateDate < now) {
      answer.isTruncateDateOverData = true;
      return;
    }
    const RewardsFrom source(player, present.comment);
    const size_t gains = answer.gainList.size();
    const int taken = Take({present.objectType, present.objectId, present.num});
    // Counts presents, not pieces: a set that adds three lines to gainList raises this by one.
    // Cards that were sold and books that were used up add no line there and don't count.
    answer.gainCount += answer.gainList.size() > gains;
    if (taken == 0) return;
    // Of 10 pieces with room for 4, the old row keeps 6 and goes on waiting, and a new row of 4
    // becomes the received one. The line below finds that row with back(), so PutPresent has to
    // add it at the end.
    if (taken < present.num) {
      Waiting(id)->num -= taken;
      PutPresent(player, present.objectType, present.objectId, taken, present.comment);
    }
    PresentBoxDataRecord& received = taken < present.num ? PresentsOf(player).back() : *Waiting(id);
    // Anything but 0 marks the row as received, and its own id serves for that.
    received.receivedDataId = received.presentDataId;
    received.receivedTime = now;
    CountDeed(player, Deed::gainPresent);
  }

  // A card or item that the master tables don't know gives 0, so its present stays in the box. All
  // other types go to Give, except sets holding something that is of use only once, which are
  // taken apart and come back here part by part.
  int Take(const ReceiveList& thing) {
    if (ObjectModel::IsCardObject(thing.objectType))
      if (const auto* card = master.Find(&CardMstRecord::cardMstId, thing.objectId)) return TakeCard(thing, *card);
    if (ObjectModel::IsItemObject(thing.objectType))
      if (const auto* item = master.Find(&ItemMstRecord::itemMstId, thing.objectId)) return TakeItems(thing, *item);
    if (ObjectModel::IsRewardSetObject(thing.objectType) && IsOfUseOnce(thing.objectId)) return TakeParts(thing);
    const bool isKnown = !ObjectModel::IsCardObject(thing.objectType) && !ObjectModel::IsItemObject(thing.objectType);
    return isKnown ? Give(thing) : 0;
  }

  int TakeCard(const ReceiveList& thing, const CardMstRecord& card) {
    // Comes before the question of sale, so a replaced card is never sold, and its item is given
    // directly even when storage was asked for.
    for (const auto& [cardMstId, itemMstId] : itemsForCards)
      if (card.cardMstId == cardMstId) return Give({static_cast<int>(ObjectType::Item), itemMstId, thing.num});
    const bool isMadeForSale = card.cardMstId >= firstCardForSale && card.cardMstId <= lastCardForSale;
    // Both comparisons go by the numeric order of the enums, so a new value below these limits
    // would become common too.
    const bool isCommon =
        card.rarity <= static_cast<int>(CardRarity::C) && card.cardType <= static_cast<int>(CardType::Art);
    const bool isForSale = isMadeForSale || (isCommon && !toStorage);  // who stores a card wants to keep it
    // Without the player's option nothing is sold, not even the cards made for sale.
    if (options.isGainPresentAutoSale && isForSale) return Sell(thing, card.defaultSellPrice);
    return toStorage ? Store(thing, card) : Give(thing);
  }

  int Sell(const ReceiveList& thing, int price) {
    // Only as many are sold as the purse has room for in full: at a price of 30 for 10 cards, room
    // for 100 gives 100 / 30 = 3 sold, and 7 stay in the box. A price of 0 skips the division and
    // lets all of them go for nothing.
    const int sold = price > 0 ? RoomFor(player, gold, 0, price * thing.num) / price : thing.num;
    // The flag is only ever raised, so a later present that fits doesn't hide an earlier failure.
    answer.isMoneyReceivedFailure |= sold < thing.num;
    if (sold == 0) return 0;
    GiveObject(player, gold, 0, price * sold);
    answer.sellList.push_back({thing.objectType, thing.objectId, sold});
    answer.sumSellCardPrice += price * sold;
    return sold;
  }

  int Store(const ReceiveList& thing, const CardMstRecord& card) {
    // Cards missing from the table and types beyond Art share shelf 0.
    const auto shelfOf = [&](int cardMstId) {
      const auto* row = master.Find(&CardMstRecord::cardMstId, cardMstId);
      return row && row->cardType <= static_cast<int>(CardType::Art) ? row->cardType : 0;
    };
    const auto& user = UserDataOf(player);
    // The shelf number is the index here, so the order must follow the numbers of the card types,
    // and Art must not be above 3.
    const int places[] = {user.maxStorageOtherCard, user.maxStorageCard, user.maxStorageProtector,
                          user.maxStorageNightMare};
    auto& warehouse = player.All<CardStorageDataRecord>();
    const int shelf = shelfOf(card.cardMstId);
    const auto taken = std::ranges::count(warehouse, shelf, [&](const auto& row) { return shelfOf(row.cardMstId); });
    // Each shelf has its own limit. With 50 places and 48 taken, 2 of 5 cards are stored; a shelf
    // that is already over its limit gives 0, not a negative number.
    const int stored = std::clamp(places[shelf] - static_cast<int>(taken), 0, thing.num);
    int lastId = 0;
    // New ids continue from the highest in use, not from the number of rows, so gaps left by
    // removed rows can't lead to duplicates.
    for (const auto& row : warehouse) lastId = std::max(lastId, row.cardStorageDataId);
    for (int i = 0; i < stored; i++) {
      // The card is first received like any other, then copied into the warehouse and dropped from
      // the player's own cards. This relies on ReceiveCard adding exactly one card at the end.
      warehouse.push_back({ReceiveCard(player, card.cardMstId), ++lastId});
      CardsOf(player).pop_back();
    }
    answer.isCardReceivedFailure |= stored < thing.num;
    Note(thing, stored);
    return stored;
  }

  int TakeItems(const ReceiveList& thing, const ItemMstRecord& item) {
    switch (static_cast<ItemType>(item.type)) {
      case ItemType::AddJobExp: return options.isGainPresentJobExpAutoUse ? UseJobBooks(thing, item) : Give(thing);
      case ItemType::CharacterLimitBreak: {
        // An item with a limitBreakCount of 2 counts as used once the job stands at 3 or more.
        // Without the job it can't have been used.
        const auto* job = FindJob(player, item.limitBreakCharacterMstId);
        return GiveOnce(thing, job && job->limitBreakCount > item.limitBreakCount,
                        answer.exchangeLimitBreakItemFreeCoin);
      }
      case ItemType::JobAwakened: {
        const auto* job = FindJob(player, item.jobAwakeningCharacterMstId);
        return GiveOnce(thing, job && job->isJobAwakening, answer.exchangeJobAwakeningItemFreeCoin);
      }
      default: return Give(thing);
    }
  }

  // Books whose points would be more than a player can have come as they are.
  int UseJobBooks(const ReceiveList& thing, const ItemMstRecord& book) {
    constexpr int64_t mostPoints = 1'000'000'000;
    int& points = UserDataOf(player).characterPoint;
    // Multiplied in 64 bits, so that the limit is checked before an int could overflow. With
    // 999,999,000 points, two books worth 600 each would make 1,000,000,200, so both are given as
    // items and none is used.
    const int64_t worth = static_cast<int64_t>(book.effectValue) * thing.num;
    if (points + worth > mostPoints) {
      answer.isExpItemUseFailure = true;
      return Give(thing);
    }
    points += static_cast<int>(worth);
    answer.sumJobExp += static_cast<int>(worth);
    answer.useJobExpItemList.push_back(thing);
    return thing.num;
  }

  // Of what is of use only once, further ones become crystals.
  int GiveOnce(const ReceiveList& thing, bool wasUsed, int& crystals) {
    // Has to be asked before anything is given, as the first piece would make the count 1.
    const bool isNew = !wasUsed && CountOf(player, thing.objectId) == 0;
    if (isNew) Give({thing.objectType, thing.objectId, 1});
    // Three pieces of something new give one item and 2 * 100 = 200 crystals; if it was owned or
    // used before, they give 300.
    const int exchanged = (thing.num - isNew) * crystalsForOwnedItem;
    if (exchanged > 0) Give({freeCrystals, 0, exchanged});
    crystals += exchanged;
    return thing.num;
  }

  bool IsOfUseOnce(int setMstId) const {
    // One such item among the parts is enough to have the whole set taken apart, since only Take
    // applies the rule for further pieces.
    return std::ranges::any_of(master.All<RewardSetMstRecord>(), [&](const RewardSetMstRecord& part) {
      if (part.setMstId != setMstId || !ObjectModel::IsItemObject(part.objectType)) return false;
      const auto* item = master.Find(&ItemMstRecord::itemMstId, part.objectId);
      const auto type = item ? static_cast<ItemType>(item->type) : ItemType();
      return type == ItemType::CharacterLimitBreak || type == ItemType::JobAwakened;
    });
  }

  // Each as if it had come alone. What there is no room for stays in the box.
  int TakeParts(const ReceiveList& set) {
    for (const auto& part : master.All<RewardSetMstRecord>()) {
      if (part.setMstId != set.objectId) continue;
      // Three sets with 2 of a part make 6. If 4 of them fit, the other 2 become a present of
      // their own, which is why the set itself can be reported as wholly taken.
      const int num = part.num * set.num, taken = Take({part.objectType, part.objectId, num});
      if (taken < num) PutPresent(player, part.objectType, part.objectId, num - taken, "The rest of a set");
    }
    return set.num;
  }

  int Give(const ReceiveList& thing) {
    const auto [type, id, num] = thing;
    const Given given = GiveObject(player, type, id, num);
    if (given.keptBack > 0) FailureOf(type) = true;
    // What was turned into crystals is listed as crystals, with the thing itself beside them only
    // if it was new, and then as one piece. A set is always listed by its parts.
    if (given.crystals == 0 || ObjectModel::IsRewardSetObject(type)) {
      Note(thing, num - given.keptBack);
    } else {
      Note(thing, given.isNew);
      Note({freeCrystals}, given.crystals);
    }
    const bool isUnit = type == static_cast<int>(ObjectType::BattleCharacterMultiple);
    (isUnit ? answer.exchangeBattleCharacterMultipleFreeCoin : answer.exchangeCharacterFreeCoin) += given.crystals;
    return num - given.keptBack;
  }

  bool& FailureOf(int objectType) {
    if (ObjectModel::IsCardObject(objectType)) return answer.isCardReceivedFailure;
    // Whatever is neither a card nor gold is reported as an item.
    return objectType == gold ? answer.isMoneyReceivedFailure : answer.isItemReceivedFailure;
  }

  // A set is listed by what is in it.
  void Note(const ReceiveList& thing, int num) {
    // Goes down into sets within sets, multiplying on the way: a part of 2 in a set taken 3 times
    // is listed as 6. No set may contain itself.
    if (num == 0) return;
    if (!ObjectModel::IsRewardSetObject(thing.objectType))
      return answer.gainList.push_back({thing.objectType, thing.objectId, num});
    for (const auto& part : master.All<RewardSetMstRecord>())
      if (part.setMstId == thing.objectId) Note({part.objectType, part.objectId}, part.num * num);
  }

  Player& player;
  MasterData& master;
  const Net::Http::Config::GetPushNotificationConfigRes options;
  const bool toStorage;
  ReceivePresentRes answer;
};

GetPresentDataRes ListOf(Player& player) {
  GetPresentDataRes answer;
  // Each present is copied, so the words added to the comment reach the client but not the box.
  for (auto present : PresentsOf(player)) {
    if (ObjectModel::IsCardObject(present.objectType) && std::ranges::count(givenAtOnce, present.comment))
      present.comment += " (your slots were full)";
    (present.receivedDataId == 0 ? answer.presentData : answer.gainPresentData).push_back(present);
  }
  return answer;
}

}  // namespace

static const Handler list(PresentBoxApi::GetPresentDataUrl,
                          [](const BriscEmptyReq&, Player& player) { return ListOf(player); });

static const Handler history(PresentBoxApi::GetPresentHistoryDataUrl, [](const GetPresentDataReq&, Player& player) {
  return GetPresentDataRes{.gainPresentData = ListOf(player).gainPresentData};
});

static const Handler gain(PresentBoxApi::GainPresentUrl, [](const ReceivePresentReq& request, Player& player) {
  return Receipt(player, request.sendCardStorageFlag).Of(request.presentDataId);
});

}  // namespace Standin
