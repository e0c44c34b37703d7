/*
 * Builds the starting state of a cleaning run from the first wave and the player, and works out
 * the experience that enemies give. Begin fills the manager's four shared values together, with
 * the gains starting afresh. ClearWave drops the two values of the wave, and Clear drops those of
 * the run as well.
 */
#include "game/data/clean/CleanValues.h"

#include <cmath>

#include "game/data/clean/CleanDataManager.h"
#include "game/model/user/UserModel.h"

namespace Varek::Data::Clean {

CleanGeneralValue CleanGeneralValue::AtStart(const CleaningWaveData& wave, const UserModel& user) {
  // The special attack's percentage becomes a factor here, so 150 turns into 1.5, while the
  // experience rate stays a percentage and 0 is read as 100.
  CleanGeneralValue rules{.specialAttackAdditionValue = wave.specialAttackAdditionValue,
                          .specialAttackMaxValue = wave.specialAttackMaxValue,
                          .specialAttackBonusRate = wave.specialAttackBonusRate * 0.01f,
                          .normalEnemyApRecoveryValue = wave.normalEnemyApRecoveryValue,
                          .rareEnemyApRecoveryValue = wave.rareEnemyApRecoveryValue,
                          .enemyExpBonusRate = wave.enemyExpBonusRate ? wave.enemyExpBonusRate : 100};
  // Must follow the initialiser, because it reads enemyExpBonusRate.
  rules.SetEnemyExp(user.LevelupExp(), user.level);
  return rules;
}

void CleanGeneralValue::SetEnemyExp(int levelupExp, int level) {
  constexpr int rareFactor = 10;
  normalEnemyExpValue = CalculateEnemyExp(levelupExp, level, enemyExpBonusRate);
  rareEnemyExpValue = rareFactor * normalEnemyExpValue;
}

// At level 50 with 1000 experience and a rate of 150, 50 * 7 + 45 gives 395 enemies, 1000 / 395
// rounds up to 3, and 3 * 1.5 rounds up to 5; a rare enemy then gives 50. From level 180 the base
// is 300 whatever exp is.
int CleanGeneralValue::CalculateEnemyExp(int exp, int level, int expBonusRate) {
  constexpr int fixedFromLevel = 180, fixedExp = 300;
  // Stops growing at level 130, with 955 enemies; being a float, it keeps the division below from
  // truncating before ceil.
  const float enemiesPerLevel = std::min(level, 130) * 7 + 45;
  const int64_t base = level >= fixedFromLevel ? fixedExp : static_cast<int>(std::ceil(exp / enemiesPerLevel));
  return static_cast<int>(std::ceil(static_cast<float>(base * expBonusRate) / 100));
}

CleanDataValue CleanDataValue::AtStart(const CleaningWaveData& wave, const UserModel& user) {
  // Read once, so that the starting and current AP agree.
  const int stamina = user.Stamina();
  return {.elapsedTime = static_cast<float>(wave.remainTime),
          .currentWaveNum = wave.nextWave,
          .startAp = stamina,
          .currentAp = stamina,
          .startExp = user.exp,
          .currentExp = user.exp,
          .totalEnemyKillCount = wave.getTotalEnemyDown,
          .levelUpExp = user.LevelupExp(),
          .maxAp = user.staminaMax};
}

void CleanDataManager::Begin(const CleaningWaveData& wave, const UserModel& user) {
  CleanGeneral = MakePtr<CleanGeneralValue>(CleanGeneralValue::AtStart(wave, user));
  CleanData = MakePtr<CleanDataValue>(CleanDataValue::AtStart(wave, user));
  CleanWaveData = MakePtr<CleanWaveDataValue>(CleanWaveDataValue::Of(wave));
  CleanWaveGainData = MakePtr<CleanWaveGainDataValue>();
  level = user.level;
}

// Leaves level at its last value; Begin sets it again.
void CleanDataManager::Clear() {
  CleanGeneral = {};
  CleanData = {};
  ClearWave();
}

void CleanDataManager::ClearWave() {
  CleanWaveData = {};
  CleanWaveGainData = {};
}

}  // namespace Varek::Data::Clean
