// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/control/Button.h"
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::Top {

// A plain hub: some scrolling content, the way home and a quest.
class TopController : public Common::BaseController {
 public:
  // The guild battle opens once the server has told how it stands, and stays closed when it doesn't.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;
  using BaseController::OnTransitionSceneStart;

 protected:
  void OnStart() override;

 private:
  void OnMyPageButtonClicked() { BaseController::OnTransitionSceneStart(SceneType::Mypage, LoadMode::Replace); }

  WIRED(SceneObject, scrollObj);
  WIRED(Button, myPageButton);
  WIRED(Button, questButton);  // without a use so far
};

}  // namespace Varek::Controller::Top
