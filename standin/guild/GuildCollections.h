#pragma once
#include "game/net/guild/GuildRecords.h"
#include "standin/World.h"

// The event in which guilds collect an item of some quest areas. It begins anew each Monday. What a player finds there
// counts for them and for the guild that they are in; other members collect by themselves.
namespace Standin {

// A row of the table GuildCollectionMst, which is the server's own, as is that of the rewards.
struct GuildCollectionMstRecord {
  int guildCollectionMstId{}, itemMstId{}, pointItemTextType{}, announceMstId{};
  std::vector<int> questAreaMstIds;
  RECORD(GuildCollectionMstRecord, guildCollectionMstId, itemMstId, pointItemTextType, announceMstId, questAreaMstIds)
};
struct GuildCollectionRewardMstRecord {
  int guildCollectionRewardMstId{};
  bool isGuild{};
  int clearPoint{}, objectType{}, objectId{}, num{};
  RECORD(GuildCollectionRewardMstRecord, guildCollectionRewardMstId, isGuild, clearPoint, objectType, objectId, num)
};

// Who changes guilds has to find so many in the new one before its rewards are theirs, too.
constexpr int collectedAfterChange = 20;

void CountCollected(Player& player, int questAreaMstId, int itemMstId, int num);
// Puts the rewards of this week and the last that have been reached by now among the presents.
void GiveCollected(Player& player);
// Of this week, or of so many before it. Gives its rewards, as CountCollected does.
Varek::GuildEventDataRes CollectionOf(Player& player, int weeksAgo);
// Before a member leaves: what they have found stays the guild's.
void KeepCollected(World& world, const Varek::GuildUserDataRecord& member);

}  // namespace Standin
