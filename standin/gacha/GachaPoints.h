#pragma once
#include <span>

#include "standin/World.h"

// The points that a guild's members gather for it in an event's gacha, until the event's end.
namespace Standin {

enum class PointGacha { Gallery = 1, BackAlley };

// What the guild gets at so many points: each of its members one, once.
struct PointReward {
  int points{}, objectType{}, objectId{}, num{};
};

// Those of a table whose rows are as the client knows them.
template <class Row>
std::vector<PointReward> PointRewardsIn(World& world) {
  std::vector<PointReward> rewards;
  for (const Row& row : world.Master().All<Row>())
    rewards.push_back({row.specialtyPoint, row.objectType, row.objectId, row.num});
  return rewards;
}
int MostPointsOf(std::span<const PointReward> rewards);

// 0 for a player without a guild.
int GachaPointsOf(Player& player, PointGacha gacha, Engine::DateTime end);
// Up to the last reward; who has no guild gathers none. The result is how many counted.
int AddGachaPoints(Player& player, PointGacha gacha, Engine::DateTime end, int num,
                   std::span<const PointReward> rewards, const std::string& comment);

}  // namespace Standin
