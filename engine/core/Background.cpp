/*
 * Runs work on a small pool of detached threads, which is built at first use and never destroyed,
 * so that its mutex and queue outlast the threads. Add queues a piece of work and starts a thread
 * if too few are idle; each thread takes the oldest piece, runs it and waits again.
 */
#include "engine/core/Background.h"

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/core/Callback.h"
#include "engine/core/Work.h"

namespace Engine {

namespace {

class Pool {
 public:
  void Add(std::function<void()> work) {
    {
      std::lock_guard lock(mutex);
      // Queued before the test below, which counts it: with one idle thread 1 < 1 starts none,
      // while a second waiting piece starts another.
      waiting.push_back(std::move(work));
      // Threads are started as they are needed: most of the time one is enough.
      if (idle < waiting.size() && count < most) {
        count++;
        std::thread([this] { Run(); }).detach();
      }
    }
    condition.notify_one();
  }

 private:
  void Run() {
    for (;;) {
      std::function<void()> work;
      {
        std::unique_lock lock(mutex);
        idle++;
        condition.wait(lock, [this] { return !waiting.empty(); });
        idle--;
        work = std::move(waiting.front());
        waiting.pop_front();
      }
      // Runs outside the lock, so that other threads can add and take work meanwhile.
      Protect("work in the background", work);
    }
  }

  // hardware_concurrency may return 0 when it can't tell; that becomes 2.
  const unsigned most = std::clamp(std::thread::hardware_concurrency(), 2u, 4u);
  std::mutex mutex;
  std::condition_variable condition;
  std::deque<std::function<void()>> waiting;
  unsigned idle = 0, count = 0;
};

}  // namespace

void Background::Run(std::function<void()> work) {
  static auto& pool = *new Pool;
  pool.Add([work = std::move(work), underWay = Work("work in the background")] {
    underWay.AwaitTurn();
    work();
  });
}

}  // namespace Engine
