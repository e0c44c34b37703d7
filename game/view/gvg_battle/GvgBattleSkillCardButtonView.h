#pragma once
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"

namespace Varek::View::GvgBattle {

// A card in the hand of a guild battle.
class GvgBattleSkillCardButtonView : public Common::Battle::BattleSkillCardButtonViewBase {
 public:
  float baseCoolTime = 4;

  void SkillBuffEffect();  // whether the skill's own condition for more power is met now
  void AutoExecute();      // the computer has played it for the player
};

}  // namespace Varek::View::GvgBattle
