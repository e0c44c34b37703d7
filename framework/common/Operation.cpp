/*
 * Keeps the result in one atomic integer, where open means undecided; Update and Cancel do nothing
 * more once it is decided.
 */
#include "framework/common/Operation.h"

namespace Korvo {

std::optional<OperationResultStatus> BasicOperation::ResultStatus() const {
  const int value = result;
  if (value == open) return {};
  return static_cast<OperationResultStatus>(value);
}

void BasicOperation::SetResultStatus(OperationResultStatus value) {
  int expected = open;
  // Succeeds only while the result is open, so Cancelled after Succeeded changes nothing.
  result.compare_exchange_strong(expected, static_cast<int>(value));
}

void BasicOperation::SetError(std::exception_ptr value) {
  // Stored before the result, so that whoever sees Failed finds the exception too.
  error = std::move(value);
  SetResultStatus(OperationResultStatus::Failed);
}

void BasicOperation::Update() {
  if (!ResultStatus()) OnUpdate();
}

void BasicOperation::Cancel() {
  if (!IsDone() && OnCancel()) SetResultStatus(OperationResultStatus::Cancelled);
}

void BasicOperation::Reset() {
  error = nullptr;
  state = OperationState::Unused;
  result = open;
}

}  // namespace Korvo
