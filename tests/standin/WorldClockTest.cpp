/*
 * Tests how a wish for a later time is read, and how offers in the master tables follow the clock.
 * The tables take their dates from the device clock, so tests set it before they load them and set
 * it to an empty time afterwards, since later tests share it. One test moves the clock under a
 * running server; the last moves a world ahead, keeps it, reads it and resets it.
 */
#include "engine/device/DataFolders.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "standin/WorldClock.h"
#include "tests/standin/StandinFixture.h"
#include "tests/support/Wall.h"

namespace Standin {

using namespace Engine;

TEST(WorldClock, IsSetAheadToAnHourOrByDays) {
  const DateTime now(2026, 12, 26, 12, 30);
  // An hour means the next time it comes: 20:58 is still ahead at 12:30, while 8:00 and 12:30
  // itself wait for the 27th. A bare number counts days and keeps the hour.
  EXPECT_EQ(WorldClock::Later(now, "20:58"), DateTime(2026, 12, 26, 20, 58));
  EXPECT_EQ(WorldClock::Later(now, "8:00"), DateTime(2026, 12, 27, 8, 0));
  EXPECT_EQ(WorldClock::Later(now, "12:30"), DateTime(2026, 12, 27, 12, 30));
  EXPECT_EQ(WorldClock::Later(now, "3"), DateTime(2026, 12, 29, 12, 30));
  for (const char* wish : {"", "0", "-1", "25:00", "soon", "3 days", "99999999"})
    EXPECT_FALSE(WorldClock::Later(now, wish)) << wish;
}

// "Three days left" said so each day.
TEST(WorldClock, AnOfferThatComesAgainHasFewerDaysLeftEachDay) {
  const auto endOn = [](int day) {
    DeviceClock::Set(DateTime(2026, 12, day, 12));
    MasterData master(DataFolders::Package() + "/standin/data/tables");
    return master.Find(&Varek::Data::Mst::ItemShopMstRecord::itemShopMstId, 7)->endTime;
  };
  // The end stays the same on the 26th and 27th, so less time is left; on the 28th it is three
  // days later.
  EXPECT_EQ(endOn(26), DateTime(2026, 12, 28, 23, 59, 59));
  EXPECT_EQ(endOn(27), DateTime(2026, 12, 28, 23, 59, 59));
  EXPECT_EQ(endOn(28), DateTime(2026, 12, 31, 23, 59, 59));
  DeviceClock::Set({});
}

// Its page named the end of the next month.
TEST(WorldClock, TheOfferOfAMonthEndsWithIt) {
  DeviceClock::Set(DateTime(2027, 1, 31, 16));  // it is February in Japan
  MasterData master(DataFolders::Package() + "/standin/data/tables");
  const auto* offer = master.Find(&Varek::Data::Mst::ItemShopMstRecord::itemShopMstId, 9);
  EXPECT_EQ(offer->startTime, DateTime(2027, 2, 1));
  EXPECT_EQ(offer->endTime, DateTime(2027, 2, 28, 23, 59, 59));
  DeviceClock::Set({});
}

TEST(WorldClock, AnOfferComesAgainOnAServerThatRunsOn) {
  DeviceClock::Set(DateTime(2026, 12, 26, 12));
  Server server({.deployment = StandinFixture::OnFreePort()});
  // Copies the end and the mark in one Run, so that the two belong together.
  const auto read = [&] {
    std::pair<DateTime, std::string> offer;
    server.Run([&](World& world) {
      const auto* row = world.Master().Find(&Varek::Data::Mst::ItemShopMstRecord::itemShopMstId, 7);
      offer = {row->endTime, world.Master().Mark()};
    });
    return offer;
  };
  const auto first = read();
  DeviceClock::Set(DateTime(2026, 12, 28, 16));  // it is the 29th in Japan
  EXPECT_TRUE(WaitOnTheWall([&] { return read().first != first.first; }));
  EXPECT_EQ(read(), std::pair(DateTime(2026, 12, 31, 23, 59, 59), first.second));  // nobody is sent to the title for it
  DeviceClock::Set({});
}

struct WorldClockTest : StandinFixture {};

TEST_F(WorldClockTest, NeverGoesBackAndTakesTheOffersAlong) {
  server.Run([](World& world) {
    const DateTime before = world.Now();
    WorldClock::SetAhead(world, "14");
    WorldClock::SetAhead(world, before);
    // The step back to the earlier time had no effect. Ten minutes allow for the time that passes
    // meanwhile.
    EXPECT_GE(world.Now(), before.AddDays(14));
    EXPECT_LT(world.Now(), before.AddDays(14).AddMinutes(10));

    // The shooting gallery is open for 28 days from whenever the game is played.
    MasterData master(DataFolders::Package() + "/standin/data/tables");
    const auto* gallery = master.Find(&Varek::Data::Mst::BannerMstRecord::bannerMstId, 91);
    EXPECT_GT(gallery->endTime, world.Now().AddDays(27));

    // As in the next run, which begins by the kept world.
    const Json kept = world.Write();
    world.Read(kept);
    WorldClock::GoOn(world);
    EXPECT_GE(world.Now(), before.AddDays(14));
    // After a reset, GoOn has no fourteen days to keep and the world is back at the present date.
    world.Reset();
    WorldClock::GoOn(world);
    EXPECT_LT(world.Now(), before.AddDays(1));
  });
}

}  // namespace Standin
