/*
 * Samples keyframe curves at a time and finds the events that a span of playing time passes.
 */
#include "engine/motion/Clip.h"

#include <algorithm>

namespace Engine {

// The share isn't limited to 0 to 1, so an easing that overshoots carries on past the target: from
// 10 to 20, 1.1 gives 21.
AnimatedValue Mix(const AnimatedValue& from, const AnimatedValue& to, float share) {
  AnimatedValue mixed;
  for (size_t i = 0; i < mixed.size(); i++) mixed[i] = from[i] + (to[i] - from[i]) * share;
  return mixed;
}

AnimatedValue Curve::At(double time) const {
  if (keys.empty()) return {};
  const auto after = std::ranges::upper_bound(keys, time, {}, &Keyframe::time);
  if (after == keys.begin()) return keys.front().value;
  const Keyframe& from = *std::prev(after);
  if (after == keys.end() || isStepped) return from.value;
  return Mix(from.value, after->value,
             Eased(after->ease, static_cast<float>((time - from.time) / (after->time - from.time))));
}

// Both bounds shift by the same slack, so spans that follow each other visit an event once. With
// period 2 and an event at 0.5, the span 1.8 to 2.6 covers rounds 0 and 1 and visits it at 2.5.
void ForEachEvent(const std::vector<ClipEvent>& events, double period, double from, double to,
                  const std::function<void(const ClipEvent&)>& visit) {
  if (events.empty()) return;
  const int first = period > 0 ? static_cast<int>(std::max(0.0, from) / period) : 0;
  const int last = period > 0 ? static_cast<int>((to + timeSlack) / period) : 0;
  for (int round = first; round <= last; round++) {
    for (const auto& event : events) {
      const double time = event.time + round * period;
      if (time > from + timeSlack && time <= to + timeSlack) visit(event);
    }
  }
}

}  // namespace Engine
