/*
 * Gives players their rewards and keeps their items, presents, stamina and level. A gift goes
 * through GiveObject: RoomFor finds how many fit, Give hands those over by type, and the rest is
 * reported as keptBack for the caller to deal with. Sets take the same path part by part. What a
 * new player starts with lies in rows of its own until ItemsOf or PresentsOf moves it over, so
 * items and presents should be read through them. Crystal gifts carry a neutral reason that a
 * RewardsFrom replaces when it ends.
 */
#include <algorithm>
#include <utility>

#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/data/user/UserProfileRecords.h"
#include "game/model/common/ObjectModel.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/card/Decks.h"
#include "standin/card/ReceivedCards.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/RewardNames.h"
#include "standin/player/TimeLimitedItems.h"
#include "standin/quest/Quests.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using Data::Item::ItemDataRecord;

// What a new player begins with.
struct StartingItem {
  int itemMstId{}, num{};
  RECORD(StartingItem, itemMstId, num)
};

// Waits until the player has won wonQuests times; then PresentsOf moves it into the present box.
// hoursLeft runs from that moment.
struct StartingPresent {
  int objectType{}, objectId{}, num{};
  std::string comment;
  int hoursLeft{};  // 0: no deadline
  int wonQuests{};  // before it comes
  RECORD(StartingPresent, objectType, objectId, num, comment, hoursLeft, wonQuests)
};

namespace {

constexpr int crystalsForOwnedJob = 100;
// Marks a change of crystals whose source Give doesn't know. ~RewardsFrom looks for exactly this
// text, so a reason written on purpose must differ from it.
constexpr const char* unnamedSource = "Reward";

const Data::User::UserConfigValue& UserConfigOf(Player& player) {
  return player.world.config.One<Net::Http::Config::GetConfigRes>().userConfig.value();
}

template <class Row>
const Row& MasterOf(Player& player, int Row::* key, int id) {
  const Row* row = player.world.Master().Find(key, id);
  Require(row, "There is no such thing");
  return *row;
}

// There is one row per kind, made at the first change. Nothing here stops num from going below 0:
// TakeItem checks the count before it passes a negative change.
ItemDataRecord& ChangeItem(Player& player, int itemMstId, int change) {
  auto& items = player.All<ItemDataRecord>();
  const DateTime now = player.world.Now();
  auto item = std::ranges::find(items, itemMstId, &ItemDataRecord::itemMstId);
  if (item == items.end())
    item = items.insert(
        item, {.itemDataId = itemMstId, .userId = player.account.userId, .itemMstId = itemMstId, .createdTime = now});
  item->num += change;
  item->updatedTime = now;
  return *item;
}

// Weapons, protectors and nightmares have places of their own; all materials share theirs.
int BoxOf(Player& player, int cardMstId) {
  // The result is an index into places in FreePlacesFor, so the order there has to agree with
  // CardType. Types beyond Art share index 0.
  const int type = MasterOf(player, &CardMstRecord::cardMstId, cardMstId).cardType;
  return type <= static_cast<int>(CardType::Art) ? type : 0;
}

// Can be negative: if 130 cards lie in a box of 100 after the royal extra has run out, this gives
// -30, which RoomFor turns into 0.
int FreePlacesFor(Player& player, int cardMstId) {
  const auto& user = UserDataOf(player);
  const bool isRoyal = player.world.Now() < user.goldRoyalVaildTime;
  const int places[] = {user.maxOtherCard, user.maxCard + isRoyal * user.goldRoyalCardWeaponAdd,
                        user.maxProtector + isRoyal * user.goldRoyalCardProtectorAdd,
                        user.maxNightMare + isRoyal * user.goldRoyalCardNightMareAdd};
  const int box = BoxOf(player, cardMstId);
  // Held cards that the master data don't know are left out before BoxOf is asked, since it would
  // throw for them.
  const auto taken = std::ranges::count_if(CardsOf(player), [&](const auto& card) {
    return player.world.Master().Find(&CardMstRecord::cardMstId, card.cardMstId) &&
           BoxOf(player, card.cardMstId) == box;
  });
  return places[box] - static_cast<int>(taken);
}

std::vector<RewardSetMstRecord> PartsOfSet(Player& player, int setMstId) {
  auto parts = player.world.Master().All<RewardSetMstRecord>();
  std::erase_if(parts, [&](const auto& part) { return part.setMstId != setMstId; });
  return parts;
}

bool IsItem(int type) { return ObjectModel::IsItemObject(type) || ObjectModel::IsGuildItemObject(type); }

Given GiveCards(Player& player, int cardMstId, int num) {
  // Called for its effect, before the collection is measured: what it may add there must not make
  // this gift look new.
  CardsOf(player);
  const auto& collection = player.All<Data::Collection::CollectionDataRecord>();
  const size_t collected = collection.size();
  for (int i = 0; i < num; i++) ReceiveCard(player, cardMstId);
  CountDeed(player, Deed::getCard, cardMstId, num);
  return {.isNew = collection.size() > collected};
}

Given GiveItems(Player& player, int itemMstId, int num) {
  // ItemsOf first turns starting items into rows, so that those don't count as a new kind here. A
  // row that stands at 0 still counts as known.
  const size_t kinds = ItemsOf(player).size();
  ChangeItem(player, itemMstId, num);
  CountDeed(player, Deed::gainItem, itemMstId, num);
  return {.isNew = ItemsOf(player).size() > kinds};
}

// The first copy of something new is the thing itself and each further one is paid: 3 of a new job
// give 200 crystals, 3 of an owned one 300, a single new one none.
Given GiveCrystalsForCopies(Player& player, bool isNew, int num) {
  const int crystals = (num - isNew) * crystalsForOwnedJob;
  if (crystals > 0) ChangeGems(player, crystals, "In place of a job");
  return {.isNew = isNew, .crystals = crystals};
}

Given GiveJobs(Player& player, int characterMstId, int num) {
  const bool isNew = !FindJob(player, characterMstId);
  GiveJob(player, characterMstId);
  if (isNew) FollowDeckPower(player);  // its first ability helps all of the player's jobs
  return GiveCrystalsForCopies(player, isNew, num);
}

// Of what a player can have only once; false when they have it. The row's id, owner and master id come first in it.
template <class Row>
bool Grant(Player& player, int Row::* key, int id) {
  auto& rows = player.All<Row>();
  if (std::ranges::find(rows, id, key) != rows.end()) return false;
  rows.push_back({{}, static_cast<int>(rows.size()) + 1, player.account.userId, id, player.world.Now()});
  return true;
}

// It is the player's for good, also when it had been lent.
Given GiveStamp(Player& player, int chatStampMstId) {
  using Stamp = Data::ChatStampSetting::ChatStampDataListRecord;
  const bool isNew = Grant(player, &Stamp::chatStampMstId, chatStampMstId);
  // The search can't miss, as Grant has just added the row or found it there. A lent stamp thus
  // becomes lasting with isNew false.
  std::ranges::find(player.All<Stamp>(), chatStampMstId, &Stamp::chatStampMstId)->validTime = DateTime(2099, 12, 31);
  return {.isNew = isNew};
}

Given GiveSets(Player& player, int setMstId, int num) {
  Given all;
  for (const auto& part : PartsOfSet(player, setMstId)) {
    // Goes back through GiveObject so that each part is measured against the room left by the
    // parts before it. A part may itself be a set.
    const Given given = GiveObject(player, part.objectType, part.objectId, part.num * num);
    // Two parts of a set may have counted on the same places.
    if (given.keptBack) PutPresent(player, part.objectType, part.objectId, given.keptBack, "The rest of a set");
    all.isNew |= given.isNew;
    all.crystals += given.crystals;
  }
  return all;
}

// RoomFor gives 0 for these when the player has no guild, so they are kept back before Give could
// throw for the lack of one.
bool IsForGuild(int type) {
  return ObjectModel::IsGuildShipPt(type) || ObjectModel::IsGuildShipParts(type) ||
         ObjectModel::IsGuildShipPartsSeries(type) || type == static_cast<int>(ObjectType::typeGuildTitle);
}

// Expects num to be at least 1 and to fit, as GiveObject makes sure. The empty Given returned for
// gold, crystals and guild things means that nothing counts as new.
Given Give(Player& player, int type, int id, int num) {
  using Unit = Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord;
  switch (static_cast<ObjectType>(type)) {
    case ObjectType::Item:
    case ObjectType::RareItem:
    case ObjectType::GuildItem: return GiveItems(player, id, num);
    case ObjectType::Card:
    case ObjectType::RareCard: return GiveCards(player, id, num);
    case ObjectType::Character: return GiveJobs(player, id, num);
    case ObjectType::BattleCharacterMultiple:
      return GiveCrystalsForCopies(player, Grant(player, &Unit::battleCharacterMultipleMstId, id), num);
    case ObjectType::typeUserTitle:
      // Titles, like stamps, make no use of num: a second copy is neither kept nor paid for.
      return {.isNew = Grant(player, &Data::User::UserTitleDataRecord::userTitleMstId, id)};
    case ObjectType::ChatStamp: return GiveStamp(player, id);
    case ObjectType::RewardSet: return GiveSets(player, id, num);
    case ObjectType::Money: UserDataOf(player).money += num; return {};
    case ObjectType::EquipmentSetFrame:
      UserDataOf(player).additionalDeckNum += num;
      UserDataOf(player).maxDeckNum += num;
      return {};
    case ObjectType::CurrentCoin: ChangeGems(player, Gems{.charge = num}, unnamedSource); return {};
    case ObjectType::FreeCoin:
    case ObjectType::CompensationFreeCoin: ChangeGems(player, num, unnamedSource); return {};
    case ObjectType::typeGuildTitle: GiveGuildTitle(player.world, RequireOwnGuild(player), id); return {};
    case ObjectType::GuildShipPt: RequireOwnGuild(player).ship.fitted.guildShipPt += num; return {};
    case ObjectType::GuildShipParts: GiveShipParts(player.world, RequireOwnGuild(player).ship, {id}); return {};
    case ObjectType::GuildShipPartsSeries: GiveShipSeries(player.world, RequireOwnGuild(player).ship, id); return {};
    case ObjectType::RoomItem:
    case ObjectType::Pickup:
    case ObjectType::RareRoomItem: break;  // clients know neither their names nor their pictures
  }
  // Also reached by type numbers that have no case above, since RoomFor sets no limit for them.
  throw ApiError(refusedRequest, "There is no such thing");
}

}  // namespace

std::vector<ItemDataRecord>& ItemsOf(Player& player) {
  // The starting rows are emptied before the first is handed over, so a later call finds none and
  // nothing is given twice.
  for (const auto& item : std::exchange(player.All<StartingItem>(), {})) ChangeItem(player, item.itemMstId, item.num);
  auto& items = player.All<ItemDataRecord>();
  DropSpoiled(player, items);
  return items;
}

int CountOf(Player& player, int itemMstId) {
  const auto& items = ItemsOf(player);
  const auto item = std::ranges::find(items, itemMstId, &ItemDataRecord::itemMstId);
  return item == items.end() ? 0 : item->num;
}

ItemDataRecord TakeItem(Player& player, int itemMstId, int num) {
  // A num below 1 has to be refused here, since the minus sign below would turn a negative one
  // into a gift. CountOf has dropped spoiled items before the comparison.
  Require(num >= 1 && CountOf(player, itemMstId) >= num, "You don't have that many.");
  SpendBatches(player, itemMstId, num);
  return ChangeItem(player, itemMstId, -num);
}

int RoomFor(Player& player, int objectType, int objectId, int num) {
  // Types without a limit keep this value, so all of num fits.
  int room = num;
  if (IsItem(objectType))
    room = MasterOf(player, &ItemMstRecord::itemMstId, objectId).maxNum - CountOf(player, objectId);
  if (ObjectModel::IsCardObject(objectType)) room = FreePlacesFor(player, objectId);
  if (ObjectModel::IsGold(objectType)) room = UserConfigOf(player).moneyLimit - UserDataOf(player).money;
  if (IsForGuild(objectType) && !GuildOf(player)) room = 0;
  if (ObjectModel::IsRewardSetObject(objectType))
    for (const auto& part : PartsOfSet(player, objectId))
      if (part.num > 0)
        room = std::min(room, RoomFor(player, part.objectType, part.objectId, part.num * num) / part.num);
  return std::max(std::min(room, num), 0);
}

// With 5 to give and room for 3, 3 are handed over and keptBack is 2. What is kept back isn't put
// into the present box here; that is up to the caller.
Given GiveObject(Player& player, int objectType, int objectId, int num) {
  const int room = RoomFor(player, objectType, objectId, num);
  Given given = room > 0 ? Give(player, objectType, objectId, room) : Given();
  given.keptBack = std::max(num - room, 0);
  return given;
}

std::vector<Data::PresentBox::PresentBoxDataRecord>& PresentsOf(Player& player) {
  int won = 0;
  // Repeated wins count too: one stage cleared 3 times and another twice make 5.
  for (const auto& stage : player.All<StageProgress>()) won += stage.clearCount;
  std::erase_if(player.All<StartingPresent>(), [&](const StartingPresent& present) {
    if (won < present.wonQuests) return false;
    PutPresent(player, present.objectType, present.objectId, present.num, present.comment,
               present.hoursLeft ? player.world.Now() + TimeSpan::FromHours(present.hoursLeft) : DateTime());
    return true;
  });
  return player.All<Data::PresentBox::PresentBoxDataRecord>();
}

RewardsFrom::RewardsFrom(Player& player, std::string source)
    : player(player), source(std::move(source)), changesBefore(player.All<GemTransaction>().size()) {}

// Names the changes added since the constructor ran; other reasons, such as that for a copy of a
// job, stay. With one inside another, the inner ends first and names its own, which the outer then
// leaves alone.
RewardsFrom::~RewardsFrom() {
  auto& changes = player.All<GemTransaction>();
  for (size_t i = changesBefore; i < changes.size(); i++)
    if (changes[i].reason == unnamedSource) changes[i].reason = source;
}

std::string NameOfReward(World& world, int objectType, int objectId) {
  const auto nameIn = [&](auto key) {
    const auto* master = world.Master().Find(key, objectId);
    return master ? master->name : "";
  };
  switch (static_cast<ObjectType>(objectType)) {
    case ObjectType::Item:
    case ObjectType::RareItem:
    case ObjectType::GuildItem:
    case ObjectType::GuildShipPt: return nameIn(&ItemMstRecord::itemMstId);
    case ObjectType::Card:
    case ObjectType::RareCard: return nameIn(&CardMstRecord::cardMstId);
    case ObjectType::Money: return "Gold";
    case ObjectType::CurrentCoin:
    case ObjectType::FreeCoin:
    case ObjectType::CompensationFreeCoin: return "Magic Crystals";
    case ObjectType::Character: return nameIn(&CharacterMstRecord::characterMstId);
    case ObjectType::ChatStamp: return nameIn(&ChatStampMstRecord::chatStampMstId);
    case ObjectType::typeUserTitle: return nameIn(&UserTitleMstRecord::userTitleMstId);
    case ObjectType::typeGuildTitle: return nameIn(&GuildTitleMstRecord::guildTitleMstId);
    case ObjectType::GuildShipParts: return nameIn(&GuildShipPartsMstRecord::guildShipPartsMstId);
    case ObjectType::GuildShipPartsSeries: return nameIn(&GuildShipSeriesMstRecord::guildShipSeriesMstId);
    case ObjectType::BattleCharacterMultiple: {
      const auto* unit = world.Master().Find(&BattleCharacterMultipleMstRecord::battleCharacterMultipleMstId, objectId);
      return unit ? NameOfReward(world, static_cast<int>(ObjectType::Character), unit->characterMstId) : "";
    }
    case ObjectType::RewardSet: return "Item set";
    case ObjectType::EquipmentSetFrame: return "Gear set slot";
    case ObjectType::RoomItem:
    case ObjectType::Pickup:
    case ObjectType::RareRoomItem: break;
  }
  return "";
}

void PutPresent(Player& player, int objectType, int objectId, int num, const std::string& comment, DateTime deadline) {
  auto& presents = player.All<Data::PresentBox::PresentBoxDataRecord>();
  int lastId = 0;
  // One above the largest id rather than the count, so gaps do no harm: ids 1 and 4 give 5.
  for (const auto& present : presents) lastId = std::max(lastId, present.presentDataId);
  presents.push_back({.presentDataId = lastId + 1,
                      .objectType = objectType,
                      .objectId = objectId,
                      .num = num,
                      .comment = comment,
                      .truncateDate = deadline});
}

// Brings the stored value up to now and returns a reference, so callers add to or subtract from
// the current stamina. At 180 seconds a point, 400 seconds recover 2; the stored time moves on by
// 360 and the other 40 count towards the next point. With full stamina it moves to now, so that
// time spent full isn't credited later.
int& StaminaOf(Player& player) {
  auto& user = UserDataOf(player);
  const DateTime now = player.world.Now();
  const int secondsForOne = std::max(UserConfigOf(player).staminaRecoverSec, 1);
  // Stamina can be above the maximum, as GiveExp adds to it; nothing is taken away then.
  const double missing = std::max(user.staminaMax - user.stamina, 0);
  const int recovered =
      static_cast<int>(std::clamp((now - user.staminaUpdatedTime).TotalSeconds() / secondsForOne, 0.0, missing));
  user.stamina += recovered;
  // A point that is half recovered stays so.
  user.staminaUpdatedTime = user.stamina >= user.staminaMax
                                ? now
                                : user.staminaUpdatedTime + TimeSpan::FromSeconds(recovered * secondsForOne);
  return user.stamina;
}

// user.exp counts within the current level. With 100 and 120 needed for two levels, 80 held and
// 170 gained make 250, which pays for both and leaves 30.
void GiveExp(Player& player, int exp) {
  auto& user = UserDataOf(player);
  const auto stepOf = [&](int level) { return player.world.Master().Find(&UserLevelupMstRecord::level, level); };
  int64_t left = static_cast<int64_t>(user.exp) + exp;
  while (true) {
    const auto *step = stepOf(user.level), *next = stepOf(user.level + 1);
    // At the highest level, or where the master data end, surplus experience is dropped.
    if (!step || !next || user.level >= UserConfigOf(player).userLevelMax) left = 0;
    if (left == 0 || left < step->levelupExp) break;
    left -= step->levelupExp;
    // StaminaOf settles the recovery against the old maximum, so this has to come before
    // staminaMax changes.
    StaminaOf(player) += next->maxStamina;
    user.level = next->level;
    user.staminaMax = next->maxStamina;
  }
  user.deckCost = MaxDeckCostOf(player);
  user.exp = static_cast<int>(left);
}

}  // namespace Standin
