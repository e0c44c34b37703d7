#include "game/asset_bundle/flag/FlagAssetLoader.h"

#include "engine/core/Log.h"

namespace Varek::AssetBundle::Flag {

RoutineOf<SpritePtr> FlagAssetLoader::LoadFlagData(int id) {
  PENDING("loads flags out of their asset bundle");
  co_return nullptr;
}

}  // namespace Varek::AssetBundle::Flag
