#pragma once
#include "common/data/RecordBase.h"
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::CharacterBoard {

// What the board of one character adds to the decks of their jobs. It comes with the list of decks.
struct CharacterBoardBonusDataListRecord : RecordBase {
  int characterUniqueId{}, hpCharacterBonus{}, attackCharacterBonus{}, magicAttackCharacterBonus{},
      defenceCharacterBonus{}, magicDefenceCharacterBonus{}, gvgSpReductionLevel{}, questSpReductionLevel{};

  RECORD(CharacterBoardBonusDataListRecord, characterUniqueId, hpCharacterBonus, attackCharacterBonus,
         magicAttackCharacterBonus, defenceCharacterBonus, magicDefenceCharacterBonus, gvgSpReductionLevel,
         questSpReductionLevel)
};

// The ability that the player has chosen at a node that offers several.
struct CharacterBoardChooseAbilityDataRecord : RecordBase {
  int characterBoardChooseAbilityDataId{}, userId{}, characterBoardNodeMstId{}, chooseCharacterBoardAbilityMstId{},
      updatedTime{}, createdTime{};

  RECORD(CharacterBoardChooseAbilityDataRecord, characterBoardChooseAbilityDataId, userId, characterBoardNodeMstId,
         chooseCharacterBoardAbilityMstId, updatedTime, createdTime)
};

// Where the player was on the boards, and which of their effects have been played.
struct CharacterBoardStoredValue : StoredValueBase {
  int characterUniqueId = 1;
  int tabUniqueId{};                                                        // a tree; 0: none
  std::map<int, std::vector<int>> playedLockOpenEffectNodeMstIdDictionary;  // by character
  std::map<int, int> openNodeLimitNumDictionary;                            // by character
  std::map<int, int> lastOpenNodeMstIdDictionary;                           // by tree

  RECORD(CharacterBoardStoredValue, characterUniqueId, tabUniqueId, playedLockOpenEffectNodeMstIdDictionary,
         openNodeLimitNumDictionary, lastOpenNodeMstIdDictionary)
};

}  // namespace Varek::Data::CharacterBoard
