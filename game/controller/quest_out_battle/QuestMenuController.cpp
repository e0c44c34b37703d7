/*
 * Runs the quest menu: it fills the buttons with the attention data, follows the raid status in
 * the header and leads the player through the tutorials. StartUp sets the raid watch going beside
 * itself and then enters the tutorials, which wait on flags set by the popup and animation
 * handlers. A tapped entry is checked against the tutorial progress before the scene is masked and
 * left.
 */
#include "game/controller/quest_out_battle/QuestMenuController.h"

#include "game/config/LoadedConfig.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::QuestOutBattle {

SCENE("QuestMenu", QuestMenuController);

void QuestMenuController::OnCreate() {
  SetViewBackType(GetQuestBackgroundType());
  BaseQuestOutBattleController::OnCreate();
  // The mask is up before StartUp begins to wait for its first request.
  IEventMask::Instance()->Show(MaskType::Transition);
  tutorialControllerExtension->tutorialMaskPartsParent = frontSpriteParts;
  questMenuView->questMenuRaidEventButton->raidButtonClose->onClick.Add(
      {this, &QuestMenuController::OnGveOutTimeButtonClicked});
}

Routine QuestMenuController::StartUp() {
  const auto attention = co_await api->GetAttention();
  // If the request fails the menu is still filled, from a default model, and the start goes on.
  questMenuView->SetQuestMenuView(attention.value_or(QuestAttentionDataModel()));
  InitializeQuestHeader();
  // Must not be awaited: FollowRaidStatus loops without end, and the tutorials after it would
  // never be reached.
  StartTask(FollowRaidStatus());
  co_await ExecuteTutorial();
}

// At first the header may still know what the last screen was told.
Routine QuestMenuController::FollowRaidStatus() {
  // An empty optional differs from every status, so the first info found is drawn at once. After
  // that only a change ends the wait: for the statuses 1, 1, 2 the button is set twice, to 1 and
  // then to 2.
  for (std::optional<int> shown;;) {
    co_await Until([&] {
      const auto header = HeaderCanvas::Instance();
      return header && header->GveInfo() && header->GveInfo()->status != shown;
    });
    shown = HeaderCanvas::Instance()->GveInfo()->status;
    questMenuView->SetQuestMenuRaidEventButtonView(*shown);
  }
}

Routine QuestMenuController::ExecuteTutorial() {
  // Without a user both tutorials are skipped, but the entry animation still runs.
  const auto user = co_await UserModelRepository::GetUserData();
  if (user && user->IsTutorial())
    tutorialControllerExtension->SetTutorialMaskPartsWithTargetObjs({&questMenuView->storyQuestButton->GetObject()});
  StartTransitionInAnimation();
  if (user && user->IsTutorialCompleted()) co_await ExecuteMiniTutorial();
}

Routine QuestMenuController::ExecuteMiniTutorial() {
  isInQuestEventMiniTutorial = ShowMiniTutorial(MiniTutorialType::QuestEventReleaseTutorial);
  // The event tutorial ends in two steps: hiding its popup starts the button animation, and the
  // end of that animation sets the flag awaited here. Without the wait the popup for the unit
  // tutorial would follow straight on the first.
  if (isInQuestEventMiniTutorial) co_await Until([this] { return isQuestEventReleaseMiniTutorialFinished; });
  isInQuestUnitMiniTutorial = ShowMiniTutorial(MiniTutorialType::QuestUnitReleaseTutorial);
}

// Tells whether a tutorial was due and its popup opened; the callers keep the answer as the flag
// for that tutorial.
bool QuestMenuController::ShowMiniTutorial(MiniTutorialType type) {
  const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(type);
  if (due) OnShowPopup(MiniTutorialPopupName, *due);
  return due.has_value();
}

void QuestMenuController::WhenMiniTutorialConversationFinished() {
  OnHidePopup(GetCurrentPopupView(), Guarded(this, [this] {
                // The exchange clears each flag as it reads it, so the end of a later conversation
                // does not play the same opening again.
                if (std::exchange(isInQuestEventMiniTutorial, false))
                  questMenuView->ExecuteQuestEventButtonOpenAnimation();
                if (std::exchange(isInQuestUnitMiniTutorial, false))
                  questMenuView->ExecuteQuestUnitButtonOpenAnimation();
              }));
}

// The locks for events and units come before the mask, because a locked entry only opens a popup
// and the player stays on this menu.
void QuestMenuController::OnSelectMenuButton(QuestSelectMenuType type) {
  const auto progress = MiniTutorialModel();
  if (type == QuestSelectMenuType::Event && !progress.CanEnterQuestEvent())
    return ShowCommonOKPopup(progress.QuestEventDisableMessage());
  if (type == QuestSelectMenuType::Unit && !progress.CanEnterQuestUnit())
    return ShowCommonOKPopup(progress.QuestUnitDisableMessage());
  IEventMask::Instance()->Show(MaskType::Scene);
  switch (type) {
    case QuestSelectMenuType::Story: return extension->TransitionToQuestAreaMenuScene();
    case QuestSelectMenuType::Event: return extension->TransitionToQuestEventTopScene();
    case QuestSelectMenuType::Unit: return extension->TransitionToQuestUnitTopScene();
    case QuestSelectMenuType::UnitSetting: return extension->TransitionToQuestSetUnitInfoScene();
    case QuestSelectMenuType::Library: return extension->TransitionToQuestLibraryMenuScene();
  }
}

void QuestMenuController::OnGoToGveTopButtonClicked() {
  OnTransitionSceneStart("GveTop", GveTopInitialData{GveTopInitialData::FromScene::questMenu});
}

void QuestMenuController::OnGveOutTimeButtonClicked() {
  ShowCommonOKPopup(LoadedConfig::Get<GeneralMessageConfigValue>().gveEntryOuttimeMessage);
}

void QuestMenuController::ShowCommonOKPopup(const std::string& message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message});
}

}  // namespace Varek::Controller::QuestOutBattle
