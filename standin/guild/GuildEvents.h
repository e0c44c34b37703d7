#pragma once
#include "game/model/gvg_event/GvgEventTopModel.h"
#include "standin/guild/GuildSeason.h"

// The events of the guilds' season (GuildSeason.h): a league, whose best fight a final, and then a knock-out tournament
// for the guilds of the last two leagues. What is due is given to guilds and members by itself, once.
namespace Standin {

struct LeagueEntry {
  int guildDataId{};
  int leagueId{};  // 1 to 3; 0 until the entries are closed
  int slot{};      // in which its battles count
  int64_t points{};
  int wins{};
  int ranking{}, rankingInSlot{};  // within the league
  bool isFinalist{};
  RECORD(LeagueEntry, guildDataId, leagueId, slot, points, wins, ranking, rankingInSlot, isFinalist)
};

struct GuildLeague {
  int gvgEventId{};
  Engine::DateTime firstDay;  // of its season
  std::vector<LeagueEntry> entries;
  std::vector<int> withdrawn;  // by their leaders

  LeagueEntry* Find(int guildDataId);
  // That for which the guild fights in this battle of the preliminaries; null in all others.
  LeagueEntry* EntryIn(const GuildMatch& match, int guildDataId);
  // The best first; slot -1 is all of them.
  std::vector<LeagueEntry> Ranking(int leagueId, int slot = -1) const;
  RECORD(GuildLeague, gvgEventId, firstDay, entries, withdrawn)
};

struct TournamentEntry {
  int guildDataId{};
  int divisionId{};  // 1: Ultimate32
  int blockId{};     // a bracket, from 1
  int slot{};
  int nodeNo{};  // its place in the bracket, from 0; a group has eight
  int wins{};
  bool isOut{};

  int GroupId() const { return nodeNo / 8 + 1; }
  RECORD(TournamentEntry, guildDataId, divisionId, blockId, slot, nodeNo, wins, isOut)
};

struct GuildTournament {
  int eventId{};
  Engine::DateTime firstDay;  // of its season
  int decidedRounds{};        // 5: it is over
  std::vector<TournamentEntry> entries;

  TournamentEntry* Find(int guildDataId);
  std::vector<TournamentEntry> Bracket(int blockId) const;
  Engine::DateTime DayOfRound(int round) const;
  // Also while the battles of the round before are still being fought. Without one a guild goes on by itself.
  bool HasOpponent(const TournamentEntry& guild, int round) const;
  // Null until it is over.
  const TournamentEntry* Winner() const;
  RECORD(GuildTournament, eventId, firstDay, decidedRounds, entries)
};

// How a guild has done in the last two leagues, which select those of the tournament.
struct QualifierStanding {
  int guildDataId{}, slot{};
  int tournamentPoints{};
  int64_t eventPoints{};
  int place{};  // among all, from 1
};

// What is kept of the seasons, beside their battles. Ask SeasonsOf: it has then reached the present.
struct GuildSeasons {
  Engine::DateTime firstDay;  // of the first season, which was over when the world was founded
  int matchedDays{};          // so many days since then have their battles
  int64_t dice = 1, guildsMark{};
  int lastMatchId{};
  std::vector<int> awaited;   // battles that players fight
  Engine::DateTime nextTime;  // until then nothing happens by itself
  std::vector<GuildLeague> leagues;
  std::vector<GuildTournament> tournaments;

  GuildLeague& League() { return leagues.back(); }
  GuildTournament& Tournament() { return tournaments.back(); }
  Engine::DateTime FoundingDay() const;
  int DayOfSeason(Engine::DateTime time) const;
  RECORD(GuildSeasons, firstDay, matchedDays, dice, guildsMark, lastMatchId, awaited, nextTime, leagues, tournaments)
};
GuildSeasons& SeasonsOf(World& world);
// Of the last month, as they are; ask after SeasonsOf.
inline std::vector<GuildMatch>& MatchesIn(World& world) { return world.shared.All<GuildMatch>(); }

// Of a guild in a battle. Those that players fight bring about as much.
constexpr int ordinaryPoints = 165'000;
// What a battle brings a guild for the league and all rankings. Each is worth the same: a third is the winner's, the
// rest is shared by points. Of these many members earn more, also when they lose.
int64_t CountedPointsOf(const GuildMatch& match, int guildId);

// The day's slots on that day.
struct SlotTimes {
  Engine::DateTime start, end;
};
std::vector<SlotTimes> SlotsOn(World& world, Engine::DateTime day);
// Of finals and of Ultimate32.
int MainSlotOf(World& world);
// When each slot comes next for who has just joined a guild, and gets ready first.
std::vector<Engine::DateTime> NextStarts(World& world);
// Of Japan's time, when people here are about.
bool IsByDay(Engine::DateTime time);
// The slots that the guild fights in: bit i is slot i.
int SlotsInForce(const StoredGuild& guild);
// The one that its leader has chosen, maybe only from tomorrow on, which counts for the league; -1: none.
int ChosenSlotOf(const StoredGuild& guild);

// --- The league

using Varek::Model::GvgEvent::GvgEventStateType;

// On the day before the final the places of the preliminaries are seen, and whom the best will meet.
constexpr int leagueCount = 3, finalistsPerSlot = 1, finalDay = 7;
GvgEventStateType PhaseOf(World& world);
// Withdraws it, too. Throws ApiError when that isn't allowed now.
void EnterLeague(Player& player, bool isEntry);
std::vector<GuildMatch> FinalsOf(World& world, int leagueId);

// What the player has not been told of yet. Clients tell it beside the guild's present standing, so it is forgotten
// once the season or the guild is another; the rewards lie under Presents.
struct LeagueNotice {
  std::vector<int> winPointRewards, rankingRewards, finalRewards;  // ids of rows
  int gvgEventId{}, guildDataId{};
  bool IsWaiting() const { return !winPointRewards.empty() || !rankingRewards.empty() || !finalRewards.empty(); }
  RECORD(LeagueNotice, winPointRewards, rankingRewards, finalRewards, gvgEventId, guildDataId)
};
LeagueNotice& LeagueNoticeOf(Player& player);

// What a member has earned in the battles of the colosseum event.
struct ColosseumPoints {
  int eventId{};
  int64_t points{};
  int feathers{};  // which they have brought
  RECORD(ColosseumPoints, eventId, points, feathers)
};
int64_t ColosseumPointsOf(Player& player);
// Those of a season that is over, once. None for who has earned nothing.
std::optional<ColosseumPoints> TakeColosseumSum(Player& player);

// --- The tournament

constexpr int roundCount = 5, firstTournamentDay = 8, firstColosseumDay = 13;
// The best first.
std::vector<QualifierStanding> QualifierStandings(World& world);
// Of that bracket, as far as it has been fought.
std::vector<GuildMatch> TournamentMatches(World& world, int blockId);

// --- How the season moves on: called by SeasonsOf, in this order

void OpenLeague(World& world, GuildSeasons& seasons, Engine::DateTime day);
void CloseEntries(World& world, GuildLeague& league);
void CountForLeague(GuildLeague& league, const GuildMatch& match);
void RankLeague(GuildLeague& league);
void ChooseFinalists(GuildLeague& league);
void GiveLeagueRewards(World& world, GuildSeasons& seasons);
void DrawTournament(World& world, GuildSeasons& seasons, Engine::DateTime day);
// Guilds that meet in a round; 0 for who has no opponent.
std::vector<std::pair<TournamentEntry, int>> PairsOf(const GuildTournament& tournament, int round);
void FinishRounds(World& world, GuildSeasons& seasons);

// Items to each member's presents, titles to guild or members, a series of parts to the ship.
void GiveToGuild(World& world, int guildDataId, int objectType, int objectId, int num, const std::string& comment);

}  // namespace Standin
