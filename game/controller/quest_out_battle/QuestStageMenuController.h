#pragma once
#include "game/controller/quest_event_map/EventPage.h"
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/event_handler/mission/IMissionTransitionButtonEventHandler.h"
#include "game/event_handler/navigator_talk/NavigatorTalkEvents.h"
#include "game/view/character/CharacterView.h"
#include "game/view/quest_out_battle/QuestStageMenuPage.h"

namespace Varek::Controller::QuestOutBattle {

// The stages of one area, of the story or of an event.
class QuestStageMenuController : public BaseQuestOutBattleController,
                                 public IQuestSelectStageButtonEventHandller,
                                 public IQuestChangeMapLevelButtonEventHandller,
                                 public IQuestBossDetailPopupButtonClickEventHandller,
                                 public IQuestBossDetailPopupButtonPressEventHandller,
                                 public ITransitionCollectItemExchangesEventHandller,
                                 public IQuestEventPageWebViewEventHandler,
                                 public IMissionTransitionButtonEventHandler,
                                 public ICharacterPartsClickEventHandler,
                                 public INavigatorTalkEventHandler {
 public:
  using InitialData = QuestStageMenuInitialData;
  using Enemy = Model::QuestBattle::QuestEnemyMstModel;

  bool IsAutoTransition() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  bool IsTutorial() const { return questStageMenuModel && questStageMenuModel->userModel->IsTutorial(); }
  static void RedirectToQuestStageMenu(int questAreaMstId, bool isEventQuest);

  void OnClickSelectStageButton(int questStageMstId, QuestStageStatueType stageStatus) override;
  void OnClickChangeMapLevelButton(QuestLevelType questLevelType) override;
  void OnClickQuestBossDetailPopupButton(const Enemy& questEnemyMstModel) override;
  void OnPressQuestBossDetailPopupButton(const Enemy& enemy) override { OnClickQuestBossDetailPopupButton(enemy); }
  void OnClickTransitionCollectItemExchangesButton(int itemMstId, const std::string& sceneName) override {
    TransitionCollectItemExchanges(itemMstId, sceneName);
  }
  void OnQuestEventPageButtonClick() override;
  void OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) override {
    extension->OnMissionTransitionButtonClicked(missionMst);
  }
  void OnNavigatorTalkFinished() override;
  void OnNavigatorTalk(TalkEvent) override {}
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnPressCardInternal(cardMstId, cardDataId, view, true, true, true);
  }
  void OnClickCharacter(CharacterModelPtr characterModel) override { OnPressCharacter(std::move(characterModel)); }
  void OnPressCharacter(CharacterModelPtr characterModel) override;
  void OnTransitionSceneBackStart() override;

 private:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override { StartTask(StartUp()); }
  void OnDisable() override { SetCanvasesHidden(false); }

  Routine StartUp();
  int AskedAreaMstId() const;
  RoutineOf<std::optional<int>> ChooseMirrowArea(int questAreaMstId);
  RoutineOf<bool> LoadModel(int questAreaMstId);
  Routine ShowOnlyDescription();
  bool CheckAndPlayScenario(int questAreaMstId);
  void SetCanvasesHidden(bool isHidden);
  void InitializeView();
  Routine DownloadMovieResource(int questAreaMstId);
  bool PlayBannerMovie(int questAreaMstId);
  void PlayAreaBgm();
  Ptr<QuestVarekStageModel> FirstStageIfNotCleared() const;
  Routine PlayEndingTalk(int questStageMstId);
  void GoToStandBy(int questStageMstId);
  Routine SwitchLevel(int questAreaMstId);

  WIRED(QuestStageMenuPage, mainPageParts);
  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED_SELF(TutorialControllerExtension, tutorialControllerExtension);
  WIRED_SELF(EventPage, eventPage);

  InitialData opened;
  Ptr<QuestStageMenuModel> questStageMenuModel;  // none until it is loaded
  TaskHandle switching;
  bool areCanvasesHidden = false;
};

}  // namespace Varek::Controller::QuestOutBattle
