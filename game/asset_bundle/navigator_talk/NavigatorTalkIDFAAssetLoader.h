#pragma once
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::NavigatorTalk {

// The picture of the platform's question about tracking, in the player's language.
struct NavigatorTalkIDFAAssetLoader {
  static constexpr const char *assetBundleNameBase = "idfapopupimage", *resourceName = "IdfaPopupImage";

  static RoutineOf<SpritePtr> LoadNavigatorTalkIDFAData() {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(
        std::string(assetBundleNameBase) + "_" + LocalizationManager::GetLanguageFolderName(), resourceName);
  }
};

}  // namespace Varek::AssetBundle::NavigatorTalk
