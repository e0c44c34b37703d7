/*
 * Builds one story arc out of master rows and checks which chapters, characters and stories the
 * museum offers for it. An arc has areas as chapters, areas have stages, and stages have
 * scenarios. A list of won stages then decides what is open. All tables are stored by the
 * fixture's constructor, and each test merely chooses the won stages.
 */
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/model/museum/MuseumStories.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::Museum {
namespace {

using namespace Data::Mst;
using testing::ElementsAre;

// The fifth arc: character 1 has two chapters and shares the last one with 20, who has a story of his own elsewhere.
struct MuseumStoriesTest : TablesFixture {
  MuseumStoriesTest() {
    Store<VarekQuestMapMstRecord>({{.questMapMstId = 5, .mapGroup = 5, .mapGroupLv = 1}});
    Store<VarekQuestAreaMstRecord>({{.questAreaMstId = 51, .questMapMstId = 5},
                                    {.questAreaMstId = 52, .questMapMstId = 5},
                                    {.questAreaMstId = 59, .questMapMstId = 5},
                                    {.questAreaMstId = 60, .questMapMstId = 5, .isComingSoon = true}});
    // The counter lives in the lambda, so the rows get ids 1 to 5 in the order in which they are
    // written below.
    auto place = [id = 0](int character, int no, int area) mutable {
      return VarekQuestAreaGroupMstRecord{.questAreaGroupMstId = ++id,
                                          .questMapMstId = 5,
                                          .characterUniqueId = character,
                                          .characterOrderNo = character,
                                          .questAreaNo = no,
                                          .questAreaMstId = area};
    };
    Store<VarekQuestAreaGroupMstRecord>(
        {place(1, 1, 51), place(1, 2, 52), place(2, 1, 60), place(20, 1, 52), place(20, 5, 59)});
    Store<QuestStageMstRecord>({{.questStageMstId = 511, .questAreaMstId = 51, .name = "Gate"},
                                {.questStageMstId = 512, .questAreaMstId = 51, .name = "Yard"},
                                {.questStageMstId = 513, .questAreaMstId = 51, .name = "Tower"},
                                {.questStageMstId = 521, .questAreaMstId = 52, .name = "Well"}});
    // Both indexes are derived from the id, so a story's index in the tests tells its scenario: 50
    // and 51 both belong to scenario 5.
    const auto entry = [](int id, int stage, int type, int when) {
      return VarekQuestScenarioMstRecord{.questScenarioMstId = id,
                                         .questStageMstId = stage,
                                         .matchQuestStoryIndex = id * 10,
                                         .otherQuestStoryIndex = id * 10 + 1,
                                         .scenarioType = type,
                                         .viewType = when};
    };
    Store<VarekQuestScenarioMstRecord>({entry(1, 511, 2, 1), entry(2, 511, 3, 2), entry(3, 511, 2, 1),
                                        entry(4, 512, 2, 1), entry(5, 513, 1, 2), entry(6, 521, 2, 1)});
  }
  // Looks the arc up in the tables, so it needs the rows from the constructor.
  static MuseumStories With(std::vector<int> won) {
    return {QuestOutBattle::VarekQuestMapMstModelRepository::GetByQuestMapMstId(5), std::move(won)};
  }
};

TEST_F(MuseumStoriesTest, EachCharacterHasFiveChaptersAtLeast) {
  const auto stories = With({521});
  // Own chapters come first, zeros fill the places up to the fourth, and the shared chapter 59 is
  // the fifth.
  EXPECT_THAT(stories.ChaptersOf(1), ElementsAre(51, 52, 0, 0, 59));
  EXPECT_THAT(stories.ChaptersOf(20), ElementsAre(52, 59, 0, 0, 0));  // not twice
  // 521 is a stage of area 52. No stage of 51 has been won and 59 has no stages, so only 52 is
  // open.
  EXPECT_THAT(stories.OpenChaptersOf(1), ElementsAre(52));
  const auto characters = stories.Characters();  // without who comes soon, and who has nothing to tell in this arc
  ASSERT_EQ(characters.size(), 1);
  EXPECT_EQ(characters[0]->characterUniqueId, 1);
}

TEST_F(MuseumStoriesTest, OnlyStoriesOfWonStagesAreReachedAlsoWithAGap) {
  // Stage 512 is left out between 511 and 513: its story 40 is listed but not reached, and the
  // later ones are reached all the same.
  const auto stories = With({511, 513, 521});
  std::vector<std::pair<int, bool>> chapter;
  for (const auto& story : stories.StoriesOf(51)) chapter.emplace_back(story.storyIndex, story.isReached);
  // Scenario 3 has the same stage, type and view type as scenario 1 and is not listed again.
  // Scenario 5, the only one of type 1, gives two entries, 50 and 51.
  EXPECT_THAT(chapter, ElementsAre(std::pair(10, true), std::pair(20, true), std::pair(40, false), std::pair(50, true),
                                   std::pair(51, true)));
  // The second entry of scenario 5 has no scenario to play, hence the id 0.
  EXPECT_EQ(stories.StoriesOf(51).back().questScenarioMstId, 0);
  // Runs through all chapters of the character. Scenario 4 is missing because it isn't reached,
  // and the entry with id 0 because there is nothing to read.
  EXPECT_THAT(stories.ReadingListOf(1), ElementsAre(1, 2, 5, 6));
}

}  // namespace
}  // namespace Varek::Model::Museum
