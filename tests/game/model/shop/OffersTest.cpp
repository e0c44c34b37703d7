#include "common/util/DateUtil.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using Data::Mst::ItemShopMstRecord;
using testing::ElementsAre;

struct Offers : TablesFixture {
  static constexpr int special = 2, period = 1, daily = 2, monthly = 2;

  ItemShopMstModel Entry(int limitType, DateTime end) const {
    return ModelOf<ItemShopMstModel>(
        {.itemShopMstId = 7, .countLimitType = limitType, .limitNumber = 3, .startTime = noon - hour, .endTime = end});
  }
  MedalTradeMstModel Exchange(int resetType, DateTime end) const {
    return ModelOf<MedalTradeMstModel>({.resetType = resetType, .maxTradeCount = 5, .endTime = end});
  }
};

// A daily limit opens again, unless the day is its last.
TEST_F(Offers, ALimitForbidsOnlyWhatDoesNotOpenAgain) {
  const Model::Shop::Counters two{{.itemShopMstId = 7, .purchaseCount = 2}, {.itemShopMstId = 8, .purchaseCount = 9}};
  auto three = two;
  three.push_back({.itemShopMstId = 7, .purchaseCount = 1});
  const DateTime tonight = noon.AddHours(6), tomorrow = noon.AddHours(24);
  for (const auto& [type, end, canBuy] :
       {std::tuple(0, tonight, true), {period, tomorrow, false}, {daily, tonight, false}, {daily, tomorrow, true}}) {
    EXPECT_TRUE(Entry(type, end).CanBuy({}));
    EXPECT_TRUE(Entry(type, end).CanBuy(two));
    EXPECT_EQ(Entry(type, end).CanBuy(three), canBuy) << type;
  }
}

TEST_F(Offers, WhatIsOnSaleHasBegunAndNotEnded) {
  Store<ItemShopMstRecord>({{.itemShopMstId = 1, .saleType = 1},
                            {.itemShopMstId = 2, .saleType = 1, .startTime = noon},
                            {.itemShopMstId = 3, .saleType = 1, .endTime = noon},
                            {.itemShopMstId = 4, .saleType = 1, .startTime = noon - hour, .endTime = noon + hour},
                            {.itemShopMstId = 5, .saleType = 1, .isHidden = true},
                            {.itemShopMstId = 6, .saleType = special, .normalItemShopMstId = 4}});
  std::vector<int> onSale;
  for (const auto& entry : ItemShopMstModelRepository::GetAllNormalSale()) onSale.push_back(entry.GetUniqueId());
  EXPECT_THAT(onSale, ElementsAre(1, 4));
  EXPECT_EQ(ItemShopMstModelRepository::GetAllSpecialSale().at(0).GetUniqueId(), 4);
}

TEST_F(Offers, AnExchangeIsOverForGoodWhenItEndsWithItsWindow) {
  const DateTime tonight = noon.AddHours(6), tomorrow = noon.AddHours(24), nextMonth = noon.AddDays(8);
  for (const auto& [type, end, isOver] : {std::tuple(0, nextMonth, true),
                                          {1, tonight, true},
                                          {1, tomorrow, false},
                                          {monthly, tomorrow, true},
                                          {monthly, nextMonth, false}}) {
    EXPECT_EQ(Exchange(type, end).ValidButCannotExchangeFurther(0), isOver) << type;
    EXPECT_FALSE(Exchange(type, end).ValidButCannotExchangeFurther(1));
  }
  for (const auto& [exchanged, remaining] : {std::pair{-1, 5}, {2, 3}, {9, 0}})
    EXPECT_EQ(Exchange(0, tonight).ComputeRemaining(exchanged), remaining);
}

TEST_F(Offers, AMedalsTextsTellItsTime) {
  const auto series = [&](DateTime end) {
    return ModelOf<MedalTradeSeriesMstModel>(
        {.description = "Two\\nlines", .wayToGet = "Quests. {0}", .startTime = noon - hour, .endTime = end});
  };
  EXPECT_EQ(series(DateTime(2029, 1, 1)).Description(), "Two\nlines");
  EXPECT_EQ(series(DateTime(2099, 1, 1)).GetEndTime(), DateUtil::EpochEnd());
  EXPECT_THAT(series(noon.AddHours(49)).Description(), testing::StartsWith("Two\nlines\n"));
  EXPECT_THAT(series(noon.AddHours(49)).WayToGet(), testing::Not(testing::HasSubstr("{0}")));
  EXPECT_FALSE(MedalTradeSeriesMstModel().IsValid());
}

TEST_F(Offers, GoodsAreOfOneKind) {
  using enum MedalExchangeCardSortingType;
  Store<Data::Mst::CardMstRecord>({{.cardMstId = 5, .cardType = 3}});
  const std::vector items{ModelOf<ItemMstModel>({.itemMstId = 1, .type = 4, .cardType = 7}),
                          ModelOf<ItemMstModel>({.itemMstId = 2, .type = 4})};
  const CardMstContainer cards;
  for (const auto& [type, id, kind] : {std::tuple(2, 5, Art),
                                       {12, 99, OtherItem},
                                       {1, 1, MergeMaterial},
                                       {11, 2, EvolutionMaterial},
                                       {1, 99, OtherItem},
                                       {20, 1, OtherItem}})
    EXPECT_EQ(MedalTradeMstModel::ObjectTypeMatching(type, id, cards, items), kind) << type << " " << id;
}

}  // namespace Varek
