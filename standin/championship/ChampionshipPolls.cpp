/*
 * Works out what a player's championship bets bring. The other functions reach the votes through
 * VotesOf, whose first call in a week settles the old bets before it clears them and gives new
 * ballots. ResultOf turns the guilds' wins into hits and, through OddsOf, hits into medals, here
 * for bets paid late. HasOpenPoll and HasVoteResults answer from dates and votes alone.
 */
#include "standin/championship/ChampionshipPolls.h"

#include <algorithm>

#include "game/config/ObjectType.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

using namespace Varek;

// The week in which the player last had to do with the championship.
struct ChampionshipVisitor {
  int eventId{};
  RECORD(ChampionshipVisitor, eventId)
};

namespace {

constexpr int item = static_cast<int>(ObjectType::Item);

// The number serves twice in ResultOf: as the round that must be decided, and as the wins a guild
// needs by then. A bet on the champion waits for all 4.
int LastRoundOf(const ChampionshipVote& vote) {
  return vote.type == static_cast<int>(BookieType::Winner) ? vote.round : championshipRounds;
}

void PayLate(Player& player, const ChampionshipVote& vote) {
  if (vote.isPaid) return;
  // That week is over, so all its rounds count as decided.
  const int medals = ResultOf(vote, WinsInFormer(player.world, vote.eventId), championshipRounds).medals;
  if (medals) PutPresent(player, item, medalOfBets, medals, "Won at the championship's polls");
}

bool HasBallots(Player& player) {
  VotesOf(player);  // brings those of a new week
  return CountOf(player, championshipBallot) > 0;
}

}  // namespace

VotingPeriod PeriodOf(const ChampionshipDates& dates, int round) {
  return {dates.KnownSince(round), dates.RoundStart(round)};
}

// The index is the number of hits, so round 1 with its 8 matches has 9 entries, from 0 to 8 hits.
std::vector<float> OddsOf(BookieType type, int round) {
  if (type == BookieType::ChampionFirst) return {0, 20};  // of twice as many guilds
  if (type == BookieType::ChampionSecond) return {0, 10};
  switch (round) {
    case 1: return {0, 0, 0, 0.5, 1, 2, 5, 12, 40};
    case 2: return {0, 0.5, 1, 3, 12};
    case 3: return {0, 1, 4};
    default: return {0, 2};
  }
}

std::vector<ChampionshipVote>& VotesOf(Player& player) {
  auto& votes = player.All<ChampionshipVote>();
  const int eventId = DatesOfChampionship(player.world).eventId;
  // The new week is noted as the old one is read, so only its first call gets past this line.
  if (std::exchange(player.One<ChampionshipVisitor>().eventId, eventId) == eventId) return votes;
  for (const ChampionshipVote& vote : votes) PayLate(player, vote);
  votes.clear();
  GiveForBets(player, championshipBallot, ballotsPerWeek, "For the championship's polls");
  return votes;
}

const ChampionshipVote* FindVote(Player& player, BookieType type, int round) {
  for (const ChampionshipVote& vote : VotesOf(player))
    if (vote.type == static_cast<int>(type) && vote.round == round) return &vote;
  return nullptr;
}

VoteResult ResultOf(const ChampionshipVote& vote, const std::map<int, int>& wins, int decidedRounds) {
  const int needed = LastRoundOf(vote);
  if (decidedRounds < needed) return {};
  const auto hits = static_cast<int>(std::ranges::count_if(vote.guildIds, [&](int id) {
    const auto won = wins.find(id);
    return won != wins.end() && won->second >= needed;
  }));
  const auto odds = OddsOf(static_cast<BookieType>(vote.type), vote.round);
  // Fractions are dropped: 5 ballots with 3 hits in round 1 bring 5 * 0.5 = 2.5, so 2 medals; with
  // 6 hits, 25.
  return {true, hits, static_cast<int>(vote.ballots * odds.at(hits))};
}

bool HasOpenPoll(Player& player) {
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  const int round = dates.RoundAt(player.world.Now());
  // Closed from a round's start until its result, when the next round's period begins.
  if (!PeriodOf(dates, round).Has(player.world.Now()) || !HasBallots(player)) return false;
  const auto isOpen = [&](BookieType type) { return !FindVote(player, type, round); };
  return isOpen(BookieType::Winner) || (round == 1 && isOpen(BookieType::ChampionFirst)) ||
         (round == 2 && isOpen(BookieType::ChampionSecond));
}

bool HasVoteResults(Player& player) {
  const ChampionshipDates dates = DatesOfChampionship(player.world);
  return std::ranges::any_of(VotesOf(player), [&](const ChampionshipVote& vote) {
    return !vote.isPaid && dates.ResultTime(LastRoundOf(vote)) <= player.world.Now();
  });
}

}  // namespace Standin
