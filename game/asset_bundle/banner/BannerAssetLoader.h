/*
 * Maps each use of a banner to a prefix and passes the bundle and resource names on. The inline
 * loads take the two names as strings or from a record or model, and end in LoadSprite, which
 * works out the final bundle and asset. The struct holds no state, so loads may start in any
 * order.
 */
#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/model/banner/BannerDataModel.h"

namespace Varek::Model::QuestOutBattle {
struct QuestEventLockQuestAreaDataModel;
}

namespace Varek::AssetBundle::Banner {

// Banners come small, large and as wall banners; each language but Japanese has bundles of its own.
struct BannerAssetLoader {
  static constexpr const char* BannerLImagePrefix = "BannerL";
  static constexpr const char* BannerSImagePrefix = "BannerS";
  // Outside Japanese, wall banner bundles also get "_new" after this prefix.
  static constexpr const char* WallBannerImagePrefix = "WallBanner";

  static RoutineOf<SpritePtr> LoadMyPageBannerSprite(const Data::Mst::BannerMstRecord& banner) {
    return LoadSprite(BannerSImagePrefix, banner.assetBundleName, banner.resourceName);
  }

  static RoutineOf<SpritePtr> LoadBannerSprite(const std::string& assetBundleName, const std::string& resourceName) {
    return LoadSprite(BannerLImagePrefix, assetBundleName, resourceName);
  }
  static RoutineOf<SpritePtr> LoadBannerSprite(const BannerDataModel& banner) {
    return LoadBannerSprite(banner->assetBundleName, banner->resourceName);
  }
  // Quest events share the large banners: both overloads end under "bannerl".
  static RoutineOf<SpritePtr> LoadQuestEventBannerSprite(const std::string& assetBundleName,
                                                         const std::string& resourceName) {
    return LoadBannerSprite(assetBundleName, resourceName);
  }
  static RoutineOf<SpritePtr> LoadQuestEventBannerSprite(
      const Model::Mst::MstModel<Data::Mst::QuestScheduleMstRecord>& schedule) {
    return LoadBannerSprite(schedule->assetBundleName, schedule->resourceName);
  }
  static RoutineOf<SpritePtr> LoadQuestEventLockQuestBannerSprite(
      const Model::QuestOutBattle::QuestEventLockQuestAreaDataModel& area);

  static RoutineOf<SpritePtr> LoadWallBannerSprite(const BannerDataModel& banner) {
    // The true picks the "_new" bundles and takes "wallbanner/" out of the bundle name; without it
    // the path would be built like an ordinary banner's.
    return LoadSprite(WallBannerImagePrefix, banner->assetBundleName, banner->resourceName, true);
  }
  // This resource name is the whole name of the asset.
  static RoutineOf<SpritePtr> LoadWallBannerSprite(const std::string& assetBundleName, const std::string& resourceName);

  // Prefixes count in lower case.
  static RoutineOf<SpritePtr> LoadSprite(const std::string& bannerPrefix, const std::string& assetBundleName,
                                         const std::string& resourceName, bool isWallBanner = false);
  // isWallBanner isn't worked out from bannerPrefix, so a caller that passes WallBannerImagePrefix
  // to LoadSprite has to set it too.
  static std::string GetAssetBundleName(const std::string& bannerPrefix, const std::string& name, bool isWallBanner);
  // Resource "001" with "BannerL" gives "bannerl001", in each language alike.
  static std::string GetResourceName(const std::string& bannerPrefix, const std::string& name);
};

}  // namespace Varek::AssetBundle::Banner

namespace Varek {
using AssetBundle::Banner::BannerAssetLoader;
}  // namespace Varek
