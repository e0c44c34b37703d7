/*
 * Lights the dot of the current page and writes the header's cost, filter and order texts. An
 * empty string marks a bad value: it is logged and the old text stays.
 */
#include "game/view/deck/DeckSmallViews.h"

#include "engine/core/Log.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

static void SetUnlessEmpty(Text& text, const std::string& words) {
  words.empty() ? Log::Error("{}", Card::noSuchValue) : text.SetText(words);
}

void PagerDotParts::ChangePage(int pageId, const Callback<>& callback) {
  if (pageId < 0 || pageId >= std::ssize(pagerDotSelectedImageList)) return Log::Error("no such page object");
  // The counter runs along with the list, so pageId 1 shows the second dot and hides the others.
  for (int page = 0; const auto& dot : pagerDotSelectedImageList) Card::ShowPart(dot, page++ == pageId);
  if (callback) callback();
}

void WeponCardSelectionHeaderParts::SetDeckSetCostValueText(int deckSetCostValueNum, int deckSetCostMaxValueNum) {
  // The cost is not compared with its maximum: 12 and 10 give "12 / 10", while 0 and 10 give the
  // empty string that SetUnlessEmpty refuses.
  const bool isValid = deckSetCostValueNum > 0 && deckSetCostMaxValueNum > 0;
  SetUnlessEmpty(*deckCardSetCostValueText,
                 isValid ? fmt::format("{} / {}", deckSetCostValueNum, deckSetCostMaxValueNum) : "");
}

void WeponCardSelectionHeaderParts::SetDeckCardRefineSelectValueText(const std::string& label) {
  SetUnlessEmpty(*deckCardRefineSelectValueText, label);
}

void WeponCardSelectionHeaderParts::SetDeckCardSortingSelectValueText(const std::string& label) {
  SetUnlessEmpty(*deckCardSortingSelectValueText, label);
}

}  // namespace Varek::View::Deck
