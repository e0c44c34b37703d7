/*
 * Keeps developer scenes in a waiting list, filled by static initialisers through Register, until
 * Open passes them to SceneManager; before that SceneManager does not know their names. The list
 * is created on first use, whichever initialiser comes first.
 */
#include "engine/core/scene/DeveloperScenes.h"

#include <utility>
#include <vector>

namespace Engine {

static std::vector<std::pair<const char*, const ComponentType*>>& ClosedScenes() {
  static auto& scenes = *new std::vector<std::pair<const char*, const ComponentType*>>;
  return scenes;
}
static bool areOpen = false;

bool DeveloperScenes::Register(const char* name, const ComponentType& root) {
  ClosedScenes().emplace_back(name, &root);
  return true;
}

void DeveloperScenes::Open() {
  areOpen = true;
  for (const auto& [name, root] : std::exchange(ClosedScenes(), {})) SceneManager::Register(name, *root);
}

bool DeveloperScenes::AreOpen() { return areOpen; }

}  // namespace Engine
