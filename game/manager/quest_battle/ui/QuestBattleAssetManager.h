#pragma once
#include "common/core/SceneSingleton.h"
#include "game/asset_bundle/boss_story/BossStoryAssetLoader.h"
#include "game/manager/battle_common/SpriteCache.h"

namespace Varek::Manager::QuestBattle {

// Stands in the battle's scene, and keeps the portraits of its talks as long as that lasts.
class QuestBattleAssetManager : public LuskoCommon::SceneSingleton<QuestBattleAssetManager> {
 public:
  RoutineOf<SpritePtr> LoadBossStorySprite(int mstId) {
    return LoadBossStorySprite(Model::QuestBattle::QuestBossStoryMstModelRepository::GetByQuestBossStoryMstId(mstId));
  }
  RoutineOf<SpritePtr> LoadBossStorySprite(const Model::QuestBattle::QuestBossStoryMstModel& line) {
    return bossStorySpriteCache.Get(line->thumbResourceName,
                                    [line] { return BossStoryAssetLoader::LoadBossStorySprite(line); });
  }

 private:
  BattleCommon::SpriteCache<std::string> bossStorySpriteCache;
};

}  // namespace Varek::Manager::QuestBattle
