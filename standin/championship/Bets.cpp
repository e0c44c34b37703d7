/*
 * Keeps the tickets of all players as one sum per event, day and target, pays out winnings, and
 * derives repeatable chance from numbers alone. AddStake merges into the shared list that StakeOn
 * reads.
 */
#include "standin/championship/Bets.h"

#include "game/config/ObjectType.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

int StakeOn(World& world, int eventId, int dayNum, int target) {
  int tickets = 0;
  for (const BetStake& stake : world.shared.All<BetStake>())
    if (stake.eventId == eventId && stake.dayNum == dayNum && stake.target == target) tickets += stake.tickets;
  return tickets;
}

void AddStake(World& world, const BetStake& stake) {
  constexpr size_t kept = 2000;
  auto& stakes = world.shared.All<BetStake>();
  for (BetStake& each : stakes)
    if (each.eventId == stake.eventId && each.dayNum == stake.dayNum && each.target == stake.target) {
      each.tickets += stake.tickets;
      return;
    }
  // The front entry is the target that was first bet on longest ago; once it is dropped, StakeOn
  // counts 0 for it.
  if (stakes.size() >= kept) stakes.erase(stakes.begin());
  stakes.push_back(stake);
}

void GiveForBets(Player& player, int itemMstId, int num, const std::string& comment) {
  constexpr int item = static_cast<int>(Varek::ObjectType::Item);
  const Given given = GiveObject(player, item, itemMstId, num);
  if (given.keptBack) PutPresent(player, item, itemMstId, given.keptBack, comment);
}

void GiveMedals(Player& player, int medals) {
  if (medals > 0) GiveForBets(player, medalOfBets, medals, "Won with your ballots");
}

// Roll is too simple here: it would tie neighbours to each other, and the suits lead in the same few orders.
int FateOf(int eventId, int dayNum, int what, int below) {
  // Event 2, day 3 and what 5 give the key (62 + 3) * 1009 + 5 = 65590, which the next steps
  // scatter. Nothing is stored, so equal arguments must keep giving equal results. `below` has to
  // be at least 1, as it divides.
  uint64_t fate = static_cast<uint64_t>((int64_t{eventId} * 31 + dayNum) * 1009 + what) * 0x9E3779B97F4A7C15;
  fate = (fate ^ fate >> 30) * 0xBF58476D1CE4E5B9;
  fate = (fate ^ fate >> 27) * 0x94D049BB133111EB;
  return static_cast<int>((fate ^ fate >> 31) % static_cast<uint64_t>(below));
}

}  // namespace Standin
