/*
 * Lists the player's bets in two groups, the early ones first, each under a copy of its heading.
 * Show splits the bets, and Add copies a heading and a row per bet into the scroll content.
 * Nothing here takes earlier copies away, so a second Show adds to what is there.
 */
#include "game/view/bookie/BookieBetListView.h"

#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Bookie {

using Config::Bookie::BookieGameStatus;
using Config::Bookie::BookieType;
using Data::Bookie::BookieDataRecord;

void BookieDetailPrefabView::SetDataView(const BookieDataRecord& bet) {
  suits->Show(bet.bookieNumber);
  bookieTciketBetValueText->SetText(ToStringExtand::ToStringWithComma(bet.bookiePoint));
  bookieGetMedalValueText->SetText(ToStringExtand::ToStringWithComma(bet.gainReward));
  // A value that is neither Win nor Lose hides both stamps.
  winStampIcon->SetActive(bet.isWin == static_cast<int>(BookieGameStatus::Win));
  loseStampIcon->SetActive(bet.isWin == static_cast<int>(BookieGameStatus::Lose));
}

void BookieBetListView::Show(const std::vector<BookieDataRecord>& bets) {
  std::vector<BookieDataRecord> early, normal;
  for (const BookieDataRecord& bet : bets)
    (bet.isEarly == static_cast<int>(BookieType::Early) ? early : normal).push_back(bet);
  Add(earlyBonusBetGroup, early);
  Add(normalBetGroup, normal);
  bookieNotBetText->GetObject().SetActive(bets.empty());
}

void BookieBetListView::Add(const Ref<Text>& group, const std::vector<BookieDataRecord>& bets) {
  // An empty group gets no heading, and row would still be null after the loop.
  if (bets.empty()) return;
  AddCopy(group, list->Content().Get());
  Ref<BookieDetailPrefabView> row;
  for (const BookieDataRecord& bet : bets) {
    row = AddCopy(bookieDetailPrefab, list->Content().Get());
    row->SetDataView(bet);
  }
  row->HidePunctuationLine();
}

}  // namespace Varek::View::Bookie
