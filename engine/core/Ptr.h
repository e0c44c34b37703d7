/*
 * Wraps a shared_ptr, whose ownership rules it keeps, and puts a check in front of both ways of
 * dereferencing. Get, Shared and the bool test don't throw, so they are the ones to ask whether
 * there is a model.
 */
#pragma once
#include <memory>

#include "engine/core/Ref.h"

namespace Engine {

// The shared pointer for models: using it while it is none throws, as Ref does.
template <class T>
class Ptr {
 public:
  using element_type = T;

  Ptr() = default;
  Ptr(std::nullptr_t) {}
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ptr(std::shared_ptr<U> shared) : shared(std::move(shared)) {}
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ptr(const Ptr<U>& other) : shared(other.Shared()) {}

  T* Get() const { return shared.get(); }
  const std::shared_ptr<T>& Shared() const { return shared; }
  explicit operator bool() const { return shared != nullptr; }
  T* operator->() const {
    if (shared) return shared.get();
    ThrowNullReference(__PRETTY_FUNCTION__);
  }
  T& operator*() const { return *operator->(); }

  // Shares ownership with this pointer. The result is none when the object isn't a U, so test it
  // before use.
  template <class U>
  Ptr<U> As() const {
    return std::dynamic_pointer_cast<U>(shared);
  }

  // By identity, never by content.
  friend bool operator==(const Ptr& a, const Ptr& b) { return a.shared == b.shared; }
  friend bool operator==(const Ptr& a, std::nullptr_t) { return !a.shared; }
  // Orders by address, in line with the == above, so a Ptr can be a key in ordered containers.
  friend auto operator<=>(const Ptr& a, const Ptr& b) { return a.shared <=> b.shared; }

 private:
  std::shared_ptr<T> shared;
};

template <class T, class... Args>
Ptr<T> MakePtr(Args&&... args) {
  return std::make_shared<T>(std::forward<Args>(args)...);
}

}  // namespace Engine
