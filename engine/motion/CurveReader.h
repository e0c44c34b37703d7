#pragma once
#include "engine/core/Geometry.h"
#include "engine/data/Json.h"
#include "engine/motion/Clip.h"

namespace Engine {

// From [[time, value, easing on the way to it], …]. A value is a number, a flag, [x, y] or a colour ("#ff8800",
// "gold"). Faults are logged with the origin and read as something harmless.
Curve ReadCurve(const Json& keys, const std::string& origin);

// From [x, y], or from one number for both.
Vector2 ReadVector(const Json& json, Vector2 fallback = {});

}  // namespace Engine
