/*
 * Plays the scenes between the fights: joining, count down, wave texts, the change of waves and
 * the boss's entrance. Each Play is a coroutine that waits for the stage, the display or the
 * server and then follows one of its state's links. After a win, the wave id in the controller is
 * what counts: socket messages move it on, and the next wave starts only when its data has been
 * read.
 */
#include "game/controller/quest_battle/QuestBattleDramas.h"

#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_battle/IQuestBattleConfig.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::Controller::QuestBattle {
namespace {

constexpr float bossPopSeconds = 1, afterBossTitleSeconds = 1;
constexpr int bossEnters = 1;  // for PlayBossAppear

using View::QuestBattle::ShownTotalWaveNum;

// With 3 shown waves, wave 2 is a normal one, while 3 and anything above count as boss waves.
bool IsTansitionBossWave() { return CurrentBattle().CurrentWaveNum() >= ShownTotalWaveNum(); }

}  // namespace

Routine QuestBattleJoinMeDramaFsm::Play() {
  // Returns before the targets and the wave text are set, as the boss branch has its own.
  if (isJoinInLastWave) co_return Transition(onFinishInBossWave);
  SetOwnTargetMemberRank(0);
  SetEnemyTargetMemberRank(0);
  const TaskHandle text = StartTask(Hud().PlayWaveStart());
  if (CurrentBattle().HasBoss() == QuestBattleWaveType::Boss) co_await text;
  if (EndingQuest::IsEndingQuestStage10(CurrentBattle().QuestStageMstId()))
    while (Stage().IsPlayEndingEffect) co_await NextFrame();
  Transition(onFinish);
}

Routine QuestBattleStartStageCountDownDramaFsm::Play() {
  if (CurrentBattle().IsBeforeStart()) co_await Hud().PlayCountDownStart();
  Transition(onFinish);
}

Routine QuestBattleNormalWaveStartTextDramaFsm::Play() {
  SetEnemyTargetMemberRank(0);
  co_await Hud().PlayWaveStart();
  Transition(onFinish);
}

void QuestBattleNextWaveFsm::OnStateBegin() {
  // Taken before the socket events are set up, because OnSystemScheduleInfo overwrites the
  // controller's id. Taken later, it might already be the next wave, and the wait for a difference
  // would not end.
  wonWaveMstId = Controller()->currentWaveMstId;
  Stage().StopGrayScaleNoise(
      false, {Controller().Get(), &QuestBattleController::OnChangeImageNoUseArtChainOnSummonButtonView});
  SetupSocketEvent();
  QuestBattleDramaFsm::OnStateBegin();
}

// A battle that is lost or out of time has no next wave to wait for.
Routine QuestBattleNextWaveFsm::SendWaveClearAndGoOn() {
  (co_await QuestBattleApi::WaveClear(wonWaveMstId, {}, Controller()->ShowErrorsAndLeave())).EndTaskIfNone();
  // A new id alone is not enough: while the reload runs, the members and the wave may still be the
  // old ones. A failure ends the wait too, and then the link isn't followed.
  co_await Until(
      [this] { return (Controller()->currentWaveMstId != wonWaveMstId && !reload.IsRunning()) || HasFailed(); });
  if (!LeaveIfFailed()) Transition(onFinish);
}

void QuestBattleNextWaveFsm::OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) {
  const auto& quest = res.questSituationHistory->questData;
  // Stores the new id and compares the old one with it in one step. At wave 11, a message with 12
  // goes on to the reload; a second one with 12 stops here.
  if (!quest ||
      std::exchange(Controller()->currentWaveMstId, quest->currentQuestWaveMstId) == quest->currentQuestWaveMstId)
    return;
  // A running reload needs no second one, since its loop notices the changed id and asks again.
  if (!reload.IsRunning()) reload = StartTask(ReloadGetInfo());
}

// Others may win that wave, too, while it is read. Of two calls at once the older answer might come last.
Routine QuestBattleNextWaveFsm::ReloadGetInfo() {
  // Must be read before the first request, or newcomers would already count as known.
  const auto before = Members::FindBySide(SideType::Lhs);
  // If the id goes from 12 to 13 while the answer for 12 is awaited, another round asks again; the
  // loop ends once the id is the same as when it asked.
  for (int askedFor = 0; askedFor != Controller()->currentWaveMstId;) {
    askedFor = Controller()->currentWaveMstId;
    // Shared with the callback, so an answer that comes after this task has ended still has a flag
    // to write to.
    const auto isRead = std::make_shared<bool>();
    QuestBattleApi::GetInfo([isRead](const auto&) { *isRead = true; }, Controller()->ShowErrorsAndLeave());
    co_await Until([isRead] { return *isRead; });
  }
  // Whose joining wasn't heard takes his place on the stage with the next wave.
  const auto isNew = [&](const auto& member) {
    return std::ranges::none_of(before, [&](const auto& known) { return known->userId == member->userId; });
  };
  for (const auto& member : Members::FindBySide(SideType::Lhs))
    if (isNew(member)) Controller()->joinNewMemberList.push_back(member->userId);
}

Routine QuestBattleWaveWinDramaFsm::Play() { return SendWaveClearAndGoOn(); }

Routine QuestBattleWaveTransitionDramaFsm::Play() {
  Hud().AllActionButtonActivate(false);
  // With 3 shown waves, going to wave 3 moves the stage, but wave 4, as after a crack clear,
  // doesn't. Both then take the boss link.
  const bool isWaveMove = CurrentBattle().CurrentWaveNum() <= ShownTotalWaveNum();
  co_await Stage().OnWaveChange({}, isWaveMove);
  Transition(IsTansitionBossWave() ? onFinishToBossWave : onFinishToNormalWave);
}

void QuestBattleWaveTransitionDramaFsm::OnStateEnd() {
  if (!Controller() || !Controller()->uiManager) return;  // the screen goes
  const auto battle = CurrentBattle();
  Hud().SetRewardCount(battle.GainGoldTreasureNum(), battle.GainSilverTreasureNum(), battle.GainBronzeTreasureNum());
  Hud().UpdateWaveNum(battle.CurrentWaveNum(), ShownTotalWaveNum());
}

Routine QuestBattleBossPopDramaFsm::Play() {
  Stage().PlayBossPop();
  co_await Seconds(bossPopSeconds);
  Transition(onFinish);
}

Routine QuestBattleBossAppearZoomFsm::Play() {
  if (CurrentBattle().HasBoss() == QuestBattleWaveType::Boss) {
    PlayBgm();
    // Not awaited, so it runs beside the title; the title and the pause after it set the length of
    // this state.
    Stage().PlayBossAppear(bossEnters);
    co_await Hud().PlayBossAppear(bossEnters);
    co_await Seconds(afterBossTitleSeconds);
  }
  Transition(onFinish);
}

Routine QuestBattleBossWaveStartDramaFsm::Play() {
  // With no enemy alive there is nobody to target, so the pause is skipped. This jump names its
  // state itself and doesn't follow onFinish, so changing that link leaves it as it is.
  if (Members::FindBySideIsAlive(SideType::Rhs).empty()) {
    Log::Warning("QuestBattleBossWaveStartDramaFsm transition direct!");
    co_return TransitionDirect(QuestBattleState::BossWave);
  }
  SetEnemyTargetMemberRank(0);
  co_await Seconds(DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleConfig>()->WaveChangeDuration());
  Transition(onFinish);
}

}  // namespace Varek::Controller::QuestBattle
