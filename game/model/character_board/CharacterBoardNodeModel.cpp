/*
 * Builds the nodes of a board with their abilities and their acquired state, and derives a node's
 * type from its master's columns. CreateAll makes all nodes as not acquired and then marks them
 * from the leaves towards the roots, so the masters it gets must include the parents, or the walk
 * ends early. The type isn't stored: NodeType works it out at each call.
 */
#include "game/model/character_board/CharacterBoardNodeModel.h"

namespace Varek::Model::CharacterBoard {

namespace {

using Define = CharacterBoardDefine;
using Abilities = CharacterBoardNodeModel::Abilities;

Abilities AbilitiesOf(const CharacterBoardNodeMstModel& node, const Abilities& all) {
  Abilities abilities;
  for (const int id :
       {node->characterBoardAbilityMstId1, node->characterBoardAbilityMstId2, node->characterBoardAbilityMstId3,
        node->characterBoardAbilityMstId4, node->characterBoardAbilityMstId5}) {
    if (id == Define::InvalidAbilityMstId) continue;
    const auto found =
        std::ranges::find(all, id, [](const auto& ability) { return ability->characterBoardAbilityMstId; });
    // An empty model stands in for an ability without a master, so HasChoice still counts the
    // slot. Test an entry before reading it.
    abilities.push_back(found == all.end() ? CharacterBoardAbilityMstModel() : *found);
  }
  return abilities;
}

}  // namespace

CharacterBoardNodeType CharacterBoardNodeModel::NodeType() const {
  using enum CharacterBoardNodeType;
  const bool hasSecondAbility = CharacterBoardAbilityMstId2() != Define::InvalidAbilityMstId;
  // The order of these tests decides. A mission wins over abilities, so a node with a mission and
  // two abilities is Mission and not Select.
  if (IsMissionEnable()) return Mission;
  if (CharacterBoardAbilityMstId1() != Define::InvalidAbilityMstId) return hasSecondAbility ? Select : Ability;
  // There is no first ability here. A second ability or a first pay item still makes a RouteBlock;
  // a node with neither is a Seal.
  return hasSecondAbility || PayItemMstId1() != Define::InvalidPayItemMstId ? RouteBlock : Seal;
}

bool CharacterBoardNodeModel::IsLineEnableNode() const {
  return NodeType() != CharacterBoardNodeType::RouteBlock && NodeType() != CharacterBoardNodeType::Seal;
}

std::map<int, Ptr<CharacterBoardNodeModel>> CharacterBoardNodeModelRepository::CreateAll(
    const std::vector<CharacterBoardNodeMstModel>& nodeMstModelArray, const Abilities& abilityMstModelArray,
    const std::vector<int>& leafNodeMstIdArray) {
  std::map<int, Ptr<CharacterBoardNodeModel>> nodes;
  for (const auto& master : nodeMstModelArray)
    nodes.emplace(master->characterBoardNodeMstId,
                  MakePtr<CharacterBoardNodeModel>(master, AbilitiesOf(master, abilityMstModelArray), false));
  // A walk stops at a node that is already acquired, because the walk that marked it went on to
  // its ancestors. With leaves 5 and 6 under 2, and 2 under 1, the first walk marks 5, 2 and 1,
  // and the second marks 6 and stops at 2. It also ends at an id that isn't in the map, such as a
  // root's parent.
  for (const int leaf : leafNodeMstIdArray)
    for (auto at = nodes.find(leaf); at != nodes.end() && !at->second->IsAcquired();
         at = nodes.find(at->second->ParentNodeMstId()))
      at->second->SetIsAcquired(true);
  return nodes;
}

}  // namespace Varek::Model::CharacterBoard
