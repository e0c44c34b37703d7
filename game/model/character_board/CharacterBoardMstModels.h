/*
 * Gives the masters of boards, trees, nodes and abilities, each kind through a repository of its
 * own. A caller works its way down: characterUniqueId finds the board and the trees, the ids of
 * the trees find the nodes, and the ability ids in the nodes find the abilities. Nothing here
 * joins the levels, so the caller passes the ids on.
 */
#pragma once
#include <algorithm>

#include "game/data/character_board/CharacterBoardMstRecords.h"
#include "game/model/mst/MstModel.h"

// A character of the story has one board, a board has trees, and a tree has nodes, which grant abilities.
namespace Varek::Model::CharacterBoard {

using CharacterBoardMstModel = Mst::MstModel<Data::CharacterBoard::CharacterBoardMstRecord>;
using CharacterBoardTreeMstModel = Mst::MstModel<Data::CharacterBoard::CharacterBoardTreeMstRecord>;
using CharacterBoardNodeMstModel = Mst::MstModel<Data::CharacterBoard::CharacterBoardNodeMstRecord>;
using CharacterBoardAbilityMstModel = Mst::MstModel<Data::CharacterBoard::CharacterBoardAbilityMstRecord>;

struct CharacterBoardMstModelRepository : Mst::MstRepository<CharacterBoardMstModel> {
  static auto CreateAll() { return GetAll(); }
  static auto CreateByCharacterUniqueId(int id) { return GetBy(&Record::characterUniqueId, id); }
};

struct CharacterBoardTreeMstModelRepository : Mst::MstRepository<CharacterBoardTreeMstModel> {
  static auto CreateAll() { return GetAll(); }
  static auto CreateByCharacterUniqueId(int id) { return GetListBy(&Record::characterUniqueId, id); }
};

struct CharacterBoardNodeMstModelRepository : Mst::MstRepository<CharacterBoardNodeMstModel> {
  static auto CreateAll() { return GetAll(); }
  static auto CreateByCharacterBoardTreeMstId(const std::vector<int>& treeMstIdArray) {
    // Goes over the nodes once and searches the ids for each, so the trees 3 and 4 give one list
    // with the nodes of both. An id given twice doesn't repeat its nodes, and an empty array gives
    // no nodes.
    return GetWhere(
        [&](const Record& node) { return std::ranges::count(treeMstIdArray, node.characterBoardTreeMstId) > 0; });
  }
};

struct CharacterBoardAbilityMstModelRepository : Mst::MstRepository<CharacterBoardAbilityMstModel> {
  static auto CreateAll() { return GetAll(); }
  static auto Create(int abilityMstId) { return GetBy(&Record::characterBoardAbilityMstId, abilityMstId); }
};

}  // namespace Varek::Model::CharacterBoard
