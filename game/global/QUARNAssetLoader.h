#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Quarn {

// Texts and pictures of the global edition, out of its asset bundles.
struct QUARNAssetLoader {
  static RoutineOf<std::string> LoadTranslateJson(std::string assetBundleName, std::string resourceName);  // or empty
  static RoutineOf<SpritePtr> LoadSprite(std::string assetBundleName, std::string resourceName);           // or none
};

}  // namespace Quarn
