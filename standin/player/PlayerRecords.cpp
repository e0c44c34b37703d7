/*
 * Finds a player by uuid, or adds one whose first run is skipped at once.
 */
#include "standin/player/PlayerRecords.h"

#include "standin/player/FirstRun.h"

namespace Standin {

Player& ReturningPlayer(World& world, const std::string& uuid) {
  if (Player* known = world.Find(uuid)) return *known;
  Player& player = world.FindOrAdd(uuid);
  SkipFirstRun(player);
  return player;
}

}  // namespace Standin
