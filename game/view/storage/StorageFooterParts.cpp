/*
 * Fills the footer from the number of picked cards and the destination's slots.
 */
#include "game/view/storage/StorageFooterParts.h"

#include "game/config/storage/StorageConfig.h"
#include "game/model/card_sale/CardPickRules.h"
#include "game/view/deck/DeckLabels.h"

namespace Varek::View::Storage {

// The last argument is true only when the count equals the limit, as with 20 of 20, and not at 19.
static std::string CountText(int count, int maxCount) { return Deck::CountOfLimit(count, maxCount, count == maxCount); }

void StorageFooterParts::SetStorageFooter(const Model::CardSale::Slots& destination, int selectedCount) {
  // With nothing picked there is nothing to confirm, so the button is off at 0.
  cardButton->SetInteractable(selectedCount > 0);
  materialSelectCountValueText->SetText(CountText(selectedCount, StorageConfig::MaxSelectableCardCount));
  countValueText->SetText(CountText(destination.taken, destination.size));
}

}  // namespace Varek::View::Storage
