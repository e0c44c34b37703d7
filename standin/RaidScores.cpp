/*
 * Does nothing: booking a raid battle changes neither world nor raid.
 */
#include "standin/Raids.h"

namespace Standin {

void BookRaidBattle(World&, GuildRaid&, const RaidPlace&) {}

}  // namespace Standin
