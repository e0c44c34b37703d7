#pragma once
#include "game/Varek.h"

namespace Varek::Manager::QuestBattle {

// What the tutorial battle is opened with.
struct QuestTutorialInitData {
  int characterMstId = 1, questStageMstId = 1;
};

}  // namespace Varek::Manager::QuestBattle
