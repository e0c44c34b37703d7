#pragma once
#include "game/data/battle/BattleTypes.h"
#include "game/data_asset/BattleResources.h"

namespace Varek::DataAsset {

// Where the party stands in one formation, by rank.
class PositionMap : public PositionArray {
 public:
  AUTHORED(CharacterPositionMap, map, CharacterPositionMap::NormalFront);
};

// The effects of a quest battle, to be copied from: whoever uses them keeps this on an inactive object.
class QuestBattleResourceData : public SharedBattleResources {
 public:
  enum class GroundParticleType { Fast, Slow };
  class GroundParticleList : public Component {
   public:
    WIRED_LIST(SceneObject, List, 2);  // by GroundParticleType
  };

  WIRED_LIST(SceneObject, enemyAttackStartEffect, 2);  // a boss's, and that of the others
  WIRED(SceneObject, joinMemberAppearEffect);
  WIRED(SceneObject, questBossPop);
  WIRED(SceneObject, questBossInit);
  WIRED_LIST(SceneObject, questBossDieEffect, 1);
  WIRED(SceneObject, questBossModeChangeEffect);
  WIRED(SceneObject, questBossModeChangeEffectOmen);
  WIRED(SceneObject, questNormalEnemyInit);
  WIRED(SceneObject, questReinforceEnemyAppear);
  WIRED_LIST(SceneObject, enemyDeath, 1);
  WIRED_LIST(GroundParticleList, backgroundGroundParticle, 1);
  WIRED_LIST(SceneObject, backgroundParticleB, 1);
  WIRED(SceneObject, getRewardItem);
  WIRED(SceneObject, enemyTargetMarker);
  WIRED(SceneObject, tembrixHitEffect);
};

class RaidBattleResourceData : public Component {
 public:
  WIRED_LIST(SceneObject, overrideSpecialAttackEffect, 0);  // beyond its end the quest's own hold
  WIRED(SceneObject, raidStatusChangeEffect);
  WIRED(SceneObject, raidBossRecession);
  WIRED(SceneObject, raidBossLastMoments);
};

}  // namespace Varek::DataAsset
