#pragma once
#include "engine/assets/Assets.h"
#include "game/model/quest_battle/QuestBossStoryMstModel.h"

namespace Varek::AssetBundle::BossStory {

// The portraits beside the lines of a boss's talk.
struct BossStoryAssetLoader {
  static RoutineOf<SpritePtr> LoadBossStorySprite(const Model::QuestBattle::QuestBossStoryMstModel& line);
  static RoutineOf<SpritePtr> LoadBossStorySprite(std::string resourceName, std::string assetBundleName);
};

}  // namespace Varek::AssetBundle::BossStory

namespace Varek {
using AssetBundle::BossStory::BossStoryAssetLoader;
}
