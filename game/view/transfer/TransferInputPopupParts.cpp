/*
 * Connects the popup for entering an id and password with its handler, and passes the server's
 * complaints on to the row they concern.
 */
#include "game/view/transfer/TransferInputPopupParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/net/transfer/TransferApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::Transfer {

PREFAB("Prefab/Varek/CommonPopup/TransferInputPopup", TransferInputPopupParts);
PREFAB("Prefab/Varek/CommonPopup/TransferInputPopupForAP", TransferInputPopupPartsForAP);
PREFAB("Prefab/Varek/CommonPopup/TransferResultPopup", GeneralPopupView);

void TransferInputIdPasswordConfirmButton::Execute(ITransferInputEventHandler& controller) {
  // The AP popup derives from the plain one, so it has to be looked for first, or the lookup below
  // would take it for a plain popup.
  if (const auto twin = GetComponentInParent<TransferInputPopupPartsForAP>())
    return controller.OnIdPasswordConfirmClickForAP(twin);
  controller.OnIdPasswordConfirmClick(GetComponentInParent<TransferInputPopupParts>());
}

// IsForAP is virtual, so this one OnStart serves both popups.
void TransferInputPopupParts::OnStart() { transferCommonView->serverInputField->InitIn(*this, IsForAP()); }

void TransferInputPopupParts::SetTransferErrorView(int code, const std::string& message) {
  using enum Net::Http::Transfer::TransferErrorCode;
  // Any other code leaves both rows as they are.
  if (code == ForbiddenPatternIdError) transferCommonView->SetTransferIdErrorView(code, message);
  if (code == ForbiddenPatternPasswordError) transferCommonView->SetTransferPasswordErrorView(code, message);
}

}  // namespace Varek::View::Transfer
