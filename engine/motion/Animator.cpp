/*
 * Passes the calls of game code on to a state machine and drives it once a frame in the late
 * update. Rebind replaces the machine and puts the animator on a waiting list, from which the draw
 * phase shows the first pose of those that haven't begun. Machines can be replaced while they run,
 * so whoever calls into one for longer holds a reference to it.
 */
#include "engine/motion/Animator.h"

#include "engine/core/Frame.h"
#include "engine/core/Time.h"
#include "engine/motion/StateMachine.h"

namespace Engine {

// Those whose first step is still to come. What appears in the middle of a frame takes it in the next one, but is drawn
// in this one already.
static std::vector<Ref<Animator>>& Waiting() {
  static auto& animators = *new std::vector<Ref<Animator>>;
  return animators;
}

void StateMachine::ShowFirstPoses() {
  // Inactive animators stay on the list, so they are still posed once they become active.
  std::erase_if(Waiting(), [](const Ref<Animator>& each) { return !each || each->machine->HasBegun(); });
  // Goes over a copy, since a first pose may create or rebind animators and so grow the list.
  for (const Ref<Animator>& each : std::vector(Waiting())) {
    if (!each || !each->IsActiveAndEnabled()) continue;
    const auto held = each->machine;
    Protect("an animator's first pose", [&] { held->ShowFirstPose(); });
  }
}

// Before anything is drawn.
[[maybe_unused]] static const bool isPosed = (Frame::On(FramePhase::Draw, StateMachine::ShowFirstPoses), true);

// The equal length keeps the dot's index in range and the two parts from overlapping: "Base
// Layer.TransitionIn" has 10 + 1 + 12 = 23 characters.
bool AnimatorStateInfo::IsName(std::string_view other) const {
  if (other == name) return true;
  return other.size() == layer.size() + 1 + name.size() && other.starts_with(layer) && other.ends_with(name) &&
         other[layer.size()] == '.';
}

// Binds without data at once, so that the machine is never null in the calls below.
Animator::Animator() { Rebind(); }
Animator::~Animator() = default;

void Animator::SetBool(std::string_view name, bool value) { machine->Set(name, AnimatorData::Kind::Bool, value); }
// Parameters are handled as floats, so whole numbers are exact up to 16777216; 16777217 would be
// rounded.
void Animator::SetInteger(std::string_view name, int value) {
  machine->Set(name, AnimatorData::Kind::Integer, static_cast<float>(value));
}
void Animator::SetFloat(std::string_view name, float value) { machine->Set(name, AnimatorData::Kind::Float, value); }
void Animator::SetTrigger(std::string_view name) { machine->Set(name, AnimatorData::Kind::Trigger, 1); }
void Animator::ResetTrigger(std::string_view name) { machine->Set(name, AnimatorData::Kind::Trigger, 0); }
float Animator::GetFloat(std::string_view name) const { return machine->Get(name); }

bool Animator::Play(std::string_view state, int layer, double normalizedTime) {
  return machine->Request(state, layer, normalizedTime);
}
bool Animator::HasState(std::string_view state, int layer) const { return machine->FindState(state, layer) >= 0; }
AnimatorStateInfo Animator::CurrentState(int layer) const { return machine->CurrentState(layer); }
int Animator::LayerCount() const { return static_cast<int>(machine->Data().layers.size()); }

void Animator::Rebind() {
  machine = std::make_shared<StateMachine>(*this, data);
  // Construction followed directly by SetData rebinds twice; the check avoids a second entry in
  // that case.
  if (Waiting().empty() || Waiting().back() != this) Waiting().emplace_back(this);
}

void Animator::SetData(AnimatorDataPtr value) {
  data = std::move(value);
  Rebind();
}

void Animator::Advance(double seconds) {
  // Without this reference, a Rebind during the step could destroy the machine while its own
  // method runs.
  const auto held = machine;
  held->Advance(seconds * speed);
}

void Animator::OnLateUpdate() { Advance(isUnscaled ? Time::UnscaledDelta() : Time::Delta()); }

void Animator::OnDisable() {
  if (!GetObject().IsActive()) Rebind();
}

// The machine isn't copied: SetData builds a new one, so the copy begins in its first states.
void Animator::OnCopied(const Component& original) {
  const auto& other = static_cast<const Animator&>(original);
  speed = other.speed;
  isUnscaled = other.isUnscaled;
  SetData(other.data);
}

}  // namespace Engine
