// What is asked before a battle: the stage, who may join, and which battles can be joined.
#include <algorithm>

#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/model/common/Mapped.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/card/Decks.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Relations.h"
#include "standin/player/SupportMembers.h"
#include "standin/quest/QuestBattles.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;

namespace {

using Api = QuestOutBattleApi;
// Goes with values that are whole factors, 1 plus the rate, as CardBonusList sends them.
constexpr int bonusThatMultiplies = 2;

// Each thing once. Clients show the first few: what each kind of chest has most often, the best chests first.
std::vector<DropRewardListRecord> PossibleDrops(World& world, int questStageMstId) {
  // Stays unsorted beside the copy, because the sort key counts through the whole list while rows
  // is being moved about.
  const auto all = QuestBattle::DropsOf(world.Master(), questStageMstId);
  auto rows = all;
  // The first key is how many drops of the same kind of chest have a higher weight, the second
  // puts higher kinds first. Weights 50 and 30 in kind 3 with 70 and 20 in kind 1 come out as 50,
  // 70, 30, 20. Equal weights share a place and keep the master's order.
  std::ranges::stable_sort(rows, {}, [&](const auto& row) {
    const auto isOftener = [&](const auto& other) {
      return other.treasureType == row.treasureType && other.weight > row.weight;
    };
    return std::pair(std::ranges::count_if(all, isOftener), -row.treasureType);
  });
  std::vector<DropRewardListRecord> drops;
  // Compares the thing and not the chest, so the first row in the sorted order stays, with its
  // number and its chest, and later ones are dropped.
  for (const auto& row : rows)
    if (std::ranges::none_of(
            drops, [&](auto& had) { return had.objectType == row.objectType && had.objectId == row.objectId; }))
      drops.push_back(
          {.objectType = row.objectType, .objectId = row.objectId, .num = row.num, .rarity = row.treasureType});
  return drops;
}

std::vector<QuestUnitCardBonusRewardRecord> CardBonusList(World& world, int questAreaMstId) {
  return Mapped(CardBonusesOf(world, questAreaMstId), [&](const auto& bonus) {
    // An item that the master doesn't have gives an empty name instead of an error.
    const auto* item = world.Master().Find(&ItemMstRecord::itemMstId, bonus.itemMstId);
    // A rate of 0.5 is sent as 1.5. The rates for no and for all limit breaks are told;
    // CardBonusRates also knows the steps between.
    return QuestUnitCardBonusRewardRecord{.cardUniqueId = bonus.cardUniqueId,
                                          .bonusType = bonusThatMultiplies,
                                          .itemMstId = bonus.itemMstId,
                                          .addBonus = 1 + bonus.addRateWhenNoLimitBreak,
                                          .addWhenMaxLimitBreak = 1 + bonus.addRateWhenMaxLimitBreak,
                                          .bonusTitle = bonus.comment,
                                          .bonusItemName = "In the deck",
                                          .bonusItemNumName = item ? item->name : ""};
  });
}

FixedDeckInfo StageDeckOf(const Player& player, int questStageMstId) {
  MasterData& master = player.world.Master();
  // Most callers can ignore an empty answer: a stage without a deck of its own gives a default
  // FixedDeckInfo.
  const auto* deck = master.Find(&QuestBattle::QuestStageDeckMstRecord::questStageMstId, questStageMstId);
  if (!deck) return {};
  // Belongs to no battle. It takes the deck so that its total power gets worked out.
  QuestBattle::Fighter fighter;
  QuestBattle::TakeStageDeck(master, questStageMstId, fighter);
  const auto count = [&](AttributeType attribute) {
    // Counts ids and not distinct cards, so a card that is in the deck twice counts twice. Each id
    // has to be in the card master, as its record is read without asking.
    return static_cast<int>(std::ranges::count_if(deck->cardMstIds, [&](int id) {
      return master.Find(&CardMstRecord::cardMstId, id)->attribute == static_cast<int>(attribute);
    }));
  };
  return {true,
          deck->name,
          deck->characterMstId,
          fighter.totalPower,
          count(AttributeType::Fire),
          count(AttributeType::Water),
          count(AttributeType::Wind)};
}

DeckListRecord RowOf(Player& player, const StoredDeck& stored) {
  // The totals are worked out anew from the stored deck. The row below is filled by position, so
  // its order has to follow the fields of DeckListRecord.
  const auto deck = ReadDeck(player, stored.deckDataId).totals;
  return {{},
          deck.deckDataId,
          deck.deckName,
          deck.isGvg,
          deck.deckCardNum,
          deck.fireCardNum,
          deck.waterCardNum,
          deck.windCardNum,
          deck.totalDeckCost,
          deck.totalAttack,
          deck.totalDefence};
}

std::vector<QuestFriendRecord> FriendsAmong(Player& player, const std::vector<int>& userIds) {
  std::vector<QuestFriendRecord> friends;
  // Who is no friend now, or has no record, drops out without an error, so the list can be shorter
  // than the ids; the order stays.
  for (const int userId : userIds)
    if (const auto row = AreFriends(player, userId) ? FriendRecordOf(player, userId) : std::nullopt)
      friends.push_back(*row);
  return friends;
}

// The list for anyone has only what is open to anyone; the two others go by who the host is.
bool BelongsOn(QuestJoinStatus list, Player& player, const BattleSummary& battle) {
  // The host alone decides here, whatever he has set for joining, so a friend in the same guild
  // has his battle on both lists. A list of any other value falls through to the last line and is
  // treated as the one for anyone.
  if (list == QuestJoinStatus::Friend) return AreFriends(player, battle.hostUserId);
  if (list == QuestJoinStatus::GuildMember) return AreGuildMates(player, battle.hostUserId);
  return static_cast<QuestJoinStatus>(battle.joinStatus) == QuestJoinStatus::Anyone;
}

// Whether the list has words for it. It has none for the conditions that only single events know.
bool IsToldInList(const InPossibleUnitQuestStageRecord& lock) {
  // A lock with none of these four makes the list of battles leave the battle out altogether.
  return lock.termsType1 > 0 || lock.termsType2 > 0 || lock.termsType3 > 0 || lock.termsType5 > 0;
}

UnitQuestStageListRecord RowOf(World& world, const BattleSummary& battle) {
  const auto& stage = StageOf(world, battle.questStageMstId);
  const auto* found = world.Master().Find(&QuestEnemyMstRecord::questEnemyMstId, stage.questBossEnemyMstId);
  // An unknown boss leaves the default record, so that the row still goes out, with nothing in the
  // boss's fields.
  const auto boss = found ? *found : QuestEnemyMstRecord();
  const auto host = FindUser(world, battle.hostUserId).value_or(Data::User::UserDataRecord());  // he may have given up
  // Of the party, joinNum counts the players and leaves out companions. The remaining time is cut
  // to whole seconds: 90.7 becomes 90.
  return {.battleNum = battle.battleNum,
          .questDataId = battle.questDataId,
          .questMapMstId = AreaOf(world, stage.questAreaMstId).questMapMstId,
          .questAreaMstId = stage.questAreaMstId,
          .questStageMstId = stage.questStageMstId,
          .questLevel = stage.level,
          .questUseStamina = StaminaCostOf(world, stage.questStageMstId),
          .userId = battle.hostUserId,
          .characterMstId = host.currentCharacterMstId,
          .name = host.name,
          .level = host.level,
          .joinNum = static_cast<int>(std::ranges::count(battle.party, true, &PartyMember::isPlayer)),
          .remainTime = static_cast<int>((battle.endTime - world.Now()).TotalSeconds()),
          .stageBossEnemyId = stage.questBossEnemyMstId,
          .stageBossResourceName = boss.resourceName,
          .stageBossIconResourceName = boss.resourceName,
          .stageBossAssetBundleName = boss.assetBundleName,
          .stageBossAttribute = boss.attribute};
}

JobRoleTypeNumRecord WeaponsOf(World& world, const BattleSummary& battle) {
  JobRoleTypeNumRecord counts{.questDataId = battle.questDataId};
  // The order has to follow the numbers of favoriteWeapon, which begin at 1: 1 counts as
  // instrument at index 0, 8 as spear at index 7.
  int* const byKind[] = {&counts.instrument, &counts.grimoire, &counts.talisman, &counts.stick,
                         &counts.sword,      &counts.hammer,   &counts.gun,      &counts.spear};
  // Companions count here too, unlike in joinNum. A member whose character is unknown or whose
  // weapon is outside 1 to 8 counts nowhere, so the sum can be less than the party.
  for (const auto& member : battle.party) {
    const auto* job = world.Master().Find(&CharacterMstRecord::characterMstId, member.characterMstId);
    if (job && job->favoriteWeapon >= 1 && job->favoriteWeapon <= std::ssize(byKind))
      ++*byKind[job->favoriteWeapon - 1];
  }
  return counts;
}

}  // namespace

static const Handler stageData(Api::GetStageData.url, [](const GetStageDataReq& request, Player& player) {
  World& world = player.world;
  const int id = request.questStageMstId, clears = ProgressOf(player, id).clearCount;
  // Refuses a stage that the player may not enter before anything is gathered for the answer.
  RequirePlayable(player, id);
  const auto& stage = StageOf(world, id);
  const auto stamps = StampsOf(world, id);
  // The first stamp that needs more clears than there are. It is the nearest one only because the
  // stamps come in rising order: with stamps at 1, 5 and 10 and 5 clears, it is the one at 10.
  const auto next = std::ranges::find_if(stamps, [&](const auto& stamp) { return stamp.totalCount > clears; });
  // A stage without stamps isn't called complete, though there is no next one either.
  GetStageDataRes answer{.stageData = {.questStageId = id,
                                       .stageStatus = static_cast<int>(StatusOf(player, id)),
                                       .clearRewardObjectType = stage.objectType,
                                       .clearRewardObjectId = stage.objectId,
                                       .clearRewardNum = stage.num,
                                       .isStageRewardComplete = !stamps.empty() && next == stamps.end(),
                                       .hasGotFirstReward = ProgressOf(player, id).HasGotFirstReward(),
                                       .totalPowerThreshold = stage.limitTotalPower},
                         .dropRewardList = PossibleDrops(world, id),
                         .campaignList = CampaignListOf(world, stage.questAreaMstId),
                         .deckList = Mapped(DecksOf(player), [&](const auto& deck) { return RowOf(player, deck); }),
                         .cardBonusRewardList = CardBonusList(world, stage.questAreaMstId),
                         .fixedDeckInfo = StageDeckOf(player, id)};
  // The last value tells whether this is the final stamp. With none left, stageNextReward keeps
  // its default.
  if (next != stamps.end())
    answer.stageNextReward = {{}, id, next->objectType, next->objectId, next->num, next + 1 == stamps.end()};
  return answer;
});

static const Handler stamps(Api::GetStageReward.url, [](const GetStageRewardReq& request, Player& player) {
  const int id = StageOf(player.world, request.questStageMstId).questStageMstId;
  GetStageRewardRes answer{.questStageMstId = id, .clearCount = ProgressOf(player, id).clearCount};
  for (const auto& stamp : StampsOf(player.world, id)) {
    // The clears still missing, zero or less once the stamp is earned. After 3 clears, stamps at
    // 1, 5 and 10 give -2, 2 and 7: the first is got, and the second is next with 2 left.
    const int left = stamp.totalCount - answer.clearCount;
    answer.stampRewardList.push_back({.questStageRewardMstId = stamp.questStageRewardMstId,
                                      .objectType = stamp.objectType,
                                      .objectId = stamp.objectId,
                                      .num = stamp.num,
                                      .getStatus = left <= 0});
    // Once filled, stampNextReward isn't replaced, so the first stamp not yet earned stays.
    if (left > 0 && !answer.stampNextReward)
      answer.stampNextReward = {{}, stamp.questStageRewardMstId, stamp.objectType, stamp.objectId, stamp.num, left};
  }
  // As in stageData, a stage without stamps is not complete.
  answer.completeStatus = !answer.stampRewardList.empty() && !answer.stampNextReward;
  return answer;
});

static const Handler checkEvent(Api::CheckQuestEvent.url, [](const CheckQuestEventReq& request, Player& player) {
  // A closed area is an ordinary answer here, with success false, and not an error.
  return CommonRes{.success = IsAreaOpen(player, StageOf(player.world, request.questStageMstId).questAreaMstId)};
});

static const Handler checkUnit(Api::CheckQuestUnit.url, [](const CheckQuestUnitReq& request, Player& player) {
  // The list is made at the time of the call, so a battle that was shown a moment ago can be gone
  // from it. Whatever the reason, the error is the same.
  if (!FirstWith(JoinableBattles(player), &BattleSummary::questDataId, request.questDataId))
    throw ApiError(cannotJoinBattle, "That battle can't be joined any more.");
  return CommonRes{.success = true};
});

static const Handler unitInfo(Api::GetUnitInfo.url, [](const BriscEmptyReq&, Player& player) {
  const auto& own = player.One<UserQuestDataRecord>();
  // A friend lost since the choice was made isn't shown, though his id stays stored until the next
  // SetUnitInfo.
  return GetUnitInfoRes{own.joinStatus,
                        FriendsAmong(player, {own.joinFriend1, own.joinFriend2, own.joinFriend3, own.joinFriend4})};
});

static const Handler setUnitInfo(Api::SetUnitInfo.url, [](const SetUnitInfoReq& request, Player& player) {
  // Stands before any change, so that a refused request leaves the old setting whole.
  Require(request.joinStatus >= 0 && request.joinStatus <= static_cast<int>(QuestJoinStatus::SpecificFriend),
          "There is no such setting.");
  // Who is no friend becomes 0 in his own place, and the others keep theirs: 11, 12, 13, 14 with
  // 12 a stranger is stored as 11, 0, 13, 14.
  const auto ifFriend = [&](int userId) { return AreFriends(player, userId) ? userId : 0; };
  auto& own = player.One<UserQuestDataRecord>();
  own.joinStatus = request.joinStatus;
  own.joinFriend1 = ifFriend(request.joinFriend1);
  own.joinFriend2 = ifFriend(request.joinFriend2);
  own.joinFriend3 = ifFriend(request.joinFriend3);
  own.joinFriend4 = ifFriend(request.joinFriend4);
  return SetUnitInfoRes{true};
});

// Of whom four can be chosen to join. Companions come anyway.
static const Handler friends(Api::GetFriendList.url, [](const BriscEmptyReq&, Player& player) {
  // Following somebody isn't enough: FriendsAmong keeps those who pass AreFriends.
  auto friends = FriendsAmong(player, player.One<Relations>().follows);
  std::erase_if(friends, [&](const auto& each) { return FindSupportMember(player.world, each.userId).has_value(); });
  return GetFriendListRes{friends};
});

static const Handler battles(Api::GetUnitQuestList.url, [](const GetUnitQuestListReq& request, Player& player) {
  const auto list = static_cast<QuestJoinStatus>(request.joinStatus);
  GetUnitQuestListRes answer;
  for (const auto& battle : BattlesOfOthers(player)) {
    if (!BelongsOn(list, player, battle)) continue;
    // What friends and the guild are fighting is of interest also to who can't join them yet.
    if (auto lock = LockOf(player, battle.questStageMstId)) {
      // Leaving here skips the row as well, so that no battle is shown as open when it is locked
      // for the player.
      if (list == QuestJoinStatus::Anyone || !IsToldInList(*lock)) continue;
      // The lock speaks of a stage, and several battles can be fought on one. The id ties it to
      // its own row.
      lock->questDataId = battle.questDataId;
      answer.inPossibleUnitQuestStageList.push_back(*lock);
    }
    // Both lists get their entry together, and so keep the same length and order.
    answer.unitQuestStageList.push_back(RowOf(player.world, battle));
    answer.jobRoleTypeNum.push_back(WeaponsOf(player.world, battle));
  }
  return answer;
});

}  // namespace Standin
