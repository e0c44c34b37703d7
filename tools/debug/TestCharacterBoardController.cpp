/*
 * Plays the release and lock effects of board nodes when buttons are clicked, and shows the node
 * popup with sample abilities. The constructor builds the samples; Open then collects the wired
 * views in nodeViewArray and hooks up the buttons. OnButtonClick uses the button's number as an
 * index into that array without checking its size, so Open has to fill the array before it adds
 * the handlers. The popup's hide buttons are pointed at this object, which closes the popup
 * through its two hide handlers.
 */
#include "tools/debug/TestCharacterBoardController.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/model/common/Mapped.h"

namespace Varek::Controller::CharacterBoard {

using namespace View::CharacterBoard;
using Define = CharacterBoardDefine;

DEVELOPER_SCENE("TestCharacterBoard", TestCharacterBoardController);

TestCharacterBoardController::TestCharacterBoardController() {
  // Ids count from 1 and this array from 0, so id 3 takes characterUniqueIds[2], which is 3. Ids 1
  // and 2 share the value 1.
  constexpr int characterUniqueIds[] = {1, 1, 3, 4};
  for (int id = 1; id <= 4; id++)
    abilityMstModelArray.emplace_back(MakePtr<AbilityMstModel::RecordClass>(
        AbilityMstModel::RecordClass{.characterBoardAbilityMstId = id,
                                     .characterUniqueId = characterUniqueIds[id - 1],
                                     .name = fmt::format("アビリティ{}", id),
                                     .description = fmt::format("アビリティ{}の説明", id),
                                     .cardDetailType = id,
                                     .skillType = id,
                                     .effectType = id,
                                     .effectValue = id,
                                     .areaAbilityFlag = id}));
}

Routine TestCharacterBoardController::Open() {
  nodeViewArray.assign(skillNodeViews.begin(), skillNodeViews.end());
  // The route block comes after the three skill views at 0 to 2 and so lands at 3, the value of
  // RouteBlockNodeViewIndex.
  nodeViewArray.push_back(routeBlockNodeView);
  for (size_t i = 0; i < nodeViewArray.size(); i++) {
    nodeViewArray[i]->SetStartEffectVisible(true);  // they have no names
    // The route block gets no icon. For the skill nodes abilityIconSpriteArray needs at least as
    // many names as there are views, as the index isn't checked.
    if (i < skillNodeViews.size()) nodeViewArray[i]->SetIconImageSprite(AbilityIcons()[i]);
    nodeViewArray[i]->SetWait();
    // Node 2 alone starts locked, ready for ReleaseLock to open it.
    nodeViewArray[i]->SetLockState(i == LockNodeViewIndex ? CharacterBoardLockState::Ready
                                                          : CharacterBoardLockState::Opened);
  }
  // The index is captured by value, since the loop variable is gone when a click comes.
  for (size_t i = 0; i < buttons.size(); i++)
    buttons[i]->onClick.Add([this, i] { OnButtonClick(static_cast<int>(i)); });

  const auto sounds = SoundManager::Instance();
  // The cue sheet is loaded only after Init has finished.
  co_await sounds->Init();
  sounds->StopAll();
  sounds->LoadCueSheet(Define::SoundFileName);
}

// The lock is tested first because its index, 2, also lies in the range 0 to 3 of the last branch.
// So 0 and 1 release a skill node for good, 3 releases the route block and closes it again, 4
// shows the popup, and other numbers do nothing.
void TestCharacterBoardController::OnButtonClick(int buttonIndex) {
  if (buttonIndex == LockNodeViewIndex) {
    StartTask(ReleaseLock());
  } else if (buttonIndex == ShowPopupIndex) {
    ShowPopup();
  } else if (buttonIndex >= 0 && buttonIndex <= RouteBlockNodeViewIndex) {
    StartTask(Release(nodeViewArray[buttonIndex], buttonIndex == RouteBlockNodeViewIndex));
  }
}

// The node is marked as acquired only when its effect has ended. With closesAgain it returns to
// waiting a second later, so the effect can be played again.
Routine TestCharacterBoardController::Release(Ref<CharacterBoardNodeView> node, bool closesAgain) {
  co_await node->ReleaseEffect(*this);
  node->SetAcquired(*this);
  if (!closesAgain) co_return;
  co_await Seconds(1);
  node->SetWait();
}

Routine TestCharacterBoardController::ReleaseLock() {
  constexpr double timeToLook = 3;
  // This reference is used again after the wait, so nodeViewArray must not grow or be refilled in
  // the meantime.
  const auto& node = nodeViewArray[LockNodeViewIndex];
  node->SetLockState(CharacterBoardLockState::Open);
  PlaySound(Define::SeLockRelease());
  co_await Seconds(timeToLook);
  node->SetLockState(CharacterBoardLockState::Ready);
}

std::vector<SpritePtr> TestCharacterBoardController::AbilityIcons() const {
  return Mapped(abilityIconSpriteArray.Get(), [](const auto& name) { return SpriteSource::Find(name); });
}

void TestCharacterBoardController::ShowPopup() {
  // The hide handlers undo this with SetActive(false).
  nodePopupView->GetObject().SetActive(true);
  for (const auto& button : nodePopupView->GetObject().GetComponentsInChildren<HidePagePopupButton>())
    button->SetEventTarget(&GetObject());
  // The 1 is the id of the first sample from the constructor. Both actions are empty, so neither
  // answer changes a node.
  nodePopupView->SetView({.characterBoardPopupType = CharacterBoardPopupType::SkillConfirm,
                          .chooseCharacterBoardAbilityMstId = 1,
                          .abilityMstModelArray = abilityMstModelArray,
                          .skillIconSpriteArray = AbilityIcons(),
                          .missionText = "エフェクト確認テスト",
                          .okAction = [] {},
                          .cancelAction = [] {}});
  nodePopupView->DoShow(*nodePopupView->GetObject().Parent());
}

void TestCharacterBoardController::OnHidePopup(Ref<PopupView> popupView, Callback<> onComplete, Routine parallelAsync) {
  // The object is switched off inside the callback rather than right after the call, so that
  // hiding can run to its end first. onComplete may be empty and is tested for that.
  popupView->Hide([popupView, onComplete] {
    popupView->GetObject().SetActive(false);
    if (onComplete) onComplete();
  });
}

void TestCharacterBoardController::OnHidePopupImmediate(Ref<PopupView> popupView) {
  popupView->GetObject().SetActive(false);
}

void TestCharacterBoardController::PlaySound(const SoundPlayData& sound) { SoundManager::Instance()->Play(sound); }

// Takes back the cue sheet that Open has loaded, under the same name.
void TestCharacterBoardController::OnDestroy() { SoundManager::Instance()->RemoveCueSheet(Define::SoundFileName); }

}  // namespace Varek::Controller::CharacterBoard
