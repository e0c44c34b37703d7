// What battles and skip tickets bring.
#include "standin/quest/QuestResults.h"

#include <algorithm>
#include <cmath>

#include "game/config/ObjectType.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/model/common/Mapped.h"
#include "game/model/item/ItemTypes.h"
#include "game/model/quest_battle/QuestCampaignMstModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildCollections.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/player/Relations.h"
#include "standin/player/SupportMembers.h"
#include "standin/quest/QuestBattles.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/Handler.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Varek;
using Model::QuestBattle::QuestCampaign;

// A result is paid once, and then answered the same for as long as its battle is known.
struct PaidResult {
  int questDataId{};  // 0: the tutorial's
  GetResultRes result;

  RECORD(PaidResult, questDataId, result)
};

// What is kept for a player who hasn't seen the result of a battle. An id of 0 means that there is
// nothing of its kind to come.
struct AwaitedResult {
  int questDataId{}, missedMovieMstId{};
  int lastArc{};  // its end has opened the next one, which the player hasn't been told

  RECORD(AwaitedResult, questDataId, missedMovieMstId, lastArc)
};

// Kept with the player, so that clearing the stage again doesn't bring the offer again.
struct EnergySavingOffer {
  bool wasMade{};

  RECORD(EnergySavingOffer, wasMade)
};

namespace {

using Api = QuestOutBattleApi;

// Ten battles a day reach the limit: 10 times 5 is 50.
constexpr int friendMedalMstId = 6, medalsPerBattle = 5, medalsPerDay = 50;
// The stages whose clear releases events and joining, and brings the offer to save energy.
constexpr int eventsStageId = 2, joiningStageId = 3, energySavingStageId = 4;

// One run through a stage.
struct Clear {
  // Battles, skips and the tutorial are all brought into this form, so that Pay treats them alike.
  // The tutorial names no deck, and a deck that isn't found brings no card bonus.
  int questStageMstId{}, deckDataId{}, characterDataId{};
  std::vector<Treasure> treasures;
  std::vector<int> missionsMet;
  bool isGuest{};
  // False just for skips with a ticket that doesn't let boosts count. Campaigns apply in either
  // case.
  bool usesBoosts = true;
};

// By what the running boosts and campaigns multiply one kind of gain.
float FactorOf(Player& player, const Clear& clear, ItemEffectType boostType,
               std::optional<QuestCampaign> campaignType) {
  // Everything that applies is multiplied and not added: boosts of 150 and 200 with a campaign of
  // 2 make 1.5 * 2 * 2 = 6. With nothing running the factor is 1.
  float factor = 1;
  for (const auto& boost : player.All<Data::Item::BoostItemRecord>()) {
    const auto type = static_cast<ItemEffectType>(boost.effectType);
    // A triple boost also counts for a gain whose own boost is one of the double ones.
    const bool applies =
        type == boostType || (Model::Item::IsTripleBoost(type) && Model::Item::IsDoubleBoost(boostType));
    if (clear.usesBoosts && applies && boost.endTime > player.world.Now())
      factor *= static_cast<float>(boost.effectValue) / 100;
  }
  // An empty campaignType equals no campaign's type, so a gain without one is multiplied by boosts
  // alone.
  for (const auto& campaign :
       RunningCampaigns(player.world, StageOf(player.world, clear.questStageMstId).questAreaMstId))
    if (static_cast<QuestCampaign>(campaign.campaignType) == campaignType) factor *= campaign.campaignValue;
  return factor;
}

// Rounds to the nearest whole number, halves upwards: 5 at 1.5 is 7.5 and gives 8.
int Times(int amount, float factor) { return static_cast<int>(std::lround(static_cast<float>(amount) * factor)); }

// Returns the stored job itself and not a copy, so that experience given to it stays.
Data::Character::CharacterDataRecord& JobOf(Player& player, int characterDataId) {
  auto& jobs = JobsOf(player);
  const auto job = std::ranges::find(jobs, characterDataId, &Data::Character::CharacterDataRecord::characterDataId);
  Require(job != jobs.end(), "You don't have that job.");
  return *job;
}

// Experience of so many clears, and how much gold they bring.
void PayGains(Player& player, const Clear& clear, int times, GetResultRes& result) {
  using enum ItemEffectType;
  const auto& stage = StageOf(player.world, clear.questStageMstId);
  auto& job = JobOf(player, clear.characterDataId);
  // Has to be a copy: GiveExp changes the stored row, and a reference would then show no
  // difference between before and after.
  const auto before = UserDataOf(player);
  DefaultRewardRecord& gains = result.defaultReward;
  gains = {.exp = stage.exp * times,
           .expBefore = before.exp,
           .levelBefore = before.level,
           .jobExp = stage.exp * times,
           .jobExpBefore = job.exp,
           .jobLevelBefore = job.level,
           .money = stage.money * times,
           .moneyBefore = before.money};
  // The clears are multiplied before the factor, so that rounding happens once. Three clears of 5
  // at 1.5 make 22.5 and give 23, where rounding each would give 24.
  gains.expTotal = Times(gains.exp, FactorOf(player, clear, ExpBoost, QuestCampaign::ExpNumUp));
  // No campaign is named for job experience, so only boosts raise it.
  gains.jobExpTotal = Times(gains.jobExp, FactorOf(player, clear, JobExpBoo, {}));
  // The gold is worked out here but not given. Pay gives it as a reward, and PayStage puts it into
  // a present.
  gains.moneyTotal = Times(gains.money, FactorOf(player, clear, GoldBoost, QuestCampaign::GoldNumUp));
  gains.expBonus = gains.expTotal - gains.exp;
  gains.jobExpBonus = gains.jobExpTotal - gains.jobExp;
  gains.moneyBonus = gains.moneyTotal - gains.money;

  // Changes job in place, which is why the values after it are read from the same object.
  GiveJobExp(player.world, job, gains.jobExpTotal);
  gains.jobExpAfter = job.exp;
  gains.jobLevelAfter = job.level;
  gains.jobLevelUpCount = job.level - gains.jobLevelBefore;
  result.resultData.characterMstId = job.characterMstId;
  GiveExp(player, gains.expTotal);
  FollowDeckPower(player);

  // Read only now, after GiveExp and FollowDeckPower, so that the new limits of the deck are in
  // the result as well.
  const auto& after = UserDataOf(player);
  gains.expAfter = after.exp;
  gains.levelAfter = after.level;
  gains.levelUpCount = after.level - before.level;
  result.effectList.doRankUp = gains.levelUpCount > 0;
  result.rankupResultData = {before.level,         after.level,     before.maxDeckCardNum,
                             after.maxDeckCardNum, before.deckCost, after.deckCost};
}

// What the weapons of a deck, main and sub, add to the drops of each item.
std::map<int, float> CardBonusRates(Player& player, const Clear& clear) {
  std::map<int, float> rates;
  const auto bonuses = CardBonusesOf(player.world, StageOf(player.world, clear.questStageMstId).questAreaMstId);
  // Asked first, because ReadDeck needs a deck that exists. Without one there are simply no
  // bonuses.
  if (!FirstWith(DecksOf(player), &StoredDeck::deckDataId, clear.deckDataId)) return rates;
  const EquippedDeck deck = ReadDeck(player, clear.deckDataId);
  // Rates for the same item add up over the deck: two weapons with 0.5 and 0.25 make 0.75.
  for (const auto& weapon : deck.slots)
    for (const auto& bonus : bonuses) {
      // The index is the number of limit breaks; the clamp below keeps it within the five entries.
      const float byLimitBreaks[] = {bonus.addRateWhenNoLimitBreak, bonus.addRateWhenOneLimitBreak,
                                     bonus.addRateWhenTwoLimitBreak, bonus.addRateWhenThreeLimitBreak,
                                     bonus.addRateWhenMaxLimitBreak};
      if (bonus.cardUniqueId == weapon.master->cardUniqueId)
        rates[bonus.itemMstId] += byLimitBreaks[std::clamp(weapon.card.limitBreakCount, 0, 4)];
    }
  return rates;
}

// What the guild needs for its raids goes to the guild at once.
void PayMaterials(Player& player, const Clear& clear, int times, GetResultRes& result) {
  int num = 0;
  // Called once for each clear, since each call gathers for one.
  for (int i = 0; i < times; i++) num += GatherMaterials(player, clear.questStageMstId);
  const auto& settings = player.world.Master().All<RaidSettingMstRecord>();
  // This row is for show and doesn't go through GiveReward, as the guild already has the
  // materials. The setting is read only when something was gathered, so that an empty table
  // matters to nobody else.
  if (num > 0)
    result.enemyReward.push_back({.objectType = static_cast<int>(ObjectType::GuildItem),
                                  .objectId = settings.at(0).useItemMstId,
                                  .num = num,
                                  .originalNum = num,
                                  .treasureRarity = static_cast<int>(Data::QuestBattle::QuestRewardType::Bronze)});
}

// One box for each chest, as the battle has counted them; the best first. Boosts apply to all of a thing together, so
// that nothing is gained by rounding.
void PayDrops(Player& player, const Clear& clear, GetResultRes& result) {
  constexpr int item = static_cast<int>(ObjectType::Item);
  const float factor = FactorOf(player, clear, ItemEffectType::DropBoost, QuestCampaign::DropNumUp);
  // Serves both as the order of the chests and as the key under which equal ones are counted
  // together.
  const auto kindOf = [](const Treasure& chest) {
    return std::tuple(chest.treasureType, chest.objectType, chest.objectId);
  };
  auto chests = clear.treasures;
  std::ranges::stable_sort(chests, std::greater<>(), kindOf);
  std::map<std::tuple<int, int, int>, int> counts;

  const auto rates = CardBonusRates(player, clear);
  // Loses each item that turns up in a chest. What is left at the end had a bonus but no drop, and
  // is paid by itself.
  auto notDropped = rates;
  for (const Treasure& chest : chests) {
    const int id = chest.objectId;
    const float rate = chest.objectType == item && rates.contains(id) ? rates.at(id) : 0;
    if (rate > 0) notDropped.erase(id);
    // The part of a unit is rounded up. It is applied to running totals and then subtracted, so
    // this rounding isn't repeated for each chest either: at a rate of 0.5, totals of 2, 3 and 5
    // become 3, 5 and 8, and the chests get 3, 2 and 3.
    const auto withBonus = [rate](int num) {
      return num + static_cast<int>(std::ceil(static_cast<float>(num) * rate));
    };
    // The running total of this kind of chest. Three chests of 1 at a factor of 1.5 have totals
    // that round to 2, 3 and 5, so they show 2, 1 and 2. Rounding each alone would give 6.
    int& count = counts[kindOf(chest)];
    // The order within this line matters: before uses the count without this chest, and after adds
    // it.
    const int before = Times(count, factor), after = Times(count += chest.num, factor);
    EnemyRewardRecord reward{.objectType = chest.objectType,
                             .objectId = id,
                             .num = withBonus(after) - withBonus(before),
                             .originalNum = after - before,
                             .treasureRarity = chest.treasureType};
    if (reward.num > reward.originalNum) reward.cardBonusRate = rate;  // else it would say "UP" for nothing
    result.enemyReward.push_back(GiveReward(player, reward));
  }
  // Rounded up, so that even a rate of 0.3 pays 1. It is paid once, however many clears a skip
  // has.
  for (const auto [id, rate] : notDropped)
    result.cardBonusReward.push_back(GiveReward(
        player,
        QuestCardBonusRewardRecord{
            .objectType = item, .objectId = id, .num = static_cast<int>(std::ceil(rate)), .cardBonusRate = rate}));
}

void ReleaseFeatures(Player& player, int questStageMstId, GetResultRes& result) {
  using enum MiniTutorialType;
  // A copy to compare with, so that a release is announced only by the clear that brought it.
  const auto before = MiniTutorialsOf(player);
  const auto& map = MapOfStage(player.world, questStageMstId);
  // Asks whether the stage has ever been cleared, and not whether it is this one, so that a player
  // who is already past it gets the flag with his next clear.
  if (IsStageCleared(player, eventsStageId)) SetMiniTutorialFlag(player, QuestEventRelease);
  if (IsStageCleared(player, joiningStageId)) SetMiniTutorialFlag(player, QuestUnitRelease);
  if (!IsEvent(map) && static_cast<QuestMapGroupType>(map.mapGroup) == QuestMapGroupType::Hatred &&
      IsMapCleared(player, map.questMapMstId))
    SetMiniTutorialFlag(player, AfterHatredClear);
  result.effectList.doReleaseEventRelease = !before.t08 && MiniTutorialsOf(player).t08;
  result.effectList.doReleaseUnitRelease = !before.t10 && MiniTutorialsOf(player).t10;
  // The exchange marks the offer as made in the same step, and so gives true once. For who has
  // seen everything, it isn't reached and nothing is marked.
  if (questStageMstId == energySavingStageId && !HasSeenEverything(player))
    result.effectList.doEnergySavingTutorial = !std::exchange(player.One<EnergySavingOffer>().wasMade, true);
}

// What guilds collect counts wherever in the result it is.
void CountCollectedIn(Player& player, int questStageMstId, const GetResultRes& result) {
  const int area = StageOf(player.world, questStageMstId).questAreaMstId;
  // Generic, because the lists hold different records that share these three fields. The guild's
  // materials have another object type and are passed over.
  const auto count = [&](const auto& rewards) {
    for (const auto& reward : rewards)
      if (ObjectType(reward.objectType) == ObjectType::Item) CountCollected(player, area, reward.objectId, reward.num);
  };
  count(result.enemyReward);
  count(result.cardBonusReward);
  count(result.stageReward);
  count(result.stageRoundReward);
  count(result.questMissionReward);
}

int JoinTypeOf(World& world, int questStageMstId) {
  return static_cast<int>(IsEvent(MapOfStage(world, questStageMstId)) ? QuestJoinType::Event : QuestJoinType::Normal);
}

// The order is needed: CountCollectedIn reads reward lists that PayDrops and BookClear fill, and
// ReleaseFeatures asks which stages are cleared, which BookClear has to have noted before.
GetResultRes Pay(Player& player, const Clear& clear, int times = 1) {
  GetResultRes result;
  DefaultRewardRecord& gains = result.defaultReward;
  PayGains(player, clear, times, result);
  // The returned row isn't kept, as the gold already stands in defaultReward.
  GiveReward(player, EnemyRewardRecord{.objectType = static_cast<int>(ObjectType::Money), .num = gains.moneyTotal});
  // Taken right after the gold, and before the chests, so that it fits moneyBefore and moneyTotal.
  gains.moneyAfter = UserDataOf(player).money;
  PayDrops(player, clear, result);
  PayMaterials(player, clear, times, result);
  // A skip of 3 books three single clears and not one that counts threefold.
  for (int i = 0; i < times; i++) BookClear(player, clear.questStageMstId, clear.missionsMet, result, clear.isGuest);
  CountCollectedIn(player, clear.questStageMstId, result);
  ReleaseFeatures(player, clear.questStageMstId, result);
  result.resultData.joinType = JoinTypeOf(player.world, clear.questStageMstId);
  return result;
}

// A battle that was lost pays nothing. Where the story wanted that, the stage is cleared all the same.
GetResultRes ResultOfLoss(Player& player, const BattleOutcome& battle) {
  const auto& user = UserDataOf(player);
  const auto& job = JobOf(player, battle.characterDataId);
  GetResultRes result;
  result.resultData = {.questStageMstId = battle.questStageMstId,
                       .rewardCountAfter = ProgressOf(player, battle.questStageMstId).clearCount,
                       .characterMstId = job.characterMstId,
                       .joinType = JoinTypeOf(player.world, battle.questStageMstId),
                       .questUseStamina = StaminaCostOf(player.world, battle.questStageMstId)};
  // Before and after are the same, so that the result shows no gain.
  result.defaultReward = {.expBefore = user.exp,
                          .expAfter = user.exp,
                          .levelBefore = user.level,
                          .levelAfter = user.level,
                          .jobExpBefore = job.exp,
                          .jobExpAfter = job.exp,
                          .jobLevelBefore = job.level,
                          .jobLevelAfter = job.level,
                          .moneyBefore = user.money,
                          .moneyAfter = user.money};
  result.questMissionList = MissionsOf(player, battle.questStageMstId);
  // An ordinary loss ends here, with nothing booked.
  if (!battle.isWantedDefeat) return result;
  // With no missions met, whatever was done in the battle.
  BookClear(player, battle.questStageMstId, {}, result, battle.hostUserId != player.account.userId);
  ReleaseFeatures(player, battle.questStageMstId, result);
  // Set at the end, so that it still reads as a loss although the stage has just been booked as
  // cleared.
  result.resultData.result = static_cast<int>(QuestResultType::Lose);
  return result;
}

void PayMedals(Player& player, GetResultRes& result) {
  auto& own = player.One<UserQuestDataRecord>();
  const DateTime today = player.world.Now().Date();
  // Stores today and compares the day that was there before, so the first battle of a new day
  // starts again from 0.
  if (std::exchange(own.medalResetTime, today) < today) own.medalNum = 0;
  // With 45 medals today this gives the last 5; with 50 it gives 0. The flag for the limit is thus
  // set by the battle after the one that reached it.
  const int num = std::min(medalsPerBattle, medalsPerDay - own.medalNum);
  result.resultData.hasReachedMaxMedalNumLimit = num < 1;
  if (num < 1) return;
  own.medalNum += num;
  result.stageJoinReward.push_back(GiveReward(
      player, StageJoinRewardRecord{
                  .objectType = static_cast<int>(ObjectType::Item), .objectId = friendMedalMstId, .num = num}));
}

void AddParty(Player& player, const BattleOutcome& battle, GetResultRes& result) {
  auto& data = result.resultData;
  // Replaces the type that was set when the result was made, since having been a guest counts for
  // more than the kind of map.
  if (battle.hostUserId != player.account.userId) data.joinType = static_cast<int>(QuestJoinType::Join);
  const auto isAnotherPlayer = [&](const auto& member) {
    return member.isPlayer && member.userId != player.account.userId;
  };
  if (std::ranges::none_of(battle.party, isAnotherPlayer)) return;  // nobody is asked to follow the story's companions
  for (const auto& member : battle.party) {
    // Companions have no account, so their record is looked up under an id made from
    // supportUserIds and their character.
    auto row = FriendRecordOf(player, member.isPlayer ? member.userId : supportUserIds + member.characterMstId);
    if (!row || member.userId == player.account.userId) continue;
    // The job that was used in this battle, which need not be the one the member has now.
    row->characterMstId = member.characterMstId;
    // The others fight with the player's strength, and are known by their own.
    if (player.world.Find(member.userId)) row->totalPower = member.totalPower;
    result.friendRelationshipDataRecordList.push_back(*row);
    // Supports are always there, so that each battle would pay for having befriended one.
    data.hasPlayedWithFriendOrGuildMember |= member.isPlayer && (row->isGuild || AreFriends(player, row->userId));
  }
  // Stands after the loop, so that a battle pays medals once, however many friends were in it.
  if (data.hasPlayedWithFriendOrGuildMember && battle.IsWin()) PayMedals(player, result);
}

// With the next battle in that arc. Who fights in a later one has found it without being told.
void TellOfMissedArc(Player& player, int questStageMstId, GetResultRes& result) {
  const auto& map = MapOfStage(player.world, questStageMstId);
  int& lastArc = player.One<AwaitedResult>().lastArc;
  // An earlier arc leaves the note as it is for a later battle.
  if (lastArc == 0 || IsEvent(map) || map.mapGroup < lastArc) return;
  // The exchange clears the note, but only the same arc tells of it. With a lastArc of 2, a battle
  // in group 1 keeps the note, one in 2 tells and clears it, and one in 3 clears it silently. The
  // |= keeps a release that this very battle has brought.
  result.effectList.doReleaseNewMap |= std::exchange(lastArc, 0) == map.mapGroup;
}

// What holds now, whenever the result was paid.
GetResultRes Completed(Player& player, GetResultRes result) {
  // The result comes in as a copy, so what is filled in here never gets into the stored one.
  const auto& flags = MiniTutorialsOf(player);
  auto& data = result.resultData;
  data.hasGuildRelease = flags.t01;
  data.hasQuestEventRelease = flags.t08;
  data.hasQuestUnitRelease = flags.t10;
  data.hasHatredClear = flags.t22;
  data.isRoyalUser = IsRoyal(player);
  // Called for what it does to the player and not for its value, and therefore before the user
  // data is copied.
  StaminaOf(player);
  result.userData = UserDataOf(player);
  result.relationshipInfo = {.relationshipNum = static_cast<int>(player.One<Relations>().follows.size()),
                             .maxFollowerNum = result.userData->maxFriend};
  result.skipItemList = ItemsOf(player);
  return result;
}

// The battle must still be known, or the id be 0: the clearing up below would otherwise remove the
// new row, and back() would be another one.
GetResultRes PaidOnce(Player& player, int questDataId, const std::function<GetResultRes()>& pay) {
  auto& paid = player.All<PaidResult>();
  if (const auto earlier = FirstWith(paid, &PaidResult::questDataId, questDataId))
    return Completed(player, earlier->result);
  // The argument is worked out before the row is added, so an exception while paying leaves no row
  // behind, and a later request isn't answered as if it had been paid.
  paid.push_back({questDataId, pay()});
  // Keeps the list from growing with battles that are gone. The tutorial has no battle to be found
  // by, so its row is exempt.
  std::erase_if(paid, [&](const auto& old) {
    return old.questDataId != 0 && !QuestBattle::FindBattle(player.world, old.questDataId);
  });
  return Completed(player, paid.back().result);
}

}  // namespace

GetResultRes PayBattle(Player& player, int questDataId) {
  // Clears the note only if it is for this battle; a result that waits from another one stays.
  if (int& awaited = player.One<AwaitedResult>().questDataId; awaited == questDataId) awaited = 0;
  const BattleOutcome battle = OutcomeOf(player, questDataId);
  // All that may happen once belongs inside: AddParty can pay medals, and TellOfMissedArc uses up
  // its note.
  return PaidOnce(player, battle.questDataId, [&] {
    auto result = battle.IsWin()
                      ? Pay(player, {battle.questStageMstId, battle.deckDataId, battle.characterDataId,
                                     battle.treasures, battle.missionsMet, battle.hostUserId != player.account.userId})
                      : ResultOfLoss(player, battle);
    AddParty(player, battle, result);
    TellOfMissedArc(player, battle.questStageMstId, result);
    using StageDeck = QuestBattle::QuestStageDeckMstRecord;
    if (const auto* deck = player.world.Master().Find(&StageDeck::questStageMstId, battle.questStageMstId))
      result.fixedDeckInfo = {true, deck->characterMstId};
    return result;
  });
}

// Holds one battle at a time, so a later call replaces the one before.
void AwaitResult(Player& player, int questDataId) { player.One<AwaitedResult>().questDataId = questDataId; }

void PayAwaitedResult(Player& player) {
  const int questDataId = player.One<AwaitedResult>().questDataId;
  World& world = player.world;
  const auto* battle = QuestBattle::FindBattle(world, questDataId);
  // Without an awaited battle, or when its stage has left the master, nothing is paid and the note
  // isn't touched.
  if (!battle || !world.Master().Find(&QuestStageMstRecord::questStageMstId, battle->questStageMstId)) return;
  const auto& map = MapOfStage(world, battle->questStageMstId);
  // Nobody sees this result, so what it would have shown, a movie or a new arc, is kept below for
  // later.
  const auto missed = PayBattle(player, questDataId).effectList;
  auto& awaited = player.One<AwaitedResult>();
  if (missed.doNoticeMovie) awaited.missedMovieMstId = LastMovieOf(world, map.questMapMstId)->movieResourceMstId;
  // Set only after PayBattle, where TellOfMissedArc would have used it up at once, being of the
  // same arc.
  if (missed.doReleaseNewMap) awaited.lastArc = map.mapGroup;
}

// Reading it also clears it, so a movie is handed out once; 0 means that none is waiting.
int TakeMissedMovie(Player& player) { return std::exchange(player.One<AwaitedResult>().missedMovieMstId, 0); }

static const Handler battleResult(Api::GetResultUrl, [](const GetResultReq& request, Player& player) {
  return PayBattle(player, request.questDataId);
});

// The tutorial's battle is fought on the device, and its result ends the tutorial. Everybody does in it what the
// missions of each road's first stage ask for: no time passes while the guides talk.
static const Handler tutorialResult(Api::GetTutorialResultUrl, [](const GetTutorialResultReq& request, Player& player) {
  // The checks stand inside, because the first answer completes the step. A request made again
  // gets the stored result and isn't refused for being at the wrong step.
  return PaidOnce(player, 0, [&] {
    RequireFirstRunStep(player, FirstRunStep::Battle);
    RequirePlayable(player, request.questStageMstId);
    const auto* job = FindJob(player, request.characterMstId);
    // A character without a job of the player's falls back to the job of the main deck.
    const int jobId = job ? job->characterDataId : MainDeckOf(player).characterDataId;
    CompleteFirstRunStep(player, FirstRunStep::Battle);
    // The seed is the account's id alone, so the same player draws the same chests for this stage.
    const auto seed = static_cast<unsigned>(player.account.userId);
    return Pay(player, {.questStageMstId = request.questStageMstId,
                        .characterDataId = jobId,
                        .treasures = DrawTreasures(player.world, request.questStageMstId, seed),
                        .missionsMet = Mapped(MissionsOf(player, request.questStageMstId),
                                              [](const auto& mission) { return mission.questMissionMstId; })});
  });
});

// Clears a stage once without a battle. Experience goes straight to the player, while gold and
// drops go into presents that carry the comment. No missions are met, and the weapons' card
// bonuses aren't asked for.
void PayStage(Player& player, int questStageMstId, std::string comment) {
  const auto& deck = QuestDeckOf(player);
  const Clear clear{questStageMstId, deck.deckDataId, deck.characterDataId};
  const int clears = ProgressOf(player, questStageMstId).clearCount;
  // The clear count makes each clear draw differently, yet the same one always alike: player 10
  // with 3 clears has the seed 10 * 7919 + 3 = 79193. Read before BookClear, which moves the count
  // on.
  const auto seed = static_cast<unsigned>(player.account.userId) * 7919 + static_cast<unsigned>(clears);
  const float factor = FactorOf(player, clear, ItemEffectType::DropBoost, QuestCampaign::DropNumUp);
  GetResultRes result;
  PayGains(player, clear, 1, result);
  const DefaultRewardRecord& gains = result.defaultReward;
  comment += fmt::format(": EXP +{}", gains.expTotal);
  if (gains.levelUpCount > 0) comment += fmt::format(", rank {}", gains.levelAfter);
  BookClear(player, questStageMstId, {}, result, false, comment);
  PutPresent(player, static_cast<int>(ObjectType::Money), 0, result.defaultReward.moneyTotal, comment);
  // Added up for each thing first, whatever chest it was in, so that the factor is rounded once
  // for each present.
  std::map<std::pair<int, int>, int> drops;
  for (const Treasure& chest : DrawTreasures(player.world, questStageMstId, seed))
    drops[{chest.objectType, chest.objectId}] += chest.num;
  for (const auto& [thing, num] : drops) PutPresent(player, thing.first, thing.second, Times(num, factor), comment);
}

// Nobody has counted the chests of a skip: those of one kind with the same thing in them are shown as one.
static void AddTo(std::vector<Treasure>& chests, const Treasure& chest) {
  // All three have to agree, since the kind of chest is shown with the reward: chests with 1 and 2
  // of the same thing become one with 3.
  const auto same = std::ranges::find_if(chests, [&](const Treasure& each) {
    return each.treasureType == chest.treasureType && each.objectType == chest.objectType &&
           each.objectId == chest.objectId;
  });
  if (same == chests.end())
    chests.push_back(chest);
  else
    same->num += chest.num;
}

static const Handler skip(Api::QuestSkipUrl, [](const QuestSkipReq& request, Player& player) {
  Clear clear{request.questStageMstId, request.deckDataId, DeckOf(player, request.deckDataId).characterDataId};
  // What it returns, and not the number in the request, decides how many clears are drawn and
  // paid.
  const int times = StartSkip(player, request);
  UseDeckForQuests(player, request.deckDataId);
  // Read without a check, which relies on StartSkip to let through only tickets that the master
  // has.
  const auto* ticket = player.world.Master().Find(&Data::Mst::ItemMstRecord::itemMstId, request.useItemMstId);
  clear.usesBoosts = static_cast<ItemEffectType>(ticket->effectType) == ItemEffectType::QuestSkipBoostEnable;
  // Read once, as the clears are booked only later in Pay. Adding i gives each its own seed: 3
  // clears after 7 earlier ones use 7, 8 and 9, just as single clears in PayStage would.
  const int clears = ProgressOf(player, clear.questStageMstId).clearCount;
  for (int i = 0; i < times; i++) {
    const auto seed = static_cast<unsigned>(player.account.userId) * 7919 + static_cast<unsigned>(clears + i);
    for (const Treasure& chest : DrawTreasures(player.world, clear.questStageMstId, seed))
      AddTo(clear.treasures, chest);
  }
  // Goes past PaidOnce, since a skip has no battle id to be known by: each request that StartSkip
  // accepts is a new one.
  const GetResultRes result = Completed(player, Pay(player, clear, times));
  return QuestSkipRes{result, result.skipItemList};
});

}  // namespace Standin
