/*
 * Declares how an enemy's figure is fetched by number, in two parts: a prefab chosen by kind and
 * detail, and a texture that also depends on attribute and mode. A caller loads both with the same
 * kind and detail. Nothing is remembered here, so the caller has to keep the numbers and give them
 * again to unload.
 */
#pragma once
#include "engine/assets/Assets.h"
#include "game/config/battle/BattleConfig.h"

namespace Varek::AssetBundle::Enemy {

// The figures of enemies and nightmares: a template for each kind, and its sheets by attribute and mode.
struct EnemySpineAssetLoader {
  using AttributeType = Config::Battle::BattleConfig::AttributeType;
  // Has no separator at its end, as the Get functions add it: a slash in bundle names, an
  // underscore in resource names.
  static constexpr const char* prefabAssetBundleNamePrefix = "enemy_spine_prefab";
  static constexpr const char* prefabResourceNamePrefix = "enemy_spine_prefab";
  static constexpr const char* textureAssetBundleNamePrefix = "enemy_spine_texture";
  static constexpr const char* textureResourceNamePrefix = "enemy_spine_texture";
  // The raid prefixes do end with their separator, because the id is put right behind them.
  static constexpr const char* raidAssetBundleNamePrefix = "raid_boss_spine/";
  static constexpr const char* raidPrefabResourceNamePrefix = "raid_boss_spine_prefab_";
  static constexpr const char* raidTextureResourceNamePrefix = "raid_boss_spine_texture_";

  static RoutineOf<Ptr<Prefab>> LoadEnemySpinePrefab(int enemyKind, int enemyKindDetail, bool deletion = false);
  static RoutineOf<TexturePtr> LoadEnemySpineTexture(int enemyKind, int enemyKindDetail, AttributeType attributeType,
                                                     int otherTexture, bool deletion = false);
  // Takes finished names and adds no prefix.
  static RoutineOf<TexturePtr> LoadEnemySpineTexture(std::string assetbundleName, std::string resourceName,
                                                     bool deletion = false);
  static RoutineOf<Ptr<Prefab>> LoadRaidBossSpinePrefab(int resourceId, bool deletion = false);
  static RoutineOf<TexturePtr> LoadRaidBossSpineTexture(int resourceId, bool deletion = false);
  // Does not reach raid bosses, whose bundles are named in another way.
  static void UnloadEnemySpine(int enemyKind, int enemyKindDetail, AttributeType attributeType, int otherTexture);

  static std::string GetPrefabAssetBundleName(int enemyKind, int enemyKindDetail);
  static std::string GetPrefabResourceName(int enemyKind, int enemyKindDetail);
  // The modeType here is what the loads call otherTexture.
  static std::string GetTextureAssetBundleName(int enemyKind, int enemyKindDetail, AttributeType attributeType,
                                               int modeType);
  static std::string GetTextureResourceFileName(int enemyKind, int enemyKindDetail, AttributeType attributeType,
                                                int modeType);
};

}  // namespace Varek::AssetBundle::Enemy

namespace Varek {
using AssetBundle::Enemy::EnemySpineAssetLoader;
}
