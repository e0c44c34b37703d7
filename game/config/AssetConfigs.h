/*
 * Answers the questions that the asset, sound and object interfaces of the common code ask, with
 * this game's values. The two download addresses come from EnvironmentDefine on each call and are
 * not kept here, while names and numbers are fixed. The classes hold no state.
 */
#pragma once
#include "common/config/AssetConfigs.h"
#include "game/config/EnvironmentDefine.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {

class AssetBundleDefaultConfig : public IAssetBundleConfig {
 public:
  std::string RemoteUrl() const override { return EnvironmentDefine::GetAssetBundleServerUrl(); }
};

class ResourceFileDefaultConfig : public IResourceFileConfig {
 public:
  std::string remoteUrl() const override { return EnvironmentDefine::GetRemoteUrl(); }
  std::string acfFileName() const override { return "vuz/TQD_Sound.acf"; }
  std::vector<std::string> builtInSoundFiles() const override {
    // The acf file is taken through the virtual method, so a subclass that names another one
    // changes this list too.
    return {"vuz/bgm_buildin.acb", "vuz/bgm_buildin.awb", "vuz/se_common.acb", acfFileName()};
  }
};

class SoundFileDefaultConfig : public ISoundFileConfig {
 public:
  std::string cvFilePrefix() const override { return "cv_"; }
};

class SoundCategoryConfig : public ISoundCategoryConfig {
 public:
  std::vector<int> bgmCategory() const override { return {0}; }
  // With the bgm and voice lists this shares out the numbers 0 to 8, each in exactly one list; a
  // number moved here must leave its old list.
  std::vector<int> seCategory() const override { return {1, 2, 4, 5, 6}; }
  std::vector<int> voiceCategory() const override { return {3, 7, 8}; }
};

class ObjectTypeConfig : public IObjectTypeConfig {
 public:
  std::string OtherAssetBundleName() const override { return "object1"; }
  std::string ResourceGoldName() const override { return "Gold"; }
  std::string ResourceCrystalName() const override { return "Crystal"; }

  // What the player reads for the crystals that are paid for, and for gold.
  static std::string Coin() { return LocalizationManager::LocalizeScript("魔晶石"); }
  // The Japanese word is itself the key of the lookup, so changing it here loses its translations.
  static std::string Money() { return LocalizationManager::LocalizeScript("ゴールド"); }
};

}  // namespace Varek::Config
