#pragma once
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/core/Work.h"
#include "framework/common/SceneSingleton.h"

namespace Korvo {

// One thread in the background for database work. It runs one task at a time, in the order in which they were added
// from any thread, and pauses after each so that frames keep their pace. Disabling it lets the tasks that wait finish
// without pauses; from then on it is closed for good.
class SQLiteAsync : public SceneSingleton<SQLiteAsync> {
 public:
  using ErrorCallback = std::function<void(std::exception_ptr)>;

  // Calls the callback with what the task returned, in a frame on the main thread. What either of them throws goes to
  // errorCallback, on the main thread too.
  template <class Task, class Callback = std::nullptr_t>
  static void AddTaskAndMainThreadCallback(Task task, Callback callback = {}, ErrorCallback errorCallback = {}) {
    Instance().AddTask({Join(std::move(task), std::move(callback)), {}, std::move(errorCallback), true, {}});
  }
  // The same, but the callback runs on the worker, right after the task.
  template <class Task, class Callback = std::nullptr_t>
  static void AddTaskAndWorkerThreadCallback(Task task, Callback callback = {}, ErrorCallback errorCallback = {}) {
    Instance().AddTask({Join(std::move(task), std::move(callback)), {}, std::move(errorCallback), false, {}});
  }

  ~SQLiteAsync() override { Close(); }

 protected:
  void OnCreate() override;
  void OnUpdate() override { CallbackTasksInMainThread(); }
  void OnLateUpdate() override { CallbackTasksInMainThread(); }
  void OnDisable() override { Close(); }

 private:
  struct TaskInfo {
    std::function<std::function<void()>()> task;  // gives the callback, with the result in it
    std::function<void()> callback;
    ErrorCallback errorCallback;
    bool callbacksInMainThread;
    std::exception_ptr error;
    Engine::Work work{"a task of the store"};
  };

  template <class Task, class Callback>
  static std::function<std::function<void()>()> Join(Task task, Callback callback);

  void AddTask(TaskInfo task);
  void Work();
  static void Run(TaskInfo& task);
  void Close();
  void CallbackTasksInMainThread();
  Routine DeliverEveryFrame();

  std::mutex mutex;  // of the fields below
  std::deque<TaskInfo> waitQueue;
  std::deque<TaskInfo> doneQueueForMainThread;
  bool isClosed = false;

  std::condition_variable changed;
  std::thread worker;
};

template <class Task, class Callback>
std::function<std::function<void()>()> SQLiteAsync::Join(Task task, Callback callback) {
  using Result = std::invoke_result_t<Task&>;
  if constexpr (std::is_same_v<Callback, std::nullptr_t>) {
    return [task = std::move(task)]() mutable {
      task();
      return std::function<void()>();
    };
  } else {
    return [task = std::move(task), callback = std::move(callback)]() mutable -> std::function<void()> {
      if constexpr (std::is_void_v<Result>) {
        task();
        return std::move(callback);
      } else {
        return [callback = std::move(callback), result = task()]() mutable { callback(std::move(result)); };
      }
    };
  }
}

}  // namespace Korvo
