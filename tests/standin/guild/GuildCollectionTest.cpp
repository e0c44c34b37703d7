/*
 * Checks the weekly collection: the points counted for a player and for the guild, the rewards
 * they reach, and what a change of guild or a new week does to them. The tests set the world's
 * clock and add points with CountCollected, or let the members of a sample guild gather their own.
 * CollectionOf then reads the week that lies the given number of weeks back, 0 being the current
 * one.
 */
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/net/my_page/MyPageApi.h"
#include "standin/guild/Departure.h"
#include "standin/guild/GuildCollections.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Net::Http::MyPage::MyPageApi;

constexpr int market = 4, silverKey = 101;

TEST_F(StandinFixture, AChangeOfGuildsKeepsTheGuildsRewardsBackAndAWeekStartsAnew) {
  LogIn();
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    const auto guildRewards = [&] {
      const auto rewards = CollectionOf(ann, 0).guildRewardList;
      return std::ranges::count(rewards, true, &GuildEventRewardDataRecord::isClear);
    };
    const int first = FoundGuild(ann, "Larks").Id();
    CountCollected(ann, market, silverKey, 150);
    EXPECT_EQ(guildRewards(), 1);
    EXPECT_EQ(CollectionOf(ann, 0).guildTotalPoint, 150);

    Dissolve(world, first);
    EXPECT_EQ(CollectionOf(ann, 0).guildTotalPoint, 0);
    Player& bea = world.FindOrAdd("bea");
    Admit(world, FoundGuild(ann, "Owls"), bea.account.userId);
    CountCollected(bea, market, silverKey, 300);
    CountCollected(ann, market, silverKey, 19);
    // The new guild stands at 319 with bea's 300, yet ann has brought it just 19 and gets nothing
    // new. The 150 from her former guild don't help; her twentieth point here does.
    EXPECT_EQ(guildRewards(), 1);
    CountCollected(ann, market, silverKey, 1);
    EXPECT_EQ(guildRewards(), 2);

    world.SetNow(world.Now().AddDays(7));
    EXPECT_EQ(CollectionOf(ann, 0).userTotalPoint, 0);
    // 150 + 19 + 1: her own points outlast the change of guilds, unlike the guild's total.
    EXPECT_EQ(CollectionOf(ann, 1).userTotalPoint, 170);
  });
}

// Who came brought a whole week's keys along, and took them away again.
TEST_F(StandinFixture, ACollectionStaysAsItIsWhenPlayersComeAndGo) {
  server.Run([](World& world) {
    const DateTime sunday(2026, 12, 27, 12);
    world.SetNow(sunday);
    Player &ann = world.FindOrAdd("ann"), &bea = world.FindOrAdd("bea");
    FoundGuild(ann, "Finches");
    StoredGuild &finches = *GuildOf(ann), &openDoor = RequireGuild(world, 2);
    Admit(world, openDoor, bea.account.userId);
    const auto move = [&](StoredGuild& from, StoredGuild& to) {
      // Goes through a copy, because parting takes members out of the list being read. Ann and bea
      // are players the world can find, so they stay where they are.
      for (const auto& member : std::vector(from.members)) {
        if (world.Find(member.userId)) continue;
        Part(world, from, member.userId);
        Admit(world, to, member.userId);
      }
    };
    // Of both guilds, in this week and the last.
    const auto totals = [&] {
      std::vector<int> all;
      for (Player* player : {&ann, &bea})
        for (const int weeksAgo : {0, 1}) all.push_back(CollectionOf(*player, weeksAgo).guildTotalPoint);
      return all;
    };
    const auto before = totals();
    EXPECT_THAT(before, testing::ElementsAre(0, 0, testing::Gt(0), testing::Gt(0)));
    move(openDoor, finches);
    EXPECT_EQ(totals(), before);

    world.SetNow(sunday.AddDays(1));
    const auto later = totals();
    // The newcomers gathered for the Finches from Sunday noon on, so both of ann's weeks count
    // something. Bea's guild has nobody left to gather, and its last week stopped at Sunday's
    // figure, before[2].
    EXPECT_THAT(later, testing::ElementsAre(testing::Gt(0), testing::Gt(0), 0, before[2]));
    move(finches, openDoor);
    EXPECT_EQ(totals(), later);
  });
}

// They used to wait until somebody opened the event's page, and were lost a week later.
TEST_F(StandinFixture, WhatACollectionHasReachedLiesAmongThePresentsByItself) {
  server.Run([](World& world) {
    const DateTime monday(2026, 12, 28);
    world.SetNow(monday.AddDays(-2));
    Player &ann = world.FindOrAdd("ann"), &bea = world.FindOrAdd("bea");
    const auto presents = [](Player& player) {
      return std::ranges::count_if(PresentsOf(player), [](const auto& present) {
        return present.comment == "From the guild's collection" || present.comment == "For your finds of the week";
      });
    };
    const auto visitHome = [](Player& player) {
      Handler::Find(MyPageApi::GetMyPageInfo.url)->Answer(Pack(Korvo::BriscEmptyReq()), player);
    };
    CountCollected(ann, market, silverKey, 20);
    EXPECT_EQ(presents(ann), 2);

    StoredGuild& guild = *FindGuild(world, 2);
    Admit(world, guild, ann.account.userId);
    // Ten minutes into Monday the old week is closed: ann was in the guild before it ended, while
    // bea joins after.
    world.SetNow(monday.AddMinutes(10));
    Admit(world, guild, bea.account.userId);
    visitHome(ann);
    visitHome(bea);
    const auto& reached = CollectionOf(ann, 1).guildRewardList;
    EXPECT_EQ(presents(ann), 2 + std::ranges::count(reached, true, &GuildEventRewardDataRecord::isClear));
    EXPECT_GT(presents(ann), 2);
    EXPECT_EQ(presents(bea), 0) << "who has only just joined";
  });
}

TEST_F(StandinFixture, OnlyEventsThatCountForTheCollectionLeadToIt) {
  server.Run([](World& world) {
    MasterData& master = world.Master();
    const auto& collection = master.All<GuildCollectionMstRecord>().at(0);
    for (const auto& area : master.All<VarekQuestAreaMstRecord>()) {
      // Areas without a running schedule are skipped. For the rest, a link on the map and a place
      // in the collection's list must go together, in both directions.
      if (!RunningSchedule(world, area.questAreaMstId)) continue;
      const auto* map = master.Find(&VarekQuestMapMstRecord::questMapMstId, area.questMapMstId);
      const bool counts = std::ranges::count(collection.questAreaMstIds, area.questAreaMstId);
      EXPECT_EQ(!map->announceUrl.empty(), counts) << area.name;
    }
  });
}

}  // namespace Standin
