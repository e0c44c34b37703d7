#pragma once
#include "engine/motion/Particles.h"
#include "engine/stage/Camera.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::Gacha {

// The hall that the pages of the gacha stand in until a draw begins. It lies on the stage, with a camera of its own,
// which rests, and the hall with it, while another screen stands above the gacha.
class GachaAnimationBackgroundView : public Component {
 public:
  Ref<Camera> BackSpriteCamera() const { return backSpriteCamera; }
  void SetBackSpriteCamera(bool enable);

 private:
  WIRED(Camera, backSpriteCamera);
  WIRED(SpriteRenderer, hall);
  WIRED(SpriteRenderer, lampLight);
  WIRED(Particles, dust);
};

// The same on an anniversary.
class GachaThirdAnniversaryBackgroundView : public GachaAnimationBackgroundView {
  WIRED(SpriteRenderer, festoon);
  WIRED(Particles, confetti);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaAnimationBackgroundView;
}  // namespace Varek
