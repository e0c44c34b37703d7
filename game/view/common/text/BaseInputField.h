#pragma once
#include "engine/ui/control/InputField.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Common {

// A field that tells the screen what the player has written. The screen implements the interface.
template <class EventHandler>
class BaseInputField : public InputField {
 protected:
  virtual void ExecuteEndEdit(EventHandler& controller, const std::string& inputFieldText) = 0;

  void OnStart() override { onEndEdit.Add({this, &BaseInputField::OnEndEdit}); }

 private:
  void OnEndEdit(const std::string& text) {
    if (CanInteract()) CurrentScreen::Send<EventHandler>([&](EventHandler& handler) { ExecuteEndEdit(handler, text); });
  }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::BaseInputField;
}  // namespace Varek
