#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// Turns by itself behind a guild battle.
class BackTimerRotate : public Component {
 public:
  AUTHORED(float, speed, 0);  // degrees a second

 private:
  void OnUpdate() override;
};

}  // namespace Varek::View::GvgBattle
