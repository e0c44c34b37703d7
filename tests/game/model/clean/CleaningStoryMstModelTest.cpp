/*
 * Checks that cleaning lines written for one job replace the general lines of its character, and
 * that other jobs of that character still get the general ones.
 */
#include "game/model/clean/CleaningStoryMstModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::Clean {

struct CleaningStoryTest : TablesFixture {};

TEST_F(CleaningStoryTest, AJobsOwnLinesTakeThePlaceOfTheCharacters) {
  Rdb::Instance().RegistrationDataAtLocalDB(std::vector<Data::Mst::CleaningStoryMstRecord>{
      {.cleaningStoryMstId = 1, .characterUniqueId = 1},
      {.cleaningStoryMstId = 2, .characterUniqueId = 1, .refineCharacterMstId = 1200},
      {.cleaningStoryMstId = 3, .characterUniqueId = 2}});
  for (const auto& [job, id] : {std::pair{1200, 2}, {1201, 1}}) {
    const auto lines = CleaningStoryMstModelRepository::GetById(1, job);
    ASSERT_EQ(lines.size(), 1);
    EXPECT_EQ(lines.front()->cleaningStoryMstId, id);
  }
}

}  // namespace Varek::Model::Clean
