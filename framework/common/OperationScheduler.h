#pragma once
#include <deque>
#include <mutex>
#include <vector>

#include "framework/common/KorvoSingleton.h"
#include "framework/common/Operation.h"

namespace Korvo {

// What all schedulers have in common: operations wait in their order, some are active at a time and updated once a
// frame. Operations may enqueue others or cancel all from inside their own calls.
class OperationQueue {
 protected:
  void Add(const Ptr<BasicOperation>& operation);
  void EndAll();
  void Limit(int value);

  std::atomic<int> maxConcurrent =
      0;  // 0: no limit. Constructors of schedulers set it here, as there is no Instance() yet.
  std::atomic<bool> paused = false;

 private:
  void Update();
  static bool Step(BasicOperation& operation);  // false once it is over
  // What the operation throws becomes its error.
  static bool Try(BasicOperation& operation, void (BasicOperation::*call)());
  Routine Run();

  std::recursive_mutex mutex;
  std::deque<Ptr<BasicOperation>> waiting;
  std::vector<Ptr<BasicOperation>> active;
  bool isUpdating = false;
  std::atomic<bool> isRunning = false;
};

// One scheduler for each kind of work: class DownloadScheduler : public OperationScheduler<DownloadScheduler> {};
// Safe from any thread.
template <class T>
class OperationScheduler : public KorvoSingleton<T>, protected OperationQueue {
 public:
  // Prepares the operation and, on the main thread, gives it its first update at once when there is room for it. An
  // operation that was enqueued before is left alone until it is reset.
  static void Enqueue(const Ptr<BasicOperation>& operation) { Self().Add(operation); }
  static void CancelAll() { Self().EndAll(); }

  static int MaxConcurrent() { return Self().maxConcurrent; }
  static void SetMaxConcurrent(int value) { Self().Limit(value); }
  // A paused scheduler neither updates nor admits anything, and loses nothing.
  static bool Paused() { return Self().paused; }
  static void SetPaused(bool value) { Self().paused = value; }

 private:
  static OperationScheduler& Self() { return KorvoSingleton<T>::Instance(); }
};

class DefaultOperationScheduler : public OperationScheduler<DefaultOperationScheduler> {};

}  // namespace Korvo
