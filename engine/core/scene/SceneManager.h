#pragma once
#include "engine/core/Time.h"
#include "engine/core/scene/SceneObject.h"

// A scene whose root carries this component; several for one name give several roots. Stands in the class's .cpp.
#define SCENE(name, ...)                                                \
  [[maybe_unused]] static const bool ENGINE_UNIQUE(sceneIsRegistered) = \
      ::Engine::SceneManager::Register(name, ::Engine::ComponentType::Of<__VA_ARGS__>())
// An object that can be made by its path; it is named by the path's last word.
#define PREFAB(path, ...)                                                \
  [[maybe_unused]] static const bool ENGINE_UNIQUE(prefabIsRegistered) = \
      ::Engine::Prefabs::Register(path, ::Engine::ComponentType::Of<__VA_ARGS__>())
#define ENGINE_UNIQUE_JOIN(name, number) name##number
#define ENGINE_UNIQUE_WITH(name, number) ENGINE_UNIQUE_JOIN(name, number)
#define ENGINE_UNIQUE(name) ENGINE_UNIQUE_WITH(name, __COUNTER__)

namespace Engine {

// A loaded scene. A Ref to it is the handle that tells apart two scenes of one name.
class Scene : public Object {
 public:
  const std::string& Name() const { return name; }
  const std::vector<SceneObject*>& Roots() const { return roots; }

 private:
  friend class SceneManager;
  friend class SceneObject;
  explicit Scene(std::string name) : name(std::move(name)) {}

  std::string name;
  std::vector<SceneObject*> roots;
  bool isUnloading = false;
};

enum class LoadMode { Additive, Replace };

// A load under way. The scene appears at the beginning of a frame, as soon as its activation is allowed; the task that
// awaits the load goes on in that same moment, after the new objects' creation hooks and before their start hooks.
class SceneLoad {
 public:
  bool IsDone() const;     // also when it failed
  bool HasFailed() const;  // no scene of that name
  void AllowActivation(bool value);
  void SetPriority(int value);  // of several loads that are ready in one frame, the highest goes first
  Ref<Scene> GetScene() const;

  class Waiting;
  Waiting operator co_await() const;

  struct State {
    std::string name;
    LoadMode mode{};
    int priority = 0;
    int64_t frame = Time::FrameCount();  // in which it was asked for
    bool isAllowed = true, isReady = false, isDone = false, hasFailed = false;
    Ref<Scene> scene;
  };
  explicit SceneLoad(std::shared_ptr<State> state) : state(std::move(state)) {}

 private:
  std::shared_ptr<State> state;
};

class SceneLoad::Waiting final : public WaitFor<Waiting> {
 public:
  explicit Waiting(const SceneLoad& load) : load(load) {}
  bool await_ready() const { return load.IsDone(); }
  bool IsOver() override { return load.IsDone(); }
  TaskPhase Phase() const override { return TaskPhase::Load; }

 private:
  SceneLoad load;
};
inline SceneLoad::Waiting SceneLoad::operator co_await() const { return Waiting(*this); }

class SceneManager {
 public:
  static bool Register(const char* name, const ComponentType& root);
  static bool IsKnown(std::string_view name);

  // Replacing unloads every loaded scene in the moment the new one appears.
  static SceneLoad Load(std::string name, LoadMode mode = LoadMode::Additive);
  // Unloading hides the scene from every look-up and switches its objects off at once; they are destroyed at the end of
  // the frame. Repeating it does no harm. By name: the first one loaded.
  static void Unload(const Ref<Scene>& scene);
  static bool Unload(std::string_view name);

  static std::vector<Ref<Scene>> Loaded();  // in load order
  static Ref<Scene> Get(std::string_view name);
  static Ref<Scene> Active();
  static void SetActive(const Ref<Scene>& scene);

  // Told with the scene's name: when its objects have been created, and when they are gone.
  static Event<const std::string&>& SceneLoaded();
  static Event<const std::string&>& SceneUnloaded();

 private:
  friend class Frame;
  friend class SceneObject;
  static void ActivateLoaded();
  static void DropUnloaded();
  static Scene& Kept();  // holds the objects that live across scenes
  static void Show(SceneLoad::State& load);
};

class Prefabs {
 public:
  static bool Register(const char* path, const ComponentType& root);
  static bool IsKnown(std::string_view path);
  // None, with a log line, when nothing is registered under the path.
  static Ref<SceneObject> Instantiate(std::string_view path, SceneObject* parent = nullptr);
  template <class T>
  static Ref<T> Instantiate(std::string_view path, SceneObject* parent = nullptr) {
    const auto object = Instantiate(path, parent);
    return object ? object->template GetComponent<T>() : Ref<T>();
  }
};

}  // namespace Engine
