#pragma once
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

namespace Varek::Data::Clean {

// On what terms the player may clean: freely, for a ticket, after a wait, or in a run that was interrupted.
enum class CleaningType { level = 1, ticket, remainingTime, playing };

// What the home screen knows of it.
struct CleanInfoData {
  int cleaningType{}, cleanTicketItemMstId{}, cleanTicketNum{};
  int remainingSecond{};    // until the next run; 0 or less: ready
  int enemyExpBonusRate{};  // percent; 0 counts as 100
  int cleanButtonType{};
  int cleaningInfiniteLimit{};  // Unix time at which cleaning without a limit ends

  // 0 or less once that is over.
  int remainingSecondUnlimitedCleaining() const {
    const double seconds = (DateTime::FromUnixSeconds(cleaningInfiniteLimit) - ServerTime::UtcNow()).TotalSeconds();
    return static_cast<int>(std::max<double>(seconds, std::numeric_limits<int>::min()));
  }

  RECORD(CleanInfoData, cleaningType, cleanTicketItemMstId, cleanTicketNum, remainingSecond, enemyExpBonusRate,
         cleanButtonType, cleaningInfiniteLimit)
};

// The wave that begins, and the rules of the run. Rates are percent.
struct CleaningWaveData {
  int remainTime{}, nextWave{}, normalEnemyCount{}, rareEnemyCount{}, getTotalEnemyDown{}, specialAttackAdditionValue{},
      specialAttackMaxValue{}, specialAttackBonusRate{}, normalEnemyApRecoveryValue{}, rareEnemyApRecoveryValue{},
      normalEnemyExpValue{}, rareEnemyExpValue{}, enemyExpBonusRate{};
  RECORD(CleaningWaveData, remainTime, nextWave, normalEnemyCount, rareEnemyCount, getTotalEnemyDown,
         specialAttackAdditionValue, specialAttackMaxValue, specialAttackBonusRate, normalEnemyApRecoveryValue,
         rareEnemyApRecoveryValue, normalEnemyExpValue, rareEnemyExpValue, enemyExpBonusRate)
};

struct CleaningDeckData {
  int characterMstId{};
  int cardMstId{};  // the weapon

  RECORD(CleaningDeckData, characterMstId, cardMstId)
};

struct CleaningResultData {
  int getTotalAp{}, beforeAp{}, beforeMaxAp{}, afterAp{}, afterMaxAp{}, beforeLevel{}, afterLevel{},
      beforeDeckCardNum{}, afterDeckCardNum{}, beforeDeckCost{}, afterDeckCost{}, beforeSubDeckCardNum{},
      afterSubDeckCardNum{}, getTotalExp{}, getTotalEnemyDown{};
  RECORD(CleaningResultData, getTotalAp, beforeAp, beforeMaxAp, afterAp, afterMaxAp, beforeLevel, afterLevel,
         beforeDeckCardNum, afterDeckCardNum, beforeDeckCost, afterDeckCost, beforeSubDeckCardNum, afterSubDeckCardNum,
         getTotalExp, getTotalEnemyDown)
};

}  // namespace Varek::Data::Clean

namespace Varek {
using Data::Clean::CleanInfoData;
using Data::Clean::CleaningType;
}  // namespace Varek
