/*
 * Tweens the shine speed of a graphic's material from one value to another and calls back at the
 * end.
 */
#include "game/view/effect/UGUIShaderControllers.h"

#include "engine/motion/Tween.h"

namespace Varek::View::Effect {

void ShinyChangeValue::StartAnimation(float startValue, float endValue, float duration, Callback<> action) {
  static constexpr float usualDuration = 2;
  const auto write = [mat = GetComponent<Graphic>()](float value) { mat->Material()->SetFloat("_ShineSpeed", value); };
  // A duration of zero or less becomes two seconds.
  Tween::Value(startValue, endValue, duration > 0 ? duration : usualDuration, write)
      .SetTarget(this)
      .OnComplete(std::move(action));
}

}  // namespace Varek::View::Effect
