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

// Stands beside an animator and tells the nearest listener above about its states.
class AnimatorEventRelay : public Component, public IAnimatorListener {
 public:
  void OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) override;

 private:
  Ref<IAnimatorListener> Handler() const;
};

}  // namespace LuskoCommon
