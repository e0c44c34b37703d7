#include "standin/guild/GuildCollections.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

constexpr int market = 4, silverKey = 101;

TEST_F(StandinFixture, AChangeOfGuildsKeepsTheGuildsRewardsBackAndAWeekStartsAnew) {
  LogIn();
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    const auto guildRewards = [&] {
      const auto rewards = CollectionOf(ann, 0).guildRewardList;
      return std::ranges::count(rewards, true, &Varek::GuildEventRewardDataRecord::isClear);
    };
    const int first = FoundGuild(ann, "Larks").Id();
    CountCollected(ann, market, silverKey, 150);
    EXPECT_EQ(guildRewards(), 1);
    EXPECT_EQ(CollectionOf(ann, 0).guildTotalPoint, 150);

    Dissolve(world, first);
    EXPECT_EQ(CollectionOf(ann, 0).guildTotalPoint, 0);
    FoundGuild(ann, "Owls");
    CountCollected(ann, market, silverKey, 700);
    EXPECT_EQ(CollectionOf(ann, 0).userTotalPoint, 850);
    EXPECT_EQ(guildRewards(), 1);
    CountCollected(ann, market, silverKey, collectedAfterChange);
    EXPECT_EQ(guildRewards(), 5);

    world.SetNow(world.Now().AddDays(7));
    EXPECT_EQ(CollectionOf(ann, 0).userTotalPoint, 0);
    EXPECT_EQ(CollectionOf(ann, 1).userTotalPoint, 850 + collectedAfterChange);
  });
}

TEST_F(StandinFixture, OnlyEventsThatCountForTheCollectionLeadToIt) {
  server.Run([](World& world) {
    MasterData& master = world.Master();
    const auto& collection = master.All<GuildCollectionMstRecord>().at(0);
    for (const auto& area : master.All<VarekQuestAreaMstRecord>()) {
      const auto* schedule = RunningSchedule(world, area.questAreaMstId);
      if (!schedule) continue;
      const auto* map = master.Find(&VarekQuestMapMstRecord::questMapMstId, area.questMapMstId);
      const bool counts = std::ranges::count(collection.questAreaMstIds, area.questAreaMstId);
      EXPECT_EQ(!map->announceUrl.empty(), counts) << area.name;
      EXPECT_EQ(schedule->announceMstId == collection.announceMstId, counts) << area.name;
    }
  });
}

}  // namespace Standin
