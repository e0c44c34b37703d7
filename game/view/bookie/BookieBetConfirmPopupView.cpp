/*
 * Fills the popup that asks how many tickets go on one bet, and hands the popup itself to the
 * controller when the bet button is pressed. SetData copies the opening data first, as the bonus
 * and the suits are read from that copy, and starts the counter last. The counter's changes then
 * decide whether the bet button can be pressed.
 */
#include "game/view/bookie/BookieBetConfirmPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/bookie/BookieConfig.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Bookie {

PREFAB("Popup/BookieBet/BookieBetConfirmPopup", BookieBetConfirmPopupView);

void BookieBetButton::Execute(EventHandler::Bookie::IBookieBetEventHandler& controller) {
  controller.OnClickBookieBetButton(*GetComponentInParent<BookieBetConfirmPopupView>());
}

void BookieBetConfirmPopupView::OnCreate() {
  counter->onChanged.Add([this](int count) { okButton->SetInteractable(count > 0); });
}

bool BookieBetConfirmPopupView::SetData(const BaseInitialData& data) {
  // Data of another type ends it here with false, before the popup's own copy or its texts are
  // touched.
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  initData = *initial;
  const auto& info = initData.bookieInfoModel;
  bookieBonusText->GetObject().SetActive(IsEarlyBonus());
  bookieBonusText->SetText(
      BookieConfig::BookieBonusText(info.EarlyBookieTimeEndText(), BookieConfig::RateText(info.earlyBookieRate)));
  suits->Show(BookieNumber());
  bookieGetMedalValueText->SetText("×" + ToStringExtand::ToStringWithComma(initData.bookieCalcDataModel.perGain));
  counter->Begin({.name = initData.ticketName,
                  .icon = initData.bookieTicketImage,
                  .owned = initData.ticketCurrentNum,
                  .cap = initData.ticketCurrentNum});
  return true;
}

}  // namespace Varek::View::Bookie
