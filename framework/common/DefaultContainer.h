#pragma once
#include <memory>
#include <mutex>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/core/Ptr.h"
#include "engine/core/TypeName.h"
#include "framework/Korvo.h"

namespace Korvo {

// A map from a type to the one object bound to it. Safe from any thread.
class SimpleContainer {
 public:
  // Replaces what was bound to T before. The object is found under T only, not under its own class.
  template <class T>
  void Bind(std::type_identity_t<std::shared_ptr<T>> object) {
    std::lock_guard lock(mutex);
    instances[TypeName<T>()] = std::const_pointer_cast<std::remove_const_t<T>>(std::move(object));
  }

  // Throws when nothing was bound to T yet.
  template <class T>
  Ptr<T> Resolve() const {
    if (auto object = Find<T>()) return object;
    throw std::logic_error(std::string(TypeName<T>()) + " is asked for before it is bound");
  }
  // For what may well be unbound: none then.
  template <class T>
  Ptr<T> Find() const {
    std::lock_guard lock(mutex);
    auto found = instances.find(TypeName<T>());
    return found == instances.end() ? nullptr : std::static_pointer_cast<T>(found->second);
  }

 private:
  mutable std::mutex mutex;
  std::unordered_map<std::string_view, std::shared_ptr<void>> instances;
};

// The container of the process: configuration objects are bound here before the first scene, and read everywhere.
struct DefaultContainer {
  static SimpleContainer& Instance() {
    static SimpleContainer& instance = *new SimpleContainer;
    return instance;
  }
  template <class T>
  static void Bind(std::type_identity_t<std::shared_ptr<T>> object) {
    Instance().Bind<T>(std::move(object));
  }
  template <class T>
  static Ptr<T> Resolve() {
    return Instance().Resolve<T>();
  }
  template <class T>
  static Ptr<T> Find() {
    return Instance().Find<T>();
  }
};

}  // namespace Korvo
