/*
 * Loads an enemy's pictures from names in its master record, which must not be null.
 */
#include "game/asset_bundle/enemy/EnemyAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Enemy {

RoutineOf<SpritePtr> EnemyAssetLoader::LoadEnemySSprite(const QuestEnemyMstModel& enemy) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(enemy->assetBundleName, EnemySPrefix + enemy->resourceName);
}

RoutineOf<SpritePtr> EnemyAssetLoader::LoadEnemyLSprite(const QuestEnemyMstModel& enemy) {
  // Bundle "a" with resource "b" gives "enemyl/a/b". The parentheses make a string first, since
  // two char pointers cannot be added.
  const auto bundle = EnemyLRoot + (Delimiter + enemy->assetBundleName) + Delimiter + enemy->resourceName;
  return VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, EnemyLPrefix + enemy->resourceName);
}

}  // namespace Varek::AssetBundle::Enemy
