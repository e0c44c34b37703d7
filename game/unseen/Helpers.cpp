// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/Helpers.h"

#include <algorithm>

namespace Varek::Util {

// Keeps a list of copies for each template and hands out an inactive one, or makes a new copy when
// none is free. The active flag alone marks a copy as taken. A caller therefore has to activate
// what it got before it asks again, or it may get the same object.
Ref<SceneObject> ObjectPool::GetSceneObject(const Ref<SceneObject>& original, SceneObject& parent) {
  auto found = std::ranges::find(pooledSceneObjects, original, &Copies::original);
  if (found == pooledSceneObjects.end()) found = pooledSceneObjects.insert(found, {original, {}});
  std::erase(found->objects, nullptr);
  for (const auto& object : found->objects) {
    if (object->IsActive()) continue;
    object->SetParent(&parent, false);
    return object;
  }
  const auto copy = SceneObject::Instantiate(*original, &parent);
  copy->GetTransform().SetAnchoredPosition({});
  copy->GetTransform().SetRotation(0);
  return found->objects.emplace_back(copy);
}

void ObjectPool::ReleaseSceneObject(SceneObject& item, SceneObject& parent) {
  item.SetActive(false);
  item.SetParent(&parent, false);
}

void ObjectPool::ReleaseAll() {
  // The pool is emptied before the first Destroy, so nothing that this sets off can find the old
  // copies in it.
  for (const auto& copies : std::exchange(pooledSceneObjects, {}))
    for (const auto& object : copies.objects)
      if (object) object->Destroy();
}

}  // namespace Varek::Util
