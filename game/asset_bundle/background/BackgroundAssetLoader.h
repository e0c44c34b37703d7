#pragma once
#include "engine/assets/Assets.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Background {

// The background of a quest stage, one picture whose bands are its sliding layers, and the effect over it.
struct BackgroundAssetLoader {
  static constexpr const char* QuestBackgroundTextureAssetBundleNamePrefix = "quest_background_texture";
  static constexpr const char* QuestBackgroundTextureResourceNamePrefix = "quest_background_texture";
  static constexpr const char* QuestBackgroundEffectAssetBundleNamePrefix = "quest_background_effect_prefab";
  static constexpr const char* QuestBackgroundEffectResourceNamePrefix = "quest_background_effect";

  // The backgrounds of the ending have words in them, and so come by language.
  static RoutineOf<SpritePtr> LoadQuestBackgroundTexture(std::string name, bool isEnding = false);
  static RoutineOf<Ptr<Prefab>> LoadQuestBackgroundEffect(const std::string& name);

  static std::string GetTextureAssetBundleName(const std::string& name);
  static std::string GetTextureResourceName(const std::string& name);
  static std::string GetEffectAssetBundleName(const std::string& name);
  static std::string GetEffectResourceName(const std::string& name);
};

}  // namespace Varek::AssetBundle::Background

namespace Varek {
using AssetBundle::Background::BackgroundAssetLoader;
}
