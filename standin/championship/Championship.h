#pragma once
#include "standin/guild/GuildBattles.h"

// The championship: sixteen guilds of two regions, who fight until one is left. There is one for everybody, of seven
// days that repeat; the first begins with the day on which the world was founded. It moves by itself to the present
// whenever it is asked. All times are Japan's.
//
//   day 1         the sixteen are known, and the polls open
//   days 2 to 5   a round each evening, from 20:00 to 20:20
//   days 6 and 7  the champion
//
// A match can be watched until its delayed viewers have seen the end; then its result is known, and for half an hour
// its best player is celebrated. A test goes to any of these moments:
//
//   world.SetNow(dates.RoundStart(1));   // the sixteen fight
//   world.SetNow(dates.ResultTime(4));   // the champion is known, and celebrated
//   world.SetNow(dates.AwardEnd(2));     // four are left, and the next round's polls are open
//
// with `const ChampionshipDates dates = DatesOfChampionship(world)`.
namespace Standin {

constexpr int championshipRounds = 4, championshipGuilds = 1 << championshipRounds;

struct ChampionshipDates {
  int eventId{};  // each week's own
  Engine::DateTime firstDay;
  int delay{};  // seconds that viewers are behind

  Engine::DateTime RoundStart(int round) const { return firstDay.AddDays(round).AddHours(20); }
  Engine::DateTime RoundEnd(int round) const { return RoundStart(round).AddMinutes(20); }
  Engine::DateTime ResultTime(int round) const { return RoundEnd(round).AddSeconds(delay); }
  Engine::DateTime AwardEnd(int round) const { return ResultTime(round).AddMinutes(30); }
  // From when on the guilds of a round are known.
  Engine::DateTime KnownSince(int round) const { return round == 1 ? firstDay : ResultTime(round - 1); }
  // Whose guilds are known or being found out: from 1 to 4.
  int RoundAt(Engine::DateTime time) const;
  ChampionshipDates OfNextWeek() const;
};
// Costs nothing, as no match is fought for it.
ChampionshipDates DatesOfChampionship(World& world);

struct ChampionshipGuild {
  GuildTeam team;     // as it entered, for those that are dissolved meanwhile
  int originApply{};  // its region, an OriginApply
  int qualifierRank{};
  int wins{};
  bool isOut{};

  int Id() const { return team.guildDataId; }
  SamplePlayerRecord Master() const;
  RECORD(ChampionshipGuild, team, originApply, qualifierRank, wins, isOut)
};

struct ChampionshipMatch {
  GuildBattleId id;
  int round{};             // from 1
  int guildA{}, guildB{};  // neighbours in the bracket
  int winner{};            // 0 until somebody has needed to know

  bool Has(int guildDataId) const { return guildDataId > 0 && (guildA == guildDataId || guildB == guildDataId); }
  RECORD(ChampionshipMatch, id, round, guildA, guildB, winner)
};

struct Championship {
  int eventId{};
  Engine::DateTime firstDay;
  int decidedRounds{};                    // 4: there is a champion
  std::vector<ChampionshipGuild> guilds;  // in the bracket's order; none when there were too few
  std::vector<ChampionshipMatch> matches;
  bool hasVotes{};

  const ChampionshipGuild* Find(int guildDataId) const;
  const ChampionshipGuild* Champion() const;
  // Who fights in that round, in the bracket's order. The round must be known.
  std::vector<ChampionshipGuild> GuildsIn(int round) const;
  std::vector<ChampionshipMatch> MatchesIn(int round) const;
  const ChampionshipMatch* FindMatch(int round, int guildDataId) const;
  // The best 16, 8 and 4; then the second and the first. For who is still in it, as far as it has come.
  int RankOf(const ChampionshipGuild& guild) const;
  RECORD(Championship, eventId, firstDay, decidedRounds, guilds, matches, hasVotes)
};
// Fights what has been fought by now and nobody has asked for yet: up to fifteen matches.
Championship& ChampionshipOf(World& world);
// The same, where there must be a bracket; otherwise ApiError.
Championship& RequireChampionship(World& world);

// These cost nothing. The matches are those of the rounds that somebody has asked about.
const std::vector<ChampionshipMatch>& KnownMatches(World& world);
const ChampionshipMatch* FindChampionshipMatch(World& world, GuildBattleId id);
bool IsInChampionship(World& world, int guildDataId);
// From its start on it can be watched.
void OpenMatch(World& world, const ChampionshipMatch& match);
// Of a match whose time is over, also before its viewers know.
int WinnerOf(World& world, GuildBattleId id);

// Of either region, as it is now; none for one that has been dissolved.
const StoredGuild* FindAnyGuild(World& world, int guildDataId);

// How many rounds each guild had won in a championship that is over, where players have voted on it.
std::map<int, int> WinsInFormer(World& world, int eventId);

}  // namespace Standin
