#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/transfer/TransferCommonView.h"

namespace Varek::View::Transfer {

class TransferInputIdPasswordConfirmButton : public BaseButton<ITransferInputEventHandler> {
 protected:
  void Execute(ITransferInputEventHandler& controller) override;
};

// Asks for the id and the password of the account that is to be taken over ("TransferInputPopup").
class TransferInputPopupParts : public PopupView {
 public:
  virtual bool IsForAP() const { return false; }
  bool CheckInputFields(std::string& account, std::string& password) {
    return transferCommonView->CheckInputIdInputField(account, password);
  }
  // For the patterns that the server forbids.
  void SetTransferErrorView(int code, const std::string& message);

 protected:
  void OnEnable() override { transferCommonView->ResetErrorLabel(); }
  void OnStart() override;

 private:
  WIRED(TransferCommonView, transferCommonView);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(TransferInputIdPasswordConfirmButton, confirmButton);
};

class TransferInputPopupPartsForAP : public TransferInputPopupParts {
 public:
  bool IsForAP() const override { return true; }
};

}  // namespace Varek::View::Transfer
