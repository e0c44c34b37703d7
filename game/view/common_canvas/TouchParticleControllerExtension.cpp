/*
 * Listens to all input from its creation on and plays the sparks where the first finger goes down.
 */
#include "game/view/common_canvas/TouchParticleControllerExtension.h"

#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"

namespace Varek::View::CommonCanvas {

void TouchParticleControllerExtension::OnCreate() {
  BaseCanvas::OnCreate();
  Input::OnEvent().Add({this, &TouchParticleControllerExtension::OnInput});
}

// A new touch takes the place of the last one's sparks.
void TouchParticleControllerExtension::OnInput(const InputEvent& event) {
  const auto* pointer = std::get_if<PointerEvent>(&event);
  if (!isShowTouchParticle || !pointer || pointer->finger != 0 || pointer->phase != PointerPhase::Down) return;
  // The pointer's y runs the opposite way to the world's: on a screen 1920 high, 100 becomes 1820.
  touchParticle->GetObject().GetTransform().SetWorldPosition({pointer->x, Screen::Size().y - pointer->y});
  touchParticle->Clear();
  touchParticle->Play();
}

}  // namespace Varek::View::CommonCanvas
