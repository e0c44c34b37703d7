#pragma once
#include <atomic>
#include <concepts>
#include <exception>
#include <optional>

#include "engine/core/Ptr.h"
#include "engine/core/Routine.h"
#include "framework/Korvo.h"

namespace Korvo {

enum class OperationState { Unused, Waiting, Active, Done };
enum class OperationResultStatus { Succeeded, Failed, Cancelled };

// Asynchronous work that a scheduler runs: prepared when it is enqueued, updated once a frame while it is active, over
// when it has a result. The work sets its result itself, from OnUpdate or from any callback and thread; the first
// result stays.
class BasicOperation {
 public:
  BasicOperation() = default;
  BasicOperation(const BasicOperation&) = delete;
  BasicOperation& operator=(const BasicOperation&) = delete;
  virtual ~BasicOperation() = default;

  OperationState State() const { return state; }
  std::optional<OperationResultStatus> ResultStatus() const;
  void SetResultStatus(OperationResultStatus value);
  bool IsSucceeded() const { return ResultStatus() == OperationResultStatus::Succeeded; }
  bool IsCancelled() const { return ResultStatus() == OperationResultStatus::Cancelled; }
  bool HasError() const { return ResultStatus() == OperationResultStatus::Failed; }

  const std::exception_ptr& Error() const { return error; }
  void SetError(std::exception_ptr value);  // fails the operation unless it has a result

  virtual void Prepare() {}
  void Update();
  void Cancel();
  virtual bool IsDone() const { return ResultStatus().has_value(); }
  virtual void Reset();  // so that it may be enqueued again

 protected:
  virtual void OnUpdate() {}
  virtual bool OnCancel() { return true; }  // false: the operation goes on

 private:
  friend class OperationQueue;
  static constexpr int open = -1;

  std::exception_ptr error;
  std::atomic<OperationState> state = OperationState::Unused;
  std::atomic<int> result = open;
};

// An operation that yields a value.
template <class T>
class BasicOperationOf : public BasicOperation {
 public:
  virtual const T& CurrentValue() const { return value; }

 protected:
  T value{};
};

// Stands in where an operation is asked for and there is nothing to do.
class EmptyOperation : public BasicOperation {
 public:
  EmptyOperation() { SetResultStatus(OperationResultStatus::Succeeded); }
};

// Tasks wait for an operation with co_await.
template <std::derived_from<BasicOperation> T>
auto operator co_await(const Ptr<T>& operation) {
  return Until([operation] { return operation->IsDone(); });
}

}  // namespace Korvo
