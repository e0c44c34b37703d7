#pragma once
#include "game/config/voz_tournament/VozTournamentBookieConfig.h"
#include "standin/championship/Bets.h"
#include "standin/championship/Championship.h"

// What players bet on in the championship (Championship.h): on the champion before each of the first two rounds, and on
// all matches of a round from the moment they are known until they begin. Each costs ballots, and is paid in medals
// once.
namespace Standin {

using Varek::Config::VozTournamentBookie::BookieType;

constexpr int championshipBallot = 21;
constexpr int ballotsPerVote = 5, ballotsPerWeek = 10;

struct ChampionshipVote {
  int eventId{}, type{};  // a BookieType
  int round{};            // of the matches; for the champion, before which it was given
  int ballots{};
  std::vector<int> guildIds;
  bool isPaid{};  // or has brought nothing, and the player has seen that
  RECORD(ChampionshipVote, eventId, type, round, ballots, guildIds, isPaid)
};

struct VotingPeriod {
  Engine::DateTime start, end;

  bool Has(Engine::DateTime time) const { return start <= time && time < end; }
};
VotingPeriod PeriodOf(const ChampionshipDates& dates, int round);

// Medals for each ballot, by the number of hits.
std::vector<float> OddsOf(BookieType type, int round);

// Those of this week. The first call of a week gives the player new ballots, and puts what was won in the last one and
// never fetched among the presents.
std::vector<ChampionshipVote>& VotesOf(Player& player);
const ChampionshipVote* FindVote(Player& player, BookieType type, int round);

struct VoteResult {
  bool isDecided{};
  int hits{}, medals{};
};
// As far as is known. The guilds' wins are by their ids.
VoteResult ResultOf(const ChampionshipVote& vote, const std::map<int, int>& wins, int decidedRounds);

// There is something to vote on, and ballots to do so, or something to collect. Costs no match.
bool HasOpenPoll(Player& player);
bool HasVoteResults(Player& player);

}  // namespace Standin
