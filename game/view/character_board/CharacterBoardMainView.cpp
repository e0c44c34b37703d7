/*
 * Builds the trees of a board as grids of nodes joined by lines, shows one tree at a time in a
 * scroll view and fits scrolling and zoom to it. Initialize has to come first: it makes the tabs,
 * fills treeViewDataDictionary tree by tree over several frames, and ends by showing a tree
 * through UpdateTreeType. From then on currentTreeMstId names the tree that scrolling, effects and
 * state updates work on; it is 0 until a tree has been shown. Whether a node is open, ready or
 * locked is asked of the controller at each update and not stored here.
 */
#include "game/view/character_board/CharacterBoardMainView.h"

#include "engine/ui/looks/SpriteSource.h"
#include "game/view/common/Copies.h"

namespace Varek::View::CharacterBoard {

using Define = CharacterBoardDefine;
using Model::CharacterBoard::CharacterBoardNodeType;

void CharacterBoardTreeTabButton::Initialize(int id, const std::string& buttonText) {
  treeMstId = id;
  SetLabel(buttonText);
}

void CharacterBoardTreeTabButton::UpdateOnStatus(int onStatusTreeMstId) {
  look->SetStateButtonParam(treeMstId == onStatusTreeMstId, true);
}

// A miss is an ordinary case: AddNode looks up parents that may not be there, and UpdateTreeType
// uses it to test whether its target belongs to the tree.
CharacterBoardMainView::NodeView CharacterBoardMainView::TreeViewData::GetNodeView(int nodeMstId) const {
  const auto found = nodeViewDictionary.find(nodeMstId);
  return found == nodeViewDictionary.end() ? nullptr : found->second;
}

// The grid is centred on the content's origin, and rows count downwards while y grows upwards.
// With an interval of 100 and five columns the board is 500 wide, so column 0 lies at 50 - 250 =
// -200 and column 4 at 200. With three rows, row 0 lies at 150 - 50 = 100.
void CharacterBoardMainView::TreeViewData::UpdatePosition(Vector2 nodeInterval) const {
  const Vector2 board = nodeInterval * Vector2(NodeWidth, NodeHeight);
  for (const auto& node : nodeViews) {
    const Vector2 cell = nodeInterval * Vector2(node->NodePositionX() + 0.5f, node->NodePositionY() + 0.5f);
    node->SetPosition({cell.x - board.x / 2, board.y / 2 - cell.y});
  }
}

// An acquired node counts as acquired whatever its position allows, so that question comes first.
// The lock state is set on its own afterwards, for nodes in all three states.
void CharacterBoardMainView::TreeViewData::UpdateNodeAcquired(const ICharacterBoard& controller) const {
  for (const auto& node : nodeViews) {
    const int id = node->NodeMstId();
    if (controller.IsNodeAcquired(id)) {
      node->SetAcquired(controller);
    } else if (controller.IsNodePositionReleaseOk(id)) {
      node->SetGetReady();
    } else {
      node->SetWait();
    }
    node->SetLockState(controller.GetNodeLockState(id));
  }
}

void CharacterBoardMainView::TreeViewData::SetStartEffectVisible(bool set) const {
  for (const auto& node : nodeViews) node->SetStartEffectVisible(set);
}
bool CharacterBoardMainView::TreeViewData::IsNodeEffectAnimation() const {
  return std::ranges::any_of(nodeViews, [](const auto& node) { return node->IsEffectAnimation(); });
}

// The models are taken by value because this coroutine goes on after its caller's arguments may be
// gone; BuildTree can then refer to the node list kept here. The controller is only referred to
// and has to outlive the building.
Routine CharacterBoardMainView::Initialize(ICharacterBoard& controller, BoardMstModel characterBoardMstModel,
                                           std::vector<TreeMstModel> treeMstModelArray,
                                           std::vector<NodeMstModel> nodeMstModelArray) {
  characterDetailParts->Initialize(controller, characterBoardMstModel);
  // Each tree gets a content of its own, so the one that the scroll view starts with is hidden.
  // UpdateTreeType puts the chosen tree's in its place.
  treeScrollRect->Content()->SetActive(false);
  BuildTabs(treeMstModelArray);
  for (const auto& tree : treeMstModelArray)
    co_await BuildTree(controller, tree->characterBoardTreeMstId, nodeMstModelArray);

  // A remembered tab that isn't among the trees gives way to the first tab, which is the one with
  // the lowest priority value. Without any trees the wanted id is passed on, and UpdateTreeType
  // returns as it finds no tree.
  const int wanted = controller.GetTabValue();
  const bool isKnown = std::ranges::count(treeTabButtonArray, wanted, [](const auto& tab) { return tab->TreeMstId(); });
  const int start = isKnown || treeTabButtonArray.empty() ? wanted : treeTabButtonArray.front()->TreeMstId();
  UpdateTreeType(controller, start, controller.GetLastOpenNodeMstId(start));
}

void CharacterBoardMainView::BuildTabs(std::vector<TreeMstModel> trees) {
  // This sorts a copy, so the caller's order stays as it was. Trees of equal priority keep the
  // order in which they were given.
  std::ranges::stable_sort(trees, {}, [](const auto& tree) { return tree->priority; });
  for (const auto& tree : trees) {
    treeTabButtonArray.push_back(
        AddCopy(Ref<CharacterBoardTreeTabButton>(treeTabButtonPrefab), treeTabButtonContent.Get()));
    treeTabButtonArray.back()->Initialize(tree->characterBoardTreeMstId, tree->name);
  }
  treeTabButtonContent->SetActive(trees.size() > 1);
}

Routine CharacterBoardMainView::BuildTree(ICharacterBoard& controller, int treeMstId,
                                          const std::vector<NodeMstModel>& nodes) {
  constexpr int nodesInFrame = 30;
  // The reference is used again after the waits below. That works because a std::map doesn't move
  // its elements when others are added.
  TreeViewData& tree = treeViewDataDictionary[treeMstId];
  tree.treeMstId = treeMstId;
  tree.content = SceneObject::Create("Content", &treeScrollRect->GetObject());
  tree.content->SetActive(false);
  // All lines of the tree share this parent, so their sibling order is among lines only and isn't
  // mixed with the nodes.
  const auto lines = SceneObject::Create("LineContent", tree.content.Get());
  for (const auto& node : nodes) {
    if (node->characterBoardTreeMstId != treeMstId) continue;
    AddNode(controller, tree, *lines, node);
    // Spreads the copying over frames: with 70 nodes it waits after the 30th and after the 60th.
    if (tree.nodeViews.size() % nodesInFrame == 0) co_await NextFrame();
  }
  // Only now are all nodes there; a node added later would be missing from its brothers' lists.
  SetBrothers(tree);
}

// A parent is found only if it has been added already, so the masters have to list parents before
// their children. Otherwise the node gets no parent.
void CharacterBoardMainView::AddNode(ICharacterBoard& controller, TreeViewData& tree, SceneObject& lines,
                                     const NodeMstModel& master) {
  const auto model = controller.GetNodeModel(master->characterBoardNodeMstId);
  // A node that the controller has no model for gets no view and doesn't widen the grid.
  if (!model) return;
  const auto type = model->NodeType();
  const NodeView original = type == CharacterBoardNodeType::RouteBlock ? NodeView(nodeViewRouteBlockPrefab)
                            : type == CharacterBoardNodeType::Seal     ? NodeView(nodeViewSealBlockPrefab)
                                                                       : NodeView(nodeViewSkillPrefab);
  const NodeView node = AddCopy(original, tree.content.Get());
  const NodeView parent = tree.GetNodeView(master->parentNodeMstId);
  const NodeView lineParent = CharacterBoardNodeView::GetLineParentNode(parent);
  Ref<CharacterBoardLineView> line;
  // The node where the line begins, and not the parent as such, decides on the kind: with that
  // node in column 2, a node in column 2 gets a straight line and one in column 3 a branch.
  // Without such a node, or when the model wants no line, `line` stays empty and is handed on like
  // that.
  if (lineParent && model->IsLineEnableNode())
    line = AddCopy(lineParent->NodePositionX() == model->NodePositionX()
                       ? Ref<CharacterBoardLineView>(lineViewStraightPrefab)
                       : Ref<CharacterBoardLineView>(lineViewBranchPrefab),
                   &lines);
  node->Initialize(*model, GetNodeIconSprite(controller, *model), controller.GetNodeLockState(model->NodeMstId()),
                   parent, line, model->IsLineEnableNode());
  tree.nodeViews.push_back(node);
  tree.nodeViewDictionary.emplace(model->NodeMstId(), node);
  // Columns and rows count from 0, so the size is the highest index plus one: nodes in columns 0
  // and 4 make a width of 5.
  tree.NodeWidth = std::max(tree.NodeWidth, model->NodePositionX() + 1);
  tree.NodeHeight = std::max(tree.NodeHeight, model->NodePositionY() + 1);
}

// Works in two passes, since a node's brothers may stand before or after it in the list. First the
// nodes with a line are grouped by where it begins, then each node that has a line parent gets its
// group split into left and right. A node whose own line is off still receives the lists but
// appears in nobody else's.
void CharacterBoardMainView::SetBrothers(const TreeViewData& tree) {
  const auto columnOf = [](const NodeView& node) { return node->NodePositionX(); };
  std::map<int, CharacterBoardNodeView::NodeViews> families;  // by where their lines begin
  for (const auto& node : tree.nodeViews)
    if (const auto parent = node->LineParentNodeView(); parent && node->IsLineEnableNode())
      families[parent->NodeMstId()].push_back(node);
  for (const auto& node : tree.nodeViews) {
    const auto parent = node->LineParentNodeView();
    if (!parent) continue;
    CharacterBoardNodeView::NodeViews left, right;
    for (const auto& brother : families[parent->NodeMstId()]) {
      // Nodes in the same column go to neither side, which also keeps the node itself out.
      if (columnOf(brother) < columnOf(node)) left.push_back(brother);
      if (columnOf(brother) > columnOf(node)) right.push_back(brother);
    }
    // Both sides run from the nearest column outwards. For a node in column 4 with brothers in 1,
    // 2 and 5, left holds 2, 1 and right holds 5.
    std::ranges::stable_sort(left, std::greater(), columnOf);
    std::ranges::stable_sort(right, std::less(), columnOf);
    node->SetBrotherNode(std::move(left), std::move(right));
  }
}

const CharacterBoardMainView::TreeViewData* CharacterBoardMainView::GetTreeViewData(int treeMstId) const {
  const auto found = treeViewDataDictionary.find(treeMstId);
  return found == treeViewDataDictionary.end() ? nullptr : &found->second;
}

void CharacterBoardMainView::UpdateTreeType(const ICharacterBoard& controller, int treeMstId, int targetNodeMstId) {
  const auto* tree = GetTreeViewData(treeMstId);
  if (!tree) return;
  // This has to be set before UpdateTreeView, because SetScrollPosition looks up its node in the
  // current tree.
  currentTreeMstId = treeMstId;
  for (const auto& tab : treeTabButtonArray) tab->UpdateOnStatus(treeMstId);
  for (const auto& [id, each] : treeViewDataDictionary) each.content->SetActive(id == treeMstId);
  // GetCenterOnItem measures the scroll view's content, so the new one must be in place before
  // anything is scrolled.
  treeScrollRect->SetContent(tree->content);
  const auto first = tree->GetNodeViewFirstOrDefault();
  // A target from another tree is replaced by the first node. An empty tree has none, and
  // InvalidNodeMstId then makes SetScrollPosition go to the top.
  if (!tree->GetNodeView(targetNodeMstId)) targetNodeMstId = first ? first->NodeMstId() : Define::InvalidNodeMstId;
  UpdateTreeView(*tree, targetNodeMstId);
  tree->UpdateNodeAcquired(controller);
}

void CharacterBoardMainView::OnClickTreeTabButton(const ICharacterBoard& controller, int treeMstId,
                                                  int centerNodeMstId) {
  // A click on the tab that is already shown leaves its scroll position and zoom alone.
  if (treeMstId != currentTreeMstId) UpdateTreeType(controller, treeMstId, centerNodeMstId);
}

void CharacterBoardMainView::UpdateTreeView(const TreeViewData& tree, int targetNodeMstId) {
  constexpr float margins = 4;  // two cells on each side
  auto& content = tree.content->GetTransform();
  // A small tree stays in the middle also when it is made smaller.
  const Vector2 room = treeScrollRect->GetObject().GetTransform().Size() / pinchZoom->ZoomMinScale();
  const Vector2 size = nodeInterval.Get() * Vector2(tree.NodeWidth + margins, tree.NodeHeight + margins);
  // Takes the larger of board and room on each axis. With an interval of 100 and five columns the
  // board needs 900; a viewport 1000 wide with a smallest scale of 0.5 gives a room of 2000, so
  // the content becomes 2000 wide and still fills the viewport at half size.
  content.SetSize({std::max(size.x, room.x), std::max(size.y, room.y)});
  content.SetScale({1, 1});
  // Size, scale and node positions come before the scrolling, which is worked out from where the
  // node stands in the content.
  tree.UpdatePosition(nodeInterval);
  SetScrollPosition(targetNodeMstId, true);
  pinchZoom->Reset(*treeScrollRect);
}

void CharacterBoardMainView::SetScrollPosition(int targetNodeMstId, bool isImmidiate) {
  if (targetNodeMstId == Define::InvalidNodeMstId) return treeScrollRect->SetNormalizedPosition({0.5f, 1});
  const auto* tree = GetTreeViewData(currentTreeMstId);
  const auto node = tree ? tree->GetNodeView(targetNodeMstId) : nullptr;
  if (!node) return;
  const Vector2 target = GetCenterOnItem(node->GetObject());
  // An earlier scroll and the view's own movement are ended first, or they would go on changing
  // the position set below.
  scrollSequence.Complete();
  treeScrollRect->StopMovement();
  const auto scroll = [this](Vector2 position) { treeScrollRect->SetNormalizedPosition(position); };
  if (isImmidiate) return scroll(target);
  scrollSequence = Tween::Value(treeScrollRect->NormalizedPosition(), target, scrollDuration, scroll).SetTarget(this);
}

// The normalized position at which it stands in the middle, as far as the content reaches.
Vector2 CharacterBoardMainView::GetCenterOnItem(const SceneObject& target) const {
  // Gives the centre of an object's rectangle in the viewport's own coordinates, so that the
  // distance below doesn't depend on how the screen is placed or scaled.
  const auto centerIn = [this](const SceneObject& object) {
    const auto& transform = object.GetTransform();
    return treeScrollRect->GetObject().GetTransform().World().Inverse().Apply(
        transform.World().Apply(transform.LocalRect().Center()));
  };
  const auto& content = treeScrollRect->Content()->GetTransform();
  const Vector2 way = centerIn(treeScrollRect->GetObject()) - centerIn(target);
  // The part of the content that doesn't fit, at its present scale. The normalized position runs
  // from 0 to 1 over this length.
  const Vector2 hidden = content.Size() * content.Scale() - treeScrollRect->GetObject().GetTransform().Size();
  const Vector2 now = treeScrollRect->NormalizedPosition();
  // With 1000 hidden, a position of 0.5 and a node 200 right of the middle, way.x is -200 and the
  // result 0.5 + 0.2 = 0.7. Nodes near the edge are clamped and stay off the middle. An axis on
  // which nothing is hidden keeps its value, which also avoids dividing by zero.
  return {hidden.x > 0 ? std::clamp(now.x - way.x / hidden.x, 0.0f, 1.0f) : now.x,
          hidden.y > 0 ? std::clamp(now.y - way.y / hidden.y, 0.0f, 1.0f) : now.y};
}

void CharacterBoardMainView::StartNodeReleaseEffect(ICharacterBoard& controller, const NodeView& nodeView,
                                                    bool isEnableReleaseEffect) {
  // The coroutine gets its own copy of the node reference, as the caller's may be gone before the
  // effect ends. The controller has to last until it is called back.
  StartTask(NodeReleaseEffect(controller, nodeView, isEnableReleaseEffect));
}

Routine CharacterBoardMainView::NodeReleaseEffect(ICharacterBoard& controller, NodeView nodeView,
                                                  bool isEnableReleaseEffect) {
  try {
    SetStartEffectVisible(true);
    if (isEnableReleaseEffect) co_await nodeView->ReleaseEffect(controller);
  } catch (...) {
    LogCurrentException("The opening of a node");  // it is open all the same
  }
  // Runs after a failed effect too, because the exception ends in the catch above. The callback
  // comes last, so the controller hears of it when the nodes show their new state and the start
  // effect is off.
  UpdateCurrentTreeNodeAcquired(controller);
  SetStartEffectVisible(false);
  controller.NodeReleaseEffectCallback();
}

void CharacterBoardMainView::UpdateCurrentTreeNodeAcquired(const ICharacterBoard& controller) {
  if (const auto* tree = GetTreeViewData(currentTreeMstId)) tree->UpdateNodeAcquired(controller);
}
void CharacterBoardMainView::SetStartEffectVisible(bool set) {
  if (const auto* tree = GetTreeViewData(currentTreeMstId)) tree->SetStartEffectVisible(set);
}
// With no tree shown yet there is nothing to animate, so the answer is false.
bool CharacterBoardMainView::IsNodeEffectAnimation() const {
  const auto* tree = GetTreeViewData(currentTreeMstId);
  return tree && tree->IsNodeEffectAnimation();
}

bool CharacterBoardMainView::IsAllCharacterEffect(const AbilityMstModel& ability) {
  return ability && ability->characterUniqueId == Define::AllEffectAbilityCharacterUniqueId;
}

// A node without abilities has no icon, and one with a single ability shows that ability's. With
// several it depends on the player's choice.
SpritePtr CharacterBoardMainView::GetNodeIconSprite(const ICharacterBoard& controller,
                                                    const CharacterBoardNodeModel& nodeModel) const {
  const auto& abilities = nodeModel.AbilityMstModelArray();
  if (abilities.empty()) return {};
  if (abilities.size() == 1) return GetAbilityIconSprite(abilities[0]);
  const int chosen = controller.GetChooseAbilityMstId(nodeModel.NodeMstId());
  // While nothing is chosen, the first ability alone decides which of the two selection icons
  // stands for the node.
  if (chosen == Define::InvalidAbilityMstId)
    return SpriteSource::Find(IsAllCharacterEffect(abilities[0]) ? abilityAllSelectIconSprite
                                                                 : abilitySelectIconSprite);
  const auto found = std::ranges::find(
      abilities, chosen, [](const auto& ability) { return ability.OrBlank().characterBoardAbilityMstId; });
  // A choice that isn't among the node's abilities gives no icon.
  return found == abilities.end() ? SpritePtr() : GetAbilityIconSprite(*found);
}

SpritePtr CharacterBoardMainView::GetAbilityIconSprite(const AbilityMstModel& ability) const {
  const auto& sprites = IsAllCharacterEffect(ability) ? abilityAllIconSpriteArray.Get() : abilityIconSpriteArray.Get();
  // Must come before the next line, which reads the ability and needs at least one sprite: with an
  // empty list the upper bound of the clamp would be -1.
  if (!ability || sprites.empty()) return {};
  // Effect types count from 1 and indices from 0. With eight sprites, type 1 takes index 0, and
  // type 8 and all above it take index 7.
  return SpriteSource::Find(sprites[std::clamp(ability->effectType - 1, 0, static_cast<int>(sprites.size()) - 1)]);
}

void CharacterBoardMainView::OnUpdate() {
  // Building takes several frames, and until a tree is shown there is no content to zoom.
  if (currentTreeMstId != 0) pinchZoom->UpdateScale(*treeScrollRect);
}

}  // namespace Varek::View::CharacterBoard
