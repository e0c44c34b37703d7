#pragma once
#include <source_location>

#include "framework/common/SceneSingleton.h"

namespace Korvo {

// The host of tasks that live on when scenes go, and the way for other threads to get work done on the main thread.
class KorvoCoroutine : public SceneSingleton<KorvoCoroutine> {
 public:
  using Origin = std::source_location;

  // Makes the host; the start-up does this before anything posts to it.
  static void Initialize() { Instance(); }

  // Runs the work as a task and calls onFinish when it has ended, which may be before Process returns. What the work or
  // onFinish throws is logged with the place that called Process, and ends the task. The work is one of:
  //   Process(LoadCards(), [] { … });            a routine
  //   Process(CountCards(), [](int count) { … }) a routine that returns a value
  //   Process(Seconds(2), [] { … })              anything else that stands behind co_await
  //   Process(request, [](auto& request) { … })  a Ptr to something with IsDone(); none counts as done
  template <class Work, class Finish = std::nullptr_t>
  static TaskHandle Process(Work work, Finish onFinish = {}, Origin origin = Origin::current()) {
    return Instance().StartTask(Run(std::move(work), std::move(onFinish), origin));
  }
  // The same, until the owner is destroyed: the task then ends without calling onFinish.
  template <class Work, class Finish = std::nullptr_t>
  static TaskHandle Process(SceneObject& owner, Work work, Finish onFinish = {}, Origin origin = Origin::current()) {
    return Attach(owner, Process(std::move(work), std::move(onFinish), origin));
  }

  // Waits for the next frame in which game time runs.
  static TaskHandle OnNextFrame(std::function<void()> action, Origin origin = Origin::current());

  // At once when called on the main thread, else in the next frame. Actions run in the order in which they were posted.
  static void RunInMainThread(std::function<void()> action, Origin origin = Origin::current());

 protected:
  void OnUpdate() override;

 private:
  template <class Work, class Finish>
  static Routine Run(Work work, Finish onFinish, Origin origin);
  template <class Finish, class... Results>
  static void Call(Finish& onFinish, Results&&... results);
  static TaskHandle Attach(SceneObject& owner, TaskHandle task);
  static void LogFailure(const char* what, const Origin& origin);
};

// Starts routines in their order, one a frame. They run side by side. Safe from any thread.
class SequencedCoroutine {
 public:
  static void Enqueue(Routine routine, std::function<void()> onFinish = {});

 private:
  friend class KorvoCoroutine;
  static void StartNext();
};

namespace CoroutineUtil {
Routine WaitAndExecute(double seconds, std::function<void()> callback);
}

template <class Work, class Finish>
Routine KorvoCoroutine::Run(Work work, Finish onFinish, Origin origin) {
  try {
    if constexpr (requires { work->IsDone(); }) {
      if (work) co_await Until([&] { return work->IsDone(); });
      Call(onFinish, work);
    } else if constexpr (std::is_invocable_v<Finish&> || std::is_null_pointer_v<Finish>) {
      co_await work;
      Call(onFinish);
    } else {
      Call(onFinish, co_await work);
    }
  } catch (...) {
    LogFailure("a task", origin);
  }
}

template <class Finish, class... Results>
void KorvoCoroutine::Call(Finish& onFinish, Results&&... results) {
  if constexpr (requires { onFinish == nullptr; }) {
    if (onFinish == nullptr) return;
  }
  if constexpr (std::is_invocable_v<Finish&, Results...>) {
    onFinish(std::forward<Results>(results)...);
  } else if constexpr (std::is_invocable_v<Finish&>) {
    onFinish();
  }
}

}  // namespace Korvo
