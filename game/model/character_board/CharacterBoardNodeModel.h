#pragma once
#include <map>

#include "game/config/character_board/CharacterBoardDefine.h"
#include "game/model/character_board/CharacterBoardMstModels.h"

namespace Varek::Model::CharacterBoard {

enum class CharacterBoardNodeType {
  Ability,
  Mission,     // locked until a mission is cleared
  RouteBlock,  // a gate that opens with materials, and grants nothing
  Select,      // grants one of several abilities
  Seal = 99    // can't be opened yet
};

// A node of a board as it is for the player, in a Ptr.
class CharacterBoardNodeModel {
 public:
  using Abilities = std::vector<CharacterBoardAbilityMstModel>;

  CharacterBoardNodeModel(CharacterBoardNodeMstModel nodeMstModel, Abilities abilityMstModelArray, bool isAcquired)
      : nodeMstModel(std::move(nodeMstModel)),
        abilityMstModelArray(std::move(abilityMstModelArray)),
        isAcquired(isAcquired) {}

  // Of the slots that name one; an entry is none when the masters don't have it.
  const Abilities& AbilityMstModelArray() const { return abilityMstModelArray; }
  bool IsAcquired() const { return isAcquired; }
  void SetIsAcquired(bool value) { isAcquired = value; }

  CharacterBoardNodeType NodeType() const;
  bool IsMissionEnable() const { return MissionMstId() != CharacterBoardDefine::InvalidMissionMstId; }
  bool HasChoice() const { return abilityMstModelArray.size() > 1; }  // behind a mission, too
  bool IsLineEnableNode() const;
  // It counts against the player's limit of open nodes.
  bool IsAvailableNode() const { return isAcquired && IsLineEnableNode(); }

  int NodeMstId() const { return nodeMstModel->characterBoardNodeMstId; }
  int ParentNodeMstId() const { return nodeMstModel->parentNodeMstId; }
  int TreeMstId() const { return nodeMstModel->characterBoardTreeMstId; }
  int NodePositionX() const { return nodeMstModel->nodePositionX; }
  int NodePositionY() const { return nodeMstModel->nodePositionY; }
  int MissionMstId() const { return nodeMstModel->missionMstId; }
  int PayItemMstId1() const { return nodeMstModel->payItemMstId1; }
  int PayItemNum1() const { return nodeMstModel->payItemNum1; }
  int PayItemMstId2() const { return nodeMstModel->payItemMstId2; }
  int PayItemNum2() const { return nodeMstModel->payItemNum2; }
  int PayItemMstId3() const { return nodeMstModel->payItemMstId3; }
  int PayItemNum3() const { return nodeMstModel->payItemNum3; }
  int CharacterBoardAbilityMstId1() const { return nodeMstModel->characterBoardAbilityMstId1; }
  int CharacterBoardAbilityMstId2() const { return nodeMstModel->characterBoardAbilityMstId2; }
  int CharacterBoardAbilityMstId3() const { return nodeMstModel->characterBoardAbilityMstId3; }
  int CharacterBoardAbilityMstId4() const { return nodeMstModel->characterBoardAbilityMstId4; }
  int CharacterBoardAbilityMstId5() const { return nodeMstModel->characterBoardAbilityMstId5; }

 private:
  CharacterBoardNodeMstModel nodeMstModel;
  Abilities abilityMstModelArray;
  bool isAcquired;
};

struct CharacterBoardNodeModelRepository {
  // By id. The server names only the tips of what is opened; all nodes from there up to their roots are acquired.
  static std::map<int, Ptr<CharacterBoardNodeModel>> CreateAll(
      const std::vector<CharacterBoardNodeMstModel>& nodeMstModelArray,
      const CharacterBoardNodeModel::Abilities& abilityMstModelArray, const std::vector<int>& leafNodeMstIdArray);
};

}  // namespace Varek::Model::CharacterBoard
