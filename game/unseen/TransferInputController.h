// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/transfer/TransferInputPopupParts.h"

namespace Varek::Controller::Transfer {

// The screen "TransferInput": the game's own server moves an account here, and has the words for how that went. Nothing
// on the device changes.
class TransferInputController : public BaseController, public ITransferInputEventHandler {
 public:
  using Form = View::Transfer::TransferInputPopupParts;
  static constexpr const char *TransferInputPopupName = "TransferInputPopup",
                              *TransferInputPopupNameForAP = "TransferInputPopupForAP",
                              *TransferResultPopupName = "TransferResultPopup";

  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }

  void OnDifferentPlatformWarningButtonClick(Ref<PopupView> view) override {
    OnHidePopup(view, [this] { OnShowPopup(TransferInputPopupName); });
  }
  void OnDifferentPlatformWarningButtonClickForAP(Ref<PopupView> view) override {
    OnHidePopup(view, [this] { OnShowPopup(TransferInputPopupNameForAP); });
  }
  void OnIdPasswordConfirmClick(Ref<Form> view) override { StartTask(Execute(view)); }
  void OnIdPasswordConfirmClickForAP(Ref<View::Transfer::TransferInputPopupPartsForAP> view) override {
    StartTask(Execute(view));
  }

 private:
  Routine Execute(Ref<Form> form);
  void ShowResult(const std::string& message);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(ShowPagePopupButton, transferButton);
};

}  // namespace Varek::Controller::Transfer
