/*
 * Carries a battle from its creation through its waves to a result. Advance is the step made once
 * a second: it moves arts, lethal arts, led members and enemies, while StartWave, ClearWave,
 * Retire and Continue answer what players do. Their shared state is the Battle: its status goes
 * from Create to InBattle, to WaveClear and back with the next wave, and ends at StageFinished,
 * which Finish sets once. StartWave has to set fightsFrom before Advance lets anybody act, and
 * RequireContinue has to pass before Continue.
 */
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"

namespace Standin::QuestBattle {
namespace {

bool IsSet(DateTime time) { return time != DateTime(); }
// The status alone doesn't tell: a wave is InBattle while its waitSeconds still run, and stays so
// when the whole party has fallen but may continue.
bool IsFought(const Moment& moment) {
  return moment.battle.Is(QuestBattleStatus::InBattle) && IsSet(moment.battle.fightsFrom) &&
         moment.now >= moment.battle.fightsFrom && AnyFights(moment.battle.party);
}

// Settle leaves WaveClear standing only when another wave follows, so waveNum + 1 exists here.
// Nothing happens until a first player has reported through ClearWave.
void BeginNextWaveWhenDue(Moment& moment) {
  Battle& battle = moment.battle;
  if (!battle.Is(QuestBattleStatus::WaveClear) || !IsSet(battle.firstWaveClear)) return;
  // Whoever is disconnected or done can't hold the others up, and whoever is merely slow can do so
  // for waveClearPatience seconds after the first report.
  const bool anyLags = std::ranges::any_of(battle.party, [](const Fighter& member) {
    return member.isConnected && !member.isDone && !member.hasClearedWave;
  });
  if (anyLags && moment.now < battle.firstWaveClear.AddSeconds(rules.waveClearPatience)) return;
  SetUpWave(battle, moment.master, battle.wave.waveNum + 1);
  battle.status = static_cast<int>(QuestBattleStatus::InBattle);
}

// The fallen one leaves the list only when clients have had the time to show its death.
void Reinforce(Moment& moment) {
  auto& waiting = moment.battle.reinforcements;
  for (Fighter& enemy : moment.battle.enemies) {
    // The list is asked again for each enemy, as the one before may have taken the last of those
    // waiting.
    if (waiting.empty() || enemy.hp > 0 || moment.now < enemy.fellAt.AddSeconds(rules.reinforcementDelay)) continue;
    // The rank has to be handed over before the move, which overwrites the fallen one and the
    // place it held.
    waiting.front().memberRank = enemy.memberRank;
    enemy = std::move(waiting.front());
    enemy.nextAction = moment.now.AddSeconds(enemy.actionInterval + rules.reinforcementDelay);
    waiting.erase(waiting.begin());
  }
}

// Overwrites the whole lethal art, its count and status included, with a timetable for an
// unblocked charge. The phases after the charge last lethalResult each: the blow falls after the
// first, which is startTime, and the third ends at endTime.
void AnnounceLethalArt(Moment& moment) {
  const auto& row = *moment.master.Find(&LethalArtMstRecord::lethalArtMstId, moment.battle.wave.lethalArtMstId);
  const auto& method = *moment.master.Find(&LethalArtMethodMstRecord::lethalArtMethodMstId, row.lethalArtMethodMstId);
  const DateTime charged = moment.now.AddSeconds(rules.lethalWarning + rules.lethalCharge);
  moment.battle.lethalArt = {.lethalArtMstId = row.lethalArtMstId,
                             .successArtMstId = row.successArtMstId,
                             .failureArtMstId = row.failureArtMstId,
                             .lethalArtMethodMstId = row.lethalArtMethodMstId,
                             .needCount = method.needCount,
                             .startPreEffectTime = moment.now,
                             .startPrepareTime = moment.now.AddSeconds(rules.lethalWarning),
                             .endPrepareTime = charged,
                             .startTime = charged.AddSeconds(rules.lethalResult),
                             .endTime = charged.AddSeconds(3 * rules.lethalResult)};
}

// Makes at most one step a call: OutTime, PreEffect, PrePare, WaitExec, AttackEff, InTime and back
// to OutTime. Each step sets the time of the next one, counted from now.
void AdvanceLethalArt(Moment& moment) {
  using enum QuestBattleLethalArtStatusType;
  Battle& battle = moment.battle;
  auto& art = battle.lethalArt;
  // Reaching needCount ends the charge at once, without waiting for nextLethalPhase. In the other
  // phases the count changes nothing.
  const bool isBlocked = art.Status() == PrePare && art.artCount >= art.needCount;
  if (!battle.wave.lethalArtMstId || (moment.now < battle.nextLethalPhase && !isBlocked)) return;
  const auto enter = [&](QuestBattleLethalArtStatusType status, int seconds) {
    art.status = static_cast<int>(status);
    battle.nextLethalPhase = moment.now.AddSeconds(seconds);
  };
  switch (art.Status()) {
    // The status is set after the announcement, which would otherwise wipe it out again.
    case OutTime: AnnounceLethalArt(moment); return enter(PreEffect, rules.lethalWarning);
    case PreEffect: return enter(PrePare, rules.lethalCharge);
    case PrePare:
      art.winGuildDataId = static_cast<int>(isBlocked ? SideType::Lhs : SideType::Rhs);
      // Once true it stays true, whatever becomes of later lethal arts.
      battle.hasBlockedLethalArt |= isBlocked;
      return enter(WaitExec, rules.lethalResult);
    case WaitExec:
      if (!art.IsBlock()) StrikeWithLethalArt(moment);
      return enter(AttackEff, rules.lethalResult);
    case AttackEff: return enter(InTime, rules.lethalResult);
    case InTime:
    case WaitLethalExec: break;
  }
  enter(OutTime, rules.lethalRest);
}

// What would find nobody to strike comes later, and lasts as long as ever.
void HoldArt(Moment& moment) {
  auto& art = moment.battle.art;
  if (!art.artMstId || moment.battle.hasArtStruck) return;
  // With an artHold of 3 and now at 12:00:10, an art due from 12:00:11 to 12:00:31 moves to
  // 12:00:13 until 12:00:33.
  const DateTime soonest = WholeSecond(moment.now).AddSeconds(rules.artHold);
  if (art.startTime >= soonest) return;
  // The end is moved first, because the shift is measured from the old start.
  art.endTime = art.endTime.AddSeconds((soonest - art.startTime).TotalSeconds());
  art.startTime = soonest;
}

// An art that has struck stays until its endTime has passed, and only then makes room. One still
// to strike is put off while there is no fight, and strikes once its startTime has come.
void AdvanceArt(Moment& moment) {
  Battle& battle = moment.battle;
  if (!battle.art.artMstId) return;
  if (battle.hasArtStruck) {
    if (moment.now > battle.art.endTime) battle.art = {};
  } else if (!IsFought(moment)) {
    HoldArt(moment);
  } else if (moment.now >= battle.art.startTime) {
    StrikeWithArt(moment);
  }
}

// A raid boss that charges does nothing else.
bool IsCharging(const Battle& battle, const Fighter& enemy) {
  // Any phase but OutTime counts, so the boss also keeps still while the blow is decided and
  // shown.
  return enemy.isBoss && battle.lethalArt.Status() != QuestBattleLethalArtStatusType::OutTime;
}

// A client whose own clock runs out shows no result. A raid has one, and so is lost before.
bool HasRaidEnded(const Moment& moment) {
  return IsRaid(moment.master, moment.battle.questStageMstId) &&
         moment.now >= moment.battle.endTime.AddSeconds(-rules.raidReserve);
}

}  // namespace

// The end of time is looked at before the players' connections, so a battle that everybody has
// dropped out of still runs out.
void Advance(Moment& moment) {
  Battle& battle = moment.battle;
  if (battle.IsOver()) return;
  // Has to come before the next check: a tick that arrives after endTime would else book a raid as
  // Outtime.
  if (HasRaidEnded(moment)) return Finish(moment, QuestBattleResultType::Lose);
  if (moment.now >= battle.endTime) return Finish(moment, QuestBattleResultType::Outtime);
  // With nobody connected the fight stands still, and only a pending art is pushed ahead.
  if (std::ranges::none_of(battle.party, &Fighter::isConnected)) return HoldArt(moment);
  BeginNextWaveWhenDue(moment);
  AdvanceArt(moment);
  if (!IsFought(moment)) return;
  AdvanceLethalArt(moment);
  for (Fighter& member : battle.party) {
    if (!member.Fights()) continue;
    // A full second's worth is added a call, so a second call within the same second would pay
    // twice.
    member.questSp = std::min(member.questSp + rules.spPerSecond, member.questSpMax);
    // IsFought is asked anew for each one, since the act before may have ended the wave or felled
    // the last member.
    if (member.IsLed() && moment.now >= member.nextAction && IsFought(moment)) LeadMember(moment, member);
  }
  for (Fighter& enemy : battle.enemies)
    if (enemy.Fights() && moment.now >= enemy.nextAction && IsFought(moment) && !IsCharging(battle, enemy))
      LeadEnemy(moment, enemy);
  if (IsFought(moment)) Reinforce(moment);
}

// Returns the seconds until the fight begins. With a waitSeconds of 5, the first caller at
// 12:00:00 gets 5, another at 12:00:02 gets 3, and one at 12:00:07 gets 0.
int StartWave(Moment& moment, int waveMstId) {
  Battle& battle = moment.battle;
  if (waveMstId > battle.WaveMstId()) throw ApiError(battleIsNotOver, "That wave has not begun.");
  if (waveMstId < battle.WaveMstId() || battle.IsOver()) return 0;
  const DateTime second = WholeSecond(moment.now);
  // The time limit counts from the start of the first wave, not from the opening of the battle,
  // and later waves don't renew it.
  if (battle.Is(QuestBattleStatus::Create)) {
    battle.status = static_cast<int>(QuestBattleStatus::InBattle);
    battle.startTime = second;
    battle.endTime = second.AddSeconds(battle.limitSecond);
  }
  if (!IsSet(battle.fightsFrom)) {
    // Each begins a second after its neighbour, so that the stage shows one action at a time.
    const DateTime from = battle.fightsFrom = second.AddSeconds(battle.wave.waitSeconds);
    // With fightsFrom at 12:00:05, members of rank 1 and 2 first act at 12:00:07 and 12:00:08,
    // enemies of those ranks with an interval of 4 at 12:00:09 and 12:00:10.
    for (Fighter& member : battle.party) member.nextAction = from.AddSeconds(member.memberRank + 1);
    for (Fighter& enemy : battle.enemies)
      enemy.nextAction = from.AddSeconds(enemy.actionInterval + enemy.memberRank - 1);
    battle.nextLethalPhase = from.AddSeconds(rules.lethalRest);
  }
  return std::max(0, static_cast<int>((battle.fightsFrom - second).TotalSeconds()));
}

// A late report about an earlier wave is ignored, one about a wave still being fought is refused.
// The first valid one starts the patience that BeginNextWaveWhenDue grants the rest.
void ClearWave(Moment& moment, Fighter& player, int waveMstId) {
  Battle& battle = moment.battle;
  if (waveMstId < battle.WaveMstId()) return;
  if (waveMstId > battle.WaveMstId() || AnyFights(battle.enemies))
    throw ApiError(battleIsNotOver, "Enemies still stand.");
  player.hasClearedWave = true;
  if (!IsSet(battle.firstWaveClear)) battle.firstWaveClear = moment.now;
}

// The first result stands, and later calls change nothing. The end may be noticed long after
// endTime, so finishTime is capped there.
void Finish(Moment& moment, QuestBattleResultType result) {
  if (moment.battle.IsOver()) return;
  moment.battle.status = static_cast<int>(QuestBattleStatus::StageFinished);
  moment.battle.result = static_cast<int>(result);
  moment.battle.finishTime = std::min(moment.now, moment.battle.endTime);
}

void Settle(Moment& moment) {
  Battle& battle = moment.battle;
  if (battle.IsOver()) return;
  // Victory is looked at first, so when the last enemy and the last member fall together, the
  // battle is won and the Lose below has no effect.
  if (!AnyFights(battle.enemies)) {
    battle.status = static_cast<int>(QuestBattleStatus::WaveClear);
    if (battle.wave.waveNum == battle.totalWaveNum) Finish(moment, QuestBattleResultType::Win);
  }
  // A fallen party with continues left doesn't lose yet: the battle waits, unfought, for Continue
  // or for its end.
  if (!AnyPlayerStays(battle) || (!AnyFights(battle.party) && battle.continueCount <= 0))
    Finish(moment, QuestBattleResultType::Lose);
}

void Retire(Moment& moment, Fighter& player) {
  player.isDone = true;
  player.isRetire = !moment.battle.IsOver();  // else he has stayed until the end
  player.isConnected = false;
  // Comes last, because it may end the battle, and isRetire must tell how things stood before.
  Settle(moment);
}

// Continue takes one from continueCount without looking, so these checks belong before it.
void RequireContinue(const Battle& battle) {
  if (battle.IsOver() || battle.continueCount <= 0) throw ApiError(commandRefused, "The battle can't go on.");
  if (AnyFights(battle.party)) throw ApiError(commandRefused, "Somebody is still standing.");
}

void Continue(Moment& moment) {
  Battle& battle = moment.battle;
  battle.continueCount--;
  for (Fighter& member : battle.party) {
    if (member.isRetire) continue;
    member.hp = member.maxHp;
    member.questSp = member.questSpMax;
    // The old times have passed by now, and without new ones everybody would act in the same tick.
    member.nextAction = moment.now.AddSeconds(member.memberRank);
  }
  for (Fighter& enemy : battle.enemies)
    enemy.nextAction = moment.now.AddSeconds(enemy.actionInterval + enemy.memberRank);
  // A charge has run on while nobody could block it.
  battle.lethalArt = {};
  battle.nextLethalPhase = moment.now.AddSeconds(rules.lethalRest);
}

}  // namespace Standin::QuestBattle
