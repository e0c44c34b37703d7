/*
 * Fills one ticket popup used under three prefab names, each in a different screen's folder.
 * SetData first decides whether the draw is possible; that choice sets the text, the amount
 * display and the visible buttons. Data of another type is refused.
 */
#include "game/view/common/popup/TicketConfirmPopupView.h"

#include "game/config/ViewDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Common {

PREFAB("Popup/ShootingGachaTop/ShootingGachaConfirmPopup", TicketConfirmPopupView);
PREFAB("Popup/DrellShootingGachaTop/DrellShootingGachaTopExecConfirmPopup", TicketConfirmPopupView);
PREFAB("Popup/GuildBoxGachaTop/GuildBoxGachaConfirmOKPopup", TicketConfirmPopupView);

namespace {

constexpr TextKey notEnoughTickets{52740};

}  // namespace

bool TicketConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // A given canDraw overrides the comparison. Without it, 12 tickets at a price of 5 allow the
  // draw and show 12 going to 7; 4 tickets are refused.
  const bool canDraw = initial->canDraw.value_or(initial->ticketNum >= initial->price);
  if (canDraw) {
    confirmText->SetText(initial->question);
    ticketAmount->Show(initial->ticketNum, initial->ticketNum - initial->price);
    ticketAmount->SetColors(ViewDefine::labelBlack2Color, ViewDefine::labelRedColor);
  } else {
    confirmText->SetText(initial->refusal.empty() ? notEnoughTickets() : initial->refusal);
    ticketAmount->ShowHeld(initial->ticketNum);
  }

  std::string notes;
  // A line break goes between kept notes, so "a", "", "b" gives two lines.
  for (const auto& note : initial->notes)
    if (!note.empty()) notes += (notes.empty() ? "" : "\n") + note;
  noteText->SetText(notes);
  noteText->GetObject().SetActive(!notes.empty());

  okButton->SetAction(initial->okAct);
  cancelButton->SetAction(initial->cancelAct);
  errorButton->SetAction(initial->cancelAct);
  // The back key runs the same cancelAct as the cancel and error buttons, so the caller hears of
  // it either way.
  androidBackKeyAction = [this, cancelAct = initial->cancelAct] { CurrentScreen::HidePopup(this, cancelAct); };
  okButton->GetObject().SetActive(canDraw);
  cancelButton->GetObject().SetActive(canDraw);
  errorButton->GetObject().SetActive(!canDraw);
  return true;
}

}  // namespace Varek::View::Common
