#pragma once
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/user/UserTitleModel.h"

namespace Varek::AssetBundle::UserTitle {

// The plates of players' titles. Each load ends, with none when the picture or the master is missing.
struct UserTitleAssetLoader {
  static constexpr const char* UserTitleImagePrefix = "UserTitle";

  static RoutineOf<SpritePtr> LoadUserTitleSprite(const std::string& resourceName, const std::string& assetBundleName) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, UserTitleImagePrefix + resourceName);
  }
  static RoutineOf<SpritePtr> LoadUserTitleSprite(Model::User::UserTitleMstModel userTitleMstModel) {
    if (!userTitleMstModel) co_return nullptr;
    co_return co_await LoadUserTitleSprite(userTitleMstModel->resourceName, userTitleMstModel->assetBundleName);
  }
};

}  // namespace Varek::AssetBundle::UserTitle

namespace Varek {
using AssetBundle::UserTitle::UserTitleAssetLoader;
}  // namespace Varek
