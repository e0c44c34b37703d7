/*
 * Runs routines step by step for the components that started them. Start lists a task and takes
 * its first step at once; Step then goes through the list once per phase and resumes the tasks
 * whose innermost routine has finished waiting. Ending a task only sets a flag: it isn't resumed
 * again, but its coroutine frame stays until Sweep. The current task is kept aside during its
 * step, so that HandOverCurrent can give it another owner.
 */
#include "engine/core/Tasks.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Time.h"

namespace Engine {

namespace {
std::vector<std::unique_ptr<Task>>& All() {
  // Holds tasks by pointer, so that a Task& stays valid when a step starts others and the vector
  // grows.
  static auto& tasks = *new std::vector<std::unique_ptr<Task>>;
  return tasks;
}
int64_t currentPass = 0;
Task* current = nullptr;

// Sums of frame lengths miss the exact figure by a little.
constexpr double slack = 1e-6;
}  // namespace

Seconds::Seconds(double seconds) : end(Time::Now() + seconds - slack) {}
bool Seconds::IsOver() { return Time::Now() >= end; }
UnscaledSeconds::UnscaledSeconds(double seconds) : end(Time::UnscaledNow() + seconds - slack) {}
bool UnscaledSeconds::IsOver() { return Time::UnscaledNow() >= end; }

bool TaskHandle::IsRunning() const { return task && !task->HasEnded(); }
void TaskHandle::Stop() const {
  if (task) task->End();
}

void Task::Step() {
  frame = Time::FrameCount();
  pass = currentPass;
  isRunning = true;
  auto& root = routine.GetHandle().promise();
  // The old wait lies in the coroutine's frame and may be gone once it resumes; the next co_await
  // notes a new one.
  root.leaf->wait = nullptr;
  // Steps nest when a routine starts another task, so the outer one is put back afterwards.
  Task* const outer = std::exchange(current, this);
  root.leaf->self.resume();
  current = outer;
  isRunning = false;
  if (!routine.IsDone()) return;
  hasEnded = true;
  // An awaited routine's error is rethrown in its caller; only what leaves the outermost routine
  // arrives here.
  if (!root.error) return;
  try {
    std::rethrow_exception(root.error);
  } catch (...) {
    LogCurrentException(("task of " + (owner ? owner->Name() : std::string("a destroyed object"))).c_str());
  }
}

bool Task::CanGoOn(TaskPhase phase, int64_t now) const {
  if (hasEnded || isRunning || pass == now) return false;
  Wait* wait = routine.GetHandle().promise().leaf->wait;
  if ((wait ? wait->Phase() : TaskPhase::Update) != phase) return false;
  // A task that starts in frame 10 and awaits NextFrame is passed over by the update of frame 10
  // and goes on in frame 11.
  if (phase == TaskPhase::Update && frame == Time::FrameCount()) return false;
  return !wait || wait->IsOver();
}

TaskHandle Tasks::Start(Routine routine, Component& starter) {
  if (!routine) return {};
  SceneObject& owner = starter.GetObject();
  if (!owner.IsActive()) {
    Log::Warning("No task can start on the inactive object {}", owner.Name());
    return {};
  }
  All().push_back(std::make_unique<Task>(std::move(routine), starter));
  Task& task = *All().back();
  owner.hasTasks = true;
  TaskHandle handle{Ref<Task>(&task)};
  task.Step();
  return handle;
}

void Tasks::Step(TaskPhase phase) {
  const int64_t pass = ++currentPass;
  // Tasks that are started meanwhile have had their step.
  const size_t count = All().size();
  for (size_t i = 0; i < count; i++) {
    Task& task = *All()[i];
    try {
      if (task.CanGoOn(phase, pass)) task.Step();
    } catch (...) {  // from the condition that it waits for
      task.End();
      LogCurrentException("a task's condition");
    }
  }
}

void Tasks::EndAllOf(const SceneObject& owner) {
  for (const auto& task : All())
    if (task->owner == &owner) task->End();
}
void Tasks::EndAllOf(const Component& starter) {
  for (const auto& task : All())
    if (task->starter == &starter) task->End();
}

void Tasks::HandOverCurrent(Component& heir) {
  if (!current) return;
  current->starter = &heir;
  current->owner = &heir.GetObject();
  heir.GetObject().hasTasks = true;
}

void Tasks::Sweep() {
  std::vector<std::unique_ptr<Task>> ended;  // freeing one may start or end others
  auto& tasks = All();
  // Running tasks stay, as their coroutine frame is in use. The others leave the list first and
  // are freed on return, when `ended` goes.
  const auto first = std::stable_partition(tasks.begin(), tasks.end(),
                                           [](const auto& task) { return !task->hasEnded || task->isRunning; });
  ended.assign(std::make_move_iterator(first), std::make_move_iterator(tasks.end()));
  tasks.erase(first, tasks.end());
}

}  // namespace Engine
