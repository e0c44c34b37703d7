#pragma once

namespace Varek::Data::QuestBattle {

// Where the server sends a player whose battle has ended without a win.
enum class FailureType {
  None,
  BackToStageMenu,
  ToScenarioScene,
  ToRaidEncountTop,
  ToJoin,
  ToQuestUnitStandByAsCreateBattle,
  ToResult = 8
};

}  // namespace Varek::Data::QuestBattle

namespace Varek {
using Data::QuestBattle::FailureType;
}  // namespace Varek
