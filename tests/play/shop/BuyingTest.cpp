#include <set>

#include "engine/ui/Input.h"
#include "framework/game_lib/GameLibAccount.h"
#include "framework/purchase/PurchaseGameLibAgeSequence.h"
#include "framework/purchase/PurchaseGameLibCoinLogSequence.h"
#include "framework/purchase/PurchaseGameLibOrderSequence.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/model/login/LoginModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/shop/ShopApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/PartnerOperation.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

using namespace Korvo::Purchase;
using Standin::StoreOutcome;
using testing::ElementsAre;
using testing::HasSubstr;

// Notes what a sequence tells, and how many of its requests seem to be running.
struct Listener : virtual IPurchaseGameLibEventHandler {
  // A count and not a flag, since requests may overlap: it is 0 again only when every start has
  // met its end.
  void OnProcessStart() override { busy++; }
  // The count falls before the action runs, so whatever the action starts is counted for itself.
  void OnProcessFinished(const OnDone& action) override {
    busy--;
    action();
  }
  // Ends the request in the count as well, or Heard would wait for it in vain. The error's code
  // becomes the text that the tests compare.
  void Fail(const GameLibErrorModel& error) {
    busy--;
    heard = std::to_string(error.paymentError.ErrorCode());
  }

  int busy = 0;
  std::string heard;
};

struct Ages : Listener, IPurchaseGameLibAgeEventHandler {
  void OnRegisterAgeFinished() override { heard = "registered"; }
  void OnRegisterAgeFailure(const GameLibErrorModel& error) override { Fail(error); }
  void OnVerifyAgeFinished(const AgeVerification& age) override { heard = "group " + std::to_string(age.getGroup()); }
  void OnVerifyAgeFailure(const GameLibErrorModel& error) override { Fail(error); }
  // Tells its results to the object that holds it, so that object must live until the last request
  // has ended.
  PurchaseGameLibAgeSequence sequence{*this};
};

struct History : Listener, IPurchaseGameLibShopCoinLogEventHandler {
  // Only whether older entries remain is noted; what stands on the page doesn't matter to these
  // tests.
  void OnGetCoinLogFinished(const TransactionHistory& page) override { heard = page.hasMore() ? "more" : "end"; }
  void OnGetCoinLogFailure(const GameLibErrorModel& error) override { Fail(error); }
  void OnQueryBalance(const Balance&) override {}
  void OnQueryBalanceFailure(const GameLibErrorModel& error) override { Fail(error); }
  PurchaseGameLibCoinLogSequence sequence{*this, 2};
};

struct BuyingTest : CrystalShopFixture {
  // How the listener's request ends.
  std::string Heard(Listener& listener) {
    // The count is 0 also before anything has begun, so the sequence must have been started before
    // this is called.
    WaitUntil("the sequence ends", [&] { return listener.busy == 0; });
    // Emptied while it is handed out, so an old outcome can't pass for that of the next request.
    return std::exchange(listener.heard, "");
  }
  std::string Register(bool isMinor, const std::string& birthday) {
    ages.sequence.RegisterAge(isMinor, birthday);
    return Heard(ages);
  }
  Ages ages;
};

TEST_F(BuyingTest, HeaderBalanceAndHistoryAgreeAlsoAfterARestart) {
  // Five hours behind UTC: what happens at 03:00 on the 26th has to be listed at 22:00 on the
  // 25th.
  DeviceClock::SetZone("EST5");
  OnServer([](Player& ann) { ChangeGems(ann, 50, "Gift"); });
  EarlierRun([&] {
    OpenShop();
    EXPECT_EQ(Buy(pouch), "bought");
    // The gift of 50 and the pouch, which brings 300 paid crystals and 20 free ones, make 370.
    SeeText("headerCoinButton", "370");
    EXPECT_EQ(UserModel::Coin(), 370);
  });
  OnServer([](Player& ann) {
    // One more than there is: the change is refused as a whole and the 370 stay.
    EXPECT_THROW(ChangeGems(ann, -371, "Too much"), Standin::ApiError);
    // Free crystals go first. The 50 and the 20 pay 70 of the draw and the paid ones the other 30,
    // which leaves 270 paid and none free.
    ChangeGems(ann, -100, "Draw(eleven)");
  });
  OpenShop();
  Tap("historyButton");
  SeeScreen("ItemShopCrystalHistory");
  SeeText("view/coinBalanceText", "270");
  SeeText("view/freeCoinBalanceText", "0");
  const auto row = [this](int index) { return TextOf(fmt::format("scroller#{}", index)); };
  // The newest entry comes first, with paid crystals before free ones. What stands in brackets
  // after a reason is not shown.
  EXPECT_EQ(row(0), "2026/12/25\n22:00 | Draw | -30 | -70");
  EXPECT_EQ(row(1), "2026/12/25\n22:00 | Pouch of Crystals | +300 | +20");
  EXPECT_EQ(row(2), "2026/12/25\n22:00 | Gift | 0 | +50");
  EXPECT_EQ(CountRows("scroller"), 3);
}

// Twenty stand on a page, and one that was fetched isn't fetched again.
TEST_F(BuyingTest, TheHistoryHasPages) {
  OnServer([](Player& ann) {
    // 45 entries fill two pages of 20 and leave 5 for the third.
    for (int i = 1; i <= 45; i++) ChangeGems(ann, i, fmt::format("Gift {}", i));
  });
  Start("ItemShopCrystalHistory");
  SeeText("pagerText", "1");
  EXPECT_FALSE(CanTap("pagerBackButton"));
  // The first attempt to turn the page fails, and the number must stay at 1 until a page has
  // really come.
  server.faults.Add({.path = "/partner/queryTransactionHistory", .errorCode = 13001});
  Tap("pagerNextButton");
  SeeText("pagerText", "1");
  for (const char* page : {"2", "3"}) {
    Tap("pagerNextButton");
    SeeText("pagerText", page);
  }
  EXPECT_FALSE(CanTap("pagerNextButton"));
  EXPECT_EQ(CountRows("scroller"), 5);
  const size_t calls = server.requests.All("/partner/queryTransactionHistory").size();
  // Back leads to the second page and refresh to the first. Both have been fetched before, so the
  // number of calls must stay the same.
  Tap("pagerBackButton");
  Tap("refreshButton");
  SeeText("pagerText", "1");
  EXPECT_EQ(server.requests.All("/partner/queryTransactionHistory").size(), calls);
}

TEST_F(BuyingTest, APageThatFailedIsNotTurnedAndOneThatCameIsNotFetchedAgain) {
  OpenShop();
  History history;
  history.sequence.LoadFirstPage();
  Heard(history);
  server.faults.Add({.path = "/partner/queryTransactionHistory", .errorCode = 13001});
  history.sequence.LoadNextPage();
  EXPECT_EQ(Heard(history), "13001");
  EXPECT_EQ(history.sequence.PageNo(), 0);
  // Nothing lies before the first page, so the sequence answers with the one it has. The calls
  // stay at two: the first page and the one that failed.
  history.sequence.LoadPrevPage();
  EXPECT_EQ(Heard(history), "end");
  EXPECT_EQ(history.sequence.PageNo(), 0);
  EXPECT_EQ(server.requests.All("/partner/queryTransactionHistory").size(), 2u);
}

TEST_F(BuyingTest, AMinorReachesTheLimitUntilTheNextMonth) {
  OpenShop();
  EXPECT_EQ(Choose(pouch), question);  // remembers that the age is unknown
  Tap("cancelButton");
  // The clock stands at the end of December 2026, so this birthday belongs to a child of eleven.
  // Calling the player no minor contradicts it and is refused.
  EXPECT_EQ(Register(false, "2015-04-01"), "21001");
  EXPECT_EQ(Register(true, "2015-04-01"), "registered");
  // A registered age stands. A minor can't become an adult by registering again, and the code
  // differs from that of the contradiction above.
  EXPECT_EQ(Register(false, "1990-04-01"), "21004");
  EXPECT_EQ(Buy("crystals.chest.1"), "bought");
  EXPECT_EQ(Buy(pouch), "bought");
  // The chest and the pouch have used up the month's allowance, so that even a handful of 30
  // crystals is too much.
  EXPECT_EQ(Buy("crystals.handful.1"), "ItemShopAgeLimitNotificationPopUpParts");
  SeeWords("under 16");
  Shot("the month's limit");
  Tap("okButton");
  SeeNoPopup();  // and no order is left to confirm
  // Six days after 26 December it is the first of January, and a new month begins with a new
  // allowance.
  MoveClock(TimeSpan::FromDays(6));
  EXPECT_EQ(Buy("crystals.handful.1"), "bought");

  // The birthday with its month must not leave the device as it was entered.
  for (const auto& request : server.requests.All("/partner/registerAge"))
    EXPECT_THAT(request.payload, testing::Not(HasSubstr("-04-")));
}

// No store of this edition wants it.
TEST_F(BuyingTest, ABirthdayIsReadAndConfirmedBeforeThePurchaseGoesOn) {
  OpenShop();
  bool goesOn = false;
  // The event is sent by hand. Its lambda stands for the rest of the purchase, and goesOn shows
  // whether the screen lets it run.
  BaseController::Send<IPurchaseGameLibOrderEventHandler>(
      [&](auto& shop) { shop.OnOrderFailureByUnregisteredAge([&] { goesOn = true; }); });
  SeePopup("ItemShopAgeInputPopUpParts");
  Type("yearInputField", "2005");
  // A number, but not a month. Only this field is mended afterwards, so the year and the day must
  // outlive the refusal.
  Type("monthInputField", "13");
  Type("dateInputField", "9");
  Shot("a wrong month");
  Tap("okButton");
  SeeWords("Please enter a correct date of birth.");
  Tap("okBtn");
  Type("monthInputField", "2");
  Tap("okButton");
  SeePopup("ItemShopAgeConfirmationPopUpParts");
  for (const auto& [part, number] : {std::pair{"yearText", "2005"}, {"monthText", "2"}, {"dayText", "9"}})
    SeeText(part, number);
  Tap("okButton");
  WaitUntil("the purchase goes on", [&] { return goesOn; });
  SeeNoPopup();
  // Asks the partner for the age, which shows that the confirmed birthday has arrived there; an
  // account without one is in group 0.
  ages.sequence.VerifyAge();
  EXPECT_EQ(Heard(ages), "group 3");
}

TEST_F(BuyingTest, TheAlertThatTheSettingsSwitchOnComesBeforeTheConfirmation) {
  // The switch is set in an earlier run, so the alert in this one shows that the setting outlives
  // a restart.
  EarlierRun([&] {
    Start("Option");
    Tap("overuseSetting/settingSlider");
  });
  OpenShop();
  EXPECT_EQ(Choose(pouch), "ItemShopAgeLimitAlertPopUpParts");
  // Switching the alert off in the alert itself doesn't end the purchase; the confirmation still
  // follows.
  Tap("alertToggle");
  Tap("okButton");
  SeePopup(question);
  EXPECT_EQ(Confirm(), result);
  Tap("okBtn");
  EXPECT_EQ(Choose(pouch), question) << "it was switched off";
}

TEST_F(BuyingTest, AnAlertThatIsSwitchedOffAndAtOnceOnAgainStays) {
  constexpr const char* alert = "ItemShopAgeLimitAlertPopUpParts";
  EarlierRun([&] {
    Start("Option");
    Tap("overuseSetting/settingSlider");
  });
  OpenShop();
  EXPECT_EQ(Choose(pouch), alert);
  // The first change is still under way when the second tap comes. If the second were dropped,
  // "off" would stay and the alert would be missing below.
  server.faults.Add({.path = "/partner/updatePurchaseAlertSetting", .delay = std::chrono::seconds(1)});
  for (int i = 0; i < 2; i++) TapAndGoOn("alertToggle");
  Pass(2);
  Tap("cancelButton");
  EXPECT_EQ(Choose(pouch), alert);
}

TEST_F(BuyingTest, WhatIsRefusedBringsNothing) {
  OpenShop();
  EXPECT_EQ(Buy("crystals.welcome.1"), "bought");
  // It can be bought once, so its row has to vanish when the list has come anew.
  WaitUntil("it is sold out", [] {
    const auto rows = SceneObject::FindFirst<View::Shop::ItemShopCrystalListView>()
                          ->GetObject()
                          .GetComponentsInChildren<View::Shop::ItemShopCrystalPartView>();
    return std::ranges::none_of(
        rows, [](const auto& row) { return row->GetProduct().getProductId() == "crystals.welcome.1"; });
  });
  AtTheStore(StoreOutcome::Cancel);
  EXPECT_THAT(Buy(pouch), HasSubstr("The purchase was canceled.\nIf something is missing"));
  AtTheStore(StoreOutcome::AskGuardian);
  EXPECT_THAT(Buy(pouch), HasSubstr("After a parent or guardian approves"));
  // While the guardian's approval is awaited the same product can't be ordered again. Buy brings
  // the error, and Answer what the player reads after it.
  EXPECT_THAT(Buy(pouch) + Answer(),
              testing::AllOf(HasSubstr("Error: 16010"), HasSubstr("You have a pending payment.\n\nPouch of Crystals")));
  SeeNoPopup();
  // These are the crystals of the welcome offer. The three attempts after it must have added
  // nothing.
  EXPECT_EQ(Gems(), 300);
}

// "The purchase was canceled", and who bought again paid twice.
TEST_F(BuyingTest, WhatIsPaidIsGrantedAlsoWhenAnAnswerIsLostOrARefusal) {
  // The amounts add up over the cases, 320 for each pouch. A purchase granted twice would show 640
  // after the first, and one that was lost would leave the number where it was.
  const std::pair<Fault, const char*> cases[] = {
      {{.path = "/partner/store_charge", .delivery = Delivery::CutInTheMiddle}, "320"},
      {{.path = "/partner/purchase", .delivery = Delivery::CutInTheMiddle}, "640"},
      {{.path = "/partner/purchase", .errorCode = 17005}, "960"}};
  OpenShop();
  for (const auto& [fault, crystals] : cases) {
    SCOPED_TRACE(crystals);
    server.faults.Add(fault);
    EXPECT_EQ(Buy(pouch), "bought");
    SeeText("headerCoinButton", crystals);
  }
}

TEST_F(BuyingTest, WhatIsPaidLaterIsToldAlsoWhenTheAnswerIsLost) {
  OpenShop();
  // The store puts the payment off and the answer that says so is lost. The client has to find out
  // by itself, and must not call the purchase canceled.
  AtTheStore(StoreOutcome::PayLater);
  server.faults.Add({.path = "/partner/store_charge", .delivery = Delivery::CutInTheMiddle});
  EXPECT_THAT(Buy(pouch), HasSubstr("The payment is pending."));
  SeeThatPlayerCanGoOn();
}

TEST_F(BuyingTest, WhoHasPaidAndCannotBeToldSoFindsItInTheShop) {
  OpenShop();
  // The charge goes through, but its answer is cut and the question about unfinished orders fails
  // too. The client can't know whether it was paid, hence the careful words. The 320 at the top of
  // the shop show that the order is granted all the same.
  server.faults.Add({.path = "/partner/store_charge", .delivery = Delivery::CutInTheMiddle});
  server.faults.Add({.path = "/partner/queryUnfinishedOrders", .httpStatus = 502});
  server.faults.Add({.path = "/partner/confirmPurchaseTransaction", .httpStatus = 502});  // of the shop's top
  EXPECT_THAT(Buy(pouch), HasSubstr("may have\ngone through"));
  SeeScreen("ItemShopTop");
  SeeText("headerCoinButton", "320");
}

// Only the second of these was told; after the others a tap on a product seemed to do nothing.
TEST_F(BuyingTest, WhateverKeepsAProductFromBeingOrderedIsTold) {
  OpenShop();
  // The three calls that come before the confirmation fail one after the other, each in an attempt
  // of its own. The attempt without a fault at the end shows that none of them leaves anything
  // behind that blocks the next order.
  for (const char* call : {"verifyAge", "queryForOrder", "queryPurchaseAlert"}) {
    SCOPED_TRACE(call);
    server.faults.Add({.path = std::string("/partner/") + call, .delivery = Delivery::CutInTheMiddle});
    EXPECT_THAT(Choose(pouch), HasSubstr("The connection is unstable."));
  }
  EXPECT_EQ(Choose(pouch), question);
}

TEST_F(BuyingTest, TheLedgerTrustsNeitherTheOrderNorAForgedReceipt) {
  OnServer([&](Player& ann) {
    using Standin::PartnerOperation;
    // Calls the partner's operations directly, so the test can send requests that the client
    // wouldn't make.
    const auto run = [&](const char* operation, const Json& request) {
      return PartnerOperation::Find(operation)->run(request, ann);
    };
    const Json ordered = run("queryForOrder", Json::Object({{"product_id", "crystals.handful.1"}}));
    // Neither of these comes from a charge, so both are refused, and with the same code.
    for (const char* receipt : {"", "forged"})
      EXPECT_THAT([&] { run("purchase", Json(ordered).Set("receipt", receipt)); },
                  testing::Throws<Standin::ApiError>(testing::Field(&Standin::ApiError::code, 17003)));
    // The requests now name the dearer chest at a price of 0, but the order was made for a
    // handful. What counts is the order that the ledger keeps, so 30 crystals arrive.
    const Json charged = run("store_charge", Json(ordered).Set("product_id", "crystals.chest.1").Set("price", 0));
    run("purchase", Json(charged).Set("product_id", "crystals.chest.1"));
  });
  EXPECT_EQ(Gems(), 30);
}

TEST_F(BuyingTest, AnOrderNamesItsProductInThePlayersLanguage) {
  OnServer([](Player& ann) {
    ann.account.locale = "de_DE";
    const auto order = Standin::PartnerOperation::Find("queryForOrder");
    EXPECT_EQ(order->run(Json::Object({{"product_id", pouch}}), ann)["product_name"].Text(), "Beutel Kristalle");
  });
}

TEST_F(BuyingTest, TheFocusNeverCancelsWhatIsCharged) {
  OpenShop();
  Choose(pouch);
  // Holds the charge for three seconds, so that the focus comes back after one, in the middle of
  // it.
  server.faults.Add({.path = "/partner/store_charge", .delay = std::chrono::seconds(3)});
  TapAndGoOn("purchaseButton");
  Pass(1);
  Input::Handle(FocusEvent{true});
  EXPECT_EQ(Answer(), result);
  // A request to cancel does reach the server, but the charge under way must win: the result
  // appears and the 320 are there.
  EXPECT_EQ(server.requests.All("/partner/store_cancel").size(), 1u);
  EXPECT_EQ(Gems(), 320);
}

TEST_F(BuyingTest, APurchaseGoesThroughWhenItsScreenHasGone) {
  OpenShop();
  Choose(pouch);
  server.faults.Add({.path = "/partner/store_charge", .delay = std::chrono::seconds(3)});
  TapAndGoOn("purchaseButton");
  Pass(1);
  // The screen goes while two seconds of the charge are still to come. Whatever finishes the order
  // has to live longer than the screen, and four more seconds are enough for it.
  BaseController::Instance()->GetObject().Destroy();
  Pass(4);
  EXPECT_EQ(Gems(), 320);
}

// Before a second pass is paid the list is made anew, and then the balance is asked for.
TEST_F(BuyingTest, WithoutABalanceAPurchaseStillEndsOnItsScreen) {
  OpenShop(CrystalShopType::royalUserServiceType);
  EXPECT_EQ(Buy("pass.week.1"), "bought");
  EXPECT_EQ(Choose("pass.royal.1"), question);
  // The slow charge leaves time for the new list and its failing request for the balance while the
  // payment is still under way. That failure must not take the result's place.
  server.faults.Add({.path = "/partner/store_charge", .delay = std::chrono::seconds(3)});
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  EXPECT_EQ(Confirm(), result);
}

TEST_F(BuyingTest, TheStoreHasEveryKindOfSale) {
  OpenShop();
  std::set<GameLibProductSaleType> kinds;
  const auto rows = SceneObject::FindFirst<View::Shop::ItemShopCrystalListView>()
                        ->GetObject()
                        .GetComponentsInChildren<View::Shop::ItemShopCrystalPartView>();
  for (const auto& row : rows) {
    kinds.insert(View::Shop::ItemShopCrystalPartView::SaleTypeOf(row->GetProduct()));
    EXPECT_EQ(DateTime::Parse(row->GetProduct().getStartDatetime()), DateTime(2019, 12, 31, 15));
  }
  // A set holds each kind once, so 6 means six different kinds, however many products there are.
  EXPECT_EQ(kinds.size(), 6u);
  EXPECT_FALSE(kinds.contains(GameLibProductSaleType::Exception));
  EXPECT_FALSE(kinds.contains(GameLibProductSaleType::FirstLimited)) << "each limited one says how often it is sold";
  SeeText(RowOf("crystals.fullpouch.1") + "/itemShopDayLimitText", "<color=#B42F00>5</color> d left");
}

TEST_F(BuyingTest, APassIsHeldForItsDays) {
  constexpr int royalMedal = 103;
  OpenShop(CrystalShopType::royalUserServiceType);
  Choose("pass.week.1");
  Shot("a pass");
  EXPECT_EQ(Confirm(), result);
  Tap("okBtn");
  const std::string row = RowOf("pass.week.1");
  SeeText(row + "/buyButtonObj", "Owned");
  SeeText(row + "/itemShopNumberLimitText", "* You can buy it again in 6 d");
  // A pass that is held can still be opened to read about it, but there is no button to pay for it
  // again.
  EXPECT_EQ(Choose("pass.week.1"), question);
  SeeWords("You have this already.");
  // Bought on 26 December for seven days, it lasts until 2 January.
  SeeWords("01/02 ");
  EXPECT_FALSE(IsShown("purchaseButton"));
  Shot("a held pass");
  PressBack();
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, royalMedal), 5); });
  EXPECT_EQ(Buy("pass.gold.1"), "bought");
  // The gold one includes the first.
  for (const auto& [pass, label] : {std::pair{"pass.gold.1", "Owned"},
                                    {"pass.royal.1", "Owned"},
                                    {"pass.crystal.1", "Buy"},
                                    {"pass.week.1", "Owned"}})
    SeeText(RowOf(pass) + "/buyButtonObj", label);
  Shot("the passes, two of them held");
  // Not held, and so still for sale, but another pass already gives the same; the popup says so
  // before anything is paid.
  EXPECT_EQ(Choose("pass.crystal.1"), question);
  SeeWords("You already have a pass that does the same.");
  Shot("a pass that adds nothing");
  PressBack();

  using enum Model::Shop::RoyalUserType;
  // Asks the server at each call, so that the same question can be put again after the clock has
  // moved.
  const auto askForPasses = [&] {
    std::optional<Model::Shop::RoyalUserServiceDataModel> passes;
    Net::Http::Shop::ShopApi::GetRoyalUserService({}, [&](const auto& answer) { passes.emplace(answer); });
    WaitUntil("the server answers", [&] { return passes.has_value(); });
    return *passes;
  };
  const auto passes = askForPasses();
  EXPECT_EQ(passes.GetRoyalUserType("pass.week.1"), Fourth);
  EXPECT_EQ(passes.GetRoyalUserType("pass.gold.1"), First);  // among whose offers it stands
  // Crystals are no pass, so there is no type for them.
  EXPECT_EQ(passes.GetRoyalUserType(pouch), None);
  EXPECT_TRUE(passes.EnabledRoyalUserService(Fourth) && passes.IsGoldRoyalUser());
  EXPECT_TRUE(passes.EnabledRoyalUserService(First));  // which the gold one includes
  EXPECT_FALSE(passes.EnabledRoyalUserService(Second));
  EXPECT_THAT(passes.GetValidTimeStr(Fourth), testing::StartsWith("01/02 03:0"));  // the device is on UTC
  // The pass was bought a little before now, so seven days from now lie just past its end.
  MoveClock(TimeSpan::FromDays(7));
  EXPECT_FALSE(askForPasses().EnabledRoyalUserService(Fourth));
}

// Somebody has bought the one that it includes on another device since the list came.
TEST_F(BuyingTest, APassThatIsHeldAlreadyIsNotPaidAgain) {
  OpenShop(CrystalShopType::royalUserServiceType);
  EXPECT_EQ(Choose("pass.gold.1"), question);
  // Buys the smaller pass past the client, whose list still offers both as free to buy.
  OnServer([](Player& ann) {
    using Standin::PartnerOperation;
    const auto run = [&](const char* name, const Json& request) {
      return PartnerOperation::Find(name)->run(request, ann);
    };
    // Read from the inside out: the order is charged, and the charge is handed in to be granted.
    // Each step needs the answer of the one before.
    run("purchase", run("store_charge", run("queryForOrder", Json::Object({{"product_id", "pass.royal.1"}}))));
  });
  EXPECT_EQ(Confirm(), "You have this already.");
  SeeText(RowOf("pass.royal.1") + "/buyButtonObj", "Owned");
  EXPECT_EQ(CountRows("productList"), 3 + 1) << "below three passes there are buttons; the gold one would seem held";
  // These crystals belong to the pass from the other device. The refused purchase has added none.
  EXPECT_EQ(Gems(), 150);
  SeeThatPlayerCanGoOn();
}

// The answer under way may be from before a purchase.
TEST_F(BuyingTest, WhoAsksForTheBalanceMeanwhileGetsTheNextOne) {
  OnServer([](Player& ann) { ChangeGems(ann, 50, "Gift"); });
  OpenShop();
  std::vector<std::string> heard;
  const auto askThrice = [&] {
    server.requests.Clear();
    heard.clear();
    // The first call starts a request, and the other two come while it is under way. They wait for
    // a second request that they share, which makes two for three callers.
    for (int i = 0; i < 3; i++)
      CoinApi::GetCoinFromGameLib([&] { heard.push_back("yes"); }, [&] { heard.push_back("no"); });
    WaitUntil("all hear", [&] { return heard.size() == 3; });
    return heard;
  };
  EXPECT_THAT(askThrice(), ElementsAre("yes", "yes", "yes"));
  EXPECT_EQ(server.requests.All("/partner/queryBalance").size(), 2u);
  server.faults.Add({.path = "/partner/queryBalance", .httpStatus = 500});
  // The failure concerns only who waited for the first request; the other two get the answer of
  // the second.
  EXPECT_THAT(askThrice(), ElementsAre("no", "yes", "yes"));
  SeeText("headerCoinButton", "50");
}

// The header kept what was there before a draw, and the next one was refused.
TEST_F(BuyingTest, ABalanceThatDidNotComeIsAskedForUntilItDoes) {
  OpenShop();
  OnServer([](Player& ann) { ChangeGems(ann, 50, "Gift"); });
  server.requests.Clear();
  // The first three answers are cut and the fourth takes five seconds, so that attempts and
  // callers can overlap.
  server.faults.Add({.path = "/partner/queryBalance", .times = 3, .delivery = Delivery::CutInTheMiddle});
  server.faults.Add({.path = "/partner/queryBalance", .delay = std::chrono::seconds(5)});
  CoinApi::GetCoinFromGameLib();
  Pass(5);
  CoinApi::GetCoinFromGameLib();  // a draw's; the next attempt falls into it
  SeeText("headerCoinButton", "50");
  Pass(60);
  // Three lost answers and the one that came. In the minute after it no further attempt may
  // follow.
  EXPECT_EQ(server.requests.All("/partner/queryBalance").size(), 4u);
}

// They are added to what was known.
TEST_F(BuyingTest, BoughtCrystalsCountWithoutTheNewBalance) {
  OnServer([](Player& ann) { ChangeGems(ann, 50, "Gift"); });
  OpenShop();
  Choose(pouch);
  // Set after the shop has opened, so the 50 are known but nothing newer can come. The 370 below
  // are the client's own sum of 50 and the 320 bought.
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  EXPECT_EQ(Confirm(), result);
  SeeText("beforeRemainCoinText", "50");
  SeeText("afterRemainCoinText", "370");
  Tap("okBtn");
  SeeText("headerCoinButton", "370");
  SeeWords("An error has occurred.");
  Tap("okBtn");
  SeeScreen("ItemShopTop");
}

// The new list was there first, and with it a way back.
TEST_F(BuyingTest, WhoHasPaidStaysUntilTheResultIsThere) {
  OpenShop();
  Choose(pouch);
  server.requests.Clear();
  // Holds back the balance, and the result with it, so that the new list is there first. In that
  // gap the way back must stay closed.
  server.faults.Add({.path = "/partner/queryBalance", .delay = std::chrono::seconds(3)});
  TapAndGoOn("purchaseButton");
  WaitUntil("the list comes anew", [&] { return !server.requests.All("/partner/queryForProductList").empty(); });
  Pass(1);
  EXPECT_FALSE(CanTap("backButton"));
  SeePopup(result);
}

TEST_F(BuyingTest, AnotherAccountInheritsNothing) {
  using EventHandler::GameLibImpl::PendingOrderData;
  OpenShop();
  EXPECT_EQ(Register(false, "1990-04-01"), "registered");
  // The other way round than for a minor: who is registered as an adult can't become one, and the
  // code is a third one.
  EXPECT_EQ(Register(true, "2015-04-01"), "21005");
  EXPECT_EQ(Buy(pouch), "bought");
  SeeText("headerCoinButton", "320");
  // Now the first account has left something in each place that is looked at below: an age,
  // crystals and a finished order.
  PendingOrderData::AddFinishedOrder("1", "$9.99", "Pouch", 9.99, "USD");

  GameLib::GameLibAccount::ResetAuthorization();
  // The handle tells when the login is over. An earlier look could still find what belongs to the
  // first account.
  const TaskHandle login = BaseController::Instance()->StartTask(LoginModel::Instance().Login({}));
  WaitUntil("somebody else is in", [&] { return !login.IsRunning(); });
  ages.sequence.VerifyAge();
  // No age is known for the new account, though the first one's was registered in this same run.
  EXPECT_EQ(Heard(ages), "group 0");
  EXPECT_EQ(UserModel::Coin(), 0);
  EXPECT_FALSE(PendingOrderData::HasFinishedOrders());
}

}  // namespace
}  // namespace Play
