/*
 * Rates hits and moves the clock of the buff icons. Both checks answer for the target: Resist when
 * it withstands the hit, Weak when the hit suits the attacker, Normal otherwise. They depend on
 * their arguments alone, while AdvanceStatusAnimation() changes a static value that all battles
 * share and that no lock guards.
 */
#include "game/config/battle/BattleConfig.h"

namespace Varek::Config::Battle {

// Takes off one period instead of starting at 0, so the surplus isn't lost and the rhythm holds:
// 3.4 plus 0.2 gives 3.6, which becomes 0.1. At most one period goes per call, so the clock stays
// below 3.5 as long as a step isn't longer than that.
void BattleConfig::AdvanceStatusAnimation(float seconds) {
  StatusAnimationNowTime += seconds;
  if (StatusAnimationNowTime >= StatusAnimationTimeInSeconds) StatusAnimationNowTime -= StatusAnimationTimeInSeconds;
}

// Equal attributes and a target without one leave first, so only two attributes remain: the one
// that beats the offense gives Resist, the other Weak. Fire against Water is Resist, Fire against
// Wind is Weak. Without the early return, Fire against Fire would come out as Weak.
Validness BattleConfig::CheckAttribute(CardAttribute offense, CardAttribute defense) {
  if (defense == CardAttribute::None || defense == offense) return Validness::Normal;
  const auto resistedBy = [&](CardAttribute winner) { return defense == winner ? Validness::Resist : Validness::Weak; };
  switch (offense) {
    case CardAttribute::Fire: return resistedBy(CardAttribute::Water);
    case CardAttribute::Water: return resistedBy(CardAttribute::Wind);
    case CardAttribute::Wind: return resistedBy(CardAttribute::Fire);
    case CardAttribute::None: break;
  }
  return Validness::Normal;
}

// Compares the defence that the hit meets with the other one; a factor of 11 tips the result. With
// defence 110 and magic defence 10, a physical hit gets Resist and a magic hit Weak. With 109 and
// 10, both get Normal.
Validness BattleConfig::CheckAttackMeansType(AttackMeansType attackType, int defence, int magicDefence) {
  // Takes 64-bit numbers because the product can leave the range of int: 200,000,000 times 11 is
  // 2,200,000,000, above the limit of 2,147,483,647.
  const auto rate = [](int64_t against, int64_t other) {
    if (against >= other * AttackMeansRatio) return Validness::Resist;
    return other >= against * AttackMeansRatio ? Validness::Weak : Validness::Normal;
  };
  switch (attackType) {
    case AttackMeansType::Physics: return rate(defence, magicDefence);
    case AttackMeansType::Magic: return rate(magicDefence, defence);
    case AttackMeansType::None: break;
  }
  return Validness::Normal;
}

}  // namespace Varek::Config::Battle
