/*
 * Runs a weekly knockout between the best guilds of two regions, moved forward only when somebody
 * asks. Present finds or draws the championship of the week in the shared record, and
 * ChampionshipOf also lets PassTo finish each round whose result is due. FinishRound decides the
 * matches, counts wins and pairs the next round, so rounds must be finished in order. The other
 * lookups stop at Present and finish no round of the current week. When a new week begins, the old
 * record is overwritten, and its wins are kept only if it had votes.
 */
#include "standin/championship/Championship.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "game/config/voz_tournament/VozTournamentScheduleConfig.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/championship/Bets.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using Config::VozTournamentSchedule::OriginApply;

struct FormerChampionships {
  std::map<int, std::map<int, int>> wins;  // of each guild, by event
  RECORD(FormerChampionships, wins)
};

namespace {

constexpr int daysPerChampionship = 7, battleNumber = 2, guildsPerRegion = championshipGuilds / 2;

// --- The draw

// Where the seeds stand, the best of all first. Regions take turns among them, and the first round mixes the regions.
constexpr std::array<int, championshipGuilds> seedsInBracket{0, 15, 7, 8, 3, 12, 4, 11, 1, 14, 6, 9, 2, 13, 5, 10};

// The other region's qualifier has a new result each week; that of the own one is the league's, which serves two weeks.
std::vector<StoredGuild> ForeignQualifiers(World& world, int eventId) {
  // Luck adds 0 to 9,999 points, fixed for each event and guild, so every call for an event sorts
  // alike. A guild with 45,000 points and 8,000 luck passes one with 50,000 and 1,000, but a lead
  // of 10,000 can't be made up.
  constexpr int luck = 10'000;
  std::vector<StoredGuild> guilds = ForeignGuildsOf(world);
  std::ranges::stable_sort(guilds, std::greater(), [=](const StoredGuild& guild) {
    return guild.data.guildPoint + FateOf(eventId, 0, guild.Id(), luck);
  });
  return guilds;
}

// Even seeds are the own region's and odd ones the foreign region's, both with rank seed / 2 + 1.
// The first pair, 0 and 15, is thus the own first against the foreign eighth. If either region has
// too few guilds, the draw is empty and there is no championship.
std::vector<ChampionshipGuild> Draw(World& world, int eventId) {
  const auto own = BestGuildsOf(world, guildsPerRegion);
  const auto foreign = ForeignQualifiers(world, eventId);
  if (own.size() < guildsPerRegion || foreign.size() < guildsPerRegion) return {};
  std::vector<ChampionshipGuild> guilds;
  for (const int seed : seedsInBracket) {
    const int rank = seed / 2 + 1;
    if (seed % 2)
      guilds.push_back({TeamOf(world, foreign[rank - 1]), static_cast<int>(OriginApply::Japan), rank});
    else
      guilds.push_back({TeamOf(world, own[rank - 1]), static_cast<int>(OriginApply::Global), rank});
  }
  return guilds;
}

// Neighbours in the list meet, which makes a bracket only because GuildsIn keeps the order of the
// draw. Match numbers run on through the rounds: with 16 guilds the first round has 1 to 8 and the
// second starts at 9, which in event 3 is id 309. They must stay below 100, or they would run into
// the next event's ids.
void Pair(Championship& championship) {
  const int round = championship.decidedRounds + 1;
  const auto guilds = championship.GuildsIn(round);
  for (size_t i = 0; i + 1 < guilds.size(); i += 2) {
    const int number = static_cast<int>(championship.matches.size()) + 1;
    championship.matches.push_back({.id = {championship.eventId * 100 + number, battleNumber},
                                    .round = round,
                                    .guildA = guilds[i].Id(),
                                    .guildB = guilds[i + 1].Id()});
  }
}

// --- The matches

ChampionshipDates DatesOf(World& world, const Championship& championship) {
  const auto& config = world.config.One<Net::Http::Config::GetConfigRes>().vozQualifierConfig;
  return {championship.eventId, championship.firstDay, config ? config->battleDelayTime : 0};
}

// Every member acts as often, so a large guild would win nearly each week. It sends its players and the strongest, as
// many of each job as it can: without healers the best guild loses.
GuildTeam TeamIn(World& world, const Championship& championship, int guildDataId) {
  constexpr size_t fighters = 6;
  const StoredGuild* guild = FindAnyGuild(world, guildDataId);
  // The guild's present members count, and the team copied at the draw steps in when the guild is
  // gone or empty. The guild must be part of this championship for that.
  GuildTeam team = guild && !guild->members.empty() ? TeamOf(world, *guild) : championship.Find(guildDataId)->team;
  auto& members = team.members;
  const auto merit = [&](const SamplePlayerRecord& member) {
    const auto alike = std::ranges::count(members, member.characterMstId, &SamplePlayerRecord::characterMstId);
    // The smallest goes first: those the world doesn't know as players, among them the most
    // frequent job, and of that job the weakest. `alike` is counted anew after each removal, so of
    // five alike and three single jobs two of the five leave, and 3 + 1 + 1 + 1 remain.
    return std::tuple(world.Find(member.userId) != nullptr, -alike, member.BattleStrength());
  };
  while (members.size() > fighters) members.erase(std::ranges::min_element(members, {}, merit));
  return team;
}

void Arrange(World& world, const Championship& championship, const ChampionshipMatch& match) {
  const ChampionshipDates dates = DatesOf(world, championship);
  ArrangeBattle(world, {.id = match.id,
                        .startTime = dates.RoundStart(match.round),
                        .endTime = dates.RoundEnd(match.round),
                        .type = gvgType::VozQualifier,
                        .round = match.round,
                        .teamA = TeamIn(world, championship, match.guildA),
                        .teamB = TeamIn(world, championship, match.guildB)});
}

// With equal points the better guild of the qualifier wins.
void Decide(World& world, const Championship& championship, ChampionshipMatch& match) {
  // WinnerOf may have decided the match before its round is finished, and that winner has to
  // stand.
  if (match.winner) return;
  Arrange(world, championship, match);
  const auto [pointsA, pointsB] = PointsOf(world, match.id);
  const auto rankOf = [&](int guildDataId) { return championship.Find(guildDataId)->qualifierRank; };
  // At 300 to 300 with A ranked fifth and B fourth, B wins. If the ranks are equal too, as they
  // can be across regions, A does.
  const bool isB = pointsA == pointsB ? rankOf(match.guildB) < rankOf(match.guildA) : pointsB > pointsA;
  match.winner = isB ? match.guildB : match.guildA;
}

// Only the two guilds of each match change: the winner gains a win and the loser is marked as out.
// A guild still in therefore has as many wins as there are decided rounds, which GuildsIn and
// RankOf build on.
void FinishRound(World& world, Championship& championship) {
  const int round = championship.decidedRounds + 1;
  for (ChampionshipMatch& match : championship.matches) {
    if (match.round != round) continue;
    Decide(world, championship, match);
    for (ChampionshipGuild& guild : championship.guilds) {
      if (!match.Has(guild.Id())) continue;
      guild.isOut = guild.Id() != match.winner;
      guild.wins += !guild.isOut;
    }
  }
  // Pair works on the round after decidedRounds, so this must be set first. It also adds to
  // `matches`, which would break the loop above if it ran inside.
  championship.decidedRounds = round;
  if (round < championshipRounds) Pair(championship);
}

// Catches up on several rounds at once if nobody has asked for a while.
void PassTo(World& world, Championship& championship, DateTime time) {
  const ChampionshipDates dates = DatesOf(world, championship);
  while (!championship.guilds.empty() && championship.decidedRounds < championshipRounds &&
         dates.ResultTime(championship.decidedRounds + 1) <= time)
    FinishRound(world, championship);
}

// --- The calendar

DateTime FirstDayOn(World& world, DateTime time) {
  const GuildSeasons& seasons = world.shared.One<GuildSeasons>();
  const DateTime founding = (seasons.leagues.empty() ? SeasonsOf(world) : seasons).FoundingDay();
  // Counts whole weeks since the founding: 17 days make 2 weeks, so the first day is day 14.
  // Rounding down also gives the right week for a time before the founding.
  const double weeks = std::floor((time - founding).TotalDays() / daysPerChampionship);
  return founding.AddDays(weeks * daysPerChampionship);
}

// That of this week, as far as somebody has asked.
Championship& Present(World& world) {
  auto& championship = world.shared.One<Championship>();
  const DateTime firstDay = FirstDayOn(world, world.Now());
  // An empty draw is kept as well, so guilds that qualify later in the week don't start a
  // championship.
  if (championship.eventId && championship.firstDay == firstDay) return championship;
  if (championship.hasVotes) {
    // The remaining rounds are finished before the wins are copied, but none whose result would
    // fall after the end of that week.
    PassTo(world, championship, std::min(world.Now(), championship.firstDay.AddDays(daysPerChampionship)));
    auto& wins = world.shared.One<FormerChampionships>().wins[championship.eventId];
    for (const ChampionshipGuild& guild : championship.guilds) wins[guild.Id()] = guild.wins;
  }
  const int eventId = championship.eventId + 1;
  // Overwrites the shared record in place, so pointers to guilds or matches of the former
  // championship must not be kept across a call that comes here.
  championship = {.eventId = eventId, .firstDay = firstDay, .guilds = Draw(world, eventId)};
  if (!championship.guilds.empty()) Pair(championship);
  return championship;
}

}  // namespace

// Gives 1 even before the first round starts, and stays at the last round once its result is out.
int ChampionshipDates::RoundAt(DateTime time) const {
  int round = 1;
  while (round < championshipRounds && ResultTime(round) <= time) round++;
  return round;
}

ChampionshipDates ChampionshipDates::OfNextWeek() const {
  return {eventId + 1, firstDay.AddDays(daysPerChampionship), delay};
}

SamplePlayerRecord ChampionshipGuild::Master() const {
  const auto found = std::ranges::find(team.members, team.masterUserId, &SamplePlayerRecord::userId);
  return found == team.members.end() ? SamplePlayerRecord() : *found;
}

const ChampionshipGuild* Championship::Find(int guildDataId) const {
  const auto found = std::ranges::find(guilds, guildDataId, &ChampionshipGuild::Id);
  return found == guilds.end() ? nullptr : &*found;
}

// Null until the final is decided, as only its winner has a win from every round.
const ChampionshipGuild* Championship::Champion() const {
  const auto found = std::ranges::find(guilds, championshipRounds, &ChampionshipGuild::wins);
  return found == guilds.end() ? nullptr : &*found;
}

std::vector<ChampionshipGuild> Championship::GuildsIn(int round) const {
  std::vector<ChampionshipGuild> fighting;
  // Round 3 needs at least 2 wins, so both its winners and its losers are still listed after it is
  // decided.
  std::ranges::copy_if(guilds, std::back_inserter(fighting),
                       [=](const auto& guild) { return guild.wins >= round - 1; });
  return fighting;
}

std::vector<ChampionshipMatch> Championship::MatchesIn(int round) const {
  std::vector<ChampionshipMatch> own;
  std::ranges::copy_if(matches, std::back_inserter(own), [=](const auto& match) { return match.round == round; });
  return own;
}

const ChampionshipMatch* Championship::FindMatch(int round, int guildDataId) const {
  const auto found =
      std::ranges::find_if(matches, [=](const auto& match) { return match.round == round && match.Has(guildDataId); });
  return found == matches.end() ? nullptr : &*found;
}

int Championship::RankOf(const ChampionshipGuild& guild) const {
  constexpr int bestFour = 4;
  // Halves the field for each win: of 16 guilds, one that is out with 1 win is ranked 8, and the
  // champion with 4 wins is ranked 1. A guild still in is shown no better than 4 until all rounds
  // are decided.
  const int left = championshipGuilds >> guild.wins;
  return guild.isOut || decidedRounds == championshipRounds ? left : std::max(left, bestFour);
}

ChampionshipDates DatesOfChampionship(World& world) { return DatesOf(world, Present(world)); }

Championship& ChampionshipOf(World& world) {
  Championship& championship = Present(world);
  PassTo(world, championship, world.Now());
  return championship;
}

Championship& RequireChampionship(World& world) {
  Championship& championship = ChampionshipOf(world);
  Require(!championship.guilds.empty(), "There is no championship this week.");
  return championship;
}

// Holds the matches paired so far; later rounds appear once the one before them is finished.
const std::vector<ChampionshipMatch>& KnownMatches(World& world) { return Present(world).matches; }

const ChampionshipMatch* FindChampionshipMatch(World& world, GuildBattleId id) {
  const auto& matches = KnownMatches(world);
  const auto found = std::ranges::find(matches, id, &ChampionshipMatch::id);
  return found == matches.end() ? nullptr : &*found;
}

bool IsInChampionship(World& world, int guildDataId) { return Present(world).Find(guildDataId) != nullptr; }

void OpenMatch(World& world, const ChampionshipMatch& match) { Arrange(world, Present(world), match); }

int WinnerOf(World& world, GuildBattleId id) {
  Championship& championship = Present(world);
  const auto match = std::ranges::find(championship.matches, id, &ChampionshipMatch::id);
  if (match == championship.matches.end()) throw ApiError(noSuchGuildBattle, "There is no such match.");
  if (DatesOf(world, championship).RoundEnd(match->round) > world.Now())
    throw ApiError(guildBattleIsNotOver, "That match is not over.");
  // Stores the winner in the match alone. The guilds' wins and the next pairing wait for
  // FinishRound.
  Decide(world, championship, *match);
  return match->winner;
}

const StoredGuild* FindAnyGuild(World& world, int guildDataId) {
  if (const StoredGuild* guild = FindGuild(world, guildDataId)) return guild;
  const auto& foreign = ForeignGuildsOf(world);
  const auto found = std::ranges::find(foreign, guildDataId, &StoredGuild::Id);
  return found == foreign.end() ? nullptr : &*found;
}

// Empty for an event without votes, and for the current one, whose wins are copied only when the
// next replaces it.
std::map<int, int> WinsInFormer(World& world, int eventId) {
  const auto& former = world.shared.One<FormerChampionships>().wins;
  const auto found = former.find(eventId);
  return found == former.end() ? std::map<int, int>() : found->second;
}

}  // namespace Standin
