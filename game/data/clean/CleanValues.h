#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/clean/CleanRecords.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::Data::Clean {

// The points of the special attack, which go from one run to the next. Of the values here only this one is stored.
struct CleanTempValue : StoredValueBase {
  int currentSpecialPoint{};
  RECORD(CleanTempValue, currentSpecialPoint)
};

// The rules of a run.
struct CleanGeneralValue : StoredValueBase {
  float timeLimit = 30;
  int specialAttackAdditionValue{}, specialAttackMaxValue{};
  float specialAttackBonusRate{};  // a factor
  int normalEnemyApRecoveryValue{}, rareEnemyApRecoveryValue{}, normalEnemyExpValue{}, rareEnemyExpValue{};
  int enemyExpBonusRate{};  // percent

  static CleanGeneralValue AtStart(const CleaningWaveData& wave, const Model::User::UserModel& user);
  // What an enemy gives follows from the player's rank, and from what the next one takes.
  void SetEnemyExp(int levelupExp, int level);
  static int CalculateEnemyExp(int exp, int level, int expBonusRate);

  RECORD(CleanGeneralValue, timeLimit, specialAttackAdditionValue, specialAttackMaxValue, specialAttackBonusRate,
         normalEnemyApRecoveryValue, rareEnemyApRecoveryValue, normalEnemyExpValue, rareEnemyExpValue,
         enemyExpBonusRate)
};

// Its totals so far.
struct CleanDataValue : StoredValueBase {
  float elapsedTime{};  // what was left of the time at the start
  int currentWaveNum{}, startAp{}, currentAp{}, startExp{}, currentExp{}, totalGainAp{}, totalGainExp{},
      totalEnemyKillCount{}, levelUpExp{}, maxAp{};

  static CleanDataValue AtStart(const CleaningWaveData& wave, const Model::User::UserModel& user);

  RECORD(CleanDataValue, elapsedTime, currentWaveNum, startAp, currentAp, startExp, currentExp, totalGainAp,
         totalGainExp, totalEnemyKillCount, levelUpExp, maxAp)
};

struct CleanWaveDataValue : StoredValueBase {
  float remainTime{};
  int waveNum{}, normalEnemyCount{}, rareEnemyCount{};

  static CleanWaveDataValue Of(const CleaningWaveData& wave) {
    return {.waveNum = wave.nextWave, .normalEnemyCount = wave.normalEnemyCount, .rareEnemyCount = wave.rareEnemyCount};
  }

  RECORD(CleanWaveDataValue, remainTime, waveNum, normalEnemyCount, rareEnemyCount)
};

// Of the present wave; reported at its end.
struct CleanWaveGainDataValue : StoredValueBase {
  int gainAp{}, gainExp{}, gainEnemyDown{};
  RECORD(CleanWaveGainDataValue, gainAp, gainExp, gainEnemyDown)
};

}  // namespace Varek::Data::Clean

namespace Varek {
using Data::Clean::CleanDataValue;
using Data::Clean::CleanGeneralValue;
using Data::Clean::CleanTempValue;
using Data::Clean::CleanWaveDataValue;
using Data::Clean::CleanWaveGainDataValue;
}  // namespace Varek
