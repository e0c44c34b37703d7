#include "game/controller/common/BattleScreen.h"

#include "game/controller/common/BattleFsmBase.h"
#include "game/controller_extension/chat/BattleChatExtension.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::Controller::Common {

void BattleScreen::OnCreate() {
  BaseController::OnCreate();
  battleChat = GetObject().AddComponent<BattleChatExtension>();
}

// The stage is gone a frame before the next screen has its background, and the common one would flash up.
void BattleScreen::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  const auto background = BackCanvas::Instance();
  if (background && ViewBackType() == BackType::Default) background->Init(BackType::Black);
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void BattleScreen::OnClickAnyButton() { BattleFsmBase::isClickAnyButtonForTargetCancel = true; }

BattleScreen::Errors BattleScreen::ShowErrors() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) { OnShowErrorPopup(errors); });
}

void BattleScreen::OnOpenChatList(const std::vector<Message>& messageList) { battleChat->Remember(messageList); }
void BattleScreen::OnOpenContract(const Message& message) { battleChat->OpenContract(message); }
void BattleScreen::OnReportMessage(const Message& message, const std::string& report,
                                   Ref<View::Common::PopupView> popupView) {
  battleChat->Report(message, report, popupView, ShowErrors());
}

}  // namespace Varek::Controller::Common
