/*
 * Carries a guild league from entry to prizes. OpenLeague gathers the guilds, CloseEntries gives
 * each a slot and a league by its points, CountForLeague adds up battles, RankLeague turns points
 * into places, and ChooseFinalists and GiveLeagueRewards read those. The order matters, as places
 * mean nothing before entries are closed, and rewards need wins, places and the final's result.
 * What players have won is kept in their own records together with the event's id, by which the
 * readers at the end tell an old event's record from the current one.
 */
#include <algorithm>

#include "game/config/ObjectType.h"
#include "game/model/common/ObjectModel.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildRewards.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;

namespace {

// OpenLeague drops the oldest league beyond these. BestGuildsOf reads the last but one, so it
// can't go below two.
constexpr int leaguesKept = 3;

// Guilds of sample players always take part. What a player has chosen for theirs holds until they choose anew, and one
// that has been founded since takes part, too.
bool TakesPart(World& world, const StoredGuild& guild, std::vector<GuildLeague>& former, DateTime day) {
  if (!IsLedByPlayer(world, guild)) return true;
  if (former.empty()) return false;
  // A guild in the last league is entered again. Another one comes in only if it was founded
  // between that league's first day and the new one's, and hasn't withdrawn. Who withdrew two
  // leagues ago stays out as well, having been founded before the last one began.
  GuildLeague& last = former.back();
  const DateTime founded = guild.data.createdTime;
  return last.Find(guild.Id()) ||
         (founded >= last.firstDay && founded < day && !std::ranges::count(last.withdrawn, guild.Id()));
}

// The member pointers say which field of the row is its id and which list of the notice takes it,
// so one body serves wins, places and finals. Callers have to name Row, since it can't be deduced
// from a lambda. Ids are only appended here, so the notices must have been reset before.
template <class Row>
void GiveAll(World& world, const LeagueEntry& entry, const std::vector<Row>& rows, int Row::* id,
             std::vector<int> LeagueNotice::* notice, const std::function<bool(const Row&)>& isDue) {
  const StoredGuild* guild = FindGuild(world, entry.guildDataId);
  if (!guild) return;
  for (const Row& row : rows) {
    if (row.leagueId != entry.leagueId || !isDue(row)) continue;
    GiveToGuild(world, entry.guildDataId, row.objectType, row.objectId, row.num, "From the Grand Colosseum");
    for (const auto& member : guild->members)
      if (Player* player = world.Find(member.userId)) (player->One<LeagueNotice>().*notice).push_back(row.*id);
  }
}

// A band begins after the one before it.
bool IsInBand(const std::vector<LeagueRankingRewardRecord>& rows, const LeagueRankingRewardRecord& band, int place) {
  // A band's ranking is its last place. With bands up to 1, 3 and 10, place 2 fits into 3 and 10,
  // but for 10 the nearer band of 3 covers it already, so just the band of 3 holds.
  if (place < 1 || place > band.ranking) return false;
  return std::ranges::none_of(rows, [&](const LeagueRankingRewardRecord& other) {
    return other.leagueId == band.leagueId && other.rankingType == band.rankingType && other.ranking >= place &&
           other.ranking < band.ranking;
  });
}

}  // namespace

// The result points into entries, so it doesn't outlast a change of the list or the sorting in
// RankLeague.
LeagueEntry* GuildLeague::Find(int guildDataId) {
  const auto found = std::ranges::find(entries, guildDataId, &LeagueEntry::guildDataId);
  return found == entries.end() ? nullptr : &*found;
}

// A guild's other slots, and battles as somebody's guest, are ordinary ones.
LeagueEntry* GuildLeague::EntryIn(const GuildMatch& match, int guildDataId) {
  constexpr int firstDayOfBattles = 3, lastDayOfBattles = 5;
  LeagueEntry* entry = Find(guildDataId);
  // Days count from 1: for a league that begins on the 1st, battles count from the 3rd at midnight
  // until just before the 6th.
  const bool counts = entry && entry->slot == match.slot &&
                      match.startTime >= firstDay.AddDays(firstDayOfBattles - 1) &&
                      match.startTime < firstDay.AddDays(lastDayOfBattles);
  return counts ? entry : nullptr;
}

// These are copies in the order of their places. To change an entry, go through Find as
// ChooseFinalists does. A negative slot stands for all slots.
std::vector<LeagueEntry> GuildLeague::Ranking(int leagueId, int slot) const {
  std::vector<LeagueEntry> ranking;
  for (const LeagueEntry& entry : entries)
    if (entry.leagueId == leagueId && (slot < 0 || entry.slot == slot)) ranking.push_back(entry);
  std::ranges::sort(ranking, {}, &LeagueEntry::ranking);
  return ranking;
}

GvgEventStateType PhaseOf(World& world) {
  using enum GvgEventStateType;
  constexpr GvgEventStateType firstDays[] = {Entry, EntryExpired, PreliminaryBattle, PreliminaryBattle,
                                             PreliminaryBattleLastDay};
  const auto slots = SlotsOn(world, world.Now());
  if (slots.empty()) return None;  // without battles there is no league
  const int day = DayOfSeason(world);
  if (day <= std::ssize(firstDays)) return firstDays[day - 1];
  if (day > finalDay) return Result;
  // On the final's day the phase changes when the main slot ends. MainSlotOf gives -1 for an empty
  // timetable, so the check above has to come before this index.
  return day < finalDay || world.Now() < slots[MainSlotOf(world)].end ? BeforeUltimateBattle : AfterUltimateBattle;
}

void OpenLeague(World& world, GuildSeasons& seasons, DateTime day) {
  auto& leagues = seasons.leagues;
  // Ids go on from the last league even when older ones have been dropped, so notices and
  // colosseum points can be told apart by them.
  GuildLeague league{.gvgEventId = leagues.empty() ? 1 : leagues.back().gvgEventId + 1, .firstDay = day};
  for (const StoredGuild& guild : GuildsOf(world))
    if (TakesPart(world, guild, leagues, day)) league.entries.push_back({.guildDataId = guild.Id()});
  // Added only now, because TakesPart takes the last league in the list for the previous one.
  leagues.push_back(std::move(league));
  if (leagues.size() > leaguesKept) leagues.erase(leagues.begin());
}

void EnterLeague(Player& player, bool isEntry) {
  World& world = player.world;
  const StoredGuild& guild = RequireOwnGuild(player, GuildRight::Lead);
  Require(PhaseOf(world) == GvgEventStateType::Entry, "Guilds can't enter now.");
  GuildLeague& league = SeasonsOf(world).League();
  // Taken out of both lists first, so that choosing twice leaves no duplicate and the guild ends
  // up in exactly one of them.
  std::erase_if(league.entries, [&](const LeagueEntry& entry) { return entry.guildDataId == guild.Id(); });
  std::erase(league.withdrawn, guild.Id());
  if (isEntry) {
    league.entries.push_back({.guildDataId = guild.Id()});
  } else {
    // Absence from the entries isn't enough: without this, TakesPart would enter a guild that was
    // founded during this league into the next one.
    league.withdrawn.push_back(guild.Id());
  }
}

void CloseEntries(World& world, GuildLeague& league) {
  std::vector<std::pair<int, LeagueEntry>> order;
  for (LeagueEntry entry : league.entries) {
    const StoredGuild* guild = FindGuild(world, entry.guildDataId);
    entry.slot = guild ? ChosenSlotOf(*guild) : -1;
    // The points are negated so that the strongest guild comes first. Guilds that are gone or have
    // no slot drop out here.
    if (entry.slot >= 0) order.emplace_back(-guild->data.guildPoint, entry);
  }
  std::ranges::stable_sort(order, {}, &std::pair<int, LeagueEntry>::first);
  league.entries.clear();
  for (auto& [point, entry] : order) {
    // The size so far is the guild's index in the order. With ten guilds and, say, three leagues,
    // indices 0 to 3 go to league 1, 4 to 6 to league 2 and 7 to 9 to league 3.
    entry.leagueId = 1 + static_cast<int>(league.entries.size() * leagueCount / order.size());
    league.entries.push_back(entry);
  }
  RankLeague(league);
}

// Only wins and points change here. The places are stale until RankLeague runs, which AfterResults
// does once for a whole batch of battles.
void CountForLeague(GuildLeague& league, const GuildMatch& match) {
  constexpr int pointsForBattle = 1'000;
  for (const int guildId : {match.guildA, match.guildB}) {
    LeagueEntry* entry = league.EntryIn(match, guildId);
    if (!entry) continue;
    entry->wins += match.IsWonBy(guildId);
    entry->points += CountedPointsOf(match, guildId) * pointsForBattle / ordinaryPoints;
  }
}

void RankLeague(GuildLeague& league) {
  // Stable, so that guilds with equal points keep their order. Right after CloseEntries that is
  // the order of their guild points.
  std::ranges::stable_sort(league.entries, [](const LeagueEntry& a, const LeagueEntry& b) {
    return std::tuple(a.leagueId, -a.points) < std::tuple(b.leagueId, -b.points);
  });
  std::map<std::pair<int, int>, int> places;  // by league and slot; -1 is all slots
  for (LeagueEntry& entry : league.entries) {
    if (entry.leagueId < 1) continue;
    // One pass counts both places. If a league's best three fight in slots 5, 7 and 5, they are
    // 1st, 2nd and 3rd overall, but 1st, 1st and 2nd in their slots.
    entry.ranking = ++places[{entry.leagueId, -1}];
    entry.rankingInSlot = ++places[{entry.leagueId, entry.slot}];
  }
}

void ChooseFinalists(GuildLeague& league) {
  for (LeagueEntry& entry : league.entries) entry.isFinalist = entry.rankingInSlot <= finalistsPerSlot;
  for (int id = 1; id <= leagueCount; id++) {
    const auto ranking = league.Ranking(id);
    // The best-placed guild that isn't a finalist yet. If places 1, 2 and 4 are in, place 3 joins
    // them, and AddFinals then pairs 1 with 2 and 3 with 4.
    const auto next = std::ranges::find(ranking, false, &LeagueEntry::isFinalist);
    if (std::ranges::count(ranking, true, &LeagueEntry::isFinalist) % 2 == 1 && next != ranking.end())
      league.Find(next->guildDataId)->isFinalist = true;  // or one of them would have no opponent
  }
}

std::vector<GuildMatch> FinalsOf(World& world, int leagueId) {
  GuildSeasons& seasons = SeasonsOf(world);
  std::vector<GuildMatch> finals;
  for (const GuildMatch& match : MatchesIn(world)) {
    // Battles of an earlier league's final may still be kept. Looking at guild A alone is enough
    // below, since AddFinals pairs guilds of one league.
    if (match.type != static_cast<int>(gvgType::UltimateGvg) || match.startTime < seasons.League().firstDay) continue;
    const LeagueEntry* entry = seasons.League().Find(match.guildA);
    if (entry && entry->leagueId == leagueId) finals.push_back(match);
  }
  return finals;
}

void GiveLeagueRewards(World& world, GuildSeasons& seasons) {
  // The seasons before the founding day only give the guilds a past, and nobody is rewarded for
  // them.
  if (seasons.League().firstDay < seasons.FoundingDay()) return;
  auto& master = world.Master();
  const auto& ranking = master.All<LeagueRankingRewardRecord>();
  for (const StoredGuild& guild : GuildsOf(world))
    for (const auto& member : guild.members)
      if (Player* player = world.Find(member.userId))
        player->One<LeagueNotice>() = {.gvgEventId = seasons.League().gvgEventId, .guildDataId = guild.Id()};
  for (const LeagueEntry& entry : seasons.League().entries) {
    // Rows add up: with two wins a guild gets those for one win and for two.
    GiveAll<LeagueWinRewardRecord>(
        world, entry, master.All<LeagueWinRewardRecord>(), &LeagueWinRewardRecord::gvgUltimateWinPointRewardMstId,
        &LeagueNotice::winPointRewards, [&](const auto& row) { return row.winPoint <= entry.wins; });
    GiveAll<LeagueRankingRewardRecord>(
        world, entry, ranking, &LeagueRankingRewardRecord::gvgUltimateRankingRewardMstId, &LeagueNotice::rankingRewards,
        [&](const auto& row) {
          return IsInBand(ranking, row, row.rankingType == row.overallRanking ? entry.ranking : entry.rankingInSlot);
        });
    // BeginDay settles the ended battles before it calls this, so the final's points can be
    // compared here.
    const auto final = std::ranges::find_if(MatchesIn(world), [&](const GuildMatch& match) {
      return match.type == static_cast<int>(gvgType::UltimateGvg) && match.startTime >= seasons.League().firstDay &&
             match.Has(entry.guildDataId);
    });
    if (final == MatchesIn(world).end()) continue;
    // With equal points the cup is guild A's, as on the top.
    const bool hasWon = final->IsDraw() ? final->guildA == entry.guildDataId : final->IsWonBy(entry.guildDataId);
    const int result = hasWon ? 1 : 2;
    GiveAll<LeagueFinalRewardRecord>(world, entry, master.All<LeagueFinalRewardRecord>(),
                                     &LeagueFinalRewardRecord::gvgUltimateRewardMstId, &LeagueNotice::finalRewards,
                                     [&](const auto& row) { return row.result == result; });
  }
}

LeagueNotice& LeagueNoticeOf(Player& player) {
  const int eventId = SeasonsOf(player.world).League().gvgEventId;  // first, as this may bring rewards
  const StoredGuild* guild = GuildOf(player);
  auto& notice = player.One<LeagueNotice>();
  // A notice belongs to one event and one guild. Once the next league has opened, or the player
  // has changed guilds, it is emptied for good.
  if (notice.gvgEventId != eventId || !guild || notice.guildDataId != guild->Id()) notice = {};
  return notice;
}

void GiveToGuild(World& world, int guildDataId, int objectType, int objectId, int num, const std::string& comment) {
  StoredGuild* guild = FindGuild(world, guildDataId);
  if (!guild) return;
  // Titles and ship series belong to the guild as a whole, so they are given once, whatever num
  // says. Everything else goes to each member who is a player.
  if (objectType == static_cast<int>(ObjectType::typeGuildTitle)) return GiveGuildTitle(world, *guild, objectId);
  if (ObjectModel::IsGuildShipPartsSeries(objectType)) return GiveShipSeries(world, guild->ship, objectId);
  for (const auto& member : guild->members) {
    Player* player = world.Find(member.userId);
    if (!player) continue;
    if (objectType == static_cast<int>(ObjectType::typeUserTitle))
      GiveObject(*player, objectType, objectId, num);
    else
      PutPresent(*player, objectType, objectId, num, comment);
  }
}

int64_t ColosseumPointsOf(Player& player) {
  const int eventId = SeasonsOf(player.world).League().gvgEventId;  // first, as this may bring points
  const auto& earned = player.One<ColosseumPoints>();
  return earned.eventId == eventId ? earned.points : 0;
}

std::optional<ColosseumPoints> TakeColosseumSum(Player& player) {
  const int eventId = SeasonsOf(player.world).League().gvgEventId;
  auto& earned = player.One<ColosseumPoints>();
  // Points can be taken only when a later event has begun. The exchange empties the record, so a
  // second call finds nothing.
  if (earned.eventId >= eventId || earned.points == 0) return std::nullopt;
  return std::exchange(earned, {});
}

}  // namespace Standin
