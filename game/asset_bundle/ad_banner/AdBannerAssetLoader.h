/*
 * Offers stateless loading of the advertisement banner, with the name building open to callers as
 * well.
 */
#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::AdBanner {

// The banner on the question whether to watch an advertisement.
struct AdBannerAssetLoader {
  // LoadBannerSprite lowers this before use, so bundle and asset names carry it as "adwallbanner".
  static constexpr const char* AdWallBannerPrefix = "AdWallBanner";

  static RoutineOf<SpritePtr> LoadBannerSprite(int adType);
  // The prefix goes into both names unchanged; nothing here lowers its case.
  static RoutineOf<SpritePtr> LoadSprite(const std::string& prefix, const std::string& assetBundleName,
                                         const std::string& resourceName);

  static std::string GetAssetBundleName(const std::string& prefix,
                                        const std::string& name);  // in the player's language
  static std::string GetResourceName(const std::string& prefix, const std::string& name) { return prefix + name; }
};

}  // namespace Varek::AssetBundle::AdBanner

namespace Varek {
using AssetBundle::AdBanner::AdBannerAssetLoader;
}
