#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::ControllerExtension::QuestOutBattle {

// The stage that the player has last opened a battle of, which lists scroll to. The chat has a value of the same name.
struct LatestQuestStageMstIdValue : StoredValueBase {
  int questStageMstId{};

  RECORD(LatestQuestStageMstIdValue, questStageMstId)
};

// The last stage that an event's map has shown as new.
struct LastQuestStageMstIdForNewEffect : StoredValueBase {
  int questStageMstId{};

  RECORD(LastQuestStageMstIdForNewEffect, questStageMstId)
};

}  // namespace Varek::ControllerExtension::QuestOutBattle
