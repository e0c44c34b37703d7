/*
 * Adds to a player's count for a deed, with one record per day, deed and object, and then passes
 * the deed on to the extra mission.
 */
#include "standin/player/Deeds.h"

#include <algorithm>

#include "standin/player/Greetings.h"
#include "standin/player/Missions.h"

namespace Standin {

void CountDeed(Player& player, Deed deed, int objectId, int count) {
  if (count < 1) return;
  BeginMissionDay(player);
  auto& counts = player.All<DeedCount>();
  const DeedCount fresh{player.world.Now().Date(), static_cast<int>(deed), objectId};
  auto place = std::ranges::find_if(counts, [&](const DeedCount& other) {
    return other.day == fresh.day && other.deed == fresh.deed && other.objectId == objectId;
  });
  // The new record starts at a count of 0, so the addition below serves old and new ones alike.
  if (place == counts.end()) place = counts.insert(place, fresh);
  place->count += count;
  CountForExtraMission(player, deed, objectId, count);
}

}  // namespace Standin
