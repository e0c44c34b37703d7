/*
 * Moves the target to a random point around its resting place on each update, and back to rest
 * when the time is up.
 */
#include "game/view/effect/ShakeWithValue.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"

namespace Varek::View::Effect {

Vector3 RandomInsideUnitSphere() {
  // Draws from a cube and throws away points outside the ball, which keeps the spread even; about
  // half are kept.
  while (true) {
    const Vector3 point{Random::Range(-1.0f, 1.0f), Random::Range(-1.0f, 1.0f), Random::Range(-1.0f, 1.0f)};
    if (point.Length() <= 1) return point;
  }
}

void ShakeWithValue::OnStart() {
  if (!target) target = &GetObject();
  targetBasePos = target->GetTransform().LocalStagePosition();
}

// In a pause it stands where it is.
void ShakeWithValue::OnUpdate() {
  if (Time::Delta() <= 0) return;
  float radius = shakeAmount;
  if (shakeWithTime) {
    if (shakeTime <= 0) return;
    // With a factor of 2, a shakeTime of 1 lasts half a second. The step that reaches 0 sets the
    // radius to 0, which puts the target exactly at rest.
    shakeTime = std::max(0.0f, shakeTime - static_cast<float>(Time::Delta()) * decreaseFactor);
    if (shakeTime == 0) radius = 0;
  }
  target->GetTransform().SetLocalStagePosition(targetBasePos + RandomInsideUnitSphere() * radius);
}

}  // namespace Varek::View::Effect
