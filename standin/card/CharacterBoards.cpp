/*
 * Opens the nodes of character boards against payment, lets a node's ability be swapped, raises
 * the number of nodes that may be open, and adds up the bonuses that open nodes give. OpenNode and
 * ChooseAnew first run their checks, then take the payment, then change the OpenedNode list, and
 * call FollowDeckPower last, because the power of the decks is computed from that list.
 * RaiseNodeLimit changes just the limit, which no bonus depends on. The reading side, BoardInfoOf
 * and the bonus sums, derives its numbers anew from the two stored lists and the master data on
 * each call.
 */
#include "standin/card/CharacterBoards.h"

#include <algorithm>

#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/model/character_board/CharacterBoardNodeModel.h"
#include "standin/card/Decks.h"
#include "standin/card/Growth.h"
#include "standin/player/Deeds.h"
#include "standin/player/Missions.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::CharacterBoard;
using Model::CharacterBoard::CharacterBoardNodeModel;
using Model::CharacterBoard::CharacterBoardNodeMstModel;
using Model::CharacterBoard::CharacterBoardNodeType;
using Net::Http::CharacterBoard::GetBoardInfoRes;
using Net::Http::CharacterBoard::TreeInfo;
using Node = CharacterBoardNodeMstRecord;

// One row per character, added when the first item is used. A character without a row has used
// none.
struct UsedLimitItems {
  int characterUniqueId{}, count{};
  RECORD(UsedLimitItems, characterUniqueId, count)
};

namespace {

// BoardInfoOf also sends nodesPerItem and limitItemMstId to the client, so the numbers it shows
// are the ones that LimitOf and RaiseNodeLimit work with.
constexpr int nodesAtFirst = 5, nodesPerJob = 10, nodesPerItem = 5, limitItemMstId = 305;
// In gems, for swapping the ability of a node that is open already. The first choice is part of
// opening the node.
constexpr int otherAbilityPrice = 50;

// By the effect type of an ability, from 1.
constexpr int CharacterBoardBonusDataListRecord::* bonuses[] = {
    &CharacterBoardBonusDataListRecord::hpCharacterBonus,
    &CharacterBoardBonusDataListRecord::attackCharacterBonus,
    &CharacterBoardBonusDataListRecord::defenceCharacterBonus,
    &CharacterBoardBonusDataListRecord::magicAttackCharacterBonus,
    &CharacterBoardBonusDataListRecord::magicDefenceCharacterBonus,
    &CharacterBoardBonusDataListRecord::questSpReductionLevel,
    &CharacterBoardBonusDataListRecord::gvgSpReductionLevel};

// With the client's rules of what a node is.
CharacterBoardNodeModel ModelOf(const Node& node) {
  return {CharacterBoardNodeMstModel(MakePtr<Node>(node)), {}, true};
}

const Node& NodeOf(Player& player, int nodeMstId) {
  const auto* node = player.world.Master().Find(&Node::characterBoardNodeMstId, nodeMstId);
  Require(node, "There is no such node.");
  return *node;
}

// The abilities that a node offers, in column order. Unused columns hold 0 and are dropped, so the
// size tells whether there is a choice: 31, 32, 0, 0, 0 gives two abilities, 31, 0, 0, 0, 0 gives
// one.
std::vector<int> AbilitiesOf(const Node& node) {
  std::vector<int> ids{node.characterBoardAbilityMstId1, node.characterBoardAbilityMstId2,
                       node.characterBoardAbilityMstId3, node.characterBoardAbilityMstId4,
                       node.characterBoardAbilityMstId5};
  std::erase(ids, 0);
  return ids;
}

// Null means that the node is closed. The pointer leads into the player's list, so it must not be
// kept across the opening of another node, which can move the list's elements.
OpenedNode* FindOpened(Player& player, int nodeMstId) {
  auto& opened = player.All<OpenedNode>();
  const auto found = std::ranges::find(opened, nodeMstId, &OpenedNode::characterBoardNodeMstId);
  return found == opened.end() ? nullptr : &*found;
}

// Several jobs can share one characterUniqueId. Each that the player has counts, and 0 means that
// the player doesn't have the character at all.
int JobsOfCharacter(Player& player, int characterUniqueId) {
  return static_cast<int>(std::ranges::count_if(JobsOf(player), [&](const auto& job) {
    const auto* master = player.world.Master().Find(&Data::Mst::CharacterMstRecord::characterMstId, job.characterMstId);
    return master && master->characterUniqueId == characterUniqueId;
  }));
}

// Adds the missing row, so this is for writing. LimitOf searches by itself, so that merely looking
// at a board stores nothing.
UsedLimitItems& LimitItemsOf(Player& player, int characterUniqueId) {
  auto& used = player.All<UsedLimitItems>();
  const auto found = std::ranges::find(used, characterUniqueId, &UsedLimitItems::characterUniqueId);
  return found == used.end() ? used.emplace_back(UsedLimitItems{characterUniqueId}) : *found;
}

// How many counted nodes may be open at once. With two jobs of the character and three used items
// it is 5 + 10 * 2 + 5 * 3 = 40. A further job raises it too, without any item.
int LimitOf(Player& player, int characterUniqueId) {
  int items = 0;
  for (const auto& used : player.All<UsedLimitItems>())
    if (used.characterUniqueId == characterUniqueId) items = used.count;
  return nodesAtFirst + nodesPerJob * JobsOfCharacter(player, characterUniqueId) + nodesPerItem * items;
}

// Those that count towards the limit.
int CountedNodes(Player& player, int characterUniqueId, bool areOpened) {
  // With areOpened false this counts the closed nodes as well, which gives the highest limit that
  // could be of use. Nodes for which IsAvailableNode is false are left out either way.
  return static_cast<int>(std::ranges::count_if(player.world.Master().All<Node>(), [&](const Node& node) {
    return (!areOpened || FindOpened(player, node.characterBoardNodeMstId)) && ModelOf(node).IsAvailableNode() &&
           CharacterOfNode(player.world, node.characterBoardNodeMstId) == characterUniqueId;
  }));
}

// Describes the open part of a tree by its ends alone, since a node opens only after its parent
// and the rest follows from the parents.
TreeInfo TreeInfoOf(Player& player, int treeMstId) {
  TreeInfo info{.characterBoardTreeMstId = treeMstId};
  std::vector<int> parents;
  for (const Node& node : player.world.Master().All<Node>()) {
    if (node.characterBoardTreeMstId != treeMstId) continue;
    const int id = node.characterBoardNodeMstId;
    // This comes before the test for open nodes, so that the mission progress of closed nodes is
    // reported too.
    if (node.missionMstId) info.missionConditionInfoList.push_back({id, MissionCountOf(player, node.missionMstId)});
    const auto* opened = FindOpened(player, id);
    if (!opened) continue;
    info.leafNodeMstIdList.push_back(id);
    parents.push_back(node.parentNodeMstId);
    if (opened->chosenAbilityMstId) info.chooseAbilityList.push_back({id, opened->chosenAbilityMstId});
  }
  // A leaf is an open node that is no open node's parent. If 2 and 4 hang on 1, and 3 hangs on 2,
  // and all are open, then 1 and 2 are parents, and 3 and 4 remain.
  std::erase_if(info.leafNodeMstIdList, [&](int id) { return std::ranges::count(parents, id) > 0; });
  return info;
}

// A node with several abilities needs one of them named, and any other node needs 0. With 31 and
// 32 on offer, 0 is refused; with 31 alone, even 31 is refused. BoardBonusOfCharacter relies on
// this when it reads 0 as the first ability.
void CheckChoice(const Node& node, int abilityMstId) {
  const auto abilities = AbilitiesOf(node);
  Require(abilities.size() > 1 ? std::ranges::count(abilities, abilityMstId) > 0 : abilityMstId == 0,
          "This node doesn't have that ability.");
}

}  // namespace

int CharacterOfNode(World& world, int nodeMstId) {
  const auto* node = world.Master().Find(&Node::characterBoardNodeMstId, nodeMstId);
  const auto* tree =
      node ? world.Master().Find(&CharacterBoardTreeMstRecord::characterBoardTreeMstId, node->characterBoardTreeMstId)
           : nullptr;
  return tree ? tree->characterUniqueId : 0;
}

// Some abilities work for every character, whoever's board they are on.
CharacterBoardBonusDataListRecord BoardBonusOfCharacter(Player& player, int characterUniqueId) {
  // The loop covers the open nodes of all boards, not just this character's, because an ability
  // for everybody may lie on any of them. What decides is the character named by the ability, not
  // the owner of the board.
  CharacterBoardBonusDataListRecord sum{.characterUniqueId = characterUniqueId};
  auto& master = player.world.Master();
  for (const OpenedNode& opened : player.All<OpenedNode>()) {
    const auto* node = master.Find(&Node::characterBoardNodeMstId, opened.characterBoardNodeMstId);
    if (!node) continue;
    const int id = opened.chosenAbilityMstId ? opened.chosenAbilityMstId : node->characterBoardAbilityMstId1;
    const auto* ability = master.Find(&CharacterBoardAbilityMstRecord::characterBoardAbilityMstId, id);
    if (!ability || (ability->characterUniqueId != 0 && ability->characterUniqueId != characterUniqueId)) continue;
    const int type = ability->effectType;
    // Type 1 is the first entry of the table, hpCharacterBonus, and type 7 the last. Other types
    // add nothing, and the test also keeps the index within the table.
    if (type >= 1 && type <= std::ssize(bonuses)) sum.*bonuses[type - 1] += ability->effectValue;
  }
  return sum;
}

// An ability for everybody is contained in the sum of each character here, so the entries must not
// be added together.
std::vector<CharacterBoardBonusDataListRecord> BoardBonusesOf(Player& player) {
  std::vector<CharacterBoardBonusDataListRecord> list;
  for (const auto& board : player.world.Master().All<CharacterBoardMstRecord>())
    list.push_back(BoardBonusOfCharacter(player, board.characterUniqueId));
  return list;
}

GetBoardInfoRes BoardInfoOf(Player& player, int characterUniqueId) {
  auto& master = player.world.Master();
  Require(master.Find(&CharacterBoardMstRecord::characterUniqueId, characterUniqueId), "There is no such board.");
  const auto bonus = BoardBonusOfCharacter(player, characterUniqueId);
  GetBoardInfoRes info{.hpBonus = bonus.hpCharacterBonus,
                       .attackBonus = bonus.attackCharacterBonus,
                       .magicAttackBonus = bonus.magicAttackCharacterBonus,
                       .defenceBonus = bonus.defenceCharacterBonus,
                       .magicDefenceBonus = bonus.magicDefenceCharacterBonus,
                       .gvgSpReductionLevel = bonus.gvgSpReductionLevel,
                       .questSpReductionLevel = bonus.questSpReductionLevel,
                       .openNodeLimitNum = LimitOf(player, characterUniqueId),
                       .reChooseStoneNum = otherAbilityPrice,
                       .addOpenNodeLimitNumBonusItemMstId = limitItemMstId,
                       .addOpenNodeLimitNumBonus = nodesPerItem};
  for (const auto& tree : master.All<CharacterBoardTreeMstRecord>())
    if (tree.characterUniqueId == characterUniqueId)
      info.treeInfoList.push_back(TreeInfoOf(player, tree.characterBoardTreeMstId));
  return info;
}

// The checks stand before Pay, so a refused request costs nothing. The new entry is added after
// the payment, so a payment that throws leaves the node closed.
void OpenNode(Player& player, int nodeMstId, int abilityMstId) {
  const Node& node = NodeOf(player, nodeMstId);
  const auto model = ModelOf(node);
  const int character = CharacterOfNode(player.world, nodeMstId);
  Require(JobsOfCharacter(player, character) > 0, "You don't have this character.");
  Require(model.NodeType() != CharacterBoardNodeType::Seal, "This node can't be opened yet.");
  Require(!FindOpened(player, nodeMstId), "This node is open already.");
  Require(!node.parentNodeMstId || FindOpened(player, node.parentNodeMstId), "The node before it is still closed.");
  if (node.missionMstId) {
    const auto* mission = player.world.Master().Find(&Data::Mst::MissionMstRecord::missionMstId, node.missionMstId);
    Require(mission && MissionCountOf(player, node.missionMstId) >= mission->conditionsCount, "This node is locked.");
  }
  // The node itself is still closed and not in the count, hence the strict comparison: with a
  // limit of 15 it may become the fifteenth, but not the sixteenth. Nodes that don't count can be
  // opened even at the limit.
  if (model.IsAvailableNode())
    Require(CountedNodes(player, character, true) < LimitOf(player, character), "You can't open any more nodes.");
  CheckChoice(node, abilityMstId);
  // Up to three kinds of items are gathered into one price and paid with a single call. Columns
  // without an item hold 0.
  Price price;
  for (const auto& [item, num] : {std::pair{node.payItemMstId1, node.payItemNum1},
                                  {node.payItemMstId2, node.payItemNum2},
                                  {node.payItemMstId3, node.payItemNum3}})
    if (item) price.Add(item, num);
  price.Pay(player);
  player.All<OpenedNode>().push_back({nodeMstId, abilityMstId});
  CountDeed(player, Deed::characterBoardOpenNode, nodeMstId);
  CountDeed(player, Deed::characterBoardOpenJob, character);
  FollowDeckPower(player);
}

void ChooseAnew(Player& player, int nodeMstId, int abilityMstId) {
  const Node& node = NodeOf(player, nodeMstId);
  auto* opened = FindOpened(player, nodeMstId);
  Require(opened && ModelOf(node).NodeType() == CharacterBoardNodeType::Select, "There is nothing to choose.");
  CheckChoice(node, abilityMstId);
  // Without this the player would pay for the ability that the node has already.
  Require(opened->chosenAbilityMstId != abilityMstId, "This ability is chosen already.");
  ChangeGems(player, -otherAbilityPrice, "Another Sealed Soul");
  opened->chosenAbilityMstId = abilityMstId;
  FollowDeckPower(player);
}

// An item is taken only while it can help. With 40 countable nodes on the character's board, a
// limit of 35 can still be raised, but one of 40 or more can't.
void RaiseNodeLimit(Player& player, int characterUniqueId) {
  Require(JobsOfCharacter(player, characterUniqueId) > 0, "You don't have this character.");
  Require(LimitOf(player, characterUniqueId) < CountedNodes(player, characterUniqueId, false),
          "No Sealed Soul of this character needs another bookmark.");
  TakeItem(player, limitItemMstId, 1);
  LimitItemsOf(player, characterUniqueId).count++;
}

}  // namespace Standin
