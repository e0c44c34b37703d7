/*
 * Names and loads banners for the current language. The loads here and in the header come down to
 * LoadSprite, which puts a lower-case prefix before the resource name, except the wall banner load
 * by two strings, which uses that name as it is. GetAssetBundleName alone looks at the language.
 */
#include "game/asset_bundle/banner/BannerAssetLoader.h"

#include "engine/data/Text.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"

namespace Varek::AssetBundle::Banner {

// The area's type is complete only in this file, so this can't be inline like its neighbours in
// the header.
RoutineOf<SpritePtr> BannerAssetLoader::LoadQuestEventLockQuestBannerSprite(
    const Model::QuestOutBattle::QuestEventLockQuestAreaDataModel& area) {
  return LoadBannerSprite(area.assetBundleName, area.resourceName);
}

RoutineOf<SpritePtr> BannerAssetLoader::LoadWallBannerSprite(const std::string& assetBundleName,
                                                             const std::string& resourceName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(GetAssetBundleName(WallBannerImagePrefix, assetBundleName, true),
                                                     resourceName);
}

RoutineOf<SpritePtr> BannerAssetLoader::LoadSprite(const std::string& bannerPrefix, const std::string& assetBundleName,
                                                   const std::string& resourceName, bool isWallBanner) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(GetAssetBundleName(bannerPrefix, assetBundleName, isWallBanner),
                                                     GetResourceName(bannerPrefix, resourceName));
}

std::string BannerAssetLoader::GetAssetBundleName(const std::string& bannerPrefix, const std::string& name,
                                                  bool isWallBanner) {
  if (LocalizationManager::Language() == LanguageType::JP) return name;
  // A wall banner's name may already hold "wallbanner/", which is taken out because the new path
  // has its own prefix: "wallbanner/012" becomes "quarn_wallbanner_new/", the language folder,
  // then "012".
  return "quarn_" + ToLower(bannerPrefix) + (isWallBanner ? "_new/" : "/") +
         LocalizationManager::GetLanguageFolderName() + "/" + (isWallBanner ? Replace(name, "wallbanner/", "") : name);
}

std::string BannerAssetLoader::GetResourceName(const std::string& bannerPrefix, const std::string& name) {
  return ToLower(bannerPrefix) + name;
}

}  // namespace Varek::AssetBundle::Banner
