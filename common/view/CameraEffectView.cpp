/*
 * Shakes an object by a task that sets a new random offset each frame, then restores the position
 * and calls back.
 */
#include "common/view/CameraEffectView.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"

namespace LuskoCommon {

TaskHandle CameraEffectView::CameraShakePlay(double duration, float magnitude, int count, Ref<SceneObject> shakeTarget,
                                             std::function<void()> callBack) {
  Log::Debug("CameraShake");
  if (!shakeTarget) shakeTarget = &GetObject();
  return StartTask(Shake(duration, magnitude, count, std::move(shakeTarget), std::move(callBack)));
}

Routine CameraEffectView::Shake(double duration, float magnitude, int count, Ref<SceneObject> target,
                                std::function<void()> callBack) {
  // Offsets are added to this position, not to the last one, so the object can't drift away.
  const Vector2 origin = target->GetTransform().LocalPosition();
  // The first pass isn't a repetition: a count of 2 shakes three times, each pass at full strength
  // again. A duration of 0 skips the inner loop and its division.
  for (int pass = 0; pass <= count; pass++) {
    for (double elapsed = 0; elapsed < duration;) {
      elapsed += Time::Delta();
      const float share = static_cast<float>(elapsed / duration);
      // Full strength up to a share of 0.75, half at 0.875, none from 1 on.
      const float strength = magnitude * (1 - std::clamp(4 * share - 3, 0.0f, 1.0f));
      const Vector2 away{Random::Range(-strength, strength), Random::Range(-strength, strength)};
      target->GetTransform().SetLocalPosition(origin + away);
      co_await NextFrame();
    }
  }
  target->GetTransform().SetLocalPosition(origin);
  if (callBack) callBack();
}

}  // namespace LuskoCommon
