/*
 * Plays the item shop through its own buttons and checks what a purchase does to the screen and to
 * the player's data on the server. A test fills the purse with Give, opens the shop, finds an
 * offer by name with Row and taps the buttons on that row. Row returns a position in the list, and
 * positions shift when an offer is used up or replaced, so it is asked again after a purchase. The
 * popup counts from 0, so plusButton has to come before buyButton.
 */
#include "game/controller/common/BaseController.h"
#include "game/view/shop/ItemShopPartView.h"
#include "standin/SampleTexts.h"
#include "standin/card/Growth.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

struct ItemShopWalk : CrystalShopFixture {
  static constexpr int token = 204;

  // Sets the purse rather than adding to it: crystals change by the difference, so Give(500) with
  // 40 held adds 460, gold is overwritten, and old tokens are taken before new ones are given.
  // Left-out arguments therefore empty gold and tokens.
  void Give(int gems, int gold = 0, int tokens = 0) {
    OnServer([=](Player& ann) {
      Standin::ChangeGems(ann, gems - GemsOf(ann).Total(), "Test");
      Standin::UserDataOf(ann).money = gold;
      if (const int held = Standin::CountOf(ann, token)) Standin::TakeItem(ann, token, held);
      if (tokens > 0) Standin::GiveObject(ann, 1, token, tokens);
    });
  }
  void OpenItems() {
    Start("ItemShopMain", ItemShopMainInitialData());
    See("itemShopScrollView");
  }
  // Changes the scene inside a game that already runs, so a Start has to come first; OpenItems
  // does that itself.
  void GoToItems() {
    BaseController::Instance()->OnTransitionSceneStart("ItemShopMain", ItemShopMainInitialData());
    SeeScreen("ItemShopMain");
    See("itemShopScrollView");
  }
  // The row of an offer, also when it has to be scrolled to.
  std::string Row(std::string name) {
    // The list shows translated names, so the name is put into the player's language before it is
    // compared.
    OnServer([&](Player& ann) { name = Standin::Translated(ann, name); });
    const auto list = SceneObject::FindFirst<View::Shop::ItemShopListView>()->GetComponentInChildren<ListView>();
    // The last cell is left out of the search. The whole text has to match, so "Breakfast Basket"
    // doesn't find the half-price one.
    for (int i = 0; i + 1 < list->CountCells(); i++)
      if (const std::string row = fmt::format("itemShopScrollView#{}", i); TextOf(row + "/itemShopNameText") == name)
        return row;
    return name + " isn't listed";
  }
};

TEST_F(ItemShopWalk, AnOfferIsBoughtForCrystalsAndTheOrdinaryOneTakesItsPlace) {
  // One basket costs 100 crystals or 100 tokens: 25 tokens fall short, and 600 crystals leave 500.
  Give(600, 0, 25);
  OpenItems();
  Tap(Row("Breakfast Basket, Half Price") + "/buyButtonObj");
  SeePopup("ItemShopMainBuyPopup");
  SeeText("otherPayItemView/notEnoughText", "Not enough: 100 needed");
  EXPECT_FALSE(CanTap("buyButton"));
  Tap("plusButton");
  EXPECT_FALSE(CanTap("plusButton")) << "there is one for each guest";
  Shot("the basket");
  TapAndGoOn("buyButton");
  Tap("okBtn");
  SeeText("headerCoinButton", "500");
  SeeText(Row("Breakfast Basket") + "/itemShopPriceText", "200");
}

TEST_F(ItemShopWalk, TheHalfPriceBasketTakesTokensLikeTheOrdinaryOne) {
  Give(0, 0, 100);
  OpenItems();
  Tap(Row("Breakfast Basket, Half Price") + "/buyButtonObj");
  Tap("plusButton");
  Shot("the basket for tokens");
  Tap("buyButton");
  Tap("okBtn");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, token), 0); });
}

TEST_F(ItemShopWalk, WhatIsTooDearLeadsToTheCrystalsAndIsBoughtOnReturn) {
  Give(0);
  // Short Cut is paid with item 101, so all of it is taken away to bring up the message about the
  // key.
  OnServer([](Player& ann) { Standin::TakeItem(ann, 101, Standin::CountOf(ann, 101)); });
  OpenItems();
  Tap(Row("Whetstones") + "/crystalShopButtonObj");
  SeeWords("You still need: Gold.");
  Tap("okBtn");
  Tap(Row("Short Cut") + "/crystalShopButtonObj");
  SeeWords("You still need: Silver Key.");
  Tap("okBtn");
  // Missing gold or a missing key gets a plain message; missing crystals bring a popup whose okBtn
  // leads on to the crystal shop.
  Tap(Row("Ember Cake") + "/crystalShopButtonObj");
  SeePopup("CrystalBuyPopup");
  Tap("okBtn");
  SeeScreen("ItemShopCrystal");
  EXPECT_EQ(Buy("crystals.chest.1"), "bought");
  Tap("backButton");
  Tap(Row("Ember Cake") + "/buyButtonObj");
  // Three up and one down make 2 cakes at 50 crystals each: the chest's 1,400 less 100 leaves the
  // 1,300 checked below.
  for (int i = 0; i < 3; i++) Tap("plusButton");
  Tap("minusButton");
  Tap("buyButton");
  SeeWords("You bought Ember Cake.");
  Tap("okBtn");
  SeeText("headerCoinButton", "1,300");
  OnServer([](Player& ann) {
    EXPECT_TRUE(std::ranges::any_of(Standin::PresentsOf(ann),
                                    [](const auto& present) { return present.objectId == 1 && present.num == 2; }));
  });
}

TEST_F(ItemShopWalk, AnotherItemPaysWhereThePlayerWantsItOrMust) {
  // 40 crystals don't pay for a cake at 50, so tokens are the one way to pay and checkButton is
  // off. 120 tokens at 50 each are enough for two cakes, not for a third.
  Give(40, 0, 120);
  EarlierRun([&] {
    OpenItems();
    Tap(Row("Ember Cake") + "/buyButtonObj");
    Shot("tokens only");
    EXPECT_FALSE(CanTap("checkButton"));
    for (int i = 0; i < 2; i++) Tap("plusButton");
    EXPECT_FALSE(CanTap("plusButton"));
  });
  Give(500, 0, 120);
  OpenItems();
  Tap(Row("Ember Cake") + "/buyButtonObj");
  Tap("plusButton");
  // Switching to tokens sets the count back to 0, so the cake has to be chosen again. Buying it
  // leaves 70 of the 120 tokens and all 500 crystals.
  Tap("checkButton");
  SeeText("inputParts/countText", "0");
  Tap("plusButton");
  SeeText("confirmationText", "Buy the item? Price: Baker's Token ×<color=#B42F00>50</color>");
  Shot("one for tokens");
  Tap("buyButton");
  Tap("okBtn");
  SeeText("headerCoinButton", "500");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, token), 70); });
}

TEST_F(ItemShopWalk, SomeThingsAreOnlySoldForOthersAndSomeExplainThemselves) {
  OnServer([](Player& ann) { Standin::GiveObject(ann, 1, 101, 3); });
  OpenItems();
  Tap(Row("Breakfast Basket, Half Price") + "/announceButton");
  SeePopup("CommonWebViewPopupParts");
  PressBack();
  Tap(Row("Short Cut") + "/buyButtonObj");
  SeeWords("* Magic Crystals can't be used for this item.");
  Tap("plusButton");
  Shot("for a key");
  Tap("buyButton");
  SeeWords("You bought Short Cut.");
}

TEST_F(ItemShopWalk, WhatIsUsedUpForTodayWaitsBelowForTomorrow) {
  Give(0, 500'000);
  EarlierRun([&] {
    OpenItems();
    Tap(Row("Whetstones") + "/buyButtonObj");
    for (int i = 0; i < 5; i++) Tap("plusButton");
    EXPECT_FALSE(CanTap("plusButton"));
    Tap("buyButton");
    Tap("okBtn");
    // Looked up after the purchase, because the used-up offer has moved down the list.
    const std::string row = Row("Whetstones");
    EXPECT_EQ(row, "itemShopScrollView#7");
    See(row + "/greyoutForeground");
    EXPECT_FALSE(CanTap(row + "/buyButtonObj"));
    Shot("used up");
  });
  // 13 hours reach the next day from any start at 11:00 or later.
  MoveClock(TimeSpan::FromHours(13));
  OpenItems();
  SeeNo(Row("Whetstones") + "/greyoutForeground");
}

TEST_F(ItemShopWalk, WhoPlaysPastMidnightBuysForTheNewDay) {
  Give(0, 500'000);
  OpenItems();
  Tap(Row("Whetstones") + "/buyButtonObj");
  for (int i = 0; i < 5; i++) Tap("plusButton");
  Tap("buyButton");
  Tap("okBtn");
  // Kept as a fixed path, so that the wait below watches this very place until the cover goes
  // without a tap. The row is looked up anew afterwards, as the offer may have moved up again.
  const std::string soldOut = Row("Whetstones") + "/greyoutForeground";
  See(soldOut);
  MoveClock(TimeSpan::FromHours(13));
  WaitUntil("the page begins anew", [&] { return !IsShown(soldOut); });
  SeeScreen("ItemShopMain");
  See("itemShopScrollView");
  SeeNo(Row("Whetstones") + "/greyoutForeground");
}

TEST_F(ItemShopWalk, AnOfferThatEndsWhileItsPopupIsOpenIsRefused) {
  Give(600);
  OpenItems();
  Tap(Row("Scholar's Evening") + "/buyButtonObj");
  Tap("plusButton");
  // The popup stays open with its count of 1 over the jump, so the end has to be noticed when
  // buying.
  MoveClock(TimeSpan::FromDays(4));
  Tap("buyButton");
  SeeWords("This offer is over.");
  Tap("okBtn");
  EXPECT_EQ(Gems(), 600);
}

TEST_F(ItemShopWalk, WhatCameOnTheFirstIsNewForThreeDays) {
  const std::string badge = "/itemShopNewBadgeImage";
  SetClock(DateTime(2026, 12, 2, 12));
  OpenItems();
  See(Row("Candles of the Month") + badge);
  Shot("new");
  SeeNo(Row("Candle Box") + badge);
  PressBack();
  SeeThatPlayerCanGoOn();
  SetClock(DateTime(2026, 12, 5, 12));
  GoToItems();
  SeeNo(Row("Candles of the Month") + badge);
}

// It is over at 22:00 of the player's day, and on Japan's next one.
TEST_F(ItemShopWalk, AnOfferPromisesNoDayTooManyWestOfJapan) {
  using Entry = Data::Mst::ItemShopMstRecord;
  DeviceClock::SetZone("America/Los_Angeles");
  Give(600);
  Start();
  Entry offer = *ItemShopMstModelRepository::GetBy(&Entry::itemShopMstId, 7);
  // 15:00 in Japan is 22:00 on the 25th in Los Angeles, 17 hours behind in winter. Hours are
  // rounded down, so "2 h left" holds while more than two and less than three hours remain.
  offer.endTime = DateTime(2026, 12, 26, 15, 0, 0);
  // The offer was copied before, so it outlives the deletion and becomes the one entry in the
  // table.
  Rdb::Instance().DeleteAll<Entry>();
  Rdb::Instance().RegistrationDataAtLocalDB(offer);
  GoToItems();
  Tap(Row("Scholar's Evening") + "/buyButtonObj");
  SeeWords("2 h left");
}

// Neither a second tap nor a lost answer.
TEST_F(ItemShopWalk, NothingIsPaidTwice) {
  Give(600);
  OpenItems();
  Tap(Row("Ember Cake") + "/buyButtonObj");
  Tap("plusButton");
  // The answer breaks off midway, so the game can't read from it whether the cake was sold. One
  // cake at 50 must be paid for, whatever is tapped next: 600 becomes 550 on the screen and on the
  // server.
  server.faults.Add({.path = "/api/item_shop/buy_item", .delivery = Delivery::CutInTheMiddle});
  TapAndGoOn("buyButton");
  if (CanTap("buyButton")) TapAndGoOn("buyButton");
  WaitUntil("the game speaks",
            [] { return CurrentPopup() == "CommonOKPopup" || CurrentPopup() == "CommonQuestionPopup"; });
  for (int i = 0; i < 3 && !CurrentPopup().empty(); i++) Tap("okBtn");
  SeeText("headerCoinButton", "550");
  EXPECT_EQ(Gems(), 550);
  SeeThatPlayerCanGoOn();
}

TEST_F(ItemShopWalk, EachCallMayFail) {
  Give(600);
  FailEachCall(
      [&] {
        // The walk begins with its own start of the game, so it can be repeated from the beginning
        // for another failing call.
        OpenItems();
        Tap(Row("Ember Cake") + "/buyButtonObj");
        Tap("plusButton");
        Tap("buyButton");
        Tap("okBtn");
      },
      "/api/item*");
}

}  // namespace
}  // namespace Play
