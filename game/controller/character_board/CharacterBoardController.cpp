/*
 * Runs the board screen from entry to the opening of nodes. Open picks a character, loads masters,
 * board and items in turn, and only then sets up the view. A tap on a node goes through
 * OnClickNodeButton, which chooses a popup by the state of the node; its OK may start a request. A
 * successful answer passes through SetBoardInfo before the view is refreshed. The stored value
 * keeps the character, the tab and the node limits between visits.
 */
#include "game/controller/character_board/CharacterBoardController.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/device/InputEvents.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/item/ItemModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/character_board/CharacterBoardNodePopupView.h"
#include "game/view/character_board/CharacterBoardPayPopups.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/PopupList.h"

namespace Varek::Controller::CharacterBoard {

using namespace Model::CharacterBoard;
using namespace View::CharacterBoard;
using Define = CharacterBoardDefine;
using Net::Http::CharacterBoard::CharacterBoardApi;

SCENE("CharacterBoard", CharacterBoardController);

static constexpr TextKey noBoardText{934120};

// --- Entering the screen

void CharacterBoardController::Initialize(const BaseInitialData& data) {
  // Without data of this type initialData stays empty, and ChooseCharacter goes by the stored
  // character.
  if (const auto* given = data.As<InitialData>()) initialData = *given;
}

Routine CharacterBoardController::Open() {
  InputSource::SetMultiTouch(true);  // to pinch the board
  IEventMask::Instance()->Show(MaskType::Transition);
  mainView->GetObject().SetActive(false);
  // On false, the error handler or the message about the missing board leads to the merge menu, so
  // nothing more is loaded.
  if (!co_await ChooseCharacter()) co_return;

  missionMstModelList = Model::Mission::MissionMstModelRepository::GetMissionMstModelList();
  treeMstModelArray = CharacterBoardTreeMstModelRepository::CreateByCharacterUniqueId(characterUniqueId);
  std::vector<int> trees;
  for (const auto& tree : treeMstModelArray) trees.push_back(tree->characterBoardTreeMstId);
  nodeMstModelArray = CharacterBoardNodeMstModelRepository::CreateByCharacterBoardTreeMstId(trees);
  const auto info = co_await CharacterBoardApi::GetBoardInfo({characterUniqueId}, {}, OnErrorBackToMergeMenu());
  if (!info) co_return;
  SetBoardInfo(*info);
  auto items = co_await ItemModelRepository::GetAllFromCacheOrDownload(OnErrorBackToMergeMenu());
  if (!items) co_return;
  itemModelList = std::move(*items);

  SoundManager::Instance()->LoadCueSheet(Define::SoundFileName);
  mainView->GetObject().SetActive(true);
  // The view gets this controller and asks it about nodes and items, so the board info and the
  // item list must be in place by now.
  co_await mainView->Initialize(*this, BoardMaster(), treeMstModelArray, nodeMstModelArray);
  // IsAutoTransition is false, so the screen has to start its own entry, here where the view is
  // ready.
  StartTransitionInAnimation();
  OpenMiniTutorialPopup(MiniTutorialType::CharacterBoard_01);
  co_await ShowRisenLimit();
}

// The one whom the screen was opened with, or the last one. Without a board it is another one who has one.
RoutineOf<bool> CharacterBoardController::ChooseCharacter() {
  // A stored value that can't be read is logged and treated like a first visit, so it doesn't keep
  // the player out.
  try {
    storedValue = Kvs::Instance().GetDataSync<StoredValue>();
  } catch (...) {
    LogCurrentException("The stored place on the boards");
  }
  // The opener's character wins over the stored one: it is put into the stored value first, and
  // the next line takes over what is there.
  if (initialData) ShowCharacter(initialData->CharacterUniqueId);
  if (storedValue) characterUniqueId = storedValue->characterUniqueId;
  if (storedValue && BoardMaster()) co_return true;

  const auto characters = co_await CharacterModelRepository::GetCharacterModelList(OnErrorBackToMergeMenu());
  if (!characters) co_return false;
  // The set drops repeats, as several jobs can share a character, and sorts the ids, so the
  // smallest one with a board is found. From 12, 5, 5, 9 with boards for 9 and 12 it is 9.
  std::set<int> owned;
  for (const auto& character : *characters) owned.insert(character->CharacterUniqueId());
  const auto found = std::ranges::find_if(
      owned, [](int id) { return static_cast<bool>(CharacterBoardMstModelRepository::CreateByCharacterUniqueId(id)); });
  if (found == owned.end()) {
    ShowMessage(noBoardText(), [this] { OnTransitionSceneStart(SceneType::MergeMenu); });
    co_return false;
  }
  ShowCharacter(*found);
  co_return true;
}

// Another character begins with their first tree.
void CharacterBoardController::ShowCharacter(int uniqueId) {
  if (IsStoredValueIsNull()) {
    CreateStoredValue(uniqueId);
  } else if (storedValue->characterUniqueId != uniqueId) {
    storedValue->characterUniqueId = uniqueId;
    // The old tab is a tree of the former character. For the same character this branch is
    // skipped, and the tab stays.
    storedValue->tabUniqueId = 0;
    SetStoredValue(*storedValue);
  }
  characterUniqueId = uniqueId;
}

CharacterBoardMstModel CharacterBoardController::BoardMaster() const {
  return CharacterBoardMstModelRepository::CreateByCharacterUniqueId(characterUniqueId);
}

// On the first visit there is nothing to compare with.
Routine CharacterBoardController::ShowRisenLimit() {
  constexpr double timeToLook = 2;
  const auto& limits = storedValue->openNodeLimitNumDictionary;
  const auto before = limits.find(characterUniqueId);
  // Only a rise since the last visit is shown: 30 before and 35 now start the effect, 35 and 35
  // don't.
  if (before != limits.end() && before->second < boardInfo.openNodeLimitNum) {
    // The scope holds the mask to the end of the block, so it covers the wait as well.
    const EventMaskCanvasScope mask(MaskType::Scene, true);
    co_await Seconds(timeToLook);
    effectNewOpen->OnSetNewOpenEffect();
  }
  // Comes after the comparison, which needs the older number. It runs without a rise too, so that
  // a first visit leaves something to compare with.
  SetOpenNodeLimitNum();
}

void CharacterBoardController::OnDestroy() {
  SoundManager::Instance()->RemoveCueSheet(Define::SoundFileName);
  // Multi-touch belongs to the input source and not to this screen, so it would otherwise stay on
  // in the next one.
  InputSource::SetMultiTouch(false);
  BaseController::OnDestroy();
}

// For the requests that Open can't do without. Later ones use plain ShowErrors(), which is given
// no way to the merge menu.
ApiErrors CharacterBoardController::OnErrorBackToMergeMenu() {
  return ShowErrors([this] { OnTransitionSceneStart(SceneType::MergeMenu); });
}

// The back key presses OK, too: the board may read differently then.
void CharacterBoardController::ShowMessage(const std::string& text, Callback<> okAction) {
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{
                  .description = text, .okAct = okAction, .androidBackKeyAction = [this] { CloseByBackKey(*this); }});
}

// --- Ways to other screens, and popups

void CharacterBoardController::OnPressAndroidBackKey() {
  // While the effect is showing, the key belongs to it: it closes the effect once the button is
  // active and does nothing before that.
  if (!effectNewOpen->IsShow()) return BaseController::OnPressAndroidBackKey();
  if (effectNewOpen->IsButtonActive()) effectNewOpen->OnSetNewCloseEffect();
}

void CharacterBoardController::OnTransitionSceneBackStart() {
  // This screen opens CharacterSelect itself, so going back there could lead the player round in a
  // circle.
  if (GetBackScene() == "CharacterSelect") return OnTransitionSceneStart(SceneType::MergeMenu);
  BaseController::OnTransitionSceneBackStart();
}

void CharacterBoardController::OnClickCharacterSelectButton() { OnTransitionSceneStart(SceneType::CharacterSelect); }

// One finger is enough for the chat.
void CharacterBoardController::SetUpChatExtension(int targetUserId, const std::string& targetUserName) {
  InputSource::SetMultiTouch(false);
  BaseController::SetUpChatExtension(targetUserId, targetUserName);
  // When the base has set up no chat, no popup will close later to restore multi-touch, so it is
  // restored at once.
  if (!chatExtension) InputSource::SetMultiTouch(true);
}
void CharacterBoardController::OnHidePopup(Ref<PopupView> popupView, Callback<> onComplete, Routine parallelAsync) {
  // Counted before the base call, while the closing popup is still in the list. With 2 open, one
  // stays, and it may be the chat.
  if (popupList->ActivePopupCount() <= 1) InputSource::SetMultiTouch(true);  // the chat is always the lowest one
  BaseController::OnHidePopup(std::move(popupView), std::move(onComplete), std::move(parallelAsync));
}

void CharacterBoardController::OpenMiniTutorialPopup(MiniTutorialType type) {
  if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(type))
    OnShowPopup(MiniTutorialPopupName, *due);
}
void CharacterBoardController::WhenMiniTutorialConversationFinished() { OnHidePopup(GetCurrentPopupView()); }

// --- What the player does on the board

void CharacterBoardController::OnClickTreeTabButton(int treeMstId) {
  mainView->OnClickTreeTabButton(*this, treeMstId, GetLastOpenNodeMstId(treeMstId));
  if (IsStoredValueIsNull()) return;
  storedValue->tabUniqueId = treeMstId;
  SetStoredValue(*storedValue);
}

// The order of the checks decides what comes up: acquired, locked, sealed, out of reach, too few
// items, and last free to open. Only that last case hands OpenNode to the popup.
void CharacterBoardController::OnClickNodeButton(NodeView nodeView) {
  using enum CharacterBoardPopupType;
  const auto node = GetNodeModel(nodeView->NodeMstId());
  if (!node) return;
  // show runs before this method returns, so it may capture by reference. The OK actions run later
  // and take nodeView by value.
  const auto show = [&](CharacterBoardPopupType type, Callback<> okAction = {}) {
    ShowCharacterBoardNodePopup(type, *node, std::move(okAction));
  };
  const auto type = node->NodeType();
  if (node->IsAcquired()) {
    if (type != CharacterBoardNodeType::Select) return show(SkillAcquired);
    return show(SkillReselect, [this, nodeView] {
      OnShowPopup(Define::StoneUsePopupName, CharacterBoardStonePopupView::InitialData{
                                                 nodeView, UserModelRepository::GetOwn(), boardInfo.reChooseStoneNum});
    });
  }
  if (IsNodeLocking(*node)) {
    if (!CanNodeLockOpen(node->NodeMstId())) return show(LockConfirm);
    // This tap only releases the lock. No popup follows, so opening the node takes another tap.
    StartTask(ReleaseLock(nodeView));
    return;
  }
  if (type == CharacterBoardNodeType::Seal) return ShowMessage(Define::PopupTextSealConfirm());

  const bool isGate = type == CharacterBoardNodeType::RouteBlock;
  if (!IsNodePositionReleaseOk(node->NodeMstId())) return show(isGate ? RouteBlockConfirm : SkillConfirm);
  if (!IsEnoughPayItemNum(*node)) return show(isGate ? RouteBlockShortage : SkillShortage);
  show(isGate ? RouteBlockRelease : SkillRelease, [this, nodeView] { StartTask(OpenNode(nodeView)); });
}

void CharacterBoardController::ShowCharacterBoardNodePopup(CharacterBoardPopupType popupType, const NodeModel& node,
                                                           Callback<> okAction) {
  const auto& abilities = node.AbilityMstModelArray();
  // Set anew for each popup, so a choice made for another node is never sent for this one. If
  // there is no choice yet, the first ability is taken; a node without abilities keeps
  // InvalidAbilityMstId.
  chooseCharacterBoardAbilityMstId = GetChooseAbilityMstId(node.NodeMstId());
  if (chooseCharacterBoardAbilityMstId == Define::InvalidAbilityMstId && !abilities.empty())
    chooseCharacterBoardAbilityMstId = abilities[0].OrBlank().characterBoardAbilityMstId;
  std::vector<SpritePtr> icons;
  for (const auto& ability : abilities) icons.push_back(mainView->GetAbilityIconSprite(ability));
  OnShowPopup(Define::CharacterBoardNodePopupName,
              CharacterBoardNodePopupView::InitData{
                  .characterBoardPopupType = popupType,
                  .chooseCharacterBoardAbilityMstId = chooseCharacterBoardAbilityMstId,
                  .reChooseStoneNum = boardInfo.reChooseStoneNum,
                  .abilityMstModelArray = abilities,
                  .skillIconSpriteArray = icons,
                  .materialInfoArray = CreateMaterialInfoArray(node),
                  .missionText = MissionText(node),
                  .okAction = okAction,
                  .cancelAction = [] {},
              });
}

void CharacterBoardController::OnClickSkillSelectButton(int abilityMstId) {
  const auto ability = CharacterBoardAbilityMstModelRepository::Create(abilityMstId);
  if (!ability) return Log::Warning("[CharacterBoardController] OnClickSkillSelectButton abilityMstId is Invalid!!!");
  if (const auto popup = GetCurrentPopupView<CharacterBoardNodePopupView>()) popup->SetSelectButtonOnStatus(ability);
  // OpenNode and ReChooseAbility read the choice from this field, not from the popup. An unknown
  // ability has returned above and leaves the former choice in place.
  chooseCharacterBoardAbilityMstId = abilityMstId;
}

Routine CharacterBoardController::ReleaseLock(NodeView nodeView) {
  nodeView->SetLockState(CharacterBoardLockState::Open);
  SetNodePlayedLockOpenEffect(nodeView->NodeMstId());
  co_await NextFrame();
  PlaySound(Define::SeLockRelease());
}

Routine CharacterBoardController::OpenNode(NodeView nodeView) {
  const auto node = GetNodeModel(nodeView->NodeMstId());
  const bool isSkill = node->IsLineEnableNode();
  // The limit binds only nodes with IsLineEnableNode: with 30 of 30 open it ends here before a
  // request is sent, with 29 it goes on.
  if (isSkill && GetAvailableNodeNum() >= boardInfo.openNodeLimitNum)
    co_return ShowMessage(Define::PopupTextOpenNodeLimit());
  // The popup sets the field to the first ability even when there is nothing to choose, so such a
  // node sends InvalidAbilityMstId instead.
  const int ability = node->HasChoice() ? chooseCharacterBoardAbilityMstId : Define::InvalidAbilityMstId;
  mainView->SetScrollPosition(node->NodeMstId(), false);
  const auto answer = co_await CharacterBoardApi::OpenNode({node->NodeMstId(), ability}, {}, ShowErrors());
  if (!answer) co_return;
  // The payment has changed the items, and the next check for enough of them must see the new
  // counts.
  itemModelList = ItemModelRepository::GetAll();
  if (isSkill) SetLastOpenNodeMstId(node->TreeMstId(), node->NodeMstId());
  OpenNodeCallback(answer->boardInfo, nodeView, true);
}

void CharacterBoardController::OnClickStonePopupOkButton(NodeView nodeView, CharacterBoardReselectPopupOkType okType) {
  const auto popup = GetCurrentPopupView<CharacterBoardStonePopupView>();
  if (!popup) return;
  // The next step waits until the popup is hidden, so neither the shop nor the request starts
  // under it.
  OnHidePopup(popup, [this, nodeView, okType] {
    if (okType == CharacterBoardReselectPopupOkType::ItemShopCrystal)
      return OnTransitionSceneStart(SceneType::ItemShopCrystal);
    StartTask(ReChooseAbility(nodeView));
  });
}

Routine CharacterBoardController::ReChooseAbility(NodeView nodeView) {
  const int nodeMstId = nodeView->NodeMstId();
  mainView->SetScrollPosition(nodeMstId, false);
  const auto answer =
      co_await CharacterBoardApi::ReChooseAbility({nodeMstId, chooseCharacterBoardAbilityMstId}, {}, ShowErrors());
  if (!answer) co_return;
  OpenNodeCallback(answer->boardInfo, nodeView, false);
  ShowMessage(Define::PopupTitleTextSkillReselectConfirm(), [this] { UpdateDetailView(); });
}

void CharacterBoardController::OpenNodeCallback(const BoardInfo& info, const NodeView& nodeView,
                                                bool isEnableReleaseEffect) {
  // This must come first, because the icon below is chosen from the node as the new board info
  // describes it.
  SetBoardInfo(info);
  nodeView->SetIconImageSprite(mainView->GetNodeIconSprite(*this, *GetNodeModel(nodeView->NodeMstId())));
  // NodeReleaseEffectCallback takes this mask away again. The view must therefore call it without
  // a release effect too, or the scene stays masked.
  IEventMask::Instance()->Show(MaskType::Scene);
  IEventMask::Instance()->HideLoadingCircle();  // it would cover the node, which stands in the middle
  mainView->StartNodeReleaseEffect(*this, nodeView, isEnableReleaseEffect);
}

void CharacterBoardController::NodeReleaseEffectCallback() {
  IEventMask::Instance()->Hide(MaskType::Scene);
  if (GetAvailableNodeNum() >= Define::MiniTutorial02ConditionsOpenNodeNum)
    OpenMiniTutorialPopup(MiniTutorialType::CharacterBoard_02);
}

void CharacterBoardController::OnAddOpenNodeLimitNumButton() {
  const MaterialInfo material{FindItem(boardInfo.addOpenNodeLimitNumBonusItemMstId),
                              Define::AddOpenNodeLimitNumBonusItemNum};
  // A missing item counts as short, just as too few do: at a price of 3, owning 2 is short and
  // owning 3 is enough.
  const bool isShort = !material.payItemModel || material.payItemModel->Count() < material.payItemNum;
  // An empty Callback and one that does nothing are different values. When items are short, OK
  // gets the one that does nothing and Cancel the empty one; otherwise OK pays and Cancel does
  // nothing.
  const Callback<> nothing = [] {}, pay = [this] { StartTask(AddOpenNodeLimitNumBonus()); };
  OnShowPopup(Define::AddOpenNodeLimitNumPopupName, CharacterBoardAddOpenNodeLimitNumPopupView::InitData{
                                                        .materialInfo = material,
                                                        .addOpenNodeLimitNum = boardInfo.addOpenNodeLimitNumBonus,
                                                        .okAction = isShort ? nothing : pay,
                                                        .cancelAction = isShort ? Callback<>() : nothing});
}

Routine CharacterBoardController::AddOpenNodeLimitNumBonus() {
  const auto answer = co_await CharacterBoardApi::AddOpenNodeLimitNumBonus({characterUniqueId}, {}, ShowErrors());
  if (!answer) co_return;
  SetBoardInfo(answer->boardInfo);
  itemModelList = ItemModelRepository::GetAll();
  UpdateDetailView();
  // Remembers the limit now, so that ShowRisenLimit doesn't announce this paid rise on the next
  // visit.
  SetOpenNodeLimitNum();
  ShowMessage(Define::PopupAddOpenNodeLimitNumOkText(boardInfo.addOpenNodeLimitNumBonus));
}

void CharacterBoardController::PlaySound(const SoundPlayData& sound) { SoundManager::Instance()->Play(sound); }
void CharacterBoardController::UpdateDetailView() { mainView->UpdateDetailView(*this); }

}  // namespace Varek::Controller::CharacterBoard
