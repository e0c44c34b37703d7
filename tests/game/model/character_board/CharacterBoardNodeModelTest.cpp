/*
 * Checks how a board node's kind is derived from which columns its master row fills, and how the
 * acquired nodes are found from a few tips. Neither needs stored tables, as the rows are wrapped
 * into master models directly.
 */
#include <gtest/gtest.h>

#include "game/model/character_board/CharacterBoardNodeModel.h"

namespace Varek::Model::CharacterBoard {

using Node = Data::CharacterBoard::CharacterBoardNodeMstRecord;

static CharacterBoardNodeMstModel MasterOf(Node row) { return CharacterBoardNodeMstModel(MakePtr<Node>(row)); }

TEST(CharacterBoardNode, ItsKindFollowsFromItsColumns) {
  using enum CharacterBoardNodeType;
  // The order of the checks matters: a mission wins although two abilities would make a Select. An
  // ability in the second column alone, or a payment without an ability, gives a RouteBlock.
  const std::pair<Node, CharacterBoardNodeType> cases[] = {
      {{.payItemMstId2 = 1, .characterBoardAbilityMstId3 = 1}, Seal},
      {{.missionMstId = 1, .characterBoardAbilityMstId1 = 1, .characterBoardAbilityMstId2 = 2}, Mission},
      {{.payItemMstId1 = 1, .characterBoardAbilityMstId1 = 1}, Ability},
      {{.characterBoardAbilityMstId1 = 1, .characterBoardAbilityMstId2 = 2}, Select},
      {{.characterBoardAbilityMstId2 = 7}, RouteBlock},
      {{.payItemMstId1 = 1}, RouteBlock}};
  for (const auto& [row, type] : cases) {
    const CharacterBoardNodeModel node(MasterOf(row), {}, true);
    EXPECT_EQ(node.NodeType(), type);
    EXPECT_EQ(node.IsAvailableNode(), type != Seal && type != RouteBlock);
  }
}

TEST(CharacterBoardNode, AllAboveATipIsAcquired) {
  // From tip 12 the walk goes up to 5, while 13 and 14 stay open. Tip 99 has no node and is passed
  // over, and 20 is its own parent, so the walk has to end there.
  const auto nodes = CharacterBoardNodeModelRepository::CreateAll(
      {MasterOf({.characterBoardNodeMstId = 5, .characterBoardAbilityMstId4 = 9}), MasterOf({{}, 12, 5}),
       MasterOf({{}, 13, 5}), MasterOf({{}, 14, 12}), MasterOf({{}, 20, 20})},
      {}, {99, 12, 20});
  std::vector<int> acquired;
  for (const auto& [id, node] : nodes)
    if (node->IsAcquired()) acquired.push_back(id);
  EXPECT_EQ(acquired, (std::vector{5, 12, 20}));
  EXPECT_EQ(nodes.at(5)->AbilityMstModelArray(), CharacterBoardNodeModel::Abilities(1));  // one that no master has
}

}  // namespace Varek::Model::CharacterBoard
