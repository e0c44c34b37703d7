/*
 * Changes a player's bought and free crystals along with the history, or throws before anything
 * has changed.
 */
#include "standin/shop/Purse.h"

#include <algorithm>

#include "standin/server/ApiError.h"

namespace Standin {

const Gems& GemsOf(Player& player) { return player.One<Gems>(); }

void ChangeGems(Player& player, int amount, const std::string& reason) {
  // With 30 free crystals, a cost of 50 takes max(-50, -30) = -30 from them and leaves -20 for the
  // bought ones. A gift of 50 is all free.
  const int free = std::max(amount, -GemsOf(player).free);
  ChangeGems(player, {.charge = amount - free, .free = free}, reason);
}

void ChangeGems(Player& player, Gems change, const std::string& reason, double price) {
  if (change.charge == 0 && change.free == 0) return;
  Gems& gems = player.One<Gems>();
  if (gems.charge + change.charge < 0 || gems.free + change.free < 0)
    throw ApiError(notEnoughGems, "Not enough crystals");
  gems.charge += change.charge;
  gems.free += change.free;
  player.All<GemTransaction>().push_back({player.world.Now(), reason, change.charge, change.free, price});
}

}  // namespace Standin
