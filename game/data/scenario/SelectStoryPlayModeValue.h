#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/quest_out_battle/QuestStoryTypes.h"

namespace Varek::Data::Scenario {

// Whether the player sees stories as scenes or reads them as poems, where a stage leaves the choice.
struct SelectStoryPlayModeValue : StoredValueBase {
  Model::QuestOutBattle::QuestStoryType selectedPlayMode{};

  RECORD(SelectStoryPlayModeValue, selectedPlayMode)
};

}  // namespace Varek::Data::Scenario
