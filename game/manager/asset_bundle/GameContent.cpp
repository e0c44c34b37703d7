#include "game/manager/asset_bundle/GameContent.h"

#include "common/asset_bundles/AssetLoader.h"
#include "common/manager/sound/SoundManager.h"
#include "game/global/AssetBundleOverrider.h"

namespace Varek::Manager::AssetBundle {

RoutineOf<bool> GameContent::SetUpBundles() {
  if (!co_await AssetLoader::InitializeAssetBundle()) co_return false;
  co_await AssetBundleOverrider::Instance().Initialize();
  co_return true;
}

Routine GameContent::SetUp() {
  co_await SoundManager::Instance()->Init();
  co_await SetUpBundles();
}

}  // namespace Varek::Manager::AssetBundle
