/*
 * Answers the requests about the guilds' tournament: the qualifying table, the brackets and their
 * results, the rewards and the presentations. The qualifying handlers read QualifierStandings;
 * those of the brackets ask TournamentIn for a copy of the stored tournament, moved on for one
 * bracket, and take rounds, wins and losers from that copy. EntryOf and BlockOf find the bracket
 * that belongs to the player. The presentations go through TournamentOf, which also reaches older
 * tournaments. An hour of battle is a slot counted from 0 inside and a single bit, 1 << slot, in
 * requests and answers.
 */
#include <algorithm>

#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildRewards.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// The guilds' knock-out tournament.
namespace Standin {
namespace {

using namespace Varek::Net::Http::GvgTournament;
using Korvo::BriscEmptyReq;
using Varek::GuildDataRecord;
using Varek::GvgTournamentDefine;
using Varek::GvgTournamentRankingType;
using Varek::GvgTournamentTableType;

// Block 1 is Ultimate32, and the blocks of the Super Division follow from 2, which is why
// AddOwnGuild takes one off for their names.
constexpr int rowsPerPage = 20, ultimateBlock = 1, guildsInUltimate32 = 32;
constexpr int beingPlayed = 1;  // a tournament's status
constexpr int schedulePage = 81, rulePage = 82, topMovie = 701, talkAfterOpening = 20;

// In the words of the reached class, 0 to 5.
constexpr const char* resultNames[] = {"Round of 32", "Round of 16", "Quarterfinal",
                                       "Semifinal",   "Runner-up",   "Champion"};
// In the same order as resultNames. Both are indexed with an entry's wins, so a guild with 2 wins
// reads "Quarterfinal" and "Among the best eight"; a further round would need a further text in
// both.
constexpr const char* resultTexts[] = {
    "A good fight. There is always another season.", "One round won, and nobody can take that away.",
    "Among the best eight. The others were taller.", "So close that you could smell the varnish on the cup.",
    "Second of all guilds. Silver suits you.",       "The cup is yours. Please return the lid."};

// Null for a player without a guild as well as for a guild that isn't in the tournament. The entry
// is the stored one, so its wins can be a round behind those in a copy from TournamentIn.
const TournamentEntry* EntryOf(Player& player) {
  const StoredGuild* guild = GuildOf(player);
  return guild ? SeasonsOf(player.world).Tournament().Find(guild->Id()) : nullptr;
}

// A bracket fights at one hour, and shows how the round ended without waiting for those of later hours.
GuildTournament TournamentIn(World& world, int blockId) {
  // This has to be a copy: the changes below hold for one bracket only and must not reach the
  // tournament that all brackets share.
  GuildTournament tournament = SeasonsOf(world).Tournament();
  const int round = tournament.decidedRounds + 1;
  auto matches = TournamentMatches(world, blockId);
  // Leaves only the matches of the first round that isn't decided yet. After the final there are
  // none, and the copy goes back unchanged.
  std::erase_if(matches, [&](const GuildMatch& match) { return match.round != round; });
  // The test for an empty list is needed because all_of is true for one, which would move a
  // bracket without matches on by a round.
  if (matches.empty() || !std::ranges::all_of(matches, &GuildMatch::isDecided)) return tournament;
  tournament.decidedRounds = round;
  // The condition adds 0 or 1. It counts on the losers being marked isOut already; a guild without
  // an opponent isn't out either, and gets its win as well. Entries of other blocks keep their
  // wins, although decidedRounds has gone up for the whole copy.
  for (TournamentEntry& entry : tournament.entries) entry.wins += entry.blockId == blockId && !entry.isOut;
  return tournament;
}

// --- While the leagues select the guilds

// From the first hour of the first round to the last one of the last round.
EventTopRes::EventPeriod PeriodOf(World& world) {
  const Engine::DateTime first = SeasonDay(world, firstTournamentDay), last = SeasonDay(world, firstColosseumDay - 1);
  const auto firstSlots = SlotsOn(world, first), lastSlots = SlotsOn(world, last);
  // Without hours on the first day the bare days have to do, since front() must not be called on
  // an empty list.
  if (firstSlots.empty()) return {first, last};
  return {firstSlots.front().start, lastSlots.back().end};
}

// Fills in what is the same for everybody first, then the record of the player's guild. A guild
// outside the standings, or no guild at all, gets the first part only.
const Handler qualifierTop(GvgTournamentApi::GetEventTop.url, [](const BriscEmptyReq&, Player& player) {
  World& world = player.world;
  GuildSeasons& seasons = SeasonsOf(world);
  const int day = DayOfSeason(world), eventId = seasons.League().gvgEventId;
  EventTopRes answer{.eventPeriod = PeriodOf(world),
                     .schedulePageAnnounceMstId = schedulePage,
                     .detailRulePageAnnounceMstId = rulePage,
                     .movieResourceMstId = topMovie};
  // The present event and the one before it, the newer first: 14 gives "Grand Colosseum 14" and
  // "Grand Colosseum 13".
  for (const int event : {eventId, eventId - 1})
    answer.targetGvgEventNameList.push_back("Grand Colosseum " + std::to_string(event));
  const auto standings = QualifierStandings(world);
  // Reports each of today's hours for which no guild stands in the list. If nobody has slot 2, its
  // bit 4 is added.
  for (int slot = 0; slot < std::ssize(SlotsOn(world, world.Now())); slot++)
    if (!std::ranges::count(standings, slot, &QualifierStanding::slot)) answer.notEntryTimeTypes.push_back(1 << slot);
  // The record is hidden on days 3 to 5 of the season, although its numbers are still filled in
  // below.
  answer.guildRecord.isDisplay = day < 3 || day > 5;
  answer.guildRecord.displayRankingStartTime = SeasonDay(world, 6);
  const StoredGuild* guild = GuildOf(player);
  // A player without a guild looks for id 0, which relies on no guild in the standings having that
  // id.
  const auto own = std::ranges::find(standings, guild ? guild->Id() : 0, &QualifierStanding::guildDataId);
  if (own == standings.end()) return answer;
  // Counted from 1 over all hours together, so there is one border between the divisions and not
  // one for each hour: place 32 is told Ultimate32, place 33 the Super Division.
  const int place = static_cast<int>(own - standings.begin()) + 1;
  answer.guildRecord.gvgTournamentPoint = own->tournamentPoints;
  answer.guildRecord.gvgEventPoint = static_cast<int>(own->eventPoints);
  answer.guildRecord.gvgTimeType = 1 << own->slot;
  answer.guildRecord.ranking = place;
  if (day < firstTournamentDay)
    answer.guildRecord.guildScoreAnnounce = place <= guildsInUltimate32
                                                ? "Your guild is on its way into Ultimate32."
                                                : "Your guild is on its way into the Super Division.";
  return answer;
});

// The rank is taken from the standing and not from the row's position, so it stays the same when
// the list has been cut down to one hour.
RankingTopRes::RankingData RowOf(World& world, const QualifierStanding& standing) {
  const GuildDataRecord guild = FaceOf(world, standing.guildDataId);
  return {.gvgTournamentPoint = standing.tournamentPoints,
          .gvgEventPoint = static_cast<int>(standing.eventPoints),
          .gvgTimeType = 1 << standing.slot,
          .ranking = standing.place,
          .guildDataId = guild.guildDataId,
          .guildName = guild.guildName,
          .guildLevel = guild.guildLevel,
          .memberNum = guild.joinMember,
          .guildMasterUserId = guild.guildMasterUserId,
          .guildMasterName = guild.masterName,
          .guildMasterGvgCharacterMstId = guild.masterCharacterMstId,
          .guildCountryCode = guild.guildCountryCode};
}

// Without an hour the player's guild sees its own; a guild that doesn't take part has no page.
const Handler ranking(GvgTournamentApi::GetRankingTop.url, [](const RankingTopReq& request, Player& player) {
  World& world = player.world;
  auto standings = QualifierStandings(world);
  const auto slotCount = std::ssize(SlotsOn(world, world.Now()));
  Require(request.gvgTimeType >= 0 && GvgTournamentDefine::LabelIndexOf(request.gvgTimeType) <= slotCount,
          "There is no such hour.");
  // Taken before the filter by hour, because the bounds of the divisions cover all hours. With 50
  // guilds they are 1 to 32 and 33 to 50; with 20 they are 1 to 20, and 0 to 0 for the second
  // division.
  const int total = static_cast<int>(standings.size());
  const StoredGuild* guild = GuildOf(player);
  const auto isOwn = [&](const QualifierStanding& standing) { return guild && standing.guildDataId == guild->Id(); };
  const bool isSelf = request.type == static_cast<int>(GvgTournamentRankingType::Self);
  const auto own = std::ranges::find_if(standings, isOwn);
  // Has to come before own is dereferenced for its slot.
  if (isSelf && own == standings.end()) return RankingTopRes();
  // Here 0 means all hours, but Self replaces it with the guild's own hour, so slot 1 becomes 2.
  // The slot must be read before the erasing below, which makes own invalid.
  const int hour = isSelf && !request.gvgTimeType ? 1 << own->slot : request.gvgTimeType;
  if (hour) std::erase_if(standings, [&](const QualifierStanding& standing) { return 1 << standing.slot != hour; });

  const int count = static_cast<int>(standings.size());
  // Rounded up, and at least 1: for 41 guilds 60 / 20 gives 3 pages, and an empty list still has
  // one.
  RankingTopRes answer{.maxPageNo = std::max(1, (count + rowsPerPage - 1) / rowsPerPage),
                       .firstDivisionRankTop = total ? 1 : 0,
                       .firstDivisionRankBottom = std::min(total, guildsInUltimate32),
                       .secondDivisionRankTop = total > guildsInUltimate32 ? guildsInUltimate32 + 1 : 0,
                       .secondDivisionRankBottom = total > guildsInUltimate32 ? total : 0};
  // Searched anew, since the filter has moved the rows. If the guild isn't among those left, the
  // result equals count.
  const auto place = std::ranges::find_if(standings, isOwn) - standings.begin();
  // A page that was asked for is cut to the last one. Otherwise the page with the player's guild
  // is opened, so index 25 leads to 25 / 20 + 1 = 2, and without such a row it is page 1.
  answer.pageNo = request.pageNo > 0 ? std::min(request.pageNo, answer.maxPageNo)
                  : place < count    ? static_cast<int>(place) / rowsPerPage + 1
                                     : 1;
  // Page 3 of 45 rows takes the indexes 40 to 44; the smaller bound keeps the last page inside the
  // list.
  for (int i = (answer.pageNo - 1) * rowsPerPage; i < std::min(count, answer.pageNo * rowsPerPage); i++)
    answer.rankingList.push_back(RowOf(world, standings[i]));
  return answer;
});

// --- While it is played, and after it

MainEventTopRes::GuildData SideOf(World& world, int guildId) {
  const GuildDataRecord guild = FaceOf(world, guildId);
  // Filled by position, so the order has to match the fields of GuildData.
  return {guild.guildDataId, guild.guildName, guild.guildMasterUserId, guild.masterName, guild.guildCountryCode};
}

// Expects own to be an entry of the same tournament copy, so that its wins and isOut fit
// decidedRounds. The caller has to set mainBattleStatus beforehand, because a guild that is out
// and has no match to come keeps that value.
void AddOwnGuild(World& world, const GuildTournament& tournament, const TournamentEntry& own, MainEventTopRes& answer) {
  answer.groupId = own.GroupId();
  // Nodes count from 0 inside and from 1 in the answers.
  answer.nodeNo = own.nodeNo + 1;
  // Held one below roundCount, so that nextClassNo doesn't go past the final once that is decided.
  answer.classNo = std::min(tournament.decidedRounds, roundCount - 1);
  answer.nextClassNo = answer.classNo + 1;
  answer.isLose = own.isOut;
  answer.divisionId = own.divisionId;
  answer.divisionName = own.divisionId == 1 ? "Ultimate32" : "Super Division";
  answer.gvgTimeType = 1 << own.slot;
  answer.blockId = own.blockId;
  // Block 2 is shown as "Block 1"; Ultimate32 has no block name.
  answer.blockName = own.divisionId == 1 ? "" : "Block " + std::to_string(own.blockId - 1);
  answer.ownGuildData = SideOf(world, own.guildDataId);
  // Who is still in waits for the next round as soon as its battle is over, and where it has no opponent.
  if (!own.isOut) answer.mainBattleStatus = MainEventTopRes::inPreparationStatus;
  const int round = tournament.decidedRounds + 1;
  for (const GuildMatch& match : MatchesOf(world, own.guildDataId, tournament.DayOfRound(round))) {
    // The day may bring matches of other rounds, and a decided one is no longer being played. If
    // nothing remains, the status set above stands and no opponent is named.
    if (match.round != round || match.isDecided) continue;
    answer.mainBattleStatus = beingPlayed;
    answer.enemyGuildData = SideOf(world, match.OpponentOf(own.guildDataId));
  }
}

const Handler mainTop(GvgTournamentApi::GetMainEventTop.url, [](const BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const TournamentEntry* entry = EntryOf(player);
  // Who has no entry watches Ultimate32 instead.
  GuildTournament tournament = TournamentIn(world, entry ? entry->blockId : ultimateBlock);
  // Looked up again in the copy, because entry still has the wins from before TournamentIn moved
  // the bracket on.
  const TournamentEntry* own = entry ? tournament.Find(entry->guildDataId) : nullptr;
  MainEventTopRes answer{.eventId = tournament.eventId,
                         .mainBattleStatus = beingPlayed,
                         .detailRulePageAnnounceMstId = rulePage,
                         .currentMaxClassNo = tournament.decidedRounds};
  const int slot = own ? own->slot : MainSlotOf(world);
  for (int round = 1; round <= roundCount; round++) {
    const auto slots = SlotsOn(world, tournament.DayOfRound(round));
    // A day with fewer hours than this slot needs is left out of the schedule, which also keeps
    // the index in range.
    if (slot < std::ssize(slots)) answer.battleSchedules.push_back({round, slots[slot].start, slots[slot].end});
  }
  // The copy above may have been moved on for another block, so the winner needs one made for
  // Ultimate32. It has to stay alive as long as winner, which points into it.
  const GuildTournament finals = TournamentIn(world, ultimateBlock);
  const TournamentEntry* winner = finals.Winner();
  if (winner) answer.winnerGuildData = SideOf(world, winner->guildDataId);
  if (own) AddOwnGuild(world, tournament, *own, answer);
  // The player's own result goes before that of the winner. While there is neither, the result
  // fields keep their defaults.
  if (const TournamentEntry* shown = own ? own : winner) {
    answer.resultClassNo = shown->wins;
    answer.resultClassName = resultNames[shown->wins];
    answer.resultClassFinishText = own ? resultTexts[shown->wins] : "The winner of Ultimate32.";
  }
  return answer;
});

// That of the player's own division, or Ultimate32 for who is in none.
int BlockOf(Player& player, int tableType) {
  // Each type from 0 to Self is accepted, but only Self leads to the player's own block; the lower
  // ones show Ultimate32.
  Require(tableType >= 0 && tableType <= static_cast<int>(GvgTournamentTableType::Self), "There is no such bracket.");
  const TournamentEntry* own = EntryOf(player);
  return tableType == static_cast<int>(GvgTournamentTableType::Self) && own ? own->blockId : ultimateBlock;
}

const Handler bracket(GvgTournamentApi::GetTournamentData.url, [](const TournamentDataReq& request, Player& player) {
  World& world = player.world;
  const int block = BlockOf(player, request.type);
  const GuildTournament tournament = TournamentIn(world, block);
  const auto entries = tournament.Bracket(block);
  TournamentDataRes answer{.eventId = tournament.eventId, .currentMaxClassNo = tournament.decidedRounds};
  for (const TournamentEntry& entry : entries) {
    const GuildDataRecord guild = FaceOf(world, entry.guildDataId);
    // These three describe the whole bracket. The last entry's values stand, which counts on all
    // entries of a block agreeing; an empty bracket leaves the defaults.
    answer.divisionId = entry.divisionId;
    answer.gvgTimeType = 1 << entry.slot;
    answer.blockId = entry.blockId;
    answer.guildDataList.push_back({.guildDataId = guild.guildDataId,
                                    .guildName = guild.guildName,
                                    .entryNodeNo = entry.nodeNo + 1,
                                    .groupId = entry.GroupId(),
                                    .currentClassNo = entry.wins,
                                    .guildCountryCode = guild.guildCountryCode});
  }
  return answer;
});

const Handler results(GvgTournamentApi::GetTournamentBattleResultData.url,
                      [](const TournamentDataReq& request, Player& player) {
                        World& world = player.world;
                        const int block = BlockOf(player, request.type);
                        const GuildTournament tournament = TournamentIn(world, block);
                        const auto entries = tournament.Bracket(block);
                        TournamentBattleResultRes answer;
                        for (const GuildMatch& match : TournamentMatches(world, block)) {
                          // The results of a round come out together: a match that is over stays
                          // hidden until its whole bracket has decided the round.
                          if (match.round > tournament.decidedRounds) continue;
                          TournamentBattleResultRes::BattleResultData result{.classNo = match.round};
                          for (const int guildId : {match.guildA, match.guildB}) {
                            const GuildDataRecord guild = FaceOf(world, guildId);
                            result.matchingDataList.push_back(
                                {guild.guildDataId, guild.guildName, match.PointsOf(guildId), guild.guildCountryCode});
                          }
                          // Used without a test for the end, so guildA of each match must be among
                          // the entries of the same block.
                          const auto first = std::ranges::find(entries, match.guildA, &TournamentEntry::guildDataId);
                          // Each round halves the node numbers. Nodes 12 and 13 both give 6 in
                          // round 1, and 12 to 15 all give 3 in round 2, so either opponent leads
                          // to the same node.
                          result.nodeNo = first->nodeNo >> match.round;
                          // In later rounds the match belongs to no single group, and groupId
                          // keeps its default.
                          if (match.round <= GvgTournamentDefine::lastGroupRound) result.groupId = first->GroupId();
                          answer.battleResultDataList.push_back(std::move(result));
                        }
                        return answer;
                      });

// --- Rewards

const Handler rankRewards(GvgTournamentApi::GetRankRewardList.url, [](const BriscEmptyReq&, Player& player) {
  const auto& rows = player.world.Master().All<TournamentRewardRecord>();
  return RankRewardListRes{{rows.begin(), rows.end()}};
});

const Handler titles(GvgTournamentApi::GetGuildTitleRewardList.url, [](const BriscEmptyReq&, Player& player) {
  GuildTitleRewardListRes answer;
  // The reward table holds objects of all kinds; only the rows that grant a guild title are passed
  // on, in the order of the table.
  for (const auto& row : player.world.Master().All<TournamentRewardRecord>())
    if (row.objectType == static_cast<int>(Varek::ObjectType::typeGuildTitle))
      answer.guildTitleRewardList.push_back(row);
  return answer;
});

// --- Presentations

// The museum shows them for ever: one that isn't kept any more is told as the oldest that is.
const GuildTournament& TournamentOf(World& world, int eventId) {
  // Takes the first tournament that isn't older than the one asked for, so the list must be in
  // rising order of eventId. If 12, 13 and 14 are kept, 9 gives 12 and 13 gives 13, while 15 ends
  // in the error, as do 0 and negative ids.
  if (eventId > 0)
    for (const GuildTournament& tournament : SeasonsOf(world).tournaments)
      if (tournament.eventId >= eventId) return tournament;
  throw ApiError(refusedRequest, "There is no such tournament.");
}

const Handler joining(GvgTournamentApi::GetJoiningGuildDataList.url,
                      [](const JoiningGuildDataListReq& request, Player& player) {
                        World& world = player.world;
                        JoiningGuildDataListRes answer{.navigatorTalkMstIdForGvgTournament = talkAfterOpening};
                        // Names and nodes don't depend on wins, so the stored tournament serves
                        // here without TournamentIn.
                        for (const auto& entry : TournamentOf(world, request.eventId).Bracket(ultimateBlock)) {
                          const GuildDataRecord guild = FaceOf(world, entry.guildDataId);
                          answer.guildDataList.push_back({guild.guildName, entry.nodeNo + 1, guild.guildCountryCode});
                        }
                        return answer;
                      });

const Handler resultGuilds(GvgTournamentApi::GetResultGuildDataList.url,
                           [](const ResultGuildDataListReq& request, Player& player) {
                             constexpr size_t teams = 4;
                             World& world = player.world;
                             auto entries = TournamentOf(world, request.eventId).Bracket(ultimateBlock);
                             // Most wins first: after the final the list begins with 5, 4, 3 and
                             // 3. The sort is stable, so the two semifinalists stay in the order
                             // of the bracket.
                             std::ranges::stable_sort(entries, std::greater(), &TournamentEntry::wins);
                             // The smaller number keeps resize from filling up a short list with
                             // blank entries.
                             entries.resize(std::min(entries.size(), teams));
                             ResultGuildDataListRes answer;
                             for (const TournamentEntry& entry : entries) {
                               const GuildDataRecord face = FaceOf(world, entry.guildDataId);
                               GvgTournamentResultGuildData team{face.guildName, {}, face.guildCountryCode};
                               // If the guild isn't found, the team still appears with the name
                               // from FaceOf, but without members.
                               if (const StoredGuild* guild = FindGuild(world, entry.guildDataId))
                                 for (const auto& member : MembersOf(world, *guild))
                                   team.memberNames.push_back(member.userData.name);
                               answer.guildDataList.push_back(std::move(team));
                             }
                             return answer;
                           });

}  // namespace
}  // namespace Standin
