#pragma once
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/net/config/QuestSections.h"

namespace Varek::Controller::QuestBattle {

// What "QuestBattleController", "GveBattleController" and "PelqQuestBattleController" are opened with. The battle has
// been created or joined before; with the start type None, for developers, the screen creates it itself.
struct QuestBattleInitialData {
  QuestStartType questStartType = QuestStartType::None;
  int questStageMstId = 1;
  bool isAutoLap{};
};

// For "PigQuestBattleController".
struct QuestBattlePigInitialData : QuestBattleInitialData {
  Net::Http::Config::PigStageConfig pigStageConfig;
};

}  // namespace Varek::Controller::QuestBattle

namespace Varek {
using Controller::QuestBattle::QuestBattleInitialData;
using Controller::QuestBattle::QuestBattlePigInitialData;
}  // namespace Varek
