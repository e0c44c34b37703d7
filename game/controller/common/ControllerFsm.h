/*
 * Passes an animator's state changes on to whichever screen is current at that moment, and drops
 * them when there is none. The screen is looked up at each event, so a replaced one gets nothing
 * more from here.
 */
#pragma once
#include "engine/motion/Animator.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Common {

// Stands beside an animator and tells the current screen about its states.
class ControllerFsm : public Component, public IAnimatorListener {
 public:
  void OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) override {
    if (const auto screen = BaseController::Instance()) screen->OnEnterState(animator, state, layer);
  }
  void OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) override {
    if (const auto screen = BaseController::Instance()) screen->OnExitState(animator, state, layer);
  }
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::ControllerFsm;
}
