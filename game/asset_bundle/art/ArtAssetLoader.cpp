/*
 * Builds padded, numbered names for art pictures and loads them: the result picture by its master,
 * the icon by four numbers.
 */
#include "game/asset_bundle/art/ArtAssetLoader.h"

#include "engine/data/Text.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Art {

RoutineOf<SpritePtr> ArtAssetLoader::LoadArtSprite(Model::Art::ArtMstModel art) {
  const auto number = ParseInt(art->resourceName);
  // Without a number there is no asset name to build, so no bundle is asked for.
  if (!number) {
    Log::Warning("<color=red>TryParseError ArtAssetLoader ResourceName : {}</color>", art->resourceName);
    co_return nullptr;
  }
  // "7" and "007" both parse to 7 and give "GvgResultUltimateArt007".
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(
      art->assetbundleName, fmt::format("{}{:03}", GvgResultUltimateArtImagePrefix, *number));
}

RoutineOf<SpritePtr> ArtAssetLoader::LoadArtIconSprite(int kind, int detail, int attribute, int mode) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(getArtIconAssetBundleName(kind, detail, attribute, mode),
                                                     getArtIconResoureName(kind, detail, attribute, mode));
}

std::string ArtAssetLoader::getArtIconAssetBundleName(int kind, int detail, int attribute, int mode) {
  // The numbers 1, 2, 3 and 4 give "art_icon/01/02/03/04", and the asset in it is
  // "art_icon_01_02_03_04".
  return fmt::format("{}/{:02}/{:02}/{:02}/{:02}", artIconPrefix, kind, detail, attribute, mode);
}

std::string ArtAssetLoader::getArtIconResoureName(int kind, int detail, int attribute, int mode) {
  return fmt::format("{}_{:02}_{:02}_{:02}_{:02}", artIconPrefix, kind, detail, attribute, mode);
}

}  // namespace Varek::AssetBundle::Art
