/*
 * Lets the player edit ready phrases in ten text fields. OnCreate locks all of them, and Init
 * fills and unlocks those that have a message, so it must run after OnCreate. When an edit ends,
 * the field and the id of its message go to the current screen's handler.
 */
#pragma once
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/chat/ChatModels.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::Chat {

class IChatFixedMessageEventHandler {
 public:
  // Gets the field itself and not just its text, so the handler can also change what is shown.
  virtual void OnSetFixedMessage(Ref<InputField> inputField, int chatFixedMessageDataId) = 0;
};

// A field for each slot. One without a message can't be edited.
class ChatFixedMessageView : public Component {
 public:
  void Init(const std::vector<ChatFixedMessageDataModel>& messages) {
    for (const auto& message : messages) {
      // These ids count from 1: id 3 belongs to field 2, while 0 and 11 give -1 and 10 and are
      // skipped.
      const int slot = message->chatFixedMessageMstId - 1;
      if (slot < 0 || slot >= std::ssize(fixedMessageInputFieldList)) continue;
      const auto field = fixedMessageInputFieldList[slot];
      field->SetText(message->fixedMessage);
      field->SetInteractable(true);
      // The id is copied, because the lambda outlives the loop.
      field->onEndEdit.Add([field, id = message->chatFixedMessageDataId](const auto&) { SetFixedMessage(field, id); });
    }
  }

 private:
  void OnCreate() override {
    for (const auto& field : fixedMessageInputFieldList) field->SetInteractable(false);
  }
  static void SetFixedMessage(const Ref<InputField>& field, int id) {
    CurrentScreen::Send<IChatFixedMessageEventHandler>([&](auto& handler) { handler.OnSetFixedMessage(field, id); });
  }

  WIRED_LIST(PublicInputField, fixedMessageInputFieldList, 10);
};

}  // namespace Varek::View::Chat
