#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::SpaceStarwisps {

// The stages that are played as a shooting game.
struct SpaceStarwispsConfigValue : StoredValueBase {
  std::vector<int> targetQuestStageMstIdList;
  std::vector<int> infiniteShootingQuestStageMstIdList;  // those without an end

  RECORD(SpaceStarwispsConfigValue, targetQuestStageMstIdList, infiniteShootingQuestStageMstIdList)
};

}  // namespace Varek::Data::SpaceStarwisps
