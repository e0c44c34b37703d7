/*
 * Moves the server's clock or the device's time zone and checks what becomes of times that were
 * stored before. Each test does its work in one visit to the world, with a player made by
 * ReturningPlayer(). The second and third first leave traces at a late date, then set the clock
 * back and go on from there, so their steps can't be reordered.
 */
#include <algorithm>

#include "game/config/ObjectType.h"
#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/my_page/LoginBonusDataRecord.h"
#include "game/net/ad/AdApi.h"
#include "game/net/bookie/BookieApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "game/net/my_page/MyPageRecords.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Cleaning.h"
#include "standin/quest/NightmareSearches.h"
#include "standin/quest_battle/Battle.h"
#include "standin/shop/Store.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

struct CorrectedClockTest : StandinFixture {};

TEST_F(CorrectedClockTest, APassAndTheFreeDaysEndAtOneInstantWhereverTheServerStands) {
  server.Run([](World& world) {
    Player& ann = ReturningPlayer(world, "ann");
    // The first product with the second pass is taken. It is dereferenced unchecked, so the master
    // data must have one.
    StoreOrder order{.productId = std::ranges::find(world.Master().All<StoreProductRecord>(), RoyalUserType::Second,
                                                    &StoreProductRecord::Pass)
                                      ->productId};
    Grant(ann, order);
    // Gives the end of the pass and the end of free cleaning as the client is told them. Only the
    // zone differs between two calls, so equal pairs show that neither end depends on it.
    const auto ends = [&](const char* zone) {
      Engine::DeviceClock::SetZone(zone);
      const auto home = Ask<Net::Http::MyPage::GetMyPageInfoRes>(ann, Net::Http::MyPage::MyPageApi::GetMyPageInfo.url);
      return std::pair(home.royalUserService2->endTime, CleanInfoOf(ann).cleaningInfiniteLimit);
    };
    const auto inLondon = ends("Europe/London");
    EXPECT_EQ(ends("America/New_York"), inLondon);
    // The stored end is in Japan's time: 09:00 there is 00:00 UTC. Without the kind set to Utc,
    // the conversion could take it for local time, and the zone is still New York's.
    const DateTime end = PassEndOf(ann, RoyalUserType::Second) - WorldClock::japanOffset;
    EXPECT_EQ(inLondon.first, end.WithKind(DateTime::Kind::Utc).ToUnixSeconds());
  });
}

// Else whoever has played while the clock was a year ahead would wait for a year.
TEST_F(CorrectedClockTest, TimesInTheFutureCountAsNow) {
  static constexpr int everyDaysBonus = 1;
  server.Run([](World& world) {
    world.config.One<GreetingSettings>().isOn = true;
    Player& ann = ReturningPlayer(world, "ann");
    const DateTime now = world.Now().AddDays(3);  // when Cleaning is no longer free
    const auto watchFilm = [&] {
      return Ask<CommonRes>(ann, "/api/ad/get_achievement", Net::Http::Ad::GetAchievementReq{.adType = 1}).success;
    };
    // Counts the daily bonus in a fresh answer: 1 if this visit brought it, 0 if it had been given
    // already.
    const auto visit = [&] {
      Net::Http::MyPage::GetMyPageInfoRes home;
      AddGreetings(ann, home);
      return std::ranges::count(home.loginBonusDataList, everyDaysBonus, &LoginBonusDataRecord::loginBonusMstId);
    };

    // A year ahead, everything that stores a time is done once: bonus, film, draw, battle, stamina
    // and cleaning.
    world.SetNow(now.AddDays(365));
    EXPECT_EQ(visit(), 1);
    EXPECT_TRUE(watchFilm());
    CountDraw(ann, 1);
    QuestBattle::OpenBattle(ann, {.questStageMstId = 1});
    StaminaOf(ann) = 0;
    UserDataOf(ann).cleaningUpdatedTime = world.Now();

    // All those times now lie 365 days in the future. Counted as now, they use up today's bonus
    // and film, but the battle is no longer open.
    world.SetNow(now);
    EXPECT_EQ(visit(), 0);  // the day's bonus has been given
    EXPECT_FALSE(watchFilm());
    EXPECT_EQ(DrawsOf(ann, 1).today, 1);
    EXPECT_EQ(StaminaOf(ann), 0);
    EXPECT_EQ(OpenBattleStageOf(ann), 0);
    // At most a day remains, where the stored time taken literally would make it more than a year.
    EXPECT_THAT(CleanInfoOf(ann).remainingSecond, testing::AllOf(testing::Gt(0), testing::Le(24 * 3600)));

    // One day is enough for everything to go on, as if the traces had been left the day before.
    world.SetNow(now.AddDays(1));
    EXPECT_EQ(visit(), 1);
    EXPECT_TRUE(watchFilm());
    EXPECT_EQ(DrawsOf(ann, 1).today, 0);
    EXPECT_GT(StaminaOf(ann), 0);
  });
}

TEST_F(CorrectedClockTest, WhatTakesDaysGoesOn) {
  using namespace Net::Http::Bookie;
  constexpr int ballot = 17, medal = 102;
  server.Run([](World& world) {
    // Day 1 is December 1, 2026. Noon keeps each visit well away from the change of the day.
    const auto goTo = [&](int day) { world.SetNow(DateTime(2026, 11, 30).AddDays(day).AddHours(12)); };
    Player& ann = ReturningPlayer(world, "ann");
    goTo(1);
    ASSERT_EQ(DayOfSeason(world), 1);  // it begins when somebody asks

    // Four whole seasons later it is the first day of a season again.
    goTo(1 + 4 * daysPerSeason);
    Ask<BookieListRes>(ann, BookieApi::GetBookieList.url);
    GiveObject(ann, static_cast<int>(ObjectType::Item), ballot, 4);
    // One ballot goes on each of the suits 1 to 4, so the medals below don't hang on which of them
    // wins.
    for (const int suit : {1, 2, 3, 4})
      EXPECT_TRUE(Ask<BookieExecRes>(ann, BookieApi::BookieExec.url, BookieExecReq{suit, 1}).success);
    const int ballots = CountOf(ann, ballot), medals = CountOf(ann, medal);
    CountBattleDay(ann, world.Now());
    ann.All<Data::NightmareSearch::NightmareSearchDataRecord>().push_back(
        {.startTime = world.Now(), .endTime = world.Now().AddHours(1)});

    // The bets, the counted day and the search now all come from the future, and none of them may
    // be lost or hold ann up.
    goTo(5);
    EXPECT_TRUE(Ask<BookieResultRes>(ann, BookieApi::GetBookieResult.url).success);
    EXPECT_GT(CountOf(ann, medal), medals);
    EXPECT_EQ(CountOf(ann, ballot), ballots) << "new ones come with the next event";
    CountBattleDay(ann, world.Now());
    EXPECT_EQ(BattleDaysOf(ann).dayCount, 1) << "that day has been counted";
    // An hour's search seen at 12:00 has to end by 13:01, not on the late date it was stored with.
    EXPECT_LE(SearchesUnderWay(ann).at(0).endTime, world.Now().AddMinutes(61));  // clocks are set back a little

    goTo(6);
    // A new day adds to the count of 1 that was kept when the clock went back.
    CountBattleDay(ann, world.Now());
    EXPECT_EQ(BattleDaysOf(ann).dayCount, 2);
  });
}

}  // namespace Standin
