#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Story {

// The pictures behind stories and poems. One whose name begins with the prefix exists once for each language.
struct StoryAssetLoader {
  static constexpr std::string_view QuarnPrefix = "quarn_";

  static bool IsQuarnResource(std::string_view resourceName) { return resourceName.starts_with(QuarnPrefix); }
  static std::string GetConvertResourceName(const std::string& baseName, bool isForceEnglish);
  // The English picture stands in for one that the language lacks. None without a name.
  static RoutineOf<SpritePtr> LoadBackgroundSprite(std::string assetBundleName, std::string bgResourceName);
};

}  // namespace Varek::AssetBundle::Story

namespace Varek {
using AssetBundle::Story::StoryAssetLoader;
}  // namespace Varek
