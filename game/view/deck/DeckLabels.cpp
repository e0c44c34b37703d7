/*
 * Writes deck counts and costs next to their limits. Values out of range are logged and not
 * written, so the label keeps its earlier text.
 */
#include "game/view/deck/DeckLabels.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

std::string CountOfLimit(int count, int limit, bool warns) {
  return Format(warns ? "<color=#B42F00>{0}</color>/{1}" : "{0}/{1}", count, limit);
}

void DeckCostParts::ChangeDeckCost(int oldDeckCost, int newDeckCost, int maxDeckCost) {
  // A cost going from 40 to 45 with a limit of 60 reads "40→45/60", without a warning colour.
  deckCostText->SetText(Format("{0}→{1}/{2}", oldDeckCost, newDeckCost, maxDeckCost));
}

void DeckCountParts::Initialize(int deckCount, int maxDeckCount) {
  if (deckCount < 1 || maxDeckCount < 1) Log::Error(Card::noSuchValue);
  // Each number is judged by itself: with 0 of 20 only the " / 20" is written.
  if (deckCount >= 1) deckSetCountValueText->SetText(std::to_string(deckCount));
  if (maxDeckCount >= 1) deckSetCountMaxValueText->SetText(" / " + std::to_string(maxDeckCount));
}

void DeckSubSetCountView::SetDeckSubSetCountValueText(int count, int maxCount) {
  // Zero is valid here, as no sub set need be chosen. One negative number leaves both texts
  // untouched.
  if (count < 0 || maxCount < 0) return Log::Error(Card::noSuchValue);
  deckSetCountValueText->SetText(std::to_string(count));
  deckSetCountMaxValueText->SetText(std::to_string(maxCount));
}

}  // namespace Varek::View::Deck
