/*
 * Hands a battle's chat events on to a chat component that OnCreate adds to the screen's own
 * object, so the handlers below need OnCreate to have run first.
 */
#include "game/controller/common/BattleScreen.h"

#include "game/controller/chat/BattleChatExtension.h"

namespace Varek::Controller::Common {

void BattleScreen::OnCreate() {
  BaseController::OnCreate();
  battleChat = GetObject().AddComponent<BattleChatExtension>();
}

BattleScreen::Errors BattleScreen::ShowErrors() { return BaseController::ShowErrors(); }

void BattleScreen::OnOpenChatList(const std::vector<Message>& messageList) { battleChat->Remember(messageList); }
void BattleScreen::OnOpenContract(const Message& message) { battleChat->OpenContract(message); }
// ShowErrors is virtual, so a battle that overrides it changes the handler passed along here too.
void BattleScreen::OnReportMessage(const Message& message, const std::string& report,
                                   Ref<View::Common::PopupView> popupView) {
  battleChat->Report(message, report, popupView, ShowErrors());
}

}  // namespace Varek::Controller::Common
