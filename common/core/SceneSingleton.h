#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/Log.h"
#include "engine/core/scene/Component.h"

namespace LuskoCommon {

// Base of components that stand in a scene and are looked up there, such as canvases and the sound manager. The first
// one wins, a later one's scene object is destroyed. Instance is none while no loaded scene has one.
//
// Not to be mixed up with Korvo::SceneSingleton, which is made on first use.
template <class T>
class SceneSingleton : public Component {
 public:
  static Ref<T> Instance() {
    if (!IsStanding()) instance = SceneObject::FindFirst<T>();
    if (!instance) Log::Warning("{}is nothing", DottedName(TypeName<T>()));
    return instance;
  }

 protected:
  // Overrides call this one first.
  void OnCreate() override {
    if (!IsStanding()) {
      instance = static_cast<T*>(this);
    } else if (instance.Get() != this) {
      GetObject().Destroy();
    }
  }

 private:
  // When one scene replaces another, the new one's components are created while the old ones wait for their end.
  static bool IsStanding() { return instance && !instance->GetObject().IsDying(); }

  static inline Ref<T> instance;
};

}  // namespace LuskoCommon
