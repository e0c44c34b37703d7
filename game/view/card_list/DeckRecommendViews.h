/*
 * Gathers the wishes for a recommended deck, one view per row of buttons. A tap runs through Flip,
 * which changes the marks and then raises onChanged. The OK button reads the views when it is
 * pressed and calls the handler.
 */
#pragma once
#include "game/event_handler/deck/DeckDetailEvents.h"
#include "game/view/card_list/ChoiceRow.h"

// The wishes for a recommended deck. Their popup hears of every tap through onChanged.
namespace Varek::View::CardList {

// Sits on the same object as its ChoiceRow. A derived view decides by IsSingleChoice whether a new
// choice replaces the old one.
class DeckRecommendView : public Component {
 public:
  // In a row that counts from 1 no button has the value 0, so this puts all of them out.
  void ResetAll() { row->ShowOnly(0); }
  bool IsSelected() const { return !Chosen().empty(); }
  std::vector<int> Chosen() const;

  Event<> onChanged;

 protected:
  void OnCreate() override;
  virtual bool IsSingleChoice() const { return true; }
  void Flip(int value);
  // With nothing chosen this gives 0, which the CurrentSetting methods cast to their enums.
  int First() const { return IsSelected() ? Chosen().front() : 0; }

  WIRED_SELF(ChoiceRow, row);
};

class DeckRecommendAttributeView : public DeckRecommendView {
 public:
  void OnAttributeButtonClicked(int attribute) { Flip(attribute); }
  CardRefineAttribute CurrentSetting() const { return static_cast<CardRefineAttribute>(First()); }
};

class DeckRecommendAttackTypeView : public DeckRecommendView {
 public:
  void OnAttackTypeButtonClicked(int attackType) { Flip(attackType); }
  CardAttackType CurrentSetting() const { return static_cast<CardAttackType>(First()); }
};

// Several types can be lit at once, so Flip changes the tapped one and leaves the rest.
class DeckRecommendWeaponTypeView : public DeckRecommendView {
 public:
  void Init(bool isFrontWeapon);
  void OnAttributeButtonClicked(int weaponType) { Flip(weaponType); }

 protected:
  bool IsSingleChoice() const override { return false; }
};

class DeckRecommendStrongestView : public DeckRecommendView {
 public:
  // The 1 is the value of the first button in a row without values of its own.
  void OnStrongestButtonClicked() { Flip(1); }
  bool IsSet() const { return IsSelected(); }
};

// Hands the screen the wishes of the four views of its popup.
class DeckRefineOkButton : public BaseButton<IDeckDetailEventHandler> {
  void Execute(IDeckDetailEventHandler& controller) override;
};

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::DeckRecommendAttackTypeView;
using View::CardList::DeckRecommendAttributeView;
using View::CardList::DeckRecommendStrongestView;
using View::CardList::DeckRecommendWeaponTypeView;
using View::CardList::DeckRefineOkButton;
}  // namespace Varek
