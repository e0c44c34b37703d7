#pragma once
#include "game/view/common/PopupView.h"
#include "game/view/deck/DeckButtons.h"

namespace Varek::View::Deck {

// Opened as "SelectedCardPopup". It closes by itself, and hands the list to the screen's IDeckEventHandler.
class SelectedCardPopup : public PopupView {
 public:
  struct InitData {
    std::vector<int> selectedCardDataIdList;
    std::vector<Ptr<CardModel>> cardModelList;
  };
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::SelectedCardPopup;
}
