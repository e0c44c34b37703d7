#pragma once
#include <array>
#include <string>
#include <vector>

#include "engine/motion/Ease.h"

namespace Engine {

// A number or flag in the first place, a vector in the first two, a colour in all four.
using AnimatedValue = std::array<float, 4>;

struct Keyframe {
  double time{};
  AnimatedValue value{};
  Ease ease = Ease::Linear;  // on the way here from the key before
};

// One property of one object over time. Before the first key and after the last one their values hold.
struct Track {
  std::string path;      // from the animator's object down; empty: that object itself
  std::string property;  // see AnimatedProperty
  std::vector<Keyframe> keys;
  bool isStepped{};  // flags: a key's value holds until the next one

  AnimatedValue At(double time) const;
};

// Calls an operation that the components of the animator's object offer (ANIMATION_EVENT).
struct ClipEvent {
  double time{};
  std::string operation;
  std::string text;
  double number{};
};

struct Clip {
  double length{};
  bool loops{};
  std::vector<Track> tracks;
  std::vector<ClipEvent> events;  // by time
};

}  // namespace Engine
