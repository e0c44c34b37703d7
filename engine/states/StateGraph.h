#pragma once
#include "engine/core/scene/Component.h"

namespace Engine {

class StateGraph;

// A way out of a state: the name of the state that it leads to. One without a name leads nowhere.
struct StateLink {
  std::string to;
};

// What happens in one state of a graph. It is enabled while its state is the current one, so OnStart runs after the
// first beginning only. Its tasks go on when the state is left.
class StateBehaviour : public Component {
 public:
  const std::string& StateName() const { return stateName; }
  const Ref<StateGraph>& Graph() const { return graph; }
  bool IsCurrent() const;

  // Does nothing once the state was left, and gives way to a jump by name.
  void Transition(const StateLink& link);

 protected:
  virtual void OnStateBegin() {}
  virtual void OnStateUpdate() {}  // once a frame
  virtual void OnStateEnd() {}

 private:
  friend class StateGraph;
  // Adding a state enables it for a moment; these would take that for a beginning and an end.
  void OnEnable() final {}
  void OnDisable() final {}

  Ref<StateGraph> graph;
  std::string stateName;
};

// Named states, of which one is the current one.
//
//   graph->Add<WaveStart>("WaveStart")->onFinish = {"Play"};  // in the state: Transition(onFinish);
//   graph->Add<Play>("Play");
//   graph->Transition("WaveStart");
//
// It begins in the state that was added first, with its first update. A change happens once the caller has returned, in
// the graph's next update or late update, the end before the begin. Switching it off or destroying it ends the current
// state; switched on again it starts anew.
class StateGraph : public Component {
 public:
  // The state is a new component of the graph's object.
  template <class T>
  Ref<T> Add(std::string name) {
    const Ref<T> state = GetObject().AddComponent<T>();
    Add(std::move(name), *state);
    return state;
  }
  void Add(std::string name, StateBehaviour& state);

  Ref<StateBehaviour> FindState(std::string_view name) const;
  const Ref<StateBehaviour>& CurrentState() const { return current; }
  // Jumps there from any state, also from that one. False, with a line in the log, when there is none of that name.
  bool Transition(std::string_view name);

 protected:
  void OnUpdate() override;
  void OnLateUpdate() override { Change(); }
  void OnDisable() override;

 private:
  friend class StateBehaviour;
  void Follow(const StateLink& link);
  void Change();
  void EndCurrent();

  std::vector<Ref<StateBehaviour>> states;
  Ref<StateBehaviour> current, next;
  bool isJumping = false;
};

}  // namespace Engine
