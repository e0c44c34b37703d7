#include "game/global/QUARNAssetLoader.h"

#include "engine/core/Log.h"

namespace Quarn {

RoutineOf<std::string> QUARNAssetLoader::LoadTranslateJson(std::string assetBundleName, std::string resourceName) {
  PENDING("loads a text from an asset bundle");
  co_return "";
}

RoutineOf<SpritePtr> QUARNAssetLoader::LoadSprite(std::string assetBundleName, std::string resourceName) {
  PENDING("loads a picture from an asset bundle");
  co_return nullptr;
}

}  // namespace Quarn
