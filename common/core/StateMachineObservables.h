#pragma once
#include "common/LuskoCommon.h"
#include "engine/motion/Animator.h"

namespace LuskoCommon {

// Stands beside an animator and offers its course as events. The machine is entered with its first state, and left by
// going to the state "Exit":  "Start": {"length": 2, "next": "Exit"}, "Exit": {}
class StateMachineObservables : public Component, public IAnimatorListener {
 public:
  Event<const AnimatorStateInfo&> OnStateEnterObservable, OnStateExitObservable;
  Event<const AnimatorStateInfo&> OnStateUpdateObservable;  // once a frame, for the state of each layer
  Event<> OnStateMachineEnterObservable, OnStateMachineExitObservable;

 private:
  void OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnLateUpdate() override;
  void OnDisable() override { isInside = false; }

  bool isInside = false;
};

}  // namespace LuskoCommon
