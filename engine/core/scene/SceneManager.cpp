/*
 * Turns registered names into live scenes and prefab objects. Load only queues a request;
 * ActivateLoaded later takes it up and Show creates the scene, fills it through
 * SceneObject::Populate and tells SceneLoaded. Unload goes the other way in two steps: it hides
 * the scene and switches its objects off at once, and DropUnloaded removes what is left and tells
 * SceneUnloaded. The isUnloading flag ties the two together, as look-ups pass over a scene that
 * carries it.
 */
#include "engine/core/scene/SceneManager.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/core/Log.h"
#include "engine/core/Tasks.h"
#include "engine/core/scene/SceneDouble.h"

namespace Engine {

namespace {

// Created on first use and never deleted, like the other registries here: static initialisers in
// other files register before main, in no fixed order between files.
std::map<std::string, std::vector<const ComponentType*>, std::less<>>& KnownScenes() {
  static auto& scenes = *new std::map<std::string, std::vector<const ComponentType*>, std::less<>>;
  return scenes;
}
std::set<std::string>& DoubledScenes() {
  static auto& names = *new std::set<std::string>;
  return names;
}
std::map<std::string, const ComponentType*, std::less<>>& KnownPrefabs() {
  static auto& prefabs = *new std::map<std::string, const ComponentType*, std::less<>>;
  return prefabs;
}

std::vector<std::unique_ptr<Scene>>& LoadedScenes() {
  static auto& scenes = *new std::vector<std::unique_ptr<Scene>>;
  return scenes;
}
std::vector<std::shared_ptr<SceneLoad::State>>& Loads() {
  static auto& loads = *new std::vector<std::shared_ptr<SceneLoad::State>>;
  return loads;
}
Ref<Scene> active;

}  // namespace

bool SceneLoad::IsDone() const { return state->isDone; }
bool SceneLoad::HasFailed() const { return state->hasFailed; }
void SceneLoad::AllowActivation(bool value) { state->isAllowed = value; }
void SceneLoad::SetPriority(int value) { state->priority = value; }
Ref<Scene> SceneLoad::GetScene() const { return state->scene; }

bool SceneManager::Register(const char* name, const ComponentType& root) {
  // Roots of one name add up, unless a double holds the name. Together with the replacing
  // assignment in RegisterSceneDouble this makes the double win whichever of the two registers
  // first.
  if (!DoubledScenes().contains(name)) KnownScenes()[name].push_back(&root);
  return true;
}
bool RegisterSceneDouble(const char* name, const ComponentType& root) {
  DoubledScenes().insert(name);
  KnownScenes()[name] = {&root};
  return true;
}
bool SceneManager::IsKnown(std::string_view name) { return KnownScenes().contains(name); }

Scene& SceneManager::Kept() {
  static Scene& kept = *new Scene("kept across scenes");
  return kept;
}

SceneLoad SceneManager::Load(std::string name, LoadMode mode) {
  auto state = std::make_shared<SceneLoad::State>();
  state->name = std::move(name);
  state->mode = mode;
  if (IsKnown(state->name)) {
    Loads().push_back(state);
  } else {
    Log::Error("There is no scene \"{}\"", state->name);
    // Done as well as failed, so a task that awaits this load goes on without waiting.
    state->isDone = state->hasFailed = true;
  }
  return SceneLoad(state);
}

void SceneManager::ActivateLoaded() {
  // Those that this frame has asked for appear in the next one at the earliest.
  auto ready = Loads();
  std::erase_if(ready, [](const auto& load) { return load->frame == Time::FrameCount(); });
  // Stable, so equal priorities keep the order of the requests: priorities 0, 5, 0 give the
  // second, the first, then the third.
  std::stable_sort(ready.begin(), ready.end(), [](auto& a, auto& b) { return a->priority > b->priority; });
  for (const auto& load : ready) {
    load->isReady = true;
    // Stays in the queue and is looked at again on the next call.
    if (!load->isAllowed) continue;
    // Taken out before Show, whose hooks may call Load and change the queue; the loop itself runs
    // over a copy.
    std::erase(Loads(), load);
    Show(*load);
    // Inside the loop, so that tasks awaiting this scene go on before the next one is shown.
    Tasks::Step(TaskPhase::Load);
  }
}

void SceneManager::Show(SceneLoad::State& load) {
  if (load.mode == LoadMode::Replace)
    for (const auto& scene : Loaded()) Unload(scene);
  LoadedScenes().emplace_back(new Scene(load.name));
  Scene& scene = *LoadedScenes().back();
  load.scene = &scene;
  // Set before the objects are made: what their creation hooks create without a parent becomes a
  // root of the active scene. After Replace there is normally no active scene left, so the new one
  // takes over.
  if (!active) active = &scene;
  SceneObject::Populate(scene, KnownScenes().find(load.name)->second);
  load.isDone = true;
  SceneLoaded()(load.name);
}

Event<const std::string&>& SceneManager::SceneLoaded() {
  static auto& event = *new Event<const std::string&>;
  return event;
}
Event<const std::string&>& SceneManager::SceneUnloaded() {
  static auto& event = *new Event<const std::string&>;
  return event;
}

void SceneManager::Unload(const Ref<Scene>& scene) {
  if (!scene || scene->isUnloading) return;
  // Set first, so that Loaded no longer offers this scene as the next active one and a hook that
  // unloads it again returns at once.
  scene->isUnloading = true;
  if (active == scene) {
    active = nullptr;
    if (const auto loaded = Loaded(); !loaded.empty()) active = loaded.front();
  }
  // A copy, as the disable hooks may add, move or remove roots.
  const auto roots = scene->roots;
  for (auto* root : roots) {
    root->SetActive(false);
    root->Destroy();
  }
}

bool SceneManager::Unload(std::string_view name) {
  const auto scene = Get(name);
  Unload(scene);
  return static_cast<bool>(scene);
}

void SceneManager::DropUnloaded() {
  // What has become a root while the others went.
  for (const auto& scene : LoadedScenes())
    while (scene->isUnloading && !scene->roots.empty()) scene->roots.back()->DestroyNow();
  // The names outlive the scenes, and listeners are told only after the list is settled, so they
  // may load or unload in turn.
  std::vector<std::string> gone;
  std::erase_if(LoadedScenes(), [&](const auto& scene) {
    if (scene->isUnloading) gone.push_back(scene->name);
    return scene->isUnloading;
  });
  for (const auto& name : gone) SceneUnloaded()(name);
}

std::vector<Ref<Scene>> SceneManager::Loaded() {
  std::vector<Ref<Scene>> scenes;
  for (const auto& scene : LoadedScenes())
    if (!scene->isUnloading) scenes.emplace_back(scene.get());
  return scenes;
}

Ref<Scene> SceneManager::Get(std::string_view name) {
  for (const auto& scene : LoadedScenes())
    if (!scene->isUnloading && scene->name == name) return scene.get();
  return {};
}

// The kept scene steps in when none is active, so a new root has a scene to stand in.
Ref<Scene> SceneManager::Active() { return active ? active : Ref<Scene>(&Kept()); }

void SceneManager::SetActive(const Ref<Scene>& scene) {
  if (scene && !scene->isUnloading) active = scene;
}

bool Prefabs::Register(const char* path, const ComponentType& root) {
  KnownPrefabs()[path] = &root;
  return true;
}
bool Prefabs::IsKnown(std::string_view path) { return KnownPrefabs().contains(path); }

Ref<SceneObject> Prefabs::Instantiate(std::string_view path, SceneObject* parent) {
  const auto found = KnownPrefabs().find(path);
  if (found == KnownPrefabs().end()) {
    Log::Error("There is no prefab \"{}\"", path);
    return {};
  }
  // "ui/menu/Button" gives "Button(Clone)". Without a slash rfind returns npos, which wraps to 0
  // when 1 is added, and the whole path is the name.
  const auto name = path.substr(path.rfind('/') + 1);
  return SceneObject::Build(std::string(name) + "(Clone)", *found->second, parent);
}

}  // namespace Engine
