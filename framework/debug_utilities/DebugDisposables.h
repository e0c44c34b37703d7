#pragma once
#include <mutex>

#include "engine/core/Ptr.h"
#include "framework/common/KorvoRootObject.h"
#include "framework/common/SingletonSceneObjectComponent.h"

namespace Korvo {

// Finds objects that went without being disposed of. Whoever owns such a kind of object registers each one, and says
// when it has been disposed of:
//
//   DebugDisposables::Register(request);
//   …
//   DebugDisposables::Disposed(request);
//   for (const auto& [type, stackTrace] : DebugDisposables::Drains()) …
//
// Both may be called on any thread.
class DebugDisposables : public SingletonSceneObjectComponent<DebugDisposables>, public ISingletonSceneObjectComponent {
 public:
  struct DisposableInfo {
    std::weak_ptr<const void> reference;
    std::string_view type;
    std::string stackTrace;  // of the call that registered it
  };
  struct DisposableDrainInfo {
    std::string_view type;
    std::string stackTrace;
  };

  template <class T>
  static void Register(const Ptr<T>& target) {
    Add({target.Shared(), TypeName<T>(), {}});
  }
  template <class T>
  static void Disposed(const Ptr<T>& target) {
    Remove(target.Get());
  }

  static std::vector<DisposableDrainInfo> Drains();
  static int Count();  // of those that live and have not been disposed of

  // The objects or the drains have changed.
  Event<> OnChange;

  Ref<SceneObject> GetSingletonParent() const override { return &KorvoRootObject::Instance().GetObject(); }
  bool IsPersistentSingleton() const override { return false; }  // its parent is

 protected:
  void OnUpdate() override;

 private:
  static void Add(DisposableInfo info);
  static void Remove(const void* target);
  static void CollectDrains();

  double lastCheckedTime = 0;
};

}  // namespace Korvo
