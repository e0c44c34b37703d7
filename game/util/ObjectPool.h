#pragma once
#include "framework/common/SceneSingleton.h"
#include "game/Varek.h"

namespace Varek::Util {

// Copies of any template, kept across scenes and handed out again once they are inactive.
class ObjectPool : public Korvo::SceneSingleton<ObjectPool> {
 public:
  // Inactive, unless it had to be made from an active template.
  Ref<SceneObject> GetSceneObject(const Ref<SceneObject>& original, SceneObject& parent);
  void ReleaseSceneObject(SceneObject& item, SceneObject& parent);
  void ReleaseAll();

 private:
  struct Copies {
    Ref<SceneObject> original;
    std::vector<Ref<SceneObject>> objects;
  };
  std::vector<Copies> pooledSceneObjects;
};

}  // namespace Varek::Util
