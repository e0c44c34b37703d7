#pragma once
#include "game/data_asset/BattleResources.h"

namespace Varek::DataAsset {

// The templates of a guild battle, to be copied from: whoever uses them keeps this on an inactive object.
class GvgBattleResourceData : public SharedBattleResources {
 public:
  // By GvgBackgroundType. The stage makes the one that the battle has; an unknown one is the first.
  AUTHORED(std::vector<std::string>, backgroundPrefabs,
           {"Prefab/Varek/Background/BackgroundNormal", "Prefab/Varek/Background/BackgroundGrandColosseum0",
            "Prefab/Varek/Background/BackgroundSelectionFirst", "Prefab/Varek/Background/BackgroundSelectionSecond",
            "Prefab/Varek/Background/BackgroundSelectionThird", "Prefab/Varek/Background/BackgroundGrandColosseum0",
            "Prefab/Varek/Background/BackgroundVoz"});
  WIRED(SceneObject, modeChange);
  WIRED(SceneObject, whiteoutChange);
  WIRED(SceneObject, joinMemberAppearEffect);
  WIRED(SceneObject, transportUnitRevive);
  WIRED_LIST(SceneObject, enemyDeath, 1);
  WIRED(SceneObject, otherEnemyDeath);
  WIRED(SceneObject, ultimateBuffStart);
  WIRED(SceneObject, openingFadePrefab);
  WIRED(SceneObject, inferiorityWindEffect);
  WIRED(SceneObject, inferiorityBloodEffect);
  WIRED(SceneObject, closeCombatWindEffect);
  WIRED(SceneObject, moveEnemyShipWindEffect);
};

}  // namespace Varek::DataAsset
