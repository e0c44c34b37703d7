/*
 * Turns and moves the hunter by tweens and keeps the companions in step with it. RunAside turns
 * the hunter about and WindUp turns it back, so they belong together in that order.
 */
#include "game/manager/hunt/Hunter.h"

namespace Varek::Manager::Hunt {

void Hunter::Face(float direction) {
  slot->GetTransform().SetScale({direction * baseScale.x, baseScale.y});
  // The gauge inherits the slot's mirroring, and a second -1 cancels the first.
  if (gaugeObject) gaugeObject->GetTransform().SetScale({direction, 1});
}

Tween Hunter::RunTo(Vector3 place, double secondsPerUnit, double shortest) {
  const double time = secondsPerUnit * (place - slot->GetTransform().StagePosition()).Length();
  // At 0.1 seconds per unit and a shortest time of 0.2, 3 units are run in 0.3 seconds, while 1
  // unit takes 0.2 without the flag.
  if (time > shortest) animator->SetBool("Run", true);
  return Tween::MoveOnStage(*slot, place, std::max(time, shortest)).SetEase(Ease::OutSine);
}

Routine Hunter::RunAside(Vector3 place, SceneObject& enemies, Vector3 companionsPlace) {
  constexpr double runTime = 0.5;
  constexpr Vector2 enemiesPlace{4, 0};
  Face(-1);
  animator->SetBool("Run", true);
  companions.RunToAttack(companionsPlace);
  Tween::Move(enemies, enemiesPlace, runTime).SetEase(Ease::OutSine);
  Tween::MoveOnStage(*slot, place, runTime).SetEase(Ease::OutSine);
  co_await Seconds(runTime);
}

Routine Hunter::WindUp() {
  constexpr double windUpTime = 0.2;
  Face(1);
  StopRunning();
  animator->Play("Attack05");
  companions.Strike();
  co_await Seconds(windUpTime);
}

Tween Hunter::RunToNextWave(double seconds) {
  companions.ForgetTrail();
  companions.RunToNextWave();
  Face(1);
  animator->SetBool("Run", true);
  return Tween::Move(*slot, {}, seconds).SetEase(Ease::InQuad);
}

}  // namespace Varek::Manager::Hunt
