/*
 * Turns the numbers that describe an enemy into bundle and resource names, and loads its prefab
 * and texture by them. Loading and unloading build these names with the same Get functions, so
 * they agree on the bundle. A raid boss has a single id instead, and its prefab and texture share
 * one bundle.
 */
#include "game/asset_bundle/enemy/EnemySpineAssetLoader.h"

#include "common/asset_bundles/AssetBundleManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Enemy {

RoutineOf<Ptr<Prefab>> EnemySpineAssetLoader::LoadEnemySpinePrefab(int kind, int detail, bool deletion) {
  return VarekAssetLoader::LoadPrefabFromAssetBundle(GetPrefabAssetBundleName(kind, detail),
                                                     GetPrefabResourceName(kind, detail), deletion);
}

RoutineOf<TexturePtr> EnemySpineAssetLoader::LoadEnemySpineTexture(int kind, int detail, AttributeType attribute,
                                                                   int otherTexture, bool deletion) {
  return LoadEnemySpineTexture(GetTextureAssetBundleName(kind, detail, attribute, otherTexture),
                               GetTextureResourceFileName(kind, detail, attribute, otherTexture), deletion);
}

// Both kinds of texture load, for enemies and for raid bosses, end here with finished names.
RoutineOf<TexturePtr> EnemySpineAssetLoader::LoadEnemySpineTexture(std::string assetbundleName,
                                                                   std::string resourceName, bool deletion) {
  return VarekAssetLoader::LoadTexture2DFromAssetBundle(std::move(assetbundleName), std::move(resourceName), deletion);
}

// Only the resource name is padded: id 7 gives the bundle "raid_boss_spine/7" and the prefab
// "raid_boss_spine_prefab_007".
RoutineOf<Ptr<Prefab>> EnemySpineAssetLoader::LoadRaidBossSpinePrefab(int resourceId, bool deletion) {
  return VarekAssetLoader::LoadPrefabFromAssetBundle(raidAssetBundleNamePrefix + std::to_string(resourceId),
                                                     fmt::format("{}{:03}", raidPrefabResourceNamePrefix, resourceId),
                                                     deletion);
}

RoutineOf<TexturePtr> EnemySpineAssetLoader::LoadRaidBossSpineTexture(int resourceId, bool deletion) {
  return LoadEnemySpineTexture(raidAssetBundleNamePrefix + std::to_string(resourceId),
                               fmt::format("{}{:03}", raidTextureResourceNamePrefix, resourceId), deletion);
}

// Needs the numbers used for loading, or it names other bundles. The prefab's bundle does not
// depend on attribute or texture, so it is the same one for all variants of this kind and detail.
void EnemySpineAssetLoader::UnloadEnemySpine(int kind, int detail, AttributeType attribute, int otherTexture) {
  AssetBundleManager::UnloadAssetBundle(GetPrefabAssetBundleName(kind, detail), true);
  AssetBundleManager::UnloadAssetBundle(GetTextureAssetBundleName(kind, detail, attribute, otherTexture), true);
}

// Two digits are the least, not the most: 3 and 12 give "enemy_spine_prefab/03/12", while 100
// keeps its three digits.
std::string EnemySpineAssetLoader::GetPrefabAssetBundleName(int kind, int detail) {
  return fmt::format("{}/{:02}/{:02}", prefabAssetBundleNamePrefix, kind, detail);
}

std::string EnemySpineAssetLoader::GetPrefabResourceName(int kind, int detail) {
  return fmt::format("{}_{:02}_{:02}", prefabResourceNamePrefix, kind, detail);
}

// The attribute goes in as its number, so changing the enum's values changes the names. Kind 1,
// detail 2, attribute value 3 and mode 0 give "enemy_spine_texture/01/02/03/00".
std::string EnemySpineAssetLoader::GetTextureAssetBundleName(int kind, int detail, AttributeType attribute, int mode) {
  return fmt::format("{}/{:02}/{:02}/{:02}/{:02}", textureAssetBundleNamePrefix, kind, detail,
                     static_cast<int>(attribute), mode);
}

std::string EnemySpineAssetLoader::GetTextureResourceFileName(int kind, int detail, AttributeType attribute, int mode) {
  return fmt::format("{}_{:02}_{:02}_{:02}_{:02}", textureResourceNamePrefix, kind, detail, static_cast<int>(attribute),
                     mode);
}

}  // namespace Varek::AssetBundle::Enemy
