/*
 * Tweens the shader's shine value from start to end, then calls the action. A duration of 0 or
 * less becomes 2, and the material is looked up anew at each step.
 */
#include "game/view/effect/material/ShinyChangeValue.h"

#include "engine/motion/Tween.h"

namespace Varek::View::Effect {

void ShinyChangeValue::StartAnimation(float startValue, float endValue, float duration, Callback<> action) {
  static constexpr float usualDuration = 2;
  if (!mat) mat = GetComponent<Graphic>();
  const auto write = [this](float value) {
    if (mat && mat->Material()) mat->Material()->SetFloat("_ShineSpeed", value);
  };
  Tween::Value(startValue, endValue, duration > 0 ? duration : usualDuration, write)
      .SetTarget(this)
      .OnComplete(std::move(action));
}

}  // namespace Varek::View::Effect
