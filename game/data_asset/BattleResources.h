/*
 * Holds the effect templates of battles in layers, each a component wired to the one below it. The
 * innermost has the damage effects, the next adds those of attacks, healing and buffs, and the
 * shared base class reaches both through its accessors. Sets for a particular kind of battle
 * derive from that base and add their own. Separate components hold skill icons and standing
 * positions.
 */
#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "game/Varek.h"

namespace Varek::DataAsset {

// The effects of battles, to be copied from: whoever uses them keeps this on an inactive object.
class BaseResourceData : public Component {
 public:
  WIRED_LIST(SceneObject, damageEffect, 4);
};

// Refers to the damage effects rather than deriving from them, so that a set without these battle
// effects can wire the same component.
class BaseBattleResourceData : public Component {
 public:
  WIRED(BaseResourceData, baseResourceData);
  WIRED_LIST(SceneObject, specialAttackEffect, 8);
  WIRED_LIST(SceneObject, attackChargeEffect, 1);
  WIRED_LIST(SceneObject, laserAttackEffect, 2);
  WIRED(SceneObject, weaponChangeEffect);
  WIRED(SceneObject, transportCharacterEffect);
  WIRED_LIST(SceneObject, healEffect, 1);
  WIRED_LIST(SceneObject, buffEffect, 1);
  WIRED(SceneObject, lineToTarget);
  WIRED(SceneObject, magicPlayerAttackEffect);
};

// What the sets of quests and of guild battles have in common.
class SharedBattleResources : public Component {
 public:
  using Templates = std::vector<Ref<SceneObject>>;

  // Each accessor below goes through this wire unchecked, so it must be set before the first call.
  WIRED(BaseBattleResourceData, baseBattleResourceData);

  // Needs two wires, this one and the inner baseResourceData. The lists come back by reference and
  // are not copied, so they must not outlive their component.
  const Templates& DamageEffect() const { return baseBattleResourceData->baseResourceData->damageEffect; }
  const Templates& SpecialAttackEffect() const { return baseBattleResourceData->specialAttackEffect; }
  const Templates& AttackChargeEffect() const { return baseBattleResourceData->attackChargeEffect; }
  const Templates& LaserAttackEffect() const { return baseBattleResourceData->laserAttackEffect; }
  const Templates& HealEffect() const { return baseBattleResourceData->healEffect; }
  const Templates& BuffEffect() const { return baseBattleResourceData->buffEffect; }
  Ref<SceneObject> WeaponChangeEffect() const { return baseBattleResourceData->weaponChangeEffect; }
  Ref<SceneObject> TransportCharacterEffect() const { return baseBattleResourceData->transportCharacterEffect; }
  Ref<SceneObject> LineToTarget() const { return baseBattleResourceData->lineToTarget; }
  Ref<SceneObject> MagicPlayerAttackEffect() const { return baseBattleResourceData->magicPlayerAttackEffect; }
};

// Pairs a number with the name of a sprite.
struct SkillIconSpriteSet {
  int skillIconSpriteNum{};
  std::string skillIconSprite;

  RECORD(SkillIconSpriteSet, skillIconSpriteNum, skillIconSprite)
};

// A plain list: nothing here keeps two entries from having the same number.
class SkillCardSpritesData : public Component {
 public:
  AUTHORED(std::vector<SkillIconSpriteSet>, skillIconSpriteSetList);
};

// Where the enemies of a wave stand, by their rank.
class PositionArray : public Component {
 public:
  WIRED_LIST(SceneObject, positions, 5);
};

}  // namespace Varek::DataAsset
