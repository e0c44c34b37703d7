/*
 * Declares a scene that acts as the board for its own node views: it answers the ICharacterBoard
 * queries with fixed values and drives the effects itself. OnStart runs Open, which fills
 * nodeViewArray from the wired views; clicks then reach a view by its index there. The sample
 * abilities and authored icon names supply what the popup shows.
 */
#pragma once
#include "game/view/character_board/CharacterBoardNodePopupView.h"
#include "tools/debug/TestRovizuviController.h"

namespace Varek::Controller::CharacterBoard {

// The scene "TestCharacterBoard": how the nodes of a board open, and their popup, with fixed samples.
class TestCharacterBoardController : public Common::TestRovizuviController,
                                     public ICharacterBoard,
                                     public EventHandler::Common::IPopupHideEventHandler {
 public:
  using AbilityMstModel = Model::CharacterBoard::CharacterBoardAbilityMstModel;
  // These are button numbers, and the first two are positions in nodeViewArray as well. They rest
  // on there being three skill views and five buttons, so a change to either list has to be
  // matched here.
  static constexpr int LockNodeViewIndex = 2, RouteBlockNodeViewIndex = 3, ShowPopupIndex = 4;

  TestCharacterBoardController();
  void OnButtonClick(int buttonIndex);
  void OnHidePopup(Ref<PopupView> popupView, Callback<> onComplete, Routine parallelAsync) override;
  void OnHidePopupImmediate(Ref<PopupView> popupView) override;

  // Nothing is known here of any node.
  Ptr<Model::CharacterBoard::CharacterBoardNodeModel> GetNodeModel(int nodeMstId) const override { return {}; }
  bool IsNodeAcquired(int nodeMstId) const override { return false; }
  bool IsNodePositionReleaseOk(int nodeMstId) const override { return false; }
  // Doesn't follow what the views show: node 2 is set to Ready by Open, yet the answer here
  // remains Opened.
  CharacterBoardLockState GetNodeLockState(int nodeMstId) const override { return CharacterBoardLockState::Opened; }
  int GetChooseAbilityMstId(int nodeMstId) const override { return 0; }
  int GetTabValue() const override { return 0; }
  int GetLastOpenNodeMstId(int treeMstId) const override { return 0; }
  int GetRemainingNodeNum() const override { return 0; }
  std::string GetBonusText(CharacterBoardBonusType type) const override { return {}; }
  std::string GetBonusUpText(CharacterBoardBonusType type) const override { return {}; }
  void PlaySound(const SoundPlayData& sound) override;
  void UpdateDetailView() override {}
  void NodeReleaseEffectCallback() override {}

 protected:
  void OnStart() override { StartTask(Open()); }
  void OnDestroy() override;

 private:
  Routine Open();
  Routine Release(Ref<View::CharacterBoard::CharacterBoardNodeView> node, bool closesAgain);
  Routine ReleaseLock();
  void ShowPopup();
  std::vector<SpritePtr> AbilityIcons() const;

  WIRED_LIST(View::CharacterBoard::CharacterBoardNodeViewSkill, skillNodeViews, 3);
  WIRED(View::CharacterBoard::CharacterBoardNodeViewRouteBlock, routeBlockNodeView);
  WIRED_LIST(Button, buttons, 5);
  WIRED(View::CharacterBoard::CharacterBoardNodePopupView, nodePopupView);
  // Sprite names. The first ones go to the skill nodes by position, and the whole list goes to the
  // popup.
  AUTHORED(std::vector<std::string>, abilityIconSpriteArray);
  // Skill views first, then the route block; the order gives button numbers their meaning.
  std::vector<Ref<View::CharacterBoard::CharacterBoardNodeView>> nodeViewArray;
  // Four samples with the ids 1 to 4, made once in the constructor.
  std::vector<AbilityMstModel> abilityMstModelArray;
};

}  // namespace Varek::Controller::CharacterBoard
