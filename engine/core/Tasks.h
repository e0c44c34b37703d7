#pragma once
#include "engine/core/scene/SceneObject.h"

namespace Engine {

// A routine that runs for a component, on its object.
class Task : public Object {
 public:
  Task(Routine routine, Component& starter)
      : routine(std::move(routine)), starter(&starter), owner(&starter.GetObject()) {}

  bool HasEnded() const { return hasEnded; }
  void End() { hasEnded = true; }

 private:
  friend class Tasks;
  void Step();
  bool CanGoOn(TaskPhase phase, int64_t pass) const;

  Routine routine;
  Ref<Component> starter;
  Ref<SceneObject> owner;
  int64_t frame = 0, pass = 0;  // of the last step
  bool isRunning = false;
  bool hasEnded = false;
};

class Tasks {
 public:
  static TaskHandle Start(Routine routine, Component& starter);
  static void Step(TaskPhase phase);
  static void EndAllOf(const SceneObject& owner);
  static void EndAllOf(const Component& starter);
  // The task that is taking its step ends with that component and its object from now on, and no longer with its own.
  static void HandOverCurrent(Component& heir);
  // Frees the ended ones; never while a task runs.
  static void Sweep();
};

}  // namespace Engine
