#pragma once
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// What moves behind a guild battle by itself.

// A sky that never ends.
class BackSkyCloudScroll : public Component {
 public:
  AUTHORED(float, scrollSpeedX, 0.1f);  // pictures a second
  AUTHORED(float, scrollSpeedY, 0.1f);

 private:
  void OnUpdate() override;

  WIRED_SELF(SpriteRenderer, picture);  // its shader has to know of tiling
};

class BackTimerRotate : public Component {
 public:
  AUTHORED(float, speed, 0);  // degrees a second

 private:
  void OnUpdate() override;
};

}  // namespace Varek::View::GvgBattle
