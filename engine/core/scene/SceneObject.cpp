/*
 * Builds, copies, switches and destroys the object tree. Whatever adds components does so under a
 * Builder, which collects them and runs their creation hooks once the outermost build is complete.
 * Activity flows from parent to child through UpdateActive, which wakes or disables the components
 * on the way. Destruction is queued by Destroy and carried out by BuryDead: EndTree runs the last
 * hooks, the dead move to a graveyard, and the memory is freed at the very end. As hooks can
 * change the tree at nearly any step, many loops here run by index or over a copy.
 */
#include "engine/core/scene/SceneObject.h"

#include <algorithm>

#include "engine/core/Frame.h"
#include "engine/core/Tasks.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"

namespace Engine {

namespace {

SceneObject::Dresser dresser = nullptr;

// Destroyed objects stay in memory until the end of the frame: their own methods may still be running.
std::vector<std::unique_ptr<SceneObject>>& Graveyard() {
  static auto& objects = *new std::vector<std::unique_ptr<SceneObject>>;
  return objects;
}
std::vector<std::unique_ptr<Component>>& ComponentGraveyard() {
  static auto& components = *new std::vector<std::unique_ptr<Component>>;
  return components;
}
// Refs rather than pointers: an entry that was destroyed in the meantime reads as none and is
// skipped.
std::vector<Ref<SceneObject>>& ToDestroy() {
  static auto& objects = *new std::vector<Ref<SceneObject>>;
  return objects;
}
std::vector<Ref<Component>>& ComponentsToDestroy() {
  static auto& components = *new std::vector<Ref<Component>>;
  return components;
}

}  // namespace

// Holds back all hooks until the outermost build is complete, then runs them, parents first.
struct SceneObject::Builder {
  // Builders nest, for instance when a field adds components of its own; only the one that brings
  // this back to 0 runs hooks.
  static inline int depth = 0;
  static inline std::vector<Component*> built;

  Builder() { depth++; }
  ~Builder() {
    if (--depth > 0) return;
    // The list is emptied first, so a hook that adds components starts a build of its own and has
    // them awake when AddComponent returns.
    for (auto* component : std::exchange(built, {}))
      if (component->object->isActive && !component->isCreated) component->Wake();
  }

  static void Build(Component& component) {
    for (auto* field = component.fields; field; field = field->Next()) field->Build(component);
    if (dresser) dresser(component);
  }
};

void SceneObject::SetDresser(Dresser value) { dresser = value; }

void SceneObject::Note(uint8_t changes) {
  notes |= changes;
  // An ancestor learns only that something inside changed, while Measures goes up as it is: Moved
  // | Measures, 9, becomes Inside | Measures, 10.
  const uint8_t above = (changes & ~Measures ? Inside : 0) | (changes & Measures);
  // Stops at the first ancestor that has these bits already, counting on those above it to have
  // them too. A pass that takes notes must therefore not clear an ancestor and leave the same bits
  // below it, or later changes there would not reach the top.
  for (auto* at = parent; at && (at->notes & above) != above; at = at->parent) at->notes |= above;
}

SceneObject::~SceneObject() {
  EndLife();
  for (auto* child : children) delete child;
}

SceneObject* SceneObject::Make(std::string name, SceneObject* parent, Scene* scene) {
  auto* object = new SceneObject(std::move(name));
  object->parent = parent;
  // Children find their scene through their root, so moving a subtree needs no update below its
  // top.
  object->scene = parent ? nullptr : scene;
  (parent ? parent->children : scene->roots).push_back(object);
  object->isActive = !parent || parent->isActive;
  object->Note(Everything);
  return object;
}

Ref<SceneObject> SceneObject::Create(std::string name, SceneObject* parent) {
  return Make(std::move(name), parent, parent ? nullptr : SceneManager::Active().Get());
}

Component* SceneObject::Attach(const ComponentType& type) {
  components.emplace_back(type.create());
  Component* component = components.back().get();
  component->object = this;
  component->type = &type;
  // Needs a Builder in the caller; its end is what wakes the component.
  Builder::built.push_back(component);
  Note(Parts | Measures);
  return component;
}

Component* SceneObject::AddComponent(const ComponentType& type) {
  // Ends when the function returns. Outside any other build the hooks have then run by the time
  // the caller has the component.
  Builder builder;
  Component* component = Attach(type);
  Builder::Build(*component);
  return component;
}

void SceneObject::Populate(Scene& scene, const std::vector<const ComponentType*>& roots) {
  // Spans all roots, so the first hook already finds every root of the scene in place.
  Builder builder;
  for (const auto* type : roots) Make(std::string(SimpleName(type->name)), nullptr, &scene)->AddComponent(*type);
}

Ref<SceneObject> SceneObject::Build(std::string name, const ComponentType& root, SceneObject* parent) {
  SceneObject* object = Make(std::move(name), parent, parent ? nullptr : SceneManager::Active().Get());
  object->AddComponent(root);
  return object;
}

SceneObject* SceneObject::CopyTree(const SceneObject& original, std::string name, SceneObject* parent,
                                   std::vector<std::pair<Component*, const Component*>>& copies) {
  SceneObject* copy = Make(std::move(name), parent, parent ? nullptr : SceneManager::Active().Get());
  copy->transform.CopyFrom(original.transform);
  copy->tag = original.tag;
  copy->isActiveSelf = original.isActiveSelf;
  // Make has set isActive from the parent; the copied switch can only narrow it. No hooks are due
  // here, as the components are not created yet.
  copy->isActive = copy->isActive && copy->isActiveSelf;
  for (const auto& component : original.components) {
    Component* made = copy->Attach(component->Type());
    made->isEnabled = component->isEnabled;
    copies.emplace_back(made, component.get());
  }
  for (auto* child : original.children) CopyTree(*child, child->name, copy, copies);
  return copy;
}

Ref<SceneObject> SceneObject::Instantiate(const SceneObject& original, SceneObject* parent) {
  // Declared first and so destroyed last: OnCopied runs before OnCreate of the copies.
  Builder builder;
  std::vector<std::pair<Component*, const Component*>> copies;
  SceneObject* copy = CopyTree(original, original.name + "(Clone)", parent, copies);
  // The fields find the copied children by their names.
  for (const auto& [made, from] : copies) {
    auto* source = from->Fields();
    // Both components are of one class, so their field lists have the same order and can be walked
    // in step. The dresser is not called for copies; OnCopied takes over the looks instead.
    for (auto* field = made->Fields(); field; field = field->Next(), source = source->Next()) {
      field->CopyFrom(*source);
      field->Build(*made);
    }
  }
  // A component may throw away parts that came along, and all that is on them.
  for (const auto& [made, from] : copies)
    if (Ref(made)) Protect("the copy of a component", [made = made, from = from] { made->OnCopied(*from); });
  return copy;
}

void SceneObject::ForEachRoot(const std::function<bool(SceneObject&)>& visit) {
  const auto visitAll = [&](const std::vector<SceneObject*>& roots) {
    // By index, as the visitor may add roots while the list is walked.
    for (size_t i = 0; i < roots.size(); i++)
      if (!visit(*roots[i])) return false;
    return true;
  };
  for (const auto& scene : SceneManager::Loaded())
    if (!visitAll(scene->Roots())) return;
  visitAll(SceneManager::Kept().Roots());
}

namespace {
Ref<SceneObject> FindActive(SceneObject& at, std::string_view path) {
  if (!at.IsActive()) return {};
  const auto slash = path.find('/');
  if (at.Name() == path.substr(0, slash)) {
    // For "Door/Handle" an object named "Door" is asked for its child "Handle". If that is absent
    // or inactive, the search goes on below this object.
    const auto found = slash == path.npos ? Ref(&at) : at.Child(path.substr(slash + 1));
    if (found && found->IsActive()) return found;
  }
  for (auto* child : at.Children())
    if (auto found = FindActive(*child, path)) return found;
  return {};
}
}  // namespace

Ref<SceneObject> SceneObject::Find(std::string_view path) {
  Ref<SceneObject> found;
  ForEachRoot([&](SceneObject& root) {
    found = FindActive(root, path);
    return !found;
  });
  return found;
}

Ref<SceneObject> SceneObject::Child(std::string_view path) const {
  const auto slash = path.find('/');
  const auto first = path.substr(0, slash);
  // The first child of that name decides: when the rest of the path is not found below it, later
  // siblings of the same name are not tried. Inactive children count.
  for (auto* child : children)
    if (child->name == first)
      return slash == path.npos ? Ref<SceneObject>(child) : child->Child(path.substr(slash + 1));
  return {};
}

void SceneObject::SetActive(bool value) {
  isActiveSelf = value;
  UpdateActive();
}

void SceneObject::UpdateActive() {
  // A buried object can never become active again, whatever its own switch says.
  const bool value = isActiveSelf && !isBuried && (!parent || parent->isActive);
  if (value == isActive) return;
  isActive = value;
  Note(Everything);
  if (!value && hasTasks) Tasks::EndAllOf(*this);
  // Those that are being built get their hooks when everything is there.
  for (size_t i = 0; i < components.size() && isActive == value; i++) {
    if (Builder::depth != 0 && !components[i]->isCreated) continue;
    if (value)
      components[i]->Wake();
    else
      components[i]->Disable();
  }
  // A copy, since hooks may move children; one that has left for another parent is skipped, as its
  // state follows that parent now.
  const auto snapshot = children;
  for (auto* child : snapshot)
    if (isActive == value && child->parent == this) child->UpdateActive();
}

void SceneObject::Detach() {
  // Leaves parent and scene as they were; the caller must set them and enter the object in a list
  // again.
  auto& siblings = parent ? parent->children : scene->roots;
  siblings.erase(std::find(siblings.begin(), siblings.end(), this));
  if (parent) parent->Note(Inside | Measures);
}

void SceneObject::SetParent(SceneObject* value, bool keepWorldPosition) {
  if (value == parent) {
    SetAsLastSibling();
    return;
  }
  // IsChildOf includes the object itself, so this also refuses making an object its own parent.
  if (value && value->IsChildOf(*this)) throw std::logic_error("An object can't stand below itself: " + name);
  if (isBuried || (value && value->isBuried)) throw std::logic_error("A destroyed object stays where it is: " + name);
  // Place, depth and scene are read while the old parents are still linked, as all three depend on
  // them.
  const Vector2 position = transform.WorldPosition();
  const float depth = transform.DepthAbove() + transform.depth;
  Scene* newScene = value ? nullptr : GetScene();
  Detach();
  parent = value;
  scene = newScene;
  (parent ? parent->children : scene->roots).push_back(this);
  transform.AreaChanged();
  if (keepWorldPosition) {
    transform.SetWorldPosition(position);
    // Keeps the total depth: with 3 above and 2 of its own the total is 5, and below a parent that
    // gives 1 its own becomes 4.
    transform.depth = depth - transform.DepthAbove();
  }
  UpdateActive();
}

int SceneObject::SiblingIndex() const {
  const auto& siblings = parent ? parent->children : scene->roots;
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
  auto& siblings = parent ? parent->children : scene->roots;
  Detach();
  // The index counts without the object itself, which is already out: moving A to 1 in A, B, C
  // gives B, A, C. Large values are cut to the end, which SetAsLastSibling relies on.
  siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
}

bool SceneObject::IsChildOf(const SceneObject& other) const {
  for (auto* at = this; at; at = at->parent)
    if (at == &other) return true;
  return false;
}

Scene* SceneObject::GetScene() const {
  auto* at = this;
  while (at->parent) at = at->parent;
  return at->scene;
}

void SceneObject::KeepAcrossScenes() {
  // Goes through SetParent to keep the world position; the object is then a root of its old scene
  // and only changes lists.
  if (parent) SetParent(nullptr);
  Detach();
  scene = &SceneManager::Kept();
  scene->roots.push_back(this);
}

void SceneObject::Destroy() {
  if (isDying) return;
  isDying = true;
  ToDestroy().push_back(this);
}

void SceneObject::DestroyNow() {
  if (isBuried) return;
  // The hooks run while the object still stands in its place. A hook that destroys it again is
  // stopped by isBuried, so it enters the graveyard once, with its children still attached.
  EndTree();
  Detach();
  Graveyard().emplace_back(this);
}

void SceneObject::Destroy(Component& component) { ComponentsToDestroy().push_back(&component); }

// Runs the disable hooks, then the destruction hooks; after them every Ref into the tree reads as none. What the hooks
// add to the tree never becomes active and goes with it.
void SceneObject::EndTree() {
  // Only the top is marked at first, which is enough for UpdateActive to switch off the whole tree
  // below it.
  isBuried = true;
  UpdateActive();
  std::vector<SceneObject*> tree{this};
  // The list grows while it is walked, which puts parents before their children.
  for (size_t i = 0; i < tree.size(); i++) {
    tree[i]->isBuried = tree[i]->isDying = true;
    tree.insert(tree.end(), tree[i]->children.begin(), tree[i]->children.end());
  }
  for (auto* object : tree)
    for (size_t i = 0; i < object->components.size(); i++) object->components[i]->End();
  // Only after all destruction hooks, so these can still reach every object of the tree through a
  // Ref.
  for (auto* object : tree) object->EndLife();
}

void SceneObject::BuryDead() {
  for (const auto& each : std::exchange(ComponentsToDestroy(), {})) {
    Component* component = each.Get();
    if (!component) continue;
    component->End();
    auto& siblings = component->object->components;
    // Looked up after End, as its hooks may have added components and moved the entries.
    const auto at = std::find_if(siblings.begin(), siblings.end(), [&](auto& c) { return c.get() == component; });
    component->object->Note(Parts | Measures);
    ComponentGraveyard().push_back(std::move(*at));
    siblings.erase(at);
  }
  // Destruction hooks may destroy more.
  while (!ToDestroy().empty())
    for (const auto& object : std::exchange(ToDestroy(), {}))
      if (object) object->DestroyNow();
  Tasks::Sweep();
  // Freed last, when no hook of this pass is still running; deleting an object deletes its
  // children with it.
  std::exchange(Graveyard(), {}).clear();
  std::exchange(ComponentGraveyard(), {}).clear();
}

}  // namespace Engine
