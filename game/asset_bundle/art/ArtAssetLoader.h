#pragma once
#include "engine/assets/Assets.h"
#include "game/model/art/ArtMstModel.h"

namespace Varek::AssetBundle::Art {

// The picture of an art on the result of a guild battle, and the icon of its nightmare.
struct ArtAssetLoader {
  static constexpr const char* GvgResultUltimateArtImagePrefix = "GvgResultUltimateArt";
  static constexpr const char* artIconPrefix = "art_icon";

  static RoutineOf<SpritePtr> LoadArtSprite(Model::Art::ArtMstModel art);
  static RoutineOf<SpritePtr> LoadArtIconSprite(int kind, int kindDetail, int attribute, int modeType);

  static std::string getArtIconAssetBundleName(int kind, int kindDetail, int attribute, int modeType);
  static std::string getArtIconResoureName(int kind, int kindDetail, int attribute, int modeType);
};

}  // namespace Varek::AssetBundle::Art

namespace Varek {
using AssetBundle::Art::ArtAssetLoader;
}
