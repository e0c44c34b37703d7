/*
 * Makes a file setting replaceable at run time: SetConfig binds an implementation in the
 * DefaultContainer under the interface's type, and GetConfig looks it up there on each call.
 */
#pragma once
#include "framework/Korvo.h"
#include "framework/common/DefaultContainer.h"

namespace Korvo {

class IFileManagerConfig {
 public:
  // Lets an implementation be destroyed correctly through a pointer to this interface.
  virtual ~IFileManagerConfig() = default;
  virtual bool GetAndroidUseForceInternalStorage() const = 0;
};

class FileManagerDefaultConfig : public IFileManagerConfig {
 public:
  bool GetAndroidUseForceInternalStorage() const override { return false; }
};

struct FileManagerConfigManager {
  static Ptr<IFileManagerConfig> GetConfig() { return Common::DefaultContainer::Find<IFileManagerConfig>(); }
  static void SetConfig(std::shared_ptr<IFileManagerConfig> config) {
    Common::DefaultContainer::Bind<IFileManagerConfig>(std::move(config));
  }
};

}  // namespace Korvo
