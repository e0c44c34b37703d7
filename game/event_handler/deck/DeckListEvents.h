#pragma once
#include <vector>

#include "game/Varek.h"

namespace Varek::View::Deck {
class DeckOptionPopupView;
class DeckSubSetSelectPopupView;
}  // namespace Varek::View::Deck

// What the buttons of the deck list, and of the screens that fill several slots at once, tell their screen.
namespace Varek::EventHandler::Deck {

class IDeckEditEventHandler {
 public:
  virtual void OnEdit(int deckDataId) = 0;
};
class IDeckGvgSetEventHandler {
 public:
  virtual void OnSet(int deckDataId) = 0;  // as the main set
};
class IDeckGvgSubSetEventHandler {
 public:
  virtual void OnDeckGvgSubSetPopupButtonClick() = 0;
  virtual void OnDeckSubSetSelectButtonClick(Ref<View::Deck::DeckSubSetSelectPopupView> popup) = 0;
};
class IDeckDeleteEventHandler {
 public:
  virtual void OnDeckDeleteButtonClick() = 0;
  virtual void OnDeckSelectDeleteButtonClick(Ref<View::Deck::DeckOptionPopupView> popup) = 0;  // also for a copy
};
class IDeckCopyEventHandler {
 public:
  virtual void OnCopy() = 0;
};

class IDeckCardSelectCompleteEventHandler {
 public:
  virtual void OnSelectComplete(int cardDataId) = 0;
};
class IDeckEventHandler {
 public:
  virtual void OnDeckDetailButtonClick() = 0;
  virtual void OnExcuteSelectedCardButtonClick(const std::vector<int>& selectedCardDataIdList) = 0;
};
class IMultiSupportJobSelectStatusEventHandler {
 public:
  virtual void OnResetButtonClick() = 0;
  virtual void OnDetailButtonClick() = 0;
  virtual void OnExcuteSelectedSupportJobButtonClick(const std::vector<int>& selectedSupportCharacterMstIdList) = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek {
using namespace EventHandler::Deck;
}
