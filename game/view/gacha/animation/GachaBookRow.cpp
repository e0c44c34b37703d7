/*
 * Runs the books of a draw as one row: resets and unlocks them together, and tells which opens
 * next and whether all lie open. InitRepeatCount fills the row with empty references, so real
 * books have to be put in before a loop touches them. A book's index is the current order of its
 * card, not its place on the stage.
 */
#include "game/view/gacha/animation/GachaBookRow.h"

#include <algorithm>

#include "game/model/gacha/GachaMstContainer.h"

namespace Varek::View::Gacha {

void GachaBookRow::InitRepeatCount(int count) {
  repeatCount = count;
  gachaAllBooksResultView.assign(count, {});
}

void GachaBookRow::ResetAllBooks() {
  for (const auto& book : gachaAllBooksResultView) book->Reset();
}

void GachaBookRow::SetAllBooksOpenable() {
  for (const auto& book : gachaAllBooksResultView) {
    book->GachaCardResultView()->SetOpenable();
    book->GachaCardResultView()->GetObject().SetActive(true);
  }
}

// The server may send fewer results than the draw had books. What comes beyond them has no book to lie in.
void GachaBookRow::LeaveOutBooksWithoutResult(size_t results) {
  while (gachaAllBooksResultView.size() > results) {
    gachaAllBooksResultView.back()->GetObject().Destroy();
    gachaAllBooksResultView.pop_back();
  }
}

void GachaBookRow::SetAllBooksCameraCanvas() {
  for (const auto& book : gachaAllBooksResultView) book->SetIphoneXView();
}

void GachaBookRow::SetAllBookEnable(bool enable) {
  for (const auto& book : gachaAllBooksResultView) book->GachaCardResultView()->SetBookButton(enable);
}

bool GachaBookRow::AllBookOpen() const {
  return std::ranges::all_of(gachaAllBooksResultView,
                             [](const auto& book) { return book->GachaCardResultView()->Opened(); });
}

Ref<GachaBookResultView> GachaBookRow::GetNextAutomaticOpenBook() const {
  const auto rank = [](const auto& book) {
    const auto card = book->GachaCardResultView();
    return std::tuple(card->Opened(), card->IsRare(), card->InitialBookOrder());
  };
  // False sorts before true: closed before open, common before rare, then the lower initial place.
  // With an open common book in place 1, a closed rare one in 2 and a closed common one in 3, the
  // third is picked. The minimum is open only if all are.
  const auto next = std::ranges::min_element(gachaAllBooksResultView, {}, rank);
  const bool isThere = next != gachaAllBooksResultView.end() && !(*next)->GachaCardResultView()->Opened();
  return isThere ? *next : Ref<GachaBookResultView>();
}

void GachaBookRow::SetOpenBookResult(const Pictures& cardResultImageDictionnary, const CardView& view,
                                     const CardMstModel& card) {
  // After an exchange, the current order still finds the book by its result. An order beyond the
  // row makes at throw.
  const auto book = gachaAllBooksResultView.at(static_cast<size_t>(view->CurrentBookOrder()));
  book->GachaCardResultView()->SetUI(cardResultImageDictionnary, card);
  book->GachaCardResultView()->GetObject().SetActive(true);
}

bool GachaBookRow::IsRare(const GachaDetailLogRecord& result, const GachaMstContainer& container) {
  const CardMstModel card = container.CardMstModelList().Find(result.objectId);
  return card && card.IsRareCard();
}

}  // namespace Varek::View::Gacha
