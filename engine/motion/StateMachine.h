#pragma once
#include "engine/motion/Animator.h"
#include "engine/motion/IMotionPlayer.h"

namespace Engine {

// An animator's course through its states, from its start to the next Rebind. What it calls may replace it meanwhile;
// it then stops where it is.
class StateMachine {
 public:
  StateMachine(Animator& animator, AnimatorDataPtr authored);

  void Set(std::string_view parameter, AnimatorData::Kind kind, float value);
  float Get(std::string_view parameter) const;
  // The state begins in the next step.
  bool Request(std::string_view state, int layer, double normalizedTime);
  int FindState(std::string_view name, int layer) const;
  AnimatorStateInfo CurrentState(int layer) const;
  const AnimatorData& Data() const { return *data; }

  void Advance(double seconds);

  bool HasBegun() const { return layers.empty() || layers.front().state >= 0; }
  // How the first step will leave the object, without anybody hearing of it yet.
  void ShowFirstPose();
  static void ShowFirstPoses();  // of all that are active

 private:
  struct Binding {
    const Track* track;
    AnimatedProperty* property;
    AnimatedValue before;
  };
  struct Entry {
    int state = 0;
    double normalizedTime = 0, fade = 0;
  };
  struct Layer {
    int state = -1;
    double time = 0;                // of the state's clip
    double fade = 0, fadeTime = 0;  // how long the picture before is mixed in, and since when
    std::optional<Entry> next = Entry{};
    std::vector<Binding> bindings;
  };

  bool IsCurrent() const { return animator.machine.get() == this; }
  void Step(int layer, double seconds);
  void PlayOn(int layer, double seconds);
  void Enter(int layer, const Entry& entry);
  void Bind(Layer& layer, const Clip& clip);
  void Show(Layer& layer, const Clip& clip);
  void CallEvents(const Clip& clip, double from, double to);
  AnimatorStateInfo Describe(int layer, int state, double normalizedTime) const;
  const AnimatorData::State& StateOf(int layer) const { return data->layers[layer].states[layers[layer].state]; }
  double NormalizedTime(int layer) const;
  // None when the state names no motion, or nothing on the object has it.
  Ref<IMotionPlayer> PlayerOf(const AnimatorData::State& state) const;
  IMotionPlayer::Timing TimingOf(const AnimatorData::State& state) const;

  const AnimatorData::Transition* ChooseTransition(int layer) const;
  bool Holds(const AnimatorData::Transition& transition) const;
  bool HasTrigger(const AnimatorData::Transition& transition) const;
  void TakeTriggers(const AnimatorData::Transition& transition);
  int FindParameter(std::string_view name) const;

  Animator& animator;
  std::shared_ptr<AnimatorData> openData;  // grows with what it is asked for; none when that is authored
  AnimatorDataPtr data;
  std::vector<float> values;  // of the parameters
  std::vector<Layer> layers;
};

}  // namespace Engine
