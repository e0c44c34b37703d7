#pragma once
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Controller::Museum {

// What the screen "MuseumMainStory" is opened with: an arc, and the story that was just read, if any.
struct MuseumMainStoryInitialData {
  int questStageMstId{}, questAreaMstId{}, characterUniqueId{};
  QuestMapGroupType questMapGroupType{};
  int storyIndex{};
};

}  // namespace Varek::Controller::Museum

namespace Varek {
using Controller::Museum::MuseumMainStoryInitialData;
}  // namespace Varek
