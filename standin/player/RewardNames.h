#pragma once
#include <string>

namespace Standin {

struct Player;
class World;

// A card's or item's own name; crystals and gold are called so.
std::string NameOfReward(World& world, int objectType, int objectId);

// While it lives, crystals that are given stand in their history as from there: const RewardsFrom quest(player, "The
// Gatehouse").
class RewardsFrom {
 public:
  RewardsFrom(Player& player, std::string source);
  ~RewardsFrom();
  RewardsFrom(const RewardsFrom&) = delete;

 private:
  Player& player;
  std::string source;
  size_t changesBefore;
};

}  // namespace Standin
