/*
 * Declares the canvas that plays one shared particle effect at a touch, as long as
 * SetActiveTouchParticle has switched it on.
 */
#pragma once
#include "engine/device/InputEvents.h"
#include "engine/motion/Particles.h"
#include "game/view/common_canvas/BaseCanvas.h"

namespace Varek::View::CommonCanvas {

// Sparks where the player touches the screen.
class TouchParticleControllerExtension : public BaseCanvas<TouchParticleControllerExtension> {
 public:
  void SetActiveTouchParticle(bool value) { isShowTouchParticle = value; }

 protected:
  void OnCreate() override;

 private:
  void OnInput(const InputEvent& event);

  WIRED(Particles, touchParticle);
  // Off at first, so touches leave no sparks until a caller asks for them.
  bool isShowTouchParticle = false;
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::TouchParticleControllerExtension;
}
