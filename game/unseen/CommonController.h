// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Common {

// The base of a screen with a row of buttons of its own, in which markers show where the player is.
class CommonController : public BaseController {
 public:
  static Ref<CommonController> Instance();

  Routine TransitionSequence(Transition transition) override;

  std::vector<Ref<SceneObject>> footerButtonObjs, footerCurrentButtonObjs;
};

}  // namespace Varek::Controller::Common
