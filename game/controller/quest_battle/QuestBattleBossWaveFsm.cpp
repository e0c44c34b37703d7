/*
 * Steers a wave whose end is staged, fed by the server's schedule infos. OnSystemScheduleInfo
 * brings the enemies up to date, starts the playing of the info, and calls BeginEnding once
 * IsWaveFinished holds. remindCheckStart parts the running wave from the ending one and keeps the
 * ending from starting twice. EndingRemindPlayTime then waits for the fade or the talk and takes
 * one of two links. The lethal art runs beside this in raids, with shown remembering which of its
 * phases have been played.
 */
#include "game/controller/quest_battle/QuestBattleBossWaveFsm.h"

#include "common/core/TimedWaits.h"
#include "engine/core/Log.h"
#include "game/config/LoadedConfig.h"

namespace Varek::Controller::QuestBattle {
namespace {

using Config::Battle::StoryDisplayType;
using Data::QuestBattle::QuestBattleLethalArtStatusType;

constexpr float remindTime = 1;

// With maxModeChangeNum 2, an enemy at modeType 0 or 1 still has a form to come and one at 2 has
// none. With 0 the first form is also the last.
bool IsInLastForm(const Model::QuestBattle::QuestBattleMemberModel& enemy) {
  return enemy->modeType == enemy->maxModeChangeNum;
}

StoryDisplayType StoryDisplay() {
  return static_cast<StoryDisplayType>(QuestBattleDataManager::Instance().QuestBattle->storyDisplayType);
}

}  // namespace

void QuestBattleBossWaveFsm::OnStateBegin() {
  // Both flags are set before the base class begins the wave, because HoldsTalkBack reads
  // remindCheckStart. The enemies are counted after it.
  remindCheckStart = true;
  isTransitionToCrackStageClear = false;
  QuestBattleWaveFsm::OnStateBegin();
  if (IsRaid()) Hud().ShowChatTextInTextLine();
  CountEnemyNum();
}

// Leaves out only those without HP in an earlier form. Of one alive, one fallen in its last form
// and one at 0 HP before its last form, two are counted.
void QuestBattleBossWaveFsm::CountEnemyNum() {
  realEnemyCount = static_cast<int>(std::ranges::count_if(
      Members::FindBySide(SideType::Rhs), [](const auto& enemy) { return IsInLastForm(enemy) || enemy->hp > 0; }));
}

// Enemies in an earlier form are passed over without being counted, which keeps the sum short and
// the wave open: with realEnemyCount 2, one fallen for good and one yet to change give 1, so the
// answer is false. If only bosses count, a living minion in its last form is counted as if it were
// down.
bool QuestBattleBossWaveFsm::AreLastFormsDown(bool onlyBossesCount) const {
  int count = 0;
  for (const auto& enemy : Members::FindBySide(SideType::Rhs)) {
    if (!IsInLastForm(enemy)) continue;
    if (enemy->hp > 0 && (enemy.IsBoss() || !onlyBossesCount)) return false;
    count++;
  }
  return count >= realEnemyCount;
}

// The models and the stage both have to agree, so the wave goes on while the stage still counts
// somebody alive. In a raid only bosses matter to either.
bool QuestBattleBossWaveFsm::IsWaveFinished() const {
  return AreLastFormsDown(IsRaid()) && (IsRaid() ? Stage().LiveBossCount() : Stage().LiveEnemyCount()) <= 0;
}

bool QuestBattleBossWaveFsm::IsWavePlayFinished() const { return AreLastFormsDown(false); }
bool QuestBattleBossWaveFsm::HoldsTalkBack() const {
  return StoryDisplay() == StoryDisplayType::DefeatStart && remindCheckStart;
}

void QuestBattleBossWaveFsm::OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) {
  const auto& socket = Controller()->socket;
  // Once the way to the next wave is taken, later infos are ignored until OnStateBegin clears the
  // flag.
  if (!socket || socket->isQuestForceEnded || isTransitionToCrackStageClear) return;
  if (IsForceClear()) {
    MakeEnemyModelDead();  // others have led the battle into the next wave
  } else if (remindCheckStart) {
    // Those who left go before newcomers come in, and both happen before the list is measured.
    RemoveLeftEnemies(res.questSituationHistory->member);
    EnemyReinforce(res.questSituationHistory->member);
    // Nobody waits for one that has left without a successor.
    const auto listed = std::ssize(QuestBattleDataManager::Instance().AppearedEnemyUserIdList());
    // The count can only fall here: 3 awaited and 2 listed gives 2, while 3 awaited and 4 listed
    // stays 3.
    realEnemyCount = std::min(realEnemyCount, static_cast<int>(listed));
  }
  Controller()->StartTask(ScheduleAsync(res));
  if (remindCheckStart && IsWaveFinished() && (IsRaid() || !ListsUnknownEnemy(res))) BeginEnding();
  // A boss without HP that has another form to take is not down, and others may step in for those who are.
  const bool areDown =
      std::ranges::all_of(Members::FindBySide(SideType::Rhs), &Model::QuestBattle::QuestBattleMemberModel::IsDead) &&
      !(remindCheckStart && ListsUnknownEnemy(res));
  // While the wave runs the flag follows areDown both ways. Once the ending has begun it can only
  // be switched off, so a late info can't start the time again.
  if (areDown || remindCheckStart) Hud().isGainTime = !areDown;
  if (!areDown) LeaveIfFailed();
}

void QuestBattleBossWaveFsm::OnUseSkillAttackWhenAuto(int cardDataId) {
  if (!isAttacking) Log::Warning("OnUseSkillAttackWhenAuto");
  QuestBattleWaveFsm::OnUseSkillAttackWhenAuto(cardDataId);
}

bool QuestBattleBossWaveFsm::ShowActions(const QuestBattleSystemScheduleInfoRes& res) {
  // This comes before the answer below, so the lethal art is also followed, and put away, in a
  // wave that has finished.
  if (const auto& lethalArt = res.questSituationHistory->lethalArt; lethalArt && IsRaid())
    OnLethalArtAct(*lethalArt, *res.lethalArtHistory);
  return !IsWaveFinished();
}

void QuestBattleBossWaveFsm::BeginEnding() {
  // HoldsTalkBack is true only while remindCheckStart is, so it has to be asked before the flag
  // falls.
  if (HoldsTalkBack()) ShowTalk();
  remindCheckStart = false;  // a talk whose portraits are still to come begins with them
  if (IsInLastWave()) {
    SetDecided();
  } else {
    Hud().AllActionButtonActivate(false);
  }
  const auto& art = Controller()->summonCutinArtInfo;
  Stage().ClearStageWinningMotion(StoryDisplay(), art.useWaveMstId, art.artMstId);
  StartTask(EndingRemindPlayTime());
}

Routine QuestBattleBossWaveFsm::EndingRemindPlayTime() {
  // Taken once before the waits. IsForceClear is part of the answer and may change meanwhile, but
  // the flag and the link at the end must agree.
  const bool isLastWave = IsInLastWave();
  if (LoadedConfig::IsVantorCollaborationFirstBossWave(Controller()->currentWaveMstId) && IsTalkComing())
    Hud().SetConversationCount(Controller()->currentWaveMstId);
  if (Controller()->IsWhiteFadeout()) {
    const float duration = LoadedConfig::Get<WhiteFadeoutQuestStageConfig>().fadeoutDuration;
    Hud().StartFadeOut(duration, 0);
    co_await Seconds(duration);
  } else {
    // Only a talk that was held back is still waited for. A boss's first words are too late now.
    const bool wasHeldBack = StoryDisplay() == StoryDisplayType::DefeatStart;
    co_await WaitUntilAndForSeconds(
        [=, this] { return !(wasHeldBack && IsTalkComing()) && !Hud().ConversationPlayingCheck(); }, remindTime);
  }
  isTransitionToCrackStageClear = !isLastWave;
  Transition(isLastWave ? onFinishToStageClear : onFinishToCrackStageClear);
}

// Turns the reported status into calls to stage and display. InTime changes nothing, the three
// result statuses leave through ShowLethalArtResult, and the preparing ones, like an OutTime with
// something to put away, end by releasing the focus.
void QuestBattleBossWaveFsm::OnLethalArtAct(const QuestBattleLethalArtValue& lethalArt,
                                            const QuestBattleStartLethalArtData& history) {
  using enum QuestBattleLethalArtStatusType;
  const bool isAnnounced = shown.prepareStart || shown.start;  // its result may have been missed without the relay
  switch (lethalArt.Status()) {
    case InTime: return;
    case WaitExec:
    case AttackEff:
    case WaitLethalExec: return ShowLethalArtResult(lethalArt, history);
    case OutTime:
      if (!shown.result && !isAnnounced) return;
      OnLethalArtFinalize();
      break;
    case PreEffect:
    case PrePare:
      const bool hasFallen = AreLastFormsDown(true);  // and takes along what it has gathered
      // After a result, or at PreEffect when a start was already shown, the info must tell of a
      // new art. Clearing shown first lets its phases play from the beginning. A PrePare after a
      // start without a result is still the same art.
      const bool isNext = shown.result || (shown.start && lethalArt.Status() == PreEffect);
      if (isNext || (hasFallen && isAnnounced)) OnLethalArtFinalize();
      if (!hasFallen) ShowLethalArtPreparation(lethalArt);
      break;
  }
  Stage().FocusInvalid();
}

void QuestBattleBossWaveFsm::ShowLethalArtPreparation(const QuestBattleLethalArtValue& lethalArt) {
  const bool isCharging = lethalArt.Status() == QuestBattleLethalArtStatusType::PrePare;
  // std::exchange returns the old value, so only the first info of a phase plays it. A client that
  // comes in at PrePare skips the pre-effect.
  if (!isCharging && !std::exchange(shown.prepareStart, true)) {
    Stage().OnLethalArtPreEffect(lethalArt);
    Hud().OnLethalArtPreEffect(lethalArt);
  }
  if (isCharging && !std::exchange(shown.start, true)) {
    Stage().OnLethalArtStart(lethalArt);
    Hud().OnLethalArtStart(lethalArt);
  }
  const int countdownSeconds = QuestBattleDataManager::Instance().QuestBattleGeneral->lethalCountDownSeconds;
  // The exchange stands last so that the countdown is marked only when it really starts. With a
  // limit of 5, 6 seconds left mark nothing, and 5 start it.
  if (isCharging && lethalArt.RemainSecond() <= countdownSeconds && !std::exchange(shown.countdown, true))
    Stage().OnLethalArtCountdown();
  Hud().UpdateLethalArtMethodSkillCard(lethalArt.lethalArtMethodMstId);
}

void QuestBattleBossWaveFsm::ShowLethalArtResult(const QuestBattleLethalArtValue& lethalArt,
                                                 const QuestBattleStartLethalArtData& history) {
  const bool isNews = !std::exchange(shown.result, true);
  if (lethalArt.IsBlock()) {
    if (isNews) Stage().OnLethalArtBlockSuccess(lethalArt);
    Stage().FocusInvalid();
    if (isNews) Hud().OnLethalArtBlockSuccess(lethalArt);
    return;
  }
  if (isNews) {
    Stage().OnLethalArtBlockFailure(lethalArt);
    // The id is copied because the callback may run after lethalArt, a reference into the info, is
    // gone.
    const auto fieldEffectPlay = [this, id = lethalArt.lethalArtMstId] { Stage().RaidBossSpSkillFieldEffectPlay(id); };
    Hud().OnLethalArtBlockFailure(lethalArt, Guarded(this, fieldEffectPlay));
  }
  if (AreLastFormsDown(true)) {  // nobody is left to strike
    Stage().FocusInvalid();
    Hud().OnLethalArtEnd();
  }
  // The influence can arrive later than the result, so it has a mark of its own. Emptiness is
  // tested first, or an info without influence would use the mark up.
  if (history.lethalArtInfluence.empty() || std::exchange(shown.effect, true)) return;
  Stage().OnLethalArtEffect(history);
  Hud().OnLethalArtEffect(history);
}

void QuestBattleBossWaveFsm::OnLethalArtFinalize() {
  Stage().OnLethalArtEnd();
  Hud().OnLethalArtEnd();
  shown = {};
}

}  // namespace Varek::Controller::QuestBattle
