/*
 * Checks what the shop, the medal exchange and the store take from a player and give, and when
 * they refuse. The tests work on ann's records inside the server: Buy, Exchange and Expand put
 * requests to the handlers, and BuyAtStore grants an order as if it had been paid. SeeRefused
 * wraps a call that must change nothing. Since limits are counted by day, month or offer, tests
 * move the world's clock on from 30 December 2026, where a day and a month both end soon.
 */
#include "game/data/mst/CardMstRecords.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/model/card/CardTypes.h"
#include "game/net/medal_trade/MedalTradeApi.h"
#include "game/net/shop/ItemShopApi.h"
#include "standin/player/Deeds.h"
#include "standin/player/TimeLimitedItems.h"
#include "standin/shop/Purse.h"
#include "standin/shop/Store.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Shop;
using namespace Varek::Net::Http::MedalTrade;
using Engine::DateTime;

class ShopTest : public StandinFixture {
 protected:
  static constexpr int cake = 1, basket = 2, whetstones = 4, shortCut = 5, halfPrice = 6;  // the shop's
  static constexpr int royalMedal = 103, silverMedal = 4, key = 101, token = 204;

  ShopTest() {
    LogIn();
    server.Run([](World& world) {
      world.SetNow({2026, 12, 30, 15, 0});
      Player& ann = *world.Find("ann");
      UserDataOf(ann).money = 50'000;
      ItemsOf(ann);
      PresentsOf(ann);
      JobsOf(ann);
      CardsOf(ann);
      // The difference brings the total to exactly 1,000, whatever a new player starts with.
      ChangeGems(ann, 1'000 - GemsOf(ann).Total(), "Test");
    });
  }
  void OnServer(const std::function<void(Player&)>& action) {
    server.Run([&](World& world) { action(*world.Find("ann")); });
  }

  static int Buy(Player& player, int entry, int count = 1, bool isUsePayItem = false) {
    const auto answer =
        Ask<ShopBuyItemRes>(player, ItemShopApi::buyItemUrl, ShopBuyItemReq{entry, count, isUsePayItem});
    return answer.itemShopCountData->purchaseCount;
  }
  static ExchangeItemRes Exchange(Player& player, int entry, int num = 1) {
    return Ask<ExchangeItemRes>(player, MedalTradeApi::ExchangeItemUrl, ExchangeItemReq{entry, num});
  }
  // Skips the payment: the order is entered as charged already and then granted. Where an offer's
  // limit is reached, the tests expect an ApiError from here.
  static void BuyAtStore(Player& player, const char* productId) {
    auto& orders = OrdersOf(player);
    Grant(player, orders.emplace_back(StoreOrder{.productId = productId, .state = OrderState::Charged}));
  }
  static ExpandMaxCardNumRes Expand(Player& player, ItemShopTopButtonType type, int steps) {
    return Ask<ExpandMaxCardNumRes>(player, ItemShopApi::expandMaxCardNumUrl,
                                    ExpandMaxCardNumReq{static_cast<int>(type), steps});
  }

  // Gems, gold, box size, the number of presents and then each item's count. A new kind of item
  // lengthens the list, so it shows too; cards and jobs aren't covered.
  static std::vector<int> Wealth(Player& player) {
    std::vector<int> all{GemsOf(player).Total(), UserDataOf(player).money, UserDataOf(player).maxCard,
                         static_cast<int>(PresentsOf(player).size())};
    for (const auto& item : ItemsOf(player)) all.push_back(item.num);
    return all;
  }
  // An ApiError and a result of false both count as a refusal, so the call has to turn its answer
  // into a bool. Either way the player's wealth must be what it was.
  static void SeeRefused(Player& player, const std::function<bool()>& call) {
    const auto before = Wealth(player);
    bool isDone = false;
    try {
      isDone = call();
    } catch (const ApiError&) {
    }
    EXPECT_FALSE(isDone);
    EXPECT_EQ(Wealth(player), before);
  }
};

TEST_F(ShopTest, CrystalsGoldAndItemsBuyWhatThenLiesInThePresentBox) {
  OnServer([](Player& ann) {
    const size_t presents = PresentsOf(ann).size();
    const int keys = CountOf(ann, key), tokens = CountOf(ann, token);
    // Two baskets take 400 of the 1,000 crystals and arrive as two presents.
    EXPECT_EQ(Buy(ann, basket, 2), 2);
    EXPECT_EQ(GemsOf(ann).Total(), 600);
    ASSERT_EQ(PresentsOf(ann).size(), presents + 2);
    EXPECT_EQ(PresentsOf(ann)[presents].num, 10);
    Buy(ann, whetstones);
    EXPECT_EQ(UserDataOf(ann).money, 40'000);
    Buy(ann, shortCut, 3);
    EXPECT_EQ(CountOf(ann, key), keys - 3);
    // With true the cakes are paid in tokens, 50 for each, so the crystals stay at 600.
    Buy(ann, cake, 2, true);
    EXPECT_EQ(CountOf(ann, token), tokens - 100);
    EXPECT_EQ(GemsOf(ann).Total(), 600);

    SeeRefused(ann, [&] { return Buy(ann, basket, 2) > 0; });      // one is left today
    SeeRefused(ann, [&] { return Buy(ann, whetstones, 5) > 0; });  // four are left today
    SeeRefused(ann, [&] { return Buy(ann, cake, 1, true) > 0; });
    SeeRefused(ann, [&] { return Buy(ann, cake, 13) > 0; });
    // With a count like this a price of 22 would already overflow a 32-bit int.
    SeeRefused(ann, [&] { return Buy(ann, cake, 100'000'000) > 0; });
    // A count below zero would turn the price into a gain.
    for (const int count : {0, -1}) SeeRefused(ann, [&] { return Buy(ann, cake, count) > 0; });
    Buy(ann, halfPrice);
    SeeRefused(ann, [&] { return Buy(ann, halfPrice) > 0; });

    ann.world.SetNow({2026, 12, 31, 0, 0});
    // 1 and not 3: the basket's count begins anew at midnight, while halfPrice stays sold out.
    EXPECT_EQ(Buy(ann, basket), 1);
    SeeRefused(ann, [&] { return Buy(ann, halfPrice) > 0; });
  });
}

TEST_F(ShopTest, AnOfferThatComesAgainIsCountedAnew) {
  OnServer([](Player& ann) {
    constexpr int scholarsEvening = 7;
    Buy(ann, scholarsEvening, 5);
    // Without its key the record must still count for the offer that runs now, but no longer three
    // days later.
    ann.All<Varek::ItemShopCountDataRecord>().back().dailyKey.clear();  // bought before offers came again
    SeeRefused(ann, [&] { return Buy(ann, scholarsEvening) > 0; });
    DaysLater(ann, 3, [](Player& player) { EXPECT_EQ(Buy(player, scholarsEvening), 1); });
  });
}

TEST_F(ShopTest, ThePouchOfTheNextMarketDayIsCountedAnew) {
  OnServer([](Player& ann) {
    constexpr const char* pouch = "crystals.market.1";
    for (int i = 0; i < 2; i++) BuyAtStore(ann, pouch);
    // Two pouches are the limit of a market day. The order without an end still counts, so the
    // third one throws.
    OrdersOf(ann).back().offerEnd = {};  // bought before offers came again
    EXPECT_THROW(BuyAtStore(ann, pouch), ApiError);
    DaysLater(ann, 5, [](Player& player) {
      for (int i = 0; i < 2; i++) BuyAtStore(player, pouch);
      EXPECT_THROW(BuyAtStore(player, pouch), ApiError);
    });
  });
}

TEST_F(ShopTest, ABoxGrowsByStepsUpToItsLimit) {
  OnServer([](Player& ann) {
    int& size = UserDataOf(ann).maxCard;
    // A step adds 5 places and costs 50 crystals: 992 grows to 1,002 in two steps, while a third
    // would need 1,007, beyond the limit.
    size = 992;
    SeeRefused(ann, [&] { return Expand(ann, ItemShopTopButtonType::WeaponExtension, 3).success; });
    SeeRefused(ann, [&] { return Expand(ann, ItemShopTopButtonType::WeaponExtension, 0).success; });
    SeeRefused(ann, [&] { return Expand(ann, ItemShopTopButtonType::ItemBuy, 1).success; });
    EXPECT_EQ(Expand(ann, ItemShopTopButtonType::WeaponExtension, 2).userData->maxCard, 1'002);
    EXPECT_EQ(GemsOf(ann).Total(), 900);
    EXPECT_FALSE(Expand(ann, ItemShopTopButtonType::WeaponExtension, 1).message.empty());
    // 900 less 860 leaves 40, below the 50 that a step cost above.
    ChangeGems(ann, -860, "Test");
    SeeRefused(ann, [&] { return Expand(ann, ItemShopTopButtonType::ArtExtension, 1).success; });
  });
}

TEST_F(ShopTest, AnExchangesLimitBeginsAnewWithTheDayOrTheMonth) {
  OnServer([](Player& ann) {
    constexpr int cakes = 1, moonstones = 2, notebooks = 5, bronze = 6;
    GiveObject(ann, 1, key, 200);
    // Four and one make up the day's five, so two more are refused after four, and one more after
    // five.
    EXPECT_EQ(Exchange(ann, cakes, 4).medalTradeData->count, 4);
    SeeRefused(ann, [&] { return Exchange(ann, cakes, 2).success; });
    Exchange(ann, cakes);
    SeeRefused(ann, [&] { return Exchange(ann, cakes).success; });
    // This takes up the month's moonstones: the next day brings none, 1 January does. The item in
    // the answer is the one paid with.
    EXPECT_EQ(Exchange(ann, moonstones, 20).itemData->num, CountOf(ann, key));
    for (const int num : {0, -3}) SeeRefused(ann, [&] { return Exchange(ann, cakes, num).success; });
    UserDataOf(ann).level = 19;
    SeeRefused(ann, [&] { return Exchange(ann, bronze).success; });
    UserDataOf(ann).level = 30;
    SeeRefused(ann, [&] { return Exchange(ann, notebooks).success; });

    ann.world.SetNow({2026, 12, 31, 0, 0});
    EXPECT_EQ(Exchange(ann, cakes).medalTradeData->count, 1);
    SeeRefused(ann, [&] { return Exchange(ann, moonstones).success; });
    ann.world.SetNow({2027, 1, 1, 0, 0});
    EXPECT_TRUE(Exchange(ann, moonstones).success);
    // Counts the rows kept for this deed, not the exchanges, of which five went through.
    EXPECT_EQ(std::ranges::count(ann.All<DeedCount>(), static_cast<int>(Deed::medalExchange), &DeedCount::deed), 4);
  });
}

TEST_F(ShopTest, AJobAndAGearSlotArriveAtOnce) {
  OnServer([](Player& ann) {
    constexpr int clockmaker = 21, gearSlot = 31;
    const size_t presents = PresentsOf(ann).size();
    const int slots = UserDataOf(ann).maxDeckNum;
    EXPECT_EQ(Exchange(ann, clockmaker).releaseCharacterMstId, 4);
    EXPECT_TRUE(FindJob(ann, 4));
    EXPECT_EQ(Exchange(ann, gearSlot, 2).userData->maxDeckNum, slots + 2);
    // Neither the job nor the slots went by way of the present box.
    EXPECT_EQ(PresentsOf(ann).size(), presents);
  });
}

// Who chose somebody else at the start isn't left without them.
TEST_F(ShopTest, FriendMedalsBringCompanionsOnce) {
  OnServer([](Player& ann) {
    constexpr int friendMedal = 6, errandBoy = 84, courtFiddler = 86;
    GiveObject(ann, 1, friendMedal, 500);
    EXPECT_EQ(Exchange(ann, courtFiddler).releaseCharacterMstId, 6);
    SeeRefused(ann, [&] { return Exchange(ann, errandBoy).success; });  // is here already
  });
}

// It held the best blade of all, at the price of two days' missions.
TEST_F(ShopTest, APairOfCompanionsIsTwoNightmares) {
  OnServer([](Player& ann) {
    constexpr int friendMedal = 6, companions = 33;
    GiveObject(ann, 1, friendMedal, 40);
    const size_t cards = CardsOf(ann).size();
    ASSERT_TRUE(Exchange(ann, companions).success);
    const auto present = PresentsOf(ann).back();
    // The companions wait in the present box, so the test opens the last present by hand.
    GiveObject(ann, present.objectType, present.objectId, present.num);
    ASSERT_EQ(CardsOf(ann).size(), cards + 2);
    for (size_t i = cards; i < cards + 2; i++)
      EXPECT_EQ(ann.world.Master().Find(&Data::Mst::CardMstRecord::cardMstId, CardsOf(ann)[i].cardMstId)->cardType,
                static_cast<int>(CardType::Art));
  });
}

// Each month's medals of this pass are worth its best drawer, which no other pass opens.
TEST_F(ShopTest, TheGoldPassBringsAnSsWeaponAMonth) {
  OnServer([](Player& ann) {
    constexpr int staffOfNames = 45;
    for (int i = 0; i < 2; i++) BuyAtStore(ann, "pass.crystal.1");
    // Two crystal passes bring medals but don't open this entry; the gold pass does, once a month.
    SeeRefused(ann, [&] { return Exchange(ann, staffOfNames).success; });
    BuyAtStore(ann, "pass.gold.1");
    EXPECT_TRUE(Exchange(ann, staffOfNames).success);
    SeeRefused(ann, [&] { return Exchange(ann, staffOfNames).success; });
    ann.world.SetNow({2027, 1, 1, 12, 0});
    EXPECT_TRUE(Exchange(ann, staffOfNames).success);
  });
}

TEST_F(ShopTest, ExperienceIsNotOfferedToWhoseRankIsTheHighest) {
  OnServer([](Player& ann) {
    constexpr int friendMedal = 6, gossip = 73, candleOfStudy = 32;
    GiveObject(ann, 1, friendMedal, 50);
    for (const int entry : {gossip, candleOfStudy}) EXPECT_TRUE(Exchange(ann, entry).success);
    // Far more than the highest rank needs, so entries that were accepted just now are refused.
    GiveExp(ann, 1'000'000'000);
    for (const int entry : {gossip, candleOfStudy}) SeeRefused(ann, [&] { return Exchange(ann, entry).success; });
  });
}

// Two passes; the medals of the first are spent first, and what is left of them spoils.
TEST_F(ShopTest, RoyalMedalsKeepForSixtyDays) {
  OnServer([](Player& ann) {
    constexpr int card = 41, thread = 43;
    BuyAtStore(ann, "pass.crystal.1");
    EXPECT_TRUE(IsRoyal(ann));  // every pass brings what its text says
    EXPECT_EQ(CountOf(ann, royalMedal), 30);
    SeeRefused(ann, [&] { return Exchange(ann, thread).success; });
    ann.world.SetNow({2027, 1, 20, 12, 0});
    BuyAtStore(ann, "pass.gold.1");
    EXPECT_TRUE(Exchange(ann, card).success);
    EXPECT_EQ(CountOf(ann, royalMedal), 70);
    EXPECT_TRUE(Exchange(ann, thread).success);
    // Sixty days from 30 December end on 28 February, so what was left of the first pass is gone
    // and the 60 are the second's. Its own sixty days, from 20 January, end on 21 March.
    ann.world.SetNow({2027, 3, 2, 12, 0});
    EXPECT_EQ(CountOf(ann, royalMedal), 60);
    ann.world.SetNow({2027, 4, 2, 12, 0});
    EXPECT_EQ(CountOf(ann, royalMedal), 0);
  });
}

}  // namespace Standin
