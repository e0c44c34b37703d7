#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/AmountChange.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// Asks before a draw that is paid with an event's tickets, and tells what is left of them. Who can't draw is told so,
// and has one button, which closes. Each screen opens it by a name of its own:
//
//   OnShowPopup(ShootingGachaDefine::shootingGachaConfirmOKPopup,
//               TicketConfirmPopupView::InitialData{.question = "…", .ticketNum = 12, .price = 5,
//                                                   .okAct = {this, &ShootingGachaController::Draw}});
//
// Actions run when the popup has gone.
class TicketConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    std::string question;
    int ticketNum{}, price{};
    std::optional<bool> canDraw;     // where the server says so; else the price does
    std::string refusal;             // in place of "You don't have enough tickets."
    std::vector<std::string> notes;  // empty ones are left out
    Callback<> okAct, cancelAct;     // the second also when there are too few
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, confirmText);
  WIRED(AmountChange, ticketAmount);
  WIRED(Text, noteText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);
  WIRED(HidePagePopupButton, errorButton);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::TicketConfirmPopupView;
}  // namespace Varek
