/*
 * Dresses and sorts the figure of an enemy. EnemySpineManager works on a prefab whose figure,
 * shadow and option parts are separate objects, and passes shader settings on to the figure's
 * material. InitForQuestBattleEnemy has to run before the two marker fields are used. SpineEnemy
 * is independent of it and picks a sheet from its own lists by attribute.
 */
#include "game/view/common/figure/EnemySpineManager.h"

#include "common/core/AnimationRelays.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/view/character/SpineMecanimEvents.h"
#include "game/view/common/battle/status/TargetMarker.h"
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Common {

PREFAB(EnemySpineManager::PrefabPath, EnemySpineManager);

// They are variants of one file, which knows them by their names.
MaterialPtr MaterialOf(EnemySpineShader shader) {
  const auto material = Material::Of("Spine/Skeleton");
  // The enumerator's name is itself the keyword, so renaming one changes which variant is asked
  // for.
  material->SetKeyword(std::string(NameOf(shader)), true);
  return material;
}

void EnemySpineManager::OnCreate() {
  using Character::SpineMecanimEvents;
  EnemySpineObject()->NeedComponent<SpineMecanimEvents>()->characterUseType = SpineMecanimEvents::GameType::Quest;
}

void EnemySpineManager::InitForQuestBattleEnemy(const Ref<SceneObject>& enemyTargetMarkerPrefab) {
  EnemySpineObject()->NeedComponent<AnimatorEventRelay>();
  // Both markers are copies of one prefab at the same spot; here just their names differ.
  enemyTargetMarker = MakeMarker(*enemyTargetMarkerPrefab, "enemyTarget");
  ownTargetMarker = MakeMarker(*enemyTargetMarkerPrefab, "ownTarget");
}

Ref<SceneObject> EnemySpineManager::MakeMarker(const SceneObject& prefab, const char* name) {
  const auto marker = SceneObject::Instantiate(prefab, &GetObject());
  marker->SetName(name);
  marker->NeedComponent<Battle::TargetMarker>();  // a bare template gets the usual one
  marker->SetActive(true);
  marker->GetTransform().SetLocalStagePosition(targetPosition->GetTransform().LocalStagePosition());
  return marker;
}

void EnemySpineManager::SetLayer(Layer layer, std::optional<int> order) {
  SortInPlace(GetObject(), layer, order);
  // An order of 10 puts the figure at 10 and its shadow and option parts at 9; the default 0 puts
  // those at -1.
  if (order) --*order;
  SortInPlace(*ShadowObject(), layer, order);
  SortInPlace(*optionParts, layer, order);
}

// Another's sheet doesn't fit the stand-by enemy.
void EnemySpineManager::ChangeTexture(const TexturePtr& texture) {
  if (texture && enemySpineObject->GetRig() != Rig::BuiltIn("standby")) enemySpineObject->SetPage(0, texture);
}

// The shader makes the noise itself.
void EnemySpineManager::SetNoiseTexture() {
  constexpr std::pair<const char*, float> values[] = {{"_NoiseScale", 1.2f},
                                                      {"_Cutoff", 0.28f},
                                                      {"_MaskCutoff", 0.05f},
                                                      {"_NoiseContrast", 0.5f},
                                                      {"_NoiseBrightness", -0.6f}};
  for (const auto& [name, value] : values) Material()->SetFloat(name, value);
}

void EnemySpineManager::SetWaveAmount(float amount) {
  // Zero or a negative amount switches the keyword off; the number is still written.
  Material()->SetKeyword("_WAVE", amount > 0);
  Material()->SetFloat("_WaveAmount", amount);
}

void SpineEnemy::SetColorTypeForSp(AttributeType type) {
  skeletonAnimator->SetMaterial(MaterialOf(EnemySpineShader::SkeletonSimpleFx));
  Wear(bodyTexure, type);
}

void SpineEnemy::SetColorTypeForClean(AttributeType type, bool isRare) {
  Wear(isRare ? bodyTexureChangeMode1 : bodyTexure, type);
}

void SpineEnemy::Wear(const std::vector<std::string>& sheets, AttributeType type) {
  // Stored before the check, so after a failure Attribute() already tells the new value while the
  // figure keeps its old sheet.
  attribute = static_cast<int>(type);
  // The cast makes a negative value huge, so one comparison refuses both ends: with three sheets 0
  // to 2 pass, 3 and -1 are logged.
  const auto index = static_cast<size_t>(type);
  if (index >= sheets.size()) return Log::Error("{} has no sheet for the attribute {}", Name(), Attribute());
  skeletonAnimator->SetPage(0, SpriteSource::FindTexture(sheets[index]));
}

}  // namespace Varek::View::Common
