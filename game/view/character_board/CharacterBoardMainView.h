#pragma once
#include <unordered_map>

#include "engine/motion/Tween.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/character_board/CharacterBoardDetailParts.h"
#include "game/view/character_board/CharacterBoardNodeView.h"
#include "game/view/character_board/CharacterboardPinchZoom.h"
#include "game/view/character_board/HowToPlayCharacterBoardPopupView.h"
#include "game/view/common/button/CommonButtonView.h"

namespace Varek::View::CharacterBoard {

class CharacterBoardTreeTabButton : public BaseButton<ICharacterBoardEventHandler> {
 public:
  void Initialize(int treeMstId, const std::string& buttonText);
  void UpdateOnStatus(int onStatusTreeMstId);
  int TreeMstId() const { return treeMstId; }

 protected:
  void Execute(ICharacterBoardEventHandler& controller) override { controller.OnClickTreeTabButton(treeMstId); }

 private:
  WIRED_SELF(Common::CommonButtonView, look);
  int treeMstId{};
};

// All trees of a character's board, one of which is shown: the nodes on a grid, with the lines between them. Its screen
// decides what state they have.
//
//   co_await mainView->Initialize(*this, board, trees, nodes);  // once
//   mainView->StartNodeReleaseEffect(*this, nodeView, true);    // then the screen hears NodeReleaseEffectCallback
class CharacterBoardMainView : public Component {
 public:
  using BoardMstModel = Model::CharacterBoard::CharacterBoardMstModel;
  using TreeMstModel = Model::CharacterBoard::CharacterBoardTreeMstModel;
  using NodeMstModel = Model::CharacterBoard::CharacterBoardNodeMstModel;
  using AbilityMstModel = Model::CharacterBoard::CharacterBoardAbilityMstModel;
  using NodeView = Ref<CharacterBoardNodeView>;

  struct TreeViewData {
    int treeMstId{};
    Ref<SceneObject> content;
    std::vector<NodeView> nodeViews;  // in the order of the nodes' masters
    std::unordered_map<int, NodeView> nodeViewDictionary;
    int NodeWidth = 1, NodeHeight = 1;  // in cells

    NodeView GetNodeView(int nodeMstId) const;  // none when the tree doesn't have it
    NodeView GetNodeViewFirstOrDefault() const { return nodeViews.empty() ? nullptr : nodeViews.front(); }
    void UpdatePosition(Vector2 nodeInterval) const;
    void UpdateNodeAcquired(const ICharacterBoard& controller) const;
    void SetStartEffectVisible(bool set) const;
    bool IsNodeEffectAnimation() const;
  };

  // Builds all trees, over some frames so that none gets long, and shows the one where the player was.
  Routine Initialize(ICharacterBoard& controller, BoardMstModel characterBoardMstModel,
                     std::vector<TreeMstModel> treeMstModelArray, std::vector<NodeMstModel> nodeMstModelArray);
  // Shows a tree, with the node in the middle; 0 is its first.
  void UpdateTreeType(const ICharacterBoard& controller, int treeMstId, int targetNodeMstId);
  void OnClickTreeTabButton(const ICharacterBoard& controller, int treeMstId, int centerNodeMstId);
  void UpdateDetailView(const ICharacterBoard& controller) { characterDetailParts->UpdateView(controller); }
  // Brings the node into the middle; 0: the top of the tree.
  void SetScrollPosition(int targetNodeMstId, bool isImmidiate);
  // Shows how the node is opened, if that is wanted, and then all nodes as they are now. It always ends.
  void StartNodeReleaseEffect(ICharacterBoard& controller, const NodeView& nodeView, bool isEnableReleaseEffect);
  void UpdateCurrentTreeNodeAcquired(const ICharacterBoard& controller);
  void SetStartEffectVisible(bool set);
  bool IsNodeEffectAnimation() const;

  // None for what has no icon.
  SpritePtr GetNodeIconSprite(const ICharacterBoard& controller, const CharacterBoardNodeModel& nodeModel) const;
  SpritePtr GetAbilityIconSprite(const AbilityMstModel& abilityMstModel) const;
  static bool IsAllCharacterEffect(const AbilityMstModel& abilityMstModel);

  int CurrentTreeMstId() const { return currentTreeMstId; }
  const TreeViewData* GetTreeViewData(int treeMstId) const;

 protected:
  void OnUpdate() override;

 private:
  static constexpr double scrollDuration = 0.5;

  void BuildTabs(std::vector<TreeMstModel> trees);
  Routine BuildTree(ICharacterBoard& controller, int treeMstId, const std::vector<NodeMstModel>& nodes);
  void AddNode(ICharacterBoard& controller, TreeViewData& tree, SceneObject& lines, const NodeMstModel& master);
  static void SetBrothers(const TreeViewData& tree);
  void UpdateTreeView(const TreeViewData& tree, int targetNodeMstId);
  Routine NodeReleaseEffect(ICharacterBoard& controller, NodeView nodeView, bool isEnableReleaseEffect);
  Vector2 GetCenterOnItem(const SceneObject& target) const;

  WIRED_AS(ScrollView, treeScrollRect, "Viewport");
  WIRED(CharacterBoardCharacterDetailParts, characterDetailParts);
  WIRED(SceneObject, treeTabButtonContent);
  WIRED(HowToPlayCharacterBoardButton, howToPlayButton);
  WIRED_SELF(CharacterboardPinchZoom, pinchZoom);
  WIRED_TEMPLATE(CharacterBoardTreeTabButton, treeTabButtonPrefab);
  WIRED_TEMPLATE(CharacterBoardNodeViewSkill, nodeViewSkillPrefab);
  WIRED_TEMPLATE(CharacterBoardNodeViewRouteBlock, nodeViewRouteBlockPrefab);
  WIRED_TEMPLATE(CharacterBoardNodeViewSealBlock, nodeViewSealBlockPrefab);
  WIRED_TEMPLATE(CharacterBoardLineViewStraight, lineViewStraightPrefab);
  WIRED_TEMPLATE(CharacterBoardLineViewBranch, lineViewBranchPrefab);
  // By effect type, from 1: HP, attack, defence, magic attack, magic defence, SP in quests and in guild battles,
  // others.
  AUTHORED(std::vector<std::string>, abilityIconSpriteArray);
  AUTHORED(std::vector<std::string>, abilityAllIconSpriteArray);  // of those that work for every character
  AUTHORED(std::string, abilitySelectIconSprite);                 // nothing is chosen yet
  AUTHORED(std::string, abilityAllSelectIconSprite);
  AUTHORED(Vector2, nodeInterval, {1, 1});

  Tween scrollSequence;
  int currentTreeMstId{};
  std::map<int, TreeViewData> treeViewDataDictionary;
  std::vector<Ref<CharacterBoardTreeTabButton>> treeTabButtonArray;
};

}  // namespace Varek::View::CharacterBoard
