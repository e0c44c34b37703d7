#pragma once
#include "engine/core/SceneObject.h"

namespace Engine {

// A routine that runs on a scene object.
class Task : public Object {
 public:
  Task(Routine routine, Ref<SceneObject> owner) : routine(std::move(routine)), owner(std::move(owner)) {}

  bool HasEnded() const { return hasEnded; }
  void End() { hasEnded = true; }

 private:
  friend class Tasks;
  void Step();
  bool CanGoOn(TaskPhase phase, int64_t pass) const;

  Routine routine;
  Ref<SceneObject> owner;
  int64_t frame = 0, pass = 0;  // of the last step
  bool isRunning = false;
  bool hasEnded = false;
};

class Tasks {
 public:
  static TaskHandle Start(Routine routine, SceneObject& owner);
  static void Step(TaskPhase phase);
  static void EndAllOf(const SceneObject& owner);
  // Frees the ended ones; never while a task runs.
  static void Sweep();
};

}  // namespace Engine
