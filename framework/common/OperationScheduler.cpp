/*
 * Takes operations from waiting through active to done. Add prepares and queues them; Update steps
 * the active ones, then admits waiting ones in order while there is room, and Run repeats it every
 * frame. The mutex is recursive because operations may call back into the queue from their own
 * steps.
 */
#include "framework/common/OperationScheduler.h"

#include "engine/core/Frame.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

bool OperationQueue::Try(BasicOperation& operation, void (BasicOperation::*call)()) {
  try {
    (operation.*call)();
    return true;
  } catch (...) {
    if (!operation.Error()) operation.SetError(std::current_exception());
    return false;
  }
}

void OperationQueue::Add(const Ptr<BasicOperation>& operation) {
  if (operation->state != OperationState::Unused) return;
  if (!operation->IsDone()) Try(*operation, &BasicOperation::Prepare);
  if (operation->IsDone()) {
    operation->state = OperationState::Done;
    return;
  }
  {
    std::lock_guard lock(mutex);
    operation->state = OperationState::Waiting;
    waiting.push_back(operation);
  }
  const auto keepRunning = [this] {
    if (!isRunning.exchange(true)) KorvoCoroutine::Process(Run());
  };
  if (MainThread::IsCurrent()) {
    Update();
    keepRunning();
  } else if (!isRunning) {
    KorvoCoroutine::RunInMainThread(keepRunning);
  }
}

Routine OperationQueue::Run() {
  for (;;) {
    co_await NextFrame();
    Update();
  }
}

bool OperationQueue::Step(BasicOperation& operation) {
  return Try(operation, &BasicOperation::Update) && !operation.IsDone();
}

void OperationQueue::Update() {
  // An Add from inside a step ends here: it has only appended to waiting, so the loop over active
  // isn't disturbed, and the admitting loop finds the newcomer.
  if (isUpdating || paused) return;
  std::lock_guard lock(mutex);
  isUpdating = true;
  for (const auto& operation : active)
    if (!Step(*operation)) operation->state = OperationState::Done;
  std::erase_if(active, [](const auto& operation) { return operation->state == OperationState::Done; });

  // An operation that ends in its first step takes no room: with a limit of 2 and one active, the
  // next one is tried at once.
  while (!waiting.empty() && (maxConcurrent == 0 || std::ssize(active) < maxConcurrent)) {
    const auto operation = waiting.front();
    waiting.pop_front();
    const bool isOpen = Step(*operation);
    operation->state = isOpen ? OperationState::Active : OperationState::Done;
    if (isOpen) active.push_back(operation);
  }
  isUpdating = false;
}

void OperationQueue::EndAll() {
  std::lock_guard lock(mutex);
  // Taken out before the calls, so that what OnCancel enqueues isn't cancelled as well.
  const auto removed = std::exchange(waiting, {});
  const auto running = active;
  for (const auto& operation : removed) {
    Try(*operation, &BasicOperation::Cancel);
    // A waiting operation ends even if OnCancel refuses; a running one that refuses goes on.
    operation->SetResultStatus(OperationResultStatus::Cancelled);
    operation->state = OperationState::Done;
  }
  for (const auto& operation : running) Try(*operation, &BasicOperation::Cancel);
}

void OperationQueue::Limit(int value) {
  {
    std::lock_guard lock(mutex);
    if (value == maxConcurrent) return;
    maxConcurrent = value;
  }
  if (MainThread::IsCurrent()) Update();
}

}  // namespace Korvo
