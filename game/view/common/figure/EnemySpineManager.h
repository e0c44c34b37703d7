#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/figures/Figure.h"
#include "engine/motion/Animator.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/config/battle/BattleConfig.h"

namespace Varek::View::Common {

ENUM(EnemySpineShader, Skeleton, SkeletonMask, SkeletonAvatar, SkeletonSimpleFx, SkeletonGhost,
     SkeletonSimpleColorCutoffFx, SkeletonParticle)
MaterialPtr MaterialOf(EnemySpineShader shader);

// The root of an enemy's or a nightmare's figure, as EnemySpineObjectFactory hands it out. It has the hit box.
class EnemySpineManager : public Component {
 public:
  static constexpr const char* PrefabPath = "Prefab/Varek/EnemySpine";

  Ref<SceneObject> enemyTargetMarker, ownTargetMarker;  // made by InitForQuestBattleEnemy

  Ref<SceneObject> ShadowObject() const { return &shadowObject->GetObject(); }
  Ref<SpriteRenderer> ShadowSpriteRenderer() const { return shadowObject; }
  Ref<SceneObject> DamagePosition() const { return damagePosition; }
  Ref<SceneObject> EnemySpineObject() const { return &enemySpineObject->GetObject(); }
  Ref<Figure> SkeletonAnimator() const { return enemySpineObject; }
  Ref<Figure> MeshRenderer() const { return enemySpineObject; }
  Ref<Engine::Animator> Animator() const { return enemySpineObject->GetComponent<Engine::Animator>(); }
  Ref<SceneObject> AuraContainer() const { return auraContainer; }
  Ref<SceneObject> OptionParts() const { return optionParts; }
  const MaterialPtr& Material() const { return enemySpineObject->Material(); }
  void SetMaterial(MaterialPtr value) { enemySpineObject->SetMaterial(std::move(value)); }

  void InitForQuestBattleEnemy(const Ref<SceneObject>& enemyTargetMarkerPrefab);
  // The figure with its shadow and its other parts behind it. Without an order they keep theirs.
  void SetLayer(Layer layer, std::optional<int> order = 0);
  void ChangeTexture(const TexturePtr& texture);  // none: it stays as it is
  void SetNoiseTexture();
  void SetContrast(const Color& color) { Material()->SetColor("_ContrastColor", color); }
  void SetColor(const Color& color) { Material()->SetColor("_Color", color); }
  void SetWaveAmount(float amount);
  void HideShadow() { ShadowObject()->SetActive(false); }

 private:
  WIRED(SpriteRenderer, shadowObject);
  WIRED(SceneObject, optionParts);
  WIRED(Figure, enemySpineObject);
  WIRED(SceneObject, auraContainer);
  WIRED(SceneObject, targetPosition);
  WIRED(SceneObject, damagePosition);

  void OnCreate() override;
  Ref<SceneObject> MakeMarker(const SceneObject& prefab, const char* name);
};

// An enemy of the mini-games, which brings its sheets along.
class SpineEnemy : public Component {
 public:
  using AttributeType = Config::Battle::BattleConfig::AttributeType;

  int Attribute() const { return attribute; }
  int ModeType() const { return modeType; }
  void SetAttribute(int value) { attribute = value; }
  void SetModeType(int value) { modeType = value; }
  void SetColorTypeForSp(AttributeType attribute);
  void SetColorTypeForClean(AttributeType attribute, bool isRare);

 private:
  WIRED_SELF(Figure, skeletonAnimator);
  AUTHORED(std::vector<std::string>, bodyTexure);  // sprites, by attribute
  AUTHORED(std::vector<std::string>, bodyTexureChangeMode1);
  AUTHORED(int, attribute);
  AUTHORED(int, modeType);

  void Wear(const std::vector<std::string>& sheets, AttributeType type);
};

}  // namespace Varek::View::Common
