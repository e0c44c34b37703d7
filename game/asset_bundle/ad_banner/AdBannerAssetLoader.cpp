/*
 * Turns an advertisement type into a bundle name, which depends on the player's language, and an
 * asset name, which doesn't, and has VarekAssetLoader load that sprite.
 */
#include "game/asset_bundle/ad_banner/AdBannerAssetLoader.h"

#include "engine/data/Text.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::AdBanner {

RoutineOf<SpritePtr> AdBannerAssetLoader::LoadBannerSprite(int adType) {
  // Types up to 1 share picture 000 and higher ones get 001, so type 2 asks for "adwallbanner001".
  return LoadSprite(ToLower(AdWallBannerPrefix), "", adType <= 1 ? "000" : "001");
}

RoutineOf<SpritePtr> AdBannerAssetLoader::LoadSprite(const std::string& prefix, const std::string& assetBundleName,
                                                     const std::string& resourceName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(GetAssetBundleName(prefix, assetBundleName),
                                                     GetResourceName(prefix, resourceName));
}

std::string AdBannerAssetLoader::GetAssetBundleName(const std::string& prefix, const std::string& name) {
  // Japanese bundles go by their bare name, with neither prefix nor language folder.
  if (LocalizationManager::Language() == LanguageType::JP) return name;
  const std::string folder = "quarn_" + prefix + "/" + LocalizationManager::GetLanguageFolderName();
  return name.empty() ? folder : folder + "/" + name;
}

}  // namespace Varek::AssetBundle::AdBanner
