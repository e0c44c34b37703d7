#pragma once
#include "game/manager/hunt/HuntCompanions.h"

namespace Varek::Manager::Hunt {

// The moves of the player's character in a hunt, with its gauge and its companions. Cameras, enemies and points are the
// caller's, who awaits the steps of a special attack one after the other:
//
//   co_await hunter.RunAside(attackPlace, enemies, companionsPlace);
//   co_await hunter.WindUp();
struct Hunter {
  Ref<SceneObject> slot;         // what is moved
  Ref<SceneObject> gaugeObject;  // hangs on it, and keeps its face to the player
  Ref<Animator> animator;
  Vector2 baseScale{1, 1};
  HuntCompanions companions;

  // Towards where the enemy's place looks, 1 or -1.
  void Face(float direction);
  // To an enemy; one so near that this takes less than `shortest` is reached in a step, without a run.
  Tween RunTo(Vector3 place, double secondsPerUnit, double shortest);

  // Turned about, while the enemies make room.
  Routine RunAside(Vector3 place, SceneObject& enemies, Vector3 companionsPlace);
  Routine WindUp();

  // Back to the middle, as the background slides by. The caller ends the run.
  Tween RunToNextWave(double seconds);
  void StopRunning() { animator->SetBool("Run", false); }
};

}  // namespace Varek::Manager::Hunt
