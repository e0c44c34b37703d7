/*
 * Hands a tap to the event handler along with a tutorial type, which Init stores beforehand; a
 * button that never went through Init sends the type's zero value.
 */
#pragma once
#include "game/event_handler/april_fool/IAprilFoolEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Bbs::MessagePost {

// Starts the conversation that is hidden on a screen.
class AprilFoolButton : public BaseButton<IAprilFoolEventHandler> {
 public:
  void Init(MiniTutorialType type) { miniTutorialType = type; }

 private:
  void Execute(IAprilFoolEventHandler& controller) override { controller.OnStartAprilFool(miniTutorialType); }

  MiniTutorialType miniTutorialType{};
};

}  // namespace Varek::View::Bbs::MessagePost

namespace Varek {
using View::Bbs::MessagePost::AprilFoolButton;
}
