#pragma once
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "framework/Korvo.h"

namespace Korvo {

// The application's folders, absolute and without a slash at the end, and what it runs on.
struct EngineApplicationVariables {
  static void Initialize() {}

  // What came with the program, and the files in it that are read as they are.
  static std::string dataPath() { return DataFolders::Package(); }
  static std::string streamingAssetsPath() { return dataPath() + "/assets"; }
  static std::string persistentDataPath() { return DataFolders::Path(DataFolder::Files); }
  static std::string temporaryCachePath() { return persistentDataPath() + "/cache"; }

  static SystemLanguage systemLanguage() { return Device::Language(); }
  static constexpr const char* platform = Device::Platform;
  static constexpr const char* engineVersion = "1.0";
};

}  // namespace Korvo
