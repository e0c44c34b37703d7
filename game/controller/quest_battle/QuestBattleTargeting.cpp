#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/stage/HitBox.h"
#include "engine/ui/Input.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/net/quest_battle/QuestBattleApi.h"

// A tap on a figure makes it a target, a tap on the enemy target attacks it, and a drag chains enemies into one attack.
namespace Varek::Controller::QuestBattle {
namespace {

constexpr float attackLockSeconds = 4;

int RankOfAny(const Members::Members& members) {
  return members.empty() ? 0 : members[Random::Range(0, static_cast<int>(members.size()))]->memberRank;
}

}  // namespace

void QuestBattleFsmBase::CheckTargetting(bool inBattle) {
  Hud().userAlreadyDie ? Hud().ControllPause(true) : Hud().ArtBlockAndSkillGrayout(!inBattle);
  if (Input::FirstFinger().wentDown && !touchProcess.IsRunning())
    touchProcess = Controller()->StartTask(TouchCoroutine(inBattle));
}

Routine QuestBattleFsmBase::TouchCoroutine(bool inBattle) {
  normalConnectAttackTargetList.clear();
  co_await TouchProcess(inBattle);
  normalConnectAttackTargetList.clear();
  reserveOwnTargetCancel = reserveEnemyTargetCancel = false;
}

Routine QuestBattleFsmBase::TouchProcess(bool inBattle) {
  isClickAnyButtonForTargetCancel = false;
  if (Stage().CheckAnyCameraZoom() || Hud().IsWaiting()) co_return;
  while (Input::FirstFinger().isDown && !Input::FirstFinger().wentUp) {
    if (Members::FindOwn().IsDead() || Controller()->IsOpenAnyWindow() || Hud().IsWaiting()) co_return;
    if (!socket || !socket->IsOpen()) co_return;
    UpdateTargetOrMultiAttack(inBattle);
    co_await NextFrame();
  }
  ExecuteTargetOrMultiAttackOrTargetCancel();
}

void QuestBattleFsmBase::UpdateTargetOrMultiAttack(bool inBattle) {
  PENDING("picks the figure under the finger (QuestCharacterActionView)");
}

void QuestBattleFsmBase::ExecuteTargetOrMultiAttackOrTargetCancel() {
  PENDING("targets or attacks the figures that were touched (QuestCharacterActionView)");
}

void QuestBattleFsmBase::SetOwnTargetMemberRank(int memberRank) {
  ownGuildTargetRank = memberRank;
  Stage().ChangeOwnTarget(memberRank, true);
}

void QuestBattleFsmBase::SetEnemyTargetMemberRank(int memberRank) {
  enemyGuildTargetRank = memberRank;
  Stage().ChangeOwnTarget(memberRank, false);
}

void QuestBattleFsmBase::TargetDeadCheck() {
  if (const auto ally = Members::FindBySideAndMemberRank(ownGuildTargetRank, SideType::Lhs); ally && ally.IsDead()) {
    auto living = Members::FindOwnByInBattle();
    std::erase_if(living, [](const auto& member) { return member.IsDead(); });
    SetOwnTargetMemberRank(RankOfAny(living));
  }
  const auto enemy = Members::FindBySideAndMemberRank(enemyGuildTargetRank, SideType::Rhs);
  if (enemy && enemy.IsDead() && !(enemy.IsBoss() && IsRaid()))
    SetEnemyTargetMemberRank(RankOfAny(Members::FindBySideIsAlive(SideType::Rhs)));
}

void QuestBattleFsmBase::NormalAttackCoolTime() {
  normalAttackWaitCoolTime.Stop();
  normalAttackWaitCoolTime = StartTask(NormalAttackWaitCoolTime());
}

Routine QuestBattleFsmBase::NormalAttackWaitCoolTime() { co_await Seconds(attackLockSeconds); }

bool QuestBattleFsmBase::HasNormalAttackSp() {
  return Members::FindOwn()->questSp >= CurrentBattle().AttackMultiUsedSp();
}

void QuestBattleFsmBase::NormalAttack() {
  if (isAttacking || !reflectorRoom || !HasNormalAttackSp() || Members::FindOwn().IsDead()) return;
  const auto send = [] { reflectorRoom->AttackPlayer(ownGuildTargetRank, enemyGuildTargetRank); };
  StartTask(CoolTimeCardAndRefresh(false, send, 0));
}

void QuestBattleFsmBase::NormalAttackMulti(const Avatars& targets) {
  if (isAttacking || !reflectorRoom || !HasNormalAttackSp()) return;
  std::vector<int> ranks;
  PENDING("takes the ranks of the chained enemies (QuestCharacterActionView)");
  StartTask(CoolTimeCardAndRefresh(false, [ranks] { reflectorRoom->AttackPlayerMulti(ranks); }, 0));
}

void QuestBattleFsmBase::UseSkillCard(int cardDataId) {
  if (isAttacking || !reflectorRoom || Members::FindBySideIsAlive(SideType::Rhs).empty()) return;
  const auto send = [this, cardDataId] {
    PlayCardFromHand(cardDataId);
    Hud().CardUseEffect(cardDataId);
    reflectorRoom->SkillExecPlayer(cardDataId, ownGuildTargetRank, enemyGuildTargetRank);
  };
  StartTask(CoolTimeCardAndRefresh(false, send, cardDataId));
}

void QuestBattleFsmBase::PlayCardFromHand(int cardDataId) {
  Cards::FindById(cardDataId).Use();
  if (const auto next = Cards::FindLeastViewSequenceByStatusType(StatusType::SubActive)) next.PullFromDeck();
}

void QuestBattleFsmBase::OnClickChangeAiMode() {
  const bool isAi = !Members::FindOwn().IsAi();
  QuestBattleApi::ChangeAiMode(isAi, Guarded(this, [this, isAi](const auto& answer) {
                                 if (!answer.success) return;
                                 Members::FindOwn().SetIsAi(isAi);
                                 Hud().ChangeAiMode(isAi);
                                 Kvs::Instance().SetData(QuestBattleLastAiModeValue{.autoMode = isAi});
                               }));
}

}  // namespace Varek::Controller::QuestBattle
