#pragma once
#include <string_view>

#include "engine/core/Routine.h"
#include "engine/core/TypeName.h"

namespace Engine {

class SceneObject;
class SceneField;
class Component;

// What the engine knows of a component class.
struct ComponentType {
  std::string_view name;
  Component* (*create)();

  template <class T>
  static const ComponentType& Of() {
    static constexpr ComponentType type{TypeName<T>(), [] { return static_cast<Component*>(new T); }};
    return type;
  }
};

// Behaviour on a scene object. Hooks run on the main thread in this order: OnCreate and OnEnable when the object is
// there (or when it first becomes active), OnStart before the first OnUpdate, then one OnUpdate and OnLateUpdate a
// frame. What a hook throws is logged and ends that hook only.
class Component : public Object {
 public:
  SceneObject& GetObject() const { return *object; }
  const ComponentType& Type() const { return *type; }
  std::string_view Name() const;

  bool IsEnabled() const { return isEnabled; }
  void SetEnabled(bool value);
  bool IsActiveAndEnabled() const;

  template <class T>
  Ref<T> GetComponent() const;
  template <class T>
  Ref<T> GetComponentInParent() const;
  template <class T>
  Ref<T> GetComponentInChildren(bool withInactive = false) const;

  // Runs the routine's first step now and at most one further step a frame. The task ends when this component's object
  // is deactivated or either is destroyed; disabling the component does not end it.
  TaskHandle StartTask(Routine routine);
  void StopAllTasks();  // of this component

  // Calls the action after some seconds of game time, also when the object is inactive by then.
  void Invoke(std::string name, double seconds, std::function<void()> action);
  void CancelInvoke(std::string_view name);
  bool IsInvoking(std::string_view name) const;

  // What the objects of its fields stand on.
  virtual SceneObject& PartsObject() const { return *object; }
  const SceneField* Fields() const { return fields; }
  SceneField* Fields() { return fields; }

 protected:
  Component() = default;

  virtual void OnCreate() {}
  virtual void OnEnable() {}
  virtual void OnStart() {}
  // The two that run every frame are left out for classes that don't override them: never call these from an override.
  virtual void OnUpdate() { hasUpdate = false; }
  virtual void OnLateUpdate() { hasLateUpdate = false; }
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  // This component was made as a copy of another one of its class: take over what makes the other look as it does.
  virtual void OnCopied(const Component& original) {}

 private:
  friend class SceneObject;
  friend class SceneField;
  friend class Frame;

  void Wake();
  void Enable();
  void Disable();
  void End();

  SceneObject* object = nullptr;
  const ComponentType* type = nullptr;
  SceneField* fields = nullptr;
  SceneField* lastField = nullptr;
  bool isEnabled = true;
  bool isCreated = false;
  bool isRunning = false;  // between OnEnable and OnDisable
  bool isStarted = false;
  int listIndex = -1;  // among those that Frame updates
  bool hasUpdate = true;
  bool hasLateUpdate = true;
};

}  // namespace Engine

#include "engine/core/scene/SceneObject.h"
