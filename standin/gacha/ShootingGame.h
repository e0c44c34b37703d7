#pragma once
#include "standin/World.h"

namespace Standin {

// What the player's running play has come to: player.One<ShootingPlay>().
struct ShootingPlay {
  int questStageMstId{};  // 0: none runs
  int wave = 1;
  int points{};  // of what has been shot, and of the whole present formation

  RECORD(ShootingPlay, questStageMstId, wave, points)
};

// Practice has a best of its own, as only endless plays are ranked.
struct ShootingScore {
  int highScore{}, bestPractice{};
  RECORD(ShootingScore, highScore, bestPractice)
};

// What a test changes, of world.config.
struct ShootingSettings {
  std::string formation;  // of each wave; empty: they follow one another
  bool isPeaceful{};      // nobody fires

  RECORD(ShootingSettings, formation, isPeaceful)
};

}  // namespace Standin
