// The ways out of a result: back to the menus, into the next battle, and into another result.
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/quest_out_battle/QuestResultController.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/mirrow/MirrowConfigValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_out_battle/QuestUnitStandByInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/quest_out_battle/stage/QuestUnitStandByModel.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::QuestOutBattle {

using Data::Mirrow::MirrowConfigValue;

namespace {

// Where the side story takes its turn in each of its three areas.
constexpr int mirrowOneTimeStageId = 2719, mirrowLoopStageId = 2729, mirrowNormalStageId = 2739;

bool IsOn(std::string_view content) { return ContentsBlocker::Instance().IsContentAvailable(content); }

// Takes the last stage of the last area, so it relies on the order in which the repositories list
// them. It gives 0 when the map, its areas or their stages are lacking, and 0 equals no stage with
// a positive id, so the special exit in LeaveAfterFirstClear is then passed over.
int LastFusionStageId() {
  const auto map = VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(
      QuestMapType::Normal, QuestMapGroupType::Fusion, QuestLevelType::Normal);
  if (!map) return 0;
  const auto areas = VarekQuestAreaMstModelRepository::GetListByQuestMapMstId(map->questMapMstId);
  if (areas.empty()) return 0;
  const auto stages = QuestStageMstModelRepository::GetByQuestAreaMstId(areas.back()->questAreaMstId);
  return stages.empty() ? 0 : stages.back()->questStageMstId;
}

// With its campaign, as far as the stage list has been fetched.
int StaminaCostOf(int stageId) {
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(stageId).OrBlank();
  const auto listed = QuestVarekStageDataModelRepository::GetByAreaMstIdAndStageMstId(stage.questAreaMstId, stageId);
  // The listed cost goes before the one in the stage's master data. If the master says 10 and the
  // fetched list says 5, the result is 5; without a list entry it is 10.
  return listed ? listed->questUseStamina : stage.useStamina;
}

}  // namespace

// --- Back to the menus

void QuestResultController::OnClickOkButton() {
  using enum QuestResultViewType;
  // NextViewType moves on with each call, so it must be called once per page shown. The
  // comparisons below rely on the order of the enum: pages up to FriendList are shown by the view,
  // and what comes after it means leaving.
  auto page = questResultModel->NextViewType();
  if (page >= FriendList && IsTutorialResult()) return LeaveTutorialResult();
  // The friend page is stepped over when tickets were used or there is nobody to show. The second
  // call fetches the page after it, which the tests below then treat like any other.
  if (page == FriendList && (IsSkipResult() || questResultModel->friendModelList.empty()))
    page = questResultModel->NextViewType();
  if (page <= FriendList) return questResultView->ShowResultRewardByQuestResultViewType(page);
  if (IsFirstClear())
    StartTask(LeaveAfterFirstClear());
  else
    Leave();
}

void QuestResultController::Leave() {
  Extension::TransitionFromResultScene(questResultModel->NextScene(), questResultModel->IsEventQuest(),
                                       SelectedData().isGve);
}

void QuestResultController::LeaveTutorialResult() {
  // A GVE stage goes to its own menu before anything else is looked at. The content switch alone
  // isn't enough for Leave: the result has to be marked as a tutorial too, otherwise the stage
  // menu opens.
  if (SelectedData().isGve) return OnTransitionSceneStart(SceneType::GveQuestStageMenu);
  if (IsOn("ModifyEventQuestRelease") && questResultModel->isTutorial) return Leave();
  OnTransitionSceneStart(SceneType::QuestStageMenu);
}

Routine QuestResultController::LeaveAfterFirstClear() {
  const int stageId = initial.questStageMstId;
  const bool isEnding = EndingQuest::IsEndingQuestStage9(stageId);
  const auto navigator = NavigatorTalkControllerExtension::Of(*this);
  // The talk has to be set up before either branch waits for it. Clearing the ending's stage 9
  // starts the ending talk with the id of stage 10, the stage that is opened afterwards.
  navigator->Initialize(isEnding ? NavigatorTalkType::Ending : NavigatorTalkType::MainQuestClear,
                        isEnding ? EndingQuest::Stage10MstId : stageId);
  // This path does its own waiting because it needs the answer given in the talk, and it picks the
  // exit alone, so none of the cases below apply to it.
  if (IsMirrowTurningPoint()) co_return co_await MirrowTransitionInternal();

  co_await navigator->WaitEndNavigatorTalk();
  // With the content switched off, the last Fusion stage is treated like any other and falls
  // through to the cases below.
  if (stageId == LastFusionStageId() && IsOn(ContentsBlocker::ContentsBlockAddFusionCh5))
    Extension::TransitionFromResultScene(SceneType::QuestAreaMenu, false, false);
  else if (isEnding)
    OnTransitionSceneStart(std::string(NameOf(SceneType::QuestUnitStandBy)),
                           QuestUnitStandByInitialData{.questStageMstId = EndingQuest::Stage10MstId});
  else
    DefaultTransitionAfterFirstClear();
}

void QuestResultController::DefaultTransitionAfterFirstClear() {
  const int stageId = initial.questStageMstId;
  if (questResultModel->NextScene() == SceneType::QuestStageMenu) {
    // The area is stored before the exit is chosen, so it is kept even when the next lines lead to
    // My Page or the quest map instead of the stage menu. An area id of 0 leaves the stored one
    // alone.
    if (const int areaId = LoadedConfig::GetFirstClearTransitionAreaMstId(stageId); areaId > 0)
      QuestUserStoredDataModelRepository::SetQuestAreaMstId(areaId);
    if (LoadedConfig::IsFirstClearTransitionToMypage(stageId)) return Extension::TransitionToMypageFromResultScene();
  }
  // Tested whatever the next scene is, unlike the two settings above, which count only when the
  // stage menu would come next.
  if (LoadedConfig::IsFirstClearTransitionToQuestMap(stageId))
    return Extension::TransitionToQuestAreaMenuSceneWithStageFirstClearEffect();
  Leave();
}

// The stage and its area must both match, and the area comes from the config. Stage 2729 counts
// only while loopQuestAreaMstId names the area that stage lies in. It needs questStageMstModel to
// be loaded.
bool QuestResultController::IsMirrowTurningPoint() const {
  const auto& mirrow = ConfigRepository::Get<MirrowConfigValue>();
  const int stageId = initial.questStageMstId, areaId = questStageMstModel->questAreaMstId;
  return (stageId == mirrowOneTimeStageId && areaId == mirrow.oneTimeQuestAreaMstId) ||
         (stageId == mirrowLoopStageId && areaId == mirrow.loopQuestAreaMstId) ||
         (stageId == mirrowNormalStageId && areaId == mirrow.normalQuestAreaMstId);
}

Routine QuestResultController::MirrowTransitionInternal() {
  // Awaited in all three areas so that the talk is over before the screen changes, though the
  // normal one makes no use of the answer.
  const auto answer = co_await NavigatorTalkControllerExtension::Of(*this)->WaitEndNavigatorTalkAnswer();
  if (initial.questStageMstId == mirrowNormalStageId) {
    // The movie takes this screen's place.
    const auto leave = [next = questResultModel->NextScene(), isEvent = questResultModel->IsEventQuest()] {
      Extension::TransitionFromResultScene(next, isEvent, false);
    };
    // When no movie starts, nobody else would call leave, so it is called here. When one does, the
    // callback belongs to the movie and must not be called a second time.
    if (!MovieResourceManager::CheckPlayMovie(MovieResourceType::mirrowEndingMovie, 0, leave)) leave();
    co_return;
  }
  // Stands when the talk ended without an answer. Answer A leads to MirrowA, and any other answer
  // to MirrowB.
  auto story = QuestViewType::MirrowC;
  if (answer != FaqAnswerType::None) {
    const bool isA = answer == FaqAnswerType::TypeA;
    story = isA ? QuestViewType::MirrowA : QuestViewType::MirrowB;
    // Also when the same was answered in the area before.
    const auto isReported = MakePtr<bool>(false);
    // The flag lives on the heap and the callback holds its own share of it, so a late report
    // still writes to valid memory if this routine has ended. The story below begins only after
    // the report.
    MiniTutorialControllerExtension::FinishMiniTutorialByType(
        isA ? MiniTutorialType::MirrowSecondAnswerA : MiniTutorialType::MirrowSecondAnswerB,
        [isReported] { *isReported = true; });
    co_await Until([&] { return *isReported; });
  }
  co_await Extension::ExecQuestResultFromNavigatorTalk(story, initial.questStageMstId, 0);
}

void QuestResultController::OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) {
  // Emptied before the transition, so that whatever the transition itself queues isn't lost.
  queueDatas().clear();
  extension->OnMissionTransitionButtonClicked(missionMst);
}

// --- Into the next battle

// A continued quest begins again with its first stage.
void QuestResultController::OnClickRestartButton() {
  const int firstStageId = LoadedConfig::GetContinueQuestPrevStageMstId(initial.questStageMstId);
  // If stage 12 was played and follows 11, 12 is remembered here and 11 is started. A stage
  // without a predecessor is simply started again.
  if (firstStageId > 0) continueQuestNextStageMstId = initial.questStageMstId;
  StartStage(firstStageId > 0 ? firstStageId : initial.questStageMstId);
}

void QuestResultController::OnClickNextStageButton(int nextStageMstId) {
  // No question is asked when the characters need no confirmation, or when the next stage lets the
  // player choose how its story is played.
  if (!questResultModel->IsNecessaryConfirm() || LoadedConfig::IsSelectStoryPlayMode(nextStageMstId))
    return StartStage(nextStageMstId);
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{
                  .description = QuestOutBattleDefine::notMatchCharacter(questResultModel->MatchCharacterText()),
                  .okAct = Guarded(this, [=, this] { StartStage(nextStageMstId); }),
                  .cancelAct = Guarded(this, [this] { isResultDue = true; }),
                  .isAndroidBackEnable = isSceneLoaded});  // a continued quest waits for the answer
  // The masks are lifted so that the question can be answered. StartStage puts the transition mask
  // back up if the player agrees.
  IEventMask::Instance()->Hide(MaskType::Scene);
  IEventMask::Instance()->Hide(MaskType::Transition);
}

void QuestResultController::StartStage(int stageId) {
  // Shown before the task starts, so that a second tap can't start another battle during the
  // requests. QuestStart lifts it when the start is refused, GoToQuestAction when it goes ahead.
  IEventMask::Instance()->Show(MaskType::Transition);
  StartTask(QuestStart(stageId));
}

Routine QuestResultController::QuestStart(int stageId) {
  if (!co_await MayStart(stageId)) {
    IEventMask::Instance()->Hide(MaskType::Transition);
    isResultDue = true;
    co_return;
  }
  const bool hasNextStage = questResultModel->questResultDataModel.nextStageMstId != 0;
  // Depends on whether the result names a next stage, not on which stage is started, so a restart
  // can fetch its movie too.
  if (hasNextStage) co_await Extension::DownloadQuestMovie(stageId);
  // Guarded because the story popup may call it much later. The stage and the scenario flag are
  // copied, so the choice is fixed at this point.
  const Callback<> go =
      Guarded(this, [=, this] { GoToQuestAction(stageId, hasNextStage || continueQuestNextStageMstId > 0); });
  if (LoadedConfig::IsSelectStoryPlayMode(stageId) && !isAutoLap)  // a lap tells no story
    Extension::ShowSelectStoryPopup(go, MaskType::Transition);
  else
    go();
}

// When not, the player has been told, and the laps are over.
RoutineOf<bool> QuestResultController::MayStart(int stageId) {
  // Returns false in every case, so a caller can stop the laps, give the reason and refuse the
  // start in one statement. An empty reason stops them without a message.
  const auto endLaps = [this](const std::string& reason) {
    StopAutoLap();
    if (!reason.empty()) Tell(reason);
    return false;
  };
  if (questResultModel->IsEventQuest()) {
    const auto event = co_await Api::CheckQuestEvent(stageId);
    if (!event) co_return endLaps("");
    // A negative answer ends only laps, and only with the content switched on. A start by hand
    // goes on to the stamina check.
    if (!event->success && isAutoLap && IsOn(ContentsBlocker::ContentsBlockAutoQuest))
      co_return endLaps(
          LocalizationManager::Localize(52510, "このイベントは開催期間が終了したため\nAUTO周回を終了しました。"));
  }
  const auto user = co_await Extension::GetUserModel();
  if (!user) co_return endLaps("");
  const auto& played = questResultModel->questResultDataModel;
  // The result already holds the cost of the stage just played. After stage 12, playing 12 again
  // uses that value, while going back to 11 or on to 13 looks the cost up.
  const int cost = stageId == played.questStageMstId ? played.questUseStamina : StaminaCostOf(stageId);
  // An empty list of objections means that the stamina is enough.
  if (Extension::ValidateStamina(*user, cost).empty()) co_return true;
  if (isAutoLap)
    co_return endLaps(LocalizationManager::Localize(52459, "APが不足しているためAUTO周回を終了しました。"));
  ShowApConfirmPopup();
  co_return false;
}

void QuestResultController::GoToQuestAction(int stageId, bool isShowScenario) {
  // The result's own story is that of the next stage, which a continued quest doesn't always go to.
  const auto story = QuestScenarioModelFactory::Create(QuestViewType::Pre, stageId, questResultModel->characterModel);
  const bool isContinued = stageId == continueQuestNextStageMstId;
  // With stage 20 played and 21 next, starting 21 is no restart and its story stays. Starting 20
  // again is a restart, and its story is dropped if the player's setting skips known ones. For a
  // continued stage, what counts is whether the played stage had already given its first reward.
  const bool isNext = isContinued || stageId == questResultModel->questResultDataModel.nextStageMstId;
  // Who plays again knows it.
  const bool isKnown =
      isContinued ? QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(initial.questStageMstId)
                  : !isNext;
  // Only ever turns the scenario off. A start that came without one stays without.
  if (isKnown && QuestUnitStandByModel::EnableSkipStorySetting()) isShowScenario = false;
  // The navigator may have something to say first, which takes taps.
  IEventMask::Instance()->Hide(MaskType::Transition);
  StartTask(extension->GoToQuest({.isShowScenario = isShowScenario,
                                  .questStoryType = story->QuestStoryType(),
                                  .questStageMstId = stageId,
                                  .deckDataId = DeckModelRepository::GetLastSelectDeckDataId(),
                                  .scenarioStoryIndex = story->ScenarioStoryIndex(),
                                  .poemStoryIndex = story->PoemStoryIndex(),
                                  .isEventQuest = questResultModel->IsEventQuest(),
                                  .isRestart = !isNext,
                                  .isAutoLap = isAutoLap}));
}

// --- Into another result

Routine QuestResultController::ShowSkipTicketConfirmPopup() {
  // Fetched anew, since the popup is given the user along with the cost. Without one nothing
  // opens.
  const auto user = co_await Extension::GetUserModel();
  if (!user) co_return;
  const auto& data = questResultModel->questResultDataModel;
  // A skip cost of 0 means that the result brought none, and the stage's own stamina is used
  // instead.
  ShowSkipTickets(user, data.questSkipUseStamina > 0 ? data.questSkipUseStamina : questStageMstModel->useStamina,
                  HasClearedAllMissions() ? QuestStageStatueType::Complete : QuestStageStatueType::Clear,
                  questStageMstModel, data.JoinType() == QuestJoinType::Join);
}

void QuestResultController::OnUseSkipTicket(int ticketItemMstId, int amount) {
  // The same scene is loaded again rather than refreshed, so the new result starts with fresh
  // fields. The ticket and the deck together make IsSkipResult true, which also leaves out the
  // friend page.
  OnReloadSceneStart("QuestResult", InitialData{.questDataId = initial.questDataId,
                                                .questStageMstId = initial.questStageMstId,
                                                .characterMstId = initial.characterMstId,
                                                .skipTicketItemMstId = ticketItemMstId,
                                                .skipTicketAmount = amount,
                                                .deckDataId = DeckModelRepository::GetLastSelectDeckDataId()});
}

}  // namespace Varek::Controller::QuestOutBattle
