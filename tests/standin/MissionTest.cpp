#include "common/data/Rdb.h"
#include "game/model/mission/MissionDataModel.h"
#include "game/model/mission/MissionMstModel.h"
#include "game/net/mission/MissionApi.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/Deeds.h"
#include "standin/player/Missions.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Purse.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Data::Mission::MissionDataRecord;
using Engine::TimeSpan;

class MissionTest : public StandinFixture {
 protected:
  MissionTest() { LogIn(); }

  // Looks ann up afresh for each action, so she has to be logged in before, and a reference to her
  // should not leave the callback.
  void OnServer(const std::function<void(Player&)>& action) {
    server.Run([&](World& world) { action(*world.Find("ann")); });
  }
  // A missing row gives a default record, so a missionMstId or count of 0 can also mean that the
  // mission isn't listed at all. Steps of a chain share their missionUniqueId, and the
  // missionMstId tells which of them is current.
  MissionDataRecord RowOf(int missionUniqueId) {
    MissionDataRecord found;
    OnServer([&](Player& ann) {
      for (const auto& row : MissionDataOf(ann))
        if (row.missionUniqueId == missionUniqueId) found = row;
    });
    return found;
  }
  // Not a mere question: when it returns true, the rewards have been given. Only an ApiError
  // counts as a refusal; other exceptions pass through and fail the test.
  bool IsReceived(const std::vector<int>& missionMstIds) {
    bool isReceived = false;
    OnServer([&](Player& ann) {
      try {
        ReceiveMissionRewards(ann, missionMstIds);
        isReceived = true;
      } catch (const ApiError&) {
      }
    });
    return isReceived;
  }
};

TEST_F(MissionTest, StepsOfAChainFollowOneAnotherAndAreRewardedOnce) {
  constexpr int chain = 1, firstLamp = 1, gatehouse = 2;
  EXPECT_EQ(RowOf(chain).missionMstId, firstLamp);
  EXPECT_FALSE(IsReceived({firstLamp}));
  OnServer([](Player& ann) {
    CountDeed(ann, Deed::questEnd, 2);  // another stage
    CountDeed(ann, Deed::questEnd, 1);
    CountDeed(ann, Deed::questEnd, 3);  // the next step's, ahead of its turn
  });
  EXPECT_EQ(RowOf(chain).count, 1);
  // One bad entry refuses the whole request, be it a duplicate or a step whose turn has not come.
  // That nothing was given is shown by the single request after these, which still succeeds.
  EXPECT_FALSE(IsReceived({firstLamp, firstLamp}));
  EXPECT_FALSE(IsReceived({firstLamp, gatehouse}));
  EXPECT_TRUE(IsReceived({firstLamp}));
  EXPECT_FALSE(IsReceived({firstLamp}));
  EXPECT_EQ(RowOf(chain).missionMstId, gatehouse);
  // The win of stage 3 was counted while the first step was still current, and yet it completes
  // this one.
  EXPECT_TRUE(IsReceived({gatehouse}));
}

TEST_F(MissionTest, DailyOnesBeginAnewAtMidnightInJapan) {
  constexpr int threeQuests = 11;
  server.Run([](World& world) { world.SetNow({2026, 12, 26, 23, 59}); });
  // The last argument is how many times the deed was done, here three wins of stage 1 a minute
  // before the day ends.
  OnServer([](Player& ann) { CountDeed(ann, Deed::questEnd, 1, 3); });
  EXPECT_TRUE(IsReceived({threeQuests}));
  OnServer([](Player& ann) { EXPECT_EQ(ann.All<GemTransaction>().back().reason, "Win three quests"); });
  EXPECT_EQ(RowOf(threeQuests).status, static_cast<int>(Model::Mission::MissionDataStatus::allClear));
  server.Run([](World& world) { world.SetNow({2026, 12, 27, 0, 1}); });
  // Two minutes later the row is there for the new day with neither its status nor its count of 3.
  EXPECT_EQ(RowOf(threeQuests).status, 0);
  EXPECT_EQ(RowOf(threeQuests).count, 0);
}

// Half done, they would stand there for ten days.
TEST_F(MissionTest, ThoseOfTheColosseumDaysRestBetweenThem) {
  constexpr int battles = 25;
  // Looks at noon of a day of the season, well away from the change of days at midnight.
  const auto seeOn = [&](int dayOfSeason) {
    server.Run([&](World& world) { world.SetNow(SeasonDay(world, dayOfSeason).AddHours(12)); });
    return RowOf(battles).count;
  };
  OnServer([](Player& ann) { CountDeed(ann, Deed::gvgParticipating, 1); });
  EXPECT_EQ(seeOn(12), 0);
  // The battle was counted before day 12, when the count reads 0, and is back on day 13: the
  // mission was hidden, not reset.
  EXPECT_EQ(seeOn(13), 1);
  OnServer([](Player& ann) { CountDeed(ann, Deed::gvgParticipating, 1); });
  EXPECT_EQ(seeOn(15), 2) << "its reward waits";
}

TEST_F(MissionTest, WhatWasEarnedWithAMissionThatHasEndedComesAsAPresent) {
  constexpr int threeQuests = 11, draw = 12, firstWeek = 24;
  // A present carries no mission id here, so it is recognised by its comment, which equals the
  // mission's title.
  const auto presentsOf = [&](int missionMstId) {
    int64_t count = 0;
    OnServer([&](Player& ann) {
      const auto* mission = ann.world.Master().Find(&Data::Mst::MissionMstRecord::missionMstId, missionMstId);
      count = std::ranges::count(PresentsOf(ann), mission->title, &Data::PresentBox::PresentBoxDataRecord::comment);
    });
    return count;
  };
  OnServer([](Player& ann) {
    CountDeed(ann, Deed::gacha);
    CountDeed(ann, Deed::questEnd, 1, 10);
  });
  // Received in time, so this one must not turn up as a present later, unlike the three quests
  // that are done but left.
  EXPECT_TRUE(IsReceived({draw}));
  server.Run([](World& world) { world.SetNow(world.Now().AddDays(3)); });
  OnServer([](Player& ann) {
    CountDeed(ann, Deed::gacha);  // before anybody asks for missions
    try {
      ReceiveMissionRewards(ann, {threeQuests});
      ADD_FAILURE() << "given twice";
    } catch (const ApiError& refusal) {
      EXPECT_THAT(refusal.what(), testing::HasSubstr("in your present box"));
    }
  });
  // The draw counted after the three days belongs to the new day, so the same mission can be
  // received a second time.
  EXPECT_TRUE(IsReceived({draw}));
  EXPECT_EQ(presentsOf(threeQuests), 1);
  EXPECT_EQ(presentsOf(draw), 0);
  EXPECT_EQ(presentsOf(firstWeek), 0);
  server.Run([](World& world) { world.SetNow(world.Now().AddDays(40)); });
  // The row itself doesn't matter. Asking for the missions makes those that have ended in the
  // meantime settle, which brings the first week's present but no second one for the three quests.
  RowOf(threeQuests);
  EXPECT_EQ(presentsOf(threeQuests), 1);
  EXPECT_EQ(presentsOf(firstWeek), 1);
}

TEST_F(MissionTest, ADayEndsWithAllStepsOfAChain) {
  constexpr int threeQuests = 11, draw = 12;
  OnServer([](Player& ann) {
    // Changes the master record in place, so that the draw becomes the second step of the chain
    // that the three quests begin. Both steps are then complete and unreceived when the day ends,
    // which makes two presents.
    auto& second = const_cast<Data::Mst::MissionMstRecord&>(
        *ann.world.Master().Find(&Data::Mst::MissionMstRecord::missionMstId, draw));
    second.missionUniqueId = threeQuests;
    second.missionUniquePriority = 2;
    CountDeed(ann, Deed::questEnd, 1, 3);
    CountDeed(ann, Deed::gacha);
    const size_t presents = PresentsOf(ann).size();
    ann.world.SetNow(ann.world.Now().AddDays(1));
    BeginMissionDay(ann);
    EXPECT_EQ(PresentsOf(ann).size(), presents + 2);
  });
}

TEST_F(MissionTest, AllOfTodaysAreDoneBeforeTheirRewardsAreReceived) {
  constexpr int first = 11, all = 15;
  OnServer([](Player& ann) {
    for (const Deed deed : {Deed::gacha, Deed::cleaningCount, Deed::nightmareSearchCount}) CountDeed(ann, deed);
  });
  // Three of the day's missions are complete and none is received, so completion alone is what
  // counts. The three quests are the one still lacking.
  EXPECT_EQ(RowOf(all).count, 3);
  EXPECT_FALSE(IsReceived({all}));
  OnServer([](Player& ann) { CountDeed(ann, Deed::questEnd, 1, 3); });
  EXPECT_TRUE(IsReceived({first, all}));
}

TEST_F(MissionTest, TheRankPicksOneOfTwins) {
  constexpr int chain = 7, belowRank20 = 7, fromRank20 = 8;
  OnServer([](Player& ann) { CountDeed(ann, Deed::sale); });
  EXPECT_EQ(RowOf(chain).missionMstId, belowRank20);
  // The sale was counted below rank 20. At 20 the other twin takes its place with that progress,
  // and the first can't be received, neither before nor after.
  OnServer([](Player& ann) { UserDataOf(ann).level = 20; });
  EXPECT_FALSE(IsReceived({belowRank20}));
  EXPECT_TRUE(IsReceived({fromRank20}));
  EXPECT_FALSE(IsReceived({belowRank20}));
}

TEST_F(MissionTest, WhatClientsDontShowCantBeReceived) {
  constexpr int regularAtCourt = 10, firstWeek = 24;
  OnServer([](Player& ann) { CountDeed(ann, Deed::questEnd, 5, 10); });
  EXPECT_FALSE(IsReceived({regularAtCourt}));  // its stage counts as not won yet
  OnServer([](Player& ann) { SetCleared(ann, {5}); });
  EXPECT_TRUE(IsReceived({regularAtCourt}));
  server.Run([](World& world) { world.SetNow(world.Now() + TimeSpan(8, 0, 0, 0)); });
  EXPECT_FALSE(IsReceived({firstWeek}));
  EXPECT_EQ(RowOf(firstWeek).missionMstId, 0);
}

// A guild mission without a local row was no reason to fetch them.
TEST_F(MissionTest, TheClientKeepsProgressAndReplacesStaleGuildMissions) {
  using namespace Model::Mission;
  const auto missions = MissionApi::GetMissionDataList();
  ASSERT_TRUE(StepUntil([&] { return missions->IsDone(); }));
  EXPECT_GT(MissionDataModelRepository::GetAll().size(), 10u);

  server.Run([](World& world) { Admit(world, RequireGuild(world, 2), world.Find("ann")->account.userId); });
  OnServer([](Player& ann) { CountDeed(ann, Deed::questEnd, 1, 4); });
  const auto fetch = [&] {
    const auto call = MissionApi::GetGuildMissionDataList();
    ASSERT_TRUE(StepUntil([&] { return call->IsDone(); }));
  };
  fetch();
  EXPECT_EQ(GuildMissionDataModelRepository::GetGuildMissionDataByMstId(1)->count, 4);
  // A copy, so that the local row changes only when it is registered.
  auto stale = *GuildMissionMstModelRepository::GetByGuildMissionMstId(1);
  stale.title = "Old";
  Rdb::Instance().RegistrationDataAtLocalDB(stale);
  fetch();
  EXPECT_EQ(GuildMissionMstModelRepository::GetByGuildMissionMstId(1)->title, "Old");
  // With the same num the local row is kept, old title and all. Once num differs from the
  // server's, the next fetch replaces the row.
  stale.num++;
  Rdb::Instance().RegistrationDataAtLocalDB(stale);
  fetch();
  EXPECT_NE(GuildMissionMstModelRepository::GetByGuildMissionMstId(1)->title, "Old");
}

}  // namespace Standin
