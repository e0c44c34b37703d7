#pragma once
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::SaleBadge {

struct SaleBadgeAssetLoader {
  // The badge of a banner on the home screen, in the player's language.
  static RoutineOf<SpritePtr> LoadSaleBadge(const std::string& assetBundleName, const std::string& resourceName) {
    const bool isJapanese = LocalizationManager::Language() == LanguageType::JP;
    const std::string folder = isJapanese ? "" : "quarn_mypage/" + LocalizationManager::GetLanguageFolderName() + "/";
    return VarekAssetLoader::LoadSpriteFromAssetBundle(folder + assetBundleName, resourceName);
  }
};

}  // namespace Varek::AssetBundle::SaleBadge
