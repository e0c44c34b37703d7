#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/scene/Component.h"
#include "engine/core/scene/Transform.h"

namespace Engine {

class Scene;

// A node of a scene: a name, a rectangle, children and components.
class SceneObject : public Object {
 public:
  // Without a parent the object becomes a root of the active scene.
  static Ref<SceneObject> Create(std::string name, SceneObject* parent = nullptr);
  // A copy named "<name>(Clone)", with the original's components, children and looks.
  static Ref<SceneObject> Instantiate(const SceneObject& original, SceneObject* parent = nullptr);
  // The first active object of that name in the loaded scenes; "Parent/Child" names a path.
  static Ref<SceneObject> Find(std::string_view name);
  // The first active component of the type in the loaded scenes.
  template <class T>
  static Ref<T> FindFirst();
  // The roots of the loaded scenes in load order, then those kept across scenes; until one is answered with false.
  static void ForEachRoot(const std::function<bool(SceneObject&)>& visit);

  const std::string& Name() const { return name; }
  void SetName(std::string value) { name = std::move(value); }
  // What kind of thing it is, for whoever finds it with a ray.
  const std::string& Tag() const { return tag; }
  void SetTag(std::string value) { tag = std::move(value); }
  Transform& GetTransform() { return transform; }
  const Transform& GetTransform() const { return transform; }

  bool IsActiveSelf() const { return isActiveSelf; }
  bool IsActive() const { return isActive; }  // with all its parents
  void SetActive(bool value);

  SceneObject* Parent() const { return parent; }
  const std::vector<SceneObject*>& Children() const { return children; }
  // Becomes the last child. Keeping the world position changes the object's own place, else the place is kept.
  void SetParent(SceneObject* value, bool keepWorldPosition = true);
  Ref<SceneObject> Child(std::string_view path) const;
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  void SetAsFirstSibling() { SetSiblingIndex(0); }
  void SetAsLastSibling() { SetSiblingIndex(1 << 30); }
  bool IsChildOf(const SceneObject& other) const;  // also of itself

  Scene* GetScene() const;
  // Moves the object to the top and lets it live on when its scene goes.
  void KeepAcrossScenes();

  template <class T>
  Ref<T> AddComponent() {
    return Ref<T>(static_cast<T*>(AddComponent(ComponentType::Of<T>())));
  }
  Component* AddComponent(const ComponentType& type);
  // The one it has, or a new one.
  template <class T>
  Ref<T> NeedComponent() {
    if (auto found = GetComponent<T>()) return found;
    return AddComponent<T>();
  }
  const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

  template <class T>
  Ref<T> GetComponent() const {
    for (const auto& component : components)
      if (auto* found = dynamic_cast<T*>(component.get())) return Ref<T>(found, component.get());
    return {};
  }
  // Also on the object itself.
  template <class T>
  Ref<T> GetComponentInParent() const {
    for (auto* at = this; at; at = at->parent)
      if (auto found = at->GetComponent<T>()) return found;
    return {};
  }
  // Also on the object itself; depth first.
  template <class T>
  Ref<T> GetComponentInChildren(bool withInactive = false) const {
    if (!withInactive && !isActive) return {};
    if (auto found = GetComponent<T>()) return found;
    for (auto* child : children)
      if (auto found = child->GetComponentInChildren<T>(withInactive)) return found;
    return {};
  }
  template <class T>
  std::vector<Ref<T>> GetComponentsInChildren(bool withInactive = false) const {
    std::vector<Ref<T>> found;
    CollectComponents(withInactive, found);
    return found;
  }

  // Takes effect at the end of the frame; until then the object works on.
  void Destroy();
  void DestroyNow();
  static void Destroy(Component& component);
  bool IsDying() const { return isDying || (parent && parent->IsDying()); }  // at the end of this frame

  // What has changed here since a pass over the scene (layout, drawing) last took note of it.
  enum Change : uint8_t {
    Moved = 1,     // its place within its parent
    Inside = 2,    // anything that may show, on the object or below it
    Parts = 4,     // its components: they were added, removed or switched
    Measures = 8,  // sizes, or what could change them, on the object or below it
    Everything = 15
  };
  void Note(uint8_t changes);
  // Says which of these were noted, and forgets them.
  uint8_t TakeNotes(uint8_t changes) {
    const uint8_t taken = notes & changes;
    notes &= ~changes;
    return taken;
  }
  // What the layer that draws keeps with each object.
  struct Companion {
    virtual ~Companion() = default;
  };
  std::unique_ptr<Companion>& GetCompanion() { return companion; }

  // Called for each component that was built anew, after its fields and before its hooks: gives it its looks.
  using Dresser = void (*)(Component&);
  static void SetDresser(Dresser dresser);

  ~SceneObject() override;

 private:
  friend class Component;
  friend class Frame;
  friend class Scene;
  friend class SceneField;
  friend class Prefabs;
  friend class SceneManager;
  friend class Tasks;
  struct Builder;

  explicit SceneObject(std::string name) : name(std::move(name)), transform(*this) {}
  static SceneObject* Make(std::string name, SceneObject* parent, Scene* scene);
  static void Populate(Scene& scene, const std::vector<const ComponentType*>& roots);
  static Ref<SceneObject> Build(std::string name, const ComponentType& root, SceneObject* parent);
  Component* Attach(const ComponentType& type);
  static SceneObject* CopyTree(const SceneObject& original, std::string name, SceneObject* parent,
                               std::vector<std::pair<Component*, const Component*>>& copies);
  void Detach();
  void UpdateActive();
  void EndTree();
  static void BuryDead();  // the deferred destruction
  template <class T>
  void CollectComponents(bool withInactive, std::vector<Ref<T>>& found) const {
    if (!withInactive && !isActive) return;
    for (const auto& component : components)
      if (auto* one = dynamic_cast<T*>(component.get())) found.push_back(Ref<T>(one, component.get()));
    for (auto* child : children) child->CollectComponents(withInactive, found);
  }

  std::string name, tag;
  Transform transform;
  SceneObject* parent = nullptr;
  Scene* scene = nullptr;  // of roots only
  std::vector<SceneObject*> children;
  std::vector<std::unique_ptr<Component>> components;
  bool isActiveSelf = true;
  bool isActive = true;
  bool isDying = false;   // destroyed at the end of this frame
  bool isBuried = false;  // destroyed already
  bool hasTasks = false;
  uint8_t notes = Everything;
  std::unique_ptr<Companion> companion;
};

template <class T>
Ref<T> SceneObject::FindFirst() {
  Ref<T> found;
  ForEachRoot([&](SceneObject& root) {
    found = root.GetComponentInChildren<T>();
    return !found;
  });
  return found;
}

template <class T>
Ref<T> Component::GetComponent() const {
  return object->GetComponent<T>();
}
template <class T>
Ref<T> Component::GetComponentInParent() const {
  return object->GetComponentInParent<T>();
}
template <class T>
Ref<T> Component::GetComponentInChildren(bool withInactive) const {
  return object->GetComponentInChildren<T>(withInactive);
}

// A copy of the object that carries this component; gives the copy's component.
template <class T>
Ref<T> Instantiate(const Ref<T>& original, SceneObject* parent = nullptr) {
  return SceneObject::Instantiate(original->GetObject(), parent)->template GetComponent<T>();
}

// Sends an event to every enabled component of an object that implements the interface; false when there was none.
template <class Interface, class F>
bool SendEvent(const SceneObject& target, F&& call) {
  std::vector<Ref<Interface>> receivers;
  for (const auto& component : target.Components())
    if (auto* found = component->IsEnabled() ? dynamic_cast<Interface*>(component.get()) : nullptr)
      receivers.push_back(Ref<Interface>(found, component.get()));
  for (const auto& receiver : receivers) {
    if (!receiver) continue;
    try {
      call(*receiver);
    } catch (...) {
      LogCurrentException(__PRETTY_FUNCTION__);
    }
  }
  return !receivers.empty();
}

}  // namespace Engine
