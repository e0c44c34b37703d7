/*
 * Takes a stage from its start to its booked clear. StartStage and StartSkip both go through
 * Start, which checks the terms and then takes stamina and a key's plays. BookClear later raises
 * the clear count, gives the rewards, books the missions and fills the result for the client. They
 * share the player's StageProgress rows and the counters of opened keys. BookClear charges no
 * stamina, so a start has to come first, and it books one clear per call.
 */
#include <algorithm>
#include <cmath>

#include "game/config/ObjectType.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/model/common/Mapped.h"
#include "game/model/item/ItemTypes.h"
#include "game/model/quest_battle/QuestCampaignMstModel.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/RewardNames.h"
#include "standin/quest/Quests.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;

namespace {

constexpr int crystalsForAllMissions = 10;

// Adds an empty row for a stage that has none. The reference points into the player's list and may
// not survive the adding of another stage's row, so use it at once.
StageProgress& EditProgress(Player& player, int questStageMstId) {
  auto& all = player.All<StageProgress>();
  const auto found = std::ranges::find(all, questStageMstId, &StageProgress::questStageMstId);
  return found != all.end() ? *found : all.emplace_back(StageProgress{questStageMstId});
}

// What is left of the plays or clears that a key has given; none in an area that doesn't count such.
int* KeyCountOf(Player& player, int questStageMstId, std::initializer_list<LockQuestOpenType> counting) {
  const int area = StageOf(player.world, questStageMstId).questAreaMstId;
  // Gives a pointer so that callers can count down in place. The types they ask for decide whether
  // plays, clears or both are meant.
  for (auto& opened : player.All<LockQuestInfoRecord>())
    if (opened.questAreaMstId == area && std::ranges::count(counting, LockQuestOpenType(opened.openType)))
      return &opened.limitPlayCount;
  return nullptr;
}

// The screens of a stage don't know how many times a key still lasts for.
int Start(Player& player, int questStageMstId, int times) {
  using enum LockQuestOpenType;
  // All tests come before the first change, so a refused start costs nothing.
  RequirePlayable(player, questStageMstId);
  // With 10 asked for and 3 left on the key, 3 are started and paid for. Callers have to go on
  // with the returned number.
  if (const int* left = KeyCountOf(player, questStageMstId, {PlayCount, TimeAndPlayCount, ClearCount}))
    times = std::min(times, *left);
  const int cost = StaminaCostOf(player.world, questStageMstId) * times;
  if (StaminaOf(player) < cost) throw ApiError(notEnoughStamina, "You don't have enough AP.");
  // ClearCount is missing here on purpose of the count: such a key limits the start above, but is
  // counted down by BookClear, when the stage is won.
  if (int* plays = KeyCountOf(player, questStageMstId, {PlayCount, TimeAndPlayCount})) *plays -= times;
  StaminaOf(player) -= cost;
  return times;
}

bool IsValidTicket(World& world, int itemMstId) {
  // An unknown id is no ticket, and both ends of the period are exclusive.
  const auto* item = world.Master().Find(&ItemMstRecord::itemMstId, itemMstId);
  return item && ItemType(item->type) == ItemType::SkipTicket && item->startTime < world.Now() &&
         world.Now() < item->endTime;
}

void BookMissions(Player& player, int questStageMstId, const std::vector<int>& met, GetResultRes& result) {
  bool hasNew = false;
  for (const auto& mission : MissionsOf(player, questStageMstId)) {
    const int id = mission.questMissionMstId;
    // Missions cleared earlier are passed over, so that their rewards aren't given twice.
    if (mission.isClear || std::ranges::count(met, id) == 0) continue;
    hasNew = true;
    EditProgress(player, questStageMstId).clearedMissionMstIds.push_back(id);
    // A mission without a reward row still counts as cleared. The row holds type and id as text,
    // hence the conversion.
    if (const auto* reward = player.world.Master().Find(&QuestMissionRewardMstRecord::questMissionMstId, id))
      result.questMissionReward.push_back(
          GiveReward(player, QuestMissionRewardRecord{.questMissionMstId = id,
                                                      .objectType = std::stoi(reward->objectType),
                                                      .objectId = std::stoi(reward->objectId),
                                                      .num = reward->num}));
  }
  // Read again, because the list above was made before the new clears were recorded.
  result.questMissionList = MissionsOf(player, questStageMstId);
  // The bonus needs a mission that is new in this very call, otherwise each later clear of a
  // complete stage would bring it again. With missions 1 to 3, of which 1 is cleared, meeting 1
  // and 2 books 2 and no bonus; meeting 3 the next time gives it.
  if (!hasNew || !IsStageComplete(player, questStageMstId)) return;
  result.effectList.doMissionComplete = true;
  result.questMissionCompleteReward.push_back(
      GiveReward(player, QuestMissionCompleteRewardRecord{.objectType = static_cast<int>(ObjectType::FreeCoin),
                                                          .num = crystalsForAllMissions}));
}

// What of the story a clear on this map may open.
struct Reach {
  int places{};
  bool hasNextArc{};
};

// BookClear takes this before and after the clear and compares the two to see what has opened.
Reach ReachFrom(Player& player, const VarekQuestMapMstRecord& map) {
  Reach reach;
  // An event has an empty reach both times, so it announces no new area or map.
  if (IsEvent(map)) return reach;
  for (const auto& place : player.world.Master().All<VarekQuestAreaGroupMstRecord>())
    reach.places += place.questMapMstId == map.questMapMstId && IsPlaceOpen(player, place);
  for (const auto& other : player.world.Master().All<VarekQuestMapMstRecord>())
    reach.hasNextArc |= other.mapType == map.mapType && other.mapGroup == map.mapGroup + 1 && IsMapOpen(player, other);
  return reach;
}

}  // namespace

void SetCleared(Player& player, const std::vector<int>& questStageMstIds, bool withMissions) {
  for (const int id : questStageMstIds) {
    const auto missions = MissionsOf(player, id);
    StageProgress& progress = EditProgress(player, id);
    // Raises 0 to 1 and leaves higher counts alone. No reward is given here.
    progress.clearCount = std::max(progress.clearCount, 1);
    // Replaces the list instead of adding to it, so no mission stands in it twice. Without the
    // flag, earlier missions stay as they are.
    if (withMissions)
      progress.clearedMissionMstIds = Mapped(missions, [](const auto& mission) { return mission.questMissionMstId; });
  }
}

QuestStageStatueType StatusOf(Player& player, int questStageMstId) {
  using enum QuestStageStatueType;
  // The clear is asked for first, so a cleared stage keeps its status even if it is locked again.
  if (IsStageCleared(player, questStageMstId)) return IsStageComplete(player, questStageMstId) ? Complete : Clear;
  return LockOf(player, questStageMstId) ? None : New;
}

std::vector<QuestCardBonusRewardDropRateMstRecord> CardBonusesOf(World& world, int questAreaMstId) {
  using Bonus = QuestCardBonusRewardDropRateMstRecord;
  auto bonuses = AllWith(world.Master().All<Bonus>(), &Bonus::questAreaMstId, questAreaMstId);
  std::erase_if(bonuses, [&](const Bonus& bonus) { return bonus.startTime > world.Now(); });
  return bonuses;
}

int StaminaCostOf(World& world, int questStageMstId) {
  using Model::QuestBattle::QuestCampaign;
  const auto& stage = StageOf(world, questStageMstId);
  // The first fitting campaign counts; several don't add up. Halves are rounded up: 15 with a
  // value of 2 costs 8. Values of 1 or less are passed over, which also avoids a division by zero.
  for (const auto& campaign : RunningCampaigns(world, stage.questAreaMstId))
    if (QuestCampaign(campaign.campaignType) == QuestCampaign::StaminaLow && campaign.campaignValue > 1)
      return static_cast<int>(std::ceil(static_cast<float>(stage.useStamina) / campaign.campaignValue));
  return stage.useStamina;
}

void StartStage(Player& player, int questStageMstId) { Start(player, questStageMstId, 1); }

int StartSkip(Player& player, const QuestSkipReq& skip) {
  using namespace Net::Http::Config;
  World& world = player.world;
  const int limit =
      world.config.One<GetConfigRes>().questSkip.value_or(QuestSkipConfigValue::Missing()).questSkipItemUseLimit;
  if (StageOf(world, skip.questStageMstId).isSkip < 1)
    throw ApiError(cannotSkip, "Short Cuts can't be used in this stage.");
  if (!IsStageComplete(player, skip.questStageMstId)) throw ApiError(cannotSkip, "Complete all of its missions first.");
  if (skip.amount < 1 || skip.amount > limit) throw ApiError(cannotSkip, "So many Short Cuts can't be used at once.");
  // Tickets must cover the amount asked for, even if the key then allows fewer.
  if (!IsValidTicket(world, skip.useItemMstId) || CountOf(player, skip.useItemMstId) < skip.amount)
    throw ApiError(cannotSkip, "You don't have that many Short Cuts.");
  // Start may cut the amount and may throw, so the tickets are taken after it and by its number: 5
  // asked for with 3 plays left on the key take 3 tickets.
  const int times = Start(player, skip.questStageMstId, skip.amount);
  TakeItem(player, skip.useItemMstId, times);
  return times;
}

void BookClear(Player& player, int questStageMstId, const std::vector<int>& missionsMet, GetResultRes& result,
               bool isGuest, const std::string& comment) {
  World& world = player.world;
  const auto give = [&](const auto& reward) {
    // With a comment, the rewards of the stage and its stamps go to the presents under that text
    // instead of straight to the player.
    if (comment.empty()) return GiveReward(player, reward);
    PutPresent(player, reward.objectType, reward.objectId, reward.num, comment);
    return reward;
  };
  const auto& stage = StageOf(world, questStageMstId);
  const auto& map = MapOfStage(world, questStageMstId);
  const RewardsFrom source(player, stage.name);
  // This and the next line must stand before the progress is changed, or there is nothing to
  // compare with at the end.
  const Reach before = ReachFrom(player, map);
  const bool wasMapCleared = IsMapCleared(player, map.questMapMstId);
  StageProgress& progress = EditProgress(player, questStageMstId);
  // Must be settled before the two lines below change the progress that it is read from.
  const bool isFirst = !isGuest && !progress.HasGotFirstReward();
  // A guest's clear leaves the first reward open. The player's own clear later resets the mark and
  // brings it; a guest's clear after that doesn't set it again.
  progress.wasOnlyGuest = isGuest && !progress.HasGotFirstReward();
  const int count = ++progress.clearCount;
  // Counts down the keys that last for a number of wins. Those for plays were charged in Start.
  if (int* clears = KeyCountOf(player, questStageMstId, {LockQuestOpenType::ClearCount}))
    *clears = std::max(*clears - 1, 0);

  // An object type of 0 means that the stage has no first reward.
  if (isFirst && stage.objectType)
    result.stageReward.push_back(
        give(StageRewardRecord{.objectType = stage.objectType, .objectId = stage.objectId, .num = stage.num}));
  // A stamp is due at exactly its count: one at 5 comes when the count goes from 4 to 5. Several
  // clears therefore have to be booked one by one, or stamps between would be missed.
  for (const auto& stamp : AllWith(StampsOf(world, questStageMstId), &QuestStageRewardMstRecord::totalCount, count))
    result.stageRoundReward.push_back(give(StageRoundRewardRecord{.questStageRewardMstId = stamp.questStageRewardMstId,
                                                                  .objectType = stamp.objectType,
                                                                  .objectId = stamp.objectId,
                                                                  .num = stamp.num}));
  BookMissions(player, questStageMstId, missionsMet, result);
  CountDeed(player, Deed::questEnd, questStageMstId);

  // Taken after the missions are booked too, so that whatever they open is included.
  const Reach after = ReachFrom(player, map);
  // The flags are added to those already set, so a result that gathers several clears keeps what
  // an earlier one has announced. The data further down is that of the latest clear.
  result.effectList.doStageFirstClear |= isFirst;
  result.effectList.doReleaseNewArea |= after.places > before.places;
  result.effectList.doReleaseNewMap |= after.hasNextArc && !before.hasNextArc;
  // True for the clear that completes the map, and then if the map has a closing movie.
  result.effectList.doNoticeMovie |=
      !wasMapCleared && IsMapCleared(player, map.questMapMstId) && LastMovieOf(world, map.questMapMstId);

  QuestResultDataRecord& data = result.resultData;
  data.questStageMstId = questStageMstId;
  data.result = static_cast<int>(QuestResultType::Win);
  data.rewardCountAfter = count;
  data.nextStageMstId = NextStageOf(player, questStageMstId);
  data.questUseStamina = data.questSkipUseStamina = StaminaCostOf(world, questStageMstId);
  // Asked after the key was counted down. The next line needs the answer, so the order matters.
  data.hasEventEnded = IsEvent(map) && !IsAreaOpen(player, stage.questAreaMstId);
  data.isLockQuest = KeyLockOf(world, stage.questAreaMstId) && !data.hasEventEnded;  // it offers another battle
}

}  // namespace Standin
