/*
 * Passes database tasks through two queues: waitQueue leads to the worker thread, and
 * doneQueueForMainThread brings back errors and main-thread callbacks. The mutex guards both
 * queues and isClosed, and is released while a task or callback runs.
 */
#include "framework/sqlite/SQLiteAsync.h"

#include "engine/core/Log.h"

namespace Korvo {

static constexpr std::chrono::milliseconds PauseAfterTask{100};

void SQLiteAsync::OnCreate() {
  SceneSingleton::OnCreate();
  worker = std::thread([this] { Work(); });
  StartTask(DeliverEveryFrame());
}

void SQLiteAsync::Close() {
  {
    const std::lock_guard lock(mutex);
    isClosed = true;
  }
  changed.notify_all();
  if (!worker.joinable()) return;
  Engine::Work::GiveTurn();
  worker.join();
}

void SQLiteAsync::AddTask(TaskInfo task) {
  const std::lock_guard lock(mutex);
  if (isClosed) return Log::Warning("A database task came after the end and is not run");
  waitQueue.push_back(std::move(task));
  changed.notify_all();
}

void SQLiteAsync::Work() {
  std::unique_lock lock(mutex);
  while (true) {
    changed.wait(lock, [this] { return isClosed || !waitQueue.empty(); });
    // Empty here means closed. Tasks still waiting at that point are run first.
    if (waitQueue.empty()) return;
    TaskInfo task = std::move(waitQueue.front());
    waitQueue.pop_front();

    lock.unlock();
    task.work.AwaitTurn();
    Run(task);
    lock.lock();
    task.work = {};
    if (task.callbacksInMainThread || task.error) doneQueueForMainThread.push_back(std::move(task));
    if (Engine::Work::IsWatched()) continue;  // frames that wait for the store have no pace to keep
    // A new task doesn't cut the pause short, but closing does. Once isClosed is set the wait
    // returns at once.
    changed.wait_for(lock, PauseAfterTask, [this] { return isClosed; });
  }
}

void SQLiteAsync::Run(TaskInfo& task) {
  try {
    task.callback = task.task();
    if (!task.callbacksInMainThread && task.callback) task.callback();
  } catch (...) {
    // An exception that left the thread's function would end the program, so it travels with the
    // task to the main thread.
    task.error = std::current_exception();
  }
}

void SQLiteAsync::CallbackTasksInMainThread() {
  while (IsEnabled()) {
    std::unique_lock lock(mutex);
    if (doneQueueForMainThread.empty()) return;
    const TaskInfo task = std::move(doneQueueForMainThread.front());
    doneQueueForMainThread.pop_front();
    lock.unlock();

    // The lock is already released, so a callback may add another task: AddTask takes the same
    // mutex, which can't be locked twice.
    std::exception_ptr error = task.error;
    try {
      if (!error && task.callback) task.callback();
    } catch (...) {
      error = std::current_exception();
    }
    if (!error) continue;
    if (task.errorCallback)
      task.errorCallback(error);
    else
      Protect("A database task", [&] { std::rethrow_exception(error); });
  }
}

Routine SQLiteAsync::DeliverEveryFrame() {
  while (true) {
    CallbackTasksInMainThread();
    co_await NextFrame();
  }
}

}  // namespace Korvo
