/*
 * Gives the buttons of the bet board their bets, then fills the board from the model. OnCreate has
 * to come before InitializeSetData, because a button looks up its suits and its gain by the bet it
 * was given. A press passes the record found in that lookup to the controller.
 */
#include "game/view/bookie/BookieBetView.h"

#include "game/config/bookie/BookieConfig.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Bookie {

void BookieBetConfirmPopupButton::SetView(const BookieModel& model) {
  suits->Show(static_cast<int>(bookieBetType));
  // Without a record for this bet the optional is empty: the text is "-" and the button can't be
  // pressed.
  bookieCalcDataModel = model.GetBookieCalcDataModel(bookieBetType);
  bookieGetMedalText->SetText(
      bookieCalcDataModel ? "×" + ToStringExtand::ToStringWithComma(bookieCalcDataModel->perGain) : "-");
  SetInteractable(bookieCalcDataModel.has_value());
}

void BookieBetConfirmPopupButton::Execute(IBookieBetEventHandler& controller) {
  if (bookieCalcDataModel) controller.OnClickBookieBetConfirmPopupButton(*bookieCalcDataModel);
}

// A row has one triple of each suit.
void BookieBetView::OnCreate() {
  const auto& bets = Config::Bookie::AllBets();
  const auto bet = [&](size_t index) { return static_cast<BookieBetType>(bets.at(index)); };
  constexpr size_t suits = Config::Bookie::suitCount;
  const auto& single = singles->bookieBetConfirmPopupButton;
  const auto& triple = triples->bookieBetConfirmPopupButton;
  for (size_t i = 0; i < single.size(); i++) single[i]->SetBookieBetType(bet(i));
  const size_t rows = triple.size() / suits;
  // The bets come as the singles, then the triples grouped by their first suit, while the buttons
  // run row by row. With 4 suits and 24 triples there are 6 rows: buttons 0 to 3 take bets 4, 10,
  // 16 and 22, and button 4 starts the next row with bet 5.
  for (size_t i = 0; i < triple.size(); i++) triple[i]->SetBookieBetType(bet(suits + i % suits * rows + i / suits));
}

void BookieBetView::InitializeSetData(const BookieModel& model, const SpritePtr& ticketIcon) {
  for (const BetTable* table : {singles.Get(), triples.Get()})
    for (const auto& button : table->bookieBetConfirmPopupButton) button->SetView(model);
  SetTicketCount(model.GetBookieTicketItemDataModel());
  SetTicketImage(ticketIcon);
  SetBookieBonus(model);
}

void BookieBetView::SetTicketCount(const ItemDataModel& tickets) {
  ticketCountText->SetText(BookieConfig::TicketText(ToStringExtand::ToStringWithComma(tickets.OrBlank().num)));
}

void BookieBetView::SetTicketImage(const SpritePtr& sprite) {
  // Without a sprite the picture already there stays.
  if (sprite) bookieTicketIcon->SetSprite(sprite);
}

void BookieBetView::SetBookieBonus(const BookieModel& model) {
  const auto& info = model.info;
  bookieBonusText->GetObject().SetActive(info.IsEarlyBonus());
  bookieBonusText->SetText(
      BookieConfig::BookieBonusText(info.EarlyBookieTimeEndText(), BookieConfig::RateText(info.earlyBookieRate)));
}

}  // namespace Varek::View::Bookie
