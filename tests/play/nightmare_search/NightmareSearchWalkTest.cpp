/*
 * Walks through the nightmare search as a player does, from the button on Mypage over area and
 * member selection to the movie, the result and the next departure. The fixture gives the player
 * four cards with known ids before the game starts, and tests that need another state change it on
 * the server before Start too. The helpers form a chain: GoToSearches ends on the top screen,
 * where SendThree begins and, after SkipMovie, ends again. What the screens show is compared with
 * the server's own records where it matters, as for searches and slots.
 */
#include <gmock/gmock.h>

#include "game/config/ObjectType.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"
#include "game/model/user/UserModel.h"
#include "standin/card/Growth.h"
#include "standin/player/Guides.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Data::Card::CardDataRecord;
using Data::NightmareSearch::NightmareSearchDataRecord;
using Data::NightmareSearch::UserNightmareSearchDataRecord;

// Ids of card kinds in the master data. The cards the player owns are numbered separately, from
// 101.
constexpr int rhyme = 301, wolf = 302, shadows = 303;

struct NightmareSearchWalk : PlayFixture {
  NightmareSearchWalk() {
    OnServer([](Player& ann) {
      Standin::SetCleared(ann, {1, 5});
      Standin::CardsOf(ann).clear();
      // Gives 101 to rhyme, 102 and 104 to wolf and 103 to shadows. Only 104 gets 30 instead of 1,
      // which makes it the one that meets a demand for level 20.
      for (int id = 101; const int card : {rhyme, wolf, shadows, wolf}) {
        CardDataRecord& one = Standin::GiveCard(ann, card, id == 104 ? 30 : 1);
        one.cardDataId = id++;
      }
    });
  }
  // Returns a copy of the server's records, so a test sees what was really stored and not what the
  // screen claims.
  std::vector<NightmareSearchDataRecord> Searches() {
    std::vector<NightmareSearchDataRecord> searches;
    OnServer([&](Player& ann) { searches = ann.All<NightmareSearchDataRecord>(); });
    return searches;
  }
  int Slots() {
    int slots = 0;
    OnServer([&](Player& ann) { slots = ann.One<UserNightmareSearchDataRecord>().maxNightmareSearchNum; });
    return slots;
  }
  void GoToSearches() {
    Tap("nightmareSearchButton");
    SeeScreen("NightmareSearchTop");
  }
  // Nothing is tapped: the movie runs to its end, and whatever screen follows is left for the
  // caller to check.
  void SkipMovie() {
    SeeScreen("TutorialMovie");
    WaitUntil("the movie's end", [] { return CurrentScreen() != "TutorialMovie"; });
  }
  void SendThree() {
    Tap("mainPanel#0/statusPopupButton");
    SeeScreen("NightmareSearchAreaSelect");
    Tap("searchAreaListViewList#0");
    SeeScreen("NightmareSearchMemberSelect");
    Tap("recommendButton");
    Shot("three are chosen");
    TapAndGoOn("dispatchButton");
    // A tap may come to nothing, for instance when the call fails, so the button is tapped
    // whenever it can be until the screen changes. That no second party is sent this way is
    // checked by counting the start requests in the first test.
    while (CurrentScreen() == "NightmareSearchMemberSelect") {
      if (CanTap("dispatchButton")) TapAndGoOn("dispatchButton");  // also between the answer and the movie
      Pass(frameLength);
    }
    SkipMovie();
    SeeScreen("NightmareSearchTop");
  }
};

TEST_F(NightmareSearchWalk, APartyLeavesComesBackAndLeavesAgain) {
  Start();
  GoToSearches();
  SendThree();
  EXPECT_EQ(server.requests.All("/api/nightmare_search/start").size(), 1u);
  ASSERT_EQ(Searches().size(), 1u);
  EXPECT_EQ(Searches()[0].searchingNightmareList.size(), 3u);
  Tap("mainPanel#0/statusPopupButton");
  SeePopup("NightmareSearchTeamFormationConfirmPopupView");
  SeeWords("The Kitchen Stairs");
  Tap("closeButton");

  Tap("backButton");  // every slot is busy
  SeeScreen("Mypage");
  SeeNo("nightmareSearchButton/badge");
  // One minute more than the hour that this search takes.
  MoveClock(TimeSpan::FromMinutes(61));
  // Leaving Mypage and coming back gives it the occasion to show the badge that was missing
  // before.
  Tap("footerButtonViewList#3");
  PressBack();
  SeeScreen("Mypage");
  See("nightmareSearchButton/badge");
  GoToSearches();
  SeeWords("0:00:00");
  // The balance is read before the server adds 10 behind the device's back. The sum checked
  // further down can only be right if finishing the search brings the new balance along.
  const int crystals = UserModel::Coin();
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 10, "Find"); });
  Tap("mainPanel#0/statusPopupButton");
  SkipMovie();
  SeePopup("NightmareSearchResultPopupParts");
  SeeText("nightmareExpView0/levelPercentText", "0%");  // the bars wait for a second
  Pass(1.5);
  Shot("bars fill");
  // The party can't be sent again while the bars are still filling; the button comes with the
  // boxes.
  EXPECT_FALSE(CanTap("repeatButton"));
  WaitUntil("the boxes", [] { return CanTap("repeatButton"); });
  Pass(1);
  Shot("boxes are open");
  EXPECT_EQ(UserModel::Coin(), crystals + 10);
  Tap("repeatButton");
  SeeScreen("NightmareSearchTop");
  // One search with the id 2 means that the first has been removed and that repeating made a new
  // one, not a copy beside it.
  WaitUntil("the second search", [&] { return Searches().size() == 1 && Searches()[0].nightmareSearchDataId == 2; });
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
}

TEST_F(NightmareSearchWalk, WhileASlotIsFreeTheWayBackLeadsToWhereTheNextPartyIsChosen) {
  // With two slots and one party away, one slot stays free. That is what makes the way back differ
  // from the first test, where the back button leads straight to Mypage.
  OnServer([](Player& ann) { ann.One<UserNightmareSearchDataRecord>().maxNightmareSearchNum = 2; });
  Start();
  GoToSearches();
  SendThree();
  for (const char* screen : {"MemberSelect", "AreaSelect", "Top"}) {
    Tap("backButton");
    SeeScreen(std::string("NightmareSearch") + screen);
  }
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(NightmareSearchWalk, OnlyFitNightmaresGoWhereTheyMay) {
  Start();
  GoToSearches();
  Tap("mainPanel#0/statusPopupButton");
  Tap("changeViewButton");
  SeeWords("Rarity S or higher");
  Tap("changeViewButton");
  Shot("rewards");
  // The third tap brings the view round to where it began, after the conditions and the rewards.
  Tap("changeViewButton");
  EXPECT_FALSE(CanTap("searchAreaListViewList#2"));
  Tap("searchAreaListViewList#1");
  SeeScreen("NightmareSearchMemberSelect");
  EXPECT_FALSE(CanTap("dispatchButton"));
  Tap("recommendButton");
  // Of the four cards just one fits this area, so the recommendation fills one place of three.
  SeeText("materialCountValueText", "1/3");
  Tap("resetButton");
  Tap("scroller#0/cardPartsTileList#3");
  SeePopup("NightmareSearchErrorConfirmPopupView");
  SeeWords("Level 20 or higher");
  Tap("closeButton");
  // A card that was refused must not be counted.
  SeeText("materialCountValueText", "0/3");
}

TEST_F(NightmareSearchWalk, AClosedAreaNamesTheStageThatOpensIt) {
  // Takes back the stages that the fixture had cleared, so the areas are closed and name what
  // opens them.
  OnServer([](Player& ann) { ann.All<Standin::StageProgress>().clear(); });
  Start();
  GoToSearches();
  Tap("mainPanel#0/statusPopupButton");
  SeeWords("The Straw Court");
  Shot("closed areas");
}

TEST_F(NightmareSearchWalk, TheHardestAreaOpensWithItsStage) {
  // Stage 9 opens the third area, which is closed in the test of fit nightmares, and the added
  // card gives it someone to send. One member out of three is enough for the dispatch button.
  constexpr int beforeDawn = 9, steward = 304;
  OnServer([](Player& ann) {
    Standin::SetCleared(ann, {beforeDawn});
    Standin::GiveCard(ann, steward);
  });
  Start();
  GoToSearches();
  Tap("mainPanel#0/statusPopupButton");
  Tap("searchAreaListViewList#2");
  SeeScreen("NightmareSearchMemberSelect");
  Tap("recommendButton");
  SeeText("materialCountValueText", "1/3");
  EXPECT_TRUE(CanTap("dispatchButton"));
}

TEST_F(NightmareSearchWalk, APartyIsStillListedWhenItsAreaHasGone) {
  constexpr int formerArea = 999;
  // The search points to an area id that the master data is meant not to have. It ends five
  // minutes from now, so the party is still away and the tap shows its members instead of a
  // result.
  OnServer([](Player& ann) {
    ann.All<NightmareSearchDataRecord>() = {{.nightmareSearchDataId = 1,
                                             .nightmareSearchMstId = formerArea,
                                             .endTime = ann.world.Now() + TimeSpan::FromMinutes(5),
                                             .searchingNightmareList = {{.cardDataId = 102}}}};
  });
  Start();
  GoToSearches();
  Tap("mainPanel#0/statusPopupButton");
  SeePopup("NightmareSearchTeamFormationConfirmPopupView");
}

TEST_F(NightmareSearchWalk, WithoutNightmaresNobodyLeaves) {
  OnServer([](Player& ann) { Standin::CardsOf(ann).clear(); });
  Start();
  GoToSearches();
  Tap("mainPanel#0/statusPopupButton");
  Tap("searchAreaListViewList#0");
  SeeWords("No nightmare is at home");
  Tap("recommendButton");
  EXPECT_FALSE(CanTap("dispatchButton"));
  SeeThatPlayerCanGoOn();
}

// "No nightmare is at home", it said.
TEST_F(NightmareSearchWalk, ThoseThatAFilterHidesAreStillAtHome) {
  Start();
  GoToSearches();
  Tap("mainPanel#0/statusPopupButton");
  Tap("searchAreaListViewList#0");
  Tap("refineButton");
  See("rarityParts/buttons#6");  // LL
  // None of the player's cards has this rarity, so the list is empty because of the filter. The
  // text must differ from the one for a player without cards.
  Tap("rarityParts/buttons#5");  // L
  Tap("okButton");
  SeeText("noDataText", "There is nothing to show.");
}

TEST_F(NightmareSearchWalk, ASlotIsBoughtOnceAndThenTheShopOpens) {
  // Brings the total to exactly 150 whatever it was: a player with 1000 gets -850. That pays for
  // one slot but not for a second.
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 150 - Standin::GemsOf(ann).Total(), "Test"); });
  Start();
  GoToSearches();
  Tap("mainPanel#1/statusPopupButton");
  SeePopup("NightmareSearchSpaceBuyPopup");
  TapAndGoOn("buyButton");
  // The button may still take a tap after the first. The count of two slots below shows that this
  // doesn't buy another.
  if (CanTap("buyButton")) TapAndGoOn("buyButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("NightmareSearchTop");
  SeeNoPopup();
  EXPECT_EQ(Slots(), 2);
  Tap("mainPanel#2/statusPopupButton");
  SeeWords("Go to the shop?");
  // The same button now leads to the shop, and the number of slots stays as it was.
  Tap("buyButton");
  SeeScreen("ItemShopTop");
  EXPECT_EQ(Slots(), 2);
}

TEST_F(NightmareSearchWalk, AfterEachFailureThePlayerGoesOn) {
  FailEachCall(
      [&] {
        Start();
        GoToSearches();
        SendThree();
        MoveClock(TimeSpan::FromMinutes(61));
        WaitUntil("their return", [] { return IsShown("clearStatusImage"); });
        Tap("mainPanel#0/statusPopupButton");
        SkipMovie();
        SeePopup("NightmareSearchResultPopupParts");
        WaitUntil("the boxes", [] { return CanTap("repeatButton"); });
        Tap("repeatButton");
        SeeScreen("NightmareSearchTop");
      },
      "/api/nightmare_search/*");
}

}  // namespace
}  // namespace Play
