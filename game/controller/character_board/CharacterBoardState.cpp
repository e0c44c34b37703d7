// What the views of a board ask its screen: the server's last answer, and what the device remembers.
#include "engine/data/Format.h"
#include "game/controller/character_board/CharacterBoardController.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/item/ItemModel.h"

namespace Varek::Controller::CharacterBoard {

using namespace Model::CharacterBoard;
using Define = CharacterBoardDefine;
using Screen = CharacterBoardController;
using Net::Http::CharacterBoard::MissionConditionInfo;

// Keeps the last answer as prevBoardInfo, so that GetBonusUpText can compare the two, and rebuilds
// the node models. With no nodes built yet there is no earlier answer worth keeping, so the first
// call leaves prevBoardInfo alone. The move has to come before boardInfo is overwritten.
void CharacterBoardController::SetBoardInfo(const BoardInfo& info) {
  if (!nodeModelDictionary.empty()) prevBoardInfo = std::move(boardInfo);
  boardInfo = info;
  std::vector<int> leaves;
  // The leaves of all trees go into one list, because the node models of the whole board are
  // created in one call.
  for (const auto& tree : info.treeInfoList) std::ranges::copy(tree.leafNodeMstIdList, std::back_inserter(leaves));
  nodeModelDictionary = CharacterBoardNodeModelRepository::CreateAll(
      nodeMstModelArray, CharacterBoardAbilityMstModelRepository::CreateAll(), leaves);
}

// --- Nodes

Ptr<CharacterBoardNodeModel> CharacterBoardController::GetNodeModel(int nodeMstId) const {
  // An id outside the current board gives null, which the callers take as "not acquired", "not
  // releasable" or "no lock".
  const auto found = nodeModelDictionary.find(nodeMstId);
  return found == nodeModelDictionary.end() ? nullptr : found->second;
}

bool CharacterBoardController::IsNodeAcquired(int nodeMstId) const {
  const auto node = GetNodeModel(nodeMstId);
  return node && node->IsAcquired();
}

bool CharacterBoardController::IsNodePositionReleaseOk(int nodeMstId) const {
  const auto node = GetNodeModel(nodeMstId);
  // A node without a parent can be released from the start. Any other needs its parent acquired,
  // and a parent that isn't among the nodes counts as not acquired.
  return node && (node->ParentNodeMstId() == Define::InvalidNodeMstId || IsNodeAcquired(node->ParentNodeMstId()));
}

int CharacterBoardController::GetChooseAbilityMstId(int nodeMstId) const {
  // Stays at the invalid id when the player has chosen nothing for this node. The search doesn't
  // stop at a match, so the last entry for a node wins.
  int chosen = Define::InvalidAbilityMstId;
  for (const auto& tree : boardInfo.treeInfoList)
    for (const auto& choice : tree.chooseAbilityList)
      if (choice.characterBoardNodeMstId == nodeMstId) chosen = choice.chooseCharacterBoardAbilityMstId;
  return chosen;
}

int CharacterBoardController::GetAvailableNodeNum() const {
  return static_cast<int>(
      std::ranges::count_if(nodeModelDictionary, [](const auto& node) { return node.second->IsAvailableNode(); }));
}
// With a limit of 30 from the server and 12 nodes counted, 18 remain.
int CharacterBoardController::GetRemainingNodeNum() const { return boardInfo.openNodeLimitNum - GetAvailableNodeNum(); }

// --- Locks

bool CharacterBoardController::IsNodeLocking(const CharacterBoardNodeModel& node) const {
  // The lock depends on the device too: a node with a mission stays locked until its opening
  // effect is noted as played, even when the mission's count is already reached.
  return node.IsMissionEnable() && !IsNodePlayedLockOpenEffect(node.NodeMstId());
}

CharacterBoardLockState CharacterBoardController::GetNodeLockState(int nodeMstId) const {
  const auto node = GetNodeModel(nodeMstId);
  // Unknown nodes, acquired ones and those whose effect has been played all count as Opened. Only
  // a node still locked is asked whether it is Ready to open or Closed.
  if (!node || node->IsAcquired() || !IsNodeLocking(*node)) return CharacterBoardLockState::Opened;
  return CanNodeLockOpen(nodeMstId) ? CharacterBoardLockState::Ready : CharacterBoardLockState::Closed;
}

bool CharacterBoardController::CanNodeLockOpen(int nodeMstId) const {
  // This test must stay first: it fails for an unknown node, so the model dereferenced below is
  // there.
  if (!IsNodePositionReleaseOk(nodeMstId)) return false;
  const auto count = MissionCount(nodeMstId);
  const auto mission = MissionOf(*GetNodeModel(nodeMstId));
  // A count that the server didn't send, or a mission that isn't in the list, keeps the lock shut.
  // With conditionsCount 10, a count of 10 opens it and 9 doesn't.
  return count && mission && *count >= mission->conditionsCount;
}

Model::Mission::MissionMstModel CharacterBoardController::MissionOf(const CharacterBoardNodeModel& node) const {
  const auto found = std::ranges::find(missionMstModelList, node.MissionMstId(),
                                       [](const auto& mission) { return mission->missionMstId; });
  // An unknown mission gives a default MissionMstModel, which callers must test before they read
  // its fields.
  return found == missionMstModelList.end() ? Model::Mission::MissionMstModel() : *found;
}

// An empty result means that the server sent no entry for the node, which is not the same as a
// count of 0.
std::optional<int> CharacterBoardController::MissionCount(int nodeMstId) const {
  for (const auto& tree : boardInfo.treeInfoList)
    for (const auto& condition : tree.missionConditionInfoList)
      if (condition.characterBoardNodeMstId == nodeMstId) return condition.count;
  return {};
}

static std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

std::string CharacterBoardController::MissionText(const CharacterBoardNodeModel& node) const {
  const auto mission = MissionOf(node);
  // There is no text once the node is acquired or its lock is gone, nor when its mission isn't in
  // the list.
  if (node.IsAcquired() || !IsNodeLocking(node) || !mission) return {};
  const int needed = mission->conditionsCount;
  // The count shown stays between 0 and what is needed: 8 of 5 is shown as 5, and a missing count
  // as 0. The inner max is there because std::clamp must not get an upper bound below the lower
  // one.
  const int count = std::clamp(MissionCount(node.NodeMstId()).value_or(0), 0, std::max(needed, 0));
  return mission->title + Define::PopupMissionConditionsText(Grouped(count), Grouped(needed));
}

// --- Materials

Ptr<ItemModel> CharacterBoardController::FindItem(int itemMstId) const {
  const auto found = std::ranges::find(itemModelList, itemMstId, [](const auto& item) { return item->ItemMstId(); });
  return found == itemModelList.end() ? nullptr : *found;
}

std::vector<MaterialInfo> CharacterBoardController::CreateMaterialInfoArray(const CharacterBoardNodeModel& node) const {
  std::vector<MaterialInfo> materials;
  // A node has three slots for its price, and an unused slot holds the invalid id and is skipped.
  // An item that isn't in itemModelList is still listed, with a null model, so that its price
  // isn't lost.
  for (const auto& [item, num] : {std::pair{node.PayItemMstId1(), node.PayItemNum1()},
                                  {node.PayItemMstId2(), node.PayItemNum2()},
                                  {node.PayItemMstId3(), node.PayItemNum3()}})
    if (item != Define::InvalidPayItemMstId) materials.push_back({FindItem(item), num});
  return materials;
}

bool CharacterBoardController::IsEnoughPayItemNum(const CharacterBoardNodeModel& node) const {
  // An item without a model counts as too few. A node without any price passes, since all_of is
  // true for an empty list.
  return std::ranges::all_of(CreateMaterialInfoArray(node), [](const MaterialInfo& material) {
    return material.payItemModel && material.payItemModel->Count() >= material.payItemNum;
  });
}

// --- What the board gives

namespace {

// Ties each type to its field of BoardInfo. TotalPower has no row, because BonusOf adds it up.
constexpr std::pair<CharacterBoardBonusType, int Screen::BoardInfo::*> bonuses[] = {
    {CharacterBoardBonusType::Hp, &Screen::BoardInfo::hpBonus},
    {CharacterBoardBonusType::Attack, &Screen::BoardInfo::attackBonus},
    {CharacterBoardBonusType::MagicAttack, &Screen::BoardInfo::magicAttackBonus},
    {CharacterBoardBonusType::Defence, &Screen::BoardInfo::defenceBonus},
    {CharacterBoardBonusType::MagicDefence, &Screen::BoardInfo::magicDefenceBonus},
    {CharacterBoardBonusType::GvgSpReductionLevel, &Screen::BoardInfo::gvgSpReductionLevel},
    {CharacterBoardBonusType::QuestSpReductionLevel, &Screen::BoardInfo::questSpReductionLevel}};

int BonusOf(const Screen::BoardInfo& info, CharacterBoardBonusType type) {
  // Hp and the two levels stay out of the sum: attack 100, magic attack 50, defence 30 and magic
  // defence 20 give 200.
  if (type == CharacterBoardBonusType::TotalPower)
    return info.attackBonus + info.magicAttackBonus + info.defenceBonus + info.magicDefenceBonus;
  // The found row is dereferenced at once, so a new bonus type needs its row in bonuses before it
  // is passed here.
  return info.*std::ranges::find(bonuses, type, [](const auto& bonus) { return bonus.first; })->second;
}

}  // namespace

std::string CharacterBoardController::GetBonusText(CharacterBoardBonusType type) const {
  using enum CharacterBoardBonusType;
  const int value = BonusOf(boardInfo, type);
  const bool isLevel = type == GvgSpReductionLevel || type == QuestSpReductionLevel;
  return isLevel ? Format(LocalizationManager::Localize(50578, "Lv.{0}"), value) : Grouped(value);
}

std::string CharacterBoardController::GetBonusUpText(CharacterBoardBonusType type) const {
  // Without an earlier answer the rise is 0, and so the text is empty.
  const int rise = prevBoardInfo ? BonusOf(boardInfo, type) - BonusOf(*prevBoardInfo, type) : 0;
  // Only a rise needs its sign added, as a negative number brings its own: from 100 to 120 gives
  // "+20", from 100 to 80 gives "-20".
  return rise == 0 ? "" : (rise > 0 ? "+" : "") + Grouped(rise);
}

// --- What the device remembers

void CharacterBoardController::CreateStoredValue(int uniqueId) {
  // Starts from defaults, so whatever storedValue held before is replaced, both in memory and on
  // the device.
  StoredValue value;
  value.characterUniqueId = uniqueId;
  SetStoredValue(value);
}

// The one place here that writes to Kvs, which keeps memory and device in step. The setters below
// change storedValue in place and then pass it back, so for them only the write matters.
void CharacterBoardController::SetStoredValue(const StoredValue& value) {
  storedValue = value;
  Kvs::Instance().SetData(value);
}

void CharacterBoardController::SetNodePlayedLockOpenEffect(int nodeMstId) {
  // A node noted already is skipped, which keeps its id single in the list and saves a write.
  if (IsStoredValueIsNull() || IsNodePlayedLockOpenEffect(nodeMstId)) return;
  storedValue->playedLockOpenEffectNodeMstIdDictionary[characterUniqueId].push_back(nodeMstId);
  SetStoredValue(*storedValue);
}
bool CharacterBoardController::IsNodePlayedLockOpenEffect(int nodeMstId) const {
  // With nothing stored no effect counts as played, so a node with a mission is still shown as
  // locked.
  if (IsStoredValueIsNull()) return false;
  const auto& played = storedValue->playedLockOpenEffectNodeMstIdDictionary;
  const auto nodes = played.find(characterUniqueId);
  return nodes != played.end() && std::ranges::count(nodes->second, nodeMstId) > 0;
}

void CharacterBoardController::SetLastOpenNodeMstId(int treeMstId, int nodeMstId) {
  if (IsStoredValueIsNull()) return;
  // Kept by tree, with one node for each, so a later node replaces the earlier. The played effects
  // and the node limit are kept by character instead.
  storedValue->lastOpenNodeMstIdDictionary[treeMstId] = nodeMstId;
  SetStoredValue(*storedValue);
}
int CharacterBoardController::GetLastOpenNodeMstId(int treeMstId) const {
  if (IsStoredValueIsNull()) return Define::InvalidNodeMstId;
  const auto& nodes = storedValue->lastOpenNodeMstIdDictionary;
  const auto found = nodes.find(treeMstId);
  return found == nodes.end() ? Define::InvalidNodeMstId : found->second;
}

// Unlike the other getters it falls back to 0 when nothing is stored.
int CharacterBoardController::GetTabValue() const { return storedValue ? storedValue->tabUniqueId : 0; }

void CharacterBoardController::SetOpenNodeLimitNum() {
  if (IsStoredValueIsNull()) return;
  // Remembers the limit from the server's last answer, so SetBoardInfo has to run before this.
  storedValue->openNodeLimitNumDictionary[characterUniqueId] = boardInfo.openNodeLimitNum;
  SetStoredValue(*storedValue);
}

}  // namespace Varek::Controller::CharacterBoard
