#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/motion/Ease.h"

namespace Engine {

// A vector in the first two places, a colour in all four, a number or flag in each of them.
using AnimatedValue = std::array<float, 4>;
AnimatedValue Mix(const AnimatedValue& from, const AnimatedValue& to, float share);

struct Keyframe {
  double time{};
  AnimatedValue value{};
  Ease ease = Ease::Linear;  // on the way here from the key before
};

// A value over time. Before the first key and after the last one their values hold; without keys it is all 0.
struct Curve {
  std::vector<Keyframe> keys;  // by time
  bool isStepped{};            // flags: a key's value holds until the next one

  AnimatedValue At(double time) const;
};

// One property of one object.
struct Track : Curve {
  std::string path;      // from the animator's object down; empty: that object itself
  std::string property;  // see AnimatedProperty
};

// Calls an operation that the components of the animator's object offer (ANIMATION_EVENT).
struct ClipEvent {
  double time{};
  std::string operation;
  std::string text;
  double number{};
};

// Sums of frame lengths miss the exact figure by a little.
inline constexpr double timeSlack = 1e-6;

// Visits the events after `from` up to `to`. With a period they come in every round.
void ForEachEvent(const std::vector<ClipEvent>& events, double period, double from, double to,
                  const std::function<void(const ClipEvent&)>& visit);

struct Clip {
  double length{};
  bool loops{};
  std::vector<Track> tracks;
  std::vector<ClipEvent> events;  // by time
};

}  // namespace Engine
