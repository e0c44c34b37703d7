/*
 * Turns scene data into keyframe curves and vectors and is forgiving about it: an unknown colour
 * or easing is logged and read as zeros or Linear, and the rest of the curve still counts.
 */
#include "engine/motion/CurveReader.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/looks/SceneFiles.h"

namespace Engine {

namespace {

AnimatedValue ReadValue(const Json& json, const std::string& origin) {
  AnimatedValue value{};
  if (json.IsText()) {
    const auto color = SceneFiles::FindColor(json.Text());
    if (!color) Log::Warning("{}: \"{}\" is no colour", origin, json.Text());
    return color ? AnimatedValue{color->r, color->g, color->b, color->a} : value;
  }
  if (json.IsArray()) {
    for (size_t i = 0; i < std::min(json.Size(), value.size()); i++) value[i] = json[i].Float();
    return value;
  }
  // A single number or flag fills all components, so it doesn't matter which of them is read
  // later.
  value.fill(json.Bool() ? 1 : json.Float());
  return value;
}

}  // namespace

Curve ReadCurve(const Json& keys, const std::string& origin) {
  Curve curve;
  for (const auto& key : keys.Items()) {
    const auto ease = key[2].IsNull() ? Ease::Linear : EaseNamed(key[2].Text());
    if (!ease) Log::Warning("{}: there is no easing \"{}\"", origin, key[2].Text());
    curve.keys.push_back({key[0].Double(), ReadValue(key[1], origin), ease.value_or(Ease::Linear)});
    curve.isStepped |= key[1].GetType() == Json::Type::Bool;
  }
  // Stable, so that keys with the same time keep the order in which they were written.
  std::ranges::stable_sort(curve.keys, {}, &Keyframe::time);
  return curve;
}

Vector2 ReadVector(const Json& json, Vector2 fallback) {
  if (json.IsNumber()) return {json.Float(), json.Float()};
  return {json[0].Float(fallback.x), json[1].Float(fallback.y)};
}

}  // namespace Engine
