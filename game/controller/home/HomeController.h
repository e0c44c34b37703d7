#pragma once
#include "engine/core/Log.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Home {

// A screen that asks the server about the guild battle before it leads there.
class HomeController : public BaseController {
 public:
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override {
    if (sceneName == "GvgPlayBattleLogic") PENDING("asks about the guild battle first (GvgBattleApi)");
    BaseController::OnTransitionSceneStart(sceneName, mode, std::move(callback));
  }
};

}  // namespace Varek::Controller::Home
