#pragma once
#include <string>

#include "engine/core/scene/Component.h"
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Varek::Manager::Common {

// Gives back what a screen has loaded once the screen is gone. Begins with the first call of Init.
class AppSceneManager : public KorvoSingleton<AppSceneManager> {
 public:
  AppSceneManager();
  static void Init() { Instance(); }

 private:
  void OnSceneLoaded(const std::string& name);
  void OnSceneUnloaded(const std::string& name);

  bool isAdditive = false;  // the last loaded scene is a detail screen over one that waits
};

}  // namespace Varek::Manager::Common
