/*
 * Loads a flag from the single bundle "flag", where number 7 is the sprite "007".
 */
#include "game/asset_bundle/flag/FlagAssetLoader.h"

#include <fmt/core.h>

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Flag {

RoutineOf<SpritePtr> FlagAssetLoader::LoadFlagData(int id) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle("flag", fmt::format("{:03}", id));
}

}  // namespace Varek::AssetBundle::Flag
