#pragma once
#include "game/view/character/battle/EnemyView.h"
#include "game/view/common/battle/CleaningResultViews.h"

namespace Varek::View::Clean {

// An enemy as it looks in the cleaning game.
class CleanEnemyView : public Character::EnemyView {};

// A place for one, which can be touched until it is marked.
class CleanEnemySlot : public Component {
 public:
  WIRED_SELF(Common::BattleEnemyInfo, info);  // what the enemy gives
  Ref<CleanEnemyView> enemy;                  // none: the place is free
  bool isStruck{};                            // it has fallen, and goes in a moment

  // Towards where a hunter beside the enemy looks, 1 or -1.
  float Facing() const { return GetObject().GetTransform().Scale().x; }
};

}  // namespace Varek::View::Clean
