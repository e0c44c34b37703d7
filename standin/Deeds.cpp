/*
 * Passes a deed with its object and count on to the extra missions.
 */
#include "standin/Deeds.h"

#include "standin/Greetings.h"

namespace Standin {

void CountDeed(Player& player, Deed deed, int objectId, int count) {
  CountForExtraMission(player, deed, objectId, count);
}

}  // namespace Standin
