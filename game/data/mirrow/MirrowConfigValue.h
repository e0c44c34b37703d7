#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mirrow {

// The areas and the stage of the mirror quest.
struct MirrowConfigValue : StoredValueBase {
  int oneTimeQuestAreaMstId{}, loopQuestAreaMstId{}, normalQuestAreaMstId{}, hardQuestAreaMstId{},
      normalRewardQuestStageMstId{};

  RECORD(MirrowConfigValue, oneTimeQuestAreaMstId, loopQuestAreaMstId, normalQuestAreaMstId, hardQuestAreaMstId,
         normalRewardQuestStageMstId)
};

}  // namespace Varek::Data::Mirrow
