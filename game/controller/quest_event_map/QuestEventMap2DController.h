/*
 * Declares the screen that shows an event's stages as spaces on a board, with two levels to switch
 * between. OnStart starts the loading that fills primaryDataArray; after that currentLevel decides
 * which entry the views, the music and the clicks refer to. The scenes may change currentLevel and
 * currentIndex themselves, so both are to be read anew after a scene has played.
 */
#pragma once
#include "game/controller/quest_event_map/EventMapScreen.h"
#include "game/controller/quest_event_map/QuestEventMap2DSetup.h"
#include "game/event_handler/quest_out_battle/QuestScreenEvents.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_event_map/QuestEventPageWebViewButton.h"
#include "game/view/quest_event_map/board/QuestEventMap2DOverlayView.h"
#include "game/view/quest_event_map/board/QuestEventMap2DTransitionEffect.h"
#include "game/view/quest_out_battle/CollectItemCounterParts.h"
#include "game/view/quest_out_battle/QuestEventLevel.h"

namespace Varek::Controller::QuestEventMap {

// An event whose stages lie on a board. Whoever comes back from a battle sees there what it has changed.
class QuestEventMap2DController : public EventMapScreen,
                                  public IQuestEventMap2DSelectStageEventHandler,
                                  public IQuestEventMap2DChangeStageInfoEventHandler,
                                  public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = QuestEventMap2DInitialData;

  // Has to come before OnStart, which takes the area from argument.
  void Initialize(const BaseInitialData& data) override;

  void OnClick(int index) override;  // a space
  void OnClick() override;           // what the panels show
  void OnClickChangeMapLevelButton(QuestLevelType questLevelType) override;
  void WhenMiniTutorialConversationFinished() override;

  // Leaving takes the board away first, but for the stand-by, which has it behind itself.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;
  void OnTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data, Callback<> callback,
                              float time) override;
  void OnTransitionSceneStart(SceneType sceneType, LoadMode mode) override;
  void OnTransitionSceneBackStart() override;

 private:
  using Map2DStageInfoType = View::QuestEventMap::Map2DStageInfoType;
  // Defined beside the scenes that use it. The declaration is enough here, as it is only passed by
  // reference.
  struct Scene;

  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;

  // --- Coming
  PrimaryData& CurrentPrimaryData() { return primaryDataArray.at(currentLevel); }
  // Throws as long as the current level isn't loaded.
  const QuestStageMenuModel& ShownMap() const override {
    return *primaryDataArray.at(currentLevel).questStageMenuModel;
  }
  int GetQuestAreaMstIdOnInitialize() const;
  Routine SetupOnEnterSceneSequence(int questAreaMstId);
  Routine SetupOnChangeMapLevelSequence();
  RoutineOf<bool> LoadLevels(int questAreaMstId);
  // The model must not be null; LoadLevels checks both before handing them in. False means that
  // the screen can't go on with this level.
  RoutineOf<bool> SetupPrimaryDataAndLoadResources(Ptr<QuestStageMenuModel> model);
  Routine LoadBackground(QuestLevelType level);
  RoutineOf<bool> ChooseLevel(int questAreaMstId);
  RoutineOf<bool> PostFinishDirection(const SetupCache& cache);
  Routine ShowBoard(SetupCache cache);
  Routine CheckAndPlayMiniTutorialSequence();
  void SetupCommonViews();
  void SaveToRepository();

  // --- Scenes, in QuestEventMap2DScenes.cpp
  Routine PlayEventsOnEnterAreaSequence(SetupCache cache);
  Routine PlayScene(SetupCache cache);
  // The scene belongs to the waiting PlayScene, and changes made here steer what that does next.
  Routine PlayForController(Scene& scene, const MapConfig::Command& command);
  // Works over several frames with a reference, so the owner of the cache has to wait for it and
  // leave the cache alone meanwhile.
  Routine BuildMainViewSequence(const SetupCache& cache);
  Routine CoverAndClearBoard();
  // On a muted space this starts nothing, and doesn't stop what is playing either.
  void PlayMusic();

  // --- What the player does, and leaving
  Routine GoToStandBy(int index);
  Routine ExplainClosedSpace(int index);
  void Leave(std::string_view sceneName, Callback<> go);
  Routine PlayTransitionOut(bool doTransitionOutAnimation, Callback<> callback);

  WIRED(View::QuestEventMap::MapCatalog, catalog);
  WIRED(View::QuestEventMap::QuestEventMap2DView, mainView);
  WIRED(View::QuestEventMap::QuestEventMap2DOverlayView, overlayView);
  WIRED(View::QuestEventMap::QuestEventMap2DTransitionEffect, transitionEffect);
  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(QuestEventLevel, questEventLevelView);
  WIRED(View::QuestEventMap::QuestEventMap2DChangeStageInfoButton, changeStageInfoButton);
  WIRED(View::QuestEventMap::QuestEventPageWebViewButton, eventIntroductionButtonObj);
  WIRED(CollectItemCounterParts, collectItemCounterParts);

  InitialData argument{.beforeScene = SceneType::QuestResult};  // results lead here without data
  // Holds both levels once LoadLevels has succeeded. Coroutines keep references to entries while
  // they wait, so entries must not be erased, nor the container exchanged for one that moves them.
  std::map<QuestLevelType, PrimaryData> primaryDataArray;
  // Set by ChooseLevel, by the level button and by a script's LevelChange. Before loading it may
  // name a level without an entry.
  QuestLevelType currentLevel = QuestLevelType::Normal;
  // Taken from the board's state each time BuildMainViewSequence ends; music and the saved
  // position depend on it.
  int currentIndex = 0;  // the party's space
  Map2DStageInfoType stageInfoType{};
  // CheckAndPlayMiniTutorialSequence waits until this is false again.
  bool isMiniTutorialBusy = false;
  // True from the end of ShowBoard's scenes until PlayTransitionOut has cleared the board.
  bool isShown = false;  // the player has the board before him
  // While this runs, clicks on spaces and on the level button are ignored.
  TaskHandle acting;     // what the player has asked for
};

}  // namespace Varek::Controller::QuestEventMap
