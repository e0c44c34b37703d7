#pragma once
#include "engine/core/scene/SceneManager.h"

// For tests that need a scene of this name, but not the real one. Stands in a test's .cpp, as SCENE would.
#define SCENE_DOUBLE(name, ...)                                         \
  [[maybe_unused]] static const bool ENGINE_UNIQUE(sceneIsRegistered) = \
      ::Engine::RegisterSceneDouble(name, ::Engine::ComponentType::Of<__VA_ARGS__>())

namespace Engine {

bool RegisterSceneDouble(const char* name, const ComponentType& root);

}  // namespace Engine
