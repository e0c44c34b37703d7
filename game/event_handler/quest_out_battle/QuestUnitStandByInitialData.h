#pragma once
#include <optional>

#include "common/manager/sound/SoundPlayData.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Controller::QuestOutBattle {

// The battle that the player prepares for. To join one:
//
//   {.questStageMstId = stage, .questStartType = QuestStartType::JoinBattle, .battleNum = number, .questDataId = id}
struct QuestUnitStandByInitialData {
  int questStageMstId{};  // below 1: that of the stored selection
  QuestStartType questStartType = QuestStartType::CreateBattle;
  int battleNum{}, questDataId{};
  bool isEventQuest{};
  int selectedDeckIndex = -1;  // the deck of the last quest
  bool showDeckDetail{};
  std::optional<float> anchoredScrollPositionX;  // of the event map behind, which gets it back
  std::optional<SoundPlayData> overrideBgmData;  // in place of the area's music
  bool muteBgm{};
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::QuestUnitStandByInitialData;
}  // namespace Varek
