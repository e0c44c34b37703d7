#pragma once
#include "engine/core/scene/SceneManager.h"

// A scene that exists only when the program was started for developers. Otherwise any link or mission could name it.
#define DEVELOPER_SCENE(name, ...)                                      \
  [[maybe_unused]] static const bool ENGINE_UNIQUE(sceneIsRegistered) = \
      ::Engine::DeveloperScenes::Register(name, ::Engine::ComponentType::Of<__VA_ARGS__>())

namespace Engine {

struct DeveloperScenes {
  static bool Register(const char* name, const ComponentType& root);
  static void Open();  // from here on they can be loaded like any other
  static bool AreOpen();
};

}  // namespace Engine
