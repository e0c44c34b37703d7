/*
 * Passes a button's scene name to the transition handler, with either a load mode or prepared
 * data.
 */
#include "game/view/common/button/TransitionButtons.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common_canvas/FooterCanvas.h"

namespace Varek::View::Common {

void TransitionSceneButton::Execute(ITransitionSceneStartEventHandler& controller) {
  // The footer is optional; without one the transition still starts.
  if (const auto footer = FooterCanvas::Instance()) footer->ShowDestination(sceneName.Get());
  controller.OnTransitionSceneStart(sceneName, Mode());
}

void TransitionSceneButtonWithValue::Execute(ITransitionSceneStartEventHandler& controller) {
  controller.OnTransitionSceneStart(sceneName, data, {}, 0);
}

}  // namespace Varek::View::Common
