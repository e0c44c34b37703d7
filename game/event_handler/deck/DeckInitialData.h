#pragma once
#include "game/model/deck/DeckDetailModel.h"

namespace Varek::Model::Character {
class CharacterModel;
}

// What the deck screens are opened with.
namespace Varek::Controller::Deck {

class EquipmentEditWork;

// "DeckTop"
struct DeckTopInitialData {
  bool isAfterCopyTransition{};  // shows the end of the list
  float anchoredPosition{};      // where the player has left it
};

// "DeckDetail". Without a work the screen makes one, and keeps it here for the way back.
struct DeckDetailInitialData {
  int deckDataId{};  // 0: a new deck
  int characterDataId{};
  DeckSlotType editType{};  // the tab
  bool isPlayMultipleCharacterMiniTutorial{}, isPlaySupportJobMiniTutorial{};
  Ptr<EquipmentEditWork> Work;
};

// "DeckJobSelection": the main job of a deck, or without a work the job of the home screen.
enum class DeckJobSelectionTransitionType { Default, Mypage };
struct DeckJobSelectInitialData {
  Ptr<EquipmentEditWork> work;
  DeckJobSelectionTransitionType transitionType{};
};
struct DeckJobSelectInitialDataByTransitionType {
  DeckJobSelectionTransitionType deckJobSelectionTransitionType{};
};

// "MultipleJobSelection"
struct MultipleJobSelectInitialData {
  Ptr<EquipmentEditWork> Work;
};

// "JobMerge"
struct JobMergeInitialData {
  int characterMstId{};
};

// The player switches between choosing for one slot and for several. The opener fills the data for one; that for
// several is made of it and holds a copy for the way back, so that neither keeps the other alive.

struct DeckMultiCardSelectionInitialData;

// "CardSelection": the slot is the work's TargetIndex.
struct CardSelectionInitialData {
  enum class PageType {
    DeckMainWeaponSelect,
    DeckMainProtectorSelect,
    DeckMainArtSelect,
    DeckSubWeaponSelect,
    DeckSubProtectorSelect,
    DeckSubArtSelect
  };

  int baseCardDataId{};  // what the slot holds now
  Ptr<EquipmentEditWork> Work;
  PageType pageType{};
  int characterMstId{};
  int deckCost{};

  static PageType PageOf(DeckSlotType editType);
  DeckSlotType EditType() const { return static_cast<DeckSlotType>(static_cast<int>(pageType) + 1); }
  DeckMultiCardSelectionInitialData deckMultiCardSelectionControllerInitialData() const;
};

// "DeckMultiCardSelection"
struct DeckMultiCardSelectionInitialData {
  Ptr<EquipmentEditWork> Work;
  DeckSlotType editType{};
  Ptr<Model::Character::CharacterModel> characterModel;
  bool isMainDeck{};
  CardType cardType{};  // the tab that was shown last
  CardSelectionInitialData cardSelectionControllerInitialData;
};

struct DeckMultiSupportJobSelectionInitialData;

// "SupportJobSelection": the slot is the work's TargetIndex.
struct SupportJobSelectInitialData {
  Ptr<EquipmentEditWork> work;
  int selectSupportCharacterMstId{};  // what the slot holds now

  DeckMultiSupportJobSelectionInitialData deckMultiSupportJobSelectControllerInitialData() const;
};

// "DeckMultiSupportJobSelection"
struct DeckMultiSupportJobSelectionInitialData {
  Ptr<EquipmentEditWork> Work;
  SupportJobSelectInitialData supportJobSelectControllerInitialData;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::CardSelectionInitialData;
using Controller::Deck::DeckDetailInitialData;
using Controller::Deck::DeckJobSelectInitialData;
using Controller::Deck::DeckJobSelectInitialDataByTransitionType;
using Controller::Deck::DeckJobSelectionTransitionType;
using Controller::Deck::DeckMultiCardSelectionInitialData;
using Controller::Deck::DeckMultiSupportJobSelectionInitialData;
using Controller::Deck::DeckTopInitialData;
using Controller::Deck::JobMergeInitialData;
using Controller::Deck::MultipleJobSelectInitialData;
using Controller::Deck::SupportJobSelectInitialData;
}  // namespace Varek
