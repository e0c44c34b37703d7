/*
 * Walks through the medal exchange: the lists of medals, the offers behind each, the exchange
 * itself, the filters, and passes that bring medals of their own. The fixture sets how many medals
 * a player holds on the server and finds rows by name, so that the tests depend neither on the
 * order of the lists nor on earlier gifts. Counts are then checked on the screen and often on the
 * server, too. Moving the clock makes a day or an offer end, within a session or between two
 * logins.
 */
#include "engine/device/DataFolders.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/event_handler/medal_trade/MedalTradeMainInitialData.h"
#include "game/model/user/UserModel.h"
#include "game/view/medal_trade/MedalTradeListScrollView.h"
#include "standin/SampleTexts.h"
#include "standin/card/Growth.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "standin/shop/Store.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

using EventHandler::GameLibImpl::PendingOrderData;

struct MedalTradeWalk : CrystalShopFixture {
  // Item ids, for Give() and for counting on the server.
  static constexpr int silver = 4, keys = 101;

  // Sets the number instead of adding to it: whatever is held goes first, so the tests can rely on
  // exact remainders. Zero leaves the player with none.
  void Give(int item, int count) {
    OnServer([=](Player& ann) {
      if (const int held = Standin::CountOf(ann, item)) Standin::TakeItem(ann, item, held);
      if (count > 0) Standin::GiveObject(ann, 1, item, count);
    });
  }
  // The place of a row by its name, in a list of the screen's own rows or in the exchange.
  std::string RowOf(const std::string& list, const std::string& text, std::string name, int count) {
    // The screen shows the player's language, so the name is translated first and then compared.
    OnServer([&](Player& ann) { name = Standin::Translated(ann, name); });
    for (int i = 0; i < count; i++)
      if (const std::string row = fmt::format("{}#{}", list, i); TextOf(row + "/" + text) == name) return row;
    // Not a path but a sentence, which tests can compare when a row should be missing, and which
    // names the row when a tap fails.
    return name + " isn't listed";
  }
  std::string Medal(const std::string& name) {
    return RowOf("scrollView", "medalNameText", name, CountRows("scrollView"));
  }
  // Asks the list itself for its number of cells, including offers that are used up, which stay in
  // it.
  int CountOffers() {
    return SceneObject::FindFirst<View::MedalTrade::MedalTradeListScrollView>()
        ->GetComponentInChildren<ListView>()
        ->CountCells();
  }
  std::string LastOffer() { return fmt::format("scrollView#{}", CountOffers() - 1); }
  std::string Offer(const std::string& name) { return RowOf("scrollView", "medalNameText", name, CountOffers()); }
  // Switches these kinds of the filter, the first of which are weapons and armour.
  void Filter(std::initializer_list<int> kinds) {
    // Each tap switches a kind on or off, and the choice is kept between calls, so a second call
    // changes what the first has left.
    Tap("viewButton");
    for (const int kind : kinds) Tap(fmt::format("buttonViews#{}", kind));
    Tap("defaultOkButton");
  }
  // Some medals lie behind another entry. The title is checked in between, because both lists have
  // the same path and the second name must be looked for in the new one.
  void Open(const std::string& medal, const std::string& behind = {}) {
    Tap(Medal(medal) + "/selectButton");
    if (!behind.empty()) {
      SeeText("titleText", medal);
      Tap(Medal(behind) + "/selectButton");
    }
    SeeScreen("MedalTradeMain");
  }
  // The number starts at zero, so the taps on plus are the number exchanged. It ends with the tap
  // on OK; what follows is left to the test.
  void Exchange(const std::string& name, int times) {
    Tap(Offer(name) + "/exchangeButton");
    for (int i = 0; i < times; i++) Tap("plusButton");
    Tap("okButton");
  }
};

TEST_F(MedalTradeWalk, KeysOpenDrawersUntilTheDayIsOver) {
  Give(keys, 40);
  Give(silver, 0);
  EarlierRun([&] {
    Start("MedalTradeTop");
    Open("The Toll House", "Silver Keys");
    Exchange("Ember Cake", 3);
    SeeWords("Ember Cake (x3)");
    Shot("three cakes");
    Tap("okButton");
    // Three cakes at two keys each: 40 - 6 = 34.
    SeeText("medalTradeListScrollView/medalNumText", "34");
    Tap(Offer("Ember Cake") + "/exchangeButton");
    SeeWords("You can exchange");
    // Five cakes a day are allowed and three are gone, so this takes two, and plus has nothing
    // left to add.
    Tap("allButton");
    EXPECT_FALSE(CanTap("plusButton"));
    Shot("the last two");
    TapAndGoOn("okButton");
    if (CanTap("okButton")) TapAndGoOn("okButton");
    SeePopup("MedalTradeExchangeConfirmPopup");
    Tap("okButton");
    const std::string row = Offer("Ember Cake");
    // What is used up moves to the end of the list and turns grey, but stays listed.
    EXPECT_EQ(row, LastOffer());
    See(row + "/greyoutForeground");
    EXPECT_FALSE(CanTap(row + "/exchangeButton"));
    Pass(1);
    Shot("used up");
    Tap("backButton");
    SeeText("titleText", "The Toll House");
    // All five cakes cost ten keys. Both lists on the way back have to show the new number.
    SeeText(Medal("Silver Keys") + "/medalNumberValueText", "30");
    Tap("backButton");
    SeeText("titleText", "Medal Exchange");
    SeeText(Medal("The Toll House") + "/medalNumberValueText", "30");
  });
  // Far enough to pass the end of the day, after which the cake is on top again.
  MoveClock(TimeSpan::FromHours(13));
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Keys");
  EXPECT_EQ(Offer("Ember Cake"), "scrollView#0");
  SeeNo("scrollView#0/greyoutForeground");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, keys), 30); });
}

// Unlike the test before, there is no new login: going back and opening the offers again must be
// enough to renew them.
TEST_F(MedalTradeWalk, WhoPlaysPastMidnightExchangesForTheNewDay) {
  Give(keys, 40);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Keys");
  Exchange("Ember Cake", 5);
  Tap("okButton");
  See(Offer("Ember Cake") + "/greyoutForeground");
  MoveClock(TimeSpan::FromHours(13));
  Tap("backButton");
  SeeText("titleText", "The Toll House");
  Tap(Medal("Silver Keys") + "/selectButton");
  SeeScreen("MedalTradeMain");
  EXPECT_EQ(Offer("Ember Cake"), "scrollView#0");
  SeeNo("scrollView#0/greyoutForeground");
}

TEST_F(MedalTradeWalk, MedalsAmongTheItemsLeadHereAndBack) {
  Start();
  Tap("footerButtonViewList#5");
  Tap("itemListButton");
  // This list isn't the exchange's, so CountOffers() can't be used for it.
  const auto items = ObjectAt("listScroller")->GetComponent<ListView>();
  Tap(RowOf("listScroller", "itemNameText", "Silver Key", items->CountCells()) + "/itemTransitionButtonObj");
  SeeScreen("MedalTradeTop");
  Tap(Medal("Friend Medals") + "/detailButton");
  SeeWords("Missions, raids, and quests with friends");
  Tap("closeButton");
  Open("Friend Medals");
  Exchange("Room for Another Set", 1);
  SeeWords("You have a new gear set slot.");
  Shot("a set");
  Tap("okButton");
  Tap("backButton");
  // The first tap leads to the list of medals and the second to the items, where the walk began,
  // not to the home screen.
  Tap("backButton");
  SeeScreen("ItemList");
}

TEST_F(MedalTradeWalk, AJobArrivesAtOnce) {
  // The job costs ten, which leaves one.
  Give(silver, 11);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Medals");
  Exchange("Casimir, Clockmaker", 1);
  SeeWords("Casimir");
  Pass(1.5);
  Shot("the clockmaker");
  // The back key must neither leave the screen nor take away the result, whose own button is
  // tapped next.
  PressBack();
  SeeScreen("MedalTradeMain");
  Tap("resultJobReleaseViewPrefab/okButton");
  SeeNoPopup();
  // A job can be had once and then leaves the list, while used up goods stay there in grey.
  EXPECT_EQ(Offer("Casimir, Clockmaker"), "Casimir, Clockmaker isn't listed");
  SeeText("medalTradeListScrollView/medalNumText", "1");
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::FindJob(ann, 4)); });
}

TEST_F(MedalTradeWalk, ATypedNumberMayBeTooHigh) {
  Give(keys, 5);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Keys");
  Tap(Offer("Ember Cake") + "/exchangeButton");
  EXPECT_FALSE(CanTap("okButton"));
  // A lone minus sign is no number yet, so OK stays off as it does at zero.
  Type("medalExchangeValueInputField", "-");
  EXPECT_FALSE(CanTap("okButton"));
  Type("medalExchangeValueInputField", "99");
  // Cut down to the day's five, not to what the player can pay: five cakes need ten keys and there
  // are five. That is told after OK.
  SeeText("medalExchangeValueInputField", "5");
  Shot("too many");
  Tap("okButton");
  SeeWords("You don't have enough medals.");
  Tap("okBtn");
  SeePopup("MedalTradeDetailPopup");
  Tap("minusButton");
  // Together with the tap before, this goes from five to two, which costs four of the five keys.
  for (int i = 0; i < 2; i++) Tap("minusButton");
  Tap("okButton");
  SeeWords("Ember Cake (x2)");
}

TEST_F(MedalTradeWalk, GoodsAreFilteredByKind) {
  Give(keys, 400);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Keys");
  const int all = CountOffers();
  Filter({0});
  SeeText("scrollView#0/medalNameText", "Gatekeeper");
  EXPECT_EQ(CountOffers(), 4);
  Shot("weapons");
  Exchange("Gatekeeper", 1);
  Tap("okButton");
  // The filter outlasts an exchange.
  EXPECT_EQ(CountOffers(), 4);
  // Switches weapons off, which were still on, and armour on.
  Filter({0, 1});  // armor
  SeeText("scrollView#0/medalNameText", "Empty Helm");
  // Switches armour off again, so that nightmares alone are left, of which there are none here.
  Filter({1, 2});  // nightmares
  SeeWords("There is nothing to exchange for.");
  Tap("viewButton");
  Tap("defaultResetButton");
  Tap("defaultOkButton");
  EXPECT_EQ(CountOffers(), all);
}

// The filter's button went off with it, and the list stayed empty.
TEST_F(MedalTradeWalk, TheLastExchangeTakesTheFilterOff) {
  Give(keys, 400);
  OnServer([](Player& ann) {
    constexpr int silverKeys = 1, helm = 65;
    // Marks every other offer of this series as exchanged as often as it may be, so that the helm
    // is the last one left.
    for (const auto& entry : ann.world.Master().All<Data::Mst::MedalTradeMstRecord>())
      if (entry.medalTradeSeriesMstId == silverKeys && entry.medalTradeMstId != helm)
        ann.All<MedalTradeDataRecord>().push_back({.medalTradeDataId = entry.medalTradeMstId,
                                                   .medalTradeMstId = entry.medalTradeMstId,
                                                   .count = entry.maxTradeCount,
                                                   .updatedTime = ann.world.Now()});
  });
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Keys");
  Filter({1});
  EXPECT_EQ(CountOffers(), 1);
  Exchange("Empty Helm", 1);
  Tap("okButton");
  // Nothing can be exchanged any more, so the filter is lifted and the list shows the used up
  // offers again.
  EXPECT_GT(CountOffers(), 5);
  See("scrollView#0/greyoutForeground");
  EXPECT_FALSE(CanTap("viewButton"));
}

TEST_F(MedalTradeWalk, RoyalMedalsAreFilteredByCardsAndExpire) {
  // Bought in an earlier run, so that the medals are there from the login on.
  EarlierRun([&] {
    OpenShop(CrystalShopType::royalUserServiceType);
    EXPECT_EQ(Buy("pass.week.1"), "bought");
  });
  Start("MedalTradeTop");
  Shot("with royal medals");
  Open("Royal Medals");
  const int all = CountOffers();
  Shot("royal");
  Tap("viewButton");
  Tap("attributeParts/buttons1");
  Tap("favoriteWeaponTypeParts/buttons0");
  Shot("cards");
  // Throws away both choices above; the two offers that follow come from the attribute alone.
  Tap("specialResetButton");
  Tap("attributeParts/buttons1");
  Tap("specialOkButton");
  EXPECT_EQ(CountOffers(), 2);
  SeeText("scrollView#0/medalNameText", "Gatekeeper");
  Tap("viewButton");
  Tap("onlyNightmareButtonParts/buttons0");
  Tap("specialOkButton");
  EXPECT_EQ(CountOffers(), 1);
  SeeText("scrollView#0/medalNameText", "The Ford Wolf");
  Shot("only nightmares");
  Tap("medalExpirationDateButton");
  SeeScreen("MedalExpirationDate");
  SeeWords("a bonus medal for buyers.");
  Shot("batches");
  Tap("backButton");
  SeeScreen("MedalTradeMain");
  // The way back from the expiration dates opens the list without the filter.
  EXPECT_EQ(CountOffers(), all);
  Tap("backButton");
  SeeScreen("MedalTradeTop");
}

TEST_F(MedalTradeWalk, APassBoughtOnTheWayBringsItsMedalsAndOffers) {
  Give(silver, 30);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Medals");
  Exchange("Night Tea", 1);
  Tap("okButton");
  Tap("backButton");
  SeeText("titleText", "The Toll House");
  Tap("backButton");
  SeeText("titleText", "Medal Exchange");
  Tap("headerCoinButton");
  Tap("royalUserServiceButton");
  See("productList");
  // The exchange was loaded before this purchase, so the medals and offers must be brought in on
  // the way back, without a login.
  EXPECT_EQ(Buy("pass.gold.1"), "bought");
  Tap("backButton");
  SeeScreen("ItemShopTop");
  EXPECT_GT(UserModelRepository::GetOwn()->goldRoyalVaildTime, ServerTime::JstNow());  // it has card slots, too
  Tap("backButton");
  SeeText("titleText", "Medal Exchange");
  Open("Royal Medals");
  SeeText("medalTradeListScrollView/medalNumText", "60");
  EXPECT_THAT(Offer("Dawn Thread"), testing::StartsWith("scrollView#"));
}

TEST_F(MedalTradeWalk, APassThatIsPaidLaterBringsItsMedals) {
  // Each purchase gets a run of its own, which ends with the order still unpaid.
  const auto leavePending = [&](const char* pass) {
    EarlierRun([&] {
      OpenShop(CrystalShopType::royalUserServiceType);
      AtTheStore(Standin::StoreOutcome::PayLater);
      EXPECT_THAT(Buy(pass), testing::HasSubstr("The payment is pending."));
    });
  };
  leavePending("pass.gold.1");
  EarlierRun([&] {
    Start("MedalTradeTop");
    EXPECT_EQ(Medal("Royal Medals"), "Royal Medals isn't listed");
    // Paid on the server while the game is running; the visit to the shop then has to bring the
    // medals.
    OnServer(Standin::PayPendingOrders);
    Tap("headerCoinButton");
    SeeScreen("ItemShopTop");
    Tap("backButton");
    SeeText("titleText", "Medal Exchange");
    SeeText(Medal("Royal Medals") + "/medalNumberValueText", "60");
    EXPECT_GT(UserModelRepository::GetOwn()->goldRoyalVaildTime, ServerTime::JstNow());  // for its card slots
  });
  leavePending("pass.week.1");
  Start("MedalTradeTop");
  OnServer(Standin::PayPendingOrders);
  // Going home sooner could miss the message, since the order has to be finished before it is
  // told.
  WaitUntil("the partner's message has had it granted", PendingOrderData::HasFinishedOrders);
  Tap("footerButtonViewList#0");
  SeeWords("The payment is complete.");
  Tap("okBtn");
  BaseController::Instance()->OnTransitionSceneStart(SceneType::MedalTradeTop);
  SeeText("titleText", "Medal Exchange");
  // The 60 medals of the first pass and 5 of the second.
  SeeText(Medal("Royal Medals") + "/medalNumberValueText", "65");
}

TEST_F(MedalTradeWalk, WhoStaysLoggedInFindsTheNextRoundOfWhatHasEnded) {
  Give(silver, 30);
  Start("MedalTradeTop");
  MoveClock(TimeSpan::FromDays(13));
  // The device still has the tables from its login, in which the offers have ended by now.
  OnServer(
      [](Player& ann) { ann.world.Master() = Standin::MasterData(DataFolders::Package() + "/standin/data/tables"); });
  server.faults.Add({.path = "/api/mst/get_medal_trade_mst_list", .errorCode = 10'001});  // the next visit asks again
  // Two visits to the home screen: the table is refused on the first and comes with the second.
  for (int visit = 0; visit < 2; visit++) {
    TapAndGoOn("footerButtonViewList#0");
    SeeScreen("Mypage");
    BaseController::Instance()->OnTransitionSceneStart(SceneType::MedalTradeTop);
    SeeScreen("MedalTradeTop");
  }
  Open("The Toll House", "Silver Medals");
  Exchange("Night Tea", 1);
  SeeWords("Night Tea (x1)");
}

// What was exchanged is gone, also on the way back from elsewhere.
TEST_F(MedalTradeWalk, MedalsThatAreOverAreRefused) {
  Give(silver, 30);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Medals");
  Exchange("Night Tea", 1);
  Tap("okButton");
  Tap("headerCoinButton");
  SeeScreen("ItemShopTop");
  Tap("backButton");
  SeeScreen("MedalTradeMain");
  // One tea costs one medal, and the number must not fall back to 30 after the visit to the shop.
  SeeText("medalTradeListScrollView/medalNumText", "29");
  Tap(Offer("Night Tea") + "/exchangeButton");
  Tap("plusButton");
  // The clock moves while the popup is open, so the offer was still valid when it was chosen and
  // is over when OK is tapped.
  MoveClock(TimeSpan::FromDays(25));
  Tap("okButton");
  SeePopup("MedalTradeOverPopup");
  Shot("over");
  Tap("okButton");
  SeePopup("MedalTradeDetailPopup");
  Tap("cancelButton");
  Tap("backButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(MedalTradeWalk, NothingIsPaidTwice) {
  Give(keys, 40);
  Start("MedalTradeTop");
  Open("The Toll House", "Silver Keys");
  Tap("medalTradePickupView/detailButton");
  SeePopup("CardDetailPopup");
  Shot("the featured card");
  Tap("okBtn");
  // The player can't tell from a cut answer whether the exchange took place, so the game has to
  // find out or ask again.
  server.faults.Add({.path = "/api/medal_trade/exchange_item", .delivery = Delivery::CutInTheMiddle});
  Tap(Offer("Moonstone") + "/exchangeButton");
  Tap("plusButton");
  TapAndGoOn("okButton");
  if (CanTap("okButton")) TapAndGoOn("okButton");
  // The detail popup is still open while the call runs, so the wait is for another one in its
  // place.
  WaitUntil("the game speaks", [] { return CurrentPopup() != "MedalTradeDetailPopup" && !CurrentPopup().empty(); });
  while (!CurrentPopup().empty()) Tap(CurrentPopup() == "MedalTradeExchangeConfirmPopup" ? "okButton" : "okBtn");
  // One moonstone costs one key. If a repeated call counted as a second exchange, 38 would be left
  // here or on the server.
  SeeText("medalTradeListScrollView/medalNumText", "39");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, keys), 39); });
}

TEST_F(MedalTradeWalk, EachCallMayFail) {
  // Given once, outside the walk, which spends one medal; thirty leave enough to walk it again.
  Give(silver, 30);
  FailEachCall(
      [&] {
        // The walk begins with the start of the game, so it doesn't depend on the screen where an
        // earlier one stopped.
        Start("MedalTradeTop");
        Open("The Toll House", "Silver Medals");
        Exchange("Night Tea", 1);
        Tap("okButton");
      },
      "/api/medal_trade/*");
}

}  // namespace
}  // namespace Play
