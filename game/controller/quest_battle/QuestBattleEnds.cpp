/*
 * Ends a stage: tells the server how it went, plays the matching text and leaves the screen. The
 * retire and loss states put the server's answer into the screen's failureType, which later picks
 * the scene to go to. The text states run as tasks from Play and then follow onFinish, except for
 * a loss that counts as a result, which jumps to FinishStage. The two leaving states work at once
 * in OnStateBegin and give up the relay room before they start a scene. The crack clear is the odd
 * one, as the battle goes on after it and its display has to be undone.
 */
#include "game/controller/quest_battle/QuestBattleEnds.h"

#include "common/core/TimedWaits.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_battle/IQuestBattleSoundConfig.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

namespace Varek::Controller::QuestBattle {
namespace {

using Extension = QuestOutBattleControllerExtension;

// In seconds, for both waits on the talk in PlayLossThatGoesOn.
constexpr float remindTime = 1;

// Not when the battle goes on in another stage, or fades to white.
bool IsPlayStageClearDrama(const QuestBattleController& screen) {
  // An id of 0 or less means that no stage follows. With 0 and no white fade the drama plays, with
  // 12 it is left out.
  return LoadedConfig::GetContinueQuestNextStageMstId(screen.QuestStageMstId()) <= 0 && !screen.IsWhiteFadeout();
}

// Without an answer the task ends, and the error's OK leads to the title.
Routine ReportEnd(decltype(QuestBattleApi::UserQuestLose)* call, QuestBattleController& screen) {
  // The parameter takes its type from UserQuestLose, so the retire and time-over calls fit only
  // while all three share one signature.
  const auto answer = co_await call({}, screen.ShowErrorsAndLeave());
  // Kept on the screen because it is read after this state has gone. The number is cast as it
  // comes, so the values of FailureType must match the server's.
  screen.failureType = static_cast<FailureType>(answer->failureType);
}

void LeaveRoom(QuestBattleController& screen) {
  // A battle that was already over on entry never opened a room, as the initial stage then skips
  // SetupSocket.
  if (!screen.reflectorRoom) return;
  Log::Debug("<color=Orange>reflectorRoom leave</color>");
  // Nothing waits for the leaving, so the callback is empty and the scene change follows at once.
  screen.reflectorRoom->Leave([] {});
  screen.ClearSocketEvent();
}

// Who gathers for a raid comes back to its stages, as after a win.
SceneType StageMenuOfSelection() {
  return QuestUserStoredDataModelRepository::Get().isGve ? SceneType::GveQuestStageMenu : SceneType::QuestStageMenu;
}

// An unknown stage gives a default model, which the caller has to test before it asks for the map
// type.
VarekQuestMapMstModel GetQuestMapMstModelByQuestStageMstId(int questStageMstId) {
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(questStageMstId);
  return stage ? VarekQuestMapMstModelRepository::GetByQuestAreaMstId(stage->questAreaMstId) : VarekQuestMapMstModel();
}

}  // namespace

Routine QuestBattleStageClearDramaFsm::Play() {
  const auto screen = Controller();
  // Comes before the first wait, so that a loss or time-over asked for during the drama is dropped
  // by TransitionDirect.
  SetDecided();
  SetupSocketEvent();
  Stage().StopGrayScaleNoise(true,
                             {screen.Get(), &QuestBattleController::OnChangeImageNoUseArtChainOnSummonButtonView});
  // Only the show is left out. The two reports below are sent in either case.
  if (IsPlayStageClearDrama(*screen)) {
    SoundManager::Instance()->Play(SoundConfig().SeBattleWin());
    co_await Hud().PlayClear();
  }
  (co_await QuestBattleApi::WaveClear(screen->currentWaveMstId, {}, screen->ShowErrorsAndLeave())).EndTaskIfNone();
  // Sent only once the wave's clear has been answered, as the stage is closed on top of it.
  const auto finalized = co_await QuestBattleApi::FinalizeStageForUser({}, screen->ShowErrorsAndLeave());
  if (finalized->success) co_return Transition(onFinish);
  ShowFarewell(LocalizationManager::LocalizeScript("結果の取得に失敗しました。\nマイページに戻ります。"),
               SceneType::Mypage);
}

// SetDecided is not called here, unlike in the stage clear, because a later wave may still end in
// a loss or a time-over.
Routine QuestBattleCrackStageClearDramaFsm::Play() {
  SoundManager::Instance()->LoadCueSheet("se_morvelfa");
  if (IsPlayStageClearDrama(*Controller())) {
    SoundManager::Instance()->Play(SoundConfig().SeBattleWin());
    co_await Hud().PlayCrackQuestClear();
  }
  co_await SendWaveClearAndGoOn();
}

void QuestBattleCrackStageClearDramaFsm::OnStateEnd() {
  // This override replaces the one of QuestBattleNextWaveFsm, so the hooks have to be taken off
  // here again.
  TeardownSocketEvent();
  if (!Controller() || !Controller()->uiManager || !Controller()->playManager) return;  // the screen goes
  // From here on the display goes back to fighting: the buttons work, the figures stand idle and
  // the clear text is gone before the next wave.
  Hud().isGainTime = true;
  Hud().AllActionButtonActivate(true);
  Stage().SetIdleAnimation();
  Hud().ResetQuestClearAndHideCrackQuestClear();
}

Routine QuestBattleRetireTextDramaFsm::Play() {
  SoundManager::Instance()->Play(SoundConfig().SeBattleLose());
  // Awaited before the text, so failureType is known by the time onFinish is followed.
  co_await ReportEnd(QuestBattleApi::UserQuestRetire, *Controller());
  co_await (IsRaid() ? Hud().PlayLoseStart() : Hud().PlayGameOverStart());
  Transition(onFinish);
}

Routine QuestBattleLoseTextDramaFsm::Play() {
  // Unlike a retirement, the report comes before the sound and the text, since its answer decides
  // which of the two endings is played.
  co_await ReportEnd(QuestBattleApi::UserQuestLose, *Controller());
  SoundManager::Instance()->Play(SoundConfig().SeBattleLose());
  if (Controller()->failureType == FailureType::ToResult) co_return co_await PlayLossThatGoesOn();
  co_await Hud().PlayGameOverStart();
  Transition(onFinish);
}

// The story wants this battle lost. Its end may come in the middle of the talk.
Routine QuestBattleLoseTextDramaFsm::PlayLossThatGoesOn() {
  const int stageId = Controller()->QuestStageMstId();
  // Looked up by wave, not by stage. Above 0 it is the part of the talk at which the end text cuts
  // in.
  const int divideStoryNo = LoadedConfig::GetFailureToResultDivideStoryNo(Controller()->currentWaveMstId);
  Hud().isGainTime = false;
  if (LoadedConfig::IsVantorCollaborationSpecialEffectQuestStage(stageId)) Hud().SetAddResumeConversationCount(stageId);
  // With 3 the end text plays once the check for part 3 lets go, and the rest of the talk is
  // waited for afterwards. With 0 the whole talk comes first. Either way PlayBattleEnd runs once.
  if (divideStoryNo > 0) {
    co_await WaitUntilAndForSeconds([&] { return !Hud().ConversationPlayingCheckDivide(divideStoryNo); }, remindTime);
    co_await Hud().PlayBattleEnd();
  }
  co_await WaitUntilAndForSeconds([this] { return !Hud().ConversationPlayingCheck(); }, remindTime);
  if (divideStoryNo <= 0) co_await Hud().PlayBattleEnd();
  // Passes although the battle is decided, because TransitionDirect holds back only the three end
  // texts.
  TransitionDirect(QuestBattleState::FinishStage);
}

Routine QuestBattleTimeOverTextDramaFsm::Play() {
  SoundManager::Instance()->Play(SoundConfig().SeBattleLose());
  // While this content is blocked, a plain retirement is sent without waiting, and failureType
  // keeps the value it had.
  if (ContentsBlocker::Instance().IsContentAvailable("SpringCamp"))
    co_await ReportEnd(QuestBattleApi::UserQuestTimeOver, *Controller());
  else
    QuestOutBattleApi::UserQuestRetire();
  co_await Hud().PlayTimeOverStart();
  Transition(onFinish);
}

void QuestBattleFinishStageFsm::OnStateBegin() {
  const auto screen = Controller();
  LeaveRoom(*screen);
  // Asked before the start type, so a raid reaches its result even when that type is None.
  if (IsRaid()) {
    const int questDataId = CurrentBattle().QuestDataId();
    QuestUserStoredDataModelRepository::SetLastResultQuestDataId(questDataId);
    return screen->OnTransitionSceneStart("GveResult",
                                          GveOutBattle::GveResultInitialData{questDataId, screen->QuestStageMstId()});
  }
  if (screen->QuestStartType() == QuestStartType::None)
    return screen->OnTransitionSceneStart(SceneType::Mypage, LoadMode::Replace);
  const int stageId = screen->QuestStageMstId();
  // The pair holds the art first, while both lookups below take the wave first.
  const auto [artMstId, waveMstId] = screen->summonCutinArtInfo;
  // Designated initializers must follow the order in which the fields are declared, so a new one
  // can't be put just anywhere.
  Extension::Of(*screen)->TransitionFromQuestBattle(
      screen->QuestStartType(),
      {.questStageMstId = stageId,
       .questDataId = CurrentBattle().QuestDataId(),
       .isAutoLap = screen->IsAutoLap(),
       .updateMiniTutorialId = LoadedConfig::GetUpdateMiniTutorialQuestStage(waveMstId, artMstId),
       .forceScenarioStoryIndex = Extension::GetStoryIndexByNightmare(stageId, waveMstId, artMstId),
       .backType = screen->IsWhiteFadeout() ? BaseController::BackType::White : BaseController::BackType::Black});
}

void QuestBattleFailureStageFsm::OnStateBegin() {
  LeaveRoom(*Controller());
  // Each value is named and there is no default, so a compiler can warn when FailureType grows.
  // What breaks out of the switch ends on the my page.
  switch (Controller()->failureType) {
    case FailureType::BackToStageMenu: return Controller()->OnTransitionSceneStart(StageMenuOfSelection());
    case FailureType::ToScenarioScene: return LeaveForStory();
    case FailureType::ToJoin: return Controller()->OnTransitionSceneStart(SceneType::QuestUnitStandBy);
    case FailureType::ToQuestUnitStandByAsCreateBattle: return LeaveForStandBy();
    case FailureType::None:
    case FailureType::ToRaidEncountTop:
    case FailureType::ToResult: break;
  }
  Controller()->OnTransitionSceneStart(SceneType::Mypage);
}

void QuestBattleFailureStageFsm::LeaveForStory() {
  const int stageId = Controller()->QuestStageMstId();
  const int areaId = LoadedConfig::GetFirstClearTransitionAreaMstId(stageId);
  // The selected area moves on only while the first reward is still to be had. A player who
  // replays the stage keeps the area he chose.
  if (areaId > 0 && !QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(stageId))
    QuestUserStoredDataModelRepository::SetQuestAreaMstId(areaId);
  Extension::Of(*Controller())
      ->TransitionFromQuestBattle(Controller()->QuestStartType(), {.questStageMstId = stageId,
                                                                   .questDataId = CurrentBattle().QuestDataId(),
                                                                   .failureType = Controller()->failureType});
}

void QuestBattleFailureStageFsm::LeaveForStandBy() {
  const int stageId = Controller()->QuestStageMstId();
  const auto map = GetQuestMapMstModelByQuestStageMstId(stageId);
  // Without a map there is no telling whether this is an event, so the player goes to the my page.
  if (!map) return Controller()->OnTransitionSceneStart(SceneType::Mypage);
  Extension::TransitionToQuestUnitStandBySceneAsCreateBattle(stageId, map.MapType() == QuestMapType::Event);
}

}  // namespace Varek::Controller::QuestBattle
