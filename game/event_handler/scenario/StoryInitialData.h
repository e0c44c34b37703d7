#pragma once
#include <vector>

#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

// What the screens "Scenario" and "Poem" are opened with. A poem has no parts and no tutorial, and introduces no area.
namespace Varek::Controller::Scenario {

// Where a story after a battle leads.
enum class PostTransitionScene { Result, QuestStageMenu };

// Before a battle, and in the museum.
struct StoryInitialPreData {
  QuestViewType questViewType = QuestViewType::Pre;
  int storyIndex{}, questStageMstId{}, deckDataId{}, questDataId{};
  bool isTutorial{}, isMuseum{};
  int storyNo{};
  std::vector<int> questScenarioMstIdList;  // the museum's, to turn through
  int characterUniqueId{}, museumListIndex{};
};

struct StoryInitialPostData {
  QuestViewType questViewType = QuestViewType::Post;
  int storyIndex{}, questStageMstId{}, deckDataId{}, questDataId{};
  bool isTutorial{};
  int storyNo{};
  PostTransitionScene postTransitionScene{};
};

struct StoryInitialAreaIntroductionData {
  QuestViewType questViewType = QuestViewType::AreaIntroduction;
  int questAreaMstId{};
  bool questAreaIsEventArea{};
  int storyIndex{}, storyNo{};
};

}  // namespace Varek::Controller::Scenario

namespace Varek {
using Controller::Scenario::PostTransitionScene;
using Controller::Scenario::StoryInitialAreaIntroductionData;
using Controller::Scenario::StoryInitialPostData;
using Controller::Scenario::StoryInitialPreData;
}  // namespace Varek
