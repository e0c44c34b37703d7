#pragma once
#include "engine/ui/Text.h"
#include "game/controller/common/BaseController.h"
#include "game/view/chat/ChatFixedMessageView.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Chat {

// "ChatFixedMessage": the player edits what the chats offer to say with one touch. Each edit is saved at once.
class ChatFixedMessageController : public BaseController, public View::Chat::IChatFixedMessageEventHandler {
 public:
  void OnSetFixedMessage(Ref<InputField> inputField, int chatFixedMessageDataId) override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;

 private:
  void OnStart() override { StartTask(Load()); }
  Routine Load();
  Routine Save(Ref<InputField> inputField, int chatFixedMessageDataId);
  Routine Send(std::string text, int chatFixedMessageDataId);
  Routine LeaveWhenSaved(std::string sceneName, Routine transitionSequence);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, explanationText);
  WIRED(View::Chat::ChatFixedMessageView, chatFixedMessageView);

  TaskHandle saving;
};

}  // namespace Varek::Controller::Chat
