#pragma once
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

// Buttons that lead to another screen. Scene data or the screen says where to.
namespace Varek::View::Common {

using EventHandler::Common::ITransitionSceneStartEventHandler;

// The footer shows at once where the player is going.
class TransitionSceneButton : public BaseButton<ITransitionSceneStartEventHandler> {
 public:
  void SetSceneName(const std::string& value) { sceneName = value; }

 protected:
  void Execute(ITransitionSceneStartEventHandler& controller) override;

  LoadMode Mode() const { return isAdditive ? LoadMode::Additive : LoadMode::Replace; }

  AUTHORED(std::string, sceneName);
  AUTHORED(bool, isAdditive, true);  // false: nothing that is loaded stays
};

class TransitionSceneButtonWithValue : public TransitionSceneButton {
 public:
  void SetData(BaseInitialData value) { data = std::move(value); }

 protected:
  void Execute(ITransitionSceneStartEventHandler& controller) override;

 private:
  BaseInitialData data;
};

class TransitionSceneBackButton : public ClickButton<&ITransitionSceneStartEventHandler::OnTransitionSceneBackStart> {};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::TransitionSceneBackButton;
using View::Common::TransitionSceneButton;
using View::Common::TransitionSceneButtonWithValue;
}  // namespace Varek
