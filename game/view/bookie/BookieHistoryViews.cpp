/*
 * Builds the list of days, and the page of a single day with its result, the final standing and
 * the player's bets. The list makes one button per day, which keeps its day number for the press.
 * The page takes such a number and picks out of the model what belongs to it.
 */
#include "game/view/bookie/BookieHistoryViews.h"

#include "game/config/bookie/BookieConfig.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Bookie {

void BookieHistoryDetailTransitionButton::SetView(int value) {
  dayNum = value;
  SetLabel(BookieConfig::DayText(value));
}

// Today and what is still to come have no result.
void BookieHistoryView::InitializeSetData(const BookieModel& model) {
  for (int day = 1; day <= model.info.eventDayNum; day++) {
    const auto button = AddCopy(bookieHistoryButton, bookieHistoryList->Content().Get());
    button->SetView(day);
    // On day 3 of 5, days 1 and 2 can be opened and days 3 to 5 can't.
    button->SetState(day < model.info.dayNum);
  }
}

void BookieHistoryDeatilView::InitializeSetData(const BookieModel& model, int dayNum) {
  bookieTitleText->SetText(BookieConfig::BookieResultDayText(dayNum));
  // Only the first result of the day counts; when there is none, both texts keep what they had.
  for (const auto& result : model.results) {
    if (result.dayNum != dayNum) continue;
    ticketValueText->SetText(ToStringExtand::ToStringWithComma(result.winBookiePoint));
    medalValueText->SetText(ToStringExtand::ToStringWithComma(result.totalGainReward));
    break;
  }
  const auto standing = model.GetStanding(dayNum);
  for (size_t rank = 0; rank < finalClanPts.size(); rank++) {
    finalClanPts[rank]->GetObject().SetActive(rank < standing.size());
    // Ranks past the end of the standing are hidden above and must not be read below.
    if (rank >= standing.size()) continue;
    finalClanPts[rank]->suits->Show(standing[rank].bookieNumber);
    finalClanPts[rank]->totalText->SetText(ToStringExtand::ToStringWithComma(standing[rank].guildPoint) + "pt");
  }
  betList->Show(model.GetCurrentBookieHistory(dayNum));
}

void BookieHistoryDeatilView::SetTicketImage(const SpritePtr& sprite) {
  if (sprite) bookieTicketIcon->SetSprite(sprite);
}
void BookieHistoryDeatilView::SetMedalImage(const SpritePtr& sprite) {
  if (sprite) bookieMedalIcon->SetSprite(sprite);
}

}  // namespace Varek::View::Bookie
