#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

// These only travel; none has a local table.
namespace Varek::Data::Card {

// An item that is used as material, and how many of it.
struct MaterialData {
  int itemMstId{}, itemDataId{}, itemNum{};
  RECORD(MaterialData, itemMstId, itemDataId, itemNum)
};

// What a limit break has cost and raised.
struct CardLimitBreakLogDataRecord {
  int costMoney{}, medalCount{}, afterLimitBreakCount{}, afterMaxLevel{}, beforeFrontSkillMaxLevel{},
      beforeBackSkillMaxLevel{}, beforeAutoSkillMaxLevel{}, beforeQuestSkillMaxLevel{}, afterFrontSkillMaxLevel{},
      afterBackSkillMaxLevel{}, afterAutoSkillMaxLevel{}, afterQuestSkillMaxLevel{};

  RECORD(CardLimitBreakLogDataRecord, costMoney, medalCount, afterLimitBreakCount, afterMaxLevel,
         beforeFrontSkillMaxLevel, beforeBackSkillMaxLevel, beforeAutoSkillMaxLevel, beforeQuestSkillMaxLevel,
         afterFrontSkillMaxLevel, afterBackSkillMaxLevel, afterAutoSkillMaxLevel, afterQuestSkillMaxLevel)
};

// The same beforehand, with the stats at the new highest level.
struct CardPreLimitBreakLogDataRecord : CardLimitBreakLogDataRecord {
  int afterMaxAttack{}, afterMaxDefence{}, afterMaxMagicAttack{}, afterMaxMagicDefence{};

  RECORD(CardPreLimitBreakLogDataRecord, afterMaxAttack, afterMaxDefence, afterMaxMagicAttack, afterMaxMagicDefence)
};

}  // namespace Varek::Data::Card
