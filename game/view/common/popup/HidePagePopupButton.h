#pragma once
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Common {

// Closes the popup that it stands in. Its action runs when the popup has disappeared.
class HidePagePopupButton : public BaseButton<EventHandler::Common::IPopupHideEventHandler> {
 public:
  void SetAction(Callback<> value) { action = std::move(value); }
  void SetAction(int objectId, Callback<int> value);
  // An empty label leaves the one that the button has.
  void SetUp(const std::string& label, Callback<> value);
  const Callback<>& Action() const { return action; }

 protected:
  void Execute(EventHandler::Common::IPopupHideEventHandler& controller) override;

 private:
  Callback<> action;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::HidePagePopupButton;
}  // namespace Varek
