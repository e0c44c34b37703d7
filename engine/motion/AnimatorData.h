#pragma once
#include <deque>
#include <memory>
#include <optional>

#include "engine/motion/Clip.h"

namespace Engine {

// What an animator can do, as scene data describes it. Animators of the same data share it.
struct AnimatorData {
  enum class Kind { Bool, Integer, Float, Trigger };
  struct Parameter {
    std::string name;
    Kind kind{};
    float initial{};
  };

  enum class Comparison { Equal, NotEqual, Greater, Less };
  struct Condition {
    int parameter{};
    Comparison comparison{};
    float value{};
  };
  struct Transition {
    int to{};
    std::vector<Condition> conditions;  // all of them
    std::optional<double> exitTime;     // not before this normalized time
    double fade{};                      // seconds in which the new state's picture takes over
  };

  struct State {
    std::string name;
    Clip clip;
    double speed = 1;
    std::vector<Transition> transitions;  // the first that holds is taken
    std::string motion;                   // of the figure on the animator's object; it gives the state its length
  };
  struct Layer {
    std::string name = "Base Layer";
    std::deque<State> states;  // begins in the first; a reference to one holds while others are added
    std::vector<Transition> fromAnyState;
  };

  std::vector<Parameter> parameters;
  std::vector<Layer> layers;  // each with a state at least
  // No parameters were authored: whatever is asked for exists, and a flag or trigger leads to the state of its name.
  bool isOpen{};
};
using AnimatorDataPtr = std::shared_ptr<const AnimatorData>;

}  // namespace Engine
