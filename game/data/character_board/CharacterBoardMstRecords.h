/*
 * Describes the character boards as flat tables that refer to one another by id. A board and its
 * trees meet through the character's id, a node names its tree, and a node's ability ids lead to
 * the ability table. Following a node to its character therefore goes through its tree. Each table
 * is a cached record keyed by its own id.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::CharacterBoard {

// One board per character.
struct CharacterBoardMstRecord : CachedRecordBase {
  int characterBoardMstId{}, characterUniqueId{};
  std::string name;
  int priority{};
  std::string boardAssetBundleName, boardResourceName, boardTopAssetBundleName, boardTopResourceName;

  RECORD(CharacterBoardMstRecord, characterBoardMstId, characterUniqueId, name, priority, boardAssetBundleName,
         boardResourceName, boardTopAssetBundleName, boardTopResourceName)
  PRIMARY_KEY(characterBoardMstId)
};

// One per tab.
struct CharacterBoardTreeMstRecord : CachedRecordBase {
  // A tree has no board id; it is matched to its board by characterUniqueId.
  int characterBoardTreeMstId{}, characterUniqueId{};
  std::string name;
  int priority{};

  RECORD(CharacterBoardTreeMstRecord, characterBoardTreeMstId, characterUniqueId, name, priority)
  PRIMARY_KEY(characterBoardTreeMstId)
};

// One per node.
struct CharacterBoardNodeMstRecord : CachedRecordBase {
  // Nodes form a hierarchy within a tree through parentNodeMstId. Items and amounts pair up by
  // suffix, so payItemNum2 is the amount of payItemMstId2. A slot that is not filled in keeps 0.
  // The five ability slots are what a player's choice at the node picks from.
  int characterBoardNodeMstId{}, parentNodeMstId{}, characterBoardTreeMstId{}, nodePositionX{}, nodePositionY{},
      missionMstId{}, payItemMstId1{}, payItemNum1{}, payItemMstId2{}, payItemNum2{}, payItemMstId3{}, payItemNum3{},
      characterBoardAbilityMstId1{}, characterBoardAbilityMstId2{}, characterBoardAbilityMstId3{},
      characterBoardAbilityMstId4{}, characterBoardAbilityMstId5{};

  RECORD(CharacterBoardNodeMstRecord, characterBoardNodeMstId, parentNodeMstId, characterBoardTreeMstId, nodePositionX,
         nodePositionY, missionMstId, payItemMstId1, payItemNum1, payItemMstId2, payItemNum2, payItemMstId3,
         payItemNum3, characterBoardAbilityMstId1, characterBoardAbilityMstId2, characterBoardAbilityMstId3,
         characterBoardAbilityMstId4, characterBoardAbilityMstId5)
  PRIMARY_KEY(characterBoardNodeMstId)
};

// One per ability.
struct CharacterBoardAbilityMstRecord : CachedRecordBase {
  int characterBoardAbilityMstId{}, characterUniqueId{};
  std::string name, description;
  int cardDetailType{}, skillType{}, effectType{}, effectValue{}, areaAbilityFlag{};

  RECORD(CharacterBoardAbilityMstRecord, characterBoardAbilityMstId, characterUniqueId, name, description,
         cardDetailType, skillType, effectType, effectValue, areaAbilityFlag)
  PRIMARY_KEY(characterBoardAbilityMstId)
};

}  // namespace Varek::Data::CharacterBoard
