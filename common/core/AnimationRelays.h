#pragma once
#include "common/LuskoCommon.h"
#include "engine/motion/Animator.h"

namespace LuskoCommon {

class IAnimationEventReceiver {
 public:
  virtual void OnAnimationEvent(const std::string& eventName) = 0;

 protected:
  ~IAnimationEventReceiver() = default;
};

// Passes the events of animation clips on to the nearest receiver on its object or above it.
class AnimationEventRelay : public Component {
 public:
  void SendEvent(std::string eventName);
};

class IAnimatorStateEnterHandler {
 public:
  virtual void OnStateEnter(const AnimatorStateInfo& state, int layer) = 0;
};

class IAnimatorStateExitHandler {
 public:
  virtual void OnStateExit(const AnimatorStateInfo& state, int layer) = 0;
};

// Stands beside an animator and passes its states on: to the nearest handler of each kind on its object or above it,
// and where there is none to the nearest listener above.
class AnimatorEventRelay : public Component, public IAnimatorListener {
 public:
  void OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) override;

 private:
  Ref<IAnimatorListener> Listener() const;
};

}  // namespace LuskoCommon
