/*
 * Declares the loads of an enemy's two pictures and the fixed pieces of their names.
 */
#pragma once
#include "engine/assets/Assets.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"

namespace Varek::AssetBundle::Enemy {

// The small and the large picture of an enemy.
struct EnemyAssetLoader {
  using QuestEnemyMstModel = Model::QuestBattle::QuestEnemyMstModel;
  static constexpr const char* EnemySPrefix = "EnemyS";
  static constexpr const char* EnemyLPrefix = "EnemyL";
  // Only large pictures lie under this folder; the small one is looked up in the record's bundle
  // just as it is named there.
  static constexpr const char* EnemyLRoot = "enemyl";
  static constexpr const char* Delimiter = "/";

  static RoutineOf<SpritePtr> LoadEnemySSprite(const QuestEnemyMstModel& enemy);
  static RoutineOf<SpritePtr> LoadEnemyLSprite(const QuestEnemyMstModel& enemy);
};

}  // namespace Varek::AssetBundle::Enemy

namespace Varek {
using AssetBundle::Enemy::EnemyAssetLoader;
}
