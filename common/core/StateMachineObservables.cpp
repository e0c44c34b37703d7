/*
 * Turns an animator's state changes into events, with isInside remembering whether the machine is
 * running, so that its start isn't told again with each state.
 */
#include "common/core/StateMachineObservables.h"

namespace LuskoCommon {

namespace {
constexpr const char* exitState = "Exit";
}

void StateMachineObservables::OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) {
  if (state.IsName(exitState)) {
    isInside = false;
    return OnStateMachineExitObservable();
  }
  // The flag is set before any subscriber runs, and the machine's enter event comes before that of
  // its first state.
  if (!std::exchange(isInside, true)) OnStateMachineEnterObservable();
  OnStateEnterObservable(state);
}

void StateMachineObservables::OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) {
  if (!state.IsName(exitState)) OnStateExitObservable(state);
}

void StateMachineObservables::OnLateUpdate() {
  if (!isInside || OnStateUpdateObservable.IsEmpty()) return;
  const auto animator = GetComponent<Animator>();
  // A disabled animator gives no updates, though the machine still counts as entered.
  if (!animator->IsEnabled()) return;
  for (int layer = 0; layer < animator->LayerCount(); layer++) OnStateUpdateObservable(animator->CurrentState(layer));
}

}  // namespace LuskoCommon
