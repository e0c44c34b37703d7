/*
 * Loads a portrait either from a talk line's master or from two names.
 */
#include "game/asset_bundle/boss_story/BossStoryAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::BossStory {

RoutineOf<SpritePtr> BossStoryAssetLoader::LoadBossStorySprite(const Model::QuestBattle::QuestBossStoryMstModel& line) {
  return LoadBossStorySprite(line->thumbResourceName, line->assetBundleName);
}

// The resource name comes first here but second in VarekAssetLoader; both are strings, so a swap
// would compile.
RoutineOf<SpritePtr> BossStoryAssetLoader::LoadBossStorySprite(std::string resourceName, std::string assetBundleName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(std::move(assetBundleName), std::move(resourceName));
}

}  // namespace Varek::AssetBundle::BossStory
