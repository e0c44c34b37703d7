/*
 * Runs one named state at a time. Requests only fill `next`; Change carries them out in the update
 * or late update, ending the old state before it begins the new one. Calls into states go through
 * Protect.
 */
#include "engine/states/StateGraph.h"

#include "engine/core/Log.h"

namespace Engine {

namespace {
// States that lead to each other as they begin must not keep the frame from ending.
constexpr int mostChangesAtOnce = 16;
}  // namespace

bool StateBehaviour::IsCurrent() const { return graph && graph->CurrentState() == this; }

void StateBehaviour::Transition(const StateLink& link) {
  if (IsCurrent()) graph->Follow(link);
}

void StateGraph::Add(std::string name, StateBehaviour& state) {
  state.graph = this;
  state.stateName = std::move(name);
  state.SetEnabled(false);
  states.emplace_back(&state);
}

Ref<StateBehaviour> StateGraph::FindState(std::string_view name) const {
  const auto found = std::ranges::find_if(states, [&](const auto& state) { return state && state->stateName == name; });
  return found == states.end() ? nullptr : *found;
}

bool StateGraph::Transition(std::string_view name) {
  const auto state = FindState(name);
  if (!state) {
    Log::Error("{} has no state \"{}\"", Name(), name);
    return false;
  }
  next = state;
  isJumping = true;
  return true;
}

void StateGraph::Follow(const StateLink& link) {
  // A jump that is waiting wins over a link. Transition marks its request as a jump, so the mark
  // is taken off again and a later request can replace this one.
  if (isJumping || link.to.empty()) return;
  Transition(link.to);
  isJumping = false;
}

void StateGraph::OnUpdate() {
  if (!current && !next && !states.empty()) next = states.front();
  Change();
  if (current) current->OnStateUpdate();
}

void StateGraph::Change() {
  // What is still waiting after the last round stays in `next` for the following update or late
  // update.
  for (int i = 0; next && i < mostChangesAtOnce; i++) {
    EndCurrent();
    isJumping = false;
    current = std::exchange(next, {});
    if (!current) return;  // the end of the last one has switched the graph off
    current->SetEnabled(true);
    Protect("the beginning of a state", [this] { current->OnStateBegin(); });
  }
}

void StateGraph::EndCurrent() {
  // Emptied first, so the state is no longer current while it ends and its own links do nothing.
  const auto left = std::exchange(current, {});
  if (!left) return;
  Protect("the end of a state", [&] { left->OnStateEnd(); });
  // Asked again, as the end of the state may have destroyed it.
  if (left) left->SetEnabled(false);
}

void StateGraph::OnDisable() {
  EndCurrent();
  next = nullptr;
  isJumping = false;
}

}  // namespace Engine
