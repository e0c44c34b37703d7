#include "engine/motion/Clip.h"

#include <algorithm>

namespace Engine {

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

}  // namespace Engine
