#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/model/deck/DeckModel.h"

namespace Varek::View::Deck {

// What "DeckStatusConfirmPopUpParts" is opened with. Its OK tells the screen's IDeckCardSelectCompleteEventHandler, and
// leaves the popup open for the move that follows.
struct DeckStatusConfirmInitialData {
  Ptr<DeckModel> deckModel;      // with the differences of the change
  Ptr<CardModel> baseCardModel;  // leaves the slot
  Ptr<CardModel> newCardModel;
  int userDeckCost{}, deckCost{};  // the limit, and the cost after the change
  bool isMultiSelection{};
  DeckSlotType editType{};  // of a multiple selection
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckStatusConfirmInitialData;
}
