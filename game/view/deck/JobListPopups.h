/*
 * Lets the player sort or filter a list of jobs through two popups with a common base. The base
 * holds the list's id and settings, and each derived popup sets up its own controls from them in
 * Initialize. The sorting popup keeps its choice as two numbers, while the filter popup spreads
 * its choices over groups inside a scroll view, which can be visited one after the other.
 */
#pragma once
#include "engine/ui/ScrollView.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/character/CharacterRefineParts.h"
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::Deck {

// The base of the popups that sort and filter any list of jobs. They edit a copy of the list's settings, which their
// OK button stores; then they close.
class JobListPopup : public PopupView {
 public:
  struct InitData {
    // The settings are looked up here, so a caller gives the id alone. The lookup reads the
    // parameter and not the member, and so does not depend on the order of the fields.
    explicit InitData(CharacterListExtensionMstId id)
        : characterExtensionMstId(id),
          characterListExtensionModel(
              CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(id, false)) {}

    CharacterListExtensionMstId characterExtensionMstId;
    CharacterListExtensionModel characterListExtensionModel;
  };

  bool SetData(const BaseInitialData& data) override;

  // Optional because an InitData cannot be made without a list's id; it is empty until there is
  // one.
  std::optional<InitData> initData;

 protected:
  // The settings come by reference, so what an override writes into them reaches the caller's
  // object.
  virtual void Initialize(CharacterListExtensionMstId list, CharacterListExtensionModel& settings) = 0;
  void Close();

 private:
  WIRED(Text, titleText);
  WIRED(HidePagePopupButton, closeButton);
};

// "DeckCardSortingPopupParts"
class DeckCardSortingPopupParts : public JobListPopup {
 public:
  // The order travels as a bare number: 0 is ascending, 1 descending.
  void OnAscButtonClicked() { SetOrder(0); }
  void OnDescButtonClicked() { SetOrder(1); }
  void OnSortingTypeButtonClicked(int sortingType);
  void SetSupportSkillSortingButtonActive(bool isOffered);
  // The row knows its buttons by number, so the values of CharacterSortingType have to agree with
  // the numbers used in sortingButtons.
  void SetSortingButtonActive(CharacterSortingType key, bool isOffered) {
    sortingButtons->SetOffered(static_cast<int>(key), isOffered);
  }

  int characterOrderType{}, characterSortingType{};

 private:
  void OnCreate() override;
  void Initialize(CharacterListExtensionMstId list, CharacterListExtensionModel& settings) override;
  void SetOrder(int orderType);

  WIRED(ChoiceRow, orderButtons);
  WIRED(ChoiceRow, sortingButtons);
  WIRED(Character::CharacterSortOkButton, okButton);
};

// The groups are of different types, so ForEach takes the place of a loop. A group added below is
// visited only if it also stands in the std::tie list.
class JobFilterGroups : public Component {
 public:
  void ForEach(const auto& visit) {
    // std::tie collects references and the comma fold calls visit from left to right, so the
    // visitor gets the groups themselves in the listed order. It has to accept each of their
    // types, as a generic lambda does.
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
class DeckCardRefinePopupParts : public JobListPopup {
 public:
  // The const covers the popup alone: the groups come back open to change.
  JobFilterGroups& Groups() const { return *scrollView->groups; }
  void SetCharacterRefinePopupButtonView(CharacterListExtensionModel& settings);
  void OnResetButton();

 private:
  void OnCreate() override;
  void Initialize(CharacterListExtensionMstId list, CharacterListExtensionModel& settings) override;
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
