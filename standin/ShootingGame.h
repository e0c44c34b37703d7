#pragma once
#include "standin/World.h"

namespace Standin {

// What the player's running play has come to: player.One<ShootingPlay>().
struct ShootingPlay {
  int questStageMstId{};  // 0: none runs
  int wave = 1;
  int points{};  // of all enemies that have come so far

  RECORD(ShootingPlay, questStageMstId, wave, points)
};

struct ShootingScore {
  int highScore{};
  RECORD(ShootingScore, highScore)
};

// What a test changes, of world.config: a formation that comes in each wave, in place of those that follow one another.
struct ShootingSettings {
  std::string formation;
  RECORD(ShootingSettings, formation)
};

}  // namespace Standin
