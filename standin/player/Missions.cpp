/*
 * Works out from a player's counted deeds, levels, jobs and cards how far each mission is, and
 * gives the rewards of complete ones. Nothing about progress is stored: ChainsOf groups the
 * running missions, PresentStepOf picks the step that a player is at, and IsComplete compares
 * CountFor with what is asked. What is kept are receipts and the day up to which missions were
 * settled. That day also drives the missions' clock, so BeginMissionDay has to run before a
 * player's missions are counted or received. Guild missions go their own way, with weekly sums
 * over the members.
 */
#include "standin/player/Missions.h"

#include <algorithm>
#include <map>
#include <set>

#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/model/mission/MissionDataModel.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/RewardNames.h"
#include "standin/quest/Quests.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mission;
using Data::Mst::GuildMissionMstRecord;
using Data::Mst::MissionMstRecord;
using Model::Mission::ConditionsType;
using Model::Mission::MissionDataStatus;
using Model::Mission::OptionType;

// A receipt. For a daily mission it holds only on its day, for the others for good.
struct ReceivedMission {
  int missionMstId{};
  DateTime day;
  RECORD(ReceivedMission, missionMstId, day)
};

// The last one on which the player had to do with missions.
struct MissionDay {
  // BeginMissionDay moves this on, once the rewards of the day before are settled.
  DateTime day;
  RECORD(MissionDay, day)
};

namespace {

constexpr int daily = 2;  // a missionType

// The steps of a chain, in their order.
using Chain = std::vector<const MissionMstRecord*>;

// Missions' time stops before midnight until what was earned on that day is with the player: BeginMissionDay.
DateTime Now(Player& player) {
  // With the 5th stored and the world at 02:00 on the 6th this gives 23:59 on the 5th, so that
  // daily missions of the 5th can still be found complete. On the stored day itself the world's
  // time passes through until 23:59.
  const DateTime day = player.One<MissionDay>().day;
  return std::min(player.world.Now(), day + TimeSpan(23, 59, 0));
}
DateTime Today(Player& player) { return Now(player).Date(); }
bool IsDaily(const MissionMstRecord& mission) { return mission.missionType == daily; }
bool Has(const MissionMstRecord& mission, OptionType option) { return mission.optionType == static_cast<int>(option); }

// The start belongs to the term, the end doesn't. Serves the missions of players and of guilds.
bool Runs(const auto& mission, DateTime now) {
  return mission.activeView == 1 && mission.startTime <= now && now < mission.endTime;
}

// By missionUniqueId. A chain comes into the map with its first step, so none is empty, and
// callers may use back(). The steps point into the master data.
std::map<int, Chain> ChainsOf(Player& player) {
  std::map<int, Chain> chains;
  for (const auto& mission : player.world.Master().All<MissionMstRecord>())
    if (Runs(mission, Now(player))) chains[mission.missionUniqueId].push_back(&mission);
  // Twins have the same priority; the id gives them a fixed order.
  for (auto& [id, chain] : chains)
    std::ranges::sort(chain, {},
                      [](const auto* one) { return std::pair(one->missionUniquePriority, one->missionMstId); });
  return chains;
}

// --- Counting

bool IsAbout(World& world, const auto& mission, int objectId) {
  // An object id of 0 takes every deed of the kind. For SpecificArea the deed names a stage while
  // the mission names an area, so the stage's area is compared as well.
  if (mission.conditionsObjectId == 0 || mission.conditionsObjectId == objectId) return true;
  if (mission.conditionsType != static_cast<int>(ConditionsType::SpecificArea)) return false;
  const auto* stage = world.Master().Find(&QuestStageMstRecord::questStageMstId, objectId);
  return stage && stage->questAreaMstId == mission.conditionsObjectId;
}

// Sums the deeds of the mission's kind from firstDay on. There is no upper bound: deeds of a new
// day would also count for the old one if they were entered before BeginMissionDay had moved the
// day.
int DeedsSince(Player& player, const auto& mission, DateTime firstDay) {
  int sum = 0;
  const DateTime today = player.world.Now().Date();
  for (DeedCount& count : player.All<DeedCount>()) {
    count.day = std::min(count.day, today);  // a later day is of a clock that was corrected since
    if (count.day >= firstDay && count.deed == mission.triggerType && IsAbout(player.world, mission, count.objectId))
      sum += count.count;
  }
  return sum;
}

// With 0 for the character, the best of all jobs; 0 when the player doesn't have the job.
int BestJobLevel(Player& player, int characterMstId) {
  int level = 0;
  for (const auto& job : JobsOf(player))
    if (characterMstId == 0 || job.characterMstId == characterMstId) level = std::max(level, job.level);
  return level;
}

// Declared here because CountFor and CountDone call each other. This comes to an end because
// CountDone leaves out missions that count cleared missions themselves.
int CountDone(Player& player, int missionType);

// The kinds named here are read from what the player is or has now, whenever that was reached. The
// default adds up deeds.
int CountFor(Player& player, const MissionMstRecord& mission) {
  const int id = mission.conditionsObjectId;
  switch (static_cast<Deed>(mission.triggerType)) {
    case Deed::level: return UserDataOf(player).level;
    case Deed::totalPower: return ReadDeck(player, MainDeckOf(player).deckDataId).totals.totalPower;
    case Deed::jobLevel: return BestJobLevel(player, id);
    // For a certain job 1 or 0, otherwise the number of jobs.
    case Deed::getJob: return id ? FindJob(player, id) != nullptr : static_cast<int>(JobsOf(player).size());
    case Deed::collectionCount:
      // Called for its effect: the first call hands a new player what they begin with, and the
      // collection is to be read after that.
      CardsOf(player);
      return static_cast<int>(player.All<Data::Collection::CollectionDataRecord>().size());
    case Deed::missionClear: return CountDone(player, id);
    // A mission that starts at noon also counts the deeds of that morning, since deeds are kept by
    // day.
    default: return DeedsSince(player, mission, IsDaily(mission) ? Today(player) : mission.startTime.Date());
  }
}

// --- Chains

bool WasReceived(Player& player, const MissionMstRecord& mission) {
  // Yesterday's receipt of a daily mission doesn't match today, which is how the mission opens
  // again without anything being deleted.
  return std::ranges::any_of(player.All<ReceivedMission>(), [&](const ReceivedMission& received) {
    return received.missionMstId == mission.missionMstId && (!IsDaily(mission) || received.day == Today(player));
  });
}

// The limit itself belongs to moreThanLevel. With 20 for both twins, level 19 gets the one and
// level 20 the other, so no level is left without a step.
bool SuitsRank(Player& player, const MissionMstRecord& mission) {
  const int level = UserDataOf(player).level;
  if (Has(mission, OptionType::lessThanLevel)) return level < mission.optionObjectId;
  return !Has(mission, OptionType::moreThanLevel) || level >= mission.optionObjectId;
}

// None when all rewards have been received.
const MissionMstRecord* PresentStepOf(Player& player, const Chain& chain) {
  // Receipts close a priority, not just one mission. Whoever received the twin for low ranks isn't
  // offered the other one after rising in rank. A step that doesn't suit the rank is passed over.
  std::set<int> done;
  for (const auto* step : chain)
    if (WasReceived(player, *step)) done.insert(step->missionUniquePriority);
  for (const auto* step : chain)
    if (!done.contains(step->missionUniquePriority) && SuitsRank(player, *step)) return step;
  return nullptr;
}

// For a player created on the 1st and a resetCycle of 7 the term ends as the 9th begins: the rest
// of the first day, then seven whole days.
DateTime EndOfTerm(Player& player, const MissionMstRecord& mission) {
  if (!Has(mission, OptionType::growthSupportPack)) return mission.endTime;
  return UserDataOf(player).createdTime.Date().AddDays(1 + mission.resetCycle);
}

// What clients don't show can't be received either.
bool IsOpen(Player& player, const MissionMstRecord& mission) {
  // A mission has one option, so each of these answers is final; the term is looked at only for
  // missions with neither of the two.
  if (Has(mission, OptionType::hasTargetJob)) return FindJob(player, mission.optionObjectId) != nullptr;
  if (Has(mission, OptionType::questClear)) return ProgressOf(player, mission.optionObjectId).HasGotFirstReward();
  return Now(player) < EndOfTerm(player, mission);
}

// Without the first condition a mission that asks for 0 would be complete at once, as every count
// reaches that.
bool IsComplete(Player& player, const MissionMstRecord& mission) {
  return mission.conditionsCount > 0 && IsOpen(player, mission) && CountFor(player, mission) >= mission.conditionsCount;
}

// Those of the colosseum days, on which nobody can go on for the rest of the season.
bool Rests(Player& player, const MissionMstRecord& mission) {
  // One that is already complete doesn't rest, so its reward can still be received.
  return mission.triggerType == static_cast<int>(Deed::gvgParticipating) && mission.conditionsObjectId != 0 &&
         DayOfSeason(player.world) < firstColosseumDay && !IsComplete(player, mission);
}

// Whether or not their rewards have been received.
int CountDone(Player& player, int missionType) {
  // Looks at each mission by itself, not at the present step of its chain, so a later step counts
  // as soon as its condition is met. A receipt is enough even if the count has fallen since.
  const auto& missions = player.world.Master().All<MissionMstRecord>();
  return static_cast<int>(std::ranges::count_if(missions, [&](const auto& mission) {
    return mission.missionType == missionType && mission.triggerType != static_cast<int>(Deed::missionClear) &&
           Runs(mission, Now(player)) && (WasReceived(player, mission) || IsComplete(player, mission));
  }));
}

// At most one for each chain. The next step can only appear here after NoteReceipt for this one.
std::vector<const MissionMstRecord*> CompleteMissionsOf(Player& player) {
  std::vector<const MissionMstRecord*> complete;
  for (const auto& [id, chain] : ChainsOf(player))
    if (const auto* step = PresentStepOf(player, chain); step && IsComplete(player, *step)) complete.push_back(step);
  return complete;
}

// Today is the missions' day. While BeginMissionDay settles the 5th on the 6th, the receipt bears
// the 5th and leaves the daily mission of the 6th open.
void NoteReceipt(Player& player, const MissionMstRecord& mission) {
  player.All<ReceivedMission>().push_back({mission.missionMstId, Today(player)});
}

// Of a client that still shows yesterday's.
bool HasBegunAnew(Player& player, int missionMstId) {
  const auto* mission = player.world.Master().Find(&MissionMstRecord::missionMstId, missionMstId);
  return mission && IsDaily(*mission) && !WasReceived(player, *mission);
}

// A guild counts what those of its members have done this week who have an account.
int CountFor(World& world, const StoredGuild& guild, const GuildMissionMstRecord& mission, DateTime week) {
  // Members whom the world doesn't find as players add nothing.
  int count = 0;
  for (const auto& member : guild.members)
    if (Player* player = world.Find(member.userId)) count += DeedsSince(*player, mission, week);
  return count;
}

// The first step that isn't complete, or the last one of a chain that is.
GuildMissionDataRecord GuildRowOf(World& world, const StoredGuild& guild,
                                  std::vector<const GuildMissionMstRecord*> chain, DateTime week) {
  // The chain is a copy that may be sorted here. It must not be empty, because back() is read when
  // every step is complete.
  std::ranges::sort(chain, {}, &GuildMissionMstRecord::guildMissionUniquePriority);
  const auto step = std::ranges::find_if(
      chain, [&](const auto* each) { return CountFor(world, guild, *each, week) < each->conditionsCount; });
  const bool isOver = step == chain.end();
  const auto& mission = isOver ? *chain.back() : **step;
  // The row is made afresh for each answer, so the chain's id serves as the row's id too.
  return {.guildMissionDataId = mission.guildMissionUniqueId,
          .guildMissionMstId = mission.guildMissionMstId,
          .guildMissionUniqueId = mission.guildMissionUniqueId,
          .guildDataId = guild.Id(),
          .resetTime = week.AddDays(7),
          .count = CountFor(world, guild, mission, week),
          .status = static_cast<int>(isOver ? MissionDataStatus::allClear : MissionDataStatus::none),
          .trancateTime = mission.endTime,
          .createdTime = week,
          .updatedTime = world.Now()};
}

}  // namespace

// Settles the stored day under its own stopped clock, then moves the day on. A second call on the
// same day does nothing.
void BeginMissionDay(Player& player) {
  const DateTime now = player.world.Now(), last = player.One<MissionDay>().day;
  const auto earned = [&] {
    auto complete = CompleteMissionsOf(player);
    // Keeps daily missions and those whose term is over by the world's clock. The others can still
    // be received by the player and are left alone. A mission that ended at midnight is found
    // complete at 23:59 of the stored day and is over by now, so it is sent.
    std::erase_if(complete, [&](const auto* each) { return !IsDaily(*each) && now < EndOfTerm(player, *each); });
    return complete;
  };
  // Every round notes its receipts, which takes those steps out of the next one, so the loop ends
  // when the chains have nothing more to give.
  if (last < now.Date())
    for (auto steps = earned(); !steps.empty(); steps = earned())  // which may complete the next ones of their chains
      for (const auto* mission : steps) {
        NoteReceipt(player, *mission);
        PutPresent(player, mission->objectType, mission->objectId, mission->num, mission->title);
      }
  // Last of all, since Now, and with it the receipts above, depends on the old day. A clock that
  // was set back takes the day back with it, but settles nothing.
  if (last != now.Date()) player.One<MissionDay>().day = now.Date();
}

// One row for each chain: its present step, or its last step as allClear when there is none.
std::vector<MissionDataRecord> MissionDataOf(Player& player) {
  BeginMissionDay(player);
  std::vector<MissionDataRecord> rows;
  for (const auto& [id, chain] : ChainsOf(player)) {
    const auto* step = PresentStepOf(player, chain);
    const auto& shown = step ? *step : *chain.back();
    // A growth support mission vanishes when its term is over. Others that aren't open stay in the
    // list, though IsComplete refuses them.
    if ((Has(shown, OptionType::growthSupportPack) && !IsOpen(player, shown)) || Rests(player, shown)) continue;
    const auto status = step ? MissionDataStatus::none : MissionDataStatus::allClear;
    rows.push_back({.missionDataId = id,
                    .missionMstId = shown.missionMstId,
                    .missionUniqueId = id,
                    .userId = player.account.userId,
                    .resetTime = IsDaily(shown) ? Today(player).AddDays(1) : shown.endTime,
                    .count = CountFor(player, shown),
                    .status = static_cast<int>(status),
                    .trancateTime = EndOfTerm(player, shown),
                    .createdTime = UserDataOf(player).createdTime,
                    .updatedTime = player.world.Now()});
  }
  return rows;
}

int MissionCountOf(Player& player, int missionMstId) {
  BeginMissionDay(player);
  const auto* mission = player.world.Master().Find(&MissionMstRecord::missionMstId, missionMstId);
  return mission ? CountFor(player, *mission) : 0;
}

int CountClearedMissions(Player& player) {
  BeginMissionDay(player);
  return static_cast<int>(CompleteMissionsOf(player).size());
}

// The first loop only checks and the second one gives, so an exception leaves the player without
// any receipt or reward.
void ReceiveMissionRewards(Player& player, const std::vector<int>& missionMstIds) {
  BeginMissionDay(player);
  auto complete = CompleteMissionsOf(player);
  std::vector<const MissionMstRecord*> received;
  for (const int id : missionMstIds) {
    const auto mission = std::ranges::find(complete, id, &MissionMstRecord::missionMstId);
    if (mission == complete.end())
      throw ApiError(refusedRequest, HasBegunAnew(player, id)
                                         ? "A new day has begun. What you had earned is in your present box."
                                         : "This mission isn't complete.");
    received.push_back(*mission);
    // An id that is sent twice isn't found the second time, and the whole request is refused.
    complete.erase(mission);
  }
  for (const auto* mission : received) {
    NoteReceipt(player, *mission);
    const RewardsFrom source(player, mission->title);
    const Given given = GiveObject(player, mission->objectType, mission->objectId, mission->num);
    // With a reward of 5 and room for 3, keptBack is 2 and those go to the present box.
    if (given.keptBack) PutPresent(player, mission->objectType, mission->objectId, given.keptBack, mission->title);
  }
}

Net::Http::Mission::GetGuildMissionDataRes GuildMissionsOf(Player& player) {
  World& world = player.world;
  StoredGuild& guild = RequireOwnGuild(player);
  constexpr int daysInWeek = 7;
  const DateTime today = world.Now().Date();
  // DayOfWeek counts from Sunday as 0. Monday, 1, gives 0 days back; Sunday, 0, gives 6, so it
  // closes the week and doesn't open one.
  const int sinceMonday = (static_cast<int>(today.DayOfWeek()) + daysInWeek - 1) % daysInWeek;
  const DateTime week = today.AddDays(-sinceMonday);
  const auto& masters = world.Master().All<GuildMissionMstRecord>();
  Net::Http::Mission::GetGuildMissionDataRes answer{
      .guildMissionMstRecordList = masters,
      .isNowWeekJoin = guild.FindMember(player.account.userId)->joinTime >= week,
      .resetTime = week.AddDays(daysInWeek)};
  std::map<int, std::vector<const GuildMissionMstRecord*>> chains;
  // By the world's clock, not by the player's stopped one, as the members share these.
  for (const auto& mission : masters)
    if (Runs(mission, world.Now())) chains[mission.guildMissionUniqueId].push_back(&mission);
  for (auto& [id, chain] : chains)
    answer.guildMissionDataRecordList.push_back(GuildRowOf(world, guild, std::move(chain), week));
  // The reward is taken from the first mission of the master list, which has to have one for that.
  if (!masters.empty())
    answer.guildMissionRewardMstRecord = {
        .guildMissionMstId = masters[0].guildMissionMstId, .num = masters[0].num, .objectId = masters[0].objectId};
  return answer;
}

}  // namespace Standin
