#pragma once
#include "engine/assets/Assets.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::BattleEffect {

// The templates of the effects of skills and bosses. One that can't be had is none, and so is effect 0.
struct BattleEffectAssetLoader {
  static constexpr const char* prefabAssetBundleNamePrefix = "battle_effect_prefab";
  static constexpr const char* prefabResourceNamePrefix = "battle_effect_prefab";

  static RoutineOf<Ptr<Prefab>> LoadBattleEffectPrefab(int effectId);
  // These are drawn in front of the characters.
  static RoutineOf<Ptr<Prefab>> LoadAppearEffectPrefab(int effectNum);
  static RoutineOf<Ptr<Prefab>> LoadDestroyEffectPrefab(int effectNum);

  static std::string GetPrefabAssetBundleName(int effectId);
  static std::string GetPrefabResourceName(int effectId);
};

}  // namespace Varek::AssetBundle::BattleEffect

namespace Varek {
using AssetBundle::BattleEffect::BattleEffectAssetLoader;
}
