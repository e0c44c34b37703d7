/*
 * Declares the controller that stands between the server, the device's storage and the views of
 * the board. Events from the views come in through the overridden handlers, and the views ask back
 * through the ICharacterBoard getters. Server answers go through SetBoardInfo, while a separate
 * group of methods looks after what has to outlast the visit. The requests are Routines, started
 * as tasks from handlers or from the OK action of a popup.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/data/character_board/CharacterBoardDataRecords.h"
#include "game/data/tutorial/MiniTutorialType.h"
#include "game/event_handler/character_board/CharacterBoardInitialData.h"
#include "game/event_handler/character_board/ICharacterBoard.h"
#include "game/event_handler/character_board/ICharacterBoardEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/mission/MissionMstModel.h"
#include "game/net/character_board/CharacterBoardApi.h"
#include "game/view/character_board/CharacterBoardMainView.h"
#include "game/view/character_board/EffectCharacterNewOpenEffectView.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::CharacterBoard {

// The board of one character, whose nodes the player opens. It keeps what the server said last and decides by that;
// its views show it, and see no more of it than ICharacterBoard.
class CharacterBoardController : public BaseController,
                                 public ICharacterBoardEventHandler,
                                 public ICharacterBoard,
                                 public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = CharacterBoardInitialData;
  using BoardInfo = Net::Http::CharacterBoard::GetBoardInfoRes;
  using NodeModel = Model::CharacterBoard::CharacterBoardNodeModel;
  using NodeView = Ref<View::CharacterBoard::CharacterBoardNodeView>;
  using StoredValue = Data::CharacterBoard::CharacterBoardStoredValue;
  using BaseController::OnTransitionSceneStart;

  // Open starts the transition itself once the board is loaded, so the screen doesn't come in
  // while it is still empty.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnPressAndroidBackKey() override;
  void OnTransitionSceneBackStart() override;
  void SetUpChatExtension(int targetUserId, const std::string& targetUserName) override;
  void OnHidePopup(Ref<View::Common::PopupView> popupView, Callback<> onComplete = {},
                   Routine parallelAsync = {}) override;
  void WhenMiniTutorialConversationFinished() override;

  void OnClickCharacterSelectButton() override;
  void OnClickTreeTabButton(int treeMstId) override;
  void OnClickNodeButton(NodeView nodeView) override;
  void OnClickSkillSelectButton(int abilityMstId) override;
  void OnAddOpenNodeLimitNumButton() override;
  void OnClickStonePopupOkButton(NodeView nodeView, CharacterBoardReselectPopupOkType okType) override;

  // The result can be null, and OnClickNodeButton checks for it. OpenNode does not, as it is
  // reached only for a node that passed that check.
  Ptr<NodeModel> GetNodeModel(int nodeMstId) const override;
  bool IsNodeAcquired(int nodeMstId) const override;
  bool IsNodePositionReleaseOk(int nodeMstId) const override;
  CharacterBoardLockState GetNodeLockState(int nodeMstId) const override;
  bool CanNodeLockOpen(int nodeMstId) const;  // its mission is done, and its parent acquired
  // Asked before CanNodeLockOpen: a node that is locking either explains its condition or, if it
  // can open, has its lock released.
  bool IsNodeLocking(const NodeModel& nodeModel) const;
  // May give InvalidAbilityMstId, for which the node popup falls back to the first ability.
  int GetChooseAbilityMstId(int nodeMstId) const override;
  int GetTabValue() const override;
  int GetLastOpenNodeMstId(int treeMstId) const override;
  // OpenNode compares this with openNodeLimitNum, and the second mini tutorial waits for it to
  // reach a given number.
  int GetAvailableNodeNum() const;
  int GetRemainingNodeNum() const override;
  std::string GetBonusText(CharacterBoardBonusType type) const override;
  std::string GetBonusUpText(CharacterBoardBonusType type) const override;
  void PlaySound(const SoundPlayData& sound) override;
  void UpdateDetailView() override;
  // Each StartNodeReleaseEffect must end in this call, since it lifts the mask that
  // OpenNodeCallback has put over the scene.
  void NodeReleaseEffectCallback() override;

 protected:
  // Open runs as a task, so OnStart returns before there is a board to show.
  void OnStart() override { StartTask(Open()); }
  void OnDestroy() override;

 private:
  Routine Open();
  // True means that characterUniqueId is set and has a board; on false, Open must stop.
  RoutineOf<bool> ChooseCharacter();
  void ShowCharacter(int uniqueId);
  Model::CharacterBoard::CharacterBoardMstModel BoardMaster() const;
  Routine ShowRisenLimit();
  void OpenMiniTutorialPopup(MiniTutorialType type);
  ApiErrors OnErrorBackToMergeMenu();
  void ShowMessage(const std::string& text, Callback<> okAction = {});

  // The one way in for server data, used on entry and after each successful request, before the
  // views are refreshed.
  void SetBoardInfo(const BoardInfo& info);
  bool IsEnoughPayItemNum(const NodeModel& node) const;
  std::vector<MaterialInfo> CreateMaterialInfoArray(const NodeModel& node) const;
  Ptr<Model::Item::ItemModel> FindItem(int itemMstId) const;
  std::string MissionText(const NodeModel& node) const;
  Model::Mission::MissionMstModel MissionOf(const NodeModel& node) const;
  // Having no count is kept apart from a count of 0.
  std::optional<int> MissionCount(int nodeMstId) const;

  void ShowCharacterBoardNodePopup(CharacterBoardPopupType popupType, const NodeModel& node, Callback<> okAction = {});
  Routine ReleaseLock(NodeView nodeView);
  Routine OpenNode(NodeView nodeView);
  Routine ReChooseAbility(NodeView nodeView);
  Routine AddOpenNodeLimitNumBonus();
  // Shared by OpenNode and ReChooseAbility, which differ in the last argument: true for a newly
  // opened node, false for a new choice on an open one.
  void OpenNodeCallback(const BoardInfo& info, const NodeView& nodeView, bool isEnableReleaseEffect);

  // What the device remembers
  bool IsStoredValueIsNull() const { return !storedValue; }
  // Needed before SetStoredValue can be of use to ShowCharacter, which changes the fields of a
  // value that already exists.
  void CreateStoredValue(int uniqueId);
  void SetStoredValue(const StoredValue& value);
  void SetNodePlayedLockOpenEffect(int nodeMstId);
  bool IsNodePlayedLockOpenEffect(int nodeMstId) const;
  void SetLastOpenNodeMstId(int treeMstId, int nodeMstId);
  void SetOpenNodeLimitNum();

  WIRED(View::CharacterBoard::CharacterBoardMainView, mainView);
  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(View::CharacterBoard::EffectCharacterNewOpenEffectView, effectNewOpen);
  // Empty when the opener gave no data of this type.
  std::optional<InitialData> initialData;
  // A copy that Open fills and that must be read again after each payment; OpenNode and
  // AddOpenNodeLimitNumBonus do so.
  std::vector<Ptr<Model::Item::ItemModel>> itemModelList;
  std::vector<Model::Mission::MissionMstModel> missionMstModelList;
  std::vector<Model::CharacterBoard::CharacterBoardTreeMstModel> treeMstModelArray;
  std::vector<Model::CharacterBoard::CharacterBoardNodeMstModel> nodeMstModelArray;
  std::map<int, Ptr<NodeModel>> nodeModelDictionary;
  BoardInfo boardInfo;                     // the last one
  std::optional<BoardInfo> prevBoardInfo;  // the one before it, in this visit
  std::optional<StoredValue> storedValue;  // as it is stored
  // It must outlast the node popup: on a new choice the stone popup comes next, and only after
  // that does ReChooseAbility send this value.
  int chooseCharacterBoardAbilityMstId{};  // in the popup that is open
  // Stays 0 until ChooseCharacter has run; BoardMaster and the requests for the whole board go by
  // it.
  int characterUniqueId{};
};

}  // namespace Varek::Controller::CharacterBoard

namespace Varek {
using Controller::CharacterBoard::CharacterBoardController;
}
