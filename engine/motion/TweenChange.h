#pragma once
#include <cmath>
#include <functional>
#include <memory>

#include "engine/core/Ref.h"
#include "engine/motion/Ease.h"

namespace Engine {

class SceneObject;
class Component;

// A scene object or component, however it is at hand: by reference, pointer, Ref or wired field.
class TweenTarget {
 public:
  TweenTarget(SceneObject& object);
  TweenTarget(Component& component);
  TweenTarget(SceneObject* object);
  TweenTarget(Component* component);
  template <class P>
    requires requires(const P& pointer) { pointer.Get()->GetLife(); }
  TweenTarget(const P& pointer) : TweenTarget(pointer.Get()) {}

  // Both throw NullReference when there is none.
  SceneObject& GetObject() const;
  const Object& Identity() const;
  Component* GetComponent() const { return component; }

 private:
  SceneObject* object = nullptr;
  Component* component = nullptr;
};

template <class T>
T Between(const T& from, const T& to, float share) {
  if constexpr (std::is_integral_v<T>) {
    return from + static_cast<T>(std::llround(static_cast<double>(to - from) * share));
  } else if constexpr (requires { T::Lerp(from, to, share); }) {
    return T::Lerp(from, to, share);
  } else {
    return from + (to - from) * share;
  }
}

// What a tween changes.
class TweenChange {
 public:
  virtual ~TweenChange() = default;
  virtual void Begin() {}
  // 0 is the start and 1 the end; easing may lead beyond both.
  virtual void Show(float share) {}
  // Back to the start, to run once more.
  virtual void Rewind() {}
  virtual bool IsOrphan() const { return false; }
};

template <class T>
class ChangeOf final : public TweenChange {
 public:
  ChangeOf(std::function<T()> get, std::function<void(T)> set, T to)
      : get(std::move(get)), set(std::move(set)), to(std::move(to)) {}
  void Begin() override { from = get(); }
  void Show(float share) override { set(share == 1 ? to : Between(from, to, share)); }

 private:
  std::function<T()> get;
  std::function<void(T)> set;
  T from{}, to;
};

// By the functions that read and write it.
template <class C, class T, class Get, class Set>
std::unique_ptr<TweenChange> ChangeProperty(const Ref<C>& holder, Get get, Set set, const T& to) {
  using Value = std::decay_t<std::invoke_result_t<Get, C&>>;
  return std::make_unique<ChangeOf<Value>>([=] { return std::invoke(get, *holder); },
                                           [=](const Value& value) { std::invoke(set, *holder, value); },
                                           static_cast<Value>(to));
}

}  // namespace Engine
