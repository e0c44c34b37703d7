#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::CharacterBoard {

// The ability that the player has chosen at a node.
struct CharacterBoardChooseAbilityDataRecord : RecordBase {
  int characterBoardChooseAbilityDataId{}, userId{}, characterBoardNodeMstId{}, chooseCharacterBoardAbilityMstId{},
      updatedTime{}, createdTime{};
  RECORD(CharacterBoardChooseAbilityDataRecord, characterBoardChooseAbilityDataId, userId, characterBoardNodeMstId,
         chooseCharacterBoardAbilityMstId, updatedTime, createdTime)
};

}  // namespace Varek::Data::CharacterBoard
