#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Gvg {

struct GvgAssetLoader {
  // One of the seven pages that explain guild battles.
  static RoutineOf<SpritePtr> LoadHowToPlayData(int id);
};

struct GvgColosseumSPInfoAssetLoader {
  // The base name is "<folder>/<bundle>", as Japanese players have it.
  static RoutineOf<SpritePtr> LoadColosseumSpInfoSprite(std::string assetBundleBaseName,
                                                        const std::string& resourceName);
};

}  // namespace Varek::AssetBundle::Gvg

namespace Varek {
using AssetBundle::Gvg::GvgAssetLoader;
using AssetBundle::Gvg::GvgColosseumSPInfoAssetLoader;
}  // namespace Varek
