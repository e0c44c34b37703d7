/*
 * Declares the two popups and the stat row that one of them repeats. Each popup takes its own
 * InitData through SetData, which must succeed before the popup has anything to show. The settings
 * popup holds its choices in the child views and keeps no copy, so the state of its OK button is
 * worked out from them after each change.
 */
#pragma once
#include "game/view/card_list/DeckRecommendViews.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Deck {

// Asks what a recommended deck is to be good at. "Strongest" and the other wishes exclude each other.
class DeckRecommendedSettingPopUpParts : public PopupView {
 public:
  struct InitData {
    // Handed on to the weapon type view alone; the other wishes do not depend on the role.
    bool isFrontRole{};
  };

  bool SetData(const BaseInitialData& data) override;
  void SetOkButton();
  void ResetAllBelow();
  void ResetAllUpper();
  void AllReset();

 protected:
  void OnCreate() override;

 private:
  std::array<Ref<CardList::DeckRecommendView>, 3> Wishes() const;

  WIRED(Text, titleText);
  WIRED(Text, noteText);
  WIRED(DeckRecommendStrongestView, deckRecommendStrongestView);
  WIRED(DeckRecommendAttributeView, deckRecommendAttributeView);
  WIRED(DeckRecommendAttackTypeView, deckRecommendAttackTypeView);
  WIRED(DeckRecommendWeaponTypeView, deckRecommendWeaponTypeView);
  WIRED(Button, allResetButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(DeckRefineOkButton, okButton);
  // Bound under the name "okButton" instead of its own field name. SetOkButton sets the button's
  // state through this field.
  WIRED_AS(CommonButtonView, okButtonView, "okButton");
};

class MainWeaponPowerDataViewParts : public Component {
 public:
  void SetValue(int baseValue, int addValue);

 private:
  WIRED(Text, baseValueText);
  WIRED(Text, currentValueText);
  WIRED(Text, addValueText);
};

// What awakened jobs add to the stats of the main deck.
class DeckMainWeaponPowerDataPopup : public PopupView {
 public:
  // The add values are the surplus and not the total, because the row adds them to the base
  // itself.
  struct InitData {
    int baseAttackPower{}, baseMagicAttackPower{}, baseDefencePower{}, baseMagicDefencePower{};
    int addAttackPower{}, addMagicAttackPower{}, addDefencePower{}, addMagicDefencePower{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, noteText);
  WIRED(MainWeaponPowerDataViewParts, attackData);
  WIRED(MainWeaponPowerDataViewParts, magicAttackData);
  WIRED(MainWeaponPowerDataViewParts, defenceData);
  WIRED(MainWeaponPowerDataViewParts, magicDefenceData);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckMainWeaponPowerDataPopup;
using View::Deck::DeckRecommendedSettingPopUpParts;
}  // namespace Varek
