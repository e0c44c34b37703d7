#pragma once
#include "game/net/mission/MissionApi.h"
#include "standin/World.h"

// Missions of players and guilds. Only the deeds and the received rewards are kept; all else follows from them.
//
// The steps of a chain (missionUniqueId) follow one another by their missionUniquePriority. Two with the same one are
// twins, between which the player's rank decides. A daily mission counts, and is given, anew each day from midnight in
// Japan. A growth support mission lasts for its resetCycle in whole days after the player's first one.
namespace Standin {

// Sends what the player has earned, and not received, with missions that have ended since. All that counts or gives
// calls it first.
void BeginMissionDay(Player& player);

std::vector<Varek::Data::Mission::MissionDataRecord> MissionDataOf(Player& player);
// How far the player is with what it asks for, whether or not the mission is offered; 0 for an unknown one.
int MissionCountOf(Player& player, int missionMstId);
// Those whose rewards wait.
int CountClearedMissions(Player& player);
// All of them or none: throws ApiError when one isn't complete. What there is no room for goes to the presents.
void ReceiveMissionRewards(Player& player, const std::vector<int>& missionMstIds);

// The members share the missions of their guild, which begin anew each week.
Varek::Net::Http::Mission::GetGuildMissionDataRes GuildMissionsOf(Player& player);

}  // namespace Standin
