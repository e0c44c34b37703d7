/*
 * Takes up a guild battle on a new connection, shows its result at the end, and leads the player
 * away afterwards. OnEnd is the centre: it runs once, sets isBattleEnd and, for a battle that
 * isn't live, judges from the points at hand. In a live battle participants fetch the totals from
 * the server and spectators take them from the last situation; both ways meet in ShowTotalResult.
 * ExitRealTimeBattle runs beside that and closes the chat period. Answers and errors that come
 * late look at isBattleEnd to keep out of the result's way.
 */
#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/event_handler/voz_mvp_award/VozMvpAwardInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

// How a guild battle is joined again, ends, and is left.
namespace Varek::Controller::GvgBattle {

static constexpr float awardSeconds = 3, musicSeconds = 8;  // that a result is shown before
// Two totals count as close when the smaller one is at least this share of the larger.
static constexpr float closeShare = 0.95f;

static std::string LeavesChatText() {
  return LocalizationManager::Localize(52363,
                                       "移動すると観戦チャットが利用できなくなります。\n移動してもよろしいですか？");
}

void GvgBattleController::OnCheckBattlePlaying(std::function<void()> callback) {
  // The first call goes straight on without asking the server. std::exchange clears the flag in
  // the same step, so each later call, also the retry from askAgain, does ask.
  if (std::exchange(isFirstConnect, false)) return callback();
  const auto judge = [this, callback](const auto& status) {
    if (isBattleEnd) return;  // the result is there
    if (status.success) {
      Log::Debug("OnCheckBattlePlaying");
      return callback();
    }
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{
                    .description = LocalizationManager::Localize(21006, "このコロシアムはすでに終了しています。"),
                    .okAct = [this] { OnTransitionSceneStart(SceneType::Mypage); }});
  };
  // Nothing comes from a room that isn't joined again.
  const auto askAgain = [this, callback](const std::vector<BriscResError>& errors) {
    if (isBattleEnd) return;
    // An empty list leads to the disconnect popup. With errors, OK on their popup runs the whole
    // check again with the same callback.
    if (errors.empty()) return FsmBase()->ShowDisconnectPopup();
    OnShowErrorPopup(errors, [this, callback] { OnCheckBattlePlaying(callback); });
  };
  GvgBattleApi::BattleStatusCheck(CurrentBattle().GvgDataId(), Guarded(this, judge), Guarded(this, askAgain));
}

// --- The end

// Who wakes after the end still gets the last situation, whose changes are then asked for in vain.
GvgBattleController::Errors GvgBattleController::ShowErrors() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    // Only the first error's code decides. The test for an empty list has to come before front(),
    // which is undefined on an empty vector.
    const bool isTooLate = !errors.empty() && errors.front().code == battleIsOver;
    if (isTooLate)
      StartTask(TellWithoutResult(errors));
    else
      OnShowErrorPopup(errors);
  });
}

// Takes the errors by value, because the caller's vector may be gone when the coroutine wakes a
// second later.
Routine GvgBattleController::TellWithoutResult(std::vector<BriscResError> errors) {
  co_await Seconds(1);  // the display's clock may not have reached the end yet
  if (!isBattleEnd) OnShowErrorPopup(errors);
}

EndType GvgBattleController::EndTypeOf(int ownPoint, int enemyPoint) {
  const auto own = static_cast<float>(ownPoint), enemy = static_cast<float>(enemyPoint);
  // Tested in both directions, so it doesn't matter who is ahead. Own 960 against 1000 gives 950
  // <= 960 and 912 <= 1000, so Judge; own 900 fails at 950 <= 900 and is Lose. 0 against 0 is
  // Judge, too.
  if (enemy * closeShare <= own && own * closeShare <= enemy) return EndType::Judge;
  return own > enemy ? EndType::Win : EndType::Lose;
}

void GvgBattleController::OnEnd() {
  // A second call does nothing. The flag is set before all else because
  // DisplayResultForRealTimeSpactator waits for it, and TellWithoutResult stays silent once it is
  // set.
  if (std::exchange(isBattleEnd, true)) return;
  if (IsRealTimeSpectator()) Log::Debug("OnEnd");
  memberList.Stop();
  const bool isLive = IsRealTimeSpectator() || IsRealTimeParticipant();
  const auto own = Guilds::FindOwn(), enemy = Guilds::FindEnemy();
  // A live battle begins with Judge, as its totals come later through ShowTotalResult. A missing
  // guild gives Judge as well, and that test must precede the reading of the points.
  const EndType end = isLive || !own || !enemy ? EndType::Judge : EndTypeOf(own->point, enemy->point);
  // In a live battle the room is kept beyond the end, while the chat period runs;
  // OnTransitionScene leaves it when a participant goes elsewhere.
  if (reflectorRoom && !isLive) reflectorRoom->Leave([] {});
  playManager->ResultMotion(end);
  uiManager->ResultEffectView(end, isLive, false);
  if (!isLive) return ClearSocketEvent();
  // Who has come in the last seconds may have begun behind the last situation.
  if (!situationHistoryList->empty())
    FsmBase()->CheckAndDisplayResultForRealTimeSpectator(situationHistoryList->back().scheduleDataList);
  if (IsRealTimeParticipant()) StartTask(GetResultForRealTimeParticipant());
  playManager->StopSeGvgMoveGuildShipWind();
  // The handle is kept so that the way to the award scene can stop the timer.
  exitTimer = StartTask(ExitRealTimeBattle());
}

// Equal totals are a defeat for the guild on the left.
EndType GvgBattleController::ShowTotalResult(int ownGuildPoint, int enemyGuildPoint, bool isVOZTournament) {
  const EndType end = ownGuildPoint <= enemyGuildPoint ? EndType::Lose : EndType::Win;
  uiManager->UpdateTotalPointForRealTime(ownGuildPoint, enemyGuildPoint);
  playManager->ResultMotion(end);
  uiManager->ResultEffectView(end, true, isVOZTournament);
  return end;
}

Routine GvgBattleController::GetResultForRealTimeParticipant() {
  co_await Seconds(1);
  const auto battle = CurrentBattle();
  const auto answer =
      co_await GvgBattleApi::GetBattleResultForRealTime(battle.BattleNum(), battle.GvgDataId(), {}, ShowErrors());
  if (!answer) co_return;  // the exit timer leads on
  // A guild that the answer doesn't name keeps 0, and an entry that isn't the own guild's counts
  // as the enemy's.
  int own = 0, enemy = 0;
  for (const auto& guild : answer->result)
    (guild.guildDataId == battle.OwnGuildDataId() ? own : enemy) = guild.totalGuildPoint;
  ShowTotalResult(own, enemy, false);
  uiManager->SetResultTextForRealTime(true);
  uiManager->SetButtonsOffForRealTimeParticipant();
  co_await Seconds(musicSeconds);
  BgmManager::LoadBgmVozQualifier();
  BgmManager::PlayBgmVozQualifier();
}

Routine GvgBattleController::DisplayResultForRealTimeSpactator(int ownGuildPoint, int enemyGuildPoint) {
  Log::Debug("観戦者用リザルト処理　バトル終了待ち開始");
  // The last situation can start this routine before OnEnd has run, so the result is held back
  // until the flag is set.
  co_await Until([this] { return isBattleEnd; });
  Log::Debug("観戦者用リザルト処理　バトル終了待ち終了");
  const EndType end = ShowTotalResult(ownGuildPoint, enemyGuildPoint, IsVOZTournament());
  Log::Debug("観戦者用リザルト処理終了");
  if (end == EndType::Win && IsVOZTournament()) {
    // The award scene comes next; the popup about the end of the chat has no place on the way
    // there.
    exitTimer.Stop();
    co_await Seconds(awardSeconds);
    OnTransitionSceneStart("VozMvpAward",
                           VozMvpAward::VozMvpAwardInitialData{.battleNum = spectateInitData->battleNum,
                                                               .gvgDataId = spectateInitData->gvgDataId});
    co_return;
  }
  uiManager->SetResultTextForRealTime(false);
  co_await Seconds(musicSeconds);
  if (IsVOZTournament()) {
    BgmManager::LoadBgmVozTournament();
    BgmManager::PlayBgmVozTournament();
  } else {
    BgmManager::LoadBgmVozQualifier();
    BgmManager::PlayBgmVozQualifier();
  }
}

// The spectators' chat stays open for a while; who fights waits for them to see the end.
Routine GvgBattleController::ExitRealTimeBattle() {
  const auto& times = LoadedConfig::Get<Net::Http::Config::VOZQualifierConfig>();
  // Participants get the spectators' delay on top. With a chat time of 60 and a delay of 30, a
  // participant's limit lies 90 seconds ahead and a spectator's 60.
  const int seconds = times.chatTimeAfterBattleFinish + (IsRealTimeParticipant() ? times.battleDelayTime : 0);
  const DateTime limit = ServerTime::Now().AddSeconds(seconds);
  co_await Until([=] { return limit <= ServerTime::Now(); });
  // Runs on OK: participants go to their result and spectators of the tournament go back. For
  // other live spectators no change of scene is started here.
  const auto leave = [this] {
    if (IsRealTimeParticipant()) return OnResultTransition();
    if (IsVOZTournament()) OnTransitionSceneBackStart();
  };
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = LocalizationManager::Localize(
                                                                52364, "観戦チャットの利用可能時間が終了しました。"),
                                                            .okAct = leave,
                                                            .isAndroidBackEnable = false});
}

// --- Leaving

void GvgBattleController::OnResultTransition() {
  Log::Debug("OnResultTransition to NextScene");
  if (IsSpectate()) return OnTransitionSceneBackStart();
  const auto battle = CurrentBattle();
  OnTransitionSceneStart(
      "GvgResult",
      GvgResultInitialData{.gvgDataId = battle.GvgDataId(), .battleNum = battle.BattleNum(), .fromGvg = true});
}

void GvgBattleController::OnTransitionScene(const std::string& sceneName) {
  // The question is only for participants of a live battle that has ended, who would lose the
  // chat. In the other cases the scene changes at once.
  if (!IsRealTimeParticipant() || !isBattleEnd) return OnTransitionSceneStart(sceneName);
  // Holds sceneName by copy, since it runs on OK, when the caller's string may be gone. The room
  // gets an empty callback, so the change of scene doesn't wait until it has been left.
  const auto leave = [this, sceneName] {
    if (reflectorRoom) reflectorRoom->Leave([] {});
    OnTransitionSceneStart(sceneName);
  };
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = LeavesChatText(), .okAct = leave});
}

void GvgBattleController::OnReplayExitButton(bool isOn) {
  // Three wordings: for a replay, for a live battle still running, and for a live one after its
  // end, where the chat is lost. OK does the same in all three.
  const auto question = [this] {
    if (!IsRealTimeSpectator()) return LocalizationManager::Localize(52232, "リプレイ再生を終了しますか？");
    return isBattleEnd ? LeavesChatText() : LocalizationManager::Localize(52361, "観戦を終了しますか？");
  };
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = question(), .okAct = [this] { OnTransitionSceneBackStart(); }});
}

}  // namespace Varek::Controller::GvgBattle
