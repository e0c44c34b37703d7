/*
 * Checks that a crystal purchase which was cut off or is still unpaid ends in exactly one grant or
 * in none, and that the player is told of it once. The first part breaks a purchase at a chosen
 * call, starts the game again and counts orders and crystals on the server. The second part leaves
 * a payment pending, lets it be paid, lapse or become one too many, and then runs the query for
 * unfinished orders. What that run finds is collected in PendingOrderData, which is emptied by
 * reading it.
 */
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"
#include "tests/play/shop/CrystalShopFixture.h"

namespace Play {
namespace {

using EventHandler::GameLibImpl::PendingOrderData;
using Standin::StoreOutcome;
using UnfinishedOrders = EventHandler::GameLibImpl::PurchaseGameLibUnfinishedOrderEventHandler;

struct Interruption {
  const char* name;
  Fault fault;  // with a status the call never reaches the server; otherwise only its answer is lost
  // Whether the store took the money before the break; this alone decides if the crystals must
  // come later.
  bool isCharged;

  // The names of the tests are made from this output, so a name may hold only letters, digits and
  // underscores, and no two may be alike.
  friend void PrintTo(const Interruption& interruption, std::ostream* out) { *out << interruption.name; }
};

// Each pair differs in where the call breaks. A charge answered with 502 never took place, so
// nothing may be granted; with its answer cut it did, and the grant has to be made up for. With
// Delivery::Never the game gets no answer at all before the run ends.
const Interruption interruptions[] = {
    {"CutBeforeTheCharge", {.path = "/partner/store_charge", .httpStatus = 502}, false},
    {"CutAfterTheCharge", {.path = "/partner/store_charge", .delivery = Delivery::CutInTheMiddle}, true},
    {"CutBeforeTheGrant", {.path = "/partner/purchase", .httpStatus = 502}, true},
    {"CutAfterTheGrant", {.path = "/partner/purchase", .delivery = Delivery::CutInTheMiddle}, true},
    {"EndedBeforeTheCharge", {.path = "/partner/store_charge", .httpStatus = 502, .delivery = Delivery::Never}, false},
    {"EndedAfterTheCharge", {.path = "/partner/store_charge", .delivery = Delivery::Never}, true},
    {"EndedAfterTheGrant", {.path = "/partner/purchase", .delivery = Delivery::Never}, true},
};

struct InterruptedPurchaseTest : CrystalShopFixture, testing::WithParamInterface<Interruption> {};

TEST_P(InterruptedPurchaseTest, EachChargeHasOneGrant) {
  EarlierRun([&] {
    OpenShop();
    Choose(pouch);
    server.faults.Add(GetParam().fault);
    TapAndGoOn("purchaseButton");
    // The run may end only after the call has reached the server's list, or the purchase would be
    // broken off earlier than the case says.
    WaitUntil("the call is made", [&] { return !server.requests.All(GetParam().fault.path).empty(); });
    EXPECT_NE(CurrentPopup(), result);
  });
  // One more run than the recovery needs: if each opening of the shop granted the order again, the
  // total below would be 640.
  EarlierRun([&] { OpenShop(); });
  OpenShop();
  OnServer([&](Player& ann) {
    // The recovery has to finish the old order and not place a second one.
    ASSERT_EQ(OrdersOf(ann).size(), 1u);
    EXPECT_EQ(!OrdersOf(ann)[0].receipt.empty(), GetParam().isCharged);
  });
  // 300 bought and 20 free crystals, once, or nothing where no money was taken.
  EXPECT_EQ(Gems(), GetParam().isCharged ? 320 : 0);
}

INSTANTIATE_TEST_SUITE_P(, InterruptedPurchaseTest, testing::ValuesIn(interruptions),
                         testing::PrintToStringParamName());

struct PendingPurchaseTest : CrystalShopFixture {
  void LeavePending(const std::string& productId = pouch) {
    AtTheStore(StoreOutcome::PayLater);
    EXPECT_THAT(Buy(productId), testing::HasSubstr("The payment is pending."));
  }
  // Returns only when the run has called back, which it must, because the callback writes to a
  // local variable.
  void Query() {
    bool isOver = false;
    UnfinishedOrders::Instance()->QueryUnfinishedOrder([&] { isOver = true; });
    WaitUntil("the run ends", [&] { return isOver; });
  }
  // What the home screen would tell now.
  static std::string News() {
    // Reading empties the lists, so a second call gives "" unless something new has come. The
    // parts are joined without a separator, and an order told twice therefore fails a comparison
    // with the single text.
    std::string news;
    for (const auto& order : PendingOrderData::FlushFinishedOrders()) news += "granted " + order.productName;
    for (const auto& order : PendingOrderData::FlushUnfinishedOrders()) news += "waiting for " + order.price;
    if (PendingOrderData::HasExceededPurchaseCountOrders()) news += "cancelled";
    PendingOrderData::FlushExceededPurchaseCountProductIds();
    return news;
  }
};

TEST_F(PendingPurchaseTest, IsToldAtHomeAsWaitingAndAfterItsPaymentOnceAsGranted) {
  const auto comeHomeAgain = [&] {
    Tap("footerButtonViewList#5");
    SeeScreen("MainMenu");
    Tap("footerButtonViewList#0");
    SeeScreen("Mypage");
  };
  const auto read = [&](const char* title) {
    SeePopup("PendingOrderDetailPopup");
    for (const char* words : {title, "Pouch of Crystals", "$9.99"}) SeeWords(words);
    Tap("okBtn");
  };
  EarlierRun([&] {
    OpenShop();
    LeavePending();
  });
  Start();
  read("The payment is pending.");
  Query();
  // The popup has already taken the news, and another run over the same waiting order must not
  // bring it back.
  EXPECT_EQ(News(), "");

  OnServer(Standin::PayPendingOrders);
  // No query is started here: the grant has to come by the message alone.
  WaitUntil("the partner's message has had it granted", PendingOrderData::HasFinishedOrders);
  comeHomeAgain();
  read("The payment is complete.");
  SeeText("headerCoinButton", "320");
  // The order is finished now, so neither this run nor the return home may tell of it again.
  Query();
  comeHomeAgain();
  SeeNoPopup();
  // Cleared, so that only calls from the next 25 seconds count; with nothing left to do there must
  // be none.
  server.requests.Clear();
  Pass(25);
  EXPECT_THAT(server.requests.All("/partner/messageHandler"), testing::IsEmpty());
}

TEST_F(PendingPurchaseTest, ThatWasPaidWhileTheGameWasClosedIsToldAtTheNextStartOnly) {
  EarlierRun([&] {
    OpenShop();
    LeavePending();
  });
  OnServer(Standin::PayPendingOrders);
  // The first start after the payment tells of it, and this run uses the news up. The start after
  // it must be silent but still show the 320 crystals.
  EarlierRun([&] {
    Start();
    SeeWords("The payment is complete.");
  });
  Start();
  SeeNoPopup();
  SeeText("headerCoinButton", "320");
}

TEST_F(PendingPurchaseTest, IsToldAsGrantedOnlyWhenItIs) {
  OpenShop();
  LeavePending();
  OnServer(Standin::PayPendingOrders);
  // The restore is refused, so the paid order stays open: no news and no crystals yet.
  server.faults.Add({.path = "/partner/restoreOrder", .errorCode = 17005});
  Query();
  EXPECT_EQ(News(), "");
  EXPECT_EQ(Gems(), 0);

  // Now the grant is made but its answer is lost. The second query has to settle the order without
  // granting it again, which would give 640.
  server.faults.Add({.path = "/partner/restoreOrder", .delivery = Delivery::CutInTheMiddle});
  Query();
  Query();
  EXPECT_EQ(News(), "granted Pouch of Crystals");
  EXPECT_EQ(Gems(), 320);
}

TEST_F(PendingPurchaseTest, OneTooManyIsToldAsCancelled) {
  constexpr const char* once = "crystals.welcome.1";
  OpenShop();
  LeavePending(once);
  OnServer([](Player& ann) {  // bought on another device
    // Adds only the record of a granted order and no crystals, which is why the total stays 0 at
    // the end. It uses up the one purchase allowed before the pending order is paid.
    OrdersOf(ann).push_back({"1", once, 2.99, Standin::OrderState::Granted, ann.world.Now()});
    Standin::PayPendingOrders(ann);
  });
  Query();
  Query();
  EXPECT_EQ(News(), "cancelled");
  EXPECT_EQ(Gems(), 0);
}

TEST_F(PendingPurchaseTest, ARunThatAMessageStartsWaitsForTheOneUnderWay) {
  OpenShop();
  LeavePending();
  OnServer(Standin::PayPendingOrders);
  Pass(4);
  server.requests.Clear();
  // The first query takes 8 seconds, long enough for the message to arrive while it is still
  // running.
  server.faults.Add({.path = "/partner/queryUnfinishedOrders", .delay = std::chrono::seconds(8)});
  Query();
  std::vector<std::string> calls;
  // Cuts off "/partner/", which has nine characters.
  for (const auto& request : server.requests.All("/partner/*")) calls.push_back(request.path.substr(9));
  // The message comes second, but the query of the run it starts comes last, after the first run
  // has restored the order. Side by side, the two could restore it twice.
  EXPECT_THAT(calls,
              testing::ElementsAre("queryUnfinishedOrders", "messageHandler", "restoreOrder", "queryUnfinishedOrders"));
  EXPECT_EQ(News(), "granted Pouch of Crystals");
}

TEST_F(PendingPurchaseTest, LapsesAfterThreeDays) {
  OpenShop();
  LeavePending();
  // The three days pass before the payment, so the order has lapsed when PayPendingOrders looks
  // for it.
  MoveClock(TimeSpan::FromHours(72));
  OnServer(Standin::PayPendingOrders);
  Query();
  EXPECT_EQ(News(), "");
  AtTheStore(StoreOutcome::Pay);
  EXPECT_EQ(Buy(pouch), "bought");
  // Only the new purchase counts; with the lapsed one it would be 640.
  EXPECT_EQ(Gems(), 320);
}

}  // namespace
}  // namespace Play
