#pragma once
#include "standin/guild/Guilds.h"

// The people who fill the party of a quest. Players who have met them there can follow them.
namespace Standin {

// Outside a battle a support member is known by this and their job's id.
constexpr int supportUserIds = 2'500'000;

// None for the id of anybody else.
std::optional<SamplePlayerRecord> FindSupportMember(World& world, int userId);

}  // namespace Standin
