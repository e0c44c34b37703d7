#pragma once
#include "game/data_asset/BattleResources.h"

namespace Varek::DataAsset {

// The effects of the cleaning game, to be copied from: whoever uses them keeps this on an inactive object.
class CleanResourceData : public Component {
 public:
  WIRED(BaseResourceData, baseResourceData);
  WIRED_LIST(SceneObject, cleanSpecialAttackEffect, 9);
  WIRED_LIST(SceneObject, EnemyDeath, 1);

  const auto& damageEffect() const { return baseResourceData->damageEffect; }
};

}  // namespace Varek::DataAsset
