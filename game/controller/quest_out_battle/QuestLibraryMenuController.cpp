/*
 * Shows the arcs of the story and opens the one the player taps. Initialize takes over the arc
 * whose release effect is due, and StartUp requests the maps and fills the view with them. A tap
 * stores the arc and its level in the player's selection before the scene changes, because the
 * move itself takes no arguments.
 */
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_out_battle/QuestLibraryMenuView.h"

namespace Varek::Controller::QuestOutBattle {

// The choice among the arcs of the story.
class QuestLibraryMenuController : public BaseQuestOutBattleController, public IQuestSelectMapButtonEventHandller {
 public:
  using InitialData = QuestLibraryMenuInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnClickSelectMapButton(int questMapMstId) override;
  void OnPressAndroidBackKey() override;

 private:
  void OnCreate() override;
  void OnStart() override { StartTask(StartUp()); }
  Routine StartUp();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(QuestLibraryMenuView, questLibraryMenuView);
  WIRED(QuestHeaderParts, questHeaderParts);

  QuestLibraryModel questLibraryModel;
  // Keeps its zero value unless the scene was opened with QuestLibraryMenuInitialData.
  QuestMapGroupType doReleaseEffectMapGroupType{};
};
SCENE("QuestLibraryMenu", QuestLibraryMenuController);

void QuestLibraryMenuController::OnCreate() {
  SetViewBackType(GetQuestBackgroundType());
  BaseQuestOutBattleController::OnCreate();
}

void QuestLibraryMenuController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) doReleaseEffectMapGroupType = initial->doReleaseEffectMapGroupType;
}

Routine QuestLibraryMenuController::StartUp() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto maps = co_await extension->GetMapModelList(doReleaseEffectMapGroupType);
  // Without maps the view stays unfilled and the entry animation is not started.
  if (!maps) co_return;
  questLibraryModel = {*maps};
  // Started as a task and not awaited, so the header and the entry animation need not wait for the
  // view to finish.
  StartTask(questLibraryMenuView->Initialize(questLibraryModel, doReleaseEffectMapGroupType));
  InitializeQuestHeader();
  // Who comes back here has seen the arc open.
  if (GetCurrentSceneInitialData().As<InitialData>()) UpdateCurrentInitialData(InitialData());
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void QuestLibraryMenuController::OnClickSelectMapButton(int questMapMstId) {
  // The id must belong to one of the maps that StartUp loaded, as the result is used directly.
  const auto map = questLibraryModel.GetQuestMapModelByQuestMapMstId(questMapMstId)->varekQuestMapMstModel;
  QuestUserStoredDataModelRepository::SetQuestMapGroupType(map.MapGroup());
  QuestUserStoredDataModelRepository::SetQuestLevelType(map.MapGroupLv());
  extension->TransitionToQuestMenuSceneFromLibrary();
}

void QuestLibraryMenuController::OnPressAndroidBackKey() {
  Log::Debug("{} Androidバックキー", SceneName());
  // While the mask blocks the back key, not even the popup appears.
  if (!IEventMask::Instance()->BlocksBackKey()) ShowPopupWithAndroidBackkeyDisabled({});
}

}  // namespace Varek::Controller::QuestOutBattle
