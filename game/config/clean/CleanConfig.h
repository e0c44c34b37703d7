#pragma once
#include "game/Varek.h"

namespace Varek::Config {

// The cleaning game.
struct CleanConfig {
  // How often, in a hundred times, the characters speak.
  static inline int startPercentage = 70;
  static inline int waveEndPercentage = 15;
  static inline int skillPercentage = 10;
  static inline int skillEndPercentage = 5;
  static void SetForDebug() { startPercentage = waveEndPercentage = skillPercentage = skillEndPercentage = 100; }

  static constexpr int rareEnemyExpRatio = 10;
  static constexpr float rareEnemySizeRatio = 1.5f;
  // In percent.
  static constexpr int cleanExpBonusDefaultRate = 100;
  static constexpr int cleanExpBonusRate150 = 150;
  static constexpr int cleanExpBonusRate200 = 200;
};

}  // namespace Varek::Config
