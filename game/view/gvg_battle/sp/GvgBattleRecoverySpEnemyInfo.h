#pragma once
#include "engine/core/scene/Wired.h"
#include "game/view/character/battle/EnemyView.h"

namespace Varek::View::GvgBattle {

// A place for an enemy of the hunt for SP, and what its death is worth.
class GvgBattleRecoverySpEnemyInfo : public Component {
 public:
  Ref<Character::EnemyView> EnemyViewInfo() const { return enemyView; }  // none: the place is free
  float TypeSize() const { return typeSize; }                            // 1, and 2 of a rare one
  int SpPoint() const { return spPoint; }
  int SpecialPoint() const { return specialPoint; }
  Ref<HitBox> SphereColliderInfo() const { return enemyView->TouchArea(); }

  void SetEnemy(Ref<Character::EnemyView> view, float typeSize, int spPoint, int specialPoint);
  void Reset();  // the enemy goes

 private:
  Ref<Character::EnemyView> enemyView;
  float typeSize{};
  int spPoint{}, specialPoint{};
};

}  // namespace Varek::View::GvgBattle
