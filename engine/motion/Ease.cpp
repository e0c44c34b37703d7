/*
 * Maps a progress from 0 to 1 onto the course of an easing, and finds easings by name. Only the In
 * form of a family has a formula; Out and InOut are mirrored from it by arithmetic on the enum's
 * values. The order of the enum is therefore part of the logic, here and in the table of names.
 */
#include "engine/motion/Ease.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float pi = 3.14159265358979f;

// Pieces of one parabola that meet at 1, so that the curve has no jumps: at t = 1 / 2.75 the first
// gives 7.5625 / 7.5625 = 1 and the second 0.25 + 0.75 = 1.
float OutBounce(float t) {
  constexpr float steepness = 7.5625f, width = 2.75f;
  if (t < 1 / width) return steepness * t * t;
  if (t < 2 / width) return steepness * (t - 1.5f / width) * (t - 1.5f / width) + 0.75f;
  if (t < 2.5f / width) return steepness * (t - 2.25f / width) * (t - 2.25f / width) + 0.9375f;
  return steepness * (t - 2.625f / width) * (t - 2.625f / width) + 0.984375f;
}

float InElastic(float t) {
  constexpr float period = 0.3f;
  return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * pi / period);
}

// The In form of each family; the other two are mirrored from it.
float EasedIn(Ease in, float t) {
  constexpr float overshoot = 1.70158f;
  // The ends are set exactly, as not every formula meets them: InExpo would begin at 2^-10, about
  // 0.001.
  if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
  switch (in) {
    case Ease::InSine: return 1 - std::cos(t * pi / 2);
    case Ease::InQuad: return t * t;
    case Ease::InCubic: return t * t * t;
    case Ease::InQuart: return t * t * t * t;
    case Ease::InQuint: return t * t * t * t * t;
    case Ease::InExpo: return std::exp2(10 * (t - 1));
    case Ease::InCirc: return 1 - std::sqrt(1 - t * t);
    case Ease::InElastic: return InElastic(t);
    case Ease::InBack: return t * t * ((overshoot + 1) * t - overshoot);
    case Ease::InBounce: return 1 - OutBounce(1 - t);
    default: return t;
  }
}

// There, back and there again; In grows to the full swing, Out calms down from it.
float Flash(Ease ease, float t) {
  // Rises to 1 at t = 1/3, falls to 0 at 2/3 and is back at 1 at the end.
  const float swing = 1 - std::abs(std::fmod(3 * t, 2.0f) - 1);
  const float growing = swing * t, calming = 1 - (1 - swing) * (1 - t);
  if (ease == Ease::Flash) return t >= 1 ? 1 : swing;
  if (ease == Ease::InFlash) return growing;
  if (ease == Ease::OutFlash) return calming;
  return t < 0.5f ? 2 * growing : 2 * calming - 1;
}

}  // namespace

float Eased(Ease ease, float progress) {
  const float t = std::clamp(progress, 0.0f, 1.0f);
  if (ease == Ease::Linear) return t;
  if (ease == Ease::Unset) ease = Ease::OutQuad;
  if (ease >= Ease::Flash) return Flash(ease, t);
  // In, Out and InOut of a family stand beside each other.
  const int index = static_cast<int>(ease) - static_cast<int>(Ease::InSine);
  // For OutQuad, 6 in the enum, index is 4 and 4 % 3 = 1, so In is 5, InQuad; a progress of 0.25
  // then gives 1 - 0.75 * 0.75 = 0.4375.
  const Ease in = static_cast<Ease>(static_cast<int>(ease) - index % 3);
  if (index % 3 == 0) return EasedIn(in, t);
  if (index % 3 == 1) return 1 - EasedIn(in, 1 - t);
  return t < 0.5f ? EasedIn(in, 2 * t) / 2 : 1 - EasedIn(in, 2 - 2 * t) / 2;
}

std::optional<Ease> EaseNamed(std::string_view name) {
  constexpr std::string_view names[] = {
      "Unset",      "Linear",       "InSine",     "OutSine",   "InOutSine", "InQuad",     "OutQuad",   "InOutQuad",
      "InCubic",    "OutCubic",     "InOutCubic", "InQuart",   "OutQuart",  "InOutQuart", "InQuint",   "OutQuint",
      "InOutQuint", "InExpo",       "OutExpo",    "InOutExpo", "InCirc",    "OutCirc",    "InOutCirc", "InElastic",
      "OutElastic", "InOutElastic", "InBack",     "OutBack",   "InOutBack", "InBounce",   "OutBounce", "InOutBounce",
      "Flash",      "InFlash",      "OutFlash",   "InOutFlash"};
  // This compares the counts alone; a new easing has to stand at the same place in both lists.
  static_assert(std::size(names) == static_cast<size_t>(Ease::InOutFlash) + 1);
  const auto found = std::ranges::find(names, name);
  if (found == std::end(names)) return std::nullopt;
  return static_cast<Ease>(found - std::begin(names));
}

}  // namespace Engine
