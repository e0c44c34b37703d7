#pragma once
#include "engine/ui/control/InputField.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Korvo {
struct BriscResError;
}

namespace Quarn {

struct CouponInputRes;

// Takes the code of a coupon, lets the server redeem it and says what came of it ("CouponInputPopup").
class CouponInputPopupView : public Varek::PopupView {
 protected:
  void OnCreate() override;

 private:
  void OnClick_InputButton();
  void ShowResult(const CouponInputRes& answer);
  void ShowError(const Korvo::BriscResError& error);
  void ShowMessage(const std::string& message, int resultCode);

  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(InputField, couponInputField);
  WIRED(Text, messageText);
  WIRED(Varek::HidePagePopupButton, cancelButton);
  WIRED(Button, inputButton);
  WIRED(Varek::HidePagePopupButton, okButton);
};

}  // namespace Quarn
