#pragma once
#include "framework/common/KorvoRootObject.h"

namespace Korvo {

// Base of the framework's own components: one a class, added to the root object on first use and kept across scenes.
// When another one is created, the newest wins and the earlier component is destroyed. The first use must happen on the
// main thread; after that every thread may ask for the instance.
//
// Not to be mixed up with LuskoCommon::SceneSingleton, which stands in a scene.
template <class T>
class SceneSingleton : public Component {
 public:
  static T& Instance() {
    if (T* added = isAdded ? instance.load() : nullptr) return *added;
    T& added = *KorvoRootObject::Instance().GetObject().template AddComponent<T>();
    Register(added);
    isAdded = true;
    return added;
  }

  ~SceneSingleton() override {
    if (instance == this) instance = nullptr;
  }

 protected:
  // Overrides call this one first.
  void OnCreate() override { Register(static_cast<T&>(*this)); }

 private:
  static void Register(T& newest) {
    T* earlier = instance.exchange(&newest);
    if (earlier && earlier != &newest) SceneObject::Destroy(*earlier);
  }

  static inline std::atomic<T*> instance;
  static inline std::atomic<bool> isAdded;  // by Instance; one that was created elsewhere may go with its scene
};

}  // namespace Korvo
