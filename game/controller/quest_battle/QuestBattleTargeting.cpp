#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/stage/HitBox.h"
#include "engine/ui/Input.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/character/QuestCharacterActionView.h"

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
  // A quick tap has closed its popup before the finger is polled, and must not reach the figure beneath.
  const bool wasCovered = std::exchange(isCovered, Controller()->IsOpenAnyWindow());
  if (Input::FirstFinger().wentDown && !wasCovered && !touchProcess.IsRunning())
    touchProcess = Controller()->StartTask(TouchCoroutine(inBattle));
}

Routine QuestBattleFsmBase::TouchCoroutine(bool inBattle) {
  normalConnectAttackTargetList.clear();
  co_await TouchProcess(inBattle);
  // However the touch has ended, and whoever has fallen meanwhile, nothing of the chain stays to be seen.
  for (const auto& view : normalConnectAttackTargetList)
    if (view && !view->isOwn) view->EraseLink();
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
  const auto hit = HitBox::Nearest(Stage().TouchPositionRay(Input::FirstFinger().position));
  if (!hit) return;
  auto& chain = normalConnectAttackTargetList;
  std::erase_if(chain, [](const auto& view) { return !view; });
  const auto& tag = hit->GetObject().Tag();
  if (tag == OwnTargetCancelTag) reserveOwnTargetCancel = true;
  if (tag == EnemyTargetCancelTag && inBattle) reserveEnemyTargetCancel = true;
  const auto view = hit->GetComponentInParent<QuestCharacterActionView>();
  if (!view) return;
  if (tag == "Player" && chain.empty()) chain.push_back(view);
  if (tag != "Enemy" || !inBattle ||
      std::ranges::any_of(chain, [&](const auto& each) { return each->isOwn || each == view; }))
    return;
  if (!chain.empty()) chain.back()->DrawLinkTo(*view);
  chain.push_back(view);
}

void QuestBattleFsmBase::ExecuteTargetOrMultiAttackOrTargetCancel() {
  auto chain = normalConnectAttackTargetList;
  std::erase_if(chain, [](const auto& view) {
    const auto member = view ? Members::FindByUserId(view->UserId) : Model::QuestBattle::QuestBattleMemberModel();
    return !member || member.IsDead();
  });
  if (chain.empty() && !isClickAnyButtonForTargetCancel && (reserveOwnTargetCancel || reserveEnemyTargetCancel))
    return CancelTarget(reserveOwnTargetCancel);
  const auto own = Members::FindOwn();
  if (chain.empty() || own.IsDead()) return;
  const int rank = chain.front()->standPositionNumber;
  const bool isAlly = chain.front()->isOwn;
  if (!normalAttackWaitCoolTime.IsRunning() && !own.IsAi()) {
    if (chain.size() > 1)
      OnClickNormalAttackMulti(chain);
    else if (!isAlly && rank == enemyGuildTargetRank)
      OnClickNormalAttack();
    NormalAttackCoolTime();
  }
  if (chain.size() == 1) isAlly ? SetOwnTargetMemberRank(rank) : SetEnemyTargetMemberRank(rank);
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
  for (const auto& view : targets) ranks.push_back(view->standPositionNumber);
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
