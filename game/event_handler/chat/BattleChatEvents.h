/*
 * Connects a battle's chat panel and its report form to the screen. The requests return nothing,
 * so a list asked for here has to reach the panel by another way.
 */
#pragma once
#include "engine/core/Ref.h"
#include "framework/chat/ChatRecords.h"
#include "game/Varek.h"

namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::Chat {

// What the chat panel of a battle asks of its screen.
class IBattleChatEventHandler {
 public:
  virtual void OnGetChatList() = 0;
  virtual void OnSendMessage(const std::string& message, int messageType) = 0;
  virtual void OnOpenChatList(const std::vector<Message>& messageList) = 0;
  virtual void OnPreCloseChatList() = 0;
  virtual void OnChangeTranslate(bool isTranslate) = 0;
};

// Reporting another player's message.
class IContractEventHandler {
 public:
  virtual void OnInputFieldClicked() = 0;
  virtual void OnOpenContract(const Message& message) = 0;
  // Brings the message again with the text, so nothing need be kept from OnOpenContract.
  virtual void OnReportMessage(const Message& message, const std::string& report,
                               Ref<View::Common::PopupView> popupView) = 0;
};

}  // namespace Varek::EventHandler::Chat
