/*
 * Turns the entries of a medal series into the offers that a list shows to this player. The
 * constructor indexes the screen's data by id: exchanges made, items held, cards and jobs owned,
 * and the rank. All drops what isn't offered, has Of build the rest and sorts them. Of sets the
 * plain fields and then hands the same offer to TellPeriod and TellPossession, the latter
 * branching by the kind of object. The indexes are filled only in the constructor, so what is
 * added to the data later doesn't reach them.
 */
#include "game/view/medal_trade/MedalExchangeOffers.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::MedalTrade {

using Offer = MedalExchangeOffer;
using enum MedalTradeMstModel::MedalResetType;

namespace {

// What a row says of an entry's time and limit, by the way in which the limit begins anew.
struct LimitTexts {
  MedalTradeMstModel::MedalResetType resetType;
  TextKey permanent, withEnd, times;
};
// TellPeriod searches these rows by resetType, so their order is free, but a type without a row
// gets neither period nor times.
constexpr LimitTexts limitTexts[] = {{NoReset, {20931}, {20932}, {20937}},
                                     {DayReset, {20934}, {20933}, {20938}},
                                     {MonthReset, {20936}, {20935}, {20939}}};

constexpr TextKey possessionNumber{51376}, possessionLimitBreak{51377};
constexpr TextKey jobOwned{51378}, jobOwnedWithLevel{52855}, jobNotOwned{51379};
constexpr TextKey lessThanUserLevel{51380}, moreThanUserLevel{51381};
constexpr TextKey warningOfUnits{938801};
constexpr const char* infoWarningMessage = "※{0}";
constexpr std::string_view daysLeftColor = "#B42F00";

// A missing key yields a shared default: 0 for a count, null for a Ptr, an empty holding for a
// card. It lets const methods look things up without inserting, which operator[] would do.
const auto& ValueOf(const auto& map, int key) {
  static const typename std::remove_cvref_t<decltype(map)>::mapped_type none{};
  const auto found = map.find(key);
  return found == map.end() ? none : found->second;
}

}  // namespace

MedalExchangeOffers::MedalExchangeOffers(const MedalTradeMainInitialData& data) : data(data) {
  // emplace keeps the first value if an id comes twice; counts of the same id are not added up.
  for (const auto& count : data.medalTradeDataModelList)
    exchangedCounts.emplace(count->medalTradeMstId, MedalTradeDataModelRepository::GetCountData(count));
  for (const auto& item : data.itemDataModelList)
    heldItems.emplace(item->itemMstId, ItemDataModelRepository::GetNumData(item));
  // Both lists feed the same holdings. Two copies at hand with limit breaks 1 and 3 and one in
  // storage with 2 make a count of 3 and a limit break of 3.
  for (const auto* cards : {&data.cardModelList, &data.storageCardModelList})
    for (const auto& card : *cards) {
      CardHolding& holding = heldCards[card->CardUniqueId()];
      holding.count++;
      holding.limitBreakCount = std::max(holding.limitBreakCount, card->LimitBreakCount());
    }
  for (const auto& job : data.characterModelList) ownedJobs.emplace(job->CharacterMstId(), job);
  // Without an own user the rank stays 0, and LockText then treats the player as below any
  // positive level.
  if (const auto player = UserModelRepository::GetOwn()) rank = player->level;
}

std::string MedalExchangeOffers::NameOf(const MedalTradeMstModel& entry) {
  // A name given to the entry itself wins over that of the object it brings.
  return entry->name.empty() ? ObjectModel::GetObjectName(entry->objectType, entry->objectId) : entry->name;
}

// --- What is offered

int MedalExchangeOffers::Remaining(const MedalTradeMstModel& entry) const {
  // An entry that has no count yet is taken as exchanged 0 times.
  return entry.ComputeRemaining(ValueOf(exchangedCounts, entry->medalTradeMstId));
}

int MedalExchangeOffers::TotalRemaining() const {
  int total = 0;
  for (const auto& entry : data.selectedMedalTradeMstList) total += Remaining(entry);
  return total;
}

std::vector<Offer> MedalExchangeOffers::All() const {
  std::vector<Offer> all;
  for (const auto& entry : data.selectedMedalTradeMstList)
    if (IsOffered(entry)) all.push_back(Of(entry));
  // false sorts before true, so what can still be exchanged comes first, then the lower priority
  // number. Priorities 5 and 3 that are open and 1 that is used up come out as 3, 5, 1. Equal keys
  // keep the order of the series.
  std::ranges::stable_sort(
      all, {}, [](const Offer& offer) { return std::pair(!offer.StillExchangeable(), offer.entry->priority); });
  return all;
}

bool MedalExchangeOffers::IsOffered(const MedalTradeMstModel& entry) const {
  if (!entry.IsValid() || entry.ValidButCannotExchangeFurther(Remaining(entry))) return false;
  // An item needs a master to be offered, and an arcana must also be of use to the player.
  if (ObjectModel::IsItemObject(entry->objectType)) {
    const auto item = itemMasters.Find(entry->objectId);
    return item && (!item.IsArcanaItem() || IsArcanaOfUse(item));
  }
  if (!ObjectModel::IsBattleCharacterMultiple(entry->objectType)) return true;
  // A unit is offered only if the screen's data lists it and the player doesn't have it yet; one
  // that isn't in the list is dropped as well.
  const auto unit = std::ranges::find(data.battleCharacterMultipleModelList, entry->objectId,
                                      [](const auto& unit) { return unit->BattleCharacterMultipleMstId(); });
  return unit != data.battleCharacterMultipleModelList.end() && !(*unit)->IsUserDataExists();
}

bool MedalExchangeOffers::IsArcanaOfUse(const ItemMstModel& item) const {
  // One arcana in stock is enough to hide the offer, whatever the job's state.
  if (ValueOf(heldItems, item->itemMstId) > 0) return false;
  const auto job = OwnedJob(item->limitBreakCharacterMstId);
  // Equal counts still pass: for an arcana of limit break 2, a job at 2 keeps the offer and a job
  // at 3 loses it. Without the job it stays.
  return !job || job->LimitBreakCount() <= item->limitBreakCount;
}

Ptr<CharacterModel> MedalExchangeOffers::OwnedJob(int characterMstId) const {
  return ValueOf(ownedJobs, characterMstId);
}

// --- What a row says

Offer MedalExchangeOffers::Of(const MedalTradeMstModel& entry) const {
  Offer offer{.entry = entry,
              .remaining = Remaining(entry),
              .objectType = entry->objectType,
              .objectId = entry->objectId,
              .name = NameOf(entry),
              .lock = LockText(entry)};
  // Reads offer.entry and offer.remaining, so both have to be set by now.
  TellPeriod(offer);
  TellPossession(offer);
  // Asks the entry, not the offer, because TellPossession may have exchanged the offer's object
  // type for that of a card.
  const bool isUnit = ObjectModel::IsBattleCharacterMultiple(entry->objectType);
  // Has to follow TellPeriod, which would otherwise write the text again.
  if (isUnit) offer.times.clear();
  // The entry's own warning takes the place of the general one for units.
  if (!entry->warningMessage.empty()) {
    offer.warning = Format(LocalizationManager::LocalizeScript(infoWarningMessage), entry->warningMessage);
  } else if (isUnit) {
    offer.warning = warningOfUnits();
  }
  return offer;
}

void MedalExchangeOffers::TellPeriod(Offer& offer) {
  const auto& entry = offer.entry;
  const auto texts = std::ranges::find(limitTexts, entry.ResetType(), &LimitTexts::resetType);
  // For an unknown type the offer just keeps its period and times empty; the row is still made.
  if (texts == std::end(limitTexts)) return Log::Warning("不明のリセットタイプ：{}", entry->resetType);
  offer.times = texts->times(offer.remaining);
  const int most = entry->maxTradeCount;
  // The times line counts what remains, while the period names the full limit, and that only for
  // limits that reset. An entry with an end shows the days left if it never resets, else its first
  // and last day.
  if (entry.IsPermanent()) {
    offer.period = entry.DontReset() ? texts->permanent() : texts->permanent(most);
  } else if (entry.DontReset()) {
    offer.period = texts->withEnd(DateUtil::CreateDaysLeftText(entry.GetEndTime(), false, daysLeftColor));
  } else {
    offer.period = texts->withEnd(LocalizeUtils::WriteDay(entry.GetStartTime(), DateUtil::DateFormat),
                                  LocalizeUtils::WriteDay(entry.GetEndTime(), DateUtil::DateFormat), most);
  }
}

std::string MedalExchangeOffers::LockText(const MedalTradeMstModel& entry) const {
  // With a value of 30, moreThanUserLevel locks ranks up to 29 and opens at 30, while
  // lessThanUserLevel is open up to 29 and locks from 30 on. An empty text means that nothing is
  // locked.
  const int value = entry->validValue;
  if (entry.ValidCondition() == MedalTradeValidCondition::moreThanUserLevel && rank < value)
    return moreThanUserLevel(value);
  if (entry.ValidCondition() == MedalTradeValidCondition::lessThanUserLevel && rank >= value)
    return lessThanUserLevel(value);
  return {};
}

// --- What the player has of it already

void MedalExchangeOffers::TellPossession(Offer& offer) const {
  const int type = offer.objectType, id = offer.objectId;
  if (ObjectModel::IsCardObject(type)) return TellCard(offer, id);
  if (ObjectModel::IsItemObject(type)) offer.possession = ItemText(id);
  // Items end here too, with the text just set; only reward sets go on.
  if (!ObjectModel::IsRewardSetObject(type)) return;
  const auto members = RewardSetMstModelRepository::GetBySetMstId(id);
  // The first member's type stands for the whole set, and a set without members counts as unknown.
  const auto setType = members.empty() ? RewardSetType::UnknownSet : RewardSetType(members[0]->rewardSetType);
  if (setType == RewardSetType::JobAndCardSet) return TellJobAndCard(offer, members);
  // Unknown sets may be tried as well, since ArcanaSetText checks the members itself and returns
  // an empty text if they don't fit.
  if (setType == RewardSetType::UnknownSet || setType == RewardSetType::ArcanaSet)
    offer.possession = ArcanaSetText(members);
}

void MedalExchangeOffers::TellCard(Offer& offer, int cardMstId) const {
  // Holdings are kept by cardUniqueId, so the master id has to be translated first. Masters that
  // share a unique id share one count.
  const auto card = data.cardMstContainer->CardMstModelList().Find(cardMstId);
  if (!card) return;
  const CardHolding& holding = ValueOf(heldCards, card->cardUniqueId);
  offer.possession = possessionNumber(ToStringExtand::ToStringWithComma(holding.count));
  // The limit break is that of the best copy; at 0 the line is left empty.
  if (card.CanLimitBreakCard() && holding.limitBreakCount > 0)
    offer.limitBreak = possessionLimitBreak(holding.limitBreakCount);
}

std::string MedalExchangeOffers::ItemText(int itemMstId) const {
  const auto item = itemMasters.Find(itemMstId);
  if (!item || item.IsChatStampItem()) return {};
  // Items tied to a job tell whether the player has that job instead of how many he holds.
  if (item.IsArcanaItem()) return JobText(item->limitBreakCharacterMstId, true);
  if (item.IsJobAwakenedItem()) return JobText(item->jobAwakeningCharacterMstId, false);
  return possessionNumber(ToStringExtand::ToStringWithComma(ValueOf(heldItems, itemMstId)));
}

std::string MedalExchangeOffers::JobText(int characterMstId, bool withLevel) const {
  const auto job = OwnedJob(characterMstId);
  if (!job) return jobNotOwned();
  return withLevel ? jobOwnedWithLevel(job->Level(), job->MaxLevel()) : jobOwned();
}

// Two different arcana, that is: both belong to one job.
std::string MedalExchangeOffers::ArcanaSetText(const std::vector<RewardSetMstModel>& members) const {
  // Members that are no items are left out before counting, so two arcana along with a card are
  // still a pair.
  std::vector<ItemMstModel> items;
  for (const auto& member : members)
    if (const auto item = itemMasters.Find(member->objectId); item && ObjectModel::IsItemObject(member->objectType))
      items.push_back(item);
  // The same arcana twice is no pair. The job is read from the first one only.
  const bool isPair = items.size() == 2 && std::ranges::all_of(items, &ItemMstModel::IsArcanaItem) &&
                      items[0]->itemMstId != items[1]->itemMstId;
  return isPair ? JobText(items[0]->limitBreakCharacterMstId, true) : "";
}

// Who has the job looks for the card.
void MedalExchangeOffers::TellJobAndCard(Offer& offer, const std::vector<RewardSetMstModel>& members) const {
  // Takes the first member of a kind, or end() if there is none; more members of that kind are
  // ignored.
  const auto first = [&](bool (*isKind)(int)) {
    return std::ranges::find_if(members, [=](const auto& member) { return isKind(member->objectType); });
  };
  const auto job = first(ObjectModel::IsCharacterObject), card = first(ObjectModel::IsCardObject);
  // Unless both are there, nothing is told and the icon stays that of the set.
  if (job == members.end() || card == members.end()) return;
  TellCard(offer, (*card)->objectId);
  // TellCard writes nothing for a card without a master; then the job's line stands alone, with no
  // blank line above it.
  if (!offer.possession.empty()) offer.possession += "\n";
  offer.possession += JobText((*job)->objectId, false);
  if (!OwnedJob((*job)->objectId)) return;
  // Replaces the icon only; the entry and the name remain those of the set.
  offer.objectType = (*card)->objectType;
  offer.objectId = (*card)->objectId;
}

}  // namespace Varek::View::MedalTrade
