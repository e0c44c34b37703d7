/*
 * Adds to the common stage list what one area's screen needs of its own: the start with its
 * opening data, the introduction story, the talk, the ending talk and the way to the stand-by.
 * Initialize fills opened, and OnStart launches StartUp, which reads it, so the data has to arrive
 * before the start. The event handlers are mostly thin and pass on to the extension or to the base
 * class.
 */
#pragma once
#include "game/controller/quest_out_battle/QuestStageListScreen.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/event_handler/mission/IMissionTransitionButtonEventHandler.h"
#include "game/event_handler/navigator_talk/NavigatorTalkEvents.h"
#include "game/view/character/CharacterView.h"

namespace Varek::Controller::QuestOutBattle {

// The stages of one area, of the story or of an event.
class QuestStageMenuController : public QuestStageListScreen,
                                 public ITransitionCollectItemExchangesEventHandller,
                                 public IMissionTransitionButtonEventHandler,
                                 public ICharacterPartsClickEventHandler,
                                 public INavigatorTalkEventHandler {
 public:
  using InitialData = QuestStageMenuInitialData;

  void Initialize(const BaseInitialData& data) override;
  // False as long as no model is loaded, so it may be asked at any time.
  bool IsTutorial() const { return questStageMenuModel && questStageMenuModel->userModel->IsTutorial(); }
  static void RedirectToQuestStageMenu(int questAreaMstId, bool isEventQuest);

  void OnClickSelectStageButton(int questStageMstId, QuestStageStatueType stageStatus) override;
  void OnClickTransitionCollectItemExchangesButton(int itemMstId, const std::string& sceneName) override {
    TransitionCollectItemExchanges(itemMstId, sceneName);
  }
  void OnQuestEventPageButtonClick() override;
  void OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) override {
    extension->OnMissionTransitionButtonClicked(missionMst);
  }
  void OnNavigatorTalkFinished() override;
  void OnNavigatorTalk(TalkEvent) override {}
  void OnClickCharacter(CharacterModelPtr characterModel) override { OnPressCharacter(std::move(characterModel)); }
  void OnTransitionSceneBackStart() override;

 private:
  void OnCreate() override;
  void OnStart() override { StartTask(StartUp()); }
  // The back, header and footer canvases are shared with other screens and must not stay disabled
  // when this one goes.
  void OnDisable() override { SetCanvasesHidden(false); }
  // Has a value after a return from the stand-by, since GoToStandBy stores the position.
  std::optional<float> FirstPosition() const override { return opened.anchoredPosition; }
  Callback<> Reopening(int questAreaMstId) const override {
    // Captures copies and not this, because the callback may run after the screen is gone.
    return [questAreaMstId, isEvent = opened.isEventQuest] { RedirectToQuestStageMenu(questAreaMstId, isEvent); };
  }

  Routine StartUp();
  RoutineOf<std::optional<int>> ChooseMirrowArea(int questAreaMstId);
  Routine ShowOnlyDescription();
  bool CheckAndPlayScenario(int questAreaMstId);
  void SetCanvasesHidden(bool isHidden);
  Routine PlayEndingTalk(int questStageMstId);
  void GoToStandBy(int questStageMstId);

  WIRED_SELF(TutorialControllerExtension, tutorialControllerExtension);

  // StartUp, the way to the stand-by and the event page all read this, so it must hold until the
  // screen closes.
  InitialData opened;
  // What SetCanvasesHidden applied last. It starts as false because the canvases are visible until
  // the first call with true.
  bool areCanvasesHidden = false;
};

}  // namespace Varek::Controller::QuestOutBattle
