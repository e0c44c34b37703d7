/*
 * Answers the calls about the guild league: its top, entry, rankings, finals, rewards and titles,
 * and the top of the colosseum event. The standings come from the league that SeasonsOf holds, the
 * hours from SlotsOn. Battle slots count from 0 in the stored entries but from 1 in the answers.
 * TopFor passes one answer through several Add functions that each fill their part, while the
 * ranking and the finals cut their rows into pages with PageOf.
 */
#include <algorithm>

#include "game/net/gvg_colosseum_special_event/GvgColosseumSpecialEventApi.h"
#include "game/net/gvg_event/GvgEventApi.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildRewards.h"
#include "standin/server/Handler.h"

// The league of guilds, and the colosseum event.
namespace Standin {
namespace {

using namespace Varek::Net::Http::GvgEvent;
using Engine::DateTime;
using Engine::TimeSpan;
using Korvo::BriscEmptyReq;
using Varek::GuildDataRecord;
using Varek::Net::Http::GvgColosseumSpecialEvent::GetEventTopRes;
using Schedule = GvgEventSelectionScheduleRecord;

// Shared by PageOf, PagesFor and the search for a guild's own page, which would disagree if one of
// them used another size.
constexpr int rowsPerPage = 20;
constexpr TimeSpan rankingTakes(0, 30, 0);
const char* const timePattern = "yyyy-MM-dd HH:mm:ss";

void RequireLeague(int leagueId) { Require(leagueId >= 1 && leagueId <= leagueCount, "There is no such league."); }

template <class Row>
std::vector<Row> PageOf(const std::vector<Row>& rows, int pageNo) {
  // Pages count from 1, and a lower number is taken as 1. With 45 rows, page 3 starts at 40 and
  // holds the last five, while page 4 starts at 45 and is empty. The cast to size_t comes before
  // the product, so a huge page number doesn't overflow an int.
  const auto first = std::min<size_t>(rows.size(), size_t(std::max(pageNo, 1) - 1) * rowsPerPage);
  return {rows.begin() + first, rows.begin() + std::min(rows.size(), first + rowsPerPage)};
}
// Rounds up: 20 rows make one page and 21 make two. No rows still make one page, so that page 1 is
// valid.
int PagesFor(size_t rows) { return std::max(1, static_cast<int>((rows + rowsPerPage - 1) / rowsPerPage)); }

int RankOf(World& world, int guildId) {
  const LeagueEntry* entry = SeasonsOf(world).League().Find(guildId);
  return entry ? entry->ranking : 0;
}

// --- The top

GvgEventScheduleDataRecord CalendarOf(World& world) {
  GvgEventScheduleDataRecord calendar{.noticeStartDate = SeasonDay(world, 1),
                                      .noticeEndDate = SeasonDay(world, 2),
                                      .selectionStartDate = SeasonDay(world, 3),
                                      .selectionEndDate = SeasonDay(world, 6),
                                      .dispRankingStartDate = SeasonDay(world, 3),
                                      .dispRankingEndDate = SeasonDay(world, 5)};
  const auto slots = SlotsOn(world, SeasonDay(world, finalDay));
  // Without slots on the final day there is nothing to index, and the dates of the final battle
  // keep their defaults.
  if (slots.empty()) return calendar;
  calendar.ultimateBattleStartDate = slots[MainSlotOf(world)].start;
  calendar.ultimateBattleEndDate = slots[MainSlotOf(world)].end - TimeSpan(0, 0, 1);
  return calendar;
}

// Serves finals and preliminaries alike. A match whose guildB isn't above 0 has no known opponent
// yet, which isMatchingFinished tells.
Schedule ScheduleOf(World& world, const GuildMatch& match) {
  const GuildDataRecord a = FaceOf(world, match.guildA), b = FaceOf(world, match.guildB);
  return {.battleStartTime = match.startTime,
          .battleEndTime = match.endTime,
          .isEndBattle = match.isDecided,
          .battleNum = match.slot + 1,
          .gvgDataId = match.gvgDataId,
          .isUltimateBattle = match.type == static_cast<int>(gvgType::UltimateGvg),
          .guildDataIdA = a.guildDataId,
          .guildDataIdB = b.guildDataId,
          .guildDataNameA = a.guildName,
          .guildDataNameB = b.guildName,
          .totalGuildPointA = static_cast<int>(match.pointsA),
          .totalGuildPointB = static_cast<int>(match.pointsB),
          .rankingA = RankOf(world, match.guildA),
          .rankingB = RankOf(world, match.guildB),
          .isMatchingFinished = match.guildB > 0,
          .guildMasterNameA = a.masterName,
          .guildMasterNameB = b.masterName};
}

std::optional<GuildMatch> FinalOf(World& world, const LeagueEntry& entry) {
  for (const GuildMatch& match : FinalsOf(world, entry.leagueId))
    if (match.Has(entry.guildDataId)) return match;
  return std::nullopt;
}

// Of the preliminaries: today's, or the one on the first or next day whose opponent nobody knows yet.
std::optional<GuildMatch> NextPreliminaryOf(World& world, const LeagueEntry& entry) {
  // Looks at days 3 to 5, starting today if that is later than 3; after day 5 the loop doesn't run
  // and nothing comes back.
  const int today = DayOfSeason(world);
  for (int day = std::max(today, 3); day <= 5; day++) {
    const auto slots = SlotsOn(world, SeasonDay(world, day));
    // A battle that has begun is no longer the next one. On day 4, with a slot that starts at
    // 20:00, day 4 is answered until 19:59:59 and day 5 from 20:00 on. The range test comes first
    // in the condition, as it guards slots[entry.slot].
    if (entry.slot < 0 || entry.slot >= std::ssize(slots) || slots[entry.slot].start <= world.Now()) continue;
    for (const GuildMatch& match : MatchesOf(world, entry.guildDataId, SeasonDay(world, day)))
      if (match.slot == entry.slot) return match;
    // No match is stored for that day and slot, so one is made up from the entry and the hour;
    // guildB keeps its default.
    return GuildMatch{.slot = entry.slot,
                      .startTime = slots[entry.slot].start,
                      .endTime = slots[entry.slot].end,
                      .guildA = entry.guildDataId};
  }
  return std::nullopt;
}

// Reads currentCampaignId from the answer, so TopFor has to set that before the call.
void AddEntry(World& world, const LeagueEntry& entry, GetGvgEventDataRes& answer) {
  answer.entryStatus = 1;
  // An entry without a league gets the status alone: there is neither a standing nor a battle to
  // tell.
  if (entry.leagueId < 1) return;
  answer.gvgEventRankingData = {.guildDataId = entry.guildDataId,
                                .gvgEventId = answer.currentCampaignId,
                                .leagueId = entry.leagueId,
                                .point = entry.points,
                                .winPoint = entry.wins,
                                .ranking = entry.ranking,
                                .rankingInBattleTerm = entry.rankingInSlot,
                                .isEntryUltimateBattle = entry.isFinalist,
                                .gvgTimeType = entry.slot + 1};
  if (const auto final = FinalOf(world, entry)) answer.selectionSchedule.push_back(ScheduleOf(world, *final));
  if (const auto next = NextPreliminaryOf(world, entry))
    answer.nextSelectionSchedule.push_back(ScheduleOf(world, *next));
}

template <class Row>
std::vector<Row> RowsOf(const auto& table, const std::vector<int>& ids, int Row::* id) {
  // The rows come in the order of the table, not of the ids. An id without a row is dropped, and
  // one given twice brings its row once.
  std::vector<Row> rows;
  for (const Row& row : table)
    if (std::ranges::count(ids, row.*id)) rows.push_back(row);
  return rows;
}

void AddNotice(Player& player, GetGvgEventDataRes& answer) {
  auto& master = player.world.Master();
  const auto& notice = LeagueNoticeOf(player);
  answer.gvgUltimateWinPointRewardMstList = RowsOf(master.All<LeagueWinRewardRecord>(), notice.winPointRewards,
                                                   &GvgUltimateWinPointRewardMstList::gvgUltimateWinPointRewardMstId);
  answer.gvgUltimateRankingRewardMstList = RowsOf(master.All<LeagueRankingRewardRecord>(), notice.rankingRewards,
                                                  &GvgUltimateRankingRewardMstList::gvgUltimateRankingRewardMstId);
  answer.gvgUltimateRewardMstList = RowsOf(master.All<LeagueFinalRewardRecord>(), notice.finalRewards,
                                           &GvgUltimateRewardMstList::gvgUltimateRewardMstId);
}

// The ranking is made anew each night, after the last battle.
void AddRankingHours(World& world, GetGvgEventDataRes& answer) {
  const auto slots = SlotsOn(world, world.Now());
  if (slots.empty()) return;
  // Takes the last slot as the latest one. If it ends at 21:00, isCalculateFinished is false from
  // 21:00 until just before 21:30 and true for the rest of the day.
  const DateTime start = slots.back().end, end = start + rankingTakes;
  answer.rankingMakeTimeStart = start.ToString(timePattern);
  answer.rankingMakeTimeEnd = end.ToString(timePattern);
  answer.isCalculateFinished = world.Now() < start || world.Now() >= end;
}

GetGvgEventDataRes TopFor(Player& player) {
  World& world = player.world;
  GuildSeasons& seasons = SeasonsOf(world);
  const StoredGuild* guild = GuildOf(player);
  const int eventId = seasons.League().gvgEventId, day = DayOfSeason(world);
  GetGvgEventDataRes answer{
      .eventStateType = static_cast<int>(PhaseOf(world)),
      .isInBattle = IsInGuildBattle(player),
      .currentCampaignId = eventId,
      .beforeCampaignId = eventId - 1,
      .guildDataId = guild ? guild->Id() : 0,
      .selectedGuildNum = finalistsPerSlot,
      .gvgEventScheduleData = CalendarOf(world),
      .gvgTournament = GetGvgEventDataRes::GvgTournament{.isTargetGvgEvent = true, .gvgTournamentEventId = eventId}};
  AddRankingHours(world, answer);
  const auto slots = SlotsOn(world, SeasonDay(world, 3));
  // From day 2 on, tells the hours that no guild has entered for. With three slots and entries in
  // 0 and 2, the list holds 2, which is slot 1 counted from 1.
  for (int slot = 0; day > 1 && slot < std::ssize(slots); slot++)
    if (!std::ranges::count(seasons.League().entries, slot, &LeagueEntry::slot))
      answer.notEntryTimeType.push_back(slot + 1);
  // On day 1 the hour that the guild has chosen is told; its range is tested because it indexes
  // the slots of day 3.
  if (guild && day == 1 && ChosenSlotOf(*guild) >= 0 && ChosenSlotOf(*guild) < std::ssize(slots)) {
    answer.gvgTournament->prevGvgTimeType = ChosenSlotOf(*guild) + 1;
    answer.gvgTournament->prevGvgBattleStartTime = slots[ChosenSlotOf(*guild)].start;
  }
  if (const LeagueEntry* entry = guild ? seasons.League().Find(guild->Id()) : nullptr) AddEntry(world, *entry, answer);
  AddNotice(player, answer);
  return answer;
}

const Handler top(GvgEventApi::GetGvgEventData.url,
                  [](const BriscEmptyReq&, Player& player) { return TopFor(player); });

const Handler acknowledge(GvgEventApi::UpdateUserEventCheckDataForGroundColiseum.url,
                          [](const BriscEmptyReq&, Player& player) {
                            // Emptied before TopFor runs; the other way round, the answer would
                            // tell the old notice once more.
                            player.One<LeagueNotice>() = {};
                            return TopFor(player);
                          });

const Handler enter(GvgEventApi::EntryGvgEvent.url, [](const EntryGvgEventReq& request, Player& player) {
  // 1 enters, the same status that AddEntry reports; another number is passed on as false. The
  // answer repeats the number as it was sent.
  EnterLeague(player, request.entryStatus == 1);
  return EntryGvgEventRes{request.entryStatus};
});

// --- Lists

GvgEventRankingDataListRecord RowOf(World& world, const LeagueEntry& entry) {
  // Joins the guild's present data with its standing in the league, for the ranking and for the
  // player's own row beside the rewards.
  const GuildDataRecord guild = FaceOf(world, entry.guildDataId);
  return {.guildDataId = guild.guildDataId,
          .gvgEventId = SeasonsOf(world).League().gvgEventId,
          .guildName = guild.guildName,
          .guildLevel = guild.guildLevel,
          .memberNum = guild.joinMember,
          .guildMasterUserId = guild.guildMasterUserId,
          .guildMasterName = guild.masterName,
          .guildMasterGvgCharacterMstId = guild.masterCharacterMstId,
          .point = static_cast<int>(entry.points),
          .winPoint = entry.wins,
          .ranking = entry.ranking,
          .rankingInBattleTerm = entry.rankingInSlot,
          .isEntryUltimateBattle = entry.isFinalist,
          .gvgTimeType = entry.slot + 1,
          .guildCountryCode = guild.guildCountryCode};
}

// A guild that asks about itself sees the page that it stands on: with an hour, that of the league's entry, whenever
// it fights by now.
const Handler ranking(GvgEventApi::GetGvgEventRanking.url, [](const GetGvgEventRankingReq& request, Player& player) {
  World& world = player.world;
  RequireLeague(request.leagueId);
  // 0 asks for no hour in particular and n for slot n - 1, so the number of slots itself is still
  // valid.
  Require(request.gvgTimeType >= 0 && request.gvgTimeType <= std::ssize(SlotsOn(world, world.Now())),
          "There is no such hour.");
  GuildLeague& league = SeasonsOf(world).League();
  const LeagueEntry* asking = league.Find(request.guildDataId);
  // With hour 2 and a guild entered in slot 0, slot 0 is ranked; with hour 2 and a guild that
  // hasn't entered, slot 1. Hour 0 gives -1 in either case.
  const auto entries =
      league.Ranking(request.leagueId, request.gvgTimeType && asking ? asking->slot : request.gvgTimeType - 1);
  GetGvgEventRankingRes answer{.pageNo = std::max(request.pageNo, 1), .maxPageNo = PagesFor(entries.size())};
  // A guild found at index 23 is on page 23 / 20 + 1 = 2, which overrides the page asked for. If
  // it isn't in this ranking, say because it plays in another league, the asked page stays.
  const auto own = std::ranges::find(entries, request.guildDataId, &LeagueEntry::guildDataId);
  if (request.guildDataId && own != entries.end())
    answer.pageNo = static_cast<int>(own - entries.begin()) / rowsPerPage + 1;
  for (const LeagueEntry& entry : PageOf(entries, answer.pageNo))
    answer.gvgEventRankingDataList.push_back(RowOf(world, entry));
  return answer;
});

const Handler finals(GvgEventApi::GetMainBattleGuildList.url, [](const GetMainBattleGuildListReq& request,
                                                                 Player& player) {
  World& world = player.world;
  RequireLeague(request.leagueId);
  const auto matches = FinalsOf(world, request.leagueId);
  // The page number is raised to 1 but not lowered to the last page, so a page past the end comes
  // back with its number and no rows.
  GetMainBattleGuildListRes answer{.pageNo = std::max(request.pageNo, 1), .maxPageNo = PagesFor(matches.size())};
  for (const GuildMatch& match : PageOf(matches, answer.pageNo)) {
    const GuildDataRecord a = FaceOf(world, match.guildA), b = FaceOf(world, match.guildB);
    answer.gvgMainBattleGuildList.push_back({.gvgEventId = SeasonsOf(world).League().gvgEventId,
                                             .battleNum = match.slot + 1,
                                             .gvgDataId = match.gvgDataId,
                                             .guildDataIdA = a.guildDataId,
                                             .guildDataIdB = b.guildDataId,
                                             .guildNameA = a.guildName,
                                             .guildNameB = b.guildName,
                                             .rankingA = RankOf(world, match.guildA),
                                             .rankingB = RankOf(world, match.guildB),
                                             .totalGuildPointA = match.pointsA,
                                             .totalGuildPointB = match.pointsB,
                                             .guildMasterUserIdA = a.guildMasterUserId,
                                             .guildMasterUserIdB = b.guildMasterUserId,
                                             .guildMasterNameA = a.masterName,
                                             .guildMasterNameB = b.masterName,
                                             .guildDataCountryCodeA = a.guildCountryCode,
                                             .guildDataCountryCodeB = b.guildCountryCode});
  }
  return answer;
});

// --- Rewards

template <class Row>
std::vector<Row> OfLeague(const auto& table, int leagueId) {
  std::vector<Row> rows;
  for (const Row& row : table)
    if (row.leagueId == leagueId) rows.push_back(row);
  return rows;
}

const Handler rewards(GvgEventApi::GetGvgEventRewardData.url, [](const GetGvgEventRewardDataReq& request,
                                                                 Player& player) {
  RequireLeague(request.leagueId);
  auto& master = player.world.Master();
  GetGvgEventRewardDataRes answer{
      {},
      OfLeague<GvgUltimateRewardMstList>(master.All<LeagueFinalRewardRecord>(), request.leagueId),
      OfLeague<GvgUltimateRankingRewardMstList>(master.All<LeagueRankingRewardRecord>(), request.leagueId),
      OfLeague<GvgUltimateWinPointRewardMstList>(master.All<LeagueWinRewardRecord>(), request.leagueId)};
  // Stable, so rows with the same winPoint keep the order of the table.
  std::ranges::stable_sort(answer.gvgUltimateWinPointRewardMstList, {}, &GvgUltimateWinPointRewardMstList::winPoint);
  const StoredGuild* guild = GuildOf(player);
  const auto* entry = guild ? SeasonsOf(player.world).League().Find(guild->Id()) : nullptr;
  // The standing is told only beside the rewards of the league that the player's guild is in.
  if (entry && entry->leagueId == request.leagueId) answer.gvgEventRankingData = RowOf(player.world, *entry);
  return answer;
});

// A title that several places bring is told once.
const Handler titles(GvgEventApi::GetGvgEventTitleList.url, [](const GetGvgEventTitleReq& request, Player& player) {
  RequireLeague(request.leagueId);
  GetGvgEventTitleRes answer;
  auto& titles = answer.gvgEventTitleList;
  for (const auto& row : player.world.Master().All<LeagueRankingRewardRecord>()) {
    const bool isTitle = row.objectType == static_cast<int>(Varek::ObjectType::typeUserTitle) ||
                         row.objectType == static_cast<int>(Varek::ObjectType::typeGuildTitle);
    // Compares type and id together, as a player's title and a guild's title may share a number.
    // The list grows as the loop runs, so the first row with a title wins: if places 1 and 2 bring
    // title 7 and 1 comes first in the table, its row stays.
    const bool isKnown = std::ranges::any_of(titles, [&](const auto& other) {
      return other.objectType == row.objectType && other.objectId == row.objectId;
    });
    if (row.leagueId == request.leagueId && isTitle && !isKnown) titles.push_back(row);
  }
  return answer;
});

const Handler colosseum(Varek::GvgColosseumSpecialEventApi::GetEventTop.url, [](const BriscEmptyReq&, Player& player) {
  constexpr int talk = 1;
  // Turns true on firstColosseumDay and stays so for the later days of the season; the points are
  // told on earlier days too.
  return GetEventTopRes{.enablePointCalculate = DayOfSeason(player.world) >= firstColosseumDay,
                        .point = static_cast<uint64_t>(ColosseumPointsOf(player)),
                        .navigatorTalkMstValue = talk};
});

}  // namespace
}  // namespace Standin
