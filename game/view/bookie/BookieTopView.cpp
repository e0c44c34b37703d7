/*
 * Drives the top screen of the betting event through three states: before it, open for bets, and
 * closed. InitializeSetData works out the state from the model, shows or hides the parts to match,
 * and keeps the model for the other methods, so it has to come before SetTicketCount. While bets
 * are open, OnUpdate counts the remaining time down and puts an end text in its place at zero.
 */
#include "game/view/bookie/BookieTopView.h"

#include "common/util/DateUtil.h"
#include "engine/core/Time.h"
#include "game/config/bookie/BookieConfig.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Bookie {

using Config::Bookie::BookieBetType;

void BookieTopView::SuitPoints::Show(int suit, int64_t points) {
  suits->Show(suit);
  pointText->SetText(ToStringExtand::ToStringWithComma(points) + "pt");
}

void BookieTopView::InitializeSetData(const Ptr<BookieModel>& model) {
  if (!model) return;
  bookieModel = model;
  const auto& info = model->info;
  // IsBetEventStart is taken here as "not begun yet", and it goes before IsBetEvent, so at most
  // one of the two states holds.
  const bool isBefore = info.IsBetEventStart(), isOpen = !isBefore && info.IsBetEvent();
  beforeEventText->GetObject().SetActive(isBefore);
  bookieBonusText->GetObject().SetActive(isOpen && info.IsEarlyBonus());
  ticketArea->GetObject().SetActive(isBefore || isOpen);
  bookieButtonView->SetState(isOpen, false);
  isCountDown = isOpen;
  // isCountDown is false by now, so OnUpdate won't write over the start text.
  if (isBefore) return ShowBeforeEvent();

  ShowCurrentGroup();
  ShowTotals();
  if (!isOpen) return remainTimeText->SetText(BookieConfig::BookieEventEndText());
  remainTime = static_cast<float>(info.lastBookieTime);
  isLoad = true;
  bookieBonusText->SetText(
      BookieConfig::BookieBonusText(info.EarlyBookieTimeEndText(), BookieConfig::RateText(info.earlyBookieRate)));
}

void BookieTopView::ShowBeforeEvent() {
  remainTimeText->SetText(BookieConfig::BookieBetStartText(bookieModel->info.EventStart()));
  currentGroup->GetObject().SetActive(false);
  noGroupText->GetObject().SetActive(false);
  for (int suit = 1; suit <= std::ssize(bookieTotalPtTexts); suit++) bookieTotalPtTexts[suit - 1]->Show(suit, 0);
}

void BookieTopView::ShowCurrentGroup() {
  // 0 means that the player has no suit.
  const int suit = bookieModel->info.myBookieNumber;
  currentGroup->GetObject().SetActive(suit != 0);
  noGroupText->GetObject().SetActive(suit == 0);
  currentGroup->Show(suit);
}

// Once the event is over, those of its last day.
void BookieTopView::ShowTotals() {
  const auto& info = bookieModel->info;
  // With 5 event days, day 7 still asks for day 5. A bookieNumber has to lie between 1 and the
  // size of the list, as it serves as an index less 1.
  for (const auto& suit : bookieModel->GetStanding(std::min(info.dayNum, info.eventDayNum)))
    bookieTotalPtTexts[suit.bookieNumber - 1]->Show(suit.bookieNumber, suit.guildPoint);
}

void BookieTopView::OnUpdate() {
  if (!isCountDown || !isLoad) return;
  if (remainTime > 0) {
    remainTime = std::max(0.0f, remainTime - static_cast<float>(Time::Delta()));
    remainTimeText->SetText(BookieConfig::BookieRemainTimeText(DateUtil::ReturnRemainTimeStringWithCache(remainTime)));
  }
  // Not an else: the frame that brings the time to 0 has to go on and replace the text it has just
  // set.
  if (remainTime > 0) return;
  remainTimeText->SetText(bookieModel->info.IsBetLastDay() ? BookieConfig::BookieEventEndText()
                                                           : BookieConfig::BookieBetEndText());
}

void BookieTopView::SetTicketImage(const SpritePtr& sprite) {
  if (sprite) ticketArea->ticketIcon->SetSprite(sprite);
}

void BookieTopView::SetTicketCount() {
  const auto tickets = bookieModel->GetBookieTicketItemDataModel();
  ticketArea->ticketCountText->SetText(
      BookieConfig::TicketText(ToStringExtand::ToStringWithComma(tickets.OrBlank().num)));
}

// One of the two buttons is shown, never both.
void BookieTopView::SetBookieResultButton(bool isActive) {
  resultButton->GetObject().SetActive(isActive);
  historyButton->GetObject().SetActive(!isActive);
}

}  // namespace Varek::View::Bookie
