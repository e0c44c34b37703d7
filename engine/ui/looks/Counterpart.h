#pragma once
#include "engine/core/scene/SceneObject.h"

namespace Engine {

// When a component is a copy of another one: the object of the copied tree that stands where `part` stands in the
// original one. `part` itself when it lies outside of what was copied.
Ref<SceneObject> Counterpart(const Component& copy, const Component& original, const Ref<SceneObject>& part);

template <class T>
Ref<T> Counterpart(const Component& copy, const Component& original, const Ref<T>& part) {
  if (!part) return {};
  const Ref<SceneObject> object = Counterpart(copy, original, Ref<SceneObject>(&part->GetObject()));
  return object ? object->GetComponent<T>() : Ref<T>();
}

}  // namespace Engine
