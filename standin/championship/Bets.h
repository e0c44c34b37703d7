#pragma once
#include "standin/World.h"

// What players bet on together. The more tickets are on something, the less it pays.
namespace Standin {

// The item that all bets are won in.
constexpr int medalOfBets = 102;
// What a new event of bets brings each player who looks in.
constexpr int ticketsPerEvent = 10;

// All players' tickets on one target.
struct BetStake {
  int eventId{}, dayNum{}, target{};
  int tickets{};
  RECORD(BetStake, eventId, dayNum, target, tickets)
};
int StakeOn(World& world, int eventId, int dayNum, int target);
void AddStake(World& world, const BetStake& stake);

// What doesn't fit into the player's purse goes to the presents, with that comment.
void GiveForBets(Player& player, int itemMstId, int num, const std::string& comment);
void GiveMedals(Player& player, int medals);

// Puts what was won in a guilds' tournament that is over, and never collected, among the presents.
void SettleFormerTournaments(Player& player);
// The same for the former guild event.
void SettleFormerSuits(Player& player);
// The guilds play for their suits on five days of each week.
bool IsDayOfSuits(World& world);
// The present tournament is over, and the player hasn't seen yet what their bets have won.
bool HasTournamentResult(Player& player);

// The same for everybody, and always the same: from 0 to below `below`.
int FateOf(int eventId, int dayNum, int what, int below);

}  // namespace Standin
