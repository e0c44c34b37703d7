/*
 * Exchanges medals for jobs, gear slots and other goods, with a limit for each entry. The player
 * has one row per entry with its count, and CountsOf brings the rows up to date when they are
 * read, by comparing their last update with the start of the current day or month. Exchange runs
 * its checks first, then takes the medals, delivers, and finally updates the row. Checks against
 * the limit have to go through CountsOf, because a raw row may still hold an old count.
 */
#include "game/config/ObjectType.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "game/net/medal_trade/MedalTradeApi.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::MedalTrade;
using enum MedalTradeMstModel::MedalResetType;

namespace {

constexpr const char* presentComment = "From the Toll House";

const MedalTradeMstRecord* EntryOf(World& world, int medalTradeMstId) {
  return world.Master().Find(&MedalTradeMstRecord::medalTradeMstId, medalTradeMstId);
}

// Limits begin anew at Japan's midnight; the earliest date-time for one that never does.
DateTime WindowStart(World& world, const MedalTradeMstRecord& entry) {
  const DateTime today = world.Now().Date();
  if (entry.resetType == static_cast<int>(DayReset)) return today;
  // On March 15 this goes back 14 days to March 1. With the earliest date-time no update lies
  // before the window, so the count isn't reset.
  return entry.resetType == static_cast<int>(MonthReset) ? today.AddDays(1 - today.Day()) : DateTime();
}

// The end of the window that WindowStart begins: on March 15 it is March 16 for a daily entry and
// April 1 for a monthly one. An entry without resets gives its own end time.
DateTime ResetTimeOf(World& world, const MedalTradeMstRecord& entry) {
  if (entry.resetType == static_cast<int>(NoReset)) return entry.endTime;
  const DateTime start = WindowStart(world, entry);
  return entry.resetType == static_cast<int>(DayReset) ? start.AddDays(1) : start.AddMonths(1);
}

// Finds the row or adds one with a count of zero. Adding may move the other rows, so references to
// them shouldn't be held across a call.
MedalTradeDataRecord& RowOf(Player& player, const MedalTradeMstRecord& entry) {
  auto& counts = player.All<MedalTradeDataRecord>();
  const auto found = std::ranges::find(counts, entry.medalTradeMstId, &MedalTradeDataRecord::medalTradeMstId);
  if (found != counts.end()) return *found;
  return counts.emplace_back(MedalTradeDataRecord{.medalTradeDataId = static_cast<int>(counts.size()) + 1,
                                                  .medalTradeMstId = entry.medalTradeMstId,
                                                  .userId = player.account.userId,
                                                  .createdTime = player.world.Now()});
}

// Whoever is with the player already counts as exchanged.
std::vector<MedalTradeDataRecord>& CountsOf(Player& player) {
  // RowOf may add rows here, so this loop has to be finished before the one over the rows starts.
  for (const auto& entry : player.world.Master().All<MedalTradeMstRecord>())
    if (entry.objectType == static_cast<int>(ObjectType::Character) && FindJob(player, entry.objectId))
      RowOf(player, entry).count = entry.maxTradeCount;
  auto& counts = player.All<MedalTradeDataRecord>();
  for (MedalTradeDataRecord& row : counts) {
    row.updatedTime = player.world.Past(row.updatedTime);
    const auto* entry = EntryOf(player.world, row.medalTradeMstId);
    // A daily row last updated on the 14th at 23:50 is set to zero when read on the 15th. Exchange
    // therefore has to write the update time along with the count, or the next read would drop
    // what it added. Rows without an entry are left alone.
    if (entry && row.updatedTime < WindowStart(player.world, *entry)) row.count = 0;
  }
  return counts;
}

// Used for both a series and its entries, which name these fields alike. Both ends are exclusive.
template <class Row>
bool IsOpen(World& world, const Row& row) {
  return !row.isDeleted && row.startTime < world.Now() && world.Now() < row.endTime;
}

bool IsFor(Player& player, const MedalTradeMstRecord& entry) {
  const int rank = UserDataOf(player).level;
  // With a value of 30, the first condition admits ranks up to 29 and the second admits 30 and
  // above, the value itself included. Conditions not listed here leave the exchange open to
  // everyone.
  switch (static_cast<MedalTradeValidCondition>(entry.validCondition)) {
    case MedalTradeValidCondition::lessThanUserLevel: return rank < entry.validValue;
    case MedalTradeValidCondition::moreThanUserLevel: return rank >= entry.validValue;
    case MedalTradeValidCondition::goldRoyalUser: return HoldsPass(player, RoyalUserType::Gold);
    case MedalTradeValidCondition::none: break;
  }
  return true;
}

// Reads through CountsOf, so resets and jobs the player already has are taken into account. No row
// means zero.
int TimesUsed(Player& player, int medalTradeMstId) {
  const auto& counts = CountsOf(player);
  const auto found = std::ranges::find(counts, medalTradeMstId, &MedalTradeDataRecord::medalTradeMstId);
  return found == counts.end() ? 0 : found->count;
}

// Jobs and gear slots arrive at once, all else through the present box. The result is a job that the player lacked.
int Deliver(Player& player, const MedalTradeMstRecord& entry, int num) {
  const auto type = static_cast<ObjectType>(entry.objectType);
  // Both kinds skip the present box, so the player has them as soon as the exchange is answered.
  if (type != ObjectType::Character && type != ObjectType::EquipmentSetFrame) {
    PutPresent(player, entry.objectType, entry.objectId, entry.num * num, presentComment);
    return 0;
  }
  const Given given = GiveObject(player, entry.objectType, entry.objectId, entry.num * num);
  return type == ObjectType::Character && given.isNew ? entry.objectId : 0;
}

const Handler counts(MedalTradeApi::GetMedalTradeDataUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  return GetMedalTradeDataRes{.medalTradeData = CountsOf(player),
                              .isGoldRoyalUser = HoldsPass(player, RoyalUserType::Gold),
                              .goldRoyalValidTime = PassEndOf(player, RoyalUserType::Gold)};
});

ExchangeItemRes Exchange(Player& player, const ExchangeItemReq& request) {
  const auto* entry = EntryOf(player.world, request.medalTradeMstId);
  Require(entry, "There is no such exchange.");
  const auto* series =
      player.world.Master().Find(&MedalTradeSeriesMstRecord::medalTradeSeriesMstId, entry->medalTradeSeriesMstId);
  // An exchange needs its series open as well as itself; the null test guards the dereference.
  Require(series && IsOpen(player.world, *series) && IsOpen(player.world, *entry), "This exchange is over.");
  Require(IsFor(player, *entry), "This exchange isn't open to you.");
  Require(request.num >= 1, "Exchange at least one.");
  // Subtracting from the limit avoids adding to a request number that could be huge. With a limit
  // of 5 and 3 used, 2 pass and 3 don't.
  Require(request.num <= entry->maxTradeCount - TimesUsed(player, entry->medalTradeMstId),
          "You can't exchange that many.");
  // In 64 bits, since 300 medals times 10,000,000 would overflow an int. The comparison with the
  // medals held then makes the cast below fit.
  const int64_t medals = int64_t{entry->medalNum} * request.num;
  Require(medals <= CountOf(player, series->itemMstId), "You don't have enough medals.");
  ExchangeItemRes answer{.success = true};
  // An exchange that costs nothing takes nothing, and the answer's item data stays at its default.
  if (medals > 0) answer.itemData = TakeItem(player, series->itemMstId, static_cast<int>(medals));
  answer.releaseCharacterMstId = Deliver(player, *entry, request.num);

  // TimesUsed has already applied any reset, so the new number can simply be added.
  MedalTradeDataRecord& count = RowOf(player, *entry);
  count.count += request.num;
  count.resetTime = ResetTimeOf(player.world, *entry);
  count.updatedTime = player.world.Now();
  CountDeed(player, Deed::medalExchange, entry->medalTradeMstId, request.num);
  // Copied once all fields of the row are set.
  answer.medalTradeData = count;
  answer.userData = UserDataOf(player);
  return answer;
}

const Handler exchange(MedalTradeApi::ExchangeItemUrl, [](const ExchangeItemReq& request, Player& player) {
  return OrRefusal(&ExchangeItemRes::message, [&] { return Exchange(player, request); });
});

}  // namespace
}  // namespace Standin
