#pragma once
#include "engine/ui/Image.h"
#include "game/model/transfer/SnsNetworks.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/transfer/TransferCommonView.h"

namespace Varek::View::Transfer {

using Model::Transfer::eSnsType;

class ITransferSettingEventHandler {
 public:
  virtual void OnIdPasswordConfirmClick() = 0;
  virtual void Register(eSnsType type) = 0;
  virtual void Unregister(eSnsType type) = 0;
};

class TransferSettingIdPasswordConfirmButton
    : public ClickButton<&ITransferSettingEventHandler::OnIdPasswordConfirmClick> {};

// The account's transfer id, and the field for its password.
class TransferSettingView : public Component {
 public:
  void Init() { transferCommonView->ResetErrorLabel(); }
  void SetId(const std::string& account) { transferCommonView->SetIdText(account); }
  bool CheckInputFields(std::string& password) { return transferCommonView->CheckSettingPasswordField(password); }

 private:
  WIRED(TransferCommonView, transferCommonView);
  WIRED(TransferSettingIdPasswordConfirmButton, confirmButton);
};

// For each social network the button that links it, or the one that unlinks it.
class TransferSnsButtonHorizontalGroup : public Component {
 public:
  void ActivationSnsRegisterButton(eSnsType type) { ShowLinked(type, false); }
  void DeactivationSnsRegisterButton(eSnsType type) { ShowLinked(type, true); }

 protected:
  void OnStart() override;

 private:
  void ShowLinked(eSnsType type, bool isLinked);

  WIRED_LIST(Button, snsRegisterButtons, 4);
  WIRED_LIST(Button, snsUnregisterButtons, 4);
  WIRED_LIST(Image, snsRegistercheckMark, 4);
};

// Shows the id and the password that has just been set, for the player to note down ("TransferSettingConfirmPopup").
class TransferSettingConfirmPopupView : public PopupView {
 public:
  struct InitData {
    std::string idStr, passwordStr;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, transferIdValueText);
  WIRED(Text, transferPassValueText);
  WIRED(Text, transferSettingDetailText);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Transfer
