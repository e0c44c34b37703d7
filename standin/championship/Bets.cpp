#include "standin/championship/Bets.h"

#include "game/config/ObjectType.h"
#include "standin/Dice.h"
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

int FateOf(int eventId, int dayNum, int what, int below) {
  int64_t state = ((int64_t{eventId} * 31 + dayNum) * 1009 + what + 1) * 7919;
  for (int i = 0; i < 3; i++) Roll(state, 2);
  return Roll(state, below);
}

}  // namespace Standin
