#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::BattleCharacterMultiple {

// Another character as whom the player's jobs may appear in battle; at most one row for each.
struct BattleCharacterMultipleDataRecord : RecordBase {
  int battleCharacterMultipleDataId{}, userId{}, battleCharacterMultipleMstId{};
  DateTime createdTime;

  RECORD(BattleCharacterMultipleDataRecord, battleCharacterMultipleDataId, userId, battleCharacterMultipleMstId,
         createdTime)
  PRIMARY_KEY(battleCharacterMultipleDataId)
};

}  // namespace Varek::Data::BattleCharacterMultiple
