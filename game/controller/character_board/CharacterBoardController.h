#pragma once
#include "game/controller/common/BaseController.h"
#include "game/data/character_board/CharacterBoardDataRecords.h"
#include "game/event_handler/character_board/CharacterBoardInitialData.h"
#include "game/event_handler/character_board/ICharacterBoard.h"
#include "game/event_handler/character_board/ICharacterBoardEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/mission/MissionMstModel.h"
#include "game/net/character_board/CharacterBoardApi.h"

namespace Varek::View::CharacterBoard {
class CharacterBoardMainView;
class EffectCharacterNewOpenEffectView;
}  // namespace Varek::View::CharacterBoard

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
  using NodeModelPtr = Ptr<Model::CharacterBoard::CharacterBoardNodeModel>;
  using NodeView = Ref<View::CharacterBoard::CharacterBoardNodeView>;
  using StoredValue = Data::CharacterBoard::CharacterBoardStoredValue;
  using BaseController::OnTransitionSceneStart;

  CharacterBoardController();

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

  NodeModelPtr GetNodeModel(int nodeMstId) const override;
  bool IsNodeAcquired(int nodeMstId) const override;
  bool IsNodePositionReleaseOk(int nodeMstId) const override;
  CharacterBoardLockState GetNodeLockState(int nodeMstId) const override;
  bool CanNodeLockOpen(int nodeMstId) const;  // its mission is done, and its parent acquired
  bool IsNodeLocking(const Model::CharacterBoard::CharacterBoardNodeModel& nodeModel) const;
  int GetChooseAbilityMstId(int nodeMstId) const override;
  int GetTabValue() const override;
  int GetLastOpenNodeMstId(int treeMstId) const override;
  int GetAvailableNodeNum() const;
  int GetRemainingNodeNum() const override;
  std::string GetBonusText(CharacterBoardBonusType type) const override;
  std::string GetBonusUpText(CharacterBoardBonusType type) const override;
  void PlaySound(const SoundPlayData& sound) override;
  void UpdateDetailView() override;
  void NodeReleaseEffectCallback() override;

 private:
  Wired<View::CharacterBoard::EffectCharacterNewOpenEffectView> effectNewOpen;
  Wired<View::CharacterBoard::CharacterBoardMainView> mainView;
  std::optional<InitialData> initialData;
  std::vector<Ptr<Model::Item::ItemModel>> itemModelList;
  std::vector<Model::Mission::MissionMstModel> missionMstModelList;
  std::map<int, NodeModelPtr> nodeModelDictionary;
  BoardInfo boardInfo;                     // the last one
  std::optional<BoardInfo> prevBoardInfo;  // the one before it, in this visit
  int chooseCharacterBoardAbilityMstId{};  // in the popup that is open
  int characterUniqueId{};
};

}  // namespace Varek::Controller::CharacterBoard

namespace Varek {
using Controller::CharacterBoard::CharacterBoardController;
}
