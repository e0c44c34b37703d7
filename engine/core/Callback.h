#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/core/Ref.h"

namespace Engine {

// A callback with an identity, so that it can be removed again: two callbacks are equal when they name the same
// function, or the same member of the same object. A lambda equals only copies of itself. One that is bound to a scene
// object or component does nothing once that is destroyed.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}

  template <class F>
    requires std::is_invocable_v<F&, Args...> && (!std::is_same_v<std::decay_t<F>, Callback>)
  Callback(F function) {
    if constexpr (std::is_pointer_v<F>) {
      if (!function) return;
      Remember(nullptr, function);
    }
    call = std::make_shared<const std::function<void(Args...)>>(std::move(function));
  }

  template <class T, class Base, class R>
    requires std::is_base_of_v<Base, T>
  Callback(T* object, R (Base::*member)(Args...)) {
    Remember(object, member);
    if constexpr (std::is_base_of_v<Object, T>) {
      call = std::make_shared<const std::function<void(Args...)>>([ref = Ref<T>(object), member](Args... args) {
        if (T* target = ref.Get()) (target->*member)(args...);
      });
    } else {
      call = std::make_shared<const std::function<void(Args...)>>(
          [object, member](Args... args) { (object->*member)(args...); });
    }
  }

  explicit operator bool() const { return call != nullptr; }
  void operator()(Args... args) const {
    if (!call) ThrowNullReference(__PRETTY_FUNCTION__);
    const auto held = call;
    (*held)(args...);
  }
  friend bool operator==(const Callback& a, const Callback& b) {
    if (a.call == b.call) return true;
    return a.identity[1] && a.identity[0] == b.identity[0] && a.identity[1] == b.identity[1] &&
           a.identity[2] == b.identity[2];
  }

 private:
  template <class M>
  void Remember(const void* object, M member) {
    static_assert(sizeof(M) <= 2 * sizeof(void*));
    identity[0] = object;
    __builtin_memcpy(&identity[1], &member, sizeof(M));
  }

  std::shared_ptr<const std::function<void(Args...)>> call;
  const void* identity[3] = {};
};

// Calls everyone who added a callback, in that order, over a snapshot: adding and removing while it runs counts from
// the next time on. A callback that throws is logged and does not keep the others from being called.
template <class... Args>
class Event {
 public:
  void Add(Callback<Args...> callback) {
    if (callback) callbacks.push_back(std::move(callback));
  }
  void Remove(const Callback<Args...>& callback) {
    for (auto at = callbacks.rbegin(); at != callbacks.rend(); ++at) {
      if (*at == callback) {
        callbacks.erase(std::next(at).base());
        return;
      }
    }
  }
  bool Has(const Callback<Args...>& callback) const {
    for (const auto& each : callbacks)
      if (each == callback) return true;
    return false;
  }
  void Clear() { callbacks.clear(); }
  bool IsEmpty() const { return callbacks.empty(); }

  void operator()(Args... args) const;

 private:
  std::vector<Callback<Args...>> callbacks;
};

// Runs something that another part wrote; what it throws is logged with its origin and ends there.
void Protect(const char* origin, const std::function<void()>& action);
void LogCurrentException(const char* origin);

template <class... Args>
void Event<Args...>::operator()(Args... args) const {
  const auto snapshot = callbacks;
  for (const auto& callback : snapshot) {
    try {
      callback(args...);
    } catch (...) {
      LogCurrentException(__PRETTY_FUNCTION__);
    }
  }
}

// Wraps a function so that it does nothing once the owner is gone.
template <class T, class F>
auto Guarded(T* owner, F function) {
  // The condition lets those who accept several kinds of function see what this one takes.
  return [owner = Ref<T>(owner), function = std::move(function)](auto&&... args) mutable
    requires std::is_invocable_v<F&, decltype(args)...>
  {
    if (owner) function(std::forward<decltype(args)>(args)...);
  };
}

}  // namespace Engine
