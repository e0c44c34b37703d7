/*
 * Walks the deck list by taps on its rows and popups and compares what the player sees with what
 * the server stores. The copy, delete and sub set buttons open a popup of choices, and okButton
 * carries the choice out. Rows and choices count from 0 while deck ids start at 1, so without
 * deletions choice 2 is deck 3. Tests set up the server before Start, or change it afterwards when
 * the screen should hold outdated data.
 */
#include "common/data/Kvs.h"
#include "engine/ui/control/ScrollView.h"
#include "game/controller/common/BaseController.h"
#include "game/data/deck/DeckConfigValue.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/unseen/DeckSkillListController.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Guides.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using testing::ElementsAre;

struct DeckListWalk : DeckFixture {
  // Copies of the main set, with the ids from 2 on.
  void AddDecks(std::vector<std::string> names) {
    OnServer([&](Player& ann) {
      for (const auto& name : names) {
        // Taken anew for each name, so the decks differ from the main set in their name alone.
        UpdateDeckCardDataReq contents = Standin::MainDeckOf(ann);
        contents.deckName = name;
        Standin::AddDeck(ann, contents);
      }
    });
  }
  // Ids in the server's order, either of all decks or just of those marked as sub sets.
  std::vector<int> DeckIds(bool onlySubSets = false) {
    std::vector<int> ids;
    OnServer([&](Player& ann) {
      for (const auto& deck : Standin::DecksOf(ann))
        if (deck.isGvgSubSet || !onlySubSets) ids.push_back(deck.deckDataId);
    });
    return ids;
  }
  static std::string Row(int index, const char* part) { return fmt::format("deckListScrollView#{}/{}", index, part); }
  static std::string Choice(int index, const char* part = "selectButton") {
    return fmt::format("deckList#{}/{}", index, part);
  }
};

TEST_F(DeckListWalk, ACopyBecomesTheMainSetAndTheOldOneGoes) {
  Start();
  Tap("footerButtonViewList2");
  SeeScreen("DeckTop");
  SeeText(Row(0, "deckNameValueText"), "First Gear Set");
  SeeNo(Row(0, "deckGvgSetButton"));

  Tap("deckCopyPopupButton");
  // The popup offers okButton only once a deck is ticked.
  SeeNo("okButton");
  Tap(Choice(0));
  // A copy takes one deck, so its tick carries no number.
  SeeNo(Choice(0, "deckSelectCount"));
  Tap("okButton");
  // Row 1 is the copy. Making it the main set frees deck 1 for the deletion below, which the main
  // set itself is barred from.
  Tap(Row(1, "deckGvgSetButton"));
  Tap("okBtn");
  See(Row(1, "DeckGvgUsedIcon"));

  Tap("deckDeletePopupButton");
  SeeText(Choice(1, "notDeckDeleteText"), "The main set can't be deleted");
  EXPECT_FALSE(CanTap(Choice(1)));
  Tap(Choice(0));
  Tap("okButton");
  SeeText("deckSetCountValueText", "1");
  EXPECT_THAT(DeckIds(), ElementsAre(2));
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(DeckListWalk, SubSetsAreNumberedUpToTheirLimit) {
  AddDecks({"Ember", "Frost", "Gale"});
  Start("DeckTop");
  Tap("deckSubSetSelectPopupButton");
  EXPECT_FALSE(CanTap(Choice(0)));
  // Two sub sets are the limit, so the third tap changes nothing and choice 3 stays without a
  // number.
  for (const int row : {1, 2, 3}) Tap(Choice(row));
  SeeNo(Choice(3, "deckSelectCount"));
  // Taking choice 1 out moves choice 2 from number 2 to 1, and choice 3 then gets the free 2.
  // These are the decks 3 and 4.
  Tap(Choice(1));
  Tap(Choice(3));
  SeeText(Choice(2, "deckSelectCount"), "1");
  SeeText(Choice(3, "deckSelectCount"), "2");
  Tap("okButton");
  See(Row(3, "DeckGvgSubUsedIcon"));
  EXPECT_THAT(DeckIds(true), ElementsAre(3, 4));

  // Opened again, the popup starts from the stored sub sets with their numbers.
  Tap("deckSubSetSelectPopupButton");
  SeeText(Choice(3, "deckSelectCount"), "2");
}

TEST_F(DeckListWalk, OnlyOneDeckIsCopiedAndAFullListTakesNoMore) {
  AddDecks({"Ember", "Frost", "Gale"});
  Start("DeckTop");
  Tap("deckCopyPopupButton");
  Tap(Choice(0));
  // The second tap moves the tick instead of adding one, so the copy is made of choice 2, which is
  // Frost.
  Tap(Choice(2));
  SeeNo(Choice(0, "effectIconSelectImage"));
  Tap("okButton");
  SeeText("deckSetCountValueText", "5");
  EXPECT_THAT(Stored(5).deckName, testing::HasSubstr("Frost"));
  // Five decks fill the list: the button for a new one is gone, and the copy button answers with a
  // message.
  SeeNo("createNewDeckButton");
  Tap("deckCopyPopupButton");
  SeeWords("no free gear set");
}

TEST_F(DeckListWalk, ALongListShowsTheCopyAndKeepsItsPlaceUnderAJobsDetails) {
  // The main set, nine more and the copy make 11, which needs a higher limit than a new player
  // has.
  OnServer([](Player& ann) { ann.One<UserDataRecord>().maxDeckNum = 12; });
  AddDecks(std::vector<std::string>(9, "Ember"));
  Start("DeckTop");
  Tap("deckCopyPopupButton");
  Tap(Choice(0));
  Tap("okButton");
  SeeText("deckSetCountValueText", "11");
  const auto place = [list = ObjectAt("deckListScrollView")->GetComponent<ScrollView>()] {
    return list->NormalizedPosition().y;
  };
  // Position 0 is the end of the list, where the copy stands as row 10.
  EXPECT_NEAR(place(), 0, 0.01);
  Hold(Row(10, "deckJobParts"));
  SeeScreen("CharacterDetail");
  PressBack();
  SeeScreen("DeckTop");
  EXPECT_NEAR(place(), 0, 0.01);
  ObjectAt("deckListScrollView")->GetComponent<ScrollView>()->SetNormalizedPosition({0, 0.3f});
  Tap(Row(7, "deckEditButton"));
  SeeScreen("DeckDetail");
  PressBack();
  SeeScreen("DeckTop");
  // The list is looked up anew, because place() holds on to the one found before DeckDetail was
  // opened.
  EXPECT_NEAR(ObjectAt("deckListScrollView")->GetComponent<ScrollView>()->NormalizedPosition().y, 0.3, 0.01);
}

TEST_F(DeckListWalk, ARefusedDeletionKeepsThePopupAndItsTicks) {
  AddDecks({"Ember"});
  Start("DeckTop");
  Tap("deckDeletePopupButton");
  Tap(Choice(1));
  // The main set changes on the server while the popup is open. The screen still offers deck 2,
  // and the server refuses to delete it.
  OnServer([](Player& ann) { std::swap(Standin::DeckOf(ann, 1).isGvg, Standin::DeckOf(ann, 2).isGvg); });
  Tap("okButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeePopup("DeckOptionPopupParts");
  SeeText(Choice(1, "deckSelectCount"), "1");
  EXPECT_THAT(DeckIds(), ElementsAre(1, 2));
}

TEST_F(DeckListWalk, AGuildBattleFreezesMainAndSubSets) {
  AddDecks({"Ember", "Frost"});
  Start("DeckTop");
  OnServer([](Player& ann) {
    Standin::DeckOf(ann, 2).isGvgSubSet = true;
    // The clock then moves on in steps of five minutes until the player counts as being in a
    // battle.
    FoundGuild(ann, "Larks").data.gvgTimeType = -1;
    while (!IsInGuildBattle(ann)) ann.world.SetNow(ann.world.Now().AddMinutes(5));
  });
  Tap("deckCopyPopupButton");  // a copy is allowed, and brings the list anew
  Tap(Choice(1));
  Tap("okButton");
  for (const std::string& button : {Row(1, "deckGvgSetButton"), std::string("deckSubSetSelectPopupButton")}) {
    Tap(button);
    SeePopup("CommonOKPopup");
    Tap("okBtn");
  }
  // Deck 2 is a sub set and frozen by the battle, while deck 3 is neither main nor sub set and can
  // still be chosen.
  Tap("deckDeletePopupButton");
  SeeText(Choice(1, "notDeckDeleteText"), "Can't be selected during the Colosseum");
  EXPECT_TRUE(CanTap(Choice(2)));
}

TEST_F(DeckListWalk, SubSetsOpenWithEnoughPower) {
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t32 = false; });
  Start("DeckTop");
  // Seeing the copy button first shows that the buttons are up, so the missing one is really
  // hidden and not just late.
  See("deckCopyPopupButton");
  SeeNo("deckSubSetSelectPopupButton");

  // A changed copy is written back to the store, and entering DeckTop again makes the screen read
  // it.
  auto config = *Kvs::Instance().GetDataSync<Data::Deck::DeckConfigValue>();
  config.gvgSubSetReleaseTotalPower = 1;
  Kvs::Instance().SetData(config);
  BaseController::Instance()->OnTransitionSceneStart("DeckTop");
  SeePopup(BaseController::MiniTutorialPopupName);
  See("deckSubSetSelectPopupButton");
}

TEST_F(DeckListWalk, EveryCallMayFail) {
  AddDecks({"Ember"});
  // The walk begins with Start, so that each run sets out from a newly opened list whatever failed
  // before.
  const auto walk = [&] {
    Start("DeckTop");
    Tap(Row(1, "deckGvgSetButton"));
    Tap("okBtn");
    See(Row(1, "DeckGvgUsedIcon"));
  };
  FailEachCall(walk, "/api/deck/*");
}

TEST_F(DeckListWalk, TheSkillsOfADeckAreListedByKind) {
  Start("DeckSkillList", DeckSkillListInitialData{.deckId = 1});
  // Kept from the first category, so that the tap on the next one has something to differ from.
  const std::string front = TextOf("skillList#0/skillNameValueText");
  Tap("categoryButtons1");
  EXPECT_NE(TextOf("skillList#0/skillNameValueText"), front);
  EXPECT_EQ(CountRows("skillList"), 10);
}

}  // namespace
}  // namespace Play
