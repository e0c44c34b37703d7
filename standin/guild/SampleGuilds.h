#pragma once
#include "standin/guild/Guilds.h"

namespace Standin {

// A row of the table SampleGuild.
struct SampleGuildRecord : GuildDataRecord {
  int guildShipPt{};
  RECORD(SampleGuildRecord, guildShipPt)
};

// What a guild that does these things tells its members.
std::string TacticsOf(World& world, const SampleGuildRecord& sample);

// What sample guilds say of themselves, each reader gets in their own language.
void SpeakToAll(GuildDataRecord& data);

}  // namespace Standin
