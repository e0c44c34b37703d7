/*
 * Loads the thumbnail of a museum movie from the bundle and asset that its master names.
 */
#pragma once
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/mst/MovieResourceMstModel.h"

namespace Varek::AssetBundle::Museum {

struct MuseumAssetLoader {
  // The master has to be present, as it is read without a check.
  static RoutineOf<SpritePtr> LoadMuseumMovieThumbSprite(const Model::Mst::MovieResourceMstModel& movie) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(movie->thumbAssetBundleName, movie->thumbResourceName);
  }
};

}  // namespace Varek::AssetBundle::Museum

namespace Varek {
using AssetBundle::Museum::MuseumAssetLoader;
}
