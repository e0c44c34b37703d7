// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Home {

// A screen that asks the server about the guild battle before it leads there.
class HomeController : public BaseController {
 public:
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;
};

}  // namespace Varek::Controller::Home
