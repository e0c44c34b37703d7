#pragma once
#include <atomic>
#include <stdexcept>
#include <string>
#include <type_traits>

namespace Engine {

// Something was used that is none: a destroyed scene object, a missing model. It ends the handler or task that did it,
// not the program.
class NullReference : public std::logic_error {
 public:
  explicit NullReference(const std::string& what) : std::logic_error(what + " is none") {}
};
[[noreturn]] void ThrowNullReference(const char* type);

class Object;

// Outlives its object as long as a Ref to it exists, so that the Ref can tell that the object is gone.
struct Life {
  std::atomic<int> users{1};
  std::atomic<Object*> object{nullptr};

  void Release() {
    if (users.fetch_sub(1, std::memory_order_acq_rel) == 1) delete this;
  }
};

// Base of everything that lives on the main thread and can be destroyed while others still point at it.
class Object {
 public:
  Object() = default;
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object() { EndLife(); }

  Life& GetLife() const {
    if (ended) return Dead();
    if (!life) {
      life = new Life;
      life->object = const_cast<Object*>(this);
    }
    return *life;
  }

 protected:
  // From here on every Ref to this object reads as none.
  void EndLife() {
    ended = true;
    if (!life) return;
    life->object = nullptr;
    life->Release();
    life = nullptr;
  }

 private:
  static Life& Dead() {
    static Life dead;  // holds itself, so that no Ref ever frees it
    return dead;
  }

  mutable Life* life = nullptr;
  bool ended = false;
};

// Points at a scene object or a component and reads as none once that is destroyed. Copies may travel through other
// threads; only the main thread looks inside.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : Ref(target, target) {}
  // For an interface that an object implements: the object tells whether it still lives.
  Ref(T* target, const Object* owner) : pointer(target), life(owner ? &owner->GetLife() : nullptr) { Hold(); }
  Ref(const Ref& other) : pointer(other.pointer), life(other.life) { Hold(); }
  Ref(Ref&& other) noexcept : pointer(other.pointer), life(other.life) { other.life = nullptr; }
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : pointer(other.Get()), life(pointer ? other.life : nullptr) {
    Hold();
  }
  Ref& operator=(Ref other) noexcept {
    std::swap(pointer, other.pointer);
    std::swap(life, other.life);
    return *this;
  }
  ~Ref() {
    if (life) life->Release();
  }

  T* Get() const { return life && life->object.load(std::memory_order_relaxed) ? pointer : nullptr; }
  explicit operator bool() const { return Get() != nullptr; }
  T* operator->() const {
    if (T* target = Get()) return target;
    ThrowNullReference(__PRETTY_FUNCTION__);
  }
  T& operator*() const { return *operator->(); }

  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
  friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

 private:
  template <class>
  friend class Ref;
  void Hold() {
    if (life) life->users.fetch_add(1, std::memory_order_relaxed);
  }

  T* pointer = nullptr;
  Life* life = nullptr;
};

}  // namespace Engine
