/*
 * Fills and frees one enemy's place, keeping the view and its values in step.
 */
#include "game/view/gvg_battle/sp/GvgBattleRecoverySpEnemyInfo.h"

namespace Varek::View::GvgBattle {

void GvgBattleRecoverySpEnemyInfo::SetEnemy(Ref<Character::EnemyView> view, float size, int sp, int special) {
  enemyView = std::move(view);
  typeSize = size;
  spPoint = sp;
  specialPoint = special;
}

void GvgBattleRecoverySpEnemyInfo::Reset() {
  // Destroyed before SetEnemy drops the reference to it.
  if (enemyView) enemyView->GetObject().Destroy();
  SetEnemy(nullptr, 0, 0, 0);
}

}  // namespace Varek::View::GvgBattle
