/*
 * Prepares sound and asset bundles one after the other. SetUp drops the result of SetUpBundles, so
 * a caller that must know about a missing manifest awaits that one itself.
 */
#include "game/manager/asset_bundle/GameContent.h"

#include "common/asset_bundles/AssetLoader.h"
#include "common/manager/sound/SoundManager.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/global/AssetBundleOverrider.h"
#include "game/manager/bgm/BgmManager.h"

namespace Varek::Manager::AssetBundle {

RoutineOf<bool> GameContent::SetUpBundles() {
  if (!co_await AssetLoader::InitializeAssetBundle()) co_return false;
  // Reached only once the bundles are initialized; after a failure the overrides are left alone.
  co_await AssetBundleOverrider::Instance().Initialize();
  co_return true;
}

Routine GameContent::SetUpSound() {
  const auto sounds = SoundManager::Instance();
  co_await sounds->Init();
  const auto volumes = VolumeConfigValue::GetVolumeConfigValue();
  // Comes after Init has been awaited.
  sounds->InitVolume(volumes.bgmVolume, volumes.seVolume, volumes.voiceVolume);
  BgmManager::LoadLogin();
  sounds->LoadCueSheet("se_common");
  sounds->StopAll();
}

Routine GameContent::SetUp() {
  co_await SetUpSound();
  co_await SetUpBundles();
}

}  // namespace Varek::Manager::AssetBundle
