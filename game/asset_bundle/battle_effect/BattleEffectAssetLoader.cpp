/*
 * Loads effect prefabs by number, from the program itself for a small range and from bundles for
 * the rest. Load alone asks VarekAssetLoader; when nothing comes back it shows an error but still
 * returns none, so callers must check the result. Boss effects go the same way and are then put on
 * the front layer.
 */
#include "game/asset_bundle/battle_effect/BattleEffectAssetLoader.h"

#include "engine/ui/Canvas.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/util/DebugDialog.h"

namespace Varek::AssetBundle::BattleEffect {

namespace {

// Both ends are included, and each number in the range needs a PREFAB entry in
// BuiltInBattleEffect.cpp, as no bundle is tried for it.
constexpr int FirstBuiltIn = 447, LastBuiltIn = 450;
constexpr const char* BuiltInFolder = "Prefab/Varek/battle_effect_prefab/";

// Effect 12 is "battle_effect_prefab_0012" in "battle_effect_prefab/0012".
std::string BundleName(std::string_view prefix, int number) { return fmt::format("{}/{:04}", prefix, number); }
std::string ResourceName(std::string_view prefix, int number) { return fmt::format("{}_{:04}", prefix, number); }

RoutineOf<Ptr<Prefab>> Load(std::string bundle, std::string resource) {
  const auto prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(bundle, resource);
  if (!prefab) Util::DebugDialog::Error("Load " + bundle + " Failed!");
  co_return prefab;
}

RoutineOf<Ptr<Prefab>> LoadBossEffect(const char* prefix, int number) {
  const auto prefab = co_await Load(BundleName(prefix, number), ResourceName(prefix, number));
  // The layer is set on the loaded prefab itself, before the caller gets it.
  if (prefab) prefab->SetLayer(Layer::FrontSprite);
  co_return prefab;
}

}  // namespace

RoutineOf<Ptr<Prefab>> BattleEffectAssetLoader::LoadBattleEffectPrefab(int effectId) {
  // Leaving here keeps the error dialog from showing for 0.
  if (effectId == 0) co_return nullptr;
  if (effectId >= FirstBuiltIn && effectId <= LastBuiltIn)
    co_return Prefab::BuiltIn(BuiltInFolder + GetPrefabResourceName(effectId));
  co_return co_await Load(GetPrefabAssetBundleName(effectId), GetPrefabResourceName(effectId));
}

RoutineOf<Ptr<Prefab>> BattleEffectAssetLoader::LoadAppearEffectPrefab(int effectNum) {
  return LoadBossEffect("boss_appear_effect_prefab", effectNum);
}

RoutineOf<Ptr<Prefab>> BattleEffectAssetLoader::LoadDestroyEffectPrefab(int effectNum) {
  return LoadBossEffect("boss_destroy_effect_prefab", effectNum);
}

std::string BattleEffectAssetLoader::GetPrefabAssetBundleName(int effectId) {
  return BundleName(prefabAssetBundleNamePrefix, effectId);
}

std::string BattleEffectAssetLoader::GetPrefabResourceName(int effectId) {
  return ResourceName(prefabResourceNamePrefix, effectId);
}

}  // namespace Varek::AssetBundle::BattleEffect
