#pragma once
#include <span>
#include <string>
#include <vector>

#include "engine/core/scene/SceneObject.h"

// Fields of a component that its scene provides. Declaring one is all it takes for the object to exist: creating the
// component creates its fields, all the way down.
//
//   WIRED(Image, gaugeImage);              a child "gaugeImage" that carries an Image
//   WIRED(SceneObject, pageParts);         a child without any component of its own
//   WIRED_AS(Image, mask, "MaskImage");    a child that has another name than the field
//   WIRED_SELF(Animator, animator);        an Animator on the same object
//   WIRED_LIST(Button, tabs, 6);           children "tabs0" to "tabs5"; scene data may give another number
//   WIRED_TEMPLATE(RowView, rowTemplate);  an inactive child to copy from; the copies are inactive, too
//   WIRED_FOUND(Canvas, root, "MainUI");   an object found by name elsewhere in the scene, on first use
//   AUTHORED(float, fadeTime, 0.3f);       a value that scene data may change
#define WIRED(Type, name) \
  ::Engine::Wired<Type> name { this, #name }
#define WIRED_AS(Type, name, object) \
  ::Engine::Wired<Type> name { this, #name, object }
#define WIRED_SELF(Type, name) \
  ::Engine::WiredSelf<Type> name { this, #name }
#define WIRED_LIST(Type, name, count) \
  ::Engine::WiredList<Type> name { this, #name, count }
#define WIRED_TEMPLATE(Type, name) \
  ::Engine::WiredTemplate<Type> name { this, #name }
#define WIRED_FOUND(Type, name, object) \
  ::Engine::WiredFound<Type> name { object }
#define AUTHORED(Type, name, ...) \
  ::Engine::Authored<Type> name { this, #name, Type(__VA_ARGS__) }

namespace Engine {

class Json;

class SceneField {
 public:
  SceneField(Component* owner, const char* name) : name(name) {
    (owner->lastField ? owner->lastField->next : owner->fields) = this;
    owner->lastField = this;
  }
  SceneField(const SceneField&) = delete;
  SceneField& operator=(const SceneField&) = delete;
  virtual ~SceneField() = default;

  const char* Name() const { return name; }
  SceneField* Next() const { return next; }

  // Makes or finds what the field names.
  virtual void Build(Component& owner) {}
  // Scene data for the field itself: an authored value, a list's length. False when it does not fit.
  virtual bool Read(Component& owner, const Json& data) { return false; }
  virtual void CopyFrom(const SceneField& original) {}
  // What an animation can drive: the one to four floats of an authored number, vector or colour.
  virtual std::span<float> Floats() { return {}; }
  // The objects it stands for, to be laid out and dressed.
  virtual void Collect(std::vector<SceneObject*>& objects) const {}

 protected:
  static SceneObject& ChildNamed(Component& owner, const std::string& name, bool isActive = true);
  template <class T>
  static Ref<T> Provide(SceneObject& object) {
    if constexpr (std::is_same_v<T, SceneObject>) {
      return Ref<T>(&object);
    } else {
      return object.NeedComponent<T>();
    }
  }
  template <class T>
  static SceneObject* ObjectOf(const Ref<T>& target) {
    if (!target) return nullptr;
    if constexpr (std::is_same_v<T, SceneObject>) {
      return target.Get();
    } else {
      return &target->GetObject();
    }
  }

 private:
  const char* name;
  SceneField* next = nullptr;
};

template <class T>
class Wired : public Ref<T>, public SceneField {
 public:
  Wired(Component* owner, const char* name, const char* objectName = nullptr)
      : SceneField(owner, name), objectName(objectName ? objectName : name) {}
  Wired& operator=(const Ref<T>& other) {
    Ref<T>::operator=(other);
    return *this;
  }
  void Build(Component& owner) override { *this = Provide<T>(ChildNamed(owner, objectName)); }
  void Collect(std::vector<SceneObject*>& objects) const override {
    if (auto* object = ObjectOf<T>(*this)) objects.push_back(object);
  }

 private:
  const char* objectName;
};

template <class T>
class WiredSelf : public Ref<T>, public SceneField {
 public:
  using SceneField::SceneField;
  void Build(Component& owner) override { Ref<T>::operator=(Provide<T>(owner.GetObject())); }
};

template <class T>
class WiredTemplate : public Ref<T>, public SceneField {
 public:
  using SceneField::SceneField;
  void Build(Component& owner) override { Ref<T>::operator=(Provide<T>(ChildNamed(owner, Name(), false))); }
  void Collect(std::vector<SceneObject*>& objects) const override {
    if (auto* object = ObjectOf<T>(*this)) objects.push_back(object);
  }
};

template <class T>
class WiredList : public std::vector<Ref<T>>, public SceneField {
 public:
  WiredList(Component* owner, const char* name, int count) : SceneField(owner, name), count(count) {}
  void Build(Component& owner) override { SetCount(owner, count); }
  bool Read(Component& owner, const Json& data) override;
  void CopyFrom(const SceneField& original) override { count = static_cast<const WiredList&>(original).count; }
  void Collect(std::vector<SceneObject*>& objects) const override {
    for (const auto& each : *this)
      if (auto* object = ObjectOf<T>(each)) objects.push_back(object);
  }

 private:
  void SetCount(Component& owner, int value) {
    for (count = value; static_cast<int>(this->size()) > count; this->pop_back())
      if (auto* object = ObjectOf<T>(this->back())) object->DestroyNow();
    while (static_cast<int>(this->size()) < count)
      this->push_back(Provide<T>(ChildNamed(owner, Name() + std::to_string(this->size()))));
  }
  int count;
};

template <class T>
class WiredFound {
 public:
  explicit WiredFound(const char* objectName) : objectName(objectName) {}
  T* Get() const {
    if (!found) {
      const auto object = SceneObject::Find(objectName);
      if constexpr (std::is_same_v<T, SceneObject>) {
        found = object;
      } else if (object) {
        found = object->template GetComponent<T>();
      }
    }
    return found.Get();
  }
  explicit operator bool() const { return Get() != nullptr; }
  T* operator->() const { return Get() ? found.operator->() : Ref<T>().operator->(); }
  operator Ref<T>() const { return Get(); }

 private:
  const char* objectName;
  mutable Ref<T> found;
};

// False when it is no array, or as soon as the visit is.
bool ForEachItem(const Json& array, const std::function<bool(const Json&)>& visit);

// The kinds of value that scene data can hold; enumerations stand as numbers.
bool ReadAuthored(const Json& data, bool& value);
bool ReadAuthored(const Json& data, int& value);
bool ReadAuthored(const Json& data, float& value);
bool ReadAuthored(const Json& data, double& value);
bool ReadAuthored(const Json& data, std::string& value);
bool ReadAuthored(const Json& data, Vector2& value);
bool ReadAuthored(const Json& data, Color& value);
template <class E>
  requires std::is_enum_v<E>
bool ReadAuthored(const Json& data, E& value) {
  int number = 0;
  if (!ReadAuthored(data, number)) return false;
  value = static_cast<E>(number);
  return true;
}
template <class T>
  requires requires(const Json& data, T& value) { ReadAuthored(data, value); }
bool ReadAuthored(const Json& data, std::vector<T>& values) {
  std::vector<T> read;
  const bool isRead = ForEachItem(data, [&](const Json& item) {
    T value{};
    if (!ReadAuthored(item, value)) return false;
    read.push_back(std::move(value));
    return true;
  });
  if (isRead) values = std::move(read);
  return isRead;
}

template <class T>
bool WiredList<T>::Read(Component& owner, const Json& data) {
  static constexpr int Most = 1000;
  int value = 0;
  if (!ReadAuthored(data, value) || value < 0 || value > Most) return false;
  SetCount(owner, value);
  return true;
}

template <class T>
class Authored : public SceneField {
 public:
  Authored(Component* owner, const char* name, T initial) : SceneField(owner, name), value(std::move(initial)) {}
  operator const T&() const { return value; }
  const T& Get() const { return value; }
  const T* operator->() const { return &value; }
  Authored& operator=(T other) {
    value = std::move(other);
    return *this;
  }
  bool Read(Component& owner, const Json& data) override {
    if constexpr (requires { ReadAuthored(data, value); }) return ReadAuthored(data, value);
    return false;
  }
  void CopyFrom(const SceneField& original) override { value = static_cast<const Authored&>(original).value; }
  std::span<float> Floats() override {
    if constexpr (std::is_same_v<T, float>) return {&value, 1};
    if constexpr (std::is_same_v<T, Vector2>) return {&value.x, 2};
    if constexpr (std::is_same_v<T, Engine::Color>) return {&value.r, 4};
    return {};
  }

 private:
  T value;
};

}  // namespace Engine
