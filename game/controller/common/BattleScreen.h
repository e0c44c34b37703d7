#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/chat/BattleChatEvents.h"

namespace Varek::ControllerExtension::Chat {
class BattleChatExtension;
}

namespace Varek::Controller::Common {

// What the screens of all battles have in common: the stage fills them, and those who fight write to each other.
class BattleScreen : public BaseController,
                     public EventHandler::Battle::IBattleEventHandler,
                     public EventHandler::Chat::IBattleChatEventHandler,
                     public EventHandler::Chat::IContractEventHandler {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsShowTouchParticle() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  void OnClickAnyButton() override { isClickAnyButtonForTargetCancel = true; }

  // --- For the battle's states

  int enemyGuildTargetRank = 0, ownGuildTargetRank = 0;  // 0: no target
  bool isClickAnyButtonForTargetCancel = false;          // a button has taken the present touch
  bool isDisconnected = false;                           // the player has been told so

  void OnOpenChatList(const std::vector<Message>& messageList) override;
  void OnInputFieldClicked() override {}
  void OnOpenContract(const Message& message) override;
  void OnReportMessage(const Message& message, const std::string& report,
                       Ref<View::Common::PopupView> popupView) override;

  using Errors = std::function<void(const std::vector<BriscResError>&)>;
  virtual Errors ShowErrors();  // for calls: the error popup, after which the battle goes on

 protected:
  void OnCreate() override;

  Ref<ControllerExtension::Chat::BattleChatExtension> battleChat;
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::BattleScreen;
}  // namespace Varek
