#pragma once
#include "engine/ui/control/InputField.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Quarn {

class IUnregisterServiceEventHandler {
 public:
  virtual void UnregisterService() = 0;  // deletes the player's account
};

class UnregisterConfirmButton : public Varek::ClickButton<&IUnregisterServiceEventHandler::UnregisterService> {};

// Explains what goes with an account, and deletes it once the player has typed the phrase that the entry shows
// ("UnregisterConfirmPopup").
class UnregisterConfirmPopupView : public Varek::PopupView {
 protected:
  void OnCreate() override;

 private:
  void OnClickOkButton();

  WIRED(Text, titleText);
  WIRED(Text, messageText);
  WIRED(Text, inputText);  // what to type
  WIRED(InputField, inputField);
  WIRED(Varek::HidePagePopupButton, cancelButton);
  WIRED(Button, okButton);
  WIRED(UnregisterConfirmButton, confirmButton);
};

}  // namespace Quarn
