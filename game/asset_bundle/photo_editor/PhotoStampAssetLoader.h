#pragma once
#include <string>

#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::PhotoEditor {

// All pictures of the photo editor, in the player's language. One that there isn't is none.
struct PhotoStampAssetLoader {
  static RoutineOf<SpritePtr> LoadStampIconSprite(std::string assetBundleName, std::string resourceName);
};

}  // namespace Varek::AssetBundle::PhotoEditor

namespace Varek {
using AssetBundle::PhotoEditor::PhotoStampAssetLoader;
}
