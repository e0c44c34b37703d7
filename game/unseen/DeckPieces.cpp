// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/DeckPieces.h"

namespace Varek::View::Deck {

// Writes a deck's card counts and totals into the texts of the view; a null deck is shown through
// a default-built record, so old numbers do not stay behind.
void DeckStatusParts::Initialize(const Ptr<DeckModel>& deck) {
  const auto record = deck ? deck->Record() : Data::Deck::DeckDataRecord();
  deckFireCardCountValueText->SetText(std::to_string(record.fireCardNum));
  deckWaterCardCountValueText->SetText(std::to_string(record.waterCardNum));
  deckWindCardCountValueText->SetText(std::to_string(record.windCardNum));
  deckTotalAttackCountValueText->SetText(std::to_string(record.totalAttack));
  deckTotalDefenceCountValueText->SetText(std::to_string(record.totalDefence));
  // This text and the next are optional in the scene, hence the checks.
  if (deckSetCountValueText) deckSetCountValueText->SetText(std::to_string(record.deckCardNum) + "/20");
  if (deckTotalCostValueText) deckTotalCostValueText->SetText(std::to_string(record.totalDeckCost));
}

}  // namespace Varek::View::Deck
