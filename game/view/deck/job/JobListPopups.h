/*
 * Declares the sorting and the filter popup, both built on CharacterListPopup, whose Initialize
 * they override to fit the given list. The sorting popup works with two rows of buttons keyed by
 * enum values. The filter popup keeps its groups inside the content of a scroll view and treats
 * them as one set through JobFilterGroups.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/character/CharacterListPopup.h"
#include "game/view/character/CharacterRefineParts.h"

namespace Varek::View::Deck {

// "DeckCardSortingPopupParts"
class DeckCardSortingPopupParts : public CharacterListPopup {
 public:
  // The 0 and 1 here are cast to CharacterOrderType in SetOrder and also pick the button to
  // highlight, so they must match the enum and the keys of orderButtons.
  void OnAscButtonClicked() { SetOrder(0); }
  void OnDescButtonClicked() { SetOrder(1); }
  void OnSortingTypeButtonClicked(int sortingType);
  void SetSupportSkillSortingButtonActive(bool isOffered);
  void SetSortingButtonActive(CharacterSortingType key, bool isOffered) {
    sortingButtons->SetOffered(static_cast<int>(key), isOffered);
  }

 private:
  void OnCreate() override;
  void Initialize(CharacterListExtensionMstId list, const Settings& settings) override;
  void SetOrder(int orderType);

  WIRED(ChoiceRow, orderButtons);
  WIRED(ChoiceRow, sortingButtons);
  WIRED(Character::CharacterSortOkButton, okButton);
};

class JobFilterGroups : public Component {
 public:
  // Calls visit on each group in the order of the tuple. The groups have different types, so visit
  // must be generic, as with an auto& parameter. A new group has to be added to the tuple, or it
  // will be neither filled from the settings nor reset.
  void ForEach(const auto& visit) {
    std::apply([&](auto&... group) { (visit(*group), ...); },
               std::tie(acquiredParts, levelTypeParts, weaponTypeParts, characterParts, multipleParts,
                        supportSkillAcquiredParts, supportSkillStatusParts));
  }

  WIRED(Character::CharacterAcquiredRefineParts, acquiredParts);
  WIRED(Character::CharacterLevelRefineParts, levelTypeParts);
  WIRED(Character::CharacterWeaponRefineParts, weaponTypeParts);
  WIRED(Character::CharacterUniqueIdRefineParts, characterParts);
  WIRED(Character::CharacterMultipleRefineParts, multipleParts);
  WIRED(Character::CharacterSupportSkillAcquiredRefineParts, supportSkillAcquiredParts);
  WIRED(Character::CharacterSupportSkillStatusRefineParts, supportSkillStatusParts);
};

class JobFilterScrollView : public ScrollView {
 public:
  WIRED_AS(JobFilterGroups, groups, "content");
};

// "DeckCardRefinePopupParts"
class DeckCardRefinePopupParts : public CharacterListPopup {
 public:
  // Const covers just the popup's own fields; the groups can still be changed through the
  // reference.
  JobFilterGroups& Groups() const { return *scrollView->groups; }
  void SetCharacterRefinePopupButtonView(const Settings& settings);
  void OnResetButton();

 private:
  void OnCreate() override;
  void Initialize(CharacterListExtensionMstId list, const Settings& settings) override;
  void ShowMultipleGroup(CharacterListExtensionMstId list);

  WIRED(JobFilterScrollView, scrollView);
  WIRED(Button, resetButton);
  WIRED(Character::CharacterRefineOkButton, okButton);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckCardRefinePopupParts;
using View::Deck::DeckCardSortingPopupParts;
}  // namespace Varek
