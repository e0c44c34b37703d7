#pragma once
#include "game/controller/quest_event_map/EventMapScreen.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/effect/camera/BlurandVignette.h"
#include "game/view/quest_event_map/QuestEventPageWebViewButton.h"
#include "game/view/quest_event_map/scroll/QuestEventMapScrollView.h"
#include "game/view/quest_out_battle/CollectItemCounterParts.h"
#include "game/view/quest_out_battle/QuestEventLevel.h"

namespace Varek::Controller::QuestEventMap {

// An event whose stages stand along a way over a wide land. The player sees it through eyes that open when he comes and
// close when he leaves.
class QuestEventMapScrollController : public EventMapScreen,
                                      public IQuestEventMapScrollSelectStageEventHandler,
                                      public IQuestEventMapScrollChangeInformationEventHandler {
 public:
  using InitialData = QuestEventMapScrollInitialData;
  using InformationViewType = View::QuestEventMap::InformationViewType;

  void Initialize(const BaseInitialData& data) override;

  void OnQuestEventMapScrollSelectStageButtonClick(int questStageMstId, QuestStageStatueType stageStatus, bool isOpen,
                                                   const std::string& reasonMessage) override;
  void OnQuestEventMapScrollChangeInformationButtonClick() override;
  void OnClickChangeMapLevelButton(QuestLevelType questLevelType) override;

  // The eyes close before a move to a named screen that takes no data along, and before the way back.
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;
  void OnTransitionSceneBackStart() override;

 private:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;

  const QuestStageMenuModel& ShownMap() const override { return *questStageMenuModel; }
  Routine StartSequence(int questAreaMstId);
  RoutineOf<bool> InitializeModel(int questAreaMstId);
  Routine ShowMap(std::optional<float> anchoredScrollPositionX);
  Routine PresentWhatIsNew();
  void PlayAreaBgm();

  Routine ChangeMapLevel(int questAreaMstId);
  void PlayBannerMovie(int questAreaMstId);

  Routine GoToStandBy(int questStageMstId);
  Routine BlurandVignetteEffect(bool isClose);
  void Leave(std::string_view sceneName, Callback<> go);
  Routine CloseEyesAnd(Callback<> go);

  WIRED(View::QuestEventMap::QuestEventMapScrollView, questEventMapScrollView);
  WIRED(View::Effect::BlurandVignetteControl, blurandVignetteControl);
  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(QuestEventLevel, questEventLevel);
  WIRED(View::QuestEventMap::QuestEventMapScrollChangeInformationButton, changeInformationButton);
  WIRED(View::QuestEventMap::QuestEventPageWebViewButton, questEventPageWebViewButton);
  WIRED(CollectItemCounterParts, collectItemCounterParts);

  InitialData initial;
  Ptr<QuestStageMenuModel> questStageMenuModel;  // none until it is loaded
  InformationViewType informationViewType{};
  bool isShown = false;
  bool isEyeClosed = true;
  int eyeMoves = 0;
  TaskHandle acting;  // what the player has asked for
};

}  // namespace Varek::Controller::QuestEventMap
