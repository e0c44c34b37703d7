#pragma once
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"

namespace Varek::AssetBundle::NightmareSearch {

struct NightmareSearchAssetLoader {
  static constexpr const char* imagePrefix = "QuestAreaBackground";

  // The picture of an area; none when there is no such one.
  static RoutineOf<SpritePtr> LoadSprite(const Model::NightmareSearch::NightmareSearchMstModel& area) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(area->bgAssetBundleName, imagePrefix + area->bgResourceName);
  }
};

}  // namespace Varek::AssetBundle::NightmareSearch
