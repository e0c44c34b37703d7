/*
 * Turns a click into the start of a transition to the scene named in sceneName, with default
 * initial data. SetSceneName can change the target before the click.
 */
#pragma once
#include "game/event_handler/common/BaseInitialData.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::View::Common {

// Leads to any scene, at once.
class TestTransitionSceneButton : public BaseButton<ITransitionSceneStartEventHandler> {
 public:
  void SetSceneName(const std::string& value) { sceneName = value; }

 private:
  void Execute(ITransitionSceneStartEventHandler& controller) override {
    controller.OnTransitionSceneStart(sceneName, BaseInitialData(), {}, 0);
  }

  AUTHORED(std::string, sceneName);
};

}  // namespace Varek::View::Common
