#pragma once
#include <string>
#include <vector>

#include "game/model/quest_out_battle/area/QuestMapMstModels.h"

namespace Varek::Model::Museum {

using QuestOutBattle::QuestMapGroupType;
using QuestOutBattle::QuestScenarioType;

// An arc of the main story as the museum tells it: by its characters, each with chapters, in these the stories before
// and after the battles. Open is a chapter of which the player has won a stage; he has reached the stories of those.
class MuseumStories {
 public:
  struct Story {
    std::string name;
    QuestScenarioType type{};  // Scenario, Poem, or None: it leads nowhere
    int storyIndex{}, questStageMstId{};
    int questScenarioMstId{};  // 0: what another character would have read, which is in no reading list
    bool isReached{};
  };

  MuseumStories() = default;
  MuseumStories(const QuestOutBattle::VarekQuestMapMstModel& map, std::vector<int> wonQuestStageMstIds);

  std::vector<QuestOutBattle::VarekQuestAreaGroupMstModel> Characters() const;  // the first chapter of each
  // Of who has less than five, the last is the one that all share; 0 stands for a chapter that there isn't.
  std::vector<int> ChaptersOf(int characterUniqueId) const;
  std::vector<int> OpenChaptersOf(int characterUniqueId) const;
  std::vector<Story> StoriesOf(int questAreaMstId) const;
  // All that the player can turn through, chapter by chapter, by their questScenarioMstId.
  std::vector<int> ReadingListOf(int characterUniqueId) const;

 private:
  bool IsWon(int questStageMstId) const;

  int questMapMstId{};
  QuestMapGroupType questMapGroupType{};
  std::vector<int> wonQuestStageMstIds;
};

}  // namespace Varek::Model::Museum

namespace Varek {
using Model::Museum::MuseumStories;
}
