// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CommonController.h"

namespace Varek::Controller::Common {

Ref<CommonController> CommonController::Instance() {
  static auto& instance = *new Ref<CommonController>;
  if (!instance) instance = SceneObject::FindFirst<CommonController>();
  return instance;
}

// The move ends this screen and its tasks, so what follows it goes into its callback.
Routine CommonController::TransitionSequence(Transition transition) {
  constexpr float plainMoveTime = 0.25f;
  if (!transition.data) transition.time = plainMoveTime;
  transition.callback = [markers = footerCurrentButtonObjs, buttons = footerButtonObjs, then = transition.callback] {
    for (const auto& marker : markers)
      if (marker) marker->SetActive(false);
    for (const auto& button : buttons)
      if (button) button->SetActive(true);
    if (then) then();
  };
  return BaseController::TransitionSequence(std::move(transition));
}

}  // namespace Varek::Controller::Common
