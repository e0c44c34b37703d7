#pragma once
#include <map>

#include "engine/core/scene/SceneObject.h"
#include "engine/motion/AnimatedProperty.h"
#include "engine/motion/AnimatorData.h"

namespace Engine {

struct AnimatorStateInfo {
  std::string name, layer;
  double length{}, speed = 1;
  // 1 at the end; goes on beyond, so that its whole part counts the rounds of a looping state.
  double normalizedTime{};
  bool loops{};

  // "TransitionIn" or "Base Layer.TransitionIn".
  bool IsName(std::string_view other) const;
};

class Animator;
class StateMachine;

// Components on the animator's object that want to know its states. The leaving of one comes before the entering of
// the next.
class IAnimatorListener {
 public:
  virtual void OnStateEnter(Animator& animator, const AnimatorStateInfo& state, int layer) {}
  virtual void OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) {}

 protected:
  ~IAnimatorListener() = default;
};

// Plays the state machine that scene data gives it. Its parameters decide about the state once a frame, after the
// updates; what is set on an animator that doesn't have it is ignored.
//
// One without authored parameters has every flag, trigger and state that it is asked for: setting the flag
// "TransitionIn" leads to the state of that name, which ends at once unless it is authored. So a screen works before
// anybody has made its animations.
//
// Switching its object off and on starts it anew; switching only the component holds it where it is.
class Animator : public Component {
 public:
  Animator();
  ~Animator() override;

  void SetBool(std::string_view name, bool value);
  void SetInteger(std::string_view name, int value);
  void SetFloat(std::string_view name, float value);
  void SetTrigger(std::string_view name);
  void ResetTrigger(std::string_view name);
  bool GetBool(std::string_view name) const { return GetFloat(name) != 0; }
  int GetInteger(std::string_view name) const { return static_cast<int>(GetFloat(name)); }
  float GetFloat(std::string_view name) const;

  // Goes to the state whatever the parameters say; false when there is none. A state that plays already starts anew.
  bool Play(std::string_view state, int layer = 0, double normalizedTime = 0);
  bool HasState(std::string_view state, int layer = 0) const;
  // The one asked for with Play, from that call on.
  AnimatorStateInfo CurrentState(int layer = 0) const;
  int LayerCount() const;

  double Speed() const { return speed; }
  void SetSpeed(double value) { speed = value; }
  void SetUnscaled(bool value) { isUnscaled = value; }

  // Back to the first states and the initial parameters.
  void Rebind();
  // Plays on by some seconds right now.
  void Advance(double seconds);

  // None: as without authored data.
  void SetData(AnimatorDataPtr value);

  // For those who are not on the animator's object.
  Event<Animator&, const AnimatorStateInfo&, int> onStateEnter, onStateExit;

 protected:
  void OnLateUpdate() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  friend class StateMachine;

  AnimatorDataPtr data;
  std::shared_ptr<StateMachine> machine;               // replaced to start anew, also while it runs
  std::map<std::string, AnimatedProperty> properties;  // what clips have driven so far
  double speed = 1;
  bool isUnscaled = false;
};

}  // namespace Engine
