#pragma once
#include <string_view>
#include <vector>

#include "game/Varek.h"

namespace Varek::Config {

// What a scene is by its name, as far as moves between screens depend on it.
struct SceneKinds {
  // Battles and mini-games, which bring further scenes along.
  static bool IsCoreScene(std::string_view sceneName);
  // Stand beside or above a screen.
  static bool IsAdditionalScene(std::string_view sceneName);
  static bool IsTutorialScene(std::string_view sceneName);
  static bool IsMovieScene(std::string_view sceneName);
  // The scenes that come and go with a core scene.
  static std::vector<std::string_view> AdditionalScenesOf(std::string_view coreScene);
};

}  // namespace Varek::Config

namespace Varek {
using Config::SceneKinds;
}
