/*
 * Derives the data with which the selection screens open, the page for a slot type and the start
 * data for choosing several cards or support jobs, sharing the same work with them.
 */
#include "game/event_handler/deck/DeckInitialData.h"

#include "game/controller/deck/EquipmentEditWork.h"

namespace Varek::Controller::Deck {

CardSelectionInitialData::PageType CardSelectionInitialData::PageOf(DeckSlotType editType) {
  const bool holdsCards = editType >= DeckSlotType::MainWeapon && editType <= DeckSlotType::SubArt;
  // Pages follow the slot types in the same order, one lower: a slot type of value 3 gives page 2.
  // Both enums must keep that order. Types outside the card range open the main weapon page.
  return holdsCards ? static_cast<PageType>(static_cast<int>(editType) - 1) : PageType::DeckMainWeaponSelect;
}

DeckMultiCardSelectionInitialData CardSelectionInitialData::deckMultiCardSelectionControllerInitialData() const {
  const DeckSlotKind& kind = DeckSlotKind::Of(EditType());
  return {.Work = Work,
          .editType = kind.type,
          .characterModel = Work->MainJob(),
          .isMainDeck = !kind.isSubDeck,
          .cardType = kind.cardType,
          .cardSelectionControllerInitialData = *this};
}

DeckMultiSupportJobSelectionInitialData SupportJobSelectInitialData::deckMultiSupportJobSelectControllerInitialData()
    const {
  return {.Work = work, .supportJobSelectControllerInitialData = *this};
}

}  // namespace Varek::Controller::Deck
