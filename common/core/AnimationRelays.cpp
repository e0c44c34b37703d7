/*
 * Hands animation events and state changes from an animator's object to code on that object or
 * above it. The receiver is looked up anew at each call, and where none is found the call has no
 * effect.
 */
#include "common/core/AnimationRelays.h"

#include "engine/motion/AnimationEvents.h"

namespace LuskoCommon {

ANIMATION_EVENT(AnimationEventRelay, SendEvent);

void AnimationEventRelay::SendEvent(std::string eventName) {
  if (const auto receiver = GetComponentInParent<IAnimationEventReceiver>()) receiver->OnAnimationEvent(eventName);
}

// Starts at the parent because this relay is an IAnimatorListener itself: a search from its own
// object could find the relay and call it without end.
Ref<IAnimatorListener> AnimatorEventRelay::Listener() const {
  const SceneObject* parent = GetObject().Parent();
  return parent ? parent->GetComponentInParent<IAnimatorListener>() : Ref<IAnimatorListener>();
}

void AnimatorEventRelay::OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) {
  // Enter and exit handlers are sought separately, so an object that handles only entering leaves
  // the exits to the listener.
  if (const auto handler = GetComponentInParent<IAnimatorStateEnterHandler>())
    return handler->OnStateEnter(state, layer);
  if (const auto listener = Listener()) listener->OnStateEnter(animator, state, layer);
}

void AnimatorEventRelay::OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) {
  if (const auto handler = GetComponentInParent<IAnimatorStateExitHandler>()) return handler->OnStateExit(state, layer);
  if (const auto listener = Listener()) listener->OnStateExit(animator, state, layer);
}

}  // namespace LuskoCommon
