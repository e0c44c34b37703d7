/*
 * Holds the state and entry points of the screen that follows a battle, and lets a subclass
 * replace the fetching, the showing and the leaving. The initial data decides which kind of result
 * it is, and the fetched model then drives the pages, the buttons and the next scene. The OK
 * button pages through the result until an exit is due, while the restart and next stage buttons
 * go through StartStage, QuestStart and MayStart to GoToQuestAction. A start that is refused or
 * declined sets isResultDue. Using skip tickets reloads the scene with new initial data, so their
 * result runs through the same class.
 */
#pragma once
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/event_handler/mission/IMissionTransitionButtonEventHandler.h"
#include "game/event_handler/quest_out_battle/QuestResultInitialData.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/quest_result/QuestResultView.h"

namespace Varek::Controller::QuestOutBattle {

// Fetches and shows what a battle, the tutorial's battle or some skip tickets have brought, and leads on from there.
// The result of a raid is a kind of it.
class QuestResultController : public QuestPartyScreen,
                              public IQuestResultOkButtonEventHandller,
                              public IQuestResultRestartButtonEventHandller,
                              public IQuestRelationshipButtonEventHandller,
                              public ISkipTicketConfirmEventHandler,
                              public IMissionTransitionButtonEventHandler,
                              public IQuestResultMissionPopupButtonEventHandller,
                              public EventHandler::QuestBattle::IQuestBattleAutoLapEventHandler,
                              public IQuestResultTutorialEventHandller,
                              public IQuestResultEffectEventHandller,
                              public IMiniTutorialConversationPopupEventHandler,
                              public IMiniTutorialAButtonEventHandler,
                              public IMiniTutorialBButtonEventHandler {
 public:
  using InitialData = QuestResultInitialData;
  static constexpr const char* WebViewUrlFormat = "{0}?questDataId={1}&questStageMstId={2}";

  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  bool IsQuestResult() const override { return true; }
  void Initialize(const BaseInitialData& data) override;

  void OnPressAndroidBackKey() override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickAutoLapOffView() override;
  void OnClickMissionPopupButton() override { ShowAddMissionPopup(true); }
  void OnClickFollow(int userId) override;
  void OnClickRelease(int userId) override;
  void OnCompleteBonusEffect() override {}
  void ExcuteQuestResultTutorial() override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }
  void OnMiniTutorialAButtonClicked() override;
  void OnMiniTutorialBButtonClicked() override {}

  // --- The ways out, in QuestResultExits.cpp
  void OnClickOkButton() override;
  void OnClickRestartButton() override;
  void OnClickNextStageButton(int nextStageMstId) override;
  void OnClickSkipTicketConfirmButton() override { StartTask(ShowSkipTicketConfirmPopup()); }
  void OnUseSkipTicket(int ticketItemMstId, int amount) override;
  void OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) override;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;

  // --- What differs. After a failure there is no result, and the player is being led on.
  virtual RoutineOf<Ptr<QuestResultModel>> FetchResult() {
    return Api::GetResult(initial.questDataId, initial.isFirstAnswer);
  }
  virtual Routine ShowResult();
  // OnClickOkButton, LeaveTutorialResult and DefaultTransitionAfterFirstClear end here when no
  // special exit applies, so an override changes the way out for all three.
  virtual void Leave();
  virtual void LeaveTutorialResult();

  Routine MoveIn();
  void ShowResultEffect();

  WIRED(QuestResultBackground, background);
  WIRED(QuestResultView, questResultView);

  InitialData initial;  // its stage stays the one that was played
  // The exits read it without a null check, so it has to be set before a button can lead to them.
  Ptr<QuestResultModel> questResultModel;
  bool isSceneLoaded{};

 private:
  // Both ids are needed, and OnUseSkipTicket passes both when it reloads the scene. Ticket 7 with
  // deck 3 counts as a skip, ticket 7 with deck 0 doesn't.
  bool IsSkipResult() const { return initial.skipTicketItemMstId > 0 && initial.deckDataId > 0; }
  // A skip result carries its stage and character over as well. Without the first test, stage 12
  // with character 5 would still count as the tutorial's after tickets were used.
  bool IsTutorialResult() const { return !IsSkipResult() && initial.questStageMstId > 0 && initial.characterMstId > 0; }
  bool IsFirstClear() const { return questResultModel->questOutBattleEffectModel.doStageFirstClear; }
  bool HasClearedAllMissions() const;

  Routine OpeningSequence();
  RoutineOf<Ptr<QuestResultModel>> LoadResult();
  Routine AfterGetModel(Ptr<QuestResultModel> result);
  RoutineOf<bool> HasOpenMission();
  Routine DispWebViewPopup();
  Routine ShowWebPage(std::string url);
  Routine DispFirstAddMissionPopup();
  void ShowAddMissionPopup(bool isMissionTransitionButtonBasicActive);
  bool IsAskingToStopLaps() const;
  void StopAutoLap();
  void OfferEnergySaving();
  Routine UpdateRelationship(RoutineOf<Ptr<QuestFriendModel>> call);

  Routine LeaveAfterFirstClear();
  bool IsMirrowTurningPoint() const;
  Routine MirrowTransitionInternal();
  void DefaultTransitionAfterFirstClear();
  void StartStage(int stageId);
  Routine QuestStart(int stageId);
  RoutineOf<bool> MayStart(int stageId);
  void GoToQuestAction(int stageId, bool isShowScenario);
  Routine ShowSkipTicketConfirmPopup();

  WIRED_SELF(TutorialControllerExtension, tutorialControllerExtension);

  QuestStageMstModel questStageMstModel;
  // Above 0 when a continued quest has a stage to go on to. OnClickRestartButton sets it to the
  // stage just played when it goes back to the one before.
  int continueQuestNextStageMstId{};
  // A lap skips the choice of story, is stopped with a message where a start by hand gets the AP
  // popup, and hands the flag on to the next battle.
  bool isAutoLap{}, isTutorialResultEnd{};
  bool isResultDue{};  // a continued quest shows it only when its next stage doesn't start
};

}  // namespace Varek::Controller::QuestOutBattle
