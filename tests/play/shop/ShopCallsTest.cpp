/*
 * Calls the request functions of the item shop and the medal trade directly, mostly without
 * touching a screen, and compares the device's repositories with the expected balances and counts.
 * The server's records are set before the game starts, so the later numbers are exact. Within a
 * test the steps build on each other: a purchase leaves its price and count behind for the next
 * check. Faults that are to last must be cleared before a call that has to succeed.
 */
#include "game/controller/medal_trade/MedalTradeTransitionControllerExtension.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/item/ItemModel.h"
#include "game/model/medal_trade/MedalTradeDataModel.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/medal_trade/MedalTradeApi.h"
#include "game/net/shop/ItemShopApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/CallsFixture.h"

namespace Play {

struct ShopCalls : CallsFixture {
  static constexpr int cake = 1, basket = 2, whetstones = 4;
  static constexpr int key = 101, token = 204;

  // Adds the difference to 1'000, so the total is the same whatever the player held before. Both
  // amounts are set before Start, so the game begins with them.
  void StartRich() {
    OnServer([](Player& ann) {
      Standin::UserDataOf(ann).money = 50'000;
      Standin::ChangeGems(ann, 1'000 - Standin::GemsOf(ann).Total(), "Test");
    });
    Start();
  }
  Model::Shop::Counters Counters() {
    return Result(ItemShopCountDataModelRepository::GetItemShopCountDataModelList()).value();
  }
};

TEST_F(ShopCalls, APurchaseChangesWhatTheDeviceKnows) {
  StartRich();
  EXPECT_TRUE(Counters().empty());
  ASSERT_TRUE(Result(ItemShopApi::BuyItem(whetstones, 2, false))->success);
  // The two whetstones cost 20'000 of the 50'000.
  EXPECT_EQ(UserModelRepository::GetOwn()->money, 30'000);
  EXPECT_TRUE(ItemDataModelRepository::GetAll().empty());  // until they are asked for again
  const auto entry = ItemShopMstModelRepository::GetBy(&Data::Mst::ItemShopMstRecord::itemShopMstId, whetstones);
  EXPECT_EQ(entry.GetPurchaseCount(Counters()), 2);

  // The crystals can't be asked for: what was bought is told all the same.
  server.faults.Add({.path = "*queryBalance*", .times = Fault::Always, .httpStatus = 500});
  ASSERT_TRUE(Result(ItemShopApi::BuyItem(basket, 1, false))->success);
  server.faults.Clear();
  ASSERT_TRUE(Result(ItemShopApi::ExpandMaxCardNum(1, 2))->success);
  // The basket and the expansion took 300 of the 1'000 crystals. This can be checked only after
  // the balance can be asked for again.
  EXPECT_EQ(UserModel::Coin(), 700);
  // Here there is no result at all, unlike the refused exchange below, which has a result with
  // success false and a message.
  EXPECT_FALSE(Result(ItemShopApi::BuyItem(basket, 9, false)));
  EXPECT_EQ(entry.GetPurchaseCount(Counters()), 2);
}

// Older servers know only one way to pay.
TEST_F(ShopCalls, AnItemPaysOnlyWhereThatIsSwitchedOn) {
  StartRich();
  // The order matters, since the balance carries over: the first cake leaves the 1'000 crystals
  // alone, the second costs 50 of them.
  for (const auto& [isOn, crystals] : {std::pair{true, 1'000}, {false, 950}}) {
    ContentsBlocker::Instance().Initialize(isOn ? R"({"VozCrystalCanUse": 1})" : "{}");
    ASSERT_TRUE(Result(ItemShopApi::BuyItem(cake, 1, true))->success);
    EXPECT_EQ(UserModel::Coin(), crystals);
  }
}

TEST_F(ShopCalls, AnExchangeChangesItsCountAndARefusedOneNothing) {
  StartRich();
  constexpr int cakes = 1, clockmaker = 21;
  const auto holdings = Result(ItemDataModelRepository::GetItemModelList()).value();
  const int keys = ItemDataModelRepository::GetByItemMstId(key)->num;
  // Looks the entry up again at each call, so that the count is the one after the latest exchange.
  const auto count = [](int entry) {
    return MedalTradeDataModelRepository::GetCountData(MedalTradeDataModelRepository::GetByMetalTradeMstId(entry));
  };
  EXPECT_FALSE(Result(MedalTradeDataModelRepository::GetMedalTradeModelList({}, false))->isGoldRoyalUser);
  EXPECT_EQ(count(cakes), 0);
  ASSERT_TRUE(Result(MedalTradeApi::ExchangeItem(cakes, 3))->success);
  const auto refused = Result(MedalTradeApi::ExchangeItem(cakes, 3));
  EXPECT_FALSE(refused->success);
  EXPECT_FALSE(refused->message.empty());
  // Three cakes took six keys, two for each. The refused exchange would have made it twelve.
  EXPECT_EQ(ItemDataModelRepository::GetByItemMstId(key)->num, keys - 6);
  EXPECT_EQ(count(cakes), 3);
  EXPECT_EQ(count(clockmaker), 0);
  EXPECT_EQ(Result(MedalTradeApi::ExchangeItem(clockmaker, 1))->releaseCharacterMstId, 4);
}

// All that the player holds comes side by side, and several failures are told as one.
TEST_F(ShopCalls, TheHoldingsForAnExchangeAreLoadedTogether) {
  using Extension = ControllerExtension::MedalTrade::MedalTradeTransitionControllerExtension;
  StartRich();
  // Every call under /api/ fails, so several of the loads that run side by side have something to
  // report.
  server.faults.Add({.path = "/api/*", .times = Fault::Always, .errorCode = 10'001});
  EXPECT_FALSE(Result(Extension::GetMedalTradeAssociatedData()));
  server.faults.Clear();
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  // One tap has to be enough: a popup for each failed load would leave another one here.
  SeeNoPopup();
  const auto data = Result(Extension::GetMedalTradeAssociatedData());
  ASSERT_TRUE(data);
  // False only if none of the three lists is empty.
  EXPECT_FALSE(data->itemDataModelList.empty() || data->cardModelList.empty() || data->characterModelList.empty());
}

}  // namespace Play
