/*
 * Uses items from the item list as a player would and checks rows, counts, popups and the screens
 * that the buttons lead to. Own replaces the player's items on the server: called before the start
 * it sets up the list, called after it the screen is left with rows that are out of date. Some
 * tests then look at the server or start the game again, to see that a use was really kept.
 */
#include "engine/ui/control/ListView.h"
#include "game/model/user/UserModel.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/main_menu/MenuFixture.h"

namespace Play {

using namespace Standin;

struct ItemListWalk : MenuFixture {
  static constexpr int cake = 1, tea = 2, masterNotebook = 12, whetstone = 401, title = 701, stamp = 751;

  // What else the player has is gone.
  void Own(const std::vector<std::pair<int, int>>& items) {
    OnServer([&](Player& ann) {
      ItemsOf(ann).clear();
      for (const auto& [id, num] : items) GiveObject(ann, 1, id, num);
      // Full stamina at the start means that a cake has to lift it above the maximum.
      UserDataOf(ann).stamina = UserDataOf(ann).staminaMax;
    });
  }
};

TEST_F(ItemListWalk, ACakeAndThreeJobBooksAreUsedAndStayUsed) {
  // Five kinds are owned but only two get a row: the whetstone, the title and the stamp are left
  // out. The rows don't follow the order given here, as the cake comes before the notebook.
  Own({{masterNotebook, 3}, {cake, 5}, {whetstone, 1}, {title, 1}, {stamp, 1}});
  EarlierRun([&] {
    StartAtMenu("itemListButton");
    EXPECT_EQ(CountRows("listScroller"), 2);
    // Reads the sprite anew at each call. The same sprite right after a refresh shows that the row
    // keeps its picture instead of going blank while it loads.
    const auto picture = [&] { return ObjectAt("listScroller#0/itemIconImage")->GetComponent<Image>()->Sprite(); };
    const auto cakes = picture();
    ObjectAt("listScroller")->GetComponent<ListView>()->Refresh();  // as after each answer
    EXPECT_EQ(picture(), cakes);
    Tap("listScroller#0/itemSelectButtonObj");
    // Shows what will be left after the use, 5 - 1, and not what is held.
    SeeText("ItemConfirmPopup/itemResultText", "4");
    Tap("useButton");
    SeeWords("Ember Cake was used.");
    Tap("okBtn");
    SeeText("listScroller#0/itemCountText", "4");

    Tap("listScroller#1/itemSelectButtonObj");
    SeePopup("ItemMultiConfirmPopup");
    // The choice begins at zero, so there is nothing to use or to take away.
    EXPECT_FALSE(CanTap("useButton") || CanTap("minusButton"));
    Tap("plusButton");
    Tap("plusButton");
    Tap("minusButton");
    // Two taps on plus and one on minus leave one book chosen, and 2 is what remains of the three.
    SeeText("resultNumText", "2");
    Tap("allButton");
    EXPECT_FALSE(CanTap("plusButton"));
    Tap("useButton");
    SeeText("descriptionText", "You used 3 × Master's Notebook.");
    Tap("okBtn");
    // The last notebook is used, so its row goes and only the cakes remain.
    EXPECT_EQ(CountRows("listScroller"), 1);
  });
  // A fresh start has to show the same counts, so they can't come from what the first run held in
  // memory.
  Start("ItemList");
  SeeText("listScroller#0/itemCountText", "4");
  EXPECT_EQ(CountRows("listScroller"), 1);
  EXPECT_EQ(UserModelRepository::GetOwn()->Stamina(), UserModelRepository::GetOwn()->staminaMax + 50);
}

// A row object shown again for another item must not keep the button of its former one. Rows 3 and
// 4 carry other buttons than the rows further down, which must all say "Use".
TEST_F(ItemListWalk, RowsThatAreUsedAgainShowTheirOwnButtons) {
  Start("ItemList");
  SeeText("listScroller#3/itemSelectButtonObj", "Cleaning");
  SeeText("listScroller#4/itemTransitionButtonObj", "Story");
  Tap("listScroller#12/itemSelectButtonObj");
  SeeText("ItemConfirmPopup/itemNameText", "Drop of Amber");
  PressBack();
  for (const char* row : {"9", "10", "11", "12"})
    SeeText(std::string("listScroller#") + row + "/itemSelectButtonObj", "Use");
}

TEST_F(ItemListWalk, NoButtonThatLeadsAwayHoldsThePlayer) {
  constexpr int knucklebone = 18, candle = 5;
  // The candle takes row 0 and the knucklebone row 1.
  Own({{knucklebone, 1}, {candle, 1}});
  Start("ItemList");
  SeeText("listScroller#1/itemTransitionWithValueButtonObj", "Key Event");
  Tap("listScroller#1/itemTransitionWithValueButtonObj");
  SeeThatPlayerCanGoOn();
  // The button may open either a popup or a screen. Only being stuck would be wrong, so the popup
  // is closed if there is one.
  if (CanTap("okBtn")) Tap("okBtn");
  OpenFromMenu("itemListButton");
  Tap("listScroller#0/itemTransitionButtonObj");
  SeeScreen("QuestMenu");
}

// Its button used to lead to the quests, where there is no place for it.
TEST_F(ItemListWalk, ACandleThatHasNoPlaceAtTheQuestsIsLitHere) {
  using Burning = Varek::Data::Item::BoostItemRecord;
  static constexpr int candleOfCraft = 9;
  Own({{candleOfCraft, 1}});
  Start("ItemList");
  Tap("listScroller#0/itemSelectButtonObj");
  Tap("useButton");
  SeeWords("Candle of Craft was used.");
  OnServer([](Player& ann) {
    // ASSERT leaves the lambda here, so the first element is not read from an empty list.
    ASSERT_EQ(ann.All<Burning>().size(), 1u);
    EXPECT_EQ(ann.All<Burning>()[0].effectItemMstId, candleOfCraft);
    EXPECT_EQ(CountOf(ann, candleOfCraft), 0);
  });
}

// It used to say that the item was used.
TEST_F(ItemListWalk, ARefusedUseSaysWhy) {
  Own({{cake, 1}});
  Start("ItemList");
  // The server's items vanish while the screen still shows the cake, so the client lets the use go
  // through to the server.
  Own({});
  Tap("listScroller#0/itemSelectButtonObj");
  Tap("useButton");
  SeeWords("You don't have that many.");
  Tap("okBtn");
  // After the refusal the list is brought up to date and has no rows left.
  See("noDataText");
}

TEST_F(ItemListWalk, AFailedCallLeavesAScreenThatWorks) {
  FailEachCall(
      [&] {
        // The start belongs to the function that is passed on, so each call of it opens the screen
        // anew.
        Start("ItemList");
        Tap("listScroller#0/itemSelectButtonObj");
        Tap("useButton");
        SeeWords("was used");
      },
      "/api/item/*");
}

}  // namespace Play
