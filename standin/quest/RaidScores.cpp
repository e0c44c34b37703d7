/*
 * Scores the battles of guilds against raid bosses, ranks the guilds and hands out rewards.
 * BookRaidBattle gathers the facts of one battle, from the battle itself or made up for sample
 * members, then scores them and adds the points to the guild's GuildRaid, with rewards for each
 * total just reached. Rankings are worked out from these shared records whenever they are asked
 * for. A ticker rewards the places once an event is over and none of its places is tied to a
 * battle any longer.
 */
#include <algorithm>

#include "standin/Dice.h"
#include "standin/Ticker.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/quest_battle/Battle.h"

namespace Standin {

using Varek::Net::Http::GveOutBattle::ScoreInfo;

namespace {

constexpr int keptBattles = 50;

// What a battle that was won brings beside the boss's own score, in percent of it.
constexpr struct {
  // supporter, part and survivor count for each one there is, block counts once, and fastest is
  // the most that speed can bring.
  int fastest = 50, supporter = 2, block = 20, part = 10, survivor = 5;
} bonuses;

void Score(const RaidBossMstRecord& boss, int limitSecond, GveBattleHistory& battle) {
  battle.difficultyLevel = boss.difficultyLevel;
  battle.characterBonusNum = static_cast<int>(std::ranges::count_if(battle.memberList, [&](const auto& member) {
    return std::ranges::count(boss.bonusCharacterMstIds, member.characterMstId) > 0;
  }));
  if (!battle.isWin()) return;
  const auto share = [&](int percent) { return boss.clearScore / 100 * percent; };
  // The time bonus shrinks evenly to nothing at the limit: with a clearScore of 1000 and 150 of
  // 300 seconds spent, it is half of 500, so 250. The max avoids a division by 0, and the clamp
  // below keeps a battle beyond the limit from losing points.
  const double timeLeft = 1 - static_cast<double>(battle.spendSeconds) / std::max(limitSecond, 1);
  battle.clearPoint = boss.clearScore;
  battle.clearTimePoint = static_cast<int>(share(bonuses.fastest) * std::clamp(timeLeft, 0.0, 1.0));
  battle.activeMemberNumPoint = share(bonuses.supporter) * battle.activeMemberNum;
  battle.resistLethalArtPoint = battle.isResistLethalArt ? share(bonuses.block) : 0;
  battle.killEnemyPoint = share(bonuses.part) * battle.killEnemyNum;
  battle.surviveMemberNumPoint = share(bonuses.survivor) * battle.surviveMemberNum;
  battle.characterBonusNumPoint = boss.characterBonusPoint * battle.characterBonusNum;
  battle.point = battle.clearPoint + battle.clearTimePoint + battle.activeMemberNumPoint + battle.resistLethalArtPoint +
                 battle.killEnemyPoint + battle.surviveMemberNumPoint + battle.characterBonusNumPoint;
}

void AddFacts(World& world, const QuestBattle::Battle& battle, GveBattleHistory& history) {
  const bool hasBegun = battle.startTime != Engine::DateTime();
  // A battle that isn't over is taken to last until its endTime.
  const auto end = battle.IsOver() ? battle.finishTime : battle.endTime;
  history.result = battle.Is(Varek::Data::QuestBattle::QuestBattleResultType::Win);
  history.spendSeconds = hasBegun ? std::max(static_cast<int>((end - battle.startTime).TotalSeconds()), 0) : 0;
  history.createdTime = end;
  history.isResistLethalArt = battle.hasBlockedLethalArt;
  history.killEnemyNum = battle.destroyedParts;
  for (const auto& fighter : battle.party) {
    if (fighter.isRetire) continue;
    history.memberList.push_back(RaidMemberOf(world, fighter));
    history.surviveMemberNum += fighter.hp > 0;
  }
}

// Sample members who fight alone mostly win, and take their time. Until then their boss is seen to wait.
void AddSampleFacts(World& world, const StoredGuild& guild, const RaidPlace& place, GveBattleHistory& history) {
  constexpr int winsOfTen = 9, fastest = 90, slowest = 280;
  // The seed comes from the place's opening and the guild's id, not from the time of booking, so a
  // late booking starts from the same number.
  int64_t dice = place.openTime.Ticks() / Engine::TimeSpan::PerSecond + guild.Id() * 7919;
  history.result = Roll(dice, 10) < winsOfTen;
  history.spendSeconds = fastest + Roll(dice, slowest - fastest);
  history.createdTime = place.openTime.AddHours(hoursBetweenSummons).AddMinutes(-1 - Roll(dice, 5));
  history.isResistLethalArt = Roll(dice, 2);
  history.killEnemyNum = Roll(dice, 3);
  for (const auto& member : guild.members) {
    const auto* sample = world.Master().Find(&SamplePlayerRecord::userId, member.userId);
    if (!sample || std::ssize(history.memberList) >= raidPartySize) continue;
    history.memberList.push_back(
        {sample->userId, sample->name, sample->level, sample->characterMstId, sample->totalPower});
  }
  history.surviveMemberNum = history.isWin() ? 1 + Roll(dice, static_cast<int>(history.memberList.size())) : 0;
}

void GiveToMembers(World& world, int guildDataId, const auto& reward, const std::string& comment) {
  const StoredGuild* guild = FindGuild(world, guildDataId);
  if (!guild) return;
  for (const auto& member : guild->members)
    if (Player* player = world.Find(member.userId))
      PutPresent(*player, reward.objectType, reward.objectId, reward.num, comment);
}

// Of two equal ones the earlier comes first.
std::vector<const GuildRaid*> RankedOf(World& world, int eventId) {
  std::vector<const GuildRaid*> ranking;
  for (const GuildRaid& raid : world.shared.All<GuildRaid>())
    if (raid.eventId == eventId && raid.totalScore > 0 && FindGuild(world, raid.guildDataId)) ranking.push_back(&raid);
  // Guilds rank by their best battle; totalScore only decides whether they are listed. The points
  // are negated so that the highest come first while times still run upwards.
  std::ranges::stable_sort(ranking, {}, [](const GuildRaid* raid) {
    return std::pair(-raid->bestBattle.point, raid->bestBattle.createdTime);
  });
  return ranking;
}

std::vector<const GuildRaid*> RankingOf(World& world, const RaidEvent& event) {
  std::vector<int> guildIds;
  // The ids are gathered first and RankedOf comes last, so neither the loop nor the returned
  // pointers depend on records staying in place while RaidOf runs.
  for (const StoredGuild& guild : GuildsOf(world)) guildIds.push_back(guild.Id());
  for (const int id : guildIds) RaidOf(world, id, event);
  return RankedOf(world, event.eventId);
}

// The next one may have come before anybody looks.
RaidEvent EventOf(const GuildRaid& raid) {
  // The start lies as many days before the second after the end as the raid has, first and last
  // included: for days 3 to 5 that is 3 - 5 - 1, so three days back.
  return {.eventId = raid.eventId,
          .startTime = raid.endTime.AddSeconds(1).AddDays(firstRaidDay - lastRaidDay - 1),
          .endTime = raid.endTime,
          .status = GveEventStatus::afterEvent};
}

void RewardRanking(World& world, const RaidEvent& event) {
  const auto& rows = world.Master().All<RaidRankingRewardMstRecord>();
  for (int place = 1; const GuildRaid* raid : RankingOf(world, event)) {
    // The first row whose lastPlace reaches the place sets the band, so the rows have to be in
    // rising order: with 1, 3 and 10, place 2 falls to 3. All rows with that lastPlace are given,
    // and places beyond the last band get nothing.
    const auto band = std::ranges::find_if(rows, [&](const auto& row) { return place <= row.lastPlace; });
    for (const auto& row : rows)
      if (!raid->isRewarded && band != rows.end() && row.lastPlace == band->lastPlace)
        GiveToMembers(world, raid->guildDataId, row, "Place " + std::to_string(place) + " in the raids");
    place++;
  }
  // Marks the guilds without a place, too. Otherwise the ticker would find them due again and its
  // loop wouldn't end.
  for (GuildRaid& raid : world.shared.All<GuildRaid>()) raid.isRewarded |= raid.eventId == event.eventId;
}

// A battle that was begun in time still scores afterwards, and may change the places of all.
const Ticker rewardWhenItIsOver([](World& world) {
  const auto& raids = world.shared.All<GuildRaid>();
  // A place that still has a questDataId, in whichever guild, holds back the rewards of the whole
  // event.
  const auto isFoughtIn = [&](int eventId) {
    return std::ranges::any_of(raids, [&](const GuildRaid& raid) {
      return raid.eventId == eventId && std::ranges::any_of(raid.places, &RaidPlace::questDataId);
    });
  };
  const auto isDue = [&](const GuildRaid& raid) {
    const bool isOver = raid.endTime.AddSeconds(1) <= world.Now();  // for sample members, too
    return !raid.isRewarded && isOver && !isFoughtIn(raid.eventId);
  };
  for (auto due = std::ranges::find_if(raids, isDue); due != raids.end(); due = std::ranges::find_if(raids, isDue))
    RewardRanking(world, EventOf(*due));
});

}  // namespace

void BookRaidBattle(World& world, GuildRaid& raid, const RaidPlace& place) {
  const auto& boss = *world.Master().Find(&RaidBossMstRecord::questStageMstId, place.questStageMstId);
  const StoredGuild* guild = FindGuild(world, raid.guildDataId);
  GveBattleHistory history{
      .guildDataId = raid.guildDataId, .questStageMstId = place.questStageMstId, .createdTime = world.Now()};
  // A place without a questDataId stands for a fight of sample members. One with a number whose
  // battle isn't found gets no facts from either.
  if (const auto* battle = QuestBattle::FindBattle(world, place.questDataId))
    AddFacts(world, *battle, history);
  else if (guild && !place.questDataId)
    AddSampleFacts(world, *guild, place, history);
  if (guild) history.activeMemberNum = ActiveMembersOf(world, *guild);
  Score(boss, StageOf(world, place.questStageMstId).limitSecond, history);

  const int scoreBefore = raid.totalScore;
  raid.totalScore += history.point;
  if (history.point > raid.bestBattle.point) raid.bestBattle = history;
  // The newest battle comes first, by its own time and not by that of booking. Beyond keptBattles
  // the last one falls away, while totalScore and bestBattle keep what it brought.
  const auto earlier = std::ranges::find_if(
      raid.battles, [&](const RaidBattle& other) { return other.history.createdTime <= history.createdTime; });
  raid.battles.insert(earlier, {place.questDataId, std::move(history)});
  if (std::ssize(raid.battles) > keptBattles) raid.battles.pop_back();
  // A row is given by the battle that crosses it: from 900 to 1150, the rows at 1000 and 1150 are
  // given, but not one at 900.
  for (const auto& row : world.Master().All<RaidTotalRewardMstRecord>())
    if (scoreBefore < row.clearPoint && row.clearPoint <= raid.totalScore)
      GiveToMembers(world, raid.guildDataId, row, "Your guild's score in the raids");
}

std::vector<const GuildRaid*> RaidRankingOf(World& world) { return RankingOf(world, RaidEventOf(world)); }

ScoreInfo RaidScoreOf(World& world, int guildDataId) {
  const auto ranking = RaidRankingOf(world);
  const auto found = std::ranges::find(ranking, guildDataId, &GuildRaid::guildDataId);
  // Places count from 1; 0 is for a guild that isn't in the ranking.
  const auto place = found == ranking.end() ? 0 : found - ranking.begin() + 1;
  const GuildRaid& own = RaidOf(world, guildDataId);
  return {own.totalScore, own.bestBattle.point, static_cast<int>(place)};
}

}  // namespace Standin
