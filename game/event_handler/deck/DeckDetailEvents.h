/*
 * Declares the events by which views of the deck editor report taps and choices, split into three
 * interfaces so that a receiver implements just the groups it handles. All methods are pure
 * virtual, so an implementer has to define each one of a group.
 */
#pragma once
#include "game/model/card/CardListTypes.h"
#include "game/model/deck/DeckDetailModel.h"

// What the views of a deck under edit tell its screen.
namespace Varek::EventHandler::Deck {

class IDeckDetailEventHandler {
 public:
  virtual void OnChangeTypeTab(DeckSlotType deckDetailModelType) = 0;
  virtual void OnResetDeckCard() = 0;
  virtual void OnResetDeckName() = 0;
  virtual void OnChangeCharacter() = 0;
  virtual void OnRecommendDeckPopupButtonClick() = 0;
  // The choices travel as arguments, and the list comes by value, so the receiver may keep or move
  // it.
  virtual void OnRecommendDeckCard(bool isSubDeck, CardRefineAttribute cardAttribute, CardAttackType attackType,
                                   std::vector<int> useWeaponCardDetailTypes) = 0;
  virtual void OnRecommendSubDeckCard() = 0;
  virtual void OnNumberValueChangePopupButtonClick() = 0;
  virtual void OnSelectLimitBreakSkillButtonNormalClick() = 0;
  virtual void OnSelectLimitBreakSkillButtonGrayedOutClick() = 0;
  virtual void OnMultipleSelectButtonClick() = 0;
  virtual void OnMainWeaponPowerDataPopupButtonClick() = 0;
};

// The player has turned to the sub deck.
class IDeckSubEquipmentEventHandler {
 public:
  virtual void WhenSubEquipmentButtonClicked() = 0;
};

// A class that also inherits another interface with the same OnSubmit() or OnCancel() overrides
// both with one function.
class IDeckLimitBreakSelectEventHandler {
 public:
  virtual void OnSubmit() = 0;
  virtual void OnCancel() = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek {
using EventHandler::Deck::IDeckDetailEventHandler;
using EventHandler::Deck::IDeckLimitBreakSelectEventHandler;
using EventHandler::Deck::IDeckSubEquipmentEventHandler;
}  // namespace Varek
