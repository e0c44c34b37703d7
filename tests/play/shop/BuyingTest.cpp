#include <set>

#include "engine/ui/Input.h"
#include "framework/game_lib/GameLibAccount.h"
#include "framework/purchase/PurchaseGameLibAgeSequence.h"
#include "framework/purchase/PurchaseGameLibCoinLogSequence.h"
#include "framework/purchase/PurchaseGameLibManagers.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/model/login/LoginModel.h"
#include "game/model/shop/RoyalUserServiceDataModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/shop/ShopApi.h"
#include "standin/PartnerOperation.h"
#include "tests/play/shop/TestShop.h"

namespace Play {

SCENE("TestShop", TestShop);

namespace {

using Standin::StoreOutcome;
using testing::ElementsAre;

struct Ages : Listener, IPurchaseGameLibAgeEventHandler {
  void OnRegisterAgeFinished() override { heard = "registered"; }
  void OnRegisterAgeFailure(const GameLibErrorModel& error) override { Fail(error); }
  void OnVerifyAgeFinished(const AgeVerification& age) override { heard = "group " + std::to_string(age.getGroup()); }
  void OnVerifyAgeFailure(const GameLibErrorModel& error) override { Fail(error); }
  PurchaseGameLibAgeSequence sequence{*this};
};

struct History : Listener, IPurchaseGameLibShopCoinLogEventHandler {
  void OnGetCoinLogFinished(const TransactionHistory& page) override {
    for (const auto& change : page.getTransactions())
      heard +=
          fmt::format("{}: {} {:+} {:+}; ", change.getType(), change.getReason(), change.getCharge(), change.getFree());
    heard += page.hasMore() ? "more" : "end";
  }
  void OnGetCoinLogFailure(const GameLibErrorModel& error) override { Fail(error); }
  void OnQueryBalance(const Balance& gems) override {
    heard = fmt::format("{} + {}", gems.getCharge(), gems.getFree());
  }
  void OnQueryBalanceFailure(const GameLibErrorModel& error) override { Fail(error); }
  PurchaseGameLibCoinLogSequence sequence{*this, 2};
};

struct BuyingTest : TestShopFixture {
  std::string Register(bool isMinor, const std::string& birthday) {
    ages.sequence.RegisterAge(isMinor, birthday);
    return Heard(ages);
  }
  Ages ages;
};

TEST_F(BuyingTest, HeaderBalanceAndHistoryAgree) {
  OnServer([](Player& ann) { ChangeGems(ann, 50, "Gift"); });
  OpenShop();
  EXPECT_EQ(Buy(pouch), "bought");
  SeeText("headerCoinButton", "370");
  EXPECT_EQ(UserModel::Coin(), 370);

  OnServer([](Player& ann) {
    EXPECT_THROW(ChangeGems(ann, -371, "Too much"), Standin::ApiError);
    ChangeGems(ann, -100, "Draw");
  });
  History history;
  history.sequence.GetBalance();
  EXPECT_EQ(Heard(history), "270 + 0");
  history.sequence.LoadFirstPage();
  EXPECT_EQ(Heard(history), "1: Draw -30 -70; 2: Pouch of Crystals +300 +20; more");
  history.sequence.LoadNextPage();
  EXPECT_EQ(Heard(history), "3: Gift +0 +50; end");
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
  history.sequence.LoadPrevPage();
  EXPECT_EQ(Heard(history), "end");
  EXPECT_EQ(history.sequence.PageNo(), 0);
  EXPECT_EQ(server.requests.All("/partner/queryTransactionHistory").size(), 2u);
}

TEST_F(BuyingTest, AMinorReachesTheLimitUntilTheNextMonth) {
  OpenShop();
  EXPECT_EQ(Choose(pouch), "confirm");  // remembers that the age is unknown
  EXPECT_EQ(Register(false, "2015-04-01"), "21001");
  EXPECT_EQ(Register(true, "2015-04-01"), "registered");
  EXPECT_EQ(Register(false, "1990-04-01"), "21004");
  EXPECT_EQ(Buy("crystals.chest.1"), "bought");
  EXPECT_EQ(Buy(pouch), "bought");
  EXPECT_EQ(Buy("crystals.handful.1"), "limit of group 1");
  SeeNoPopup();
  MoveClock(TimeSpan::FromDays(6));
  EXPECT_EQ(Buy("crystals.handful.1"), "bought");

  for (const auto& request : server.requests.All("/partner/registerAge"))
    EXPECT_THAT(request.payload, testing::Not(testing::HasSubstr("-04-")));
}

TEST_F(BuyingTest, TheAlertComesBeforeTheConfirmation) {
  OpenShop();
  bool isSet = false;
  CoinApi::UpdatePurchaseAlertSetting(true, [&] {
    CoinApi::GetPurchaseAlertSetting([&](const PurchaseAlertSetting& setting) { isSet = setting.AlertPurchase(); });
  });
  WaitUntil("the alert is on", [&] { return isSet; });
  EXPECT_EQ(Choose(pouch), "alert");
  EXPECT_EQ(Confirm(), "bought");
}

TEST_F(BuyingTest, TheSwitchInTheSettingsTurnsTheAlertOn) {
  EarlierRun([&] {
    Start("Option");
    Tap("overuseSetting/settingSlider");
  });
  OpenShop();
  EXPECT_EQ(Choose(pouch), "alert");
}

TEST_F(BuyingTest, WhatIsRefusedBringsNothing) {
  OpenShop();
  EXPECT_EQ(Buy("crystals.welcome.1"), "bought");
  EXPECT_EQ(Confirm(), "17002");
  EXPECT_EQ(Buy("crystals.welcome.1"), "17011");
  EXPECT_EQ(Buy("crystals.unheard.1"), "17213");
  SeeWords("Error: 17213\nProductIdentifier is invalid");
  Tap("okBtn");
  AtTheStore(StoreOutcome::Cancel);
  EXPECT_EQ(Buy(pouch), "17100");
  AtTheStore(StoreOutcome::AskGuardian);
  EXPECT_EQ(Buy(pouch), "17007");
  EXPECT_EQ(Buy(pouch), "16010");
  EXPECT_EQ(Gems(), 300);
}

TEST_F(BuyingTest, TheLedgerTrustsNeitherTheOrderNorAForgedReceipt) {
  OpenShop();
  Choose("crystals.handful.1");
  const Json ordered = Shop().order.getJson();
  OnServer([&](Player& ann) {
    const auto* grant = Standin::PartnerOperation::Find("purchase");
    for (const char* receipt : {"", "forged"})
      EXPECT_THAT([&] { grant->run(Json(ordered).Set("receipt", receipt), ann); },
                  testing::Throws<Standin::ApiError>(testing::Field(&Standin::ApiError::code, 17003)));
  });
  Shop().order = Order(Json(ordered).Set("product_id", "crystals.chest.1").Set("price", 0));
  EXPECT_EQ(Confirm(), "bought");
  EXPECT_EQ(Gems(), 30);
}

TEST_F(BuyingTest, TheFocusNeverCancelsWhatIsCharged) {
  OpenShop();
  Choose(pouch);
  server.faults.Add({.path = "/partner/store_charge", .delay = std::chrono::seconds(3)});
  TapAndGoOn("confirmButton");
  Pass(1);
  Input::Handle(FocusEvent{true});
  EXPECT_EQ(Heard(Shop()), "bought");
  EXPECT_EQ(server.requests.All("/partner/store_cancel").size(), 1u);
  EXPECT_EQ(Gems(), 320);
}

TEST_F(BuyingTest, APurchaseGoesThroughWhenItsScreenHasGone) {
  OpenShop();
  Choose(pouch);
  server.faults.Add({.path = "/partner/store_charge", .delay = std::chrono::seconds(3)});
  TapAndGoOn("confirmButton");
  Pass(1);
  Shop().GetObject().Destroy();
  Pass(4);
  EXPECT_EQ(Gems(), 320);
}

TEST_F(BuyingTest, TheStoreHasEveryKindOfSale) {
  OpenShop();
  std::set<GameLibProductSaleType> kinds;
  for (const Product& product : Shop().products.getProducts()) {
    kinds.insert(PurchaseGameLibProductManager::GetProductSaleType(product.getCampaignMode(), product.getConsumable(),
                                                                   product.getLimitedCount()));
    EXPECT_EQ(DateTime::Parse(product.getStartDatetime()), DateTime(2019, 12, 31, 15));
  }
  EXPECT_EQ(kinds.size(), 7u);
  EXPECT_FALSE(kinds.contains(GameLibProductSaleType::Exception));
}

TEST_F(BuyingTest, APassIsHeldForItsDays) {
  using enum Model::Shop::RoyalUserType;
  const auto askForPasses = [&] {
    std::optional<Model::Shop::RoyalUserServiceDataModel> passes;
    Net::Http::Shop::ShopApi::GetRoyalUserService({}, [&](const auto& answer) { passes.emplace(answer); });
    WaitUntil("the server answers", [&] { return passes.has_value(); });
    return *passes;
  };
  OpenShop();
  EXPECT_EQ(Buy("pass.week.1"), "bought");
  EXPECT_EQ(Buy("pass.gold.1"), "bought");
  Shop().productSequence.GetProductList(GameLibProductType::Ticket);
  Heard(Shop());
  EXPECT_EQ(Shop().tickets.size(), 2u);

  const auto passes = askForPasses();
  EXPECT_EQ(passes.GetRoyalUserType("pass.week.1"), Fourth);
  EXPECT_EQ(passes.GetRoyalUserType("pass.gold.1"), Gold);
  EXPECT_EQ(passes.GetRoyalUserType(pouch), None);
  EXPECT_TRUE(passes.EnabledRoyalUserService(Fourth) && passes.IsGoldRoyalUser());
  EXPECT_TRUE(passes.EnabledRoyalUserService(First));  // which the gold one includes
  EXPECT_FALSE(passes.EnabledRoyalUserService(Second));
  EXPECT_THAT(passes.GetValidTimeStr(Fourth), testing::StartsWith("01/02 03:0"));  // the device is on UTC
  MoveClock(TimeSpan::FromDays(7));
  EXPECT_FALSE(askForPasses().EnabledRoyalUserService(Fourth));
}

TEST_F(BuyingTest, ASecondBalanceQueryJoinsTheFirstAndAFailureKeepsTheOldBalance) {
  OnServer([](Player& ann) { ChangeGems(ann, 50, "Gift"); });
  OpenShop();
  std::vector<std::string> heard;
  const auto askTwice = [&] {
    heard.clear();
    for (int i = 0; i < 2; i++)
      CoinApi::GetCoinFromGameLib([&] { heard.push_back("yes"); }, [&] { heard.push_back("no"); });
    WaitUntil("both hear", [&] { return heard.size() == 2; });
    return heard;
  };
  EXPECT_THAT(askTwice(), ElementsAre("yes", "yes"));
  EXPECT_EQ(server.requests.All("/partner/queryBalance").size(), 1u);
  server.faults.Add({.path = "/partner/queryBalance", .httpStatus = 500});
  EXPECT_THAT(askTwice(), ElementsAre("no", "no"));
  SeeText("headerCoinButton", "50");
}

TEST_F(BuyingTest, AnotherAccountInheritsNothing) {
  using EventHandler::GameLibImpl::PendingOrderData;
  OpenShop();
  EXPECT_EQ(Register(false, "1990-04-01"), "registered");
  EXPECT_EQ(Register(true, "2015-04-01"), "21005");
  EXPECT_EQ(Buy(pouch), "bought");
  SeeText("headerCoinButton", "320");
  PendingOrderData::AddFinishedOrder("1", "$9.99", "Pouch", 9.99, "USD");

  GameLib::GameLibAccount::ResetAuthorization();
  const TaskHandle login = Shop().StartTask(LoginModel::Instance().Login({}));
  WaitUntil("somebody else is in", [&] { return !login.IsRunning(); });
  ages.sequence.VerifyAge();
  EXPECT_EQ(Heard(ages), "group 0");
  EXPECT_EQ(UserModel::Coin(), 0);
  EXPECT_FALSE(PendingOrderData::HasFinishedOrders());
}

}  // namespace
}  // namespace Play
