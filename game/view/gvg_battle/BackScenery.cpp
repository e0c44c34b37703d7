/*
 * Moves a battle's scenery on each update: the cloud texture by its offset, the rotating object by
 * its angle.
 */
#include "game/view/gvg_battle/BackScenery.h"

namespace Varek::View::GvgBattle {

// Keeps the fraction while still in double: 12.25 gives 0.25, and -0.25 gives 0.75.
static float Wrapped(double pictures) { return static_cast<float>(pictures - std::floor(pictures)); }

void BackSkyCloudScroll::OnUpdate() {
  const double now = Time::Now();
  if (const auto& material = picture->Material())
    material->SetVector("_MainTex_ST", {1, 1, Wrapped(now * scrollSpeedX), Wrapped(now * scrollSpeedY)});
}

void BackTimerRotate::OnUpdate() {
  Transform& transform = GetObject().GetTransform();
  transform.SetRotation(std::fmod(transform.Rotation() + speed * static_cast<float>(Time::Delta()), 360.0f));
}

}  // namespace Varek::View::GvgBattle
