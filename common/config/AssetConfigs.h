#pragma once
#include <string>
#include <vector>

#include "common/LuskoCommon.h"

// What the game tells the common library of its files and sounds; each is bound in the container.
namespace LuskoCommon {

class IAssetBundleConfig {
 public:
  virtual ~IAssetBundleConfig() = default;
  virtual std::string RemoteUrl() const = 0;
};

class IResourceFileConfig {
 public:
  virtual ~IResourceFileConfig() = default;
  virtual std::string remoteUrl() const = 0;
  virtual std::string acfFileName() const = 0;  // the settings of all sounds
  virtual std::vector<std::string> builtInSoundFiles() const = 0;
};

class ISoundFileConfig {
 public:
  virtual ~ISoundFileConfig() = default;
  virtual std::string cvFilePrefix() const = 0;  // of the sheets with the characters' voices
};

// The categories of sounds whose volume the player sets together.
class ISoundCategoryConfig {
 public:
  virtual ~ISoundCategoryConfig() = default;
  virtual std::vector<int> bgmCategory() const = 0;
  virtual std::vector<int> seCategory() const = 0;
  virtual std::vector<int> voiceCategory() const = 0;
};

// The bundle with the pictures of gold and crystals, and their names in there.
class IObjectTypeConfig {
 public:
  virtual ~IObjectTypeConfig() = default;
  virtual std::string OtherAssetBundleName() const = 0;
  virtual std::string ResourceGoldName() const = 0;
  virtual std::string ResourceCrystalName() const = 0;
};

}  // namespace LuskoCommon
