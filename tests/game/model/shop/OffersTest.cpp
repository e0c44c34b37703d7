/*
 * Checks shop items and medal exchanges against the clock and their purchase limits. Entry and
 * Exchange build single models around the fixture's noon, while the sale lists go through stored
 * rows. Much turns on whether a used-up limit opens again before the offer ends, which depends on
 * the kind of limit and on the day or month in Japan. The other checks cover the order of offers,
 * the wording of times and the kinds of goods.
 */
#include "common/util/DateUtil.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "game/model/shop/ItemShopOffer.h"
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
  // Counts for the same item are added up: 2 and 1 reach the limit of 3. The 9 purchases belong to
  // item 8 and must not count against item 7.
  const Model::Shop::Counters two{{.itemShopMstId = 7, .purchaseCount = 2}, {.itemShopMstId = 8, .purchaseCount = 9}};
  auto three = two;
  three.push_back({.itemShopMstId = 7, .purchaseCount = 1});
  const DateTime tonight = noon.AddHours(6), tomorrow = noon.AddHours(24);
  // Type 0 has no limit. With three bought, a period limit stays shut, and a daily one opens again
  // only if the offer lasts past midnight, as tomorrow's end does and tonight's does not.
  for (const auto& [type, end, canBuy] :
       {std::tuple(0, tonight, true), {period, tomorrow, false}, {daily, tonight, false}, {daily, tomorrow, true}}) {
    EXPECT_TRUE(Entry(type, end).CanBuy({}));
    EXPECT_TRUE(Entry(type, end).CanBuy(two));
    EXPECT_EQ(Entry(type, end).CanBuy(three), canBuy) << type;
  }
}

// Both end on the evening of the same day there.
TEST_F(Offers, ADailyLimitOpensAgainAtJapansMidnightForABerlinerToo) {
  DeviceClock::SetZone("Europe/Berlin");
  ServerTime::SetOffsetTimeFromUtc(hour);
  ServerTime::SetNow(ServerTime::GetConvertTimeFromJst(noon));
  // In Japan the clock shows 12:00 and the end is 05:00 on the next day, so a daily limit opens
  // once more. One hour ahead of UTC, those moments are 04:00 and 21:00 of a single date, which is
  // why the device's date cannot decide.
  const DateTime end = noon.AddHours(17);
  EXPECT_FALSE(Entry(daily, end).IsLastDate());
  EXPECT_FALSE(Exchange(1, end).IsLastDate());
}

TEST_F(Offers, ALimitOfWhatNeverEndsAlwaysOpensAgain) {
  const DateTime never(2029, 1, 1);
  // The clock stands 31 days past this end, on 1 February 2029. The end still counts as never, so
  // neither its day nor its month may decide.
  ServerTime::SetNow(never.AddDays(31));
  EXPECT_FALSE(Entry(daily, never).IsLastDate());
  for (const int reset : {1, monthly}) EXPECT_FALSE(Exchange(reset, never).IsLastDate());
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
  // Item 1 has no times set and is on sale. Items 2 and 3 start or end exactly at noon and are
  // both left out, as is the hidden 5.
  EXPECT_THAT(onSale, ElementsAre(1, 4));
  // A special item answers with the id of the normal one it stands for, here 4 for item 6.
  EXPECT_EQ(ItemShopMstModelRepository::GetAllSpecialSale().at(0).GetUniqueId(), 4);
}

// Once the half-price basket is used up, the ordinary one is back.
TEST_F(Offers, ASpecialOfferStandsForTheNormalOneWhileItCanBeBought) {
  const auto entry = [&](int id, int type, int normal) {
    return ModelOf<ItemShopMstModel>({.itemShopMstId = id,
                                      .saleType = type,
                                      .normalItemShopMstId = normal,
                                      .countLimitType = period,
                                      .limitNumber = 1,
                                      .startTime = noon - hour,
                                      .endTime = noon + hour});
  };
  const std::vector entries{entry(1, 1, 0), entry(2, 1, 0), entry(3, special, 2)};
  const auto listed = [&](const Model::Shop::Counters& counters) {
    std::vector<int> ids;
    for (const auto& each : ItemShopOffer::GetValidAndUniqueItem(entries, counters)) ids.push_back(each->itemShopMstId);
    return ids;
  };
  // Item 3 takes the place of 2 and comes first, so 2 is not listed beside it. Buying 3 once uses
  // up its limit and brings 2 back; buying 2 changes nothing while 3 can still be had.
  EXPECT_THAT(listed({}), ElementsAre(3, 1));
  EXPECT_THAT(listed({{.itemShopMstId = 3, .purchaseCount = 1}}), ElementsAre(1, 2));
  EXPECT_THAT(listed({{.itemShopMstId = 2, .purchaseCount = 1}}), ElementsAre(3, 1));
}

TEST_F(Offers, StandByWhatCanBeBoughtThenByPaymentThenByUrgency) {
  std::vector<ItemShopOffer> offers;
  const auto add = [&](int id, int payment, int sale, int priority, bool isNew = false, int bought = 0) {
    const DateTime start = isNew ? noon - hour : noon.AddDays(-9);
    offers.push_back({.entry = ModelOf<ItemShopMstModel>({.itemShopMstId = id,
                                                          .saleType = sale,
                                                          .priority = priority,
                                                          .paymentType = payment,
                                                          .countLimitType = daily,
                                                          .limitNumber = 1,
                                                          .startTime = start,
                                                          .endTime = noon.AddDays(9)}),
                      .purchaseCount = bought});
  };
  add(1, 1, 1, 1, false, 1);
  add(2, 3, special, 1);
  add(3, 2, 1, 1);
  add(4, 1, 1, 2);
  add(5, 1, 1, 1);
  add(6, 1, 1, 9, true);
  add(7, 1, special, 9);
  ItemShopOffer::SortByPriority(offers);
  std::vector<int> ids;
  for (const auto& offer : offers) ids.push_back(offer.entry->itemShopMstId);
  // Item 1 is sold out and goes last; the rest go by payment type 1, 2, 3. Within type 1 the
  // special 7 leads, then 6, which began an hour ago, then 5 and 4 by priority. The items were
  // added in the opposite order, so an unsorted list would fail.
  EXPECT_THAT(ids, ElementsAre(7, 6, 5, 4, 3, 2, 1));
}

TEST_F(Offers, AnExchangeIsOverForGoodWhenItEndsWithItsWindow) {
  const DateTime tonight = noon.AddHours(6), tomorrow = noon.AddHours(24), nextMonth = noon.AddDays(8);
  // With none remaining, the exchange is over unless its limit resets before the end: the daily
  // one needs a next day, the monthly one a next month, which eight days from noon reach.
  for (const auto& [type, end, isOver] : {std::tuple(0, nextMonth, true),
                                          {1, tonight, true},
                                          {1, tomorrow, false},
                                          {monthly, tomorrow, true},
                                          {monthly, nextMonth, false}}) {
    EXPECT_EQ(Exchange(type, end).ValidButCannotExchangeFurther(0), isOver) << type;
    EXPECT_FALSE(Exchange(type, end).ValidButCannotExchangeFurther(1));
  }
  // The remaining count stays between 0 and 5: minus one exchange would give 6, and nine would
  // give -4.
  for (const auto& [exchanged, remaining] : {std::pair{-1, 5}, {2, 3}, {9, 0}})
    EXPECT_EQ(Exchange(0, tonight).ComputeRemaining(exchanged), remaining);
}

// To the west of Japan that moment comes on the day before.
TEST_F(Offers, WhatNeverEndsDoesSoInNoTimeZone) {
  for (const DateTime end : {DateTime(2029, 1, 1), DateTime(2029, 1, 1).AddSeconds(-1)}) {
    const bool neverEnds = DateUtil::IsInfinite(end);
    EXPECT_EQ(Entry(0, end).IsPermanent(), neverEnds);
    EXPECT_EQ(Exchange(0, end).IsPermanent(), neverEnds);
  }
}

TEST_F(Offers, AMedalsTextsTellItsTime) {
  const auto series = [&](DateTime end) {
    return ModelOf<MedalTradeSeriesMstModel>(
        {.description = "Two\\nlines", .wayToGet = "Quests. {0}", .startTime = noon - hour, .endTime = end});
  };
  // The stored backslash and letter become a line break. A series that never ends shows no line
  // about its time, while one with 49 hours left gets a third line.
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
  // Card 5 is found through type 2. Item 1 with its cardType counts as merge material, and item 2
  // without one as evolution material. Id 99 is in no table and type 20 does not fit item 1, so
  // these fall to OtherItem.
  for (const auto& [type, id, kind] : {std::tuple(2, 5, Art),
                                       {12, 99, OtherItem},
                                       {1, 1, MergeMaterial},
                                       {11, 2, EvolutionMaterial},
                                       {1, 99, OtherItem},
                                       {20, 1, OtherItem}})
    EXPECT_EQ(MedalTradeMstModel::ObjectTypeMatching(type, id, cards, items), kind) << type << " " << id;
}

}  // namespace Varek
