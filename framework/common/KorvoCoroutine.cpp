/*
 * Feeds work to the main thread once a frame, from two queues that any thread may fill. Each
 * update first starts at most one sequenced routine through Process, then runs the actions that
 * were waiting. A queue is locked only while an item goes in or out, so running work may post
 * more. Tasks tied to a scene object get a component there that stops them.
 */
#include "framework/common/KorvoCoroutine.h"

#include <deque>
#include <mutex>

#include "engine/core/Log.h"
#include "engine/core/Time.h"

namespace Korvo {

namespace {

struct Posted {
  std::function<void()> action;
  KorvoCoroutine::Origin origin;
};
struct Sequenced {
  Routine routine;
  std::function<void()> onFinish;
};

// First in, first out, from any thread.
template <class T>
class Queue {
 public:
  void Push(T item) {
    std::lock_guard lock(mutex);
    items.push_back(std::move(item));
  }
  std::optional<T> Pop() {
    std::lock_guard lock(mutex);
    if (items.empty()) return {};
    std::optional<T> first(std::move(items.front()));
    items.pop_front();
    return first;
  }
  size_t Count() {
    std::lock_guard lock(mutex);
    return items.size();
  }

 private:
  std::mutex mutex;
  std::deque<T> items;
};

Queue<Posted>& MainThreadActions() {
  static auto& actions = *new Queue<Posted>;
  return actions;
}
Queue<Sequenced>& SequencedRoutines() {
  static auto& routines = *new Queue<Sequenced>;
  return routines;
}

// Ends a task on the host when the scene object that it was started for is destroyed.
class AttachedCoroutine : public Component {
 public:
  TaskHandle coroutine;
  ~AttachedCoroutine() override { coroutine.Stop(); }  // an object that was never active has no destruction hook

 protected:
  void OnDestroy() override { coroutine.Stop(); }
};

}  // namespace

TaskHandle KorvoCoroutine::Attach(SceneObject& owner, TaskHandle task) {
  // A task that already ended inside Process needs no component.
  if (task.IsRunning()) owner.AddComponent<AttachedCoroutine>()->coroutine = task;
  return task;
}

TaskHandle KorvoCoroutine::OnNextFrame(std::function<void()> action, Origin origin) {
  return Process(Until([start = Time::Now()] { return Time::Now() > start; }), std::move(action), origin);
}

void KorvoCoroutine::RunInMainThread(std::function<void()> action, Origin origin) {
  if (KorvoRootObject::IsInMainThread()) {
    // What the action throws here reaches the caller; a posted one has its exception logged in
    // OnUpdate.
    action();
  } else {
    MainThreadActions().Push({std::move(action), origin});
  }
}

void KorvoCoroutine::OnUpdate() {
  SequencedCoroutine::StartNext();
  // Those that are posted meanwhile wait for the next frame.
  for (size_t left = MainThreadActions().Count(); left > 0; left--) {
    // The count is taken once: if the first of three posts another, three run and one stays.
    const auto posted = MainThreadActions().Pop();
    try {
      posted->action();
    } catch (...) {
      // Caught for each action, so that one failure doesn't keep the rest from running.
      LogFailure("an action for the main thread", posted->origin);
    }
  }
}

void KorvoCoroutine::LogFailure(const char* what, const Origin& origin) {
  LogCurrentException(fmt::format("{} from {}:{}", what, origin.file_name(), origin.line()).c_str());
}

void SequencedCoroutine::Enqueue(Routine routine, std::function<void()> onFinish) {
  SequencedRoutines().Push({std::move(routine), std::move(onFinish)});
}

void SequencedCoroutine::StartNext() {
  auto next = SequencedRoutines().Pop();
  // An empty routine is dropped without its onFinish, yet uses up this frame's turn.
  if (next && next->routine) KorvoCoroutine::Process(std::move(next->routine), std::move(next->onFinish));
}

Routine CoroutineUtil::WaitAndExecute(double seconds, std::function<void()> callback) {
  // The callback is a by-value parameter, so the coroutine keeps it through the wait.
  co_await Seconds(seconds);
  callback();
}

}  // namespace Korvo
