/*
 * Books the stamina and experience that cleaning yields into the shared run data and checks the
 * cap on stamina and the rank-ups. Each booking changes the one CleanDataManager, so later calls
 * in a test build on the earlier ones.
 */
#include "game/data/clean/CleanDataManager.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/user/UserConfigValue.h"
#include "game/manager/clean/CleanGains.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Manager::Clean {

struct CleanGainsTest : TablesFixture {
  CleanDataManager& run = CleanDataManager::Instance();

  CleanGainsTest() {
    // With 3 here and a maxAp of 30, stamina may be refilled up to 90.
    StoredValueBase::SetValue(Data::User::UserConfigValue{.staminaOverRecover = 3});
    run.CleanData =
        MakePtr<CleanDataValue>(CleanDataValue{.currentAp = 10, .currentExp = 95, .levelUpExp = 100, .maxAp = 30});
    run.CleanWaveGainData = MakePtr<CleanWaveGainDataValue>();
    run.level = 7;
  }
  // The run is a singleton, so whatever stayed in it would reach the next test.
  ~CleanGainsTest() override { run.Clear(); }
};

TEST_F(CleanGainsTest, StaminaEndsAtTheMostThatItMayBeRefilledTo) {
  EXPECT_EQ(CleanGains::GetStaminaPoint(10, 30, 5), 5);
  // The limit is 30 * 3 = 90, so from 88 there is room for 2 of the 5 points.
  EXPECT_EQ(CleanGains::GetStaminaPoint(88, 30, 5), 2);
  EXPECT_EQ(CleanGains::GetStaminaPoint(95, 30, 5), 0);
  run.CleanData->currentAp = 90;
  const auto gains = CleanGains::Book(5, 1);
  EXPECT_EQ(gains.ap, 0);
  EXPECT_EQ(gains.exp, 1);
  EXPECT_EQ(run.CleanWaveGainData->gainEnemyDown, 1);
}

// The second one once began at the player's old rank again, and a rank without a row ended the blow.
TEST_F(CleanGainsTest, EachRankUpCountsOnFromTheLastUpToTheEndOfTheMasters) {
  // 95 + 14 passes the 100 of level 7 and leaves 9, so 9 + 5 passes the 10 of level 8. Level 9 has
  // no row: it reports 0 as its exp, and the refill stays at the 32 of the last row.
  Store<Data::Mst::UserLevelupMstRecord>({{.level = 8, .levelupExp = 10, .maxStamina = 32}});
  const auto first = CleanGains::Book(1, 14).rankUp, second = CleanGains::Book(1, 5).rankUp;
  ASSERT_TRUE(first && second);
  EXPECT_EQ(first->level, 8);
  EXPECT_EQ(first->exp, 10);
  EXPECT_EQ(second->level, 9);
  EXPECT_EQ(second->exp, 0);
  EXPECT_EQ(run.CleanData->currentAp, 10 + 1 + 32 + 1 + 32);
  const auto atTheEnd = CleanGains::Book(1, 50);
  EXPECT_EQ(atTheEnd.exp, 0);
  EXPECT_FALSE(atTheEnd.rankUp);
}

}  // namespace Varek::Manager::Clean
