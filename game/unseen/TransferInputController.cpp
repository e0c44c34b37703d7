// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/TransferInputController.h"

#include "game/global/CommonUITools.h"
#include "game/global/language/TextKey.h"
#include "game/net/transfer/TransferApi.h"

namespace Varek::Controller::Transfer {

using Net::Http::Transfer::TransferApi;

// Sends the account and password from a form to the server and shows the outcome. Input that fails
// the form's check ends Execute before anything is sent. Success shows the first message and a
// refusal the last, with fixed texts when there are none; a forbidden pattern is shown on the form
// itself, which stays open.
SCENE("TransferInput", TransferInputController);

Routine TransferInputController::Execute(Ref<Form> form) {
  constexpr TextKey doneText{50931}, errorText{20785};
  std::string account, password;
  if (!form->CheckInputFields(account, password)) co_return;
  const auto answer = co_await TransferApi::ExecuteTransferId(account, password, {}, CommonUITools::ShowErrorPopup);
  if (!answer) co_return;
  // Refers into the answer, which ends with this routine. The callback for the hidden form
  // therefore carries its own copy of the words.
  const auto& messages = answer->messageList;
  if (answer->success)
    OnHidePopup(form, [this, words = messages.empty() ? doneText() : messages.front().message] { ShowResult(words); });
  else if (messages.empty())
    ShowResult(errorText());
  else if (View::Transfer::TransferCommonView::IsForbiddenPatternErrorCode(messages.back().code))
    form->SetTransferErrorView(messages.back().code, messages.back().message);
  else
    ShowResult(messages.back().message);
}

void TransferInputController::ShowResult(const std::string& message) {
  OnShowPopup(TransferResultPopupName, GeneralPopupView::InitData{.description = message});
}

}  // namespace Varek::Controller::Transfer
