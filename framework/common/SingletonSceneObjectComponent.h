#pragma once
#include "engine/core/scene/Component.h"
#include "framework/Korvo.h"

namespace Korvo {

class ISingletonSceneObjectComponent {
 public:
  virtual ~ISingletonSceneObjectComponent() = default;
  virtual Ref<SceneObject> GetSingletonParent() const = 0;  // none: the singleton's object stands at the top
  virtual bool IsPersistentSingleton() const = 0;           // kept across scenes
};

// Base of components that make a scene object of their own, named after the class, on first use. The first one wins.
// T implements ISingletonSceneObjectComponent.
template <class T>
class SingletonSceneObjectComponent : public Component {
 public:
  static Ref<T> Instance() {
    if (instance) return instance;
    const std::string name(SimpleName(TypeName<T>()));
    auto object = SceneObject::Find(name);
    if (!object) object = SceneObject::Create(name);
    instance = object->template AddComponent<T>();
    if (const auto parent = instance->GetSingletonParent()) object->SetParent(parent.Get());
    if (instance->IsPersistentSingleton()) object->KeepAcrossScenes();
    return instance;
  }

 protected:
  // Overrides call this one first.
  void OnCreate() override {
    if (!instance) {
      instance = static_cast<T*>(this);
    } else if (instance.Get() != this) {
      GetObject().Destroy();
    }
  }

 private:
  static inline Ref<T> instance;
};

}  // namespace Korvo
