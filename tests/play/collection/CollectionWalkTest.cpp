/*
 * Walks through the collection as a player does: filters, sorts, opens a card or a character,
 * steps back, and looks at what the screen still remembers. Later tests cover a hero who has
 * joined, calls that fail while the screen opens, and the small filter popup.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/common/ObjectModel.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

struct CollectionWalk : PlayFixture {};

TEST_F(CollectionWalk, EachListIsFilteredSortedAndComesBackToItsPlace) {
  Start("MainMenu");
  Tap("collectionButton");
  SeeScreen("Collection");
  // Kept as text and compared with later readings, so the test needs no fixed number of weapons.
  const std::string all = TextOf("tabs#0/countValueText");
  Tap("refineButton");
  SeePopup("CardRefinePopupParts");
  Tap("attributeParts/buttons#0");
  Tap("okButton");
  const std::string weapons = TextOf("tabs#0/countValueText");
  EXPECT_NE(weapons, all);
  Tap("sortButton");
  SeePopup("CardSortingPopupParts");
  Tap("sortOptionButtonList/buttons#2");
  Tap("okButton");
  Tap("tabs#2/offButton");
  Tap("scrollView/content/cardPartsList");
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("Collection");
  // Coming back from the card's page must land on the tab it was opened from, not on the first.
  See("tabs#2/onImage");

  // This tab has filter and sorting popups of its own, unlike the card tabs before it.
  Tap("tabs#3/offButton");
  Tap("refineButton");
  SeePopup("DeckCardRefinePopupParts");
  PressBack();
  Tap("sortButton");
  SeePopup("DeckCardSortingPopupParts");
  PressBack();
  Tap("content/characterListParts/characterPartsPrefabList#0");
  SeeScreen("CharacterDetail");
  PressBack();
  SeeScreen("Collection");
  Tap("tabs#0/offButton");
  // The weapon filter must have outlived two detail pages and a visit to two other tabs.
  SeeText("tabs#0/countValueText", weapons);
  PressBack();
  SeeScreen("MainMenu");
}

TEST_F(CollectionWalk, AHeroWhoHasJoinedIsInIt) {
  // The records are changed before Start, so the screen finds the hero when it opens.
  OnServer([](Player& ann) {
    Standin::GiveObject(ann, static_cast<int>(Varek::ObjectType::BattleCharacterMultiple), 2, 1);
    Standin::MiniTutorialsOf(ann).t57 = true;  // has been told of heroes
  });
  Start("Collection");
  Tap("tabs#4/offButton");
  SeeText("tabs#4/countValueText", "1 / 2");
}

TEST_F(CollectionWalk, WithoutItsEntriesThePlayerIsLedHome) {
  FailEachCall([&] { Start("Collection"); }, "/api/c*");
}

TEST_F(CollectionWalk, TheSmallFilterHasOneChoiceOfEachKind) {
  Start("Collection");
  BaseController::Instance()->OnShowPopup("CollectionRefinePopupParts");
  SeePopup("CollectionRefinePopupParts");
  See("attributeTypeMenu/buttons#0/chosenImage");
  Tap("attributeTypeMenu/buttons#2");
  See("attributeTypeMenu/buttons#2/chosenImage");
  SeeNo("attributeTypeMenu/buttons#0/chosenImage");
  // The choice moved from button 0 to button 2 in one menu; the other menu must keep its own.
  See("rarityTypeMenu/buttons#0/chosenImage");
}

}  // namespace
}  // namespace Play
