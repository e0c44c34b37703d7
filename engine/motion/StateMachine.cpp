/*
 * Runs an animator's layers through their states. A request only notes the next entry of a layer;
 * the following step enters it, or else plays the current state on, and then follows at most one
 * transition. Entering binds the clip's tracks to properties, shows the pose and tells listeners
 * and events. Those may request states or replace the machine, so IsCurrent() and the layer's next
 * entry are checked again after such calls. Without authored data, or with open data, the machine
 * works on a copy of its own that gains parameters and states as they are named.
 */
#include "engine/motion/StateMachine.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/AnimationEvents.h"

namespace Engine {

StateMachine::StateMachine(Animator& animator, AnimatorDataPtr authored)
    : animator(animator), data(std::move(authored)) {
  if (!data || data->isOpen) {
    // The authored data is shared and constant, so the machine grows a copy. `data` points at the
    // same object afterwards, so lookups see what was added. Each layer begins with a request for
    // state 0, hence the one state in the empty case.
    openData = data ? std::make_shared<AnimatorData>(*data) : std::make_shared<AnimatorData>();
    if (!data) openData->layers.push_back({.states = {{.name = "Start"}}});
    data = openData;
  }
  // The values run parallel to the parameters, under the same index; Set() has to extend both
  // together.
  for (const auto& parameter : data->parameters) values.push_back(parameter.initial);
  layers.resize(data->layers.size());
}

int StateMachine::FindParameter(std::string_view name) const {
  const auto found = std::ranges::find(data->parameters, name, &AnimatorData::Parameter::name);
  return found == data->parameters.end() ? -1 : static_cast<int>(found - data->parameters.begin());
}

float StateMachine::Get(std::string_view parameter) const {
  const int index = FindParameter(parameter);
  return index < 0 ? 0 : values[index];
}

void StateMachine::Set(std::string_view parameter, AnimatorData::Kind kind, float value) {
  int index = FindParameter(parameter);
  if (index < 0 && openData) {
    index = static_cast<int>(values.size());
    openData->parameters.push_back({std::string(parameter), kind});
    values.push_back(0);
  }
  // A call with the wrong kind is ignored; it neither converts the value nor changes the
  // parameter.
  if (index < 0 || data->parameters[index].kind != kind) return;
  const bool hasChanged = std::exchange(values[index], value) != value;
  const bool isSwitch = kind == AnimatorData::Kind::Bool || kind == AnimatorData::Kind::Trigger;
  if (!openData || !isSwitch || !hasChanged || value == 0) return;
  // In open data a switch that goes on requests the state of its own name. Set("Jump", Trigger, 1)
  // requests "Jump" and falls back to 0, so the next call works again; a Bool stays at 1 and
  // requests nothing more until it was off.
  Request(parameter, 0, 0);
  if (kind == AnimatorData::Kind::Trigger) values[index] = 0;
}

int StateMachine::FindState(std::string_view name, int layer) const {
  if (layer < 0 || layer >= static_cast<int>(layers.size())) return -1;
  const auto& layerData = data->layers[layer];
  // In a layer named "Base", "Base.Run" and "Run" find the same state.
  if (name.starts_with(layerData.name + ".")) name.remove_prefix(layerData.name.size() + 1);
  const auto found = std::ranges::find(layerData.states, name, &AnimatorData::State::name);
  if (found != layerData.states.end()) return static_cast<int>(found - layerData.states.begin());
  if (!openData) return -1;
  openData->layers[layer].states.push_back({.name = std::string(name)});
  return static_cast<int>(layerData.states.size()) - 1;
}

bool StateMachine::Request(std::string_view state, int layer, double normalizedTime) {
  const int index = FindState(state, layer);
  if (index < 0) return false;
  // A second request before the next step replaces the first.
  layers[layer].next = Entry{index, normalizedTime};
  return true;
}

AnimatorStateInfo StateMachine::CurrentState(int layer) const {
  if (layer < 0 || layer >= static_cast<int>(layers.size())) return {};
  // A pending request counts as the current state already. Before the first step it has to, as the
  // layer's state is still -1 and no index.
  if (const auto& next = layers[layer].next) return Describe(layer, next->state, next->normalizedTime);
  return Describe(layer, layers[layer].state, NormalizedTime(layer));
}

AnimatorStateInfo StateMachine::Describe(int layer, int index, double normalizedTime) const {
  const auto& state = data->layers[layer].states[index];
  const auto [length, loops] = TimingOf(state);
  return {state.name, data->layers[layer].name, length, state.speed, normalizedTime, loops};
}

Ref<IMotionPlayer> StateMachine::PlayerOf(const AnimatorData::State& state) const {
  if (state.motion.empty()) return {};
  const auto player = animator.GetComponent<IMotionPlayer>();
  return player && player->TimingOf(state.motion) ? player : nullptr;
}

IMotionPlayer::Timing StateMachine::TimingOf(const AnimatorData::State& state) const {
  // PlayerOf() returns only a player that knows the motion, so the timing can be taken without a
  // check. It goes before the clip's own.
  if (const auto player = PlayerOf(state)) return *player->TimingOf(state.motion);
  return {state.clip.length, state.clip.loops};
}

double StateMachine::NormalizedTime(int layer) const {
  const double length = TimingOf(StateOf(layer)).length;
  // The time isn't wrapped, so 2.5 is the middle of a loop's third round. A state without length
  // counts as finished, which also avoids a division by zero.
  return length > 0 ? (layers[layer].time + timeSlack) / length : 1;
}

void StateMachine::Advance(double seconds) {
  for (int i = 0; i < static_cast<int>(layers.size()) && IsCurrent(); i++) Step(i, seconds);
}

void StateMachine::ShowFirstPose() {
  for (int i = 0; i < static_cast<int>(layers.size()) && IsCurrent(); i++) {
    Layer& layer = layers[i];
    if (layer.state >= 0 || !layer.next) continue;
    Entry entry = *layer.next;
    // ChooseTransition() reads the layer's state, so the entry's state is lent to it and then
    // taken back; at -1 the first step still enters the state and announces it.
    layer.state = entry.state;
    const auto* transition = ChooseTransition(i);
    layer.state = -1;
    // A transition with a fade would still show the pose before it at its start, so only one
    // without is followed.
    if (transition && transition->fade == 0) entry = {transition->to};
    const Clip& clip = data->layers[i].states[entry.state].clip;
    for (const auto& track : clip.tracks) {
      auto& property = animator.properties[track.path + ":" + track.property];
      property.Find(animator.GetObject(), track);
      property.Set(track.At(entry.normalizedTime * clip.length + timeSlack));
    }
  }
}

void StateMachine::Step(int index, double seconds) {
  Layer& layer = layers[index];
  // The request is taken out before Enter(), so that one made by a listener meanwhile survives
  // until the next step.
  if (const auto next = std::exchange(layer.next, std::nullopt)) {
    Enter(index, *next);
  } else {
    PlayOn(index, seconds);
  }
  // A new request goes before the transitions.
  if (!IsCurrent() || layer.next) return;
  if (const auto* transition = ChooseTransition(index)) {
    // Triggers are used up before the entry; afterwards, one that a listener has just set again
    // would be lost.
    TakeTriggers(*transition);
    Enter(index, {transition->to, 0, transition->fade});
  }
}

void StateMachine::PlayOn(int index, double seconds) {
  const auto& state = StateOf(index);
  Layer& layer = layers[index];
  const double from = layer.time;
  // At 0.5 s, a step of 0.1 s at speed 2 leads to 0.7 s. Played backwards, the time stops at 0.
  // The fade below runs in plain seconds, whatever the speed.
  layer.time = std::max(0.0, from + seconds * state.speed);
  layer.fadeTime += seconds;
  // The pose is set before the events, so their handlers find the object as it is at the new time.
  Show(layer, state.clip);
  CallEvents(state.clip, from, layer.time);
  if (const auto player = PlayerOf(state); player && IsCurrent()) player->PlayMotionTo(layer.time, seconds);
}

void StateMachine::Enter(int index, const Entry& entry) {
  Layer& layer = layers[index];
  const auto announce = [&](auto hook, auto& event) {
    const AnimatorStateInfo info = Describe(index, layer.state, NormalizedTime(index));
    SendEvent<IAnimatorListener>(animator.GetObject(),
                                 [&](IAnimatorListener& listener) { (listener.*hook)(animator, info, index); });
    event(animator, info, index);
  };
  if (layer.state >= 0) announce(&IAnimatorListener::OnStateExit, animator.onStateExit);
  // If a listener to the exit has requested another state or replaced the machine, this entry is
  // abandoned.
  if (!IsCurrent() || layer.next) return;

  const auto& state = data->layers[index].states[entry.state];
  const Clip& clip = state.clip;
  layer.state = entry.state;
  layer.time = entry.normalizedTime * TimingOf(state).length;
  layer.fade = entry.fade;
  layer.fadeTime = 0;
  // Bind() notes the present values as the start of the fade, so it must run before Show()
  // overwrites them.
  Bind(layer, clip);
  Show(layer, clip);
  const auto player = PlayerOf(state);
  if (player) player->BeginMotion(state.motion, layer.time, entry.fade);
  announce(&IAnimatorListener::OnStateEnter, animator.onStateEnter);
  // From the entry time to itself the range would be empty; it begins slightly earlier to take in
  // events right at the entry.
  CallEvents(clip, layer.time - 3 * timeSlack, layer.time);
  // BeginMotion() leaves out the events of its time; this call of zero seconds raises them, after
  // the entry was announced.
  if (player && IsCurrent()) player->PlayMotionTo(layer.time, 0);
}

void StateMachine::Bind(Layer& layer, const Clip& clip) {
  layer.bindings.clear();
  for (const auto& track : clip.tracks) {
    auto& property = animator.properties[track.path + ":" + track.property];
    property.Find(animator.GetObject(), track);
    // The binding keeps pointers to the track and the property, so both must stay in place while
    // the state plays.
    layer.bindings.push_back({&track, &property, property.Get()});
  }
}

void StateMachine::Show(Layer& layer, const Clip& clip) {
  const double time = clip.loops && clip.length > 0 ? std::fmod(layer.time, clip.length) : layer.time;
  // 0.1 s into a fade of 0.4 s the share is 0.25. Without a fade it is 1 at once, and nothing is
  // divided by zero.
  const auto share = static_cast<float>(layer.fadeTime < layer.fade ? layer.fadeTime / layer.fade : 1);
  for (const auto& [track, property, before] : layer.bindings)
    property->Set(share < 1 ? Mix(before, track->At(time + timeSlack), share) : track->At(time + timeSlack));
}

void StateMachine::CallEvents(const Clip& clip, double from, double to) {
  ForEachEvent(clip.events, clip.loops ? clip.length : 0, from, to, [&](const ClipEvent& event) {
    // Checked for each event, since the handler of the one before may have replaced the machine.
    if (IsCurrent()) AnimationEvents::Call(animator.GetObject(), event);
  });
}

const AnimatorData::Transition* StateMachine::ChooseTransition(int index) const {
  const auto& layer = data->layers[index];
  const int state = layers[index].state;
  // A flag that stays set must not start its state again and again; a trigger may.
  for (const auto& transition : layer.fromAnyState)
    if ((transition.to != state || HasTrigger(transition)) && Holds(transition)) return &transition;
  for (const auto& transition : layer.states[state].transitions) {
    // The normalized time keeps growing over the rounds of a loop, so an exit time of 0.8, once
    // reached, stays reached.
    if (transition.exitTime && NormalizedTime(index) < *transition.exitTime) continue;
    if (Holds(transition)) return &transition;
  }
  return nullptr;
}

bool StateMachine::Holds(const AnimatorData::Transition& transition) const {
  // Without conditions this is true, so the exit time alone decides, or the transition is taken at
  // the first chance.
  return std::ranges::all_of(transition.conditions, [&](const auto& condition) {
    const float value = values[condition.parameter];
    switch (condition.comparison) {
      case AnimatorData::Comparison::Equal: return value == condition.value;
      case AnimatorData::Comparison::NotEqual: return value != condition.value;
      case AnimatorData::Comparison::Greater: return value > condition.value;
      case AnimatorData::Comparison::Less: return value < condition.value;
    }
    return false;
  });
}

bool StateMachine::HasTrigger(const AnimatorData::Transition& transition) const {
  return std::ranges::any_of(transition.conditions, [&](const auto& condition) {
    return data->parameters[condition.parameter].kind == AnimatorData::Kind::Trigger;
  });
}

void StateMachine::TakeTriggers(const AnimatorData::Transition& transition) {
  for (const auto& condition : transition.conditions)
    if (data->parameters[condition.parameter].kind == AnimatorData::Kind::Trigger) values[condition.parameter] = 0;
}

}  // namespace Engine
