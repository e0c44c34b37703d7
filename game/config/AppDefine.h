#pragma once
#include "game/config/SceneType.h"

namespace Varek::Config {

// What the whole game knows of itself.
struct AppDefine {
  using SceneType = Varek::SceneType;

  static constexpr int playerIdLength = 9;  // decimal digits
  static constexpr int TargetFps = 30;
  // Of the card images that come with the program.
  static constexpr const char* DebugIconDirPath = "Image/Varek/Card/";

  static std::string AppBundleVersion();
  static constexpr bool IsDebugBuild = false;
  // As a browser would name itself. Calls to the game's servers carry the one of the framework.
  static std::string GetUserAgent();
  // The domain and the password of the sign-in to the cloud documents, for CryptoUtil::DecryptAES.
  static std::string fsExamin();
  static std::string fsSomethin();
  // A beta is told apart by its package name.
  static bool IsBeta();
  // Of an operating system that asks for leave to track the player.
  static constexpr int GetMajoriOSVersion() { return 0; }
};

}  // namespace Varek::Config
