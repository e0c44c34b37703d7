/*
 * Keeps one raid record for each guild and event, and brings it up to date whenever it is asked
 * for. RaidOf finds or founds the record, books battles that have ended, and then replays the
 * hours that sample members have lived through since lastDeed. A place goes from empty to summoned
 * (questStageMstId is set) to fought (questDataId is set), and FreePlaces empties it again.
 * Summon, EnterRaidBattle and GatherMaterials get the raid through RaidOf before they change it,
 * so they work on its present state.
 */
#include "standin/quest/Raids.h"

#include <algorithm>

#include "game/data/mst/ItemMstRecords.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/WorldClock.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/SupportMembers.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek::Net::Http::GveOutBattle;
using Engine::DateTime, Engine::TimeSpan;
using QuestBattle::Battle, QuestBattle::Fighter;

namespace {

// A battle that can't be found any more counts as over, so its place gets booked instead of
// staying taken for ever.
bool IsOver(World& world, const Battle* battle) {
  return !battle || battle->IsOver() || world.Now() >= battle->endTime;
}

// The oldest first, so that everybody has a turn.
std::vector<SamplePlayerRecord> SampleMembersOf(World& world, const StoredGuild& guild) {
  std::vector<SamplePlayerRecord> samples;
  for (const auto& member : guild.members)
    if (const auto* sample = world.Master().Find(&SamplePlayerRecord::userId, member.userId))
      samples.push_back(*sample);
  return samples;
}

void FreePlaces(World& world, GuildRaid& raid) {
  for (RaidPlace& place : raid.places) {
    const bool isFought = place.questDataId && IsOver(world, QuestBattle::FindBattle(world, place.questDataId));
    // Sample members open no battle for their boss, so time alone ends it: summoned at 6:00, it
    // goes from 12:00 on. A boss summoned by a player stays until somebody has fought it.
    const bool isSamples = place.questStageMstId && !place.questDataId && !world.Find(place.openUserId) &&
                           place.openTime.AddHours(hoursBetweenSummons) <= world.Now();
    if (!isFought && !isSamples) continue;
    // Booking reads the place, so it has to come before the place is emptied.
    BookRaidBattle(world, raid, place);
    place = {};
  }
}

// Tests nothing: callers make sure that the place is free and the materials suffice. Here place
// counts from 0. The new boss starts with questDataId 0, without a battle.
void Fill(World& world, GuildRaid& raid, int place, const RaidBossMstRecord& boss, int userId, DateTime time) {
  const int item = world.Master().All<RaidSettingMstRecord>().at(0).useItemMstId;
  const std::string name = FindUser(world, userId)->name;
  raid.materials -= boss.requiredItemNum;
  raid.places[static_cast<size_t>(place)] = {
      .questStageMstId = boss.questStageMstId, .openUserId = userId, .openUserName = name, .openTime = time};
  raid.summons.insert(raid.summons.begin(), {.userName = name,
                                             .stageName = StageOf(world, boss.questStageMstId).name,
                                             .createdTime = time,
                                             .useItemMstId = item,
                                             .useItemNum = boss.requiredItemNum});
}

bool HasPlayer(World& world, const StoredGuild& guild) {
  return std::ranges::any_of(guild.members, [&](const auto& member) { return world.Find(member.userId) != nullptr; });
}

// They begin with the easiest one. Where no player does better, they then gather for another, by turns.
const RaidBossMstRecord& BossOfSamples(World& world, const StoredGuild& guild, const RaidEvent& event, int hour) {
  constexpr int hoursOfBeginning = 72;
  const auto& bosses = world.Master().All<RaidBossMstRecord>();
  // The hour is only a threshold, so afterwards a guild keeps to one boss for the event and moves
  // on by a row in the next. With four bosses, guild 7 takes row (7 + 2) % 4 = 1 in event 2, and
  // row 2 in event 3.
  const int turn = HasPlayer(world, guild) || hour < hoursOfBeginning ? 0 : guild.Id() + event.eventId;
  return bosses[static_cast<size_t>(turn) % bosses.size()];
}

// What they don't touch. A player may be saving up for the dearest boss.
int ReserveOf(World& world, const StoredGuild& guild) {
  constexpr int amongThemselves = 100;
  const auto& bosses = world.Master().All<RaidBossMstRecord>();
  // This comes on top of the boss's own price: if the dearest boss takes 300 and theirs 50, they
  // summon only from 350 on.
  return HasPlayer(world, guild) ? std::ranges::max(bosses, {}, &RaidBossMstRecord::requiredItemNum).requiredItemNum
                                 : amongThemselves;
}

// They gather a little each hour, and leave room and materials for the players.
void LetSamplesLive(World& world, GuildRaid& raid, const RaidEvent& event) {
  constexpr int membersPerMaterial = 4;
  const StoredGuild* guild = FindGuild(world, raid.guildDataId);
  if (!guild || !world.config.One<GuildLifeSettings>().isOn) return;
  const auto samples = SampleMembersOf(world, *guild);
  const int reserve = ReserveOf(world, *guild);
  const DateTime until = std::min(world.Now(), event.endTime);
  // Goes by whole hours and leaves the rest for the next call: with lastDeed at 10:00 and a call
  // at 12:30, it lives through 11:00 and 12:00. Another call right after adds nothing.
  while (raid.lastDeed.AddHours(1) <= until) {
    raid.lastDeed = raid.lastDeed.AddHours(1);
    // Rounds up: nine members bring (9 + 3) / 4 = 3, one brings 1, none bring 0.
    raid.materials += (static_cast<int>(samples.size()) + membersPerMaterial - 1) / membersPerMaterial;
    const int hour = static_cast<int>((raid.lastDeed - event.startTime).TotalHours());
    const auto& boss = BossOfSamples(world, *guild, event, hour);
    const bool isFree = !raid.places.back().questStageMstId;
    if (samples.empty() || !isFree || hour % hoursBetweenSummons || raid.materials < boss.requiredItemNum + reserve)
      continue;
    // They take turns by the clock: hour 12 is turn 2, so the third of five samples summons. The
    // test above has ruled out an empty list, which would divide by zero.
    const auto turn = static_cast<size_t>(hour / hoursBetweenSummons) % samples.size();
    Fill(world, raid, raidPlaces - 1, boss, samples[turn].userId, raid.lastDeed);
    // In a replay this boss may have had its time already. Unless its place is freed at once, the
    // later rounds of the same call find it taken and summon nobody.
    FreePlaces(world, raid);
  }
}

GuildRaid& StoredRaid(World& world, int guildDataId, const RaidEvent& event) {
  auto& raids = world.shared.All<GuildRaid>();
  const auto found = std::ranges::find_if(
      raids, [&](const GuildRaid& raid) { return raid.eventId == event.eventId && raid.guildDataId == guildDataId; });
  if (found != raids.end()) return *found;
  std::erase_if(raids, [&](const GuildRaid& raid) { return raid.eventId < event.eventId - 1; });
  // lastDeed starts with the event and not now, so a raid first asked for at hour 30 gets all 30
  // hours in its first replay.
  return raids.emplace_back(GuildRaid{.eventId = event.eventId,
                                      .guildDataId = guildDataId,
                                      .places = std::vector<RaidPlace>(raidPlaces),
                                      .lastDeed = event.startTime,
                                      .endTime = event.endTime});
}

void RequireRunning(World& world) {
  if (RaidEventOf(world).status != GveEventStatus::InEvent) throw ApiError(raidRefused, "There is no raid now.");
}

// Members of the guild stand where the quests' supports would, as far as there are any.
void CallGuild(World& world, const StoredGuild& guild, Battle& battle) {
  const auto samples = SampleMembersOf(world, guild);
  // Players are passed over without using up a sample. Once the samples run out, the other
  // supports stay who they are.
  for (auto next = samples.begin(); Fighter & support : battle.party) {
    if (support.isPlayer || next == samples.end()) continue;
    support.userId = next->userId;
    support.name = next->name;
    support.level = next->level;
    support.characterMstId = support.baseCharacterMstId = next->characterMstId;
    ++next;
  }
}

// Nobody has to ask for a battle's end to be booked, nor while its fighters are still known.
const Ticker book([](World& world) {
  // This reaches raids of past events too, which RaidOf leaves alone when it is asked for the
  // present one. RaidOf could also found a raid, and so change the list under this loop.
  for (GuildRaid& raid : world.shared.All<GuildRaid>())
    if (std::ranges::any_of(raid.places, &RaidPlace::questDataId)) FreePlaces(world, raid);
});

}  // namespace

RaidEvent RaidEventOf(World& world) {
  const int day = DayOfSeason(world), season = daysPerSeason;
  const bool isNextOne = day > lastRaidDay + 1;
  const DateTime first = SeasonDay(world, firstRaidDay).AddDays(isNextOne ? season : 0);
  const int before = static_cast<int>((SeasonDay(world, 1) - SeasonsOf(world).firstDay).TotalDays()) / season;
  // With two full seasons gone by, before is 2: day 5 gives event 3, and day 12 gives event 4. On
  // day 11 it is still event 3, which has ended but keeps its entrance open.
  RaidEvent event{.eventId = before + 1 + isNextOne,
                  .startTime = first,
                  .endTime = first.AddDays(lastRaidDay - firstRaidDay + 1).AddSeconds(-1),
                  .isEntranceOpen = day >= firstRaidDay && day <= lastRaidDay + 1};
  event.status = world.Now() < event.startTime  ? GveEventStatus::beforeEvent
                 : world.Now() <= event.endTime ? GveEventStatus::InEvent
                                                : GveEventStatus::afterEvent;
  return event;
}

GuildRaid& RaidOf(World& world, int guildDataId) { return RaidOf(world, guildDataId, RaidEventOf(world)); }

GuildRaid& RaidOf(World& world, int guildDataId, const RaidEvent& event) {
  GuildRaid& raid = StoredRaid(world, guildDataId, event);
  // Has to come first: a boss whose time is up would still hold the last place and keep the replay
  // from summoning.
  FreePlaces(world, raid);
  // After the event this still catches up on the hours before its end.
  if (event.status != GveEventStatus::beforeEvent) LetSamplesLive(world, raid, event);
  return raid;
}

// Guild and event are tested before RaidOf, so a refused request founds no raid.
GuildRaid& RequireRaid(Player& player) {
  const int guildDataId = RequireOwnGuild(player).Id();
  RequireRunning(player.world);
  return RaidOf(player.world, guildDataId);
}

bool IsRaidArea(World& world, int questAreaMstId) {
  const auto has = [&](const auto& rows) {
    return std::ranges::any_of(
        rows, [&](const auto& row) { return StageOf(world, row.questStageMstId).questAreaMstId == questAreaMstId; });
  };
  return has(world.Master().All<RaidMaterialMstRecord>()) || has(world.Master().All<RaidBossMstRecord>());
}

int GatherMaterials(Player& player, int questStageMstId) {
  const auto* row = player.world.Master().Find(&RaidMaterialMstRecord::questStageMstId, questStageMstId);
  const StoredGuild* guild = row ? GuildOf(player) : nullptr;
  // An unknown stage leaves guild null, so this test guards row below as well.
  if (!guild || RaidEventOf(player.world).status != GveEventStatus::InEvent) return 0;
  RaidOf(player.world, guild->Id()).materials += row->num;
  return row->num;
}

bool DoBossesSleep(World& world) {
  constexpr int bedtime = 4, breakfast = 6;
  const int hour = WorldClock::Here(world.Now()).Hour();
  return hour >= bedtime && hour < breakfast;
}

bool IsSummoningClosed(World& world) {
  constexpr int lastMinutes = 10;
  return DoBossesSleep(world) || world.Now().AddMinutes(lastMinutes) > RaidEventOf(world).endTime;
}

ExecuteSummonRes Summon(Player& player, const ExecuteSummonReq& request) {
  GuildRaid& raid = RequireRaid(player);
  const auto& bosses = player.world.Master().All<RaidBossMstRecord>();
  // Both numbers count from 1 and are tested before they serve as indexes. stageNo is a row of the
  // boss table, not a questStageMstId.
  if (request.openNo < 1 || request.openNo > std::ssize(raid.places) || request.stageNo < 1 ||
      request.stageNo > std::ssize(bosses))
    throw ApiError(raidRefused, "There is no such boss or place.");
  if (IsSummoningClosed(player.world)) throw ApiError(raidRefused, "Nobody can be summoned now.");
  const auto& boss = bosses[static_cast<size_t>(request.stageNo) - 1];
  if (raid.places[static_cast<size_t>(request.openNo) - 1].questStageMstId)
    return {false, "Somebody else was faster:\na boss is there already."};
  if (raid.materials < boss.requiredItemNum) return {false, "Your guild hasn't enough materials."};
  Fill(player.world, raid, request.openNo - 1, boss, player.account.userId, player.world.Now());
  return {true, Sentence("{0} has come.", Sentence(StageOf(player.world, boss.questStageMstId).name))};
}

// Packs time and place into one number: 100 seconds before the end, the second place gives 100 * 3
// + 1 + 1 = 302. Later summons get smaller numbers, but at the very end it is still at least 1.
// The index comes from the address, so place must be an element of raid.places and not a copy.
int SummonNumberOf(const GuildRaid& raid, const RaidPlace& place) {
  if (!place.questStageMstId) return 0;
  const int secondsLeft = static_cast<int>((raid.endTime - place.openTime).TotalSeconds());
  return secondsLeft * raidPlaces + static_cast<int>(&place - raid.places.data()) + 1;
}

int EnterRaidBattle(Player& player, const GveBattleInitializeStageReq& request) {
  using enum QuestBattle::QuestInitializeStageType;
  World& world = player.world;
  GuildRaid& raid = RequireRaid(player);
  // Goes by number and not by place: if another boss has come there since the client looked, the
  // old number finds nothing.
  const auto found = std::ranges::find_if(raid.places, [&](const RaidPlace& place) {
    return place.questStageMstId && SummonNumberOf(raid, place) == request.orderNo;
  });
  if (found == raid.places.end()) throw ApiError(raidRefused, "The boss has gone.");
  RaidPlace& place = *found;
  if (!place.questDataId) {
    Battle& battle =
        QuestBattle::OpenBattle(player, {.questStageMstId = place.questStageMstId,
                                         .joinStatus = static_cast<int>(Varek::QuestJoinStatus::GuildMember),
                                         .deckDataId = request.deckDataId});
    CallGuild(world, RequireOwnGuild(player), battle);
    place.questDataId = battle.questDataId;
    return static_cast<int>(Success);
  }
  // This can't be null: RequireRaid has just freed each place whose battle is missing or over.
  Battle& battle = *QuestBattle::FindBattle(world, place.questDataId);
  // Who is in the party already needs no free rank, so he can return to a full one.
  if (const Fighter* own = battle.FindPlayer(player.account.userId)) {
    if (own->isDone) throw ApiError(raidRefused, "You gave up and can't come back.");
  } else {
    if (!QuestBattle::HasFreeRank(battle)) throw ApiError(raidRefused, "That party is full.");
    QuestBattle::TakePartIn(player, battle, request.deckDataId);
  }
  return static_cast<int>(OtherUserMakeRoom);
}

bool IsRaidBossThere(Player& player) {
  const StoredGuild* guild = GuildOf(player);
  return guild && RaidEventOf(player.world).status == GveEventStatus::InEvent &&
         HasSummoned(RaidOf(player.world, guild->Id()));
}

int ActiveMembersOf(World& world, const StoredGuild& guild) {
  return static_cast<int>(std::ranges::count_if(guild.members, [&](const auto& member) {
    const auto user = FindUser(world, member.userId);
    return user && world.Past(user->lastAccessTime).AddDays(1) > world.Now();
  }));
}

JoinUser RaidMemberOf(World& world, const Fighter& fighter) {
  auto user = FindUser(world, fighter.userId);
  const bool isSupport = !user && !fighter.isPlayer;  // there weren't enough members
  // A support that no member has replaced has no user under its own id, so it gets one derived
  // from its character. If that is unknown too, the fighter's own power is shown, and no login
  // time.
  const int userId = isSupport ? supportUserIds + fighter.baseCharacterMstId : fighter.userId;
  if (isSupport) user = FindUser(world, userId);
  return {.userId = userId,
          .userName = fighter.name,
          .level = fighter.level,
          .characterMstId = fighter.baseCharacterMstId,
          // Mates fight with the player's strength, and are known by their own.
          .totalPower = user && !fighter.isPlayer ? user->currentTotalPower : fighter.totalPower,
          .loginTime = user ? user->recentLoginTime : ""};
}

}  // namespace Standin
