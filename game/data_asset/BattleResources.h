#pragma once
#include "engine/core/AuthoredRecord.h"
#include "game/Varek.h"

namespace Varek::DataAsset {

// The effects of battles, to be copied from: whoever uses them keeps this on an inactive object.
class BaseResourceData : public Component {
 public:
  WIRED_LIST(SceneObject, damageEffect, 4);
};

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

struct SkillIconSpriteSet {
  int skillIconSpriteNum{};
  std::string skillIconSprite;

  RECORD(SkillIconSpriteSet, skillIconSpriteNum, skillIconSprite)
};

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
