#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

Vector3 RandomInsideUnitSphere();

// Shakes an object around its place: until `shakeTime` has run down, or as long as there is an amount.
class ShakeWithValue : public Component {
 public:
  Ref<SceneObject> target;  // its own object when none is set before it starts
  AUTHORED(bool, shakeWithTime, true);
  AUTHORED(float, shakeAmount, 0.5f);
  AUTHORED(float, shakeTime, 0.0f);
  AUTHORED(float, decreaseFactor, 2.0f);
  Vector3 targetBasePos;  // where it rests; taken when it starts

 private:
  void OnStart() override;
  void OnUpdate() override;
};

}  // namespace Varek::View::Effect
