#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "framework/chat/InGameChat.h"
#include "game/Varek.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::NavigatorTalk {

class EndingGuildChatPanel : public Component {
 public:
  WIRED(PublicInputField, messageField);
  WIRED(Button, sendButton);
  WIRED(Button, dontSendButton);
  WIRED(Button, cancelSendButton);
};

class EndingGuildChatErrorBox : public Component {
 public:
  WIRED(Text, ErrorPopupText);
  WIRED(Button, okBtn);
};

// Offers the player a last message to their guild. Each of its waits ends, so they can always decline.
class EndingGuildChatDialogController : public Component {
 public:
  void InitAndShowDialog();
  void SendGuildChat(const std::string& message);
  void DontSendChat() { isSendedMessage = true; }
  bool IsSendedMessage() const { return isSendedMessage; }  // or has declined
  // Leaves room and relay, and then hides its object.
  void CloseDialog();

  void ShowDialog() { dialogObj->GetObject().SetActive(true); }
  void ShowErrorDialog(const std::string& text);
  void HideErrorDialog() { ErrorPopup->GetObject().SetActive(false); }
  void OnChangeInput(const std::string& text) { dialogObj->sendButton->SetInteractable(!text.empty()); }
  // False, with the error box, when the text may not be published.
  RoutineOf<bool> FilterString(std::string str);

  WIRED(EndingGuildChatPanel, dialogObj);

 protected:
  void OnCreate() override;

 private:
  Routine Open();
  Routine EnterGuildRoom();
  Routine Send(std::string text);
  Routine Close();

  WIRED(EndingGuildChatErrorBox, ErrorPopup);
  WIRED_SELF(Korvo::InGameChat, chat);
  TaskHandle step;
  bool isSendedMessage = false;
};

}  // namespace Varek::View::NavigatorTalk
