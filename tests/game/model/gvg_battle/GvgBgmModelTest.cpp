/*
 * Checks which music plays for the seconds left in a battle, when it changes, and which sound
 * sheets aren't needed for a given set. Rows are stored out of order on purpose, since a plan has
 * to sort its sections by time.
 */
#include <gmock/gmock.h>

#include "game/model/gvg_battle/GvgBgmModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::GvgBattle {
namespace {

using Data::Mst::GvgBgmMstRecord;
using testing::ElementsAre;

struct GvgBgmTest : TablesFixture {};

void StoreMusic(std::vector<std::tuple<int, const char*, GvgBgmModel::Role, int>> rows) {
  int id = 0;
  for (const auto& [set, sheet, role, second] : rows)
    Rdb::Instance().RegistrationDataAtLocalDB(GvgBgmMstRecord{
        .gvgBgmMstId = ++id, .uniqueId = set, .queueSheetName = sheet, .statusType = role, .sectionSecond = second});
}

TEST_F(GvgBgmTest, TheMusicFollowsTheTimeThatIsLeft) {
  using enum GvgBgmModel::Role;
  StoreMusic({{1, "c", normalNum, 600},
              {1, "a", normalNum, 1200},
              {1, "b", normalNum, 900},
              {1, "final", finalNum, 180},
              {1, "a", siegeNum, 0}});
  const GvgBgmModel plan = GvgBgmMstModelRepository::GetDefaultModel();
  EXPECT_TRUE(plan.IsPlayEveBgm(1200.5));
  // A section begins when the time left has fallen to its second, so at 601 the one from 900 still
  // plays and at 600 the next takes over.
  EXPECT_EQ(plan.GetNowBgm(601)->sectionSecond, 900);
  EXPECT_EQ(plan.GetNowBgm(600)->sectionSecond, 600);
  EXPECT_TRUE(plan.ChangeCheck(601, 600));
  EXPECT_FALSE(plan.ChangeCheck(600, 599));
  EXPECT_TRUE(plan.ChangeCheck(181, 180));
  // At 500 the section from 600 plays, and those from 1200 and 900 lie before it.
  EXPECT_EQ(plan.BeforeNormaList(500).size(), 2);
  EXPECT_THAT(plan.GetAllQueueSheetNames(), ElementsAre("a", "b", "c", "final"));
  EXPECT_FALSE(GvgBgmMstModelRepository::GetByUniqueId(9).IsPlayFinalBgm(0));
}

TEST_F(GvgBgmTest, ASheetThatANeededSetSharesIsNeeded) {
  constexpr auto eve = GvgBgmModel::eveNum;
  StoreMusic({{3, "always", eve, 0},
              {4, "always", eve, 0},
              {4, "other day", eve, 0},
              {4, "today", eve, 0},
              {5, "today", eve, 0}});
  // Set 5 needs "today", and set 3 counts as needed without being asked for, which keeps "always".
  // Of set 4 only the sheet that neither shares is left.
  EXPECT_THAT(GvgBgmMstModelRepository::QueueSheetNamesOf(GvgBgmMstModelRepository::GetNotRequireList(5)),
              ElementsAre("other day"));
}

}  // namespace
}  // namespace Varek::Model::GvgBattle
