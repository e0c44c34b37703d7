#include "game/net/guild/GuildApi.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildEvents.h"
#include "standin/Ticker.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

class GuildLifeTest : public StandinFixture {
 protected:
  GuildLifeTest() {
    LogIn();
    server.Run([&](World& world) {
      world.SetNow(Engine::DateTime(2026, 12, 26, 12, 0));
      ann = world.Find("ann")->account.userId;
    });
  }
  // The server rests meanwhile.
  void Pass(Engine::TimeSpan time) {
    server.Run([&](World& world) {
      Ticker::RunAll(world);
      world.SetNow(world.Now() + time);
      Ticker::RunAll(world);
    });
  }
  int GuildIdOfAnn() {
    int id = 0;
    server.Run([&](World& world) { id = GuildOf(world, ann) ? GuildOf(world, ann)->Id() : 0; });
    return id;
  }

  int ann = 0;
};

TEST_F(GuildLifeTest, ARequestIsAnsweredOnceByConditionsAndRoom) {
  constexpr int fullHouse = 1, ashSweeps = 5;
  const Engine::TimeSpan minutes(0, minutesToDecide, 0);
  server.Run([&](World& world) { RequireGuild(world, fullHouse).applicants = {ann}; });
  Pass(minutes);
  EXPECT_EQ(GuildIdOfAnn(), 0);
  server.Run([&](World& world) {
    EXPECT_TRUE(RequireGuild(world, fullHouse).applicants.empty());
    RequireGuild(world, ashSweeps).applicants = {ann};
  });
  Pass(Engine::TimeSpan(0, minutesToDecide - 1, 0));
  EXPECT_EQ(GuildIdOfAnn(), 0);
  Pass(Engine::TimeSpan(0, 2, 0));
  EXPECT_EQ(GuildIdOfAnn(), ashSweeps);
}

TEST_F(GuildLifeTest, PlayersComeToAGuildThatRecruitsAndAnswerItsInvitations) {
  std::vector<int> alone;
  server.Run([&](World& world) {
    StoredGuild& guild = FoundGuild(*world.Find("ann"), "Finches");
    for (const auto& sample : world.Master().All<SamplePlayerRecord>())
      if (!GuildOf(world, sample.userId)) alone.push_back(sample.userId);
    guild.invited = {alone.at(0), alone.at(1)};
  });
  Pass(Engine::TimeSpan(3, 0, 0, 0));
  server.Run([&](World& world) {
    StoredGuild& guild = *GuildOf(world, ann);
    EXPECT_TRUE(guild.invited.empty());
    EXPECT_EQ(guild.members.size(), 2);
    EXPECT_EQ(guild.applicants.size(), 5);
    guild.applicants.clear();  // who has been turned down doesn't come back
  });
  Pass(Engine::TimeSpan(3, 0, 0, 0));
  server.Run([&](World& world) { EXPECT_EQ(GuildOf(world, ann)->applicants.size(), 2); });
}

TEST_F(GuildLifeTest, AMarkedMemberLeavesAfterTheNextBattle) {
  int member = 0;
  server.Run([&](World& world) {
    SeasonsOf(world);  // this morning's battle is over
    StoredGuild& guild = RequireGuild(world, 2);
    guild.members.back().isRemoveReservation = 1;
    member = guild.members.back().userId;
    world.SetNow(NextMatchOf(world, 2).startTime);
    SeasonsOf(world);
    EXPECT_TRUE(guild.FindMember(member));
  });
  Pass(Engine::TimeSpan(1, 0, 0, 0));
  server.Run([&](World& world) {
    SeasonsOf(world);
    EXPECT_FALSE(RequireGuild(world, 2).FindMember(member));
  });
}

}  // namespace Standin
