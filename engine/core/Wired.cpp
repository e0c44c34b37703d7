/*
 * Finds an object's child by name, the first match winning, or creates it; isActive matters only
 * for a new one.
 */
#include "engine/core/Wired.h"

namespace Engine {

SceneObject& SceneField::ChildNamed(Component& owner, const std::string& name, bool isActive) {
  SceneObject& object = owner.GetObject();
  for (auto* child : object.Children())
    if (child->Name() == name) return *child;
  SceneObject& made = *SceneObject::Create(name, &object);
  if (!isActive) made.SetActive(false);
  return made;
}

}  // namespace Engine
