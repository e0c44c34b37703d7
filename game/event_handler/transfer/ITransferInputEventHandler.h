#pragma once
#include "game/Varek.h"

namespace Varek::View::Common {
class PopupView;
}
namespace Varek::View::Transfer {
class TransferInputPopupParts;
class TransferInputPopupPartsForAP;
}  // namespace Varek::View::Transfer

namespace Varek::EventHandler::Transfer {

// What the popups of a transfer tell the screen that holds them. The two "ForAP" are those for the Asian servers.
class ITransferInputEventHandler {
 public:
  virtual void OnDifferentPlatformWarningButtonClick(Ref<View::Common::PopupView> view) = 0;  // the consent's OK
  virtual void OnIdPasswordConfirmClick(Ref<View::Transfer::TransferInputPopupParts> view) {}
  virtual void OnDifferentPlatformWarningButtonClickForAP(Ref<View::Common::PopupView> view) {}
  virtual void OnIdPasswordConfirmClickForAP(Ref<View::Transfer::TransferInputPopupPartsForAP> view) {}
};

}  // namespace Varek::EventHandler::Transfer

namespace Varek {
using EventHandler::Transfer::ITransferInputEventHandler;
}  // namespace Varek
